namespace Tavix.Widgets;

/// <summary>A few letters on dark glass: a price on a button's edge, a state above something in the world.</summary>
public class Tag : Plate
{
    static readonly PlateStyle Dark = new(new Glass(31, 225, false), new(Look.Body, Look.White), 62, 50);

    protected override PlateStyle Style => Dark;
}

/// <summary>The remaining time, such as "01:24:30".</summary>
public sealed class Countdown : Tag
{
    protected override void Build()
    {
        base.Build();
        Symbol = Symbols.Clock;
    }
}

/// <summary>A duration, on paper.</summary>
public sealed class Duration : Plate
{
    static readonly PlateStyle Plain = new(null, Styles.Large, 66, 14);

    protected override PlateStyle Style => Plain;

    protected override void Build()
    {
        base.Build();
        Symbol = Symbols.Clock;
    }
}
