/*
 * Tests how a text is laid out and drawn: where its lines break, when it shrinks or is cut, which
 * glyphs a language gets and which tags count. Tests that need a layout go through Show, which
 * puts a Label into a headless game, and then read its Layout, its preferred size or its pixels.
 * The others only compare widths measured by the FontStack. xUnit makes a new instance for each
 * case, so no label is left over from another one, and Dispose ends the game before the fonts it
 * draws with.
 */
using SkiaSharp;

namespace Tavix.Engine.Tests;

public sealed class TextTests : IDisposable
{
    /// <summary>
    /// The expected breaks rest on this size: an ideograph is 32 units wide, so 200 units hold six
    /// of them (192).
    /// </summary>
    static readonly TextStyle Style = new(32, SKColors.White, Align: SKTextAlign.Left);

    readonly FontStack fonts = Played.Fonts();
    readonly HeadlessGame game;

    public TextTests() => game = new(fonts, _ => { });

    public void Dispose()
    {
        game.Dispose();
        fonts.Dispose();
    }

    /// <summary>
    /// Puts the label into the canvas's upper left corner. Callers pass a height of 0 when only the
    /// width is to limit the text.
    /// </summary>
    Label Show(string text, float width, float height, bool wraps)
    {
        var label = game.Host.Root.Add("Label").FromTop(0, 0, width, height).Add<Label>();
        label.Style = Style;
        label.Wraps = wraps;
        label.Text = text;
        return label;
    }

    /// <summary>
    /// A bar in the last argument marks where one line ends and the next begins. In the first
    /// Chinese case six ideographs (192 of 200 units) would fit, but then the comma would begin the
    /// second line, so the sixth goes down with it. A text that ends with a line break has an empty
    /// last line.
    /// </summary>
    [Theory]
    [InlineData("Two words and more", 200, "Two words |and more")]
    [InlineData("Two words “and” more", 200, "Two words |“and” more")]
    [InlineData("Incomprehensibilities", 200, "Incomprehe|nsibilities")]
    [InlineData("One\n\nthree\n", 200, "One\n|\n|three\n|")]
    [InlineData("勇者得到宝剑，出发了", 200, "勇者得到宝|剑，出发了")] // a comma begins no line
    [InlineData("勇者得到一把「宝剑」", 224, "勇者得到一把|「宝剑」")] // and a bracket ends none
    [InlineData("得到了，我们出发吧", 200, "得到了，|我们出发吧")]
    [InlineData("勇者得到宝剑了。", 200, "勇者得到宝|剑了。")] // no character is left over
    [InlineData("ジェムでもらえます。", 288, "ジェムでもらえ|ます。")]
    [InlineData("勇者の剣を手に、入れた", 224, "勇者の剣を|手に、入れた")]
    [InlineData("まず庭でお米を集める", 200, "まず庭で|お米を集める")]
    [InlineData("その報酬は受け取れた", 224, "その報酬は|受け取れた")]
    [InlineData("そのレベルが上がった", 288, "そのレベルが|上がった")]
    [InlineData("名前がある、はじめてだよ", 224, "名前がある、|はじめてだよ")] // a particle follows no comma
    [InlineData("庭のアップグレード", 200, "庭のアップグ|レード")] // a phrase is not worth a line that is mostly empty
    [InlineData("<color=#ff0000>Two</color> <b>words</b> <size=20>more", 200, "<color=#ff0000>Two</color> <b>words</b> |<size=20>more")]
    [InlineData("<size=64>Two</size> words", 200, "<size=64>Two</size> |words")]
    [InlineData("👍🏽👍🏽", 80, "👍🏽|👍🏽")] // the skin colour stays with its thumb
    public void A_text_is_broken_where_its_language_allows(string text, float width, string lines)
    {
        var layout = Show(text, width, 0, true).Layout;

        // First and Count refer to the text as it was set, so tags, spaces and line breaks at the
        // end of a line belong to that line.
        Assert.Equal(lines, string.Join('|', layout.Lines.Select(l => text.Substring(l.First, l.Count))));
        Assert.All(layout.Lines, line => Assert.InRange(line.Width, 0, width));
        Assert.Equal(layout.Lines.Sum(l => l.Height), layout.Needs.Y, .1f);
    }

