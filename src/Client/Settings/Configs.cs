using Tavix.Storage;

namespace Game.Settings;

/// <summary>The switches of developers. For players all of them are off, whatever is stored.</summary>
public sealed class Configs : Singleton<Configs>
{
    const string ShowLoginPopupKey = "DEBUG_SHOWLOGINPOPUP";

    /// <summary>The game was started with "--dev".</summary>
    public bool IsDeveloper { get; set; }

    /// <summary>The news open at every log-in, not only once a day.</summary>
    public bool ShowLoginPopup
    {
        get => IsDeveloper && PlayerStorage.GetBool(ShowLoginPopupKey);
        set
        {
            PlayerStorage.SetBool(ShowLoginPopupKey, value);
            PlayerStorage.Save();
        }
    }
}
