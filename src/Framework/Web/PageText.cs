/*
 * Turns the HTML of a page into a flat list of blocks, which the view lays out one below the
 * other. One regular expression cuts the source into tags and runs of text; Read collects text and
 * a link until a tag other than a, b, i or span ends the block. Nothing is nested: a text block
 * has one kind and at most one link.
 */
using System.Net;
using System.Text.RegularExpressions;

namespace Tavix.Web;

public enum PageBlockKind { Title, Heading, Paragraph, Item, Picture }

/// <param name="Text">The text, or the address of the picture.</param>
/// <param name="Link">The target of a click, if any.</param>
public readonly record struct PageBlock(PageBlockKind Kind, string Text, string Link = "");

/// <summary>Reads the few tags that the game's pages use: h1, h2, p, li, a and img. Of all other tags only the text is kept.</summary>
public static partial class PageText
{
    public static IReadOnlyList<PageBlock> Read(string html)
    {
        var blocks = new List<PageBlock>();
        // Reading starts at the body, so that a title or styles in the head do not become text.
        // Without a body tag, the -1 becomes 0 and everything is read.
        int body = html.IndexOf("<body", StringComparison.OrdinalIgnoreCase);
        string text = "", link = "";
        var kind = PageBlockKind.Paragraph;
        foreach (Match part in Parts.Matches(html, Math.Max(0, body)))
        {
            if (part.Groups["text"] is { Success: true, Value: var words })
            {
                text += WebUtility.HtmlDecode(Spaces.Replace(words, " "));
                continue;
            }
            string tag = part.Groups["tag"].Value.ToLowerInvariant();
            if (tag == "a")
            {
                if (part.Groups["end"].Length == 0) link = Attribute(part, "href");
                continue;
            }
            if (tag is "b" or "i" or "span") continue;
            // The collected text must be stored before the kind changes. For an h1 with "News",
            // the opening tag sets Title, and the closing tag stores "News" as a Title and returns
            // to Paragraph for any loose text that follows.
            End();
            kind = part.Groups["end"].Length > 0 ? PageBlockKind.Paragraph : tag switch
            {
                "h1" => PageBlockKind.Title,
                "h2" => PageBlockKind.Heading,
                "li" => PageBlockKind.Item,
                _ => PageBlockKind.Paragraph,
            };
            if (tag == "img") blocks.Add(new(PageBlockKind.Picture, Attribute(part, "src")));
        }
        End();
        return blocks;

        void End()
        {
            if (text.Trim() is { Length: > 0 } words) blocks.Add(new(kind, words, link));
            text = link = "";
        }
    }

    static string Attribute(Match tag, string name) =>
        Attributes.Matches(tag.Groups["rest"].Value).FirstOrDefault(a => a.Groups[1].Value.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } found
            ? WebUtility.HtmlDecode(found.Groups[2].Value) : "";

    [GeneratedRegex(@"<(?<end>/?)(?<tag>\w+)(?<rest>[^>]*)>|<[^>]*>|(?<text>[^<]+)")] private static partial Regex Parts { get; }
    /// <summary>
    /// Only values in double quotes are found. The pattern's last space merely keeps its quote
    /// apart from the closing ones, and is ignored thanks to the option.
    /// </summary>
    [GeneratedRegex("""(\w+)\s*=\s*"([^"]*)" """, RegexOptions.IgnorePatternWhitespace)] private static partial Regex Attributes { get; }
    [GeneratedRegex(@"\s+")] private static partial Regex Spaces { get; }
}
