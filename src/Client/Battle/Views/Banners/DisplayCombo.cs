using static Art.Ink;

namespace Game.Battle.Views;

/// <summary>The number of matches in this turn, and the damage bonus that they give. The text grows with the number.</summary>
public sealed class DisplayCombo : Banner
{
    const float Growth = .07f, MaxScale = 1.4f;

    protected override TextStyle Style => new(Look.Huge, Hex("ffe14a"), Hex("8a2a1a")) { EdgeWidth = .26f };

    public void Show(int combo, float ratio) =>
        Show(Localize(Words.Combo, combo, ratio), Math.Min(1 + Growth * (combo - 2), MaxScale));
}