    /// <summary>
    /// The second string only adds a variation selector and a zero-width joiner, so equal widths
    /// prove that these take no room.
    /// </summary>
    [Fact]
    public void What_only_joins_characters_takes_no_room() => Assert.Equal(fonts.Width("❤👩👧", 32), fonts.Width("❤\ufe0f👩\u200d👧", 32));

    [Fact]
    public void Phrases_are_parted_before_a_text_has_to_shrink()
    {
        const string text = "その報酬を受け取りました";
        var roomy = Show(text, 200, 0, true).Layout;
        // Twelve characters of 32 units fit into two lines of six, but only if a phrase is split.
        // With room for two lines the layout must do that and keep the size, instead of keeping
        // three lines and shrinking them.
        var tight = Show(text, 200, 2 * roomy.Lines[0].Height, true).Layout;

        Assert.Equal((3, 2, Style.Size), (roomy.Lines.Count, tight.Lines.Count, tight.Size));
    }

    [Theory]
    [InlineData("直骨", true), InlineData("Hero 12", false)]
    public void A_language_gets_its_own_ideographs_and_the_same_letters(string text, bool differs)
    {
        var label = Show(text, 200, 50, false);
        using var japanese = game.Host.Painter.Portrait(label.Node);
        // The same label is painted before and after this line, so a difference between the
        // pictures can only come from the fonts.
        game.Host.Fonts = fonts.Prefer(1);
        using var chinese = game.Host.Painter.Portrait(label.Node);

        using SKPixmap one = japanese.PeekPixels(), other = chinese.PeekPixels();
        // Two empty pictures would be equal as well, so the first must show something.
        Assert.True(one.GetPixelSpan().ContainsAnyExcept((byte)0));
        Assert.Equal(differs, !one.GetPixelSpan().SequenceEqual(other.GetPixelSpan()));
    }

    [Fact]
    public void What_no_face_has_shows_as_a_box_or_a_space_and_what_joins_characters_takes_no_room() =>
        Assert.Equal(fonts.Width("□□ !", 32), fonts.Width("😀\uFE0F한\u202F!", 32)); // the narrow space of "9:41 PM"

    [Fact]
    public void What_does_not_fit_gets_smaller_or_is_cut()
    {
        var line = Show("A rather long line of text", 200, 50, false);
        // Without wrapping the text shrinks until its single line fits the 200 units, and it
        // should use nearly all of them.
        Assert.InRange(line.Layout.Lines.Single().Width, 190, 200);
        line.IsCut = true;
        Assert.Equal(32, line.Layout.Size);
        Assert.InRange(line.Layout.Lines.Single().Width, 150, 200);
        // The preferred size tells what the text would need in full, whatever is cut from it: more
        // than 400 units, in a label of 200.
        Assert.InRange(line.PreferredSize.X, 400, 500);

        var block = Show("A rather long line of text that takes many lines", 200, 100, true);
        Assert.InRange(block.Layout.Lines.Sum(l => l.Height), 60, 100);
        Assert.InRange(block.Layout.Size, 16, 31);
        block.IsCut = true;
        // Cutting keeps the full size of 32 and drops the lines that don't fit: two remain in a
        // height of 100, although the whole block would need more than 180.
        Assert.Equal((2, 32), (block.Layout.Lines.Count, block.Layout.Size));
        Assert.True(block.PreferredHeight > 180);
    }

    [Theory]
    [InlineData("#ff0000"), InlineData("#FF0000FF"), InlineData("red")]
    public void Tags_colour_letters_unless_a_player_wrote_them(string red)
    {
        // The filled square leaves pixels of pure red inside, so HasRed can look for the exact
        // colour and need not care about blended edges.
        string text = $"<color={red}>■</color>■";
        var label = Show(text, 80, 40, false);
        bool HasRed()
        {
            using var picture = game.Picture();
            return picture.Pixels.Contains(SKColors.Red);
        }

        Assert.True(HasRed());
        label.Text = TextTags.Escape(label.Text);
        Assert.False(HasRed());
        // Once escaped, the tags are shown as letters, so the label must be as wide as the raw
        // text with its tags.
        Assert.Equal(game.Host.Fonts.Width(text, 32), label.PreferredSize.X, .1f);
        label.Text = "<color=#ff0000>■";
        // IsPlain has the same effect on a text that was not escaped.
        label.IsPlain = true;
        Assert.False(HasRed());
    }
}
