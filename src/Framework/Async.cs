namespace Tavix;

/// <summary>Joins tasks that each say by a callback when they are done, at once or later.</summary>
public static class Async
{
    /// <summary>A callback that does something when it has been called so many times; for none, at once.</summary>
    public static Action Passive(Action? end, int count)
    {
        if (count == 0) end?.Invoke();
        return () =>
        {
            if (--count == 0) end?.Invoke();
        };
    }

    /// <summary>Starts all tasks together.</summary>
    public static void Parallel(Action? end, params Action<Action>[] tasks)
    {
        var done = Passive(end, tasks.Length);
        foreach (var task in tasks) task(done);
    }

    /// <summary>Starts each task when the one before it is done.</summary>
    public static void Waterflow(Action? end, params Action<Action>[] tasks)
    {
        Step(0);

        void Step(int i)
        {
            if (i < tasks.Length) tasks[i](() => Step(i + 1));
            else end?.Invoke();
        }
    }
}
