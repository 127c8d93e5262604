using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>
/// Draws one part of a hero with <see cref="Art.Ink"/>. It has the hero's colours, fits paths to the proportions and keeps outlines equally wide.
/// </summary>
/// <param name="line">The width of outlines.</param>
public sealed class Brush(Ink ink, HeroSpec hero, float line, SKMatrix fit)
{
    public static readonly SKColor White = Hex("fffaf4"), Pink = Hex("ffb0bc"), Red = Hex("e8505b"), Ice = Hex("bfeeff"), Hide = Hex("8a5636");

    public Ink Ink => ink;
    public HeroSpec Hero => hero;
    public SKColor Main { get; } = Hex(hero.Outfit.Main);
    public SKColor Sub { get; } = Hex(hero.Outfit.Sub);
    public SKColor Trim { get; } = Hex(hero.Outfit.Trim);
    public SKColor Hair { get; } = Hex(hero.Hair.Color);
    public SKColor Skin { get; } = Hex(hero.Face.Skin);

    /// <summary>A shape with the full outline.</summary>
    /// <param name="inside">Draws on the shape, clipped at its edge.</param>
    public void Shape(string svg, SKColor color, Action? inside = null) => Shape(Path(svg), color, inside);

    public void Shape(SKPath path, SKColor color, Action? inside = null) => Outlined(path, color, line, inside);

    /// <summary>A shape with a fine outline, for what lies on another.</summary>
    public void Patch(string svg, SKColor color, Action? inside = null) => Patch(Path(svg), color, inside);

    public void Patch(SKPath path, SKColor color, Action? inside = null) => Outlined(path, color, line * .6f, inside);

    public void Flat(string svg, SKColor color) => ink.Fill(Map(Path(svg), fit), color);

    public void Stroke(string svg, SKColor color, float width) => ink.Stroke(Map(Path(svg), fit), color, width);

    /// <summary>A line with the full outline: a shaft, a tail.</summary>
    public void Rod(string svg, SKColor color, float width)
    {
        var path = Map(Path(svg), fit);
        ink.Wire(path, Dark(color, .7f), width, width + 2 * line);
        ink.Stroke(Move(path, -width * .14f, -width * .14f), color, width * .6f);
    }

    /// <summary>A line with a fine outline: a strap, a hem.</summary>
    public void Band(string svg, SKColor color, float width) => ink.Wire(Map(Path(svg), fit), color, width, width + line * 1.1f);

    public void Bead(float x, float y, float radius, SKColor color) => Small(x, y, Oval(0, 0, radius, radius), color);

    public void Star(float x, float y, float radius, SKColor color) => Small(x, y, Soft(radius * .14f, Corners(10, radius, radius * .5f)), color);

    /// <summary>A cut stone in a golden setting.</summary>
    public void Gem(float x, float y, float radius, SKColor color)
    {
        Small(x, y, Soft(radius * .4f, Corners(4, radius * 1.7f)), Things.Gold);
        Put(x, y, () =>
        {
            ink.Shape(Poly(Corners(4, radius)), color, line * .3f, radius * .4f, 0);
            ink.Fill(Poly((0, -radius * .8f), (0, 0), (-radius * .8f, 0)), SKColors.White.WithAlpha(170));
        });
    }

    public void Flower(float x, float y, float radius, SKColor color)
    {
        Small(x, y, Puffs(radius * .5f, Corners(5, radius * .58f)), color);
        Bead(x, y, radius * .28f, Things.Gold);
    }

    /// <summary>Draws the hero's motif at these places, if there is one.</summary>
    public void Embroider(SKColor color, float scale, params (float X, float Y)[] places)
    {
        if (hero.Motif is not { } motif) return;
        foreach (var (x, y) in places) Put(x, y, () => ink.Fill(motif, color), scale, turn: x * .6f);
    }

    /// <summary>Draws at a place that follows the proportions, without stretching the drawing.</summary>
    public void Put(float x, float y, Action draw, float scale = 1, float turn = 0)
    {
        var place = fit.MapPoint(x, y);
        ink.At(place.X, place.Y, draw, scale, turn);
    }

    /// <summary>Returns balls that form one shape: wool, curls, petals.</summary>
    public static SKPath Puffs(float radius, params (float X, float Y)[] middles) =>
        middles.Select(middle => Oval(middle.X, middle.Y, radius, radius)).Aggregate((all, ball) => all.Op(ball, SKPathOp.Union));

    void Small(float x, float y, SKPath path, SKColor color) => Put(x, y, () => ink.Shape(path, color, line * .6f, line * .7f, line * .35f));

    void Outlined(SKPath drawn, SKColor color, float outline, Action? inside)
    {
        var path = Map(drawn, fit);
        ink.Shape(path, color, outline, outline * 1.5f, outline * .5f);
        if (inside is not null) ink.Inside(path, inside);
    }
}
