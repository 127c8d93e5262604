namespace Game.Gacha;

/// <summary>Takes a tap anywhere, also in the margins of a wide window, which the show fills too.</summary>
sealed class ScreenButton : Button
{
    protected override SKRect Reach => SKRect.Inflate(Node.Bounds, 4 * Canvas.Height, 4 * Canvas.Height);
}
