namespace Game.City;

/// <summary>Banks of cloud around a clearing. They go on as far as the window reaches, and are kept as one picture.</summary>
public sealed partial class Fog : Visual
{
    /// <summary>Cells from the clearing to the middle of the nearest clouds: some lawn is seen before the wall, none behind it.</summary>
    const int FrontRim = 5, BackRim = 3;
    /// <summary>In units: it grows into the margins in such steps, and a margin as narrow as a seam is covered by its picture's rim.</summary>
    const float ReachStep = 256, Seam = 2;

    KeptDrawing? kept;
    Banks? banks;

    public Fog() => Overflows = true;

    public CellArea Clearing { get; set; }

    /// <summary>Outside of this nothing of the ground shows through.</summary>
    public CellArea Opening => Clearing.Grow(FrontRim, BackRim);

    protected override SKRect Extent => default;

    protected override void Draw(Painter painter)
    {
        var margins = new Vector2(ReachInto(painter.Margins.Width), ReachInto(painter.Margins.Height));
        var lowerLeft = Node.FromCanvas(-margins);
        var upperRight = Node.FromCanvas(new Vector2(Canvas.Width, Canvas.Height) + margins);
        var seen = new SKRect(lowerLeft.X, -upperRight.Y, upperRight.X, -lowerLeft.Y);
        if (banks?.Seen != seen || banks.Opening != Opening) banks = new(Opening, seen);
        painter.Draw(banks, seen, ref kept);
    }

    /// <summary>Further than needed, so that a window whose edge is dragged seldom needs a new picture.</summary>
    static float ReachInto(float margin) => MathF.Ceiling((margin - Seam) / ReachStep) * ReachStep;
}
