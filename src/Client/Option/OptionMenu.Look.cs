/*
 * Builds the options screen in layers: the hill with its hero, then a scrolling column of sections
 * that ends with the version, and the title bar on top. The column grows and shrinks as sections
 * are folded, so OnFrame compares its height with a limit, and fades the hill out or back in.
 */
namespace Game.Option;

partial class OptionMenu
{
    /// <summary>The column begins behind the bar, so that it disappears under the bar's curved edge when it is scrolled.</summary>
    const float ColumnTop = 130;
    /// <summary>A longer column would cover the head of the hero on the hill.</summary>
    const float MaxHeightAboveHill = 1110;
    const int HeroOnHill = 10011;

    Page page = null!;
    Node hill = null!, sections = null!;
    /// <summary>
    /// Has to agree with the hill as Build leaves it, because OnFrame starts a fade only when this
    /// value changes.
    /// </summary>
    bool showsHill = true;

    protected override void Build()
    {
        base.Build();
        page = Node.Add<Page>();
        page.Bar.Title = Localize("Label_options");
        hill = Node.Add("Hill").CoverCanvas();
        hill.Add<Hill>().Show(HeroOnHill, "win");

        sections = Node.Add("Sections").FromTop(0, ColumnTop, Canvas.Width, Canvas.Height - ColumnTop).Add<ScrollView>().Content;
        // The top padding makes up for the column's early start, so the first section begins at
        // Page.Top.
        sections.Add<VerticalLayout>().Padding = new(0, Page.Top - ColumnTop, 0, Look.Gap);
        sections.Add<ContentFit>().Axes = Axes.Vertical;
        AddSection<SoundModule>();
        AddSection<LanguageModule>();
        AddSection<AccountModule>();
        AddSection<SupportModule>();
        AddSection<OtherModule>();

        var appVersionText = sections.Add("Version").At(0, 0, Canvas.Width, 60).AddLabel(Styles.SoftSmall);
        appVersionText.Text = Localize(Words.Version) + typeof(OptionMenu).Assembly.GetName().Version!.ToString(3);
        Layout.Rebuild(sections);
        sections.Children.DoArrive();
        page.Bar.Node.MoveLast();
    }

    void AddSection<T>() where T : OptionModuleBase, new() => sections.Add(typeof(T).Name).Add<T>();

    protected override void OnFrame()
    {
        bool hasRoom = sections.Size.Y <= MaxHeightAboveHill;
        // Without this return, a new fade would start in every frame.
        if (hasRoom == showsHill) return;
        showsHill = hasRoom;
        hill.DoFade(hasRoom ? 1 : 0, FadeTime);
    }
}
