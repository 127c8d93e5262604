using SkiaSharp;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Widgets;
using static Art.Ink;
using Ink = Art.Ink;

namespace Tavix.Web;

partial class WebView
{
    const float BarHeight = 92, Edge = 40, HighestPicture = 480;

    static readonly TextStyle TitleStyle = new(50, Look.Ribbon), HeadingStyle = new(41, Look.Ribbon, Align: SKTextAlign.Left);
    static readonly TextStyle TextStyle = new(33, Look.Dark, Align: SKTextAlign.Left);

    Tool back = null!, forward = null!, reload = null!, browser = null!;
    ScrollView scroll = null!;
    Node page = null!;

    protected override void Build()
    {
        Node.Add<Sketch>().Drawing = new Well(22);
        scroll = Node.Add("Page").Add<ScrollView>();
        back = AddTool("ButtonBack", "M10,-18 L-10,0 L10,18");
        forward = AddTool("ButtonForward", "M-10,-18 L10,0 L-10,18");
        reload = AddTool("ButtonReload", "M17,-9 A20,20 0 1 0 20,4 M22,-20 L20,-6 L7,-10");
        browser = AddTool("ButtonBrowser", "M-2,-14 L-18,-14 L-18,18 L14,18 L14,2 M4,-20 L20,-20 L20,-4 M20,-20 L0,0");
    }

    Tool AddTool(string name, string path)
    {
        var tool = Node.Add(name).Add<Tool>();
        tool.Path = path;
        return tool;
    }

    protected override void Arrange()
    {
        var (width, height) = (Node.Size.X, Node.Size.Y);
        back.Node.At(60, 46, 96, BarHeight);
        forward.Node.At(160, 46, 96, BarHeight);
        reload.Node.At(width - 160, 46, 96, BarHeight);
        browser.Node.At(width - 60, 46, 96, BarHeight);
        scroll.Node.FromTop(6, BarHeight, width - 12, height - BarHeight - 6);
    }

    void Show(IReadOnlyList<PageBlock> blocks)
    {
        page?.Destroy();
        page = scroll.Content.Add("Blocks");
        page.Pivot = new(0, 1); // it grows downwards
        page.FromTop(0, 0, scroll.Node.Size.X, 0);
        var column = page.Add<VerticalLayout>();
        (column.Padding, column.Spacing) = (new(Edge, Edge, Edge, Edge), new(0, 20));
        page.Add<ContentFit>().Axes = Axes.Vertical;
        foreach (var block in blocks) Add(block, scroll.Node.Size.X - 2 * Edge);
        Layout.Rebuild(page);
        scroll.Content.Size = page.Size;
        scroll.Offset = default;
    }

    void Add(PageBlock block, float width)
    {
        var node = page.Add(block.Kind.ToString());
        node.Size = new(width, 0);
        if (block.Kind == PageBlockKind.Picture) AddPicture(node, block.Text);
        else if (block.Link != "") AddLink(node, block);
        else AddText(node, block);
    }

    void AddPicture(Node node, string address)
    {
        if (pictures.GetValueOrDefault(address) is not { } sprite) return;
        node.Size = sprite.Size * Math.Min(node.Size.X / sprite.Size.X, HighestPicture / sprite.Size.Y);
        node.Add<Picture>().Sprite = sprite;
    }

    void AddLink(Node node, PageBlock block)
    {
        node.Size = new(node.Size.X, Look.Touch);
        node.Add<Sketch>().Drawing = new Row();
        var text = node.Add("Text").FromTop(32, 0, node.Size.X - 120, Look.Touch).Add<Label>();
        (text.Style, text.Text) = (TextStyle, TextTags.Escape(block.Text));
        node.Add("Arrow").At(node.Size.X - 46, Look.Touch / 2, 52, 52).Add<Sketch>().Drawing = new Stroke("M-10,-18 L10,0 L-10,18", true);
        node.Add<PressArea>().OnClickExt(() => Follow(block.Link), "ui_select_a");
    }

    static void AddText(Node node, PageBlock block)
    {
        bool isItem = block.Kind == PageBlockKind.Item;
        float left = isItem ? 36 : 0;
        var text = node.Add("Text").FromTop(left, 0, node.Size.X - left, 0).Add<Label>();
        (text.Wraps, text.IsPlain, text.Text) = (true, true, block.Text);
        text.Style = block.Kind switch { PageBlockKind.Title => TitleStyle, PageBlockKind.Heading => HeadingStyle, _ => TextStyle };
        node.Size = new(node.Size.X, text.PreferredHeight);
        text.Node.FromTop(left, 0, node.Size.X - left, node.Size.Y);
        if (isItem) node.Add("Dot").FromTop(6, TextStyle.Size * TextStyle.LineHeight / 2 - 7, 14, 14).Add<Sketch>().Drawing = new Dot();
    }

    sealed class Tool : PressArea
    {
        Sketch sign = null!;

        public string Path { get; set { field = value; Show(); } } = "";

        protected override void Build() => sign = Node.Add("Sign").Add<Sketch>();

        protected override void Arrange() => sign.Node.At(Node.Size.X / 2, Node.Size.Y / 2, 52, 52);

        protected override void OnChanged()
        {
            base.OnChanged();
            Show();
        }

        void Show() => sign.Drawing = new Stroke(Path, Interactable);
    }

    sealed record Stroke(string Path, bool IsLit) : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            canvas.Translate(width / 2, height / 2);
            new Ink(canvas).Stroke(Ink.Path(Path), IsLit ? Look.Tool : Look.Disabled, 8);
        }
    }

    sealed record Dot : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height) => new Ink(canvas).Fill(Oval(width / 2, height / 2, width / 2, height / 2), Look.Primary);
    }
}
