using Tavix.Controls;
using Tavix.Event;
using static Tavix.Language.StringLocalization;

namespace Tavix.Utility;

/// <summary>Notifies the game when it pauses, resumes and ends, and the player when the settings cannot be saved.</summary>
public sealed class ApplicationManager : SingletonBehaviour<ApplicationManager>
{
    const float MessageSeconds = 5;
    const int LowMemorySize = 2048;

    /// <summary>The machine's memory in MB.</summary>
    public static int SystemMemorySize => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>Whether the machine has little memory. Dialogs then have no blurred background.</summary>
    public bool IsLowProfile { get; set; } = SystemMemorySize <= LowMemorySize;

    protected override void Init() => Host.Settings.SaveFailed += () => TipPopup.Instance.ShowDialogMessage(Localize("SettingsNotSaved"), MessageSeconds);

    protected override void OnGamePaused() => GameEvent.Trigger(GameEventData.AppPause);
    protected override void OnGameResumed() => GameEvent.Trigger(GameEventData.AppResume);
    protected override void OnGameQuit() => GameEvent.Trigger(GameEventData.AppQuit);
}
