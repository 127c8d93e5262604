using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>The common parts of the frames around items and heroes.</summary>
static class Frames
{
    static readonly SKColor[] Rainbow = [Hex("ffd84a"), Hex("ff8fb0"), Hex("b58cff"), Hex("6fd8ff"), Hex("9df08a"), Hex("ffd84a")];

    /// <summary>Draws around (0, 0) in a square of 108 units, the size of a square frame with its outline.</summary>
    public static void Square(SKCanvas canvas, float width, float height, Action<Ink> draw)
    {
        var ink = new Ink(canvas);
        ink.At(width / 2, height / 2, () => draw(ink), Math.Min(width, height) / 108);
    }

    /// <summary>Draws one drawing inside another, with its centre at (x, y).</summary>
    public static void Put(SKCanvas canvas, Drawing drawing, float x, float y, float width, float height)
    {
        canvas.Save();
        canvas.Translate(x - width / 2, y - height / 2);
        drawing.Draw(canvas, width, height);
        canvas.Restore();
    }

    public static void Rim(Ink ink, SKPath form, int rarity, float outline = 4)
    {
        ink.Fill(Move(form, 0, outline + 1), Line.WithAlpha(60));
        ink.Shape(form, Look.OfRarity(rarity).Rim, outline, 6, 3);
        if (rarity < 5) return;
        using var rainbow = SKShader.CreateSweepGradient(new(form.Bounds.MidX, form.Bounds.MidY), Rainbow);
        ink.Fill(form, rainbow);
        ink.Edge(form, 3, 3, SKColors.White.WithAlpha(190));
    }

    /// <summary>Draws the background of a picture inside its frame, with soft rays, and then the picture.</summary>
    public static void Sunken(Ink ink, SKPath form, SKColor[] colors, Action draw)
    {
        var place = form.Bounds;
        ink.Stroke(form, Line, 5);
        ink.Fill(form, Down(place, colors));
        ink.Inside(form, () =>
        {
            using var light = Scenery.RayLight(place.MidX, place.MidY, place.Height, SKColors.White.WithAlpha(36));
            ink.Fill(Scenery.Rays(place.MidX, place.MidY, place.Height, count: 9, start: .05f), light);
            ink.Glow(place.MidX, place.MidY, place.Width * .58f, SKColors.White.WithAlpha(125), add: false);
            draw();
        });
    }
}

/// <summary>An item in the square frame of its rarity.</summary>
public sealed record ItemFrame(int Rarity, Symbol? Picture, int Stars = 0) : Drawing
{
    public override float Margin => 4;

    public override void Draw(SKCanvas canvas, float width, float height) => Frames.Square(canvas, width, height, ink =>
    {
        var ground = Look.OfRarity(Rarity).Ground;
        Frames.Rim(ink, Box(-50, -50, 100, 100, 17), Rarity);
        Frames.Sunken(ink, Box(-41, -41, 82, 82, 11), [Dark(ground, .9f), ground, Light(ground, 1.1f)], () => Picture?.Paint(ink));
        Frames.Put(canvas, new Stars(Stars), 0, 42, 108, 23);
    });
}

/// <summary>A piece of equipment. The rim has its colour; the background and the stars show its rarity.</summary>
public sealed record GearFrame(int Attribute, int Rarity, Symbol? Picture) : Drawing
{
    public override float Margin => 4;

    public override void Draw(SKCanvas canvas, float width, float height) => Frames.Square(canvas, width, height, ink =>
    {
        var ground = Look.OfRarity(Rarity).Ground;
        var rim = Box(-50, -50, 100, 100, 18);
        ink.Fill(Move(rim, 0, 5), Line.WithAlpha(60));
        ink.Shape(rim, Look.OfAttribute(Attribute), 4, 6, 3);
        Frames.Sunken(ink, Box(-41, -41, 82, 82, 12), [Light(ground, 1.5f), ground], () => ink.At(2, -3, () => Picture?.Paint(ink), .92f));
        Frames.Put(canvas, new Emblem(Attribute), -38, -38, 32, 32);
        Frames.Put(canvas, new Stars(Rarity), 0, 44, 108, 18);
    });
}

/// <summary>A hero or monster as an item, in the square frame of its rarity with stars and colour.</summary>
/// <param name="Attribute">0 for none.</param>
public sealed record FaceFrame(int Rarity, int Attribute, Sprite? Face) : Drawing
{
    public override float Margin => 4;

    public override void Draw(SKCanvas canvas, float width, float height) => Frames.Square(canvas, width, height, ink =>
    {
        var ground = Look.OfRarity(Rarity).Ground;
        var inner = Box(-41, -41, 82, 82, 11);
        Frames.Rim(ink, Box(-50, -50, 100, 100, 17), Rarity);
        Frames.Sunken(ink, inner, [Light(ground), ground], () => ink.Cover(Face, inner.Bounds));
        if (Attribute > 0) Frames.Put(canvas, new Emblem(Attribute), -40, -40, 30, 30);
        Frames.Put(canvas, new Stars(Rarity), 0, 45, 108, 21.5f);
    });
}

/// <summary>A portrait in the tall frame of its rarity.</summary>
/// <param name="Foot">The height of a strip with values below the picture.</param>
public sealed record PortraitFrame(int Attribute, int Rarity, Sprite? Portrait, float Foot = 0) : Drawing
{
    public override float Margin => 8;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        var color = Look.OfAttribute(Attribute);
        var inner = Box(9, 9, width - 18, height - 18 - Foot, 17);
        Frames.Rim(ink, Box(0, 0, width, height, 24), Rarity, Look.Outline);
        Frames.Sunken(ink, inner, [Light(color, 1.5f), Light(color, .3f), Dark(color, .25f)], () => ink.Cover(Portrait, inner.Bounds));
    }
}

/// <summary>A player's avatar: a face in a golden frame.</summary>
public sealed record AvatarFrame(Sprite? Face) : Drawing
{
    public override float Margin => 4;

    public override void Draw(SKCanvas canvas, float width, float height) => Frames.Square(canvas, width, height, ink =>
    {
        var frame = Box(-50, -50, 100, 100, 26);
        var inner = Box(-41, -41, 82, 82, 19);
        ink.Fill(Move(frame, 0, 6), Line.WithAlpha(60));
        ink.Shape(frame, Look.Gold, 4, 5, 3);
        Frames.Sunken(ink, inner, [Hex("c4ecf8"), Hex("8fdcf5")], () => ink.Cover(Face, inner.Bounds));
    });
}

/// <summary>An empty slot.</summary>
public sealed record EmptyPlace : Drawing
{
    public override void Draw(SKCanvas canvas, float width, float height) => Frames.Square(canvas, width, height, ink =>
    {
        var place = Box(-50, -50, 100, 100, 17);
        ink.Stroke(place, Hex("c9a67a"), 5.5f);
        ink.Fill(place, Look.Tray);
        ink.Edge(place, 0, 5.5f, Look.TrayEdge);
        ink.Shape(Oval(0, 0, 20.5f, 20.5f), Look.Plus, 3, 3, 2);
        ink.At(0, 0, () => Signs.Plus.Paint(ink), .41f);
    });
}
