using Art;

namespace Game.UI;

/// <summary>The garden's arena, drawn large but with outlines of the usual width. Its node is square.</summary>
/// <param name="HasSwords">Whether crossed swords lie on its sand. Behind a head they would look like horns.</param>
sealed record ArenaBuilding(bool HasSwords = true) : Drawing
{
    const int Stage = 3;
    /// <summary>The width of the arena's drawing in the garden.</summary>
    const float OwnWidth = 196;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        float scale = width / OwnWidth;
        var ink = new Ink(canvas) { Outlines = Math.Min(1, 1.4f / scale) };
        ink.At(width / 2, height * .7f, () => Buildings.Arena(new Iso(ink), Stage, HasSwords), scale);
    }
}
