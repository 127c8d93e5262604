/*
 * Build makes an empty picture and an empty label, and each Setup overload fills just one of them,
 * without clearing the other.
 */
using static Art.Ink;

namespace Game.Home;

/// <summary>A running boost beside the player's picture, or the number of those that do not fit there.</summary>
public sealed class BoosterIcon : PressArea
{
    const float Middle = Look.Touch / 2;

    static readonly Bead Ground = new(Hex("fff0c8"), Look.Outline, 5, 3);

    Picture icon = null!;
    Label text = null!;

    protected override void Build()
    {
        Node.Size = new(Look.Touch);
        Node.Add("Ground").At(Middle, Middle, 74, 74).AddSketch(Ground);
        icon = Node.Add("Icon").At(Middle, Middle, 74, 74).Add<Picture>();
        text = Node.Add("Num").At(Middle, Middle, 64, 64).AddLabel(Styles.Body);
    }

    public void Setup(BoostItemEffect effect)
    {
        var tables = Player.Tables.Core;
        // Takes two lookups: the source item gives the effect type, which gives the row with the
        // icon. If either finds nothing, kind is null and Show gets an empty list.
        var kind = tables.General.Find(effect.SourceItemId) is { } item ? tables.BoosterEffect.Find(item.EffectType) : null;
        icon.Show(kind == null ? [] : [kind.IconId]);
    }

    public void Setup(int num) => text.Text = $"+{num}";
}
