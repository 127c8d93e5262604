using static Art.Ink;

namespace Game.UI;

/// <summary>A large word with three outlines, such as the result of a battle or a hero's growth. It bursts onto the screen.</summary>
public sealed class Shout : Component
{
    /// <summary>Seconds to wait if a menu is just opening, because the word would hardly be visible while the menu fades in.</summary>
    public const double MenuDelay = .18;

    const float Width = 1000, Height = 260, LetterSize = 165;

    /// <summary>Shows a word in gold, for something that was won.</summary>
    public void ShowTriumph(string text, float scale = 1, double after = 0) => Show(text, Hex("ffff46"), Hex("ff7a1a"), Hex("a8321a"), scale, after);

    /// <summary>Shows a word in pale blue, for a lost battle.</summary>
    public void ShowDefeat(string text) => Show(text, Hex("f4f6ff"), Hex("8a8fe0"), Hex("3a3a8a"), after: MenuDelay);

    /// <param name="top">The colour at the upper edge of the letters; <paramref name="low"/> is the colour at the lower edge.</param>
    public void Show(string text, SKColor top, SKColor low, SKColor edge, float scale = 1, double after = 0)
    {
        Node.Size = new(Width, Height);
        float size = LetterSize * scale;
        var shade = Line.WithAlpha(90);
        AddLayer(new(size, shade, shade) { EdgeWidth = .42f }, drop: 12 * scale);
        AddLayer(new(size, Line, Line) { EdgeWidth = .4f });
        AddLayer(new(size, SKColors.White, SKColors.White) { EdgeWidth = .27f });
        AddLayer(new(size, SKColors.White, edge) { EdgeWidth = .12f, Gradient = Gradient.Down(top, low) });
        Node.DoPop(from: 0, .45).After(after);

        void AddLayer(TextStyle style, float drop = 0) => Node.Add("Letters").FromTop(0, drop, Width, Height).AddLabel(style, text);
    }
}
