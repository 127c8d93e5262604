using SkiaSharp;

namespace Bench;

/// <summary>A busy screen as mere numbers, for a window of 720 × 1280: what lies where at a time.</summary>
static class Scene
{
    public readonly record struct Thing(int Cell, float X, float Y, float Scale, float Angle, SKColor Color);
    public readonly record struct Words(string Text, float X, float Y, float Size, SKColor Color, bool HasEdge, bool Counts);

    public const int Width = 720, Height = 1280, Pieces = 35, Figures = 5, Parts = 15, Particles = 600, PanelWidth = 166, PanelHeight = 150;
    /// <summary>The atlas has square cells: the pieces first, then the parts of a figure, and the glow of a particle.</summary>
    public const int CellSize = 128, CellsInRow = 8, FirstPart = 8, Glow = 24;
    public const float PieceScale = .68f, PartScale = .55f;

    static readonly string[] Texts =
    [
        "Attack +25%", "Lv. 87 / 100", "勇者の剣を手に入れた！", "ガチャを引く", "連鎖ボーナス", "体力が回復しました", "花园城市建设中", "每日任务奖励", "开始战斗",
        "花園城市建設中", "每日任務獎勵", "開始戰鬥", "Critical hit!", "漢字かな交じり文 Mix 混合文本 12,345",
    ];
    static readonly float[] Sizes = [14, 16, 18, 20, 24, 28, 36];
    static readonly SKColor[] Inks = [SKColors.White, new(0xFFFFE37A), new(0xFFBFE8FF)], Sparks = [new(0xFFFFC060), new(0xFFFF7040), new(0xFF60A0FF)];

    public static readonly Words[] Labels = [.. Enumerable.Range(0, 120).Select(i =>
        new Words(Texts[i % Texts.Length], 8 + i % 5 * 142 + i / 5 % 2 * 8, 22 + i / 5 * 52, Sizes[i % Sizes.Length], Inks[i % 3], i % 5 == 0, i % 12 == 0))];

    public static readonly SKPoint[] Panels = [.. Enumerable.Range(0, 20).Select(i => new SKPoint(10 + i % 4 * 178, 60 + i / 4 * 240))];

    public static string Count(int frame, float y) => $"HP {(frame * 37 + (int)y * 13) % 99999:N0} 点";

    /// <summary>The parts of figures do not fill their cells.</summary>
    public static SKRect Cell(int cell)
    {
        bool isPart = cell is >= FirstPart and < FirstPart + Parts;
        float width = isPart ? 40 + (cell - FirstPart) % 4 * 12 : CellSize, height = isPart ? 104 : CellSize;
        return SKRect.Create((cell % CellsInRow + .5f) * CellSize - width / 2, (cell / CellsInRow + .5f) * CellSize - height / 2, width, height);
    }

    public static Thing Piece(int i, float time) =>
        new(i * 7 % 5, 72 + i % 7 * 96, 800 + i / 7 * 92 + 6 * MathF.Sin(time * 4 + i), PieceScale, 0, SKColors.White);

    public static Thing Part(int figure, int part, float time)
    {
        float angle = .5f * MathF.Sin(time * 3 + figure + part * .7f), far = 10 + part * 5;
        float x = 80 + figure * 140 + far * MathF.Sin(part * 2.4f + angle * .3f);
        float y = 500 + far * 1.6f * MathF.Cos(part * 2.4f);
        return new(FirstPart + part, x, y, PartScale, angle, figure == 2 ? new(0xFFFFB0B0) : SKColors.White);
    }

    public static Thing Particle(int i, float time)
    {
        float age = (time * .8f + i * .618034f) % 1, way = age * (120 + i % 7 * 40);
        float x = Width / 2 + way * MathF.Cos(i * 1.7f);
        float y = Height / 2 + way * MathF.Sin(i * 1.7f) + 160 * age * age;
        return new(Glow, x, y, .1f + .25f * (1 - age), 0, Sparks[i % 3].WithAlpha((byte)(255 * (1 - age))));
    }
}
