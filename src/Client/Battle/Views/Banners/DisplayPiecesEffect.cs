/*
 * Puts a percentage into a localized message and leaves its display and timing to the base class.
 */
using static Art.Ink;

namespace Game.Battle.Views;

/// <summary>Announces that the pieces have become stronger.</summary>
public sealed class DisplayPiecesEffect : Banner
{
    protected override TextStyle Style => new(Look.Title, Look.GlassRim, Hex("7a3a1a")) { EdgeWidth = .26f };

    protected override void Build()
    {
        // Added before the base class adds its label, so that the text lies over the glass.
        Node.AddSketch(new Glass(Node.Size.Y / 2, 236));
        base.Build();
    }

    public void Show(int percent) => Show(Localize(Words.PiecesStrikeHarder, percent));
}
