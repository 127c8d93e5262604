namespace Game.Protocol;

/// <summary>Texts that a reply can contain in addition to its code, and to which the game reacts.</summary>
public static class ReplyTexts
{
    /// <summary>With an internal error: the server could not save the change.</summary>
    public const string SaveFailed = "save failed";
    /// <summary>With an internal error: the saved data of this player is damaged.</summary>
    public const string PlayerUnreadable = "player unreadable";
    /// <summary>With a successful log-in: the saved player was damaged, and this one comes from the copy.</summary>
    public const string Restored = "restored from the copy";
    /// <summary>With a log-in reply without a request: another game has logged in as this player, and this connection ends.</summary>
    public const string OpenElsewhere = "open elsewhere";
}
