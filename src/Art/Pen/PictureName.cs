namespace Art;

/// <summary>Reads the numbers in the names of pictures.</summary>
static class PictureName
{
    /// <summary>Returns the number at the end of a name: 2 for "building_02".</summary>
    public static int NumberOf(string name)
    {
        int start = name.Length;
        while (start > 0 && char.IsAsciiDigit(name[start - 1])) start--;
        return int.TryParse(name.AsSpan(start), out int number) ? number : 0;
    }

    /// <summary>Splits a name that ends with one of the five colours, from 1: "winged-sword_2".</summary>
    public static (string Name, int Colour)? Coloured(string name) =>
        name.Length > 2 && name[^2] == '_' && name[^1] is >= '1' and <= '5' ? (name[..^2], name[^1] - '1') : null;
}
