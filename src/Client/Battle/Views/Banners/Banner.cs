namespace Game.Battle.Views;

/// <summary>A line of text that leaps out over the board and stays for a moment. A newer one takes its place.</summary>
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

    /// <param name="size">The scale at which it comes to rest.</param>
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
