using System.Numerics;
using SkiaSharp;
using Tavix.Engine;
using static Bench.Scene;

namespace Bench;

/// <summary>A panel of the scene, in any size.</summary>
sealed record Panel : Drawing
{
    public override void Draw(SKCanvas canvas, float width, float height)
    {
        using var shader = SKShader.CreateLinearGradient(new(0, 0), new(0, height), [new(0x90405090), new(0x90203050)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawRoundRect(0, 0, width, height, width * .145f, width * .145f, paint);
    }
}

/// <summary>The scene as a game would have it: pictures, figures, texts and effects on nodes.</summary>
sealed class NodeScene : Component
{
    /// <summary>Units of the canvas for each pixel of the scene.</summary>
    const float Unit = (float)Canvas.Width / Width;
    const float SparkSeconds = 1.25f;

    readonly List<Node> pieces = [];
    readonly List<(Label View, float Y)> counters = [];

    public bool Counts { get; set; } = true;
    public int Frame { get; private set; }

    public void Fill(SKImage atlas, SKImage background)
    {
        Add("Background", 0, 0, Width, Height).Add<Picture>().Sprite = new(background, new(Canvas.Width, Canvas.Height), default);
        foreach (var at in Panels) Add("Panel", at.X, at.Y, PanelWidth, PanelHeight).Add<Sketch>().Drawing = new Panel();
        Sprite[] sprites =
            [.. Enumerable.Range(0, 5).Select(i => new Sprite(atlas.Subset(SKRectI.Round(Cell(i))), new(CellSize * PieceScale * Unit), default))];
        for (int i = 0; i < Pieces; i++)
        {
            pieces.Add(Add("Piece", 0, 0, CellSize * PieceScale, CellSize * PieceScale));
            pieces[i].Add<Picture>().Sprite = sprites[Piece(i, 0).Cell];
        }
        for (int i = 0; i < Figures; i++)
        {
            var figure = Add("Figure", 0, 0, 0, 0).Add<FigureView>();
            figure.Figure = Figure(atlas, i);
            figure.Play("sway");
            if (i == 2) figure.Tint = Part(2, 0, 0).Color;
        }
        foreach (var label in Labels)
        {
            var view = Add("Label", label.X, label.Y - label.Size * .36f, Width, 0).Add<Label>();
            view.Style = new(label.Size * Unit, label.Color, label.HasEdge ? new SKColor(0xFF102040) : null, SKTextAlign.Left) { EdgeWidth = 1 / 6f };
            view.Text = label.Text;
            if (label.Counts) counters.Add((view, label.Y));
        }
        for (int color = 0; color < 3; color++)
        {
            var sparks = Add("Sparks", Width / 2, Height / 2, 0, 0).Add<EffectView>();
            sparks.Tint = Particle(color, 0).Color.WithAlpha(255);
            var glow = new Emitter("glow", Particles / 3, SparkSeconds,
                Speed: 240, Spread: 359, Drag: .5f, Gravity: 150, Size: CellSize * .35f * Unit, End: CellSize * .1f * Unit, Add: true);
            sparks.Effect = new(new("sparks", SparkSeconds, true, glow), atlas, [Cell(Glow)]);
        }
    }

    Node Add(string name, float x, float y, float width, float height) => Node.Add(name).FromTop(x * Unit, y * Unit, width * Unit, height * Unit);

    static FigureData Figure(SKImage atlas, int figure)
    {
        const int keys = 12;
        const float seconds = MathF.Tau / 3;
        var parts = Enumerable.Range(0, Parts).Select(i =>
        {
            var part = Part(figure, i, 0);
            var cell = Cell(FirstPart + i);
            var size = new Vector2(cell.Width, cell.Height) * PartScale * Unit;
            return new FigurePart($"{i}", -1, new(part.X * Unit, part.Y * Unit), i, 1, "", cell, SKRect.Create(-size.X / 2, -size.Y / 2, size.X, size.Y));
        });
        PartTurn Turn(int i, float time)
        {
            var (from, to) = (Part(figure, i, 0), Part(figure, i, time));
            return new(to.Angle * 180 / MathF.PI, (to.X - from.X) * Unit, (to.Y - from.Y) * Unit);
        }
        FigureKey Key(int key) => new(key / (float)keys, "", [.. Enumerable.Range(0, Parts).Select(i => Turn(i, seconds * key / keys))]);
        var sway = new FigureClip(seconds, true, [.. Enumerable.Range(0, keys + 1).Select(Key)]);
        return new(atlas, [.. parts], new Dictionary<string, FigureClip> { ["sway"] = sway }, new Dictionary<string, Vector2>());
    }

    protected override void OnFrame()
    {
        float time = (float)Host.Time.Now.TotalSeconds;
        for (int i = 0; i < pieces.Count; i++)
        {
            var piece = Piece(i, time);
            pieces[i].At(piece.X * Unit, piece.Y * Unit);
        }
        Frame++;
        if (Counts)
            foreach (var (view, y) in counters) view.Text = Count(Frame, y);
    }
}
