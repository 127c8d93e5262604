namespace Game.Battle.Views;

/// <summary>
/// All digits and words of floating numbers, drawn once into one picture. Letters with an outline are slow to draw, and a cascade shows dozens of
/// numbers at a time.
/// </summary>
sealed class PopupLetters
{
    /// <summary>Pixels for each unit.</summary>
    public const float Density = 1.25f;
    const float RowHeight = 130, Padding = 18, SheetWidth = 1400;
    /// <summary>The size of a word, as a factor on the number's size.</summary>
    public const float WordSize = .56f;

    /// <param name="Cell">The letter's area in the picture, with the letter in its middle.</param>
    /// <param name="Width">The width that the letter takes in a line, in units.</param>
    public readonly record struct Letter(SKRect Cell, float Width);

    readonly Dictionary<TextSetting, (Letter[] Digits, Letter? Word)> letters = [];

    public PopupLetters(Node parent)
    {
        var sheet = parent.Add("Letters").FromTop(0, 0, SheetWidth, TextSetting.All.Count * RowHeight);
        foreach (var (row, setting) in TextSetting.All.Index())
        {
            float left = 0;
            Letter[] digits = [.. Enumerable.Range(0, 10).Select(digit => Write($"{digit}", setting.Style))];
            var wordStyle = setting.HasNumber ? setting.Style with { Size = setting.Style.Size * WordSize } : setting.Style;
            letters.Add(setting, (digits, setting.WordId == "" ? null : Write(Localize(setting.WordId), wordStyle)));

            Letter Write(string text, TextStyle style)
            {
                var label = sheet.Add("Letter").AddLabel(style, text);
                float width = label.PreferredSize.X, height = style.Size + 2 * Padding;
                var place = SKRect.Create(left, row * RowHeight, width + 2 * Padding, height);
                label.Node.FromTop(place.Left, place.Top, place.Width, place.Height);
                left = place.Right;
                return new(SKMatrix.CreateScale(Density, Density).MapRect(place), width);
            }
        }
        Picture = parent.Host.Painter.Portrait(sheet, Density);
        parent.Host.Painter.Prepare(Picture);
        sheet.Destroy();
    }

    public SKImage Picture { get; }

    public Letter Digit(TextSetting setting, char digit) => letters[setting].Digits[digit - '0'];

    public Letter? Word(TextSetting setting) => letters[setting].Word;
}
