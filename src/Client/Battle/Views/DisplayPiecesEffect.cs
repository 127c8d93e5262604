/*
 * Puts the ratio into a localized template and passes the finished text to the banner's own Show,
 * which also receives the callback.
 */
using SkiaSharp;
using Tavix.Engine;
using Tavix.Widgets;
using static Art.Ink;
using static Tavix.Language.StringLocalization;

namespace Game.Battle.Views;

/// <summary>The pieces have become stronger.</summary>
public sealed class DisplayPiecesEffect : Banner
{
    protected override TextStyle Style => new(50, Hex("ffd98a"), Hex("7a3a1a")) { EdgeWidth = .26f };

    public void Show(int ratio, Action? end = null) => Show(string.Format(Localize("GameFlow_text_24"), ratio), end);
}
