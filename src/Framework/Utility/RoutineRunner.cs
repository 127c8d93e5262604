using Tavix.Engine;

namespace Tavix.Utility;

/// <summary>Runs routines that must be completed even if their screen is closed: requests to the server, delayed actions.</summary>
public sealed class RoutineRunner : Component
{
    sealed class Slot
    {
        public readonly RoutineRunner Runner = GameHost.Current.Scenes.Persistent.Add(nameof(RoutineRunner)).Add<RoutineRunner>();
    }

    static RoutineRunner Runner => GameHost.Current.GetOrCreate<Slot>().Runner;

    /// <summary>Runs a routine to its end, and then the action. The first step of the routine runs within this call.</summary>
    public static Routine StartProcess(IEnumerator<Wait> routine, Action? action = null)
    {
        return Runner.StartRoutine(Process());

        IEnumerator<Wait> Process()
        {
            yield return Runner.StartRoutine(routine);
            action?.Invoke();
        }
    }

    /// <summary>Stops waiting for a routine, so that its action does not run. The routine itself continues.</summary>
    public static void StopProcess(Routine process) => process.Stop();

    /// <summary>Runs an action after a number of frames, or at once for 0.</summary>
    public static void CallWaitForFrames(int frames, Action action)
    {
        Runner.StartRoutine(Count());

        IEnumerator<Wait> Count()
        {
            for (int i = 0; i < frames; i++) yield return Wait.Frame;
            action();
        }
    }

    /// <summary>Runs an action after a number of seconds of game time.</summary>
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
