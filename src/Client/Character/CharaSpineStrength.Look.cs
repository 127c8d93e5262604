namespace Game.Character;

partial class CharaSpineStrength
{
    /// <summary>
    /// The figure's scale at a zoom of 1, compared with the battle, and the greatest height there. A hero with a tall hat is drawn smaller.
    /// </summary>
    const float FigureScale = 2, MaxHeight = 610;
    /// <summary>The size of the landscape, the height in it at which the hero stands, and its scale at a zoom of 1.</summary>
    const float HomeWidth = 5120, HomeHeight = 1920, HomeFeet = 1330, HomeScale = .75f;
    const float DuskHeight = 300, WingOverlap = 8;

    readonly List<Picture> wings = [];
    Fill ground = null!;
    Picture landscape = null!;
    Sketch dusk = null!, ring = null!;
    Node hero = null!;
    FigureView figure = null!;

    /// <summary>How far the hero stands to the right of the middle.</summary>
    public float Shift { set => hero.Position = hero.Position with { X = value }; }

    /// <summary>The zoom at which the hero, including the weapon, fills the width of the screen or, if that comes first, its height.</summary>
    public float LargeZoom => Math.Clamp(Node.Size.X / 2 / (figure.MeasureReach() * figure.Node.Scale.X), 1, 2);

    protected override void Build()
    {
        ground = Node.AddBackdrop(Look.Night);
        landscape = Node.Add("Landscape").Add<Picture>();
        foreach (int place in (int[])[-1, 1]) AddWing(place);
        landscape.Overflows = landscape.FillsMargins = true;
        dusk = Node.Add("Dusk").AddBackdrop(new Sky(SKColors.Transparent, Look.Night));
        hero = Node.Add("Hero");
        ring = hero.Add("Ring").At(0, 0, 236 * FigureScale, 68 * FigureScale).AddSketch();
        hero.Add("Shadow").At(0, 0, 130 * FigureScale, 30 * FigureScale).AddSketch(new FootShadow());
        figure = hero.Add("Figure").Add<FigureView>();
    }

    /// <summary>Adds a mirrored copy of the landscape at one side, for windows that are more than twice as wide as high.</summary>
    void AddWing(int place)
    {
        var wing = landscape.Node.Add("Wing").Add<Picture>();
        wing.Node.Size = new(HomeWidth, HomeHeight);
        wing.Node.Position = new(place * (HomeWidth - WingOverlap), 0);
        wing.Node.Scale = new(-1, 1);
        wing.Overflows = true;
        wings.Add(wing);
    }

    /// <summary>
    /// Places the hero and the landscape. The landscape grows less than the hero, and always reaches the upper edge. If it ends too high up, it fades
    /// into the ground.
    /// </summary>
    public void Place(float feet, float zoom)
    {
        float middle = Node.Size.X / 2, scale = Math.Min(1, HomeScale * zoom), top = Math.Min(0, feet - HomeFeet * scale);
        landscape.Node.At(middle, top + HomeHeight * scale / 2, HomeWidth, HomeHeight).Scale = new(scale);
        float bottom = top + HomeHeight * scale;
        dusk.Node.FromTop(0, bottom - DuskHeight + 2, Node.Size.X, DuskHeight).Alpha = Math.Clamp((Node.Size.Y - bottom) / Look.Margin, 0, 1);
        hero.At(middle, feet).Scale = new(zoom);
    }

    void ShowHome(int attribute)
    {
        ground.Color = Art.Ink.Mix(Look.Deep(Look.OfAttribute(attribute)), Look.BarLow, .5f);
        dusk.Drawing = new Sky(ground.Color.WithAlpha(0), ground.Color);
        ring.Drawing = new LightRing(attribute);
        foreach (var picture in wings.Prepend(landscape)) picture.Show(AssetAddress.CharacterHome(attribute));
    }

    void ShowFigure(FigureData? shown)
    {
        figure.Figure = shown;
        if (shown is null) return;
        figure.SetFacePosition(MaxHeight);
        figure.Node.Scale = Vector2.Min(figure.Node.Scale, new(FigureScale));
        figure.Play("idle");
    }
}
