using Game.Utility;
using Msg;

namespace Game.Server.Tests;

/// <summary>The server uses the date of the player's own machine, which may be wrong for a while.</summary>
public class DateTests
{
    const int FreeBanner = 3, RiceSong = 21, DaysAhead = 365;

    static readonly CollectResourceCmd harvest = new() { Resource = ResourceType.Rice };
    static readonly RequestGachaCmd freeDraw = new() { MasterId = FreeBanner, CostType = GachaCostType.Free };
    static readonly UpgradeBuildingCmd castle = new() { BuildingId = Players.CityComponent.BaseId };

    /// <summary>The player begins and does things at a date that is a year ahead. Then the date is corrected, with or without a restart.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public async Task A_garden_lives_on_after_a_session_at_a_date_a_year_ahead(bool startsAnew)
    {
        await using var play = await Play.Start(dev: true);
        play.Time.DateError = TimeSpan.FromDays(DaysAhead);
        play.StartClient();
        play.Tell(new ResetAccountCmd());
        play.StartClient();
        play.Cheat(CheatCodeType.AddItem, (int)AddObjType.GeneralItem, RiceSong, 1);
        Assert.Equal(Result.Ok, play.Ask(harvest).Rcode);
        Assert.Equal(Result.Ok, play.Ask(freeDraw).Rcode);
        Assert.Equal(Result.Ok, play.Ask(castle).Rcode);
        Assert.Equal(Result.Ok, play.Ask(new UseGeneralItemCmd { ItemId = RiceSong, ItemNum = 1 }).Rcode);
        Assert.True(play.WinQuest(201));
        play.FightDuel(seed: 1);

        play.Time.DateError = default;
        if (startsAnew) await play.RestartServer();
        else Assert.Equal(Result.ClientDisconnected, play.Tell(new GetSyncDataCmd()).Rcode);
        play.StartClient();
        Assert.Contains($"{DaysAhead} days 00:00 ahead", await play.Log.Next("was here at a date"));
        var me = play.State;
        Assert.Equal(1, me.MissionComp.CurrentSevenDaysMissionDay);
        Assert.InRange(me.BoostItemEffectList.Single().EndTime - me.CurrentServerTime, 1, DateTimeEx.OneDayMilliseconds);
        var (stamina, letters, defences) = (me.QuestComp.QuestStamina, me.OpDataComp.MailListEx.Count(), me.PvpComp.PvpLogList.Count());

        play.Time.Advance(TimeSpan.FromDays(1));
        play.StartClient();
        me = play.State;
        Assert.NotEqual(0, play.Ask(harvest).CollectedNum);
        Assert.Equal(Result.Ok, play.Ask(freeDraw).Rcode);
        Assert.Equal(2, me.CityComp.GetCurrentBaseLevel());
        Assert.True(me.QuestComp.QuestStamina > stamina);
        Assert.True(me.OpDataComp.MailListEx.Count() > letters);
        Assert.True(me.PvpComp.PvpLogList.Count() > defences);
        Assert.All(me.OpDataComp.MailListEx, letter => Assert.InRange(letter.SendTime, 1, me.CurrentServerTime));
    }

    [Fact]
    public async Task Letters_that_ran_out_at_a_wrong_date_are_back_when_it_is_right()
    {
        await using var play = await Play.Start();
        TakeMailsCmd take = new() { Mails = { 1, 2 } };
        play.Time.DateError = TimeSpan.FromDays(31);
        play.StartClient();
        Assert.Equal(Result.MailIsExpired, play.Ask(take).Rcode);
        play.Time.DateError = default;
        play.StartClient();
        Assert.Equal(take.Mails, play.Ask(take).TakenMails);
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task A_draw_whose_reply_was_lost_is_paid_once_although_the_date_jumps(bool serverDies)
    {
        await using var play = await Play.Start(dev: true);
        var gift = new SendCheatCodeCmd { Type = CheatCodeType.AddGem, Param1 = 1 };
        int gems = play.State.BaseComp.Gems;
        play.AskInVain(gift);
        play.Time.DateError = TimeSpan.FromDays(1);
        if (serverDies) await play.KillServer();
        play.Connect();
        Assert.Equal(Result.Ok, play.Tell(gift).Rcode);
        Assert.Equal(gems + 1, play.State.BaseComp.Gems);
    }
}
