using Tavix.Storage;

namespace Game.Settings;

/// <summary>The switches of developers. For players all of them are off, whatever is stored.</summary>
public sealed class Configs : Singleton<Configs>
{
    const string PresentationKey = "DEBUG_PRESENTATION", ShowLoginPopupKey = "DEBUG_SHOWLOGINPOPUP";
    const string ShowTriggerTutorialKey = "DEBUG_SHOW_TRIGGER_TUTORIAL", AlwaysPlayScenarioKey = "DEBUG_PLAYSCENARIO";

    /// <summary>The game was started with "--dev".</summary>
    public bool IsDeveloper { get; set; }

    /// <summary>The areas show no badges.</summary>
    public bool PresentationFlag { get => Get(PresentationKey); set => Set(PresentationKey, value); }

    /// <summary>The news open at every log-in, not only once a day.</summary>
    public bool ShowLoginPopup { get => Get(ShowLoginPopupKey); set => Set(ShowLoginPopupKey, value); }

    /// <summary>A guide is shown at every visit of its screen, not only at the first.</summary>
    public bool ShowTriggerTutorial { get => Get(ShowTriggerTutorialKey); set => Set(ShowTriggerTutorialKey, value); }

    /// <summary>A story is played even if the player has seen it.</summary>
    public bool AlwaysPlayScenario { get => Get(AlwaysPlayScenarioKey); set => Set(AlwaysPlayScenarioKey, value); }

    bool Get(string key) => IsDeveloper && PlayerStorage.GetBool(key);

    static void Set(string key, bool value)
    {
        PlayerStorage.SetBool(key, value);
        PlayerStorage.Save();
    }
}
