namespace Game.City;

/// <summary>Keeps the buttons below it large enough for fingers while the garden is zoomed.</summary>
sealed class FingerSize : Component
{
    /// <summary>Seconds for most of a change in size. It smooths the step that the size makes at one scale of the garden.</summary>
    const float EaseTime = .05f;
    /// <summary>A remaining change that is too small to see. It is skipped, because texts are sharp only when their size is constant.</summary>
    const float Unseen = .002f;

    static Vector2 Wanted => new(CityController.Instance.Camera.UiSize);

    protected override void OnCreated() => Node.Scale = Wanted;

    protected override void OnFrame()
    {
        var left = (Node.Scale - Wanted) * MathF.Exp(-(float)Host.RealTime.Delta.TotalSeconds / EaseTime);
        Node.Scale = Math.Abs(left.X) < Unseen ? Wanted : Wanted + left;
    }
}
