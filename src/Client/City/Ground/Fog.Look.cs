using static Art.Ink;

namespace Game.City;

partial class Fog
{
    /// <param name="Seen">The part of the garden that is drawn, with y down.</param>
    sealed record Banks(CellArea Opening, bool HasWall, SKRect Seen) : Drawing
    {
        /// <summary>The distance between two puffs; the radius of the smallest; and how much larger the largest can be.</summary>
        const int Pitch = 84, MinSize = 76, Variety = 40;
        /// <summary>How many cells the largest puff extends into the opening.</summary>
        const int PuffCells = 5;
        /// <summary>The distance between two banks, and that from the garden's back edges to the bank in front of the sky.</summary>
        const float BankGap = 270, SkylineRise = 70;
        /// <summary>The height and the length of a bank's waves, outside the garden.</summary>
        const float Swell = 36, SwellLength = 1100;

        /// <summary>
        /// The position and size of the puffs beside the towers at both sides, where the lawn would otherwise end in a sharp corner.
        /// </summary>
        const int CornerInset = 210, CornerSize = 88;

        /// <summary>How far a puff and its shadow can extend from the line of its bank.</summary>
        const float Reach = MinSize + Variety + Swell + 12;

        /// <summary>Whether there is nothing to draw, because this part is all sky or open lawn.</summary>
        public bool IsClear
        {
            get
            {
                if (Seen.Bottom < -Opening.Back.Y - SkylineRise - Reach) return true;
                var lawn = Opening.Grow(-PuffCells, -PuffCells);
                Vector2[] corners = [new(Seen.Left, -Seen.Top), new(Seen.Right, -Seen.Top), new(Seen.Left, -Seen.Bottom), new(Seen.Right, -Seen.Bottom)];
                return corners.All(corner => lawn.Contains(CellArea.CellAt(corner)));
            }
        }

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            canvas.Translate(-Seen.Left, -Seen.Top);
            List<Puff[]> front = [];
            for (float lower = 0; lower - Opening.Left.Y < Seen.Bottom + Reach; lower += BankGap) front.Add(GetPuffs(2 + front.Count, Opening.Front, lower));
            if (HasWall && front is [var first, ..]) front[0] = [.. first.Concat(GetCornerPuffs(first)).OrderBy(puff => puff.X)];
            // A bank that begins above this part hides everything behind it.
            int hiding = front.FindLastIndex(bank => bank.All(puff => puff.Y <= Seen.Top));
            if (hiding < 0) DrawBackBanks(canvas);
            foreach (var bank in front.Skip(hiding)) DrawBank(canvas, bank);
        }

        void DrawBackBanks(SKCanvas canvas)
        {
            DrawBank(canvas, GetPuffs(0, Opening.Back, -SkylineRise));
            Open(canvas);
            Scenery.DrawPuffs(canvas, [.. GetPuffs(1, Opening.Back, 0).Where(puff => puff.X > Opening.Left.X && puff.X < Opening.Right.X)]);
        }

        /// <summary>
        /// Returns a row of puffs from side to side. It follows the two edges of the opening that meet in a corner, and continues horizontally beyond
        /// their ends.
        /// </summary>
        Puff[] GetPuffs(int row, Vector2 corner, float lower)
        {
            int first = (int)(Seen.Left / Pitch) - 3, last = (int)(Seen.Right / Pitch) + 3;
            return [.. Enumerable.Range(first, last - first + 1).Select(number =>
            {
                float x = number * Pitch;
                var end = x < corner.X ? Opening.Left : Opening.Right;
                float way = (x - corner.X) / (end.X - corner.X);
                float swell = way > 1 ? Swell * MathF.Sin((x - end.X) / SwellLength * MathF.Tau + row) : 0;
                float y = lower + swell - float.Lerp(corner.Y, end.Y, Math.Min(way, 1));
                return new Puff(x, y, MinSize + Scatter.Of(number, row, Variety));
            })];
        }

        /// <summary>Returns the corner puffs that lie within a row.</summary>
        IEnumerable<Puff> GetCornerPuffs(Puff[] row) =>
            from corner in new[] { Opening.Left, Opening.Right }
            let x = corner.X - Math.Sign(corner.X) * CornerInset
            where x > row[0].X && x < row[^1].X
            select new Puff(x, -corner.Y, CornerSize);

        /// <summary>Clears the opening, so that the ground below is visible.</summary>
        void Open(SKCanvas canvas)
        {
            using var eraser = new SKPaint { BlendMode = SKBlendMode.Clear };
            var inner = Opening.Grow(-1, -1);
            using var opening = Poly([.. new[] { inner.Front, inner.Left, inner.Back, inner.Right }.Select(corner => (corner.X, -corner.Y))]);
            canvas.DrawPath(opening, eraser);
        }

        void DrawBank(SKCanvas canvas, Puff[] puffs) => Scenery.DrawCloudBank(canvas, puffs, Math.Max(Seen.Bottom, puffs.Max(puff => puff.Y)) + Reach);
    }
}
