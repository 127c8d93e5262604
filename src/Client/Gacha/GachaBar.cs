/*
 * Creates three hidden resource panels once and reuses them for whichever banner is shown.
 * InitResourcePanel collects the currencies from the banner's prices, fills and places one panel
 * for each, and gives the width left over to the title.
 */
using Game.Master.Gacha;

namespace Game.Gacha;

/// <summary>The bar of a banner. At its right end is a panel for each currency of the banner: tickets first, then gems.</summary>
public sealed class GachaBar : Component
{
    const float TitleLeft = 160, Right = Canvas.Width - Look.Margin, TicketWidth = 160, GemWidth = 232, Gap = 12;

    GachaResourcePanel[] panels = null!;

    public Bar Bar { get; private set; } = null!;

    protected override void Build()
    {
        Bar = Node.FromTop(0, 0, Canvas.Width, Bar.Height).Add<Bar>();
        panels = [.. Enumerable.Range(1, 3).Select(number => Node.Add($"Resource{number}").Add<GachaResourcePanel>())];
        foreach (var panel in panels) panel.Node.Active = false;
    }

    public void InitResourcePanel(GachaConfigRecord banner)
    {
        // A price whose Num is 0 counts as absent. A ticket that pays for several play types is
        // listed once, and of the gem prices only the first is taken.
        ObjData[] currencies =
        [
            .. Prices(GachaCostType.GeneralItem).Where(tickets => tickets.Id > 0).DistinctBy(tickets => tickets.Id), .. Prices(GachaCostType.Gem).Take(1),
        ];
        // Placing starts at the right edge, so the last currency ends at Right. With one ticket
        // and gems, the gem panel begins at Right - 232 and the ticket panel at Right - 404.
        float left = Right + Gap;
        for (int i = panels.Length - 1; i >= 0; i--)
        {
            panels[i].Node.Active = i < currencies.Length;
            if (i >= currencies.Length) continue;
            float width = currencies[i].Type == ObjType.GeneralItem ? TicketWidth : GemWidth;
            left -= width + Gap;
            panels[i].Node.At(left + width / 2, 68, width, ResourceCounter.Height);
            panels[i].Set(currencies[i]);
        }
        Bar.Room = left - TitleLeft - Gap;

        IEnumerable<ObjData> Prices(GachaCostType cost) =>
            Enum.GetValues<GachaPlayType>().Select(play => banner.GetPrice(play, cost)).Where(price => price.Num > 0);
    }
}
