/*
 * Puts a loaded sprite on top of a drawn meadow, which is the node's own sketch, while the sprite
 * is drawn by a child node. Show stores the share that Arrange turns into the child's size and
 * place, then loads the sprite, whose callback sets only the drawing.
 */
using Art;
using static Art.Ink;

namespace Game.City;

/// <summary>The picture of a building, a decoration or another object of the garden, on a piece of meadow.</summary>
public sealed class MeadowView : Component
{
    AssetSlot<Sprite> slot = null!;
    Sketch thing = null!;
    float share = 1;

    protected override void Build()
    {
        slot = Node.Add<AssetSlot<Sprite>>();
        Node.AddSketch(new Meadow());
        thing = Node.Add("Icon").AddSketch();
    }

    protected override void Arrange()
    {
        var room = Node.Size * .8f * share;
        // A share of .66 gives .528 of the node's size, centred at about .58 of its height; a
        // share of 1 gives .8 and .51.
        thing.Node.At(Node.Size.X / 2, Node.Size.Y * float.Lerp(.72f, .51f, share), room.X, room.Y);
    }

    /// <param name="cells">The longer side of the object's footprint. Small objects are drawn smaller than a castle.</param>
    public void Show(IEnumerable<string> addresses, int cells = int.MaxValue)
    {
        share = cells switch { 1 => .66f, 2 => .8f, _ => 1 };
        Arrange();
        // Without a sprite the drawing is cleared, and the bare meadow remains.
        slot.Load(addresses, sprite => thing.Drawing = sprite is null ? null : new Fitted(sprite));
    }

    sealed record Meadow : Drawing
    {
        public override float Margin => 5;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var pane = Box(0, 0, width, height, 24);
            ink.Stroke(pane, Line, 7);
            ink.Fill(pane, Down(pane.Bounds, Hex("8fd0f5"), Hex("d8f0e4"), Hex("a4da78"), Hex("7cc254")));
            ink.Inside(pane, () =>
            {
                Fx.Cloud(ink, width * .2f, height * .24f, width * .075f, SKColors.White.WithAlpha(200));
                Fx.Cloud(ink, width * .82f, height * .16f, width * .06f, SKColors.White.WithAlpha(200));
                // The height limits the shadow in a wide pane: at 400 by 200 it takes 120, not
                // 152.
                ink.Fill(Oval(width / 2, height * .82f, Math.Min(width * .38f, height * .6f), height * .09f), Hex("4a8a3c").WithAlpha(100));
            });
            ink.Edge(pane, 0, 5, SKColors.White.WithAlpha(150));
        }
    }
}
