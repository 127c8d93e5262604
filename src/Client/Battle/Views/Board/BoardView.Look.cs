using static Art.Ink;
using static Game.InGame.Battle.BattleUtility;

namespace Game.Battle.Views;

partial class BoardView
{
    /// <summary>How far pieces remain visible beyond the cells, up to the frame's inner edge.</summary>
    const float Rim = 6;

    Node ground = null!, pieces = null!, selection = null!, hint = null!;
    Tween? shake;

    protected override void Build()
    {
        ground = Node.Add("Ground").FromTop(0, 0, Size.X, Size.Y);
        ground.AddSketch(new Frame());
        selection = ground.Add("Selection").FromTop(0, 0, CellSize, CellSize);
        selection.AddSketch(new Selection());
        selection.Active = false;
        pieces = ground.Add("Pieces").FromTop(-Rim, -Rim, Size.X + 2 * Rim, Size.Y + 2 * Rim);
        pieces.Mask = new();
        hint = ground.Add("Hint").FromTop(0, 0, 104, 56);
        hint.AddSketch(new SwapArrow());
        hint.Active = false;
    }

    /// <summary>The state of the board. The pieces are dimmed while they cannot be moved, and light up at once when they can.</summary>
    public BoardState State
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            Host.Tweens.Kill(pieces);
            pieces.DoFade(value switch { BoardState.Ready => 1, BoardState.Busy => .62f, _ => .34f }, value == BoardState.Ready ? .1 : .2);
        }
    }

    /// <summary>Highlights the cell of the chosen piece, or none.</summary>
    public void ShowSelection(Cell? cell)
    {
        selection.Active = cell is not null;
        if (cell is { } chosen) selection.Position = PlaceOf(chosen);
    }

    /// <summary>Shakes two neighbouring pieces for a moment, with an arrow from each to the other.</summary>
    public void ShowHint(Cell first, Cell second)
    {
        Piecies[first].Attention();
        Piecies[second].Attention();
        hint.Position = (PlaceOf(first) + PlaceOf(second)) / 2;
        hint.Turn = first.X == second.X ? 90 : 0;
        hint.Scale = default;
        hint.Active = true;
        hint.DoSequence().Append(hint.DoScale(1, .25).With(Eases.OutBack)).Interval(1.2).Append(hint.DoScale(0, .15));
    }

    public void HideHint() => hint.Active = false;

    /// <summary>Shakes the board after a bomb, the landing of a boss, or the last hit.</summary>
    public void Shake()
    {
        shake?.Complete();
        shake = ground.DoShake(14, .35, swings: 6).InRealTime();
    }

    sealed record Frame : Drawing
    {
        public override float Margin => 36;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            ink.Fill(Box(-16, -8, width + 32, height + 40, 40), Line.WithAlpha(90));
            ink.Shape(Box(-16, -16, width + 32, height + 32, 38), Hex("7a5fb0"), 5, 8, 4);
            ink.Stroke(Box(-8, -8, width + 16, height + 16, 30), Look.Gold, 4);
            ink.Fill(Box(-3, -3, width + 6, height + 6, 26), Hex("2f2450"));
            for (int x = 0; x < Width; x++)
                for (int y = 0; y < Height; y++)
                    ink.Fill(Box(x * CellSize + 3, y * CellSize + 3, CellSize - 6, CellSize - 6, 22), Hex((x + y) % 2 == 0 ? "40336c" : "4c3e7c"));
        }
    }

    sealed record Selection : Drawing
    {
        public override float Margin => 2;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            var cell = Box(3, 3, width - 6, height - 6, 22);
            ink.Fill(cell, Look.Cream.WithAlpha(120));
            ink.Stroke(cell, Look.Gold, 7);
        }
    }

    sealed record SwapArrow : Drawing
    {
        public override float Margin => 8;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            canvas.Translate(width / 2, height / 2);
            var arrow = Soft(4, (-52, 0), (-20, -28), (-20, -11), (20, -11), (20, -28), (52, 0), (20, 28), (20, 11), (-20, 11), (-20, 28));
            new Art.Ink(canvas).Shape(arrow, Look.White, 5, 4, 0);
        }
    }
}
