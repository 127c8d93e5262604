using Game.Master.Gacha;
using Msg;

namespace Game.Players;

/// <summary>The player's counters on each banner. An operator's banner has an id of its own, all others have 0.</summary>
public sealed class GachaComponent(PlayerState player)
{
    public Records<GachaRecord> GachaList { get; } =
        player.Hold(s => s.GachaList, c => c.ResultSet.GachaList, r => Key(r.Id, r.MasterId), r => r.Id < 0);

    public GachaRecord? GetGachaRecord(int id, int masterId) => GachaList[Key(id, masterId)];
    public bool IsCanPlayFreeGacha(int id, int masterId) => GetGachaRecord(id, masterId) is not { LastPlayFreeGachaTime: not 0 };

    /// <summary>Every banner offers its free draw again.</summary>
    public void ResetFreeGacha()
    {
        foreach (var record in GachaList) record.LastPlayFreeGachaTime = 0;
    }

    /// <summary>
    /// Whether a banner offers draws now. An operator's does so while it runs, or while a draw on it can still be kept; others always do. The
    /// tutorial's is left out, since it has a request of its own.
    /// </summary>
    public bool IsOffered(int id, GachaConfigRecord banner)
    {
        if (GetGachaRecord(id, banner.MasterId) is { LastRedrawData: not "" }) return true;
        return id == 0 ? banner is { RegularGacha: 1, IsTutorial: false }
            : player.OpDataComp.OpGachaList[id] is { } gacha && gacha.MasterId == banner.MasterId && player.OpDataComp.IsActived(gacha);
    }

    /// <summary>
    /// The draw that the player must repeat or keep before making any other. A draw on a banner that is not in the tables allows neither, and is ignored.
    /// </summary>
    public GachaRecord? GetRedrawGachaResult() =>
        GachaList.FirstOrDefault(record => record.LastRedrawData != "" && player.Tables.Gacha.GachaConfig.Find(record.MasterId) != null);

    static long Key(int id, int masterId) => (long)id << 32 | (uint)masterId;
}
