using Art;
using static Art.Ink;

namespace Game.City;

/// <summary>A row of a list that is not available yet.</summary>
sealed record LockedRow : Drawing
{
    static readonly Row Open = new();

    public override float Margin => Open.Margin;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        Open.Draw(canvas, width, height);
        new Ink(canvas).Fill(Box(0, 0, width, height, 22), Hex("d9d0df"));
    }
}
