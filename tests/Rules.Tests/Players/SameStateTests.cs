/*
 * Checks with random changes that a client and a stored copy of a player stay equal to the
 * server's. A step picks one of the ways, changes the server's player and either undoes this or
 * takes the changes. Taken changes go two ways: as pushes and a reply to the client, and as rows
 * to a dictionary that plays the disk. After each such step the client, and a player loaded from
 * the rows, must save the same data as the server.
 */
using CsCheck;
using Game.Players;
using Google.Protobuf;
using Msg;

namespace Game.Tests.Players;

/// <summary>
/// To cover a new kind of change, add a way; the generator follows the length of the array. A way
/// gets an id from 1 to 4 and an amount from 0 to 3 and should make sense of all of them: for the
/// stars of a quest an amount of 2 gives the first two, and 0 none. Ways must keep no state of
/// their own, as samples share the array and CsCheck may run them at once.
/// </summary>
public class SameStateTests
{
    /// <summary>Ways to change a player, each with the reply that reports it. An amount of 0 takes things away where that is possible.</summary>
    static readonly (Func<IReply> Reply, Action<PlayerState, int, int> Change)[] ways =
    [
        (() => new UseGeneralItemReply(), (p, id, num) => (p.BaseComp.Rice, p.BaseComp.ManaMaxNum) = (num, id)),
        (() => new UseGeneralItemReply(), (p, id, num) => p.SetGems(num, id)),
        (() => new UseGeneralItemReply(), (p, id, num) => p.ItemComp.ObjList.Put(new() { Type = ObjType.Material, Id = id, Num = num })),
        (() => new UseGeneralItemReply(), (p, id, num) => p.BoostItemEffectList.Put(new() { EffectType = (BoostItemEffectType)id, EndTime = num })),
        (() => new ShopPurchaseItemReply(), (p, id, num) => p.ItemComp.ShopPurchaseRecordList.Put(new() { Id = id, CurNum = num })),
        (() => new CollectResourceReply { Resource = ResourceType.Iron }, (p, id, num) => p.BaseComp.Iron += num),
        (() => new UpgradeBuildingReply(),
            (p, id, num) => p.CityComp.BuildingList.Put(new() { Id = id, Category = BuildingCategoryType.Building, MasterId = num })),
        (() => new SetBuildingTaskReply(), (p, id, num) => p.CityComp.BuildingTaskList.Put(new() { Id = id, TargetNum = num })),
        (() => new TakeBuildingTaskResultReply(), (p, id, num) => p.ResearchList.Put(new() { GroupId = id, ResearchId = num })),
        (() => new LevelUpCharaReply(), (p, id, num) => p.CharaComp.CharaList.Put(new() { MasterId = id, Level = num })),
        (() => new LevelUpEquipmentReply(), (p, id, num) => p.CharaComp.EquipmentList.Put(new() { Id = id, MasterId = num, Exp = 500 * id })),
        (() => new SetDeckReply(), (p, id, num) => (p.BaseComp.PvpDeckId, p.BaseComp.QuestDeckId) = (id, num)),
        (() => new ExtendDeckReply(),
            (p, id, num) => p.CharaComp.DeckList.Put(new() { Id = p.CharaComp.MaxDeckId + ++p.BaseComp.ExtendDeckNum, Chara1 = num })),
        (() => new EndQuestBattleReply(), (p, id, num) => p.QuestComp.AddS1QuestAchievement(id, id, new(num > 0, num > 1, num > 2))),
        (() => new EndQuestBattleReply(), (p, id, num) => (p.BaseComp.S1QuestId, p.BaseComp.Exp, p.BaseComp.QuestStamina) = (id, num, id + num)),
        (() => new QuickPassQuestBattleReply(), (p, id, num) => p.QuestComp.DungeonRecordList.Put(new() { QuestId = id, ClearCount = num })),
        (() => new EndPvpBattleReply(),
            (p, id, num) => p.PvpComp.UpdatePvpLog(new() { Id = p.PvpComp.PvpLogList.Select(line => line.Id).FirstOrDefault() + 1, TrophyChange = num })),
        (() => new EndPvpBattleReply(), (p, id, num) => (p.BaseComp.Trophy, p.BaseComp.PvpPlayCount, p.Profile.PvpWinCount) = (num, id, num)),
        (() => new UseGeneralItemReply(), (p, id, num) => p.MissionComp.CountDailyMission((DailyMissionType)id, num)),
        (() => new GetDailyMissionPointReply { MissionType = DailyMissionType.PvpTimes },
            (p, id, num) => p.MissionComp.UpdateDailyMissionRecordPoint(DailyMissionType.PvpTimes)),
        (() => new GetGardenMissionRewardReply(), (p, id, num) => (p.BaseComp.GardenMissionChapter, p.BaseComp.WallLevel) = (id, num)),
        (() => new GetSevenDaysMissionRewardReply(), (p, id, num) => p.MissionComp.SevenDaysMissionTakenRecordList.Add(id)),
        (() => new RequestGachaReply(), (p, id, num) => p.GachaComp.GachaList.Put(new() { Id = num, MasterId = id, CurrentTenjouNums = num })),
        (() => new TakeMailsReply(), (p, id, num) => p.OpDataComp.MailListEx.Put(new() { Id = id, SendTime = num })),
        (() => new SetMailsProtectedReply(), (p, id, num) => p.OpDataComp.GetMail(id)?.Protected = num / 2),
        (() => new SetMailsProtectedReply(), (p, id, num) => p.OpDataComp.MailListEx.Put(new() { Id = id, SendTime = num })), // one that arrives meanwhile
        (() => new DeleteMailsReply(), (p, id, num) => p.OpDataComp.MailListEx.Put(new() { Id = id })),
        (() => new DeleteMailsReply(), (p, id, num) => p.OpDataComp.MailListEx.Put(new() { Id = id, SendTime = num })),
        (() => new FinishTutorialReply(), (p, id, num) => (p.BaseComp.TutorialId, p.BaseComp.Flags) = (id, num)),
        (() => new OnTimeResetTriggeredReply(), (p, id, num) => BeginDay(p)),
        (() => new ChangeNameReply(), (p, id, num) => p.BaseComp.Name = $"{id}{num}"),
        (() => new SetIconReply(), (p, id, num) => p.BaseComp.Icon = id),
        (() => new SetChatChannelReply(), (p, id, num) => p.BaseComp.ChatChannel = (ChatChannelType)id),
        (() => new StartPvpBattleReply(), (p, id, num) => (p.BaseComp.Rice, p.Profile.PvpPlayCount) = (id, num)), // a reply without room for changes
    ];

