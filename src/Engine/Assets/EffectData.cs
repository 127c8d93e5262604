using SkiaSharp;

namespace Tavix.Engine;

/// <summary>A particle effect as an asset: its motion, and a picture with one cell for each emitter.</summary>
public sealed record EffectData(EffectPlan Plan, SKImage Picture, SKRect[] Cells);

/// <summary>A group of particles with the same picture. Angles are in degrees, 0 is up; lengths in units with y down; times in seconds.</summary>
/// <param name="Drag">How quickly the particles slow down.</param>
/// <param name="From">The distance from the centre at which they start.</param>
/// <param name="End">Their size at the end of their life.</param>
/// <param name="Tint">The colour: 0 is the effect's own, 1 its light tone, 2 white, 3 its dark tone.</param>
/// <param name="Add">Whether they glow: their light is added to what lies behind them.</param>
/// <param name="Over">The seconds over which they appear, one after the other.</param>
/// <param name="Aim">Whether they point in the direction in which they fly.</param>
/// <param name="Wide">The width over which they start side by side.</param>
/// <param name="Orbit">Degrees per second on a flat, horizontal circle.</param>
public sealed record Emitter(
    string Picture, int Count, float Life, float Speed = 0, float Angle = 0, float Spread = 360, float Gravity = 0, float Drag = 3,
    float From = 0, float Size = 20, float End = 0, float Spin = 0,
    int Tint = 0, bool Add = false, float Delay = 0, float Over = 0, bool Aim = false, float X = 0, float Y = 0, float Wide = 0, float Orbit = 0);

/// <summary>The state of a particle at one moment. The size is that of its whole picture, the turn is in degrees.</summary>
public readonly record struct Particle(float X, float Y, float Size, float Turn, byte Alpha);

/// <summary>The motion of an effect. In a looping one, particles appear evenly over its duration, without end.</summary>
public sealed record EffectPlan(string Name, float Seconds, bool Loops, params Emitter[] Emitters)
{
    /// <summary>The shares of a particle's life in which it fades in and out.</summary>
    const float FadeIn = .12f, FadeOut = .35f;
    /// <summary>Multiples of this, taken modulo 1, are spread evenly over a line, however many there are.</summary>
    const float GoldenRatio = .618f;

    /// <summary>The properties of a particle that are random.</summary>
    enum Chance { Birth, Direction, Speed, Side, Size, Spin, Turn }

    /// <summary>Returns a particle of an emitter at a time, or null if it is not visible. The result does not depend on the frame rate.</summary>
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

    /// <summary>Returns the place on a circle that is seen from above at a slant: farther points are higher and smaller.</summary>
    static Particle Circle(Emitter e, int number, float time)
    {
        var (side, depth) = MathF.SinCos((360f * number / e.Count + e.Orbit * time) * MathF.PI / 180);
        return new(e.X + side * e.From, e.Y - depth * e.From * .32f, e.Size * (1 - .22f * depth), 0, 255);
    }

    /// <summary>Returns a random number from 0 to 1 that is always the same for the same arguments.</summary>
    static float Noise(int n, int seed)
    {
        uint h = unchecked((uint)(n * 374761393 + seed * 668265263));
        h = unchecked((h ^ h >> 13) * 1274126177);
        return (h ^ h >> 16) % 10000 / 10000f;
    }
}
