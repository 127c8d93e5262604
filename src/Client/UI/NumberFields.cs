using System.Globalization;

namespace Game.UI;

static class NumberFields
{
    /// <summary>The number of characters in the longest 64-bit integer.</summary>
    const int MaxLength = 20;

    /// <summary>Turns a node into a narrow input field for a number.</summary>
    public static InputField AddNumberField(this Node node)
    {
        var field = node.Add<WritingField>();
        field.Padding = new(Look.Gap, 0, Look.Gap, 0);
        field.Style = field.Style with { Size = Look.Body };
        field.CharacterLimit = MaxLength;
        return field;
    }

    extension(InputField input)
    {
        /// <summary>The entered number; null if the text is not a 32-bit integer.</summary>
        public int? Number => int.TryParse(input.Text, CultureInfo.InvariantCulture, out int number) ? number : null;
    }
}
