/*
 * Lays out the catalogue and defines how it moves and what happens to the background. Build
 * creates the tabs, the close button and the list, which Init and Set then wire up and fill. The
 * fades slide the whole Root between Folded and zero, so everything that should move with the
 * catalogue has to be a child of Root.
 */
namespace Game.City;

partial class DialogCitySelect
{
    const float Top = 1216, Edge = 12, SlideDistance = 800;
    /// <summary>Seconds between the entrances of two cards.</summary>
    const double CardInterval = .06;

    static readonly Vector2 Folded = new(0, -SlideDistance);

    Tabs tabs = null!;
    CloseButton cancelButton = null!;
    ListView scroller = null!;

    protected override void Build()
    {
        base.Build();
        tabs = Root.Add("Tabs").FromTop(44, Top - Tabs.Height, 640, Tabs.Height).Add<Tabs>();
        tabs.AddTab(Localize("Label_build_buildings"));
        tabs.AddTab(Localize("Label_build_decorations"));
        Root.Add("Builders").At(816, Top - 56).Add<BuildersTag>();
        cancelButton = Root.Add(TargetNames.CloseButton).At(1000, Top - 60).Add<CloseButton>();
        // The height runs Look.Space past the canvas, so the card's lower edge stays out of view.
        Root.Add("Card").FromTop(Edge, Top, Canvas.Width - 2 * Edge, Canvas.Height - Top + Look.Space).AddSketch(new Card());

        scroller = Root.Add("List").FromTop(20, Top + 20, Canvas.Width - 40, SelectBuildingCellView.Height + 40).Add<ListView>();
        scroller.Axes = Axes.Horizontal;
        scroller.Spacing = Look.Gap;
        scroller.Padding = new(24, 0, 24, 0);
    }

    protected override void SetBgDark() { }

    protected override void SetBgBlur() => Manager.SwitchToNonBlurBg(true);

    protected override void FadeIn(Action onComplete)
    {
        // The start position must be set before the move begins, or there would be no way left to
        // slide.
        Root.Position = Folded;
        Root.DoMove(Vector2.Zero, DialogManager.FadeTime).InRealTime().OnComplete(onComplete);
    }

    protected override void FadeOut(Action onComplete) => Root.DoMove(Folded, DialogManager.FadeTime).InRealTime().OnComplete(onComplete);

    /// <summary>Restores the clear view of the garden, because a dialog that was open above this one leaves it blurred.</summary>
    protected override void OnFrame()
    {
        // Limited to the time when this is the only dialog, so that the blur behind another one is
        // left alone.
        if (Manager.Dialogs.Count == 1) Manager.SwitchToNonBlurBg(true);
    }
}
