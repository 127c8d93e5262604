using System.Numerics;
using R3;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Shows a jointed figure that stands on its node, and plays its clips one after another.</summary>
public sealed class FigureView : Visual
{
    readonly record struct Turn(string Clip, bool Loops);
    /// <summary>The position, rotation and scale of a joint.</summary>
    readonly record struct Joint(Vector2 At, float Cosine, float Sine);

    readonly Queue<Turn> queue = [];
    readonly List<(string Clip, float At, string Name)> marks = [];
    readonly List<(int Part, Node Node)> followers = [];
    readonly Subject<string> completed = new(), events = new();
    PartTurn[] turns = [];
    Joint[] joints = [];
    int[] order = [];
    string restingFace = "";
    FigureClip? clip;
    bool isOver;
    /// <summary>Counts the changes of the clip, to notice a change that a listener has made.</summary>
    int begun;

    public FigureData? Figure
    {
        get;
        set
        {
            field = value;
            var parts = value?.Parts ?? [];
            turns = new PartTurn[parts.Length];
            joints = new Joint[parts.Length];
            order = [.. Enumerable.Range(0, parts.Length).Where(i => !parts[i].Cell.IsEmpty).OrderBy(i => parts[i].Order)];
            restingFace = parts.FirstOrDefault(p => p.Face != "")?.Face ?? "";
            foreach (var (_, node) in followers) node.Destroy();
            followers.Clear();
            if (value is not null)
                foreach (var (name, at) in value.Points) Node.Find(name)?.Position = new(at.X, -at.Y);
            Stop();
        }
    }

    /// <summary>The face of the figure, whatever the clip shows. With null, or a face that the figure lacks, the clip decides.</summary>
    public string? Face { get; set; }
    /// <summary>The speed of its clips, relative to game time.</summary>
    public float Speed { get; set; } = 1;
    /// <summary>The name of the current clip.</summary>
    public string Clip { get; private set; } = "";
    public bool Loops { get; private set; }
    /// <summary>Seconds since the clip began.</summary>
    public float Time { get; private set; }

    /// <summary>Emits the name of every clip that has ended, and that of a looping one after each round.</summary>
    public Observable<string> Completed => completed;
    /// <summary>Emits the name of every mark that was passed.</summary>
    public Observable<string> Events => events;

    /// <summary>Plays a clip at once, and clears the queue.</summary>
    /// <param name="loops">Whether it loops; by default, as the clip says.</param>
    public void Play(string name, bool? loops = null)
    {
        queue.Clear();
        Begin(new(name, loops ?? Find(name).Loops));
    }

    /// <summary>Plays a clip after the current one has ended. A looping clip ends with its current round.</summary>
    public void Queue(string name, bool? loops = null)
    {
        if (clip is null) Play(name, loops);
        else queue.Enqueue(new(name, loops ?? Find(name).Loops));
    }

    /// <summary>Stops and returns to the pose in which the figure was built.</summary>
    public void Stop()
    {
        queue.Clear();
        clip = null;
        Clip = "";
        Time = 0;
        begun++;
        Array.Clear(turns);
    }

    /// <summary>Jumps to the end of the clip, which completes in the next frame. Marks in between are skipped.</summary>
    public void Finish() => Time = clip?.Seconds ?? 0;

    /// <summary>Names a moment of a clip, which <see cref="Events"/> then reports.</summary>
    public void Mark(string clip, float seconds, string name) => marks.Add((clip, seconds, name));

    /// <summary>Returns a node that follows one of the figure's points, such as "Top", or one of its parts; null if it has neither.</summary>
    public Node? Point(string name)
    {
        if (Node.Find(name) is { } known) return known;
        if (Figure is not { } figure) return null;
        if (figure.Points.TryGetValue(name, out var at))
        {
            var point = Node.Add(name);
            point.Position = new(at.X, -at.Y);
            return point;
        }
        int part = PartOf(name);
        if (part < 0) return null;
        followers.Add((part, Node.Add(name)));
        Pose();
        return followers[^1].Node;
    }

