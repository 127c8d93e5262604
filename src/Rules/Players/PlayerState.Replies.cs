using Google.Protobuf;
using Msg;

namespace Game.Players;

/// <summary>Reads and writes the player's data that replies and pushes contain in fields of their own, outside the change set.</summary>
public sealed partial class PlayerState
{
    /// <summary>Applies everything that a reply or push says about the player.</summary>
    public PlayerChangeKinds Apply(IMessage message)
    {
        // A refusal contains nothing but its change set.
        var news = message is IReply { Rcode: not Result.Ok } ? PlayerChangeKinds.None : OnHandleMsg(message);
        // The change set is applied last: when a reply is sent again, only its change set is up to date.
        if (message is not IChangeReply { ResultSet: { } changes }) return news;
        UpdateResultSet(changes);
        return changes.Mails.Count > 0 ? news | PlayerChangeKinds.Mail : news;
    }

    PlayerChangeKinds OnHandleMsg(IMessage message)
    {
        switch (message)
        {
            case LoginReply login:
                Clock.Set(login.ServerTime);
                return OnPlayerLogin(login.LoginData) | HandleSyncData(login.SyncData);
            case GetSyncDataReply sync:
                Clock.Set(sync.ServerTime);
                return HandleSyncData(sync.SyncData);
            case SetServerTimeReply time: Clock.Set(time.ServerTime); break;
            case OnServerDataUpdatedTask push:
                foreach (var gacha in push.OpGachaList) OpDataComp.OpGachaList.Put(gacha);
                foreach (var shop in push.OpShopList) OpDataComp.OpShopList.Put(shop);
                foreach (var dungeon in push.DungeonInfoList) QuestComp.DungeonInfoList.Put(dungeon);
                break;
            case UpdateChannelChatMessagesTask push:
                SocialComp.UpdateChats(push.ChatList);
                return push.ChatList.Count > 0 ? PlayerChangeKinds.Chat : PlayerChangeKinds.None;
            case BoardcastNewChatTask { Chat: { } line }:
                SocialComp.AddNewChat(line);
                return PlayerChangeKinds.Chat;

            case ChangeNameReply reply: BaseComp.Name = reply.Name; break;
            case SetIconReply reply:
                BaseComp.Icon = reply.Icon;
                return PlayerChangeKinds.Icon;
            case SetChatChannelReply reply: BaseComp.ChatChannel = reply.ChatChannel; break;
            case OnTimeResetTriggeredReply { Data: { } next }: SetResetTimes(next); break;
            case CollectResourceReply reply: BaseComp.UpdateResource(reply.Resource, reply.UpdatedNum); break;
            case SetDeckReply reply: BaseComp.SpDeckData = reply.SpDeckData; break;
            case ExtendDeckReply { DeckRef: { } decks }:
                BaseComp.SpDeckData = decks.SpDeckData;
                BaseComp.ExtendDeckNum = decks.ExtendDeckNum;
                break;
            case LevelUpEquipmentReply reply:
                foreach (int id in reply.UsedEquipmentIds) CharaComp.EquipmentList.Put(new() { Id = id });
                break;
            case EndQuestBattleReply reply: Apply(reply.Achievement, reply.DungeonRecord); break;
            case QuickPassQuestBattleReply reply: Apply(null, reply.DungeonRecord); break;
            case SendCheatCodeReply reply:
                Apply(reply.Achievement, null);
                if (reply.StartOnTime is { } start) BaseComp.StartOnTime = start.Value;
                break;
            case GetDailyMissionPointReply reply: MissionComp.UpdateDailyMissionRecordPoint(reply.MissionType); break;
            case GetDailyMissionBonusReply reply: MissionComp.UpdateDailyMissionRecordBonus(reply.Id); break;
            case TakeMailsReply reply:
                foreach (int id in reply.TakenMails) OpDataComp.GetMail(id)?.TakenTime = reply.TakenTime;
                break;
            case SetMailsProtectedReply reply:
                foreach (int id in reply.CheckedList) OpDataComp.GetMail(id)?.Protected = 1;
                foreach (int id in reply.UncheckedList) OpDataComp.GetMail(id)?.Protected = 0;
                break;
            case DeleteMailsReply reply:
                foreach (int id in reply.DeletedMails) OpDataComp.MailListEx.Put(new() { Id = id });
                break;
        }
        return PlayerChangeKinds.None;
    }

    PlayerChangeKinds OnPlayerLogin(PlayerLoginData? snapshot)
    {
        if (snapshot == null) return PlayerChangeKinds.None;
        Load(snapshot);
        return (snapshot.MailList.Count > 0 ? PlayerChangeKinds.Mail : PlayerChangeKinds.None)
            | (snapshot.ChatList.Count > 0 ? PlayerChangeKinds.Chat : PlayerChangeKinds.None);
    }

