using Game.Players;
using Msg;

namespace Game.Server;

/// <summary>
/// Handles the requests about letters, and sends the automatic ones: one a day, those of the first week, and those for achievements.
/// </summary>
sealed class MailRequests : IFeature
{
    /// <summary>The days of play for which an expired letter is still kept.</summary>
    const int HiddenDays = 21;

    public static void Register(Requests requests, World world)
    {
        requests.On<TakeMailsCmd, TakeMailsReply>(Take);
        requests.On<SetMailsProtectedCmd, SetMailsProtectedReply>(Protect);
        requests.On<DeleteMailsCmd, DeleteMailsReply>(Delete);
        requests.OnCatchUp(CatchUp);
        requests.AfterEach(SendAchievementLetters);
    }

    static TakeMailsReply Take(TakeMailsCmd cmd, Member me)
    {
        var player = me.State;
        var reply = new TakeMailsReply { TakenTime = player.CurrentServerTime };
        foreach (int id in cmd.Mails)
        {
            if (player.OpDataComp.CheckTake(id) != Result.Ok) continue;
            var letter = player.OpDataComp.GetMail(id)!;
            letter.TakenTime = reply.TakenTime;
            player.GiveBeyondLimit(letter.GetAttachments());
            if (me.Hidden.Thanks.Remove(id)) player.Profile.TakeAchievementCount++;
            reply.TakenMails.Add(id);
        }
        return reply;
    }

    static SetMailsProtectedReply Protect(SetMailsProtectedCmd cmd, PlayerState player)
    {
        foreach (int id in cmd.CheckedList) player.OpDataComp.GetMail(id)!.Protected = 1;
        foreach (int id in cmd.UncheckedList) player.OpDataComp.GetMail(id)!.Protected = 0;
        return new() { CheckedList = { cmd.CheckedList }, UncheckedList = { cmd.UncheckedList } };
    }

    static DeleteMailsReply Delete(DeleteMailsCmd cmd, PlayerState player)
    {
        player.RemoveLetters(cmd.Mails);
        return new() { DeletedMails = { cmd.Mails } };
    }

    static void CatchUp(Member me, PeriodicResets due)
    {
        DeleteExpired(me);
        if (due.HasFlag(PeriodicResets.Daily)) Greet(me, me.Hidden.GreetedDays++);
        SendAchievementLetters(me);
    }

    /// <summary>
    /// Deletes expired letters, which the player's game already hides. This happens only after further days of play: if the machine's date was ahead,
    /// the letter becomes valid again when the date is right.
    /// </summary>
    static void DeleteExpired(Member me)
    {
        var box = me.State.OpDataComp;
        var (hidden, today) = (me.Hidden.ExpiredLetters, me.Hidden.GreetedDays);
        int[] expired = [.. box.MailListEx.Where(letter => !box.IsValid(letter)).Select(letter => letter.Id)];
        foreach (int id in hidden.Keys.Except(expired).ToList()) hidden.Remove(id);
        foreach (int id in expired) hidden.TryAdd(id, today);
        me.State.RemoveLetters(expired.Where(id => today - hidden[id] >= HiddenDays));
    }

    /// <param name="daysBefore">The number of earlier days on which the player was online.</param>
    static void Greet(Member me, int daysBefore)
    {
        var tables = me.State.Tables.Loginbonus;
        foreach (var bonus in tables.DLoginbonus.Records.Values.Where(bonus => bonus.Valid == 1))
        {
            var days = tables.DLoginbonusItem.Records.Values.Where(day => day.ItemGroupId == bonus.ItemGroupId).ToArray();
            int today = daysBefore % days.Length;
            Send(bonus.TitleTextId, bonus.DescriptionTextId, days[today].Rewards, today, days.Length);
        }
        foreach (var bonus in tables.ELoginbonus.Records.Values.Where(bonus => bonus.Valid == 1))
        {
            var days = tables.ELoginbonusItem.Records.Values.Where(day => day.ItemGroupId == bonus.ItemGroupId).Take(bonus.RunningDays).ToArray();
            if (daysBefore < days.Length) Send(bonus.TitleTextId, bonus.DescriptionTextId, days[daysBefore].Rewards, daysBefore, days.Length);
        }

        void Send(string titleId, string textId, IEnumerable<ObjData> gifts, int day, int days) =>
            me.SendLetter(titleId, textId, gifts).SubSubject = me.State.GetText("Letter_day_number", day + 1, days);
    }

    /// <summary>Sends the letter of each achievement whose counter has been reached, once.</summary>
    static void SendAchievementLetters(Member me)
    {
        var player = me.State;
        var tables = player.Tables.Core;
        foreach (var goal in tables.AchievementEx.Records.Values)
        {
            long count = Convert.ToInt64(ProfileData.Descriptor.FindFieldByName(goal.Type)?.Accessor.GetValue(player.Profile));
            if (count < goal.Value || me.Hidden.ThankedAchievements.Contains(goal.Id)) continue;
            me.Hidden.ThankedAchievements.Add(goal.Id);
            me.Hidden.Thanks.Add(me.SendLetter(goal.Title, goal.Description, tables.MissionLoot[goal.Id].Rewards, goal.Value).Id);
        }
    }
}
