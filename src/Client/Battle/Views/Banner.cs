using SkiaSharp;
using Tavix.Engine;
using Tavix.Widgets;
using static Art.Ink;
using static Tavix.Language.StringLocalization;

namespace Game.Battle.Views;

/// <summary>A line of text over the board that stays for a moment. A newer one takes its place.</summary>
public abstract class Banner : Component
{
    Label text = null!;
    Tween? currentSequence;

    protected abstract TextStyle Style { get; }

    protected override void Build()
    {
        text = Node.Add<Label>();
        text.Style = Style;
        Node.Alpha = 0;
    }

    protected void Show(string message, Action? end)
    {
        currentSequence?.Complete();
        text.Text = message;
        Node.Alpha = 1;
        Node.Scale = new(1.3f);
        Node.DoScale(1, .18).With(Eases.OutBack);
        currentSequence = Node.DoSequence().Interval(.75).Append(Node.DoFade(0, .25)).OnComplete(() =>
        {
            currentSequence = null;
            end?.Invoke();
        });
    }
}
