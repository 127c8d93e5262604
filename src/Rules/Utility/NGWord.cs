/*
 * Chat is repaired, while a name is only judged: ChatFilter returns the line with its banned words
 * starred out, and NameFilterPass leaves the text alone and reports where a hit lies. The lists
 * are cleaned once, at construction, and searches ignore case.
 */
using System.Text.RegularExpressions;
using Game.Master;

namespace Game.Utility;

/// <summary>Keeps banned words out of chat lines and names.</summary>
public sealed class NGWord(string[] chat, string[] chatAnywhere, string[] names)
{
    const string Stars = "***";

    /// <summary>Empty words are left out, because they would be found everywhere.</summary>
    readonly string[] chat = Words(chat), chatAnywhere = Words(chatAnywhere), names = Words(names);

    public NGWord(BannedWord words) : this(words.WholeWordsInChat, words.AnywhereInChat, words.AnywhereInNames) { }

    static string[] Words(string[] lines) => [.. lines.Where(line => line != "")];

    public string ChatFilter(string input)
    {
        foreach (string word in chatAnywhere) input = input.Replace(word, Stars, StringComparison.OrdinalIgnoreCase);
        // Only whole words count here: "ham" is starred in "Ham!" but stays in "shame". The plain
        // search comes first, so that a regex runs only for words that occur.
        foreach (string word in chat)
            if (input.Contains(word, StringComparison.OrdinalIgnoreCase))
                input = Regex.Replace(input, $@"\b{Regex.Escape(word)}\b", Stars, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);
        return input;
    }

    /// <param name="range">The position of the banned word.</param>
    public bool NameFilterPass(string input, out Range range)
    {
        foreach (string word in names)
        {
            int at = input.IndexOf(word, StringComparison.OrdinalIgnoreCase);
            if (at < 0) continue;
            // An ordinal match is as long as the word itself: "ham" in "graham" gives 3..6, the
            // end excluded.
            range = at..(at + word.Length);
            return false;
        }
        range = default;
        return true;
    }
}
