using System.Security.Cryptography;
using System.Text;

namespace Game.InGame.Battle;

/// <summary>Identifies a board by a short text: the SHA-256 of its pieces, decoded as if it were UTF-8.</summary>
public static class BoardDigest
{
    public static string Of(IReadOnlyList<BattlePiece> pieces) =>
        Decode(SHA256.HashData(Encoding.UTF8.GetBytes(string.Concat(pieces.Select(piece => $"{piece.Type}{piece.Color}")))));

    /// <summary>
    /// Decodes a digest, which is rarely valid UTF-8. Libraries differ in how many replacement characters an invalid sequence becomes, so the rule is
    /// fixed here: one for all the bytes that could begin a character, a forbidden second byte included.
    /// </summary>
    public static string Decode(ReadOnlySpan<byte> bytes)
    {
        var text = new StringBuilder();
        while (bytes.Length > 0)
        {
            int needed = bytes[0] switch { < 0x80 => 1, < 0xC2 => 0, < 0xE0 => 2, < 0xF0 => 3, < 0xF5 => 4, _ => 0 };
            int length = 1;
            while (length < needed && length < bytes.Length && bytes[length] is >= 0x80 and < 0xC0) length++;
            if (length > 1 && IsForbidden(bytes[0], bytes[1]))
            {
                length = 2;
                needed = 0;
            }
            text.Append(length == needed ? Encoding.UTF8.GetString(bytes[..length]) : "\uFFFD");
            bytes = bytes[length..];
        }
        return text.ToString();
    }

    /// <summary>Overlong forms, halves of surrogate pairs, and code points beyond the last one.</summary>
    static bool IsForbidden(byte first, byte second) => (first, second) is (0xE0, < 0xA0) or (0xED, >= 0xA0) or (0xF0, < 0x90) or (0xF4, >= 0x90);
}
