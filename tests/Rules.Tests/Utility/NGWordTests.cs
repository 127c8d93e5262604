/*
 * Checks the masking of chat lines and the refusal of names against three small word lists.
 */
using Game.Utility;

namespace Game.Tests.Utility;

public class NGWordTests
{
    /// <summary>A list that ends with a line break contains an empty word.</summary>
    static readonly NGWord Words = new(["rude", ""], ["bad", "a$$", ""], ["bad", "xy", ""]);

    /// <summary>
    /// A word of the first list is masked only when it stands alone, so "rudely" stays, while "bad"
    /// is masked inside "BADly" too. The "$" signs must match literally.
    /// </summary>
    [Theory]
    [InlineData("BADly bad", "***ly ***")]
    [InlineData("rude rudely Rude!", "*** rudely ***!")]
    [InlineData("what an a$$", "what an ***")]
    [InlineData("good morning", "good morning")]
    public void Chat_lines_lose_their_banned_words(string line, string filtered) => Assert.Equal(filtered, Words.ChatFilter(line));

    /// <summary>
    /// Names are checked against the third list only, so "rude" passes. In "xybad" the order of the
    /// list decides, not the place in the name: "bad" is reported although "xy" comes earlier.
    /// </summary>
    [Theory]
    [InlineData("Lina", null)]
    [InlineData("rude", null)]
    [InlineData("abXYc", "XY")]
    [InlineData("xybad", "bad")]
    public void A_name_is_refused_for_the_first_banned_word_in_it(string name, string? banned)
    {
        // A name that passes must leave an empty range, which cuts out an empty string.
        Assert.Equal(banned is null, Words.NameFilterPass(name, out var range));
        Assert.Equal(banned ?? "", name[range]);
    }
}
