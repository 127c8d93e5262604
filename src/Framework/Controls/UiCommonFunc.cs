/*
 * Lays out the whole message once to find its line breaks, then gives each group of lines its own
 * label, stacked from the top of the scroll view's content. The measuring label and the final ones
 * come from AddBlock with the same width and style, so that they wrap alike.
 */
using Tavix.Engine;
using Tavix.Widgets;

namespace Tavix.Controls;

public static class UiCommonFunc
{
    /// <summary>Fills a scroll view with a long text without tags. The text is split into blocks, so that only the visible ones are drawn.</summary>
    /// <param name="textHeight">The greatest height of a block.</param>
    public static void CreateScrollRectMessage(string msg, ScrollView scrollRect, TextStyle style, float textHeight)
    {
        var content = scrollRect.Content;
        content.DestroyChildren();
        float width = scrollRect.Node.Size.X;
        float top = 0;
        foreach (var lines in CutIntoBlocks(msg, content, width, style, textHeight))
        {
            // Runs from the first line's start to the last line's end: lines starting at 0 and 40,
            // the last with 5 characters, give msg[0..45].
            var block = AddBlock(msg[lines[0].First..(lines[^1].First + lines[^1].Count)], content, width, style);
            block.Node.FromTop(0, top, width, block.PreferredHeight);
            top += lines.Sum(line => line.Height);
        }
        content.Size = new(width, top);
        scrollRect.Offset = default;
    }

    static TextLine[][] CutIntoBlocks(string msg, Node content, float width, TextStyle style, float textHeight)
    {
        if (msg == "") return [];
        var whole = AddBlock(msg, content, width, style);
        whole.Node.Size = new(width, whole.PreferredHeight);
        var lines = whole.Layout.Lines;
        // With a textHeight of 100 and lines of 30, a block gets 3 lines. The minimum of 1 covers
        // lines taller than textHeight, since Chunk throws on 0.
        TextLine[][] blocks = [.. lines.Chunk(Math.Max(1, (int)(textHeight / lines[0].Height)))];
        whole.Node.Destroy();
        return blocks;
    }

    static Label AddBlock(string text, Node content, float width, TextStyle style)
    {
        var block = content.Add("Text").FromTop(0, 0, width, 0).AddLabel(style);
        block.Wraps = true;
        block.IsPlain = true;
        block.Text = text;
        return block;
    }
}
