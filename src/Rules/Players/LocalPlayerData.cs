namespace Game.Players;

/// <summary>How fast battles play.</summary>
public enum CoreGameSpeed { x1, x2, x4 }

/// <summary>The tabs of the shop.</summary>
public enum ShopType { Gem, Resource, GrowthFund, Package }

/// <summary>A player whose messages are hidden in the chat.</summary>
public sealed record BlockPlayerData(long ZOVId, string Name, string GuildName, long IconId);

/// <summary>A draw that the server has made, and the banner to which it belongs.</summary>
/// <param name="Reply">The server's reply, with the heroes.</param>
public sealed record SavedDraw(int Id, int MasterId, byte[] Reply);

/// <summary>What the game saves only on the player's own device: what was already seen, blocked players and preferences.</summary>
public sealed class LocalPlayerData
{
    public List<BlockPlayerData> BlockPlayerList { get; init; } = [];
    /// <summary>The guides that were shown.</summary>
    public HashSet<int> TutorialTrigger { get; init; } = [];
    /// <summary>The once-only stories that have already been played.</summary>
    public HashSet<string> PlayedStories { get; init; } = [];
    /// <summary>Whether the player has reached the end of the tutorial, whose last guide may still be missing.</summary>
    public bool HasReachedEnding { get; set; }

    /// <summary>The work in the garden whose end the player has not seen yet; null until the first log-in.</summary>
    public List<GardenWork>? GardenWork { get; set; }
    /// <summary>The battle whose result the player has not seen yet; null if there is none.</summary>
    public SavedBattle? Battle { get; set; }
    /// <summary>The draw whose heroes the player has not seen yet; null if there is none.</summary>
    public SavedDraw? Draw { get; set; }
    public HashSet<int> MailRead { get; init; } = [];
    public HashSet<int> MailIsShowNewMark { get; init; } = [];
    /// <summary>The number of each item when the player last looked: by kind, then by id.</summary>
    public Dictionary<Msg.ObjType, Dictionary<int, int>> PreviousItemNumList { get; init; } = [];
    /// <summary>The offers that were seen.</summary>
    public Dictionary<ShopType, HashSet<int>> ShopCommodityList { get; init; } = [];
    public HashSet<int> GrowthFundList { get; init; } = [];

    public bool IsShowGemConfirmDialog { get; set; } = true;
    /// <summary>When the player turned the confirmation off. It stays off for that day.</summary>
    public long HideGemConfirmDialogTimestamp { get; set; }
    public CoreGameSpeed CoreGameTimeScale { get; set; }

    public bool IsBlocked(long zovId) => BlockPlayerList.Any(player => player.ZOVId == zovId);
    public bool HasTutorialTrigger(int trigger) => TutorialTrigger.Contains(trigger);
    public void SetTutorialTrigger(int trigger) => TutorialTrigger.Add(trigger);
    public void ClearTutorialTrigger() => TutorialTrigger.Clear();

    public int GetCoreGameTimeScale() => 1 << (int)CoreGameTimeScale;
}
