using SkiaSharp;

namespace Tavix.Engine;

/// <summary>An effect of particles as an asset: the plan of its motion, and a picture with one cell for each of its emitters.</summary>
public sealed record EffectData(EffectPlan Plan, SKImage Picture, SKRect[] Cells);

/// <summary>What flies in an effect: so many copies of one picture. Angles in degrees, 0 upwards; lengths in units, y down; times in seconds.</summary>
/// <param name="Drag">How soon they slow down.</param>
/// <param name="From">How far from the middle they start.</param>
/// <param name="End">The size that they have at the end of their life.</param>
/// <param name="Tint">0 the effect's colour, 1 its light tone, 2 white, 3 its dark tone.</param>
/// <param name="Add">They shine: their light is added to what lies below.</param>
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
    /// <summary>The parts of a particle's life in which it appears and goes.</summary>
    const float FadeIn = .12f, FadeOut = .35f;
    /// <summary>Steps of this size along a line leave no two neighbours close together, however many there are.</summary>
    const float GoldenRatio = .618f;

    /// <summary>What is left to chance about a particle.</summary>
    enum Chance { Birth, Direction, Speed, Side, Size, Spin, Turn }

    /// <summary>Where a particle of an emitter is at a time, or nothing: the same at every frame rate.</summary>
    public Particle? Place(int emitter, int number, float time)
    {
        var e = Emitters[emitter];
        float age = Loops
            ? (time + Seconds * (number + Roll(Chance.Birth) * .5f) / e.Count) % Seconds
            : time - e.Delay - e.Over * number / Math.Max(1, e.Count);
        if (age < 0 || age > e.Life) return null;
        if (e.Orbit != 0) return Circle(e, number, time);

        bool isRing = e.Count > 1 && e.Spread >= 360;
        float off = isRing ? 360f * (number + Roll(Chance.Direction) * .6f) / e.Count : (Roll(Chance.Direction) - .5f) * e.Spread;
        float angle = (e.Angle + off) * MathF.PI / 180;
        float way = e.From + e.Speed * (.7f + .6f * Roll(Chance.Speed)) * (1 - MathF.Exp(-e.Drag * age)) / e.Drag;
        float side = e.Wide == 0 || e.Count == 1 ? 0 : (number * GoldenRatio % 1 + (Roll(Chance.Side) - .5f) * .16f - .5f) * e.Wide;
        float x = e.X + side + MathF.Sin(angle) * way, y = e.Y - MathF.Cos(angle) * way + e.Gravity * age * age / 2;

        float t = age / e.Life;
        float size = (e.Size + (e.End - e.Size) * t) * (e.Count > 2 ? .75f + .5f * Roll(Chance.Size) : 1);
        float turn = e.Aim ? angle * 180 / MathF.PI
            : e.Spin * (Roll(Chance.Spin) - .5f) * 2 * age + (e.Spin != 0 && e.Count > 1 ? Roll(Chance.Turn) * 40 - 20 : 0);
        float alpha = Math.Min(1, t / FadeIn) * Math.Min(1, (1 - t) / FadeOut);
        return new(x, y, size, turn, (byte)(255 * alpha));

        float Roll(Chance what) => Noise(number * 13 + (int)what, emitter * 97 + 7);
    }

    /// <summary>On a circle that is seen from above at a slant: what is farther away is higher and smaller.</summary>
    static Particle Circle(Emitter e, int number, float time)
    {
        var (side, depth) = MathF.SinCos((360f * number / e.Count + e.Orbit * time) * MathF.PI / 180);
        return new(e.X + side * e.From, e.Y - depth * e.From * .32f, e.Size * (1 - .22f * depth), 0, 255);
    }

    /// <summary>From 0 to 1, and always the same for the same numbers.</summary>
    static float Noise(int n, int seed)
    {
        uint h = unchecked((uint)(n * 374761393 + seed * 668265263));
        h = unchecked((h ^ h >> 13) * 1274126177);
        return (h ^ h >> 16) % 10000 / 10000f;
    }
}
