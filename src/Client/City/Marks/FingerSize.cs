namespace Game.City;

/// <summary>Keeps the buttons below it at a size that fingers can hit, also while the garden is zoomed.</summary>
sealed class FingerSize : Component
{
    /// <summary>Seconds in which most of a change is done: at one scale of the garden the size steps.</summary>
    const float EaseTime = .05f;
    /// <summary>What is left of a change and cannot be seen. Texts are sharp only at rest.</summary>
    const float Unseen = .002f;

    static Vector2 Wanted => new(CityController.Instance.Camera.UiSize);

    protected override void OnCreated() => Node.Scale = Wanted;

    protected override void OnFrame()
    {
        var left = (Node.Scale - Wanted) * MathF.Exp(-(float)Host.RealTime.Passed.TotalSeconds / EaseTime);
        Node.Scale = Math.Abs(left.X) < Unseen ? Wanted : Wanted + left;
    }
}
