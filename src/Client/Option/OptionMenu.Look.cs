using SkiaSharp;
using Tavix.Engine;
using Tavix.Widgets;
using static Tavix.Language.StringLocalization;

namespace Game.Option;

partial class OptionMenu
{
    const float Top = 160, Edge = 24;
    /// <summary>Between these heights of the column the hill behind it goes.</summary>
    const float Short = 700, Long = 1000;

    Page page = null!;
    Node hill = null!, sections = null!;

    protected override void Build()
    {
        base.Build();
        page = Node.Add<Page>();
        page.Bar.Title = Localize("Label_options");
        hill = Node.Add("Hill").FromTop(0, 0, Canvas.Width, Canvas.Height);
        hill.Add<Hill>().Show(10011, "win");
        sections = Node.Add("Sections").FromTop(0, Top, Canvas.Width, Canvas.Height - Top).Add<ScrollView>().Content;
        var column = sections.Add<VerticalLayout>();
        column.Padding = new(0, Edge, 0, Edge);
        sections.Add<ContentFit>().Axes = Axes.Vertical;
        foreach (var add in new Action<Node>[] { Add<SoundModule>, Add<LanguageModule>, Add<AccountModule>, Add<SupportModule>, Add<OtherModule> }) add(sections);

        var version = sections.Add("Version").At(0, 0, Canvas.Width, 60).Add<Label>();
        version.Style = new(27, Look.Soft);
        version.Text = Localize("Option_text_25") + typeof(OptionMenu).Assembly.GetName().Version!.ToString(3);
        page.Bar.Node.MoveLast();
    }

    /// <summary>Whatever is opened covers the hill, which must not be seen below the cards.</summary>
    protected override void OnFrame() => hill.Alpha = Math.Clamp((Long - sections.Size.Y) / (Long - Short), 0, 1);

    static void Add<T>(Node sections) where T : OptionModuleBase, new() => sections.Add(typeof(T).Name).At(0, 0, Canvas.Width, 0).Add<T>();
}
