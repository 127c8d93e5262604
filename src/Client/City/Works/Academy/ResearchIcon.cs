/*
 * Shows a research's picture on an enamelled disc, with a dark glass and a padlock that can cover
 * it. Set chooses the colour and loads the picture, while SetState changes only the greyness and
 * the padlock, so a refresh of the state loads nothing again.
 */
using Art;
using static Art.Ink;

namespace Game.City;

/// <summary>A research as a medallion. It is grey if the research is not available, and has a padlock if the academy's level is too low.</summary>
public sealed class ResearchIcon : Component
{
    static readonly SKColor[] Enamels = [Hex("a070e0"), Hex("f0708c"), Hex("5fbf5a"), Hex("f2a93c"), Hex("4fa8ec")];

    AssetSlot<Sprite> picture = null!;
    Sketch medallion = null!;
    Node padlock = null!;

    protected override void Build()
    {
        var (side, middle) = (Node.Size.X, Node.Size.X / 2);
        picture = Node.Add<AssetSlot<Sprite>>();
        medallion = Node.Add("Medallion").At(middle, middle, side, side).AddSketch();
        padlock = Node.Add("Lock").At(middle, middle, side, side);
        padlock.AddSketch(new Disc(Look.Glass.WithAlpha(125)));
        padlock.Add("Padlock").At(middle, middle, 84, 84).AddSketch(Symbols.Padlock);
        padlock.Active = false;
    }

    /// <summary>Shows a research. Those that improve the same thing have the same colour.</summary>
    public void Set(ResearchCellData cellData)
    {
        // A research without a bonus is coloured by its rank. The remainder keeps the index within
        // the five enamels, so 5 gives the first again and 7 the third. The number must not be
        // negative.
        var enamel = Enamels[(cellData.Bonus?.Category ?? cellData.Research.Rank) % Enamels.Length];
        // The medallion is drawn only when the callback delivers the sprite.
        picture.Load(cellData.Icon, sprite => medallion.Drawing = new Medallion(enamel, sprite));
    }

    public void SetState(bool isInColour, bool isLocked)
    {
        // Only the medallion turns grey. The padlock hangs beside it under the same parent, so it
        // keeps its colours.
        medallion.Node.Grey = isInColour ? 0 : 1;
        padlock.Active = isLocked;
    }

    sealed record Medallion(SKColor Enamel, Symbol? Picture) : Symbol
    {
        public override float Margin => 14;

        public override void Paint(Ink ink)
        {
            var inner = Oval(0, 0, 41, 41);
            ink.Fill(Oval(0, 6, 50, 50), Line.WithAlpha(70));
            ink.Shape(Oval(0, 0, 50, 50), Hex("ffe2a0"), 4, 6, 3);
            ink.Stroke(inner, Line, 5);
            ink.Fill(inner, Down(inner.Bounds, Light(Enamel, .6f), Enamel, Dark(Enamel, 1.3f)));
            ink.Inside(inner, () =>
            {
                // The gloss runs from -50 to 50, wider than the inner disc's radius of 41, so it
                // has to be painted within Inside.
                ink.Glow(0, -4, 44, SKColors.White.WithAlpha(130), add: false);
                ink.Fill(Path("M-50,-10 C-40,-46 40,-46 50,-10 C24,-26 -24,-26 -50,-10Z"), SKColors.White.WithAlpha(60));
            });
            ink.At(0, 0, () => Picture?.Paint(ink), .8f);
        }
    }
}
