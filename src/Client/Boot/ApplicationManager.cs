namespace Game.Boot;

/// <summary>Tells everybody when the game rests, goes on and ends, and the player when his settings are not kept.</summary>
public sealed class ApplicationManager : SingletonBehaviour<ApplicationManager>
{
    const float MessageSeconds = 5;

    protected override void Init() => Host.Settings.SaveFailed += () => TipPopup.Instance.ShowDialogMessage(Localize("SettingsNotSaved"), MessageSeconds);

    protected override void OnGamePaused() => GameEvent.Trigger(GameEventData.AppPause);
    protected override void OnGameResumed() => GameEvent.Trigger(GameEventData.AppResume);
    protected override void OnGameQuit() => GameEvent.Trigger(GameEventData.AppQuit);
}
