/*
 * Builds the log page: a card that holds a scrolling list, a scroll bar tied to that list, and a
 * notice for an empty log. OnEntry and Show use the list and the notice through their fields, so
 * Build has to run first.
 */
using Game.UI;

namespace Game.Arena;

partial class ArenaLog
{
    const float Width = Canvas.Width - 2 * Look.Margin, Height = 1700, Inset = 6;

    ListView scroller = null!;
    Node noLog = null!;

    protected override void Build()
    {
        var card = Node.Add("Card").FromTop(Look.Margin, Page.Top, Width, Height);
        card.AddSketch(new Card());
        scroller = card.Add("List").FromTop(0, Inset, Width, Height - 2 * Inset).Add<ListView>();
        scroller.Padding = new(24, 22, 54, 22);
        scroller.Spacing = 20;
        card.Add("ScrollBar").FromTop(Width - 32, Look.Space, ScrollBar.Width, Height - 2 * Look.Space).Add<ScrollBar>().View = scroller;
        noLog = card.AddEmptyNotice(Width / 2, Height / 2, new ArenaBuilding(), Localize("Label_arena_log_empty"), "NoLog");
    }
}
