using System.Numerics;
using R3;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Shows a jointed figure that stands on its node, and plays its clips one after the other.</summary>
public sealed class FigureView : Visual
{
    readonly record struct Turn(string Clip, bool Loops);

    readonly Queue<Turn> queue = [];
    readonly Subject<string> completed = new();
    PartTurn[] turns = [];
    (Vector2 At, float Cosine, float Sine)[] joints = [];
    int[] order = [];
    string restingFace = "";
    FigureClip? clip;

    public FigureData? Figure
    {
        get;
        set
        {
            field = value;
            var parts = value?.Parts ?? [];
            (turns, joints) = (new PartTurn[parts.Length], new (Vector2, float, float)[parts.Length]);
            order = [.. Enumerable.Range(0, parts.Length).Where(i => !parts[i].Cell.IsEmpty).OrderBy(i => parts[i].Order)];
            restingFace = parts.FirstOrDefault(p => p.Face != "")?.Face ?? "";
            Stop();
        }
    }

    /// <summary>How fast it moves; game time does the rest.</summary>
    public float Speed { get; set; } = 1;
    /// <summary>The clip that is just played.</summary>
    public string Clip { get; private set; } = "";
    public bool Loops { get; private set; }
    /// <summary>Seconds since the clip began.</summary>
    public float Time { get; set; }

    /// <summary>The name of every clip that came to its end; of one that loops, each time.</summary>
    public Observable<string> Completed => completed;

    /// <summary>Plays a clip at once, in place of all that was to come.</summary>
    /// <param name="loops">Unless told, as the clip itself does.</param>
    public void Play(string name, bool? loops = null)
    {
        queue.Clear();
        Begin(new(name, loops ?? Find(name).Loops), 0);
    }

    /// <summary>Plays a clip when the one before has come to its end; one that loops ends its round.</summary>
    public void Queue(string name, bool? loops = null)
    {
        if (clip is null) Play(name, loops);
        else queue.Enqueue(new(name, loops ?? Find(name).Loops));
    }

    /// <summary>Stands as it was built.</summary>
    public void Stop()
    {
        queue.Clear();
        (clip, Clip, Time) = (null, "", 0);
        Array.Clear(turns);
    }

    FigureClip Find(string name) => Figure is { } figure && figure.Clips.TryGetValue(name, out var found) ? found : throw new ArgumentException($"{this} has no clip called {name}.");

    void Begin(Turn turn, float time)
    {
        clip = Find(turn.Clip);
        (Clip, Loops, Time) = (turn.Clip, turn.Loops, time);
    }

    protected override void OnFrame()
    {
        if (clip is not { } playing) return;
        float before = Time;
        Time += (float)Host.Time.Passed.TotalSeconds * Speed;
        if (Time < playing.Seconds || before >= playing.Seconds && !Loops && queue.Count == 0) return;
        string ended = Clip;
        if (queue.TryDequeue(out var next)) Begin(next, Time - playing.Seconds);
        else if (Loops) Time %= playing.Seconds;
        completed.OnNext(ended);
    }

    protected internal override void Draw(Painter painter)
    {
        if (Figure is not { } figure) return;
        string face = clip?.At(Loops ? Time % clip.Seconds : Math.Min(Time, clip.Seconds), turns) ?? restingFace;
        for (int i = 0; i < joints.Length; i++)
        {
            var part = figure.Parts[i];
            var (at, cosine, sine) = part.Parent < 0 ? (default, 1, 0) : joints[part.Parent];
            float x = part.Joint.X + turns[i].X, y = part.Joint.Y + turns[i].Y;
            var (ownSine, ownCosine) = MathF.SinCos(turns[i].Angle * MathF.PI / 180);
            joints[i] = (at + new Vector2(cosine * x - sine * y, sine * x + cosine * y),
                part.Scale * (cosine * ownCosine - sine * ownSine), part.Scale * (sine * ownCosine + cosine * ownSine));
        }
        foreach (int i in order)
        {
            var part = figure.Parts[i];
            if (part.Face != "" && part.Face != face) continue;
            var (at, cosine, sine) = joints[i];
            float unit = part.Place.Width / part.Cell.Width;
            painter.Batch.Add(part.Cell, at.X, at.Y, sine * unit, cosine * unit, -part.Place.Left / unit, -part.Place.Top / unit, SKColors.White);
        }
        painter.FadeAsOne(painter.Batch.Extent);
        painter.Draw(figure.Picture);
    }

    protected override void OnDestroyed() => completed.Dispose();
}
