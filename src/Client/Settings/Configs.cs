using Tavix.Storage;

namespace Game.Settings;

/// <summary>
/// The developers' mode, and four flags for developers. Setting a flag stores it, but all of them read as off, so that the game behaves as it does
/// for players.
/// </summary>
public sealed class Configs : Singleton<Configs>
{
    /// <summary>Whether the game was started with "--dev".</summary>
    public bool IsDeveloper { get; set; }

    /// <summary>Hides the badges of areas.</summary>
    public bool PresentationFlag { get => false; set => Set("DEBUG_PRESENTATION", value); }

    /// <summary>Shows the news at every log-in, not only once a day.</summary>
    public bool ShowLoginPopup { get => false; set => Set("DEBUG_SHOWLOGINPOPUP", value); }

    /// <summary>Shows guides each time their screens are opened.</summary>
    public bool ShowTriggerTutorial { get => false; set => Set("DEBUG_SHOW_TRIGGER_TUTORIAL", value); }

    /// <summary>Plays stories again that the player has already seen.</summary>
    public bool AlwaysPlayScenario { get => false; set => Set("DEBUG_PLAYSCENARIO", value); }

    static void Set(string key, bool value)
    {
        PlayerStorage.SetBool(key, value);
        PlayerStorage.Save();
    }
}
