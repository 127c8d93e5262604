using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>Formats needed and owned amounts as texts, whose colour shows whether there is enough.</summary>
public static class Need
{
    /// <summary>Formats an amount in the garden, with the needed amount first: "9/7".</summary>
    public static string Material(string needed, string owned, bool enough) => $"{Colored(needed, enough ? Look.Enough : Look.Short)}/{owned}";

    /// <summary>Formats an amount for improving heroes, with the owned amount first: "7/9".</summary>
    public static string Growth(string owned, string needed, bool enough) =>
        $"{owned}/{Colored(needed, enough ? Look.GrowthEnough : Look.GrowthShort)}";

    public static string Colored(string text, SKColor color) => $"<color=#{color.Red:x2}{color.Green:x2}{color.Blue:x2}>{text}</color>";
}

/// <summary>A price, with the symbol of the currency or material.</summary>
public sealed class Cost : Component
{
    public const float Width = 232, Height = 68;

    static readonly TextStyle Letters = Styles.Body.Left();

    Sketch symbol = null!;
    Label amount = null!;

    protected override void Build()
    {
        if (Node.Size.X == 0) Node.Size = new(Width, Height);
        Node.AddSketch(new Pill(Hex("f3dcb4"), Look.Frame, 3));
        symbol = Node.Add("Icon").AddSketch();
        amount = Node.Add("Num").Add<Label>();
    }

    /// <summary>Shows only the needed amount, as in the garden.</summary>
    public void Show(Symbol? symbol, string needed, bool enough)
    {
        this.symbol.Drawing = symbol;
        amount.Text = needed;
        amount.Style = Letters with { Color = enough ? Look.Enough : Look.Short };
    }

    /// <summary>Shows the owned amount too, as on the screens that improve heroes.</summary>
    public void Show(Symbol? symbol, string owned, string needed, bool enough)
    {
        this.symbol.Drawing = symbol;
        amount.Text = Need.Growth(owned, needed, enough);
        amount.Style = Letters;
    }

    protected override void Arrange()
    {
        symbol.Node.At(38, 33, 70, 70);
        amount.Node.FromTop(80, 0, Node.Size.X - 96, Height);
    }
}

/// <summary>A material of a recipe: its picture, and the needed and owned amounts. A tap on the picture opens its details.</summary>
public sealed class Material : Component
{
    public const float Width = 280, Height = 250;

    static readonly TextStyle Letters = Styles.Large with { Color = Look.Enough };

    Label amount = null!;

    public ItemIcon Icon { get; private set; } = null!;
    public PressArea Press { get; private set; } = null!;

    protected override void Build()
    {
        if (Node.Size.X == 0) Node.Size = new(Width, Height);
        Node.AddSketch(new Tray());
        Icon = Node.Add("Icon").Add<ItemIcon>();
        Press = Icon.Node.Add<PressArea>();
        amount = Node.Add("Num").AddLabel(Letters);
    }

    public void Show(Symbol? picture, int rarity, string needed, string owned, bool enough)
    {
        Icon.Show(picture, rarity);
        amount.Text = Need.Material(needed, owned, enough);
    }

    protected override void Arrange()
    {
        Icon.Node.At(Node.Size.X / 2, 94, 138, 138);
        amount.Node.FromTop(16, 178, Node.Size.X - 32, 60);
    }
}
