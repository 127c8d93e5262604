using System.Globalization;
using System.Text;

namespace Game.Utility;

/// <summary>Numbers are read and written alike on every machine, whatever its language.</summary>
public static class StringExtension
{
    public static int ToInt(this string? text, int defaultVal = 0) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int value) ? value : defaultVal;
    public static long ToLong(this string? text, long defaultVal = 0) =>
        long.TryParse(text, CultureInfo.InvariantCulture, out long value) ? value : defaultVal;
    public static float ToFloat(this string? text, float defaultVal = 0) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float value) ? value : defaultVal;

    public static string ToTitleCase(this string text) => CultureInfo.InvariantCulture.TextInfo.ToTitleCase(text);

    public static byte[] ToBytes(this string text, Encoding? encoding = null) => (encoding ?? Encoding.UTF8).GetBytes(text);

    /// <summary>Whether anything is visible when the text is drawn.</summary>
    public static bool IsVisible(this string text) => text.EnumerateRunes().Any(IsVisible);

    /// <summary>Besides spaces and combining marks, Unicode has a few letters and symbols that draw nothing.</summary>
    static bool IsVisible(Rune rune) => (Rune.IsLetter(rune) || Rune.IsNumber(rune) || Rune.IsPunctuation(rune) || Rune.IsSymbol(rune))
        && rune.Value is not (0x115F or 0x1160 or 0x2800 or 0x3164 or 0xFFA0 or 0xFFFC or 0x1D159);

    /// <summary>The size of a message, in bytes.</summary>
    public static int GetWordCountForMessage(this string text) => Encoding.UTF8.GetByteCount(text);
}
