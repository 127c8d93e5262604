using Game.Master;
using Game.Players;
using Game.Utility;
using Msg;

namespace Game.Server;

/// <summary>
/// The player's last days of play. They limit the harm of a wrong date on this machine. While the date is behind, the latest time of these days shows how
/// late it really is. If the date returns to one of these days, the player finds it unchanged. A date that was ahead by mistake no longer counts after
/// some more days of play.
/// </summary>
static class DaysOfPlay
{
    const int DaysKept = 3;
    /// <summary>The player's presence is saved at most this often, so that most syncs need no access to the disk.</summary>
    const long PresenceInterval = DateTimeEx.OneMinuteMilliseconds;

    extension(Member me)
    {
        /// <summary>
        /// The present time, or the latest one at which the player was here if that lies ahead. Everything that must not end too early begins at this
        /// time.
        /// </summary>
        public long LatestTime => Math.Max(me.State.CurrentServerTime, me.Hidden.LastSeenTime);

        public void NotePresence()
        {
            var today = me.Hidden.Days[^1];
            long now = me.State.CurrentServerTime;
            // A date that was set back is always saved, so that FutureTimes corrects the player's times only once.
            if (now - today.LastSeenTime is >= 0 and < PresenceInterval) return;
            today.LastSeenTime = now;
            me.Hidden.LastSeenTime = Math.Max(me.Hidden.LastSeenTime, now);
        }

        /// <summary>
        /// Performs all resets that are due, and returns them. When the date returns to one of the last days, its missions and duels are restored, and the
        /// daily reset does not count. What was in chests that were earned but not opened is sent by letter.
        /// </summary>
        public PeriodicResets Reset()
        {
            var (player, hidden) = (me.State, me.Hidden);
            DailyMissionRecord[] missions = [.. player.MissionComp.DailyMissionList];
            var unopened = player.Tables.Core.DailyMissionBouns.Records.Values.Where(chest => chest.GetState(player) == MissionState.Complete).ToList();
            var due = player.Reset();
            if (!due.HasFlag(PeriodicResets.Daily) && hidden.Days.Count > 0) return due;
            if (hidden.Days.LastOrDefault() is { } before)
            {
                before.Missions.Add(missions);
                // The chests count as opened, so that they are not paid twice if the date returns to their day.
                before.Missions.Add(unopened.Select(chest => new DailyMissionRecord { OperateType = DailyMissionOperateType.GetBonus, Id = chest.Id }));
                var gifts = ObjData.Merge(unopened.SelectMany(chest => chest.GetBonus(player.Tables.Core).Rewards));
                if (gifts.Count > 0) me.SendLetter("Letter_chest_title", "Letter_chest_text", gifts);
                (before.Duels, before.DuelWins) = (hidden.DuelsToday, hidden.DuelWinsToday);
            }

            long end = player.BaseComp.NextDailyResetTime;
            if (hidden.Days.FirstOrDefault(day => day.EndTime == end) is not { } today)
            {
                hidden.Days.Add(new DayOfPlay { EndTime = end });
                while (hidden.Days.Count > DaysKept + 1) hidden.Days.RemoveAt(0);
                hidden.LastSeenTime = hidden.Days.Max(day => day.LastSeenTime);
                hidden.DuelsToday = hidden.DuelWinsToday = 0;
                return due;
            }
            hidden.Days.Remove(today);
            hidden.Days.Add(today);
            (hidden.DuelsToday, hidden.DuelWinsToday) = (today.Duels, today.DuelWins);
            foreach (var mission in today.Missions) player.MissionComp.DailyMissionList.Put(mission);
            today.Missions.Clear();
            return due & ~PeriodicResets.Daily;
        }
    }

    /// <summary>Adds the present day of a player who was saved by an earlier version. Its latest time is the last at which anything began.</summary>
    public static void TakeOver(PlayerState player, HiddenData hidden)
    {
        if (hidden.Days.Count > 0) return;
        hidden.LastSeenTime = Enumerable.Max([
            hidden.LastSeenTime, player.BaseComp.StartOnTime, player.BaseComp.LastPvpTime, player.BaseComp.QuestStaminaUpdateTime,
            .. player.CityComp.BuildingList.Select(building => Math.Max(building.ActionStartTime, building.LastCollectTime)),
            .. player.OpDataComp.MailListEx.Select(letter => Math.Max(letter.SendTime, letter.TakenTime)),
        ]);
        hidden.Days.Add(new DayOfPlay { EndTime = player.BaseComp.NextDailyResetTime, LastSeenTime = hidden.LastSeenTime });
    }
}