    PlayerChangeKinds HandleSyncData(PlayerSyncData? sync)
    {
        if (sync == null) return PlayerChangeKinds.None;
        UpdateResultSet(new CommonResultSet { Resources = sync.Resources, Trophy = sync.Trophy, Profile = sync.Profile, Mails = { sync.MailList } });
        foreach (var line in sync.PvpLogList) PvpComp.UpdatePvpLog(line);
        bool current = (sync.CoreMasterChecksum, sync.GachaMasterChecksum, sync.ShopMasterChecksum)
            == (Tables.Core.CheckSum, Tables.Gacha.CheckSum, Tables.Shop.CheckSum);
        return PlayerChangeKinds.Sync | (current ? PlayerChangeKinds.None : PlayerChangeKinds.Tables)
            | (sync.MailList.Count > 0 ? PlayerChangeKinds.Mail : PlayerChangeKinds.None);
    }

    void Apply(QuestAchievement? achievement, DungeonRecord? record)
    {
        if (achievement != null) QuestComp.QuestAchievementList.Put(achievement);
        if (record != null) QuestComp.DungeonRecordList.Put(record);
    }

    /// <summary>
    /// Lists all purchases again, because a client may delete them all at the daily reset, although those of the week and of the month still count.
    /// </summary>
    void ListAllPurchases(CommonResultSet changes)
    {
        changes.ResourceShopPurchaseRecords.Clear();
        changes.ResourceShopPurchaseRecords.Add(ItemComp.ShopPurchaseRecordList);
    }

    /// <summary>Takes all changes and writes them into a reply. A client that applies it has the same state again.</summary>
    /// <param name="reply">Null if the player has not sent a request: all changes are then sent as pushes.</param>
    public PlayerChanges TakeChanges(IReply? reply)
    {
        var changes = TakeChanges();
        var achievement = changes.Achievements.FirstOrDefault();
        var dungeon = changes.DungeonRecords.FirstOrDefault();
        switch (reply)
        {
            case GetSyncDataReply { SyncData: { } sync }:
                // These values may have changed since the reply was written: some work follows each request, such as visits in the arena.
                sync.Resources = BaseComp.ToResourcesData();
                sync.Trophy = new() { Value = BaseComp.Trophy };
                sync.MailList.Add(changes.ResultSet.Mails);
                sync.PvpLogList.Add(changes.PvpLogs);
                changes.ResultSet.Mails.Clear();
                changes.ResultSet.PvpLog = null;
                changes.PvpLogs.Clear();
                break;
            case ChangeNameReply r: r.Name = BaseComp.Name; break;
            case SetIconReply r: r.Icon = BaseComp.Icon; break;
            case SetChatChannelReply r: r.ChatChannel = BaseComp.ChatChannel; break;
            case OnTimeResetTriggeredReply r:
                r.Data = GetResetTimes();
                ListAllPurchases(changes.ResultSet);
                break;
            case CollectResourceReply r: r.UpdatedNum = BaseComp.GetResource(r.Resource); break;
            case SetDeckReply r: r.SpDeckData = BaseComp.SpDeckData; break;
            case ExtendDeckReply r: r.DeckRef = new() { SpDeckData = BaseComp.SpDeckData, ExtendDeckNum = BaseComp.ExtendDeckNum }; break;
            case EndQuestBattleReply r:
                r.Achievement = achievement;
                r.DungeonRecord = dungeon;
                break;
            case QuickPassQuestBattleReply r: r.DungeonRecord = dungeon; break;
            case SetMailsProtectedReply r: LeaveOut([.. r.CheckedList, .. r.UncheckedList]); break;
            case DeleteMailsReply r: LeaveOut(r.DeletedMails); break;
            case SendCheatCodeReply r:
                r.Achievement = achievement;
                r.StartOnTime = new() { Value = BaseComp.StartOnTime };
                // No push has a field for a dungeon's record, so a reply that has one is sent without a request.
                if (dungeon != null) changes.Pushes.Add(new QuickPassQuestBattleReply { DungeonRecord = dungeon });
                break;
        }
        // A change set has room for only one line of the arena's log.
        foreach (var line in changes.PvpLogs.Skip(1)) changes.Pushes.Add(new UpdatePrevPvpBattleResultTask { ResultSet = new() { PvpLog = line } });
        if (reply is IChangeReply changing) changing.ResultSet = changes.ResultSet;
        // If the reply has no change set, the changes are sent in the only push that has one.
        else if (changes.ResultSet.CalculateSize() > 0) changes.Pushes.Add(new UpdatePrevPvpBattleResultTask { ResultSet = changes.ResultSet });
        return changes;

        // The reply itself says what has become of these letters. A new one can arrive with it.
        void LeaveOut(ICollection<int> letters)
        {
            var mails = changes.ResultSet.Mails;
            foreach (var known in mails.Where(mail => letters.Contains(mail.Id)).ToList()) mails.Remove(known);
        }
    }
}