    static void BeginDay(PlayerState player)
    {
        // Zero makes both resets due whatever the clock shows; the weekly and monthly ones keep to
        // their own moments.
        player.BaseComp.NextEightHourlyResetTime = player.BaseComp.NextDailyResetTime = 0;
        player.Reset();
    }

    [Fact]
    public void Client_and_disk_hold_what_the_server_holds_after_any_changes()
    {
        // Both bounds are included. The small ranges are deliberate in effect: steps often meet
        // the same record, so it gets replaced, emptied and filled again within one sample.
        var step = Gen.Select(Gen.Int[0, ways.Length - 1], Gen.Int[1, 4], Gen.Int[0, 3], Gen.Int[0, 4]);
        step.List[1, 40].Sample(steps =>
        {
            PlayerState server = TestPlayer.New(), client = TestPlayer.New();
            // Holds the newest bytes for each kind and key, as a table with this primary key
            // would.
            var disk = new Dictionary<(string, long), byte[]>();
            foreach (var (way, id, num, roll) in steps)
            {
                // The clone keeps the earlier state apart, even if the saved message shares
                // objects with the player that is about to change.
                var before = server.Save().Clone();
                ways[way].Change(server, id, num);
                // One roll in five undoes the change. Client and disk are then left alone, because
                // they already hold the state to which the server returns.
                if (roll == 0)
                {
                    server.Undo();
                    Assert.Equal(before, server.Save());
                    continue;
                }
                var reply = ways[way].Reply();
                // This must come before the messages are received, so that they meet a client that
                // has cleared the old day as the server has.
                if (reply is OnTimeResetTriggeredReply) BeginDay(client); // the client notices a new day by itself
                // Fills the reply as far as it has room and returns the rest as pushes, along with
                // the rows to store. The reply must therefore be a new one for each step.
                var changes = server.TakeChanges(reply);
                // Pushes go first, then the reply. Without them the client would miss what a reply
                // such as StartPvpBattleReply cannot carry.
                changes.Pushes.ForEach(Receive);
                Receive(reply);
                foreach (var (kind, key, data) in changes.Rows)
                    if (data == null) disk.Remove((kind, key));
                    else disk[(kind, key)] = data;

                // Messages are compared by value, and the order within repeated fields counts.
                Assert.Equal(server.Save(), client.Save());
                var restarted = TestPlayer.New();
                // The rows are pieces of one PlayerLoginData: Protobuf merges messages whose bytes
                // follow each other, appending to repeated fields. Sorting by key gives these
                // records a fixed order, which a dictionary does not promise.
                restarted.Load(PlayerLoginData.Parser.ParseFrom([.. disk.OrderBy(row => row.Key).SelectMany(row => row.Value)]));
                Assert.Equal(server.Save(), restarted.Save());
            }

            // Going through bytes gives the client objects of its own. Passing the message
            // directly could share records with the server and hide a change that was never sent.
            void Receive(IMessage message) => client.Apply(message.Descriptor.Parser.ParseFrom(message.ToByteArray()));
        });
    }
}