    /// <summary>Returns how far its parts currently reach from the feet to either side, including what it holds.</summary>
    public float MeasureReach()
    {
        if (Figure is not { } figure) return 0;
        Pose();
        return order.Max(i =>
        {
            var (at, cosine, sine) = joints[i];
            var place = new SKMatrix(cosine, -sine, at.X, sine, cosine, at.Y, 0, 0, 1).MapRect(figure.Parts[i].Place);
            return Math.Max(-place.Left, place.Right);
        });
    }

    int PartOf(string name) => Array.FindIndex(Figure?.Parts ?? [], p => p.Name == name);

    FigureClip Find(string name) =>
        Figure is { } figure && figure.Clips.TryGetValue(name, out var found) ? found : throw new ArgumentException($"{this} has no clip called {name}.");

    void Begin(Turn turn)
    {
        clip = Find(turn.Clip);
        Clip = turn.Clip;
        Loops = turn.Loops;
        Time = 0;
        isOver = false;
        begun++;
    }

    protected override void OnFrame()
    {
        for (float left = (float)Host.Time.Delta.TotalSeconds * Speed; left > 0 && clip is { } playing;) left = Advance(playing, left);
        if (followers.Count > 0 && !IsDestroyed) Pose();
    }

    /// <summary>Advances the clip until the time is used up or the clip ends. Returns the time that is left for the next clip.</summary>
    float Advance(FigureClip playing, float left)
    {
        if (isOver)
        {
            if (queue.Count == 0) return 0;
            Begin(queue.Dequeue());
            return left;
        }
        int number = begun;
        float from = Time;
        Time = Math.Min(from + left, playing.Seconds);
        bool ends = Time >= playing.Seconds;
        for (int i = 0; i < marks.Count; i++)
        {
            if (marks[i].Clip != Clip || marks[i].At < from || marks[i].At >= Time && !ends) continue;
            events.OnNext(marks[i].Name);
            if (number != begun) return 0; // a listener has started another clip
        }
        if (!ends) return 0;
        left -= Time - from;
        string ended = Clip;
        if (queue.TryDequeue(out var next)) Begin(next);
        else if (Loops && playing.Seconds > 0) Time = 0;
        else isOver = true;
        completed.OnNext(ended);
        return left;
    }

    /// <summary>Computes the positions of all joints, and returns the face.</summary>
    string Pose()
    {
        var parts = Figure!.Parts;
        string face = clip?.At(Time, turns) ?? restingFace;
        for (int i = 0; i < joints.Length; i++)
        {
            var part = parts[i];
            var (at, cosine, sine) = part.Parent < 0 ? new(default, 1, 0) : joints[part.Parent];
            float x = part.Joint.X + turns[i].X, y = part.Joint.Y + turns[i].Y;
            var (ownSine, ownCosine) = MathF.SinCos(turns[i].Angle * MathF.PI / 180);
            joints[i] = new(at + new Vector2(cosine * x - sine * y, sine * x + cosine * y),
                part.Scale * (cosine * ownCosine - sine * ownSine), part.Scale * (sine * ownCosine + cosine * ownSine));
        }
        foreach (var (part, node) in followers)
        {
            var (at, cosine, sine) = joints[part];
            node.Position = new(at.X, -at.Y);
            node.Scale = new(MathF.Sqrt(cosine * cosine + sine * sine));
            node.Turn = -MathF.Atan2(sine, cosine) * 180 / MathF.PI;
        }
        return Face is { } wanted && HasFace(wanted) ? wanted : face;
    }

    bool HasFace(string name)
    {
        foreach (var part in Figure!.Parts)
            if (part.Face == name) return true;
        return false;
    }

    protected internal override SKRect Extent => default;

    protected internal override void Draw(Painter painter)
    {
        if (Figure is not { } figure) return;
        string face = Pose();
        foreach (int i in order)
        {
            var part = figure.Parts[i];
            if (part.Face != "" && part.Face != face) continue;
            var (at, cosine, sine) = joints[i];
            float unit = part.Place.Width / part.Cell.Width;
            painter.Batch.Add(part.Cell, at.X, at.Y, sine * unit, cosine * unit, -part.Place.Left / unit, -part.Place.Top / unit, SKColors.White);
        }
        painter.BeginGroup(painter.Batch.Extent);
        painter.Draw(figure.Picture);
    }

    protected override void OnDestroyed()
    {
        Stop();
        completed.OnCompleted();
        events.OnCompleted();
    }
}
