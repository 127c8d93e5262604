/*
 * Checks the letters a player receives: which come, how long they stay, and what taking,
 * protecting or deleting them does. Most tests go through Play, whose State is the player's side,
 * and move its clock with Time.Advance instead of waiting. Letter ids carry the expectations: a
 * new player starts with letters 1 and 2, the daily and the welcome one, so letters added by cheat
 * begin at 3.
 */
using Msg;

namespace Game.Server.Tests;

public class MailTests
{
    static MailDataEx[] Letters(Play play) => [.. play.State.OpDataComp.MailListEx];

    [Fact]
    public async Task Forty_days_of_play_bring_the_letters_of_the_tables_whatever_days_lie_between()
    {
        await using var play = await Play.Start();
        var daily = Play.Tables.Loginbonus.DLoginbonusItem.Records.Values.ToArray();
        var welcome = Play.Tables.Loginbonus.ELoginbonusItem.Records.Values.ToArray();
        int seen = 0;
        for (int day = 0; day < 40; day++)
        {
            // Ids rise with arrival, so letters above the last seen id are those of this day.
            var today = Letters(play).Where(letter => letter.Id > seen).ToArray();
            // Day 6 still brings two letters; from day 7 on there is one. The daily table starts
            // again after 28 entries, so day 28 expects entry 0. The index counts days played, so
            // two missed days skip no entry.
            IReadOnlyList<ObjData>[] expected = day < 7 ? [daily[day].Rewards, welcome[day].Rewards] : [daily[day % 28].Rewards];
            Assert.Equal(expected, today.Select(letter => (IReadOnlyList<ObjData>)letter.GetAttachments()));
            seen = today[^1].Id;

            // The player stays online overnight, or stays away for two days and then logs in twice.
            play.Time.Advance(TimeSpan.FromDays(day % 2 == 0 ? 1 : 3));
            if (day % 2 == 1) play.StartClient();
            play.Send(new GetSyncDataCmd());
            if (day % 2 == 1) play.StartClient();
        }
        // Expired letters are still kept for three weeks of play.
        Assert.DoesNotContain(Letters(play), letter => letter.Id == 1);
        // The clock has moved 80 days by now: 20 steps of one day and 20 of three.
        Assert.Contains(Letters(play), letter => !play.State.OpDataComp.IsValid(letter));
    }

    [Fact]
    public async Task A_reached_counter_is_thanked_once_with_its_reply_in_the_language_of_the_last_log_in()
    {
        await using var play = await Play.Start(dev: true);
        play.Cheat(CheatCodeType.AddGem, 1_000_000);
        foreach (int material in Play.Tables.Core.ItemMaterial.Records.Keys) play.Cheat(CheatCodeType.AddItem, (int)AddObjType.Material, material, 9999);
        using var client = new RawConnection(play.Access);
        var buildings = client.Ask(new LoginCmd { Zovid = 7, DeviceId = 11, AccessToken = play.Access.Secrets.AccessToken, AppLanguage = AppLanguageType.Ja })
            .LoginData.BuildingList;
        List<(int Upgrades, string Subject)> thanks = [];
        List<int> letters = [];
        // The list from the log in is walked nine times. An upgrade that is refused has no
        // ResultSet and is skipped, so buildings with different limits can share the loop.
        foreach (var building in Enumerable.Repeat(buildings, 9).SelectMany(all => all))
        {
            var cmd = new UpgradeBuildingCmd { BuildingId = building.Id, MasterId = building.MasterId, UsingQuickSkip = true };
            if (client.Ask(cmd).ResultSet is not { } changes) continue;
            thanks.AddRange(changes.Mails.Select(letter => (changes.Profile.BuildingUpgradeCount, letter.Subject)));
            letters.AddRange(changes.Mails.Select(letter => letter.Id));
        }
        Assert.Equal((10, ServerTexts.Find("Thanks_2_title", AppLanguageType.Ja)), thanks[0]);
        Assert.Distinct(thanks);
        // A letter must arrive in the reply of the very upgrade that reaches a goal, so the count
        // in that reply has to be a goal's value.
        Assert.All(thanks, thank => Assert.Contains(Play.Tables.Core.AchievementEx.Records.Values, goal => goal.Value == thank.Upgrades));
        // Letter 1 is taken along but is no thank-you, so it must not raise the count.
        Assert.Equal(letters.Count, client.Ask(new TakeMailsCmd { Mails = { 1, letters } }).ResultSet.Profile.TakeAchievementCount);
    }

    [Fact]
    public async Task A_gift_is_given_once_and_in_full_also_when_the_server_is_killed_before_its_reply_is_read()
    {
        await using var play = await Play.Start(dev: true);
        int mana = play.State.BaseComp.Mana, gift = play.State.BaseComp.ManaMaxNum;
        // Each of the two gifts is as large as the whole mana limit, so a payment cut off at the
        // limit would show in the final sum.
        play.Cheat(CheatCodeType.AddJunkMails, 2, (int)ObjType.Mana, 0, gift);
        // 99 does not exist and 3 is named twice; the reply must list 3 and 4 once each.
        var cmd = new TakeMailsCmd { Mails = { 3, 99, 4, 3 } };
        play.SendAndLoseReply(cmd);
        await play.KillServer();
        play.Connect();
        Assert.Equal([3, 4], play.Send(cmd).TakenMails);
        Assert.Equal(Result.MailIsAlreayTaken, play.Send(cmd).Rcode);
        Assert.Equal(mana + 2 * gift, play.State.BaseComp.Mana);
    }

    [Fact]
    public async Task A_full_box_makes_room_without_losing_a_gift_or_a_protected_letter()
    {
        await using var play = await Play.Start(dev: true);
        play.Cheat(CheatCodeType.AddJunkMails, 500);
        play.Send(new TakeMailsCmd { Mails = { 2 } });
        play.Send(new SetMailsProtectedCmd { CheckedList = { 3, 4 } });
        play.Send(new SetMailsProtectedCmd { UncheckedList = { 4 } });
        play.Time.Advance(TimeSpan.FromDays(32));
        play.StartClient();
        // Letter 2 was taken and 4 lost its protection, so both are gone. Letters 1 and 3 stay,
        // and Range(5, 98) gives 5 to 102, which makes 100 in all.
        Assert.Equal([1, 3, .. Enumerable.Range(5, 98)], Letters(play).Select(letter => letter.Id));
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task The_id_of_a_deleted_letter_never_returns(bool isSavedWithoutCounters)
    {
        await using var play = await Play.Start(dev: true);
        if (isSavedWithoutCounters) play.Tamper($"DELETE FROM pieces WHERE kind = '{nameof(HiddenData)}'");
        play.StartClient();
        play.Send(new DeleteMailsCmd { Mails = { 1, 2 } });
        await play.KillServer();
        play.StartClient();
        play.Cheat(CheatCodeType.AddJunkMails, 1);
        // The box was empty before this letter came. An id worked out from the letters present
        // would be 1 again; 3 proves that the last id outlives both the letters and the killed
        // server.
        Assert.Equal(3, Assert.Single(Letters(play)).Id);
    }
}
