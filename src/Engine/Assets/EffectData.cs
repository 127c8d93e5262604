using SkiaSharp;

namespace Tavix.Engine;

/// <summary>An effect of particles as an asset: the plan of its motion, and a picture with one cell for each of its emitters.</summary>
public sealed record EffectData(EffectPlan Plan, SKImage Picture, SKRect[] Cells);

/// <summary>What flies in an effect: so many copies of one picture. Angles in degrees, 0 upwards; lengths in units, y down; times in seconds.</summary>
/// <param name="Tint">0 the effect's colour, 1 its light tone, 2 white, 3 its dark tone.</param>
/// <param name="Over">They are born one after the other over so many seconds.</param>
/// <param name="Aim">They point where they fly.</param>
/// <param name="Wide">They start side by side over this width.</param>
/// <param name="Orbit">They go round, so many degrees a second, on a circle that lies flat.</param>
public sealed record Emitter(
    string Picture, int Count, float Life, float Speed = 0, float Angle = 0, float Spread = 360, float Gravity = 0, float Drag = 3,
    float From = 0, float Size = 20, float End = 0, float Spin = 0,
    int Tint = 0, bool Add = false, float Delay = 0, float Over = 0, bool Aim = false, float X = 0, float Y = 0, float Wide = 0, float Orbit = 0);

/// <summary>A particle at some moment; its size is that of its whole picture, its turn in degrees.</summary>
public readonly record struct Particle(float X, float Y, float Size, float Turn, byte Alpha);

/// <summary>How an effect moves. A looping one is born evenly over its time and never ends.</summary>
public sealed record EffectPlan(string Name, float Seconds, bool Loops, params Emitter[] Emitters)
{
    /// <summary>Where a particle of an emitter is at a time, or nothing: the same at every frame rate.</summary>
    public Particle? Place(int emitter, int number, float time)
    {
        var e = Emitters[emitter];
        float Chance(int what) => Noise(number * 13 + what, emitter * 97 + 7);
        float age = Loops ? (time + Seconds * (number + Chance(0) * .5f) / e.Count) % Seconds : time - e.Delay - e.Over * number / Math.Max(1, e.Count);
        if (age < 0 || age > e.Life) return null;
        if (e.Orbit != 0)
        {
            var (side, depth) = MathF.SinCos((360f * number / e.Count + e.Orbit * time) * MathF.PI / 180);
            return new(e.X + side * e.From, e.Y - depth * e.From * .32f, e.Size * (1 - .22f * depth), 0, 255);
        }
        bool isRing = e.Count > 1 && e.Spread >= 360;
        float angle = (e.Angle + (isRing ? 360f * (number + Chance(1) * .6f) / e.Count : (Chance(1) - .5f) * e.Spread)) * MathF.PI / 180;
        float way = e.From + e.Speed * (.7f + .6f * Chance(2)) * (1 - MathF.Exp(-e.Drag * age)) / e.Drag;
        float start = e.Wide == 0 || e.Count == 1 ? 0 : (number * .618f % 1 + (Chance(3) - .5f) * .16f - .5f) * e.Wide;
        float t = age / e.Life;
        float size = (e.Size + (e.End - e.Size) * t) * (e.Count > 2 ? .75f + .5f * Chance(4) : 1);
        float turn = e.Aim ? angle * 180 / MathF.PI : e.Spin * (Chance(5) - .5f) * 2 * age + (e.Spin != 0 && e.Count > 1 ? Chance(6) * 40 - 20 : 0);
        float alpha = Math.Min(1, t / .12f) * Math.Min(1, (1 - t) / .35f);
        return new(e.X + start + MathF.Sin(angle) * way, e.Y - MathF.Cos(angle) * way + e.Gravity * age * age / 2, size, turn, (byte)(255 * alpha));
    }

    /// <summary>From 0 to 1, and always the same for the same numbers.</summary>
    static float Noise(int n, int seed)
    {
        uint h = unchecked((uint)(n * 374761393 + seed * 668265263));
        h = unchecked((h ^ h >> 13) * 1274126177);
        return (h ^ h >> 16) % 10000 / 10000f;
    }
}
