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

    /// <summary>How much room a message takes, in bytes.</summary>
    public static int GetWordCountForMessage(this string text) => Encoding.UTF8.GetByteCount(text);
}
