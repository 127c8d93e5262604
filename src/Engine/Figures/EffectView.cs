/*
 * Computes particles from the elapsed game time alone and keeps no state for them between frames.
 * Setting the effect fetches its cells and restarts the clock; each draw then asks the plan where
 * every particle is at that time. Emitters with Add are drawn in a second pass, over the others.
 */
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Plays a particle effect at its node, from the moment at which the effect is set.</summary>
public sealed class EffectView : Visual
{
    TimeSpan start;
    SKRect[] seen = [];

    public EffectData? Effect
    {
        get;
        set
        {
            field = value;
            // Indexed by emitter, in step with the effect's Cells.
            seen = value is null ? [] : Host.GetOrCreate<SeenCells>().Of(value);
            Play();
        }
    }

    /// <summary>The duration of the effect, or of one round if it loops.</summary>
    public float Seconds => Effect?.Plan.Seconds ?? 0;
    public bool Loops => Effect?.Plan.Loops ?? false;
    public bool IsPlaying => Effect is not null && (Loops || Time < Seconds);

    float Time => (float)(Host.Time.Now - start).TotalSeconds;

    /// <summary>Restarts the effect.</summary>
    public void Play() => start = Host.Time.Now;

    protected internal override SKRect Extent => default;

    protected internal override void Draw(Painter painter)
    {
        if (!IsPlaying) return;
        Draw(painter, Effect!, Time, glows: false);
        Draw(painter, Effect!, Time, glows: true);
    }

    void Draw(Painter painter, EffectData effect, float time, bool glows)
    {
        for (int e = 0; e < effect.Plan.Emitters.Length; e++)
        {
            var emitter = effect.Plan.Emitters[e];
            if (emitter.Add != glows) continue;
            var whole = effect.Cells[e];
            var cell = seen[e];
            for (int n = 0; n < emitter.Count; n++)
            {
                // Skips particles that are absent, fully transparent or without size.
                if (effect.Plan.Place(e, n, time) is not { Alpha: > 0, Size: > 0 } particle) continue;
                var (sine, cosine) = MathF.SinCos(particle.Turn * MathF.PI / 180);
                // Size refers to the whole cell: 32 on a cell 64 wide gives a scale of .5.
                float scale = particle.Size / whole.Width;
                var color = SKColors.White.WithAlpha(particle.Alpha);
                // The pivot is the whole cell's centre, measured from the seen cell's corner, so a
                // trimmed cell stays in place: centre 32, left 10, pivot 22.
                painter.Batch.Add(cell, particle.X, particle.Y, sine * scale, cosine * scale, whole.MidX - cell.Left, whole.MidY - cell.Top, color);
            }
        }
        painter.Draw(effect.Picture, glows);
    }
}
