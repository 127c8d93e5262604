/*
 * Lays out the receipt for collected gifts: a text, a scrolling grid of rewards, an OK button and
 * three cheering heroes behind the panel. Build creates the nodes once, and UpdateLayout sizes and
 * places them when Set has filled Rewards, whose count it reads. The heroes stand beside Root and
 * not inside it, so OnFrame copies the panel's visibility and alpha to them.
 */
namespace Game.Social;

partial class DialogOpenAllMail
{
    const float Width = 960, ListTop = 176, ColumnWidth = 166, RowHeight = 180, IconSize = 146, MaxRows = 4.5f, RaysSize = 1280;
    const int Columns = 5;
    static readonly (int Hero, float X, float Scale)[] Cheerers = [(10007, -290, 1.1f), (10003, 290, 1.1f), (11001, 0, 1.25f)];

    Node cheer = null!;
    Label infoText = null!;
    ListView list = null!;
    ScrollBar scrollBar = null!;
    GelButton okBtn = null!;

    protected override void Build()
    {
        base.Build();
        AddCheerers();
        var panel = AddPanel(width: Width);
        panel.HasClose = true;
        infoText = Root.Add("Info").FromTop(70, 56, Width - 160, ListTop - 60).AddLabel(Styles.Large);
        infoText.Wraps = true;
        list = Root.Add("List").Add<ListView>();
        scrollBar = Root.Add("ScrollBar").Add<ScrollBar>();
        scrollBar.View = list;
        okBtn = panel.AddButton("ButtonOk", Role.Primary, Localize("Common_btn_ok"));
    }

    /// <summary>Adds three heroes in the light behind the panel's upper edge.</summary>
    void AddCheerers()
    {
        cheer = Node.Add("Cheer");
        // The heroes were added after Root, so Root has to move to the end to be drawn over them.
        Root.MoveLast();
        cheer.Add("Light").At(0, 0, RaysSize, RaysSize).AddSketch(new Sunburst(Look.Cream.WithAlpha(46), 12)).Overflows = true;
        foreach (var (hero, x, scale) in Cheerers)
        {
            var figure = cheer.Add("Hero").At(x, 84).Add<FigureView>();
            figure.Node.Scale = new(scale);
            figure.Show(AssetAddress.CharacterModel(hero), "win");
        }
    }

    /// <summary>Arranges the rewards. The panel is as high as they need. Many of them scroll, and few are centred.</summary>
    void UpdateLayout(string info)
    {
        // 7 rewards need 2 rows, so 360. 23 would need 5 rows, but the cap gives 4.5 * 180 = 810
        // and the rest scrolls.
        float height = Math.Min(GridLayout.RowsFor(Rewards.Count, Columns), MaxRows) * RowHeight;
        // 3 rewards start at (960 - 3 * 166) / 2 = 231. From 5 on, the row is full and starts at
        // 65.
        float left = (Width - Math.Min(Rewards.Count, Columns) * ColumnWidth) / 2;
        Fit(ListTop + height + DialogPanel.Foot + Look.Space, Width);
        // The y is the upper edge of a panel centred on the canvas, so Fit has to set the height
        // first.
        cheer.At(Canvas.Width / 2, (Canvas.Height - Root.Size.Y) / 2);
        infoText.Text = info;
        list.Node.FromTop(left, ListTop, Columns * ColumnWidth, height);
        scrollBar.Node.FromTop(Width - 60, ListTop, ScrollBar.Width, height);
    }

    protected override void OnFrame()
    {
        cheer.Active = Root.Active;
        cheer.Alpha = Root.Alpha;
    }
}
