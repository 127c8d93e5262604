namespace Game.Protocol;

/// <summary>What the text of a reply may say beside its code, for the game to act on.</summary>
public static class ReplyTexts
{
    /// <summary>With an internal error: the server's disk did not take the change.</summary>
    public const string SaveFailed = "save failed";
}
