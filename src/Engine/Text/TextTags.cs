using System.Globalization;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>
/// The tags in a text, each valid up to its closing tag: &lt;color=red&gt;, &lt;color=#rrggbb&gt;
/// (with two more digits for the opacity), &lt;size=40&gt;, &lt;size=80%&gt; and &lt;b&gt;.
/// </summary>
public sealed class TextTags
{
    internal readonly record struct Look(float Size, SKColor Color, bool IsBold);

    /// <summary>Replaces a bracket that begins no tag.</summary>
    internal const char Bracket = '\uE000';

    readonly List<(string Tag, Look Before)> open = [];
    float fullSize;

    /// <summary>Returns a text with the tags that give it a colour.</summary>
    public static string Colored(string text, SKColor color) => $"<color=#{color.Red:x2}{color.Green:x2}{color.Blue:x2}>{text}</color>";

    /// <summary>Prepares a player's name or message for a text with tags, so that it is shown as it was written.</summary>
    public static string Escape(string text) => text.Replace('<', Bracket);

    internal Look Now { get; private set; }

    internal void Begin(TextStyle style)
    {
        open.Clear();
        fullSize = style.Size;
        Now = new(style.Size, style.Color, false);
    }

    /// <summary>Applies the tag that begins here, and returns its length; 0 if there is no tag.</summary>
    internal int Read(ReadOnlySpan<char> text)
    {
        int end = text.IndexOf('>');
        if (end < 2) return 0;
        var tag = text[1..end];
        bool isKnown = tag[0] == '/' ? Close(tag[1..]) : Open(tag);
        return isKnown ? end + 1 : 0;
    }

    bool Open(ReadOnlySpan<char> tag)
    {
        int equals = tag.IndexOf('=');
        var value = equals < 0 ? default : tag[(equals + 1)..].Trim('"');
        switch (equals < 0 ? tag : tag[..equals])
        {
            case "color" when ParseColor(value) is { } color: Open("color", Now with { Color = color }); return true;
            case "size" when ParseSize(value) is > 0 and var size: Open("size", Now with { Size = size }); return true;
            case "b" when equals < 0: Open("b", Now with { IsBold = true }); return true;
            default: return false;
        }
    }

    void Open(string tag, Look look)
    {
        open.Add((tag, Now));
        Now = look;
    }

    /// <summary>Reverts the last open tag of this name, and keeps the effect of those after it.</summary>
    bool Close(ReadOnlySpan<char> name)
    {
        if (name is not ("color" or "size" or "b")) return false;
        for (int i = open.Count - 1; i >= 0; i--)
        {
            var (tag, before) = open[i];
            if (!name.SequenceEqual(tag)) continue;
            Now = tag switch
            {
                "color" => Now with { Color = before.Color },
                "size" => Now with { Size = before.Size },
                _ => Now with { IsBold = before.IsBold },
            };
            open.RemoveAt(i);
            break;
        }
        return true;
    }

    static SKColor? ParseColor(ReadOnlySpan<char> value) => value switch
    {
        "black" => SKColors.Black,
        "white" => SKColors.White,
        "grey" or "gray" => SKColors.Gray,
        "red" => SKColors.Red,
        "orange" => SKColors.Orange,
        "yellow" => SKColors.Yellow,
        "lime" => SKColors.Lime,
        "green" => SKColors.Green,
        "cyan" => SKColors.Cyan,
        "blue" => SKColors.Blue,
        "purple" => SKColors.Purple,
        ['#', .. var digits] => ParseHex(digits),
        _ => null,
    };

    static SKColor? ParseHex(ReadOnlySpan<char> digits)
    {
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out uint hex)) return null;
        return digits.Length == 6 ? new SKColor(hex).WithAlpha(255) : new SKColor(hex >> 8).WithAlpha((byte)hex);
    }

    float ParseSize(ReadOnlySpan<char> value)
    {
        bool isPart = value.EndsWith("%");
        if (!float.TryParse(isPart ? value[..^1] : value, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out float size)) return 0;
        return isPart ? size / 100 * fullSize : size;
    }
}
