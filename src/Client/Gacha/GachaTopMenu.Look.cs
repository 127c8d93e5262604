/*
 * Builds the top screen of the summons and sets the measures by which its strip of banners
 * scrolls. Build makes the nodes once, before OnUiAwake attaches the handlers, and leaves the
 * dots, draw buttons and pickup progress empty or hidden. OnChangeBanner then fills them for the
 * banner in the middle. Scrolling calls FadeOuterBanners, and a change of banner calls
 * ShowPickupRow, which also places the buttons.
 */
namespace Game.Gacha;

partial class GachaTopMenu
{
    /// <summary>
    /// CellStep is the distance between the centres of two neighbouring banners. StripPlace divides
    /// by it and MoveBanner multiplies by it, so it has to equal the banner's width plus the list's
    /// Spacing.
    /// </summary>
    const float PictureTop = 150, FootTop = PictureTop + GachaBigBanner.Height, CellStep = GachaBanner.Width + Look.Gap;
    /// <summary>The strip has room for three whole banners. In an upright window, the sides of the outer two are outside.</summary>
    const float StripWidth = 3 * CellStep, StripHeight = GachaBanner.Height + 2 * Look.Space;
    /// <summary>The space on each side of the banner in the middle of the strip.</summary>
    const float StripEdge = (StripWidth - GachaBanner.Width) / 2;

    /// <summary>
    /// The screen hangs from content, so that OnDrawn can switch it off with one flag while the
    /// show covers it. OnGachaAnimFinish switches it on again.
    /// </summary>
    Node content = null!, pickUpRow = null!, gemWarning = null!;
    GachaBar bar = null!;
    GachaBigBanner bigBanner = null!;
    DragAndDrop bannerDrag = null!;
    ListView scroller = null!;
    Sketch dots = null!;
    IconButton leftBannerBtn = null!, rightBannerBtn = null!, charaDetailBtn = null!;
    Label pickUpText = null!;
    Gauge pickUpBar = null!;
    GachaButtonRow buttons = null!;

    protected override void Build()
    {
        base.Build();
        content = Node.Add("Content").CoverCanvas();
        EveningSky.AddTo(content, ground: 1020);
        bigBanner = content.Add("BigBanner").FromTop(0, PictureTop, Canvas.Width, GachaBigBanner.Height).Add<GachaBigBanner>();
        bannerDrag = bigBanner.Node.Add<DragAndDrop>();
        BuildStrip();
        charaDetailBtn = IconButton.Make(content, "ButtonDetail", Role.Tool, Symbols.Search);
        charaDetailBtn.Node.At(992, 1150, 104, 104).Active = false;
        BuildFoot();
        bar = content.Add("Bar").Add<GachaBar>();
    }

    void BuildStrip()
    {
        // In the tutorial, ListBanners gives the strip no cells, so the shade and the dots would
        // frame nothing.
        if (!IsTutorial) AddStripGround();
        scroller = content.Add("Banners").FromTop((Canvas.Width - StripWidth) / 2, PictureTop, StripWidth, StripHeight).Add<ListView>();
        scroller.Axes = Axes.Horizontal;
        scroller.Padding = new(StripEdge, Look.Space, StripEdge, Look.Space);
        scroller.Spacing = Look.Gap;
        scroller.SnapPoint = .5f;
        scroller.SnapPull = (Back: .15f, On: .25f);
        dots = content.Add("Dots").At(Canvas.Width / 2, 366, 400, 30).AddSketch();
        dots.Node.Active = !IsTutorial;
        leftBannerBtn = AddArrow("ButtonLeft", 84, isBack: true);
        rightBannerBtn = AddArrow("ButtonRight", 996, isBack: false);
    }

    void AddStripGround()
    {
        // The alpha falls to 0 at the last colour, so the shade ends without a hard edge over the
        // large picture.
        var shade = new Sky(Look.Glass.WithAlpha(170), Look.Glass.WithAlpha(150), Look.Glass.WithAlpha(120), Look.Glass.WithAlpha(0));
        content.Add("Shade").FromTop(0, PictureTop - Look.Space, Canvas.Width, StripHeight + 3 * Look.Space).AddBackdrop(shade);
    }

    /// <summary>Lets the banners that leave the strip fade, since a wide window shows its ends.</summary>
    void FadeOuterBanners()
    {
        // A banner one CellStep from the middle is still opaque (3 - 2 = 1). At 1.25 steps it has
        // alpha .5, and from 1.5 steps, the end of the strip, it is invisible.
        foreach (var cell in scroller.ActiveCells)
            cell.Node.Alpha = Math.Clamp(3 - 2 * Math.Abs(cell.Node.CanvasPosition.X - Canvas.Width / 2) / CellStep, 0, 1);
    }

    TurnButton AddArrow(string name, float x, bool isBack)
    {
        var arrow = content.Add(name).Add<TurnButton>();
        arrow.Back = isBack;
        arrow.Node.At(x, 500);
        return arrow;
    }

    void BuildFoot()
    {
        content.Add("Foot").FromTop(0, FootTop, Canvas.Width, Canvas.Height - FootTop).AddBackdrop(new Foot());
        pickUpRow = content.Add("Pickup").FromTop(0, FootTop + 20, Canvas.Width, 90);
        pickUpRow.Add("Star").At(88, 46, 90, 90).AddSketch(new Stars(1));
        pickUpText = pickUpRow.Add("Text").FromTop(140, 0, 900, 46).AddLabel(Styles.Body.Left() with { Color = Look.Cream });
        pickUpBar = pickUpRow.Add("Bar").FromTop(142, 52, 898, 30).Add<Gauge>();
        pickUpBar.Color = Look.Progress;
        // The position is set later by ShowPickupRow. Without any banner, OnChangeBanner returns
        // early, and the row stays cleared and the two hints hidden.
        buttons = content.Add("Buttons").At(0, 0, Canvas.Width, SummonButton.Height).Add<GachaButtonRow>();
        buttons.Clear();
        gemWarning = content.Add("GemWarning").At(0, 0, 980, 50);
        gemWarning.AddLabel(Styles.LightSmall, Localize("Label_summon_gems_order"));
        gemWarning.Active = pickUpRow.Active = false;
    }

    /// <summary>Shows or hides the progress towards a guaranteed hero. Without it, the buttons move up to the middle of the lower part.</summary>
    void ShowPickupRow(bool isShown)
    {
        pickUpRow.Active = isShown;
        float middle = isShown ? 1696 : 1650;
        buttons.Node.At(Canvas.Width / 2, middle);
        gemWarning.At(Canvas.Width / 2, middle + 148);
    }
}
