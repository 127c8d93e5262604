using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>
/// Starts a summon. It shows the number of draws and, in a dark pill, the price; above it, a guaranteed result or the time until the free summon.
/// </summary>
public sealed class SummonButton : SoftButton
{
    public const float Height = 184;

    Sketch mirror = null!, pill = null!, coin = null!;
    Label times = null!, price = null!;
    Guarantee promise = null!;
    Countdown wait = null!;

    /// <summary>The number of draws: "×10".</summary>
    public string Times
    {
        get => times.Text;
        set
        {
            times.Text = value;
            ApplyStyle();
        }
    }

    public string Price
    {
        get => price.Text;
        set
        {
            price.Text = value;
            ApplyStyle();
        }
    }

    /// <summary>The symbol of the currency.</summary>
    public Symbol? Coin
    {
        get => (Symbol?)coin.Drawing;
        set
        {
            coin.Drawing = value;
            ApplyStyle();
        }
    }

    /// <summary>Whether a text is shown in place of the mirror and the number, and a remark in place of the price.</summary>
    public bool IsWorded
    {
        get;
        set
        {
            field = value;
            ApplyStyle();
        }
    }

    /// <summary>Whether the player cannot pay. The pill is then light, so that the red price is readable.</summary>
    public bool IsShort
    {
        get;
        set
        {
            field = value;
            ApplyStyle();
        }
    }

    public string Guarantee { get => promise.Text; set => promise.Text = value; }
    public string Wait { get => wait.Text; set => wait.Text = value; }

    protected override float Radius => 54;

    protected override void Build()
    {
        base.Build();
        mirror = Face.Add("Symbol").AddSketch(Symbols.Summon);
        times = Face.Add("Times").Add<Label>();
        pill = Face.Add("Pill").AddSketch();
        coin = Face.Add("Coin").AddSketch();
        price = Face.Add("Price").AddLabel(new(Look.Title, Look.White));
        promise = Node.Add("Promise").Add<Guarantee>();
        wait = Node.Add("Wait").Add<Countdown>();
    }

    protected override void ApplyStyle()
    {
        base.ApplyStyle();
        float width = Node.Size.X, middle = width / 2;
        times.Style = Letters(IsWorded ? Look.Title : 68);
        mirror.Node.Active = !IsWorded;
        pill.Node.Active = Price != "";
        float number = times.PreferredSize.X, symbol = IsWorded ? 0 : 82, left = (width - number - symbol) / 2;
        mirror.Node.At(left + 30, 54, 84, 84);
        times.Node.FromTop(left + symbol, Price == "" ? 37 : 4, number, 100);

        pill.Drawing = new Pill(IsShort ? Look.Paper : Look.Deep(Color).WithAlpha(150));
        pill.Node.FromTop(56, 98, width - 112, 62);
        float amount = price.PreferredSize.X, icon = Coin is null ? 0 : 62;
        left = (width - amount - icon) / 2;
        coin.Node.At(left + 22, 128, 66, 66);
        price.Node.FromTop(left + icon, 98, amount, 62);

        promise.MaxWidth = Math.Max(0, width - 8);
        promise.Node.At(middle, -38);
        wait.Node.At(middle, -39);
    }
}

/// <summary>A guaranteed result of a summon, on a yellow plate.</summary>
public sealed class Guarantee : Plate
{
    static readonly PlateStyle Yellow = new(new Sticker(Hex("ffe27a"), 20), Styles.Small, 56, 56);

    protected override PlateStyle Style => Yellow;
}
