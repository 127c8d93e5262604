using SkiaSharp;
using Tavix.Engine;
using Tavix.Widgets;
using static Art.Ink;
using static Tavix.Language.StringLocalization;

namespace Game.Battle.Views;

/// <summary>How many times the board burst in this turn, and what that adds to the blows.</summary>
public sealed class DisplayCombo : Banner
{
    protected override TextStyle Style => new(58, Hex("ffe14a"), Hex("8a2a1a")) { EdgeWidth = .26f };

    public void Show(int combo, float ratio, Action? end = null) => Show(string.Format(Localize("GameFlow_text_23"), combo, ratio), end);
}
