/*
 * Checks the content files themselves: the tables of texts, the stories and the pages. The rows of
 * the tables are read once into a static array that the tests share, with the name of a text in
 * column 0 and one language in each column after it. Each test joins its offenders into one string
 * and compares that with "", so a failure prints the very names or letters at fault.
 */
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Pack.Tests;

/// <summary>The rules for all texts, including those that no sheet of the gallery shows.</summary>
public class TextTests
{
    static readonly string[][] Lines =
        [.. Directory.GetFiles(Project.PathOf("content/texts"), "*.tsv").SelectMany(file => File.ReadLines(file).Skip(1)).Select(line => line.Split('\t'))];

    [Fact]
    public void All_languages_of_a_text_take_the_same_values_and_close_their_tags()
    {
        var faulty = Lines.Where(line => line[1..].Select(Placeholders).Distinct().Count() > 1 || !line[1..].All(ClosesTags));
        Assert.Equal("", string.Join(' ', faulty.Select(line => line[0])));

        // Order and repetition do not count: "{1} of {0}, {1}" and "{0}: {1}" both give "{0{1".
        static string Placeholders(string text) => string.Concat(Regex.Matches(text, @"\{\d").Select(match => match.Value).Distinct().Order());
        static bool ClosesTags(string text) => Regex.Count(text, "<color") == Regex.Count(text, "</color");
    }

    [Fact]
    public void The_fonts_have_every_letter_of_texts_stories_and_pages()
    {
        var fonts = Directory.GetFiles(Project.PathOf("src/Art/fonts"), "*tf").Select(file => new SKFont(SKTypeface.FromFile(file))).ToList();
        var others = Directory.GetFiles(Project.PathOf("content/stories"), "*.md")
            .Concat(Directory.GetFiles(Project.PathOf("content/pages"), "*.html", SearchOption.AllDirectories)).Select(File.ReadAllText);
        var letters = Lines.SelectMany(line => line).Concat(others).SelectMany(text => text.EnumerateRunes()).Distinct();
        // Spaces and control characters such as line breaks need no glyph. For the rest it is
        // enough that one of the fonts has it.
        Assert.Equal("", string.Concat(letters.Where(letter => letter.Value > ' ' && !fonts.Exists(font => font.ContainsGlyph(letter.Value)))));
    }

    /// <summary>
    /// A Chinese character has a shape of its own in each language, so one that comes from another language's font looks wrong beside the rest.
    /// </summary>
    [Theory]
    [InlineData(2, "MPlusRounded-800.ttf", "NotoSans-jp-rest-Bold.otf")]
    [InlineData(3, "NotoSans-sc-Bold.otf")]
    [InlineData(4, "NotoSans-tc-Bold.otf")]
    public void Each_language_has_all_its_Chinese_characters_in_its_own_font(int column, params string[] files)
    {
        // More than ideographs lie above this bound: kana do too, so they are checked along with
        // the Chinese characters.
        const int FirstIdeograph = 0x2E80;
        var fonts = files.Select(file => new SKFont(SKTypeface.FromFile(Project.PathOf($"src/Art/fonts/{file}")))).ToList();
        var letters = Lines.SelectMany(line => line[column].EnumerateRunes()).Where(letter => letter.Value >= FirstIdeograph).Distinct();
        Assert.Equal("", string.Concat(letters.Where(letter => !fonts.Exists(font => font.ContainsGlyph(letter.Value)))));
    }
}
