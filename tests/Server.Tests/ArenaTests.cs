using Game.InGame.Battle;
using Game.Players;
using Msg;
using BattleResult = Msg.BattleResult;

namespace Game.Server.Tests;

public class ArenaTests
{
    [Fact]
    public async Task An_opponent_near_ones_own_strength_stays_until_another_is_paid_for()
    {
        await using var play = await Play.Start();
        var me = play.State;
        var found = play.Ask(new GetPvpTargetCmd());
        int own = me.Chara.GetTeam(me.Chara.GetDeck(me.Base.PvpDeckId)!).GetPower(me.Tables.Core), other = found.TargetInfo.DefenseTeam.GetPower(me.Tables.Core);
        Assert.InRange(other, own * 0.6, own * 1.6);
        Assert.NotEqual("", found.TargetInfo.Name);
        Assert.Equal(found.TargetInfo, play.Ask(new GetPvpTargetCmd()).TargetInfo);

        var (rice, price) = (me.Base.Rice, me.Pvp.RollCost);
        Assert.NotEqual(found.TargetInfo.Zovid, play.Ask(new GetPvpTargetCmd { RollNewTarget = true }).TargetInfo.Zovid);
        Assert.Equal(rice - price, me.Base.Rice);
        Assert.Equal(Result.CantNotFindPvpTargetForYou, play.Ask(new StartPvpBattleCmd { TargetZovid = found.TargetInfo.Zovid, DeckId = 1 }).Rcode);
    }

    [Fact]
    public async Task A_duel_moves_trophies_and_stands_in_the_log()
    {
        await using var play = await Play.Start();
        var me = play.State;
        var (won, trophies) = (play.Duel(win: true), me.Base.Trophy);
        Assert.Equal((won.WinTrophy, won.WinTrophy), (trophies, me.Profile.MaxTrophy));
        var lost = play.Duel(win: false);
        Assert.Equal(trophies + lost.LoseTrophy, me.Base.Trophy);
        Assert.Equal([lost.TargetInfo.Zovid, won.TargetInfo.Zovid], me.Pvp.PvpLogList.Select(line => line.TargetZovid));
        Assert.Equal((2, 1, 2, 0), (me.Profile.PvpPlayCount, me.Profile.PvpWinCount, me.Base.PvpPlayCount, me.Profile.CurrentPvpWinCountInARow));
        Assert.Equal(Result.InvalidRequest, play.Ask(new EndPvpBattleCmd { TargetZovid = lost.TargetInfo.Zovid }).Rcode);
    }

    [Fact]
    public async Task Everybody_has_a_card_and_a_place_of_his_own_in_the_ranking()
    {
        await using var play = await Play.Start();
        play.Duel(win: true);
        var ranking = play.Ask(new GetPvpRanksDataCmd());
        Assert.Equal(Enumerable.Range(1, ranking.Ranks.Count), ranking.Ranks.Select(card => card.PvpRanking));
        Assert.Equal(ranking.Ranks.OrderByDescending(card => card.Trophy).Select(card => card.Trophy), ranking.Ranks.Select(card => card.Trophy));
        var own = ranking.Ranks[ranking.MyRanking - 1];
        Assert.Equal(play.State.Base.Trophy, own.Trophy);

        var cards = play.Ask(new GetOtherPlayerInfoCmd { TargetZovidList = { ranking.Ranks[0].Zovid, own.Zovid, ranking.Ranks[0].Zovid, -1 } }).TargetPlayerInfoList;
        Assert.Equal([1, ranking.MyRanking, 1], cards.Select(card => card.PvpRanking));
        Assert.All(cards, card => Assert.True(card.DefenseTeam.GetPower(play.State.Tables.Core) > 0 && card.Profile != null));
    }
}
