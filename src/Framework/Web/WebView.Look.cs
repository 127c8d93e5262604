/*
 * Builds the toolbar and the scrolling page, and turns the blocks of a page into nodes. Build
 * makes the fixed parts, whose buttons OnCreated then connects, and Arrange places them for the
 * current size. For each page that Fetch has read, Show replaces the whole column of blocks; if
 * loading failed, ShowFailure uses the same column for a message and a retry row. Pictures arrive
 * later and change the height of their block, so the scrolled size is copied from the page in
 * every frame.
 */
using SkiaSharp;
using Tavix.Asset;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Sound;
using Tavix.Widgets;
using static Art.Ink;
using static Tavix.Language.StringLocalization;
using Ink = Art.Ink;

namespace Tavix.Web;

partial class WebView
{
    const float BarHeight = 92, Edge = 40, Corner = 22, MaxPictureHeight = 560;
    const string ArrowRight = "M-10,-18 L10,0 L-10,18";

    static readonly TextStyle TitleStyle = new(Look.Title, Look.RibbonLetters), HeadingStyle = new(Look.Large, Look.RibbonLetters, Align: SKTextAlign.Left);
    static readonly TextStyle TextStyle = Styles.Body.Left();

    Tool back = null!, forward = null!, reload = null!, browser = null!;
    ScrollView scroll = null!;
    ScrollBar scrollBar = null!;
    /// <summary>
    /// Null until the first Show, and then the column of the page in view, replaced as a whole by
    /// the next one.
    /// </summary>
    Node? page;

    /// <summary>
    /// The column's padding takes an Edge on both sides. In a node 1000 wide, the scroll view has
    /// 988 and a block 908.
    /// </summary>
    float PageWidth => scroll.Node.Size.X - 2 * Edge;

    protected override void Build()
    {
        Node.AddSketch(new Paper());
        scroll = Node.Add("Page").Add<ScrollView>();
        scrollBar = Node.Add("ScrollBar").Add<ScrollBar>();
        scrollBar.View = scroll;
        back = AddTool("ButtonBack", "M10,-18 L-10,0 L10,18");
        forward = AddTool("ButtonForward", ArrowRight);
        reload = AddTool("ButtonReload", "M17,-9 A20,20 0 1 0 20,4 M22,-20 L20,-6 L7,-10");
        browser = AddTool("ButtonBrowser", "M-2,-14 L-18,-14 L-18,18 L14,18 L14,2 M4,-20 L20,-20 L20,-4 M20,-20 L0,0");
    }

    Tool AddTool(string name, string path)
    {
        var tool = Node.Add(name).Add<Tool>();
        tool.Path = path;
        return tool;
    }

    /// <summary>
    /// The tools are centred at 46, half the height of the bar. The scroll view starts below the
    /// bar and stays 6 inside the other edges, clear of the outline.
    /// </summary>
    protected override void Arrange()
    {
        var (width, height) = (Node.Size.X, Node.Size.Y);
        back.Node.At(60, 46, 96, BarHeight);
        forward.Node.At(160, 46, 96, BarHeight);
        reload.Node.At(width - 160, 46, 96, BarHeight);
        browser.Node.At(width - 60, 46, 96, BarHeight);
        scroll.Node.FromTop(6, BarHeight, width - 12, height - BarHeight - 6);
        scrollBar.Node.FromTop(width - Look.Gap - ScrollBar.Width, BarHeight + Look.Gap, ScrollBar.Width, height - BarHeight - 2 * Look.Gap);
    }

    void ShowFailure()
    {
        Show([new(PageBlockKind.Paragraph, Localize("ConnectFailed"))]);
        // This has to follow Show, which creates the page that the row is added to. Go(0) loads
        // the current address again and leaves the history as it is.
        AddLink(page!.Add("ButtonRetry"), Localize("Common_btn_retry"), () => Go(0));
    }

    void Show(IReadOnlyList<PageBlock> blocks)
    {
        page?.Destroy();
        page = scroll.Content.Add("Blocks");
        page.Pivot = new(0, 1); // so that it grows downwards
        page.FromTop(0, 0, scroll.Node.Size.X, 0);
        var column = page.Add<VerticalLayout>();
        column.Padding = Edge;
        column.Spacing = new(0, 20);
        page.Add<ContentFit>().Axes = Axes.Vertical;
        foreach (var block in blocks) Add(page.Add(block.Kind.ToString()), block);
        // The layout runs now, so that the page has its real height when the next line copies it,
        // and not the 0 it was given above.
        Layout.Rebuild(page);
        scroll.Content.Size = page.Size;
        scroll.Offset = default;
    }

    /// <summary>The page grows when its pictures are loaded.</summary>
    protected override void OnFrame() => scroll.Content.Size = page?.Size ?? default;

