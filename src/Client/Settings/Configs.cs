using Tavix.Storage;

namespace Game.Settings;

/// <summary>
/// The developers' mode, and four flags of theirs. Setting a flag stores it, but all of them read as off: the game behaves as it does for players.
/// </summary>
public sealed class Configs : Singleton<Configs>
{
    /// <summary>The game was started with "--dev".</summary>
    public bool IsDeveloper { get; set; }

    /// <summary>For areas without badges.</summary>
    public bool PresentationFlag { get => false; set => Set("DEBUG_PRESENTATION", value); }

    /// <summary>For the news at every log-in, not only once a day.</summary>
    public bool ShowLoginPopup { get => false; set => Set("DEBUG_SHOWLOGINPOPUP", value); }

    /// <summary>For guides at every visit of their screens.</summary>
    public bool ShowTriggerTutorial { get => false; set => Set("DEBUG_SHOW_TRIGGER_TUTORIAL", value); }

    /// <summary>For stories that the player has seen.</summary>
    public bool AlwaysPlayScenario { get => false; set => Set("DEBUG_PLAYSCENARIO", value); }

    static void Set(string key, bool value)
    {
        PlayerStorage.SetBool(key, value);
        PlayerStorage.Save();
    }
}
