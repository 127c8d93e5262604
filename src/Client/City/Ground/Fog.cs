namespace Game.City;

/// <summary>
/// Banks of clouds around a clearing. They fill the window to its edges, and are drawn as square pictures that are fixed to the ground.
/// </summary>
public sealed partial class Fog : Visual
{
    /// <summary>
    /// The number of cells from the clearing to the middle of the nearest clouds. In front of the wall some lawn remains visible, behind it none.
    /// </summary>
    const int FrontRim = 5, BackRim = 3;
    const float PieceSize = 320;

    sealed class Piece(Banks? banks)
    {
        public readonly Banks? Banks = banks;
        public CachedDrawing? Kept;
    }

    readonly Dictionary<(int Column, int Row), Piece> pieces = [];

    /// <summary>The clearing. It is set once, before the fog is drawn for the first time.</summary>
    public CellArea Clearing { get; set; }

    /// <summary>Whether there is a wall around the clearing. If so, puffs fill its corners.</summary>
    public bool HasWall { get; set; }

    /// <summary>The area in which the ground is visible. Outside it, the clouds hide everything.</summary>
    public CellArea Opening => Clearing.Grow(FrontRim, BackRim);

    protected override SKRect Extent => default;

    protected override void Draw(Painter painter)
    {
        var margins = new Vector2(painter.Margins.Width, painter.Margins.Height);
        var lowerLeft = Node.FromCanvas(-margins) / PieceSize;
        var upperRight = Node.FromCanvas(new Vector2(Canvas.Width, Canvas.Height) + margins) / PieceSize;
        for (int row = (int)MathF.Floor(-upperRight.Y); row < -lowerLeft.Y; row++)
            for (int column = (int)MathF.Floor(lowerLeft.X); column < upperRight.X; column++)
            {
                // While fog fades in, only a few pieces are added per frame, because all of them at once would make the frame late.
                if (!pieces.TryGetValue((column, row), out var piece) && (Node.Alpha == 1 || painter.HasTimeLeft)) piece = AddPiece(column, row);
                if (piece?.Banks is { } banks) painter.Draw(banks, banks.Seen, ref piece.Kept);
            }
    }

    Piece AddPiece(int column, int row)
    {
        var banks = new Banks(Opening, HasWall, SKRect.Create(column * PieceSize, row * PieceSize, PieceSize, PieceSize));
        return pieces[(column, row)] = new(banks.IsClear ? null : banks);
    }
}
