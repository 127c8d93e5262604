namespace Game.Sdk.Http;

/// <summary>Runs the SDK's tasks on the game's thread, one per frame, so that no frame takes too long.</summary>
public sealed class NMBTaskDispatcher : Component
{
    readonly List<Action> runnables = [];
    readonly List<(Action Runnable, TimeSpan Due)> timerTasks = [];

    public void AddRunnable(Action runnable) => runnables.Add(runnable);
    public void RemoveRunnable(Action runnable) => runnables.Remove(runnable);

    /// <param name="delay">In seconds of real time.</param>
    public void AddTimerTask(Action runnable, float delay) => timerTasks.Add((runnable, Host.RealTime.Now + TimeSpan.FromSeconds(delay)));
    public void RemoveTimerTask(Action runnable) => timerTasks.RemoveAll(task => task.Runnable == runnable);

    protected override void OnFrame()
    {
        if (runnables is [var runnable, ..])
        {
            runnables.RemoveAt(0);
            Host.Log.Trace("null != action");
            runnable();
        }
        if (timerTasks is not [var oldest, ..]) return;
        timerTasks.RemoveAt(0);
        if (oldest.Due < Host.RealTime.Now) oldest.Runnable();
        else timerTasks.Add(oldest);
    }
}
