using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Plays an effect of particles about its node, from the moment at which it is given one.</summary>
public sealed class EffectView : Visual
{
    Batch plain = new(0), glowing = new(0);
    TimeSpan start;

    public EffectData? Effect
    {
        get;
        set
        {
            field = value;
            plain = new(value?.Plan.Emitters.Where(e => !e.Add).Sum(e => e.Count) ?? 0);
            glowing = new(value?.Plan.Emitters.Where(e => e.Add).Sum(e => e.Count) ?? 0);
            Play();
        }
    }

    public SKColor Color { get; set; } = SKColors.White;

    /// <summary>How long it takes, or one round of it if it loops.</summary>
    public float Seconds => Effect?.Plan.Seconds ?? 0;
    public bool Loops => Effect?.Plan.Loops ?? false;
    public bool IsPlaying => Effect is not null && (Loops || Time < Seconds);

    float Time => (float)(Host.Time.Now - start).TotalSeconds;

    /// <summary>Begins it anew.</summary>
    public void Play() => start = Host.Time.Now;

    protected internal override void Draw(Painter painter)
    {
        if (Effect is not { } effect || !IsPlaying) return;
        float time = Time;
        int plainCount = 0, glowingCount = 0;
        for (int e = 0; e < effect.Plan.Emitters.Length; e++)
        {
            var emitter = effect.Plan.Emitters[e];
            for (int n = 0; n < emitter.Count; n++)
            {
                var (batch, index) = emitter.Add ? (glowing, glowingCount++) : (plain, plainCount++);
                if (effect.Plan.Place(e, n, time) is not { } particle)
                {
                    batch.Clear(index);
                    continue;
                }
                var cell = effect.Cells[e];
                var (sine, cosine) = MathF.SinCos(particle.Turn * MathF.PI / 180);
                float unit = particle.Size / cell.Width;
                batch.Put(index, cell, particle.X, particle.Y, sine * unit, cosine * unit, cell.Width / 2, cell.Height / 2, Color.WithAlpha((byte)(Color.Alpha * particle.Alpha / 255)));
            }
        }
        painter.Draw(effect.Picture, plain);
        painter.Draw(effect.Picture, glowing, SKBlendMode.Plus);
    }
}
