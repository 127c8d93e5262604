using System.Globalization;

namespace Game.UI;

static class NumberFields
{
    /// <summary>As long as the longest whole number of 64 bits.</summary>
    const int Longest = 20;

    /// <summary>Makes a node a narrow place to write a number in.</summary>
    public static InputField AddNumberField(this Node node)
    {
        var field = node.Add<WritingField>();
        field.Padding = new(Look.Gap, 0, Look.Gap, 0);
        field.Style = field.Style with { Size = Look.Body };
        field.CharacterLimit = Longest;
        return field;
    }

    extension(InputField input)
    {
        /// <summary>Null unless its text is a whole number of 32 bits.</summary>
        public int? Number => int.TryParse(input.Text, CultureInfo.InvariantCulture, out int number) ? number : null;
    }
}
