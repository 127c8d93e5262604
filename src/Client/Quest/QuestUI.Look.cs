/*
 * Builds the frame of the menu: a canvas-wide area for the pages, and a bar with a stamina display
 * that stays hidden until OnFrame finds a page that needs it.
 */
namespace Game.Quest;

partial class QuestUI
{
    Bar bar = null!;
    PageTransition pageTransition = null!;
    Node staminaHeader = null!;

    protected override void Build()
    {
        base.Build();
        bar = Node.Add<Page>().Bar;
        bar.HasClose = true;
        bar.Room = 490;
        pageTransition = Node.Add("Pages").CoverCanvas().Add<PageTransition>();
        // The pages were added after the bar, so it has to move behind them in the order to stay
        // on top.
        bar.Node.MoveLast();
        staminaHeader = bar.Node.Add("Stamina").FromTop(668, 35, 260, 100);
        staminaHeader.Add<Resource>();
        staminaHeader.Interactable = false;
        staminaHeader.Active = false;
    }
}
