namespace Game.City;

/// <summary>Banks of cloud around a clearing. They go on as far as the window reaches, cut into square pictures that are fixed to the ground.</summary>
public sealed partial class Fog : Visual
{
    /// <summary>Cells from the clearing to the middle of the nearest clouds: some lawn is seen before the wall, none behind it.</summary>
    const int FrontRim = 5, BackRim = 3;
    const float PieceSize = 320;

    sealed class Piece(Banks? banks)
    {
        public readonly Banks? Banks = banks;
        public KeptDrawing? Kept;
    }

    readonly Dictionary<(int Column, int Row), Piece> pieces = [];

    /// <summary>It is set once, before the fog is first drawn.</summary>
    public CellArea Clearing { get; set; }

    /// <summary>Whether a wall encloses the clearing, so that nothing else stands in its corners.</summary>
    public bool HasWall { get; set; }

    /// <summary>Outside of this nothing of the ground shows through.</summary>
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
                // Fog that fades in comes with a few pieces a frame: all at once would make that frame late.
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
