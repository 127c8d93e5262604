using Tavix.Event;
using Tavix.Utility;

namespace Game.Boot;

/// <summary>Tells everybody when the game rests, goes on and ends.</summary>
public sealed class ApplicationManager : SingletonBehaviour<ApplicationManager>
{
    protected override void OnGamePaused() => GameEvent.Trigger(GameEventData.AppPause);
    protected override void OnGameResumed() => GameEvent.Trigger(GameEventData.AppResume);
    protected override void OnGameQuit() => GameEvent.Trigger(GameEventData.AppQuit);
}
