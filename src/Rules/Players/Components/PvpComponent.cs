using Game.City;
using Msg;

namespace Game.Players;

/// <summary>The arena.</summary>
public sealed class PvpComponent(PlayerState player)
{
    /// <summary>The newest line comes first.</summary>
    public Records<PvpLog> PvpLogList { get; } = player.Hold(s => s.PvpLogList, c => c.PvpLogs, line => -line.Id);

    /// <summary>The rice for another opponent. It depends on the level of the base, during an upgrade already on the next one.</summary>
    public int RollCost => player.SystemConst.PvpRequiredRiceBase + player.SystemConst.PvpRequiredRicePerLevel * CityUtil.GetSkyPortLevel(player);

    public void UpdatePvpLog(PvpLog line)
    {
        PvpLogList.Put(line);
        PvpLogList.Keep(player.SystemConst.PvpMaxLogNum);
    }
}
