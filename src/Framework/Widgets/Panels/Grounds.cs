using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>A plain light card for the contents of a page.</summary>
public sealed record Card : Drawing
{
    public override float Margin => 16;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        ink.Fill(Box(0, 9, width, height, 30), Line.WithAlpha(50));
        var paper = Box(0, 0, width, height, 28);
        ink.Stroke(paper, Line, 8);
        ink.Fill(paper, Down(paper.Bounds, Look.Paper, Look.PaperLow));
        ink.Edge(paper, 0, 4, SKColors.White);
        ink.Edge(paper, 0, -5, Look.Rule);
    }
}

/// <summary>The background of a row in a list. The marked row is the selected or completed one.</summary>
public sealed record Row(bool Marked = false) : Drawing
{
    public const float Radius = 22;

    public override float Margin => 10;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        var paper = Box(0, 0, width, height, Radius);
        ink.Fill(Move(paper, 0, 5), Hex("c9a67a").WithAlpha(110));
        ink.Stroke(paper, Marked ? Look.Primary : Look.Frame, 6);
        ink.Fill(paper, Marked ? Down(paper.Bounds, Hex("fff3c8"), Hex("ffe39a")) : Down(paper.Bounds, SKColors.White, Hex("fff6e6")));
    }
}

/// <summary>A sunken area on paper for things that belong together: rewards, a team, an important amount.</summary>
public sealed record Tray(float Radius = 26) : Drawing
{
    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        var ground = Box(0, 0, width, height, Radius);
        ink.Fill(ground, Look.Tray);
        ink.Edge(ground, 0, 5, Look.TrayEdge);
    }
}

/// <summary>A sunken white area for a value or a text field. It is active while the player writes in it.</summary>
public sealed record Well(float Radius = 20, bool Active = false) : Drawing
{
    public override float Margin => 5;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        var ground = Box(0, 0, width, height, Radius);
        ink.Stroke(ground, Line, 7);
        ink.Fill(ground, Hex("fffdf8"));
        ink.Edge(ground, 0, 6, Hex("e4cfae"));
        if (Active) ink.Stroke(ground, Look.Primary, 5);
    }
}

/// <summary>Dark glass for things that float above the world: bars, bubbles, tickers.</summary>
public sealed record Glass(float Radius = 26, byte Alpha = 212, bool Rim = true) : Drawing
{
    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        ink.Fill(Box(0, 0, width, height, Radius), Look.Glass.WithAlpha(Alpha));
        if (Rim) ink.Stroke(Box(2, 2, width - 4, height - 4, Radius - 2), Look.GlassRim.WithAlpha(200), 3);
    }
}

/// <summary>A golden glow around something selected, ready or pointed at. It lies below the thing itself.</summary>
public sealed record Halo(float Radius = 24) : Drawing
{
    public override float Margin => 44;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 10);
        using var light = new SKPaint { Color = Hex("ffd65a"), MaskFilter = blur, IsAntialias = true, IsStroke = true, StrokeWidth = 26 };
        canvas.DrawPath(Box(0, 0, width, height, Radius), light);
    }
}
