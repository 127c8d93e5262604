using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>
/// A price, or a needed and an owned amount. The colour of the needed one shows whether there is enough. Its background is dark for light colours and
/// light for dark ones, so that all can be read, and players who cannot tell the colours apart see the difference too.
/// </summary>
public sealed class Amount : Component
{
    const string OwnedSize = "80%";
    /// <summary>The distance from the text to the ends of its background.</summary>
    const float Padding = 16;

    static readonly Pill Light = new(Hex("f3dcb4"), Look.Frame, 3), Dark = new(Look.Glass, Look.BarEdge, 3);

    Sketch ground = null!;
    Label label = null!;

    /// <summary>The style on a light background. It applies to what is shown next.</summary>
    public TextStyle Style { get; set; } = Styles.Large;

    /// <summary>Where the text begins on a background that fills the node. Without it, the background fits the text.</summary>
    public float? TextLeft { get; set; }

    protected override void Build()
    {
        ground = Node.Add("Ground").AddSketch();
        label = Node.Add("Text").Add<Label>();
    }

    /// <summary>Shows only the needed amount, as in the garden.</summary>
    public void ShowPrice(string needed, bool enough) => Write(needed, enough ? Light : Dark, enough ? Look.Enough : Look.Short);

    /// <summary>Shows the amounts of a material in the garden, with the needed one first: "9/7".</summary>
    public void ShowMaterial(string needed, string owned, bool enough) =>
        Write($"{TextTags.Colored(needed, enough ? Look.Enough : Look.Short)}<size={OwnedSize}>/{owned}</size>", enough ? Light : Dark);

    /// <summary>Shows the amounts of something that improves heroes, with the owned one first: "7/9".</summary>
    public void ShowGrowth(string owned, string needed, bool enough) =>
        Write($"<size={OwnedSize}>{owned}/</size>{TextTags.Colored(needed, enough ? Look.GrowthEnough : Look.GrowthShort)}", enough ? Dark : Light);

    /// <summary>Shows any text, which has a background only if a part of it is green.</summary>
    public void Show(string text, bool isPartlyGreen) => Write(text, isPartlyGreen ? Dark : null);

    void Write(string text, Pill? background, SKColor? color = null)
    {
        ground.Drawing = background;
        label.Style = Style with { Color = color ?? (background == Dark ? Look.White : Style.Color) };
        label.Text = text;
        Arrange();
    }

    protected override void Arrange()
    {
        var (width, height) = (Node.Size.X, Node.Size.Y);
        if (TextLeft is { } left)
        {
            ground.Node.FromTop(0, 0, width, height);
            label.Node.FromTop(left, 0, width - left - Padding, height);
            return;
        }
        bool hasGround = ground.Drawing is not null;
        float padding = hasGround ? Padding : 0, fitting = Math.Min(width, label.PreferredSize.X + 2 * padding);
        float start = Style.Align == SKTextAlign.Left ? 0 : (width - fitting) / 2;
        ground.Node.FromTop(start, 0, fitting, height);
        label.Node.FromTop(start + padding, 0, fitting - 2 * padding, height);
    }
}

/// <summary>A price, with the symbol of the currency or material.</summary>
public sealed class Cost : Component
{
    public const float Width = 232, Height = 68;

    Sketch symbol = null!;
    Amount amount = null!;

    protected override void Build()
    {
        if (Node.Size.X == 0) Node.Size = new(Width, Height);
        amount = Node.Add("Num").Add<Amount>();
        amount.TextLeft = 80;
        symbol = Node.Add("Icon").AddSketch();
    }

    /// <summary>Shows only the needed amount, as in the garden.</summary>
    public void Show(Symbol? symbol, string needed, bool enough)
    {
        this.symbol.Drawing = symbol;
        amount.Style = Styles.Body.Left();
        amount.ShowPrice(needed, enough);
    }

    /// <summary>Shows the owned amount too, as on the screens that improve heroes.</summary>
    public void Show(Symbol? symbol, string owned, string needed, bool enough)
    {
        this.symbol.Drawing = symbol;
        amount.Style = Styles.Large.Left();
        amount.ShowGrowth(owned, needed, enough);
    }

    protected override void Arrange()
    {
        symbol.Node.At(38, 33, 70, 70);
        amount.Node.FromTop(0, 0, Node.Size.X, Height);
    }
}

/// <summary>A material of a recipe: its picture, and the needed and owned amounts. A tap on the picture opens its details.</summary>
public sealed class Material : Component
{
    public const float Width = 280, Height = 250;

    Amount amount = null!;

    public ItemIcon Icon { get; private set; } = null!;
    public PressArea Press { get; private set; } = null!;

    protected override void Build()
    {
        if (Node.Size.X == 0) Node.Size = new(Width, Height);
        Node.AddSketch(new Tray());
        Icon = Node.Add("Icon").Add<ItemIcon>();
        Press = Icon.Node.Add<PressArea>();
        amount = Node.Add("Num").Add<Amount>();
    }

    public void Show(Symbol? picture, int rarity, string needed, string owned, bool enough)
    {
        Icon.Show(picture, rarity);
        amount.ShowMaterial(needed, owned, enough);
    }

    protected override void Arrange()
    {
        Icon.Node.At(Node.Size.X / 2, 88, 138, 138);
        amount.Node.FromTop(16, 180, Node.Size.X - 32, 54);
    }
}
