using Google.Protobuf;
using Msg;

namespace Game.Players;

/// <summary>What replies and pushes tell of the player in fields of their own: here it is read, and here it is written.</summary>
public sealed partial class PlayerState
{
    /// <summary>Takes over all that a reply or push says of the player.</summary>
    public PlayerNews Apply(IMessage message)
    {
        // Of a refusal only the change set counts.
        var news = message is IReply { Rcode: not Result.Ok } ? PlayerNews.None : ApplyOwnFields(message);
        // It comes last: a repeated reply is as it was, but its change set is up to date.
        if (message is not IChangeReply { ResultSet: { } changes }) return news;
        Apply(changes);
        return changes.Mails.Count > 0 ? news | PlayerNews.Mail : news;
    }

    PlayerNews ApplyOwnFields(IMessage message)
    {
        switch (message)
        {
            case LoginReply login:
                Clock.Set(login.ServerTime);
                return Apply(login.LoginData) | Apply(login.SyncData);
            case GetSyncDataReply sync:
                Clock.Set(sync.ServerTime);
                return Apply(sync.SyncData);
            case SetServerTimeReply time: Clock.Set(time.ServerTime); break;
            case OnServerDataUpdatedTask push:
                foreach (var gacha in push.OpGachaList) OpData.OpGachaList.Put(gacha);
                foreach (var shop in push.OpShopList) OpData.OpShopList.Put(shop);
                foreach (var dungeon in push.DungeonInfoList) Quest.DungeonInfoList.Put(dungeon);
                break;
            case UpdateChannelChatMessagesTask push:
                Social.ChatDataList = [.. push.ChatList];
                return push.ChatList.Count > 0 ? PlayerNews.Chat : PlayerNews.None;
            case BoardcastNewChatTask { Chat: { } line }:
                Social.Add(line);
                return PlayerNews.Chat;

            case ChangeNameReply reply: Base.Name = reply.Name; break;
            case SetIconReply reply:
                Base.Icon = reply.Icon;
                return PlayerNews.Icon;
            case SetChatChannelReply reply: Base.ChatChannel = reply.ChatChannel; break;
            case OnTimeResetTriggeredReply { Data: { } next }: SetResetTimes(next); break;
            case CollectResourceReply reply: Base.SetResource(reply.Resource, reply.UpdatedNum); break;
            case SetDeckReply reply: Base.SpDeckData = reply.SpDeckData; break;
            case ExtendDeckReply { DeckRef: { } decks }:
                Base.SpDeckData = decks.SpDeckData;
                Base.ExtendDeckNum = decks.ExtendDeckNum;
                break;
            case LevelUpEquipmentReply reply:
                foreach (int id in reply.UsedEquipmentIds) Chara.EquipmentList.Put(new() { Id = id });
                break;
            case EndQuestBattleReply reply: Apply(reply.Achievement, reply.DungeonRecord); break;
            case QuickPassQuestBattleReply reply: Apply(null, reply.DungeonRecord); break;
            case SendCheatCodeReply reply:
                Apply(reply.Achievement, null);
                if (reply.StartOnTime is { } start) Base.StartOnTime = start.Value;
                break;
            case GetDailyMissionPointReply reply: Mission.SetPointTaken(reply.MissionType); break;
            case GetDailyMissionBonusReply reply: Mission.SetBonusTaken(reply.Id); break;
            case TakeMailsReply reply:
                foreach (int id in reply.TakenMails) OpData.GetMail(id)?.TakenTime = reply.TakenTime;
                break;
            case SetMailsProtectedReply reply:
                foreach (int id in reply.CheckedList) OpData.GetMail(id)?.Protected = 1;
                foreach (int id in reply.UncheckedList) OpData.GetMail(id)?.Protected = 0;
                break;
            case DeleteMailsReply reply:
                foreach (int id in reply.DeletedMails) OpData.MailListEx.Put(new() { Id = id });
                break;
        }
        return PlayerNews.None;
    }

    PlayerNews Apply(PlayerLoginData? snapshot)
    {
        if (snapshot == null) return PlayerNews.None;
        Load(snapshot);
        return (snapshot.MailList.Count > 0 ? PlayerNews.Mail : PlayerNews.None) | (snapshot.ChatList.Count > 0 ? PlayerNews.Chat : PlayerNews.None);
    }

    PlayerNews Apply(PlayerSyncData? sync)
    {
        if (sync == null) return PlayerNews.None;
        Apply(new CommonResultSet { Resources = sync.Resources, Trophy = sync.Trophy, Profile = sync.Profile, Mails = { sync.MailList } });
        foreach (var line in sync.PvpLogList) Pvp.Add(line);
        bool current = (sync.CoreMasterChecksum, sync.GachaMasterChecksum, sync.ShopMasterChecksum)
            == (Tables.Core.CheckSum, Tables.Gacha.CheckSum, Tables.Shop.CheckSum);
        return PlayerNews.Sync | (current ? PlayerNews.None : PlayerNews.Tables) | (sync.MailList.Count > 0 ? PlayerNews.Mail : PlayerNews.None);
    }

    void Apply(QuestAchievement? achievement, DungeonRecord? record)
    {
        if (achievement != null) Quest.QuestAchievementList.Put(achievement);
        if (record != null) Quest.DungeonRecordList.Put(record);
    }

    /// <summary>Takes everything that changed, and tells it in a reply: whoever applies that holds the same state again.</summary>
    public PlayerChanges TakeChanges(IReply reply)
    {
        var changes = TakeChanges();
        var achievement = changes.Achievements.FirstOrDefault();
        var dungeon = changes.DungeonRecords.FirstOrDefault();
        switch (reply)
        {
            case ChangeNameReply r: r.Name = Base.Name; break;
            case SetIconReply r: r.Icon = Base.Icon; break;
            case SetChatChannelReply r: r.ChatChannel = Base.ChatChannel; break;
            case OnTimeResetTriggeredReply r: r.Data = GetResetTimes(); break;
            case CollectResourceReply r: r.UpdatedNum = Base.GetResource(r.Resource); break;
            case SetDeckReply r: r.SpDeckData = Base.SpDeckData; break;
            case ExtendDeckReply r: r.DeckRef = new() { SpDeckData = Base.SpDeckData, ExtendDeckNum = Base.ExtendDeckNum }; break;
            case EndQuestBattleReply r:
                r.Achievement = achievement;
                r.DungeonRecord = dungeon;
                break;
            case QuickPassQuestBattleReply r: r.DungeonRecord = dungeon; break;
            case SetMailsProtectedReply r:
                foreach (var mail in changes.ResultSet.Mails) (mail.Protected == 1 ? r.CheckedList : r.UncheckedList).Add(mail.Id);
                changes.ResultSet.Mails.Clear();
                break;
            case DeleteMailsReply r:
                foreach (var mail in changes.ResultSet.Mails) r.DeletedMails.Add(mail.Id);
                changes.ResultSet.Mails.Clear();
                break;
            case SendCheatCodeReply r:
                r.Achievement = achievement;
                r.StartOnTime = new() { Value = Base.StartOnTime };
                // No push has room for a dungeon's record, so a reply that has is sent unasked.
                if (dungeon != null) changes.Pushes.Add(new QuickPassQuestBattleReply { DungeonRecord = dungeon });
                break;
        }
        if (reply is IChangeReply changing) changing.ResultSet = changes.ResultSet;
        // For a reply without a change set, the one push that has one carries it.
        else if (changes.ResultSet.CalculateSize() > 0) changes.Pushes.Add(new UpdatePrevPvpBattleResultTask { ResultSet = changes.ResultSet });
        return changes;
    }
}
