using Art;

namespace Game.UI;

/// <summary>The arena as the garden has it, drawn large. Its node is square.</summary>
sealed record ArenaBuilding : Drawing
{
    const int Stage = 3;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        ink.At(width / 2, height * .7f, () => Buildings.Arena(new Iso(ink), Stage), width / 196);
    }
}
