using Tavix.Engine;

namespace Tavix.Utility;

/// <summary>Runs what must come to its end whichever screens go meanwhile: requests to the server, delayed actions.</summary>
public sealed class RoutineRunner : Component
{
    sealed class Slot
    {
        public readonly RoutineRunner Runner = GameHost.Current.Scenes.Persistent.Add(nameof(RoutineRunner)).Add<RoutineRunner>();
    }

    static RoutineRunner Runner => GameHost.Current.Own<Slot>().Runner;

    /// <summary>Runs a routine to its end and then calls the action. Its first step is done when this returns.</summary>
    public static Routine StartProcess(IEnumerator<Wait> routine, Action? action = null)
    {
        return Runner.StartRoutine(Process());

        IEnumerator<Wait> Process()
        {
            yield return Runner.StartRoutine(routine);
            action?.Invoke();
        }
    }

    /// <summary>Nobody waits for the routine any more; the routine itself goes on.</summary>
    public static void StopProcess(Routine process) => process.Stop();

    /// <summary>Calls the action in the frame that comes so many after this one; at once for none.</summary>
    public static void CallWaitForFrames(int frames, Action action)
    {
        Runner.StartRoutine(Count());

        IEnumerator<Wait> Count()
        {
            for (int i = 0; i < frames; i++) yield return Wait.Frame;
            action();
        }
    }

    /// <summary>Calls the action after so many seconds of game time.</summary>
    public static void CallWaitForTime(float time, Action action)
    {
        Runner.StartRoutine(Rest());

        IEnumerator<Wait> Rest()
        {
            yield return Wait.Seconds(time);
            action();
        }
    }
}
