/*
 * Paints single particles by name, and whole effects by asking an EffectPlan where each particle
 * is at a given time. The effect overload of Draw walks the emitters, opens a layer for each
 * visible particle and calls the other overload with the emitter's picture and tint. That one
 * picks the colours first and then runs the case for the name. Drawings fill a square of about 64
 * units around (0, 0), and callers scale them.
 */
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Art;

/// <summary>Draws the particles of effects around (0, 0).</summary>
public static class Particles
{
    /// <summary>
    /// The nominal width of a drawing, about 32 units to each side. A particle of size 16 is drawn
    /// at scale 16 / 64 = 0.25, and Baking sizes its cells by the same number, so a new picture
    /// must fit it.
    /// </summary>
    public const float Size = 64;

    static readonly SKPath Sheaf = Path("M0,32 C-3,0 -9,-30 0,-32 C9,-30 3,0 0,32Z");

    /// <summary>Draws a particle by its name. "mark" is the emblem of the colour: flame, drop, leaf, star, moon.</summary>
    public static void Draw(Ink ink, string name, int colour, int tint)
    {
        var own = Pieces.All[colour].Color;
        // Tint 0, like any number without a case, keeps the plain colour.
        var color = tint switch
        {
            1 => Light(own, 1.5f),
            2 => SKColors.White,
            3 => Dark(own, 1.8f),
            _ => own,
        };
        // The outline comes from own, so a white particle still gets an edge in the colour of its
        // piece. The fill covers the inner half of the doubled stroke: a line of 3 is stroked as 6
        // and shows 3.
        void Solid(SKPath path, float line = 3)
        {
            ink.Stroke(path, Dark(own, 2), line * 2);
            ink.Fill(path, Down(path.Bounds, Light(color, 1.3f), color));
            ink.Edge(path, 1.6f, 1.8f, SKColors.White.WithAlpha(180));
        }
        switch (name)
        {
            case "glow": ink.Glow(0, 0, 32, color.WithAlpha(220), add: false); break;
            case "spark": Fx.Spark(ink, color == SKColors.White ? Light(own, 1) : color, 32); break;
            case "ring":
                // Pairs with the five stops below: clear at the centre, faint at 19.2 units, full
                // colour at 26.9, white at 29.4 and clear again at 32.
                SKColor[] rim = [color.WithAlpha(0), color.WithAlpha(30), color, SKColors.White, color.WithAlpha(0)];
                ink.Fill(Oval(0, 0, 32, 32), SKShader.CreateRadialGradient(new(0, 0), 32, rim, [0, .6f, .84f, .92f, 1], SKShaderTileMode.Clamp));
                break;
            case "flash": Fx.Burst(ink, color, 29); break;
            case "line": ink.Fill(Poly((0, -32), (.5f, -22), (0, 32), (-.5f, -22)), color.WithAlpha(190)); break;
            case "slash":
                var cut = Path("M-29,-22 Q12,-12 29,24 Q2,-2 -29,-22Z");
                ink.Stroke(cut, color, 2.4f);
                ink.Fill(cut, SKColors.White);
                break;
            case "mark": ink.At(0, 0, () => Solid(Pieces.All[colour].Emblem), 1.08f); break;
            case "streak": ink.Fill(Sheaf, Down(Sheaf.Bounds, SKColors.White, color, color.WithAlpha(0))); break;
            case "ray":
                var beam = Path("M-5,0 L-9,-32 L9,-32 L5,0Z");
                ink.Fill(beam, Down(beam.Bounds, color.WithAlpha(0), color.WithAlpha(90), Light(color, 1).WithAlpha(120), color.WithAlpha(0)));
                break;
            case "puff":
                // Without a tint both colours are equal and the mix changes nothing; a white puff
                // gets its shaded side from the colour of the piece.
                ink.Fill(Oval(2, 3, 27, 26), Mix(color, own, .16f).WithAlpha(215));
                ink.Fill(Oval(-2, -2, 25, 24), Down(new SKRect(-27, -27, 25, 25), Light(color, 1.6f), color));
                ink.Fill(Oval(-8, -9, 10, 8), SKColors.White.WithAlpha(190));
                break;
            case "shard": Solid(Poly((-6, -26), (14, -12), (8, 20), (-14, 24), (-18, -4))); break;
            case "circle": ink.At(0, 0, () => Fx.Circle(ink, color, 68), .42f); break;
            case "heart": ink.At(0, 0, () => Things.Heart(ink, Hex("ff7f9a")), .74f); break;
            case "plus":
                // Solid reads these two variables when it runs, so they must be set first. The
                // plus is then green for any colour and tint.
                own = color = Hex("6ad84f");
                Solid(Soft(4, (-8, -26), (8, -26), (8, -8), (26, -8), (26, 8), (8, 8), (8, 26), (-8, 26), (-8, 8), (-26, 8), (-26, -8), (-8, -8)));
                break;
            case "up" or "down":
                ink.At(0, 0, () => Solid(Soft(3, (0, -28), (24, -4), (11, -4), (11, 26), (-11, 26), (-11, -4), (-24, -4))),
                    turn: name == "up" ? 0 : 180);
                break;
            case "bubble":
                ink.Fill(Oval(0, 0, 30, 30), SKShader.CreateRadialGradient(new(0, 0), 30,
                        [color.WithAlpha(20), color.WithAlpha(70), color.WithAlpha(220)], [0, .7f, 1], SKShaderTileMode.Clamp));
                ink.Stroke(Oval(0, 0, 29, 29), Light(color, 1.6f).WithAlpha(230), 2);
                ink.Fill(Oval(-12, -13, 7, 5), SKColors.White.WithAlpha(230));
                break;
            case "note": ink.At(0, 0, () => Things.Note(ink, color), .72f); break;
            case "star": ink.At(0, 0, () => Things.Star(ink), 1.2f); break;
            case "leaf": ink.At(0, 0, () => Things.Leaf(ink, Hex("7fd86a")), .74f); break;
            case "petal": Solid(Path("M0,-24 C18,-10 14,14 0,24 C-14,14 -18,-10 0,-24Z"), 2.4f); break;
            case "zed": Letters.Draw(ink, "Z", 0, 0, 52, color); break;
            case "question": Letters.Draw(ink, "?", 0, 0, 58, Hex("ffe27a")); break;
            case "bang": Letters.Draw(ink, "!", 0, 0, 58, Hex("ff6a5a")); break;
            default: throw new ArgumentException($"There is no particle {name}.");
        }
    }

