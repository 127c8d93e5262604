using R3;

namespace Tavix.Engine;

/// <summary>
/// Plays clips by name that move many values, at any speed, and can show any moment of them. For animations that are designed by hand.
/// </summary>
public sealed class Timeline : Component
{
    readonly Dictionary<string, TimelineClip> clips = [];
    readonly Subject<string> events = new(), completed = new();
    TimelineClip? clip;
    float time;

    /// <summary>The speed; 0 stops it.</summary>
    public float Speed { get; set; } = 1;
    public string Clip { get; private set; } = "";
    public float Seconds => clip?.Seconds ?? 0;
    public bool IsDone => time >= Seconds;

    /// <summary>Seconds since the clip began. Setting it shows that moment at once, without the events in between.</summary>
    public float Time
    {
        get => time;
        set
        {
            time = value;
            clip?.Show(value);
        }
    }

    /// <summary>Emits the name of every event that was passed.</summary>
    public Observable<string> Events => events;
    public Observable<string> Completed => completed;

    public TimelineClip Add(string name, float seconds) => clips[name] = new(seconds);

    /// <summary>Plays a clip from its start, which is shown at once.</summary>
    public void Play(string name, float speed = 1)
    {
        clip = clips.TryGetValue(name, out var found) ? found : throw new ArgumentException($"{this} has no clip called {name}.");
        Clip = name;
        Speed = speed;
        Time = 0;
    }

    protected override void OnFrame()
    {
        if (clip is not { } playing || IsDone || Speed <= 0) return;
        if (!playing.Idles) Host.KeepActive();
        float from = time;
        Time = Math.Min(from + (float)Host.Time.Delta.TotalSeconds * Speed, playing.Seconds);
        foreach (var (at, name) in playing.Events)
        {
            if (at < from || at >= time && !IsDone) continue;
            events.OnNext(name);
            if (clip != playing || time < from) return; // a listener has started something else or changed the time
        }
        if (IsDone) completed.OnNext(Clip);
    }

    protected override void OnDestroyed()
    {
        events.OnCompleted();
        completed.OnCompleted();
    }
}

/// <summary>The contents of a timeline: values that change between keys, and events.</summary>
public sealed class TimelineClip(float seconds)
{
    readonly record struct Track(Action<float> Set, Func<float, float> Ease, (float At, float Value)[] Keys);

    readonly List<Track> tracks = [];

    public float Seconds => seconds;
    /// <summary>Whether it is only an idle animation, so that a window may skip frames of it.</summary>
    public bool Idles { get; set; }
    internal List<(float At, string Name)> Events { get; } = [];

    /// <summary>Changes a value from key to key. Before the first key and after the last, it keeps that key's value.</summary>
    public TimelineClip Keys(Action<float> set, params (float At, float Value)[] keys) => Keys(set, Eases.OutQuad, keys);

    public TimelineClip Keys(Action<float> set, Func<float, float> ease, params (float At, float Value)[] keys)
    {
        tracks.Add(new(set, ease, keys));
        return this;
    }

    public TimelineClip Event(float at, string name)
    {
        Events.Add((at, name));
        return this;
    }

    internal void Show(float time)
    {
        foreach (var (set, ease, keys) in tracks)
        {
            int next = 0;
            while (next < keys.Length && keys[next].At <= time) next++;
            if (next == 0 || next == keys.Length)
            {
                set(keys[Math.Max(0, next - 1)].Value);
                continue;
            }
            var (from, to) = (keys[next - 1], keys[next]);
            set(from.Value + (to.Value - from.Value) * ease((time - from.At) / (to.At - from.At)));
        }
    }
}
