namespace Game.Battle.Views;

/// <summary>A line of text that pops up over the board for a moment. A newer one replaces it.</summary>
public abstract class Banner : Component
{
    const double StayTime = .75, FadeTime = .25;

    Label text = null!;
    Tween? currentSequence;

    protected abstract TextStyle Style { get; }

    protected override void Build()
    {
        text = Node.AddLabel(Style);
        Node.Alpha = 0;
    }

    /// <param name="size">The final scale of the text.</param>
    protected void Show(string message, float size = 1)
    {
        currentSequence?.Kill();
        text.Text = message;
        Node.Alpha = 1;
        Node.Scale = new(1.5f * size);
        Node.DoScale(size, .2).With(Eases.OutBack);
        currentSequence = Node.DoSequence().Interval(StayTime).Append(Node.DoFade(0, FadeTime));
    }
}