    /// <summary>Draws an effect at a time, around (0, 0).</summary>
    public static void Draw(Ink ink, EffectPlan effect, int colour, float time)
    {
        for (int part = 0; part < effect.Emitters.Length; part++)
            for (int number = 0; number < effect.Emitters[part].Count; number++)
            {
                // Skips a particle that has no place at this time, or that is smaller than 1 unit.
                if (effect.Place(part, number, time) is not { Size: >= 1 } particle) continue;
                var emitter = effect.Emitters[part];
                using var paint = new SKPaint();
                // The alpha belongs to the whole layer, so overlapping shapes of one particle do
                // not show through each other as it fades.
                paint.Color = SKColors.White.WithAlpha(particle.Alpha);
                paint.BlendMode = emitter.Add ? SKBlendMode.Plus : SKBlendMode.SrcOver;
                ink.At(particle.X, particle.Y, () =>
                {
                    // These bounds are in the particle's own units and leave 8 beyond the usual 32
                    // for outlines; anything further out may be cut off.
                    ink.Canvas.SaveLayer(new SKRect(-40, -40, 40, 40), paint);
                    Draw(ink, emitter.Picture, colour, emitter.Tint);
                    ink.Canvas.Restore();
                }, particle.Size / Size, particle.Turn);
            }
    }
}
