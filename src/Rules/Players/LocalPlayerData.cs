namespace Game.Players;

/// How fast battles play.
public enum CoreGameSpeed { x1, x2, x4 }

/// The tabs of the shop.
public enum ShopType { Gem, Resource, GrowthFund, Package }

/// A player whom this one does not want to hear in the chat.
public sealed record BlockPlayerData(long ZOVId, string Name, string GuildName, long IconId);

/// What the game remembers of a player only on his own device: what he has seen, whom he has blocked, how he likes to play.
public sealed class LocalPlayerData
{
    public List<BlockPlayerData> BlockPlayerList { get; init; } = [];
    /// The guides that were shown.
    public HashSet<int> TutorialTrigger { get; init; } = [];
    public HashSet<int> MailRead { get; init; } = [];
    public HashSet<int> MailIsShowNewMark { get; init; } = [];
    /// The number of each item when its owner last looked: by kind, then by id.
    public Dictionary<Msg.ObjType, Dictionary<int, int>> PreviousItemNumList { get; init; } = [];
    /// The offers that were seen.
    public Dictionary<ShopType, HashSet<int>> ShopCommodityList { get; init; } = [];
    public HashSet<int> GrowthFundList { get; init; } = [];

    public bool IsShowGemConfirmDialog { get; set; } = true;
    /// When the player asked not to be asked; it holds for that day.
    public long HideGemConfirmDialogTimestamp { get; set; }
    public CoreGameSpeed CoreGameTimeScale { get; set; }

    public bool IsBlocked(long zovId) => BlockPlayerList.Any(player => player.ZOVId == zovId);
    public int GetCoreGameTimeScale() => 1 << (int)CoreGameTimeScale;
}
