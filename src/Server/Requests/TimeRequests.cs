/*
 * Answers requests for the current state and for a reset. A sync only reads, while Reset runs the
 * catch-up work of all features and then pushes the lists which that work has filled. OpenDungeons
 * is registered as publishing work, so CatchUp runs it before Reset reads the dungeon list.
 */
using Game.Players;
using Game.Utility;
using Msg;

namespace Game.Server;

/// <summary>Keeps the player's game up to date while time passes.</summary>
sealed class TimeRequests : IFeature
{
    public static void Register(Requests requests, World world)
    {
        requests.On<GetSyncDataCmd, GetSyncDataReply>(Sync);
        // The lambda passes on the registry itself, because a reset has to run the work that other
        // features registered there.
        requests.On<OnTimeResetTriggeredCmd, OnTimeResetTriggeredReply>((_, me) => Reset(requests, me));
        requests.OnPublish(me => OpenDungeons(me.State));
    }

    static GetSyncDataReply Sync(GetSyncDataCmd cmd, PlayerState player) => new() { ServerTime = player.CurrentServerTime, SyncData = GetSyncData(player) };

    public static PlayerSyncData GetSyncData(PlayerState player) => new()
    {
        Resources = player.BaseComp.ToResourcesData(),
        Trophy = new() { Value = player.BaseComp.Trophy },
        Profile = player.Profile,
        CoreMasterChecksum = player.Tables.Core.CheckSum,
        GachaMasterChecksum = player.Tables.Gacha.CheckSum,
        ShopMasterChecksum = player.Tables.Shop.CheckSum,
    };

    static OnTimeResetTriggeredReply Reset(Requests requests, Member me)
    {
        // Must come before the push, which would otherwise carry the lists from before the reset.
        requests.CatchUp(me);
        me.Pushes.Add(new OnServerDataUpdatedTask
        {
            DungeonInfoList = { me.State.QuestComp.DungeonInfoList },
            OpGachaList = { me.State.OpDataComp.OpGachaList },
            OpShopList = { me.State.OpDataComp.OpShopList },
        });
        return new();
    }

    /// <summary>Opens the daily dungeons until the player's next daily reset.</summary>
    static void OpenDungeons(PlayerState player)
    {
        // Publishing follows the reset in CatchUp, so this is the end of the day that has just
        // begun; the start lies one day earlier.
        long tomorrow = player.BaseComp.NextDailyResetTime;
        long today = tomorrow - DateTimeEx.OneDayMilliseconds;
        foreach (int area in player.Tables.Core.DailyDungeonArea.Records.Keys)
            player.QuestComp.DungeonInfoList.Put(new() { QuestType = QuestType.DailyDungeon, AreaId = area, StartTime = today, EndTime = tomorrow });
    }
}
