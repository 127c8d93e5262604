namespace Tavix.Engine;

/// <summary>
/// Combines motions, pauses and actions into one motion: <c>node.DoSequence().Append(...).Join(...).Call(...)</c>.
/// Each part has its own ease, and all use the clock of the sequence.
/// </summary>
public sealed class Sequence : Tween
{
    readonly record struct Entry(TimeSpan At, Tween? Tween, Action? Action)
    {
        public TimeSpan Length => Tween?.Total ?? default;
    }

    readonly List<Entry> entries = [];
    TimeSpan latest;

    internal Sequence(Tweens all, IDestroyable target) : base(all, target, 0, null, null) { }

    /// <summary>Adds a motion that runs after everything before it.</summary>
    public Sequence Append(Tween tween) => Add(Length, tween);

    /// <summary>Adds a motion that runs together with the latest one.</summary>
    public Sequence Join(Tween tween) => Add(latest, tween);

    /// <summary>Adds a motion that starts a number of seconds after the start of the sequence.</summary>
    public Sequence Insert(double seconds, Tween tween) => Add(TimeSpan.FromSeconds(seconds), tween);

    /// <summary>Adds a pause after everything before it.</summary>
    public Sequence Interval(double seconds)
    {
        latest = Length;
        Length += TimeSpan.FromSeconds(seconds);
        return this;
    }

    /// <summary>Adds an action that runs after everything before it.</summary>
    public Sequence Call(Action action) => Add(new Entry(Length, null, action));

    Sequence Add(TimeSpan at, Tween tween)
    {
        if (tween.IsEndless) throw new ArgumentException("An endless motion has no place in a sequence: let the sequence itself repeat.");
        tween.Parent = this;
        return Add(new Entry(at, tween, null));
    }

    Sequence Add(Entry entry)
    {
        int index = entries.Count;
        while (index > 0 && entries[index - 1].At > entry.At) index--;
        entries.Insert(index, entry);
        latest = entry.At;
        if (entry.At + entry.Length > Length) Length = entry.At + entry.Length;
        return this;
    }

    public override void Kill()
    {
        base.Kill();
        foreach (var entry in entries) entry.Tween?.Kill();
    }

    internal override void Kill(IDestroyable target)
    {
        foreach (var entry in entries) entry.Tween?.Kill(target);
        base.Kill(target);
    }

    internal override void EndOldContents()
    {
        foreach (var entry in entries) entry.Tween?.EndOldContents();
        base.EndOldContents();
    }

    internal override void Settle()
    {
        foreach (var entry in entries)
            if (entry.Tween is { IsDone: false } tween) tween.Settle();
        Kill();
    }

    protected override void Show(TimeSpan from, TimeSpan to, bool back)
    {
        for (int i = 0; i < entries.Count && !IsDone; i++)
        {
            var entry = entries[back ? entries.Count - 1 - i : i];
            var start = back ? Length - entry.At - entry.Length : entry.At;
            if (start > to || from >= start + entry.Length) continue;
            entry.Action?.Invoke();
            entry.Tween?.Play(from < start ? Before : from - start, to < start + entry.Length ? to - start : entry.Length, back);
        }
    }
}