    /// <summary>
    /// Every block gets the full width and no height; the method that fills it sets the height.
    /// Pictures are tested first, because their text is an address. A block with a link becomes a
    /// row in one style, even if it is a heading or an item.
    /// </summary>
    void Add(Node node, PageBlock block)
    {
        node.Size = new(PageWidth, 0);
        if (block.Kind == PageBlockKind.Picture) AddPicture(node, block.Text);
        else if (block.Link != "") AddLink(node, block.Text, () => Follow(block.Link));
        else AddText(node, block);
    }

    void AddPicture(Node node, string address)
    {
        var frame = node.Add("Frame");
        frame.Mask = new(Corner);
        var picture = frame.Add("Image").Add<Picture>();
        node.Add<AssetSlot<Sprite>>().Load([address], sprite =>
        {
            // Without a sprite the block keeps its height of 0.
            if (sprite is null) return;
            picture.Sprite = sprite;
            // The picture shrinks to fit both limits, and is never enlarged. With 908 to fill, one
            // of 1816 x 800 is halved to 908 x 400 by its width, and one of 400 x 1120 to 200 x
            // 560 by its height.
            float scale = Math.Min(1, Math.Min(PageWidth / sprite.Size.X, MaxPictureHeight / sprite.Size.Y));
            frame.Size = picture.Node.Size = sprite.Size * scale;
            node.Size = new(PageWidth, frame.Size.Y);
        });
    }

    void AddLink(Node node, string label, Action onClick)
    {
        node.Size = new(PageWidth, Look.Touch);
        node.AddSketch(new Row());
        // The label does not wrap, as the row has a fixed height. It ends 88 before the right
        // side, and the arrow begins at 72.
        var text = node.Add("Text").FromTop(32, 0, node.Size.X - 120, Look.Touch).AddLabel(TextStyle);
        text.IsPlain = true;
        text.Text = label;
        node.Add("Arrow").At(node.Size.X - 46, Look.Touch / 2, 52, 52).AddSketch(new Stroke(ArrowRight, true));
        node.Add<PressArea>().OnClickExt(onClick, UiSound.Select);
    }

    static void AddText(Node node, PageBlock block)
    {
        bool isItem = block.Kind == PageBlockKind.Item;
        float left = isItem ? 36 : 0;
        float top = block.Kind == PageBlockKind.Heading ? Look.Gap : 0; // a heading is closer to the text below it than to the text above
        var text = node.Add("Text").FromTop(left, 0, node.Size.X - left, 0).Add<Label>();
        text.Wraps = true;
        text.IsPlain = true;
        text.Text = block.Text;
        text.Style = block.Kind switch { PageBlockKind.Title => TitleStyle, PageBlockKind.Heading => HeadingStyle, _ => TextStyle };
        // PreferredHeight depends on the width, the text and the style, so all three are set
        // before it is read. Only then can the node and the label get their heights.
        node.Size = new(node.Size.X, top + text.PreferredHeight);
        text.Node.FromTop(left, top, node.Size.X - left, text.PreferredHeight);
        // The dot is centred on the first line, however many follow: half the line's height, less
        // 7 for half the dot.
        if (isItem) node.Add("Dot").FromTop(6, TextStyle.Size * TextStyle.LineHeight / 2 - 7, 14, 14).AddSketch(new Disc(Look.Primary));
    }

    /// <summary>
    /// A toolbar button that draws its sign from path data, and dims it while the button is not
    /// interactable. Build must have made the sign before Path is set, since the setter draws at
    /// once.
    /// </summary>
    sealed class Tool : PressArea
    {
        Sketch sign = null!;

        public string Path
        {
            get;
            set
            {
                field = value;
                Show();
            }
        } = "";

        protected override void Build() => sign = Node.Add("Sign").AddSketch();

        protected override void Arrange() => sign.Node.At(Node.Size.X / 2, Node.Size.Y / 2, 52, 52);

        protected override void OnChanged()
        {
            // The base method moves the button under the finger; without this call that motion
            // would be lost.
            base.OnChanged();
            Show();
        }

        void Show() => sign.Drawing = new Stroke(Path, Interactable);
    }

    /// <summary>The white page, with the toolbar along its upper edge.</summary>
    sealed record Paper : Drawing
    {
        public override float Margin => 5;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var paper = Box(0, 0, width, height, Corner);
            ink.Stroke(paper, Line, 7);
            // Filling after the stroke covers the inner half of the outline, so that of its 7
            // units the outer 3.5 remain, which fit in the margin of 5.
            ink.Fill(paper, SKColors.White);
            // The strip has square corners, and is clipped to the paper to follow its round ones.
            ink.Inside(paper, () => ink.Fill(Box(0, 0, width, BarHeight, 0), Hex("f0ebf6")));
        }
    }

    sealed record Stroke(string Path, bool IsLit) : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            // The paths are drawn around the point 0,0, so the origin moves to the middle of the
            // node.
            canvas.Translate(width / 2, height / 2);
            new Ink(canvas).Stroke(Ink.Path(Path), IsLit ? Look.Tool : Look.Disabled, 8);
        }
    }
}
