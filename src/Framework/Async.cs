namespace Tavix;

/// <summary>Combines tasks that each call back when they are done.</summary>
public static class Async
{
    /// <summary>Returns a callback that runs an action after it was called a number of times. For 0 the action runs at once.</summary>
    public static Action Passive(Action? end, int count)
    {
        if (count == 0) end?.Invoke();
        return () =>
        {
            if (--count == 0) end?.Invoke();
        };
    }

    /// <summary>Starts all tasks together, and calls back when all are done.</summary>
    public static void Parallel(Action? end, params Action<Action>[] tasks)
    {
        var done = Passive(end, tasks.Length);
        foreach (var task in tasks) task(done);
    }

    /// <summary>Runs the tasks one after another, and calls back when the last one is done.</summary>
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
