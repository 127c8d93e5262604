using static Art.Ink;

namespace Game.Battle.Results;

/// <summary>The great word of a result, in three rims. It bursts onto the screen.</summary>
public sealed class Shout : Component
{
    const float Width = 1000, Height = 260, LetterSize = 165;

    /// <param name="top">The colour of the letters at their upper edge; <paramref name="low"/> is that at the lower one.</param>
    public void Show(string text, SKColor top, SKColor low, SKColor edge)
    {
        Node.Size = new(Width, Height);
        var shade = Line.WithAlpha(90);
        AddLayer(new(LetterSize, shade, shade) { EdgeWidth = .42f }, drop: 12);
        AddLayer(new(LetterSize, Line, Line) { EdgeWidth = .4f });
        AddLayer(new(LetterSize, SKColors.White, SKColors.White) { EdgeWidth = .27f });
        AddLayer(new(LetterSize, SKColors.White, edge) { EdgeWidth = .12f, Gradient = Gradient.Down(top, low) });
        Node.DoPop(from: .3f, .45);

        void AddLayer(TextStyle style, float drop = 0) => Node.Add("Letters").FromTop(0, drop, Width, Height).AddLabel(style, text);
    }
}
