namespace Game.Ranking;

/// <summary>Shows the league for which the player would be rewarded now, with its weekly prize and that of the next league.</summary>
public sealed partial class RankingRewardMenu : MenuUIBase
{
    protected override void OnUiAwake() => infoBtn.OnClickExt(() => TipPopup.Instance.Set(infoBtn.Node, Localize(Words.RankingRewardsInfo)), UiSound.Select);

    public void Set(RankingCaetory category, OtherPlayerInfo? ownEntry)
    {
        int trophy = Player.BaseComp.Trophy;
        myRank.Set(category, ownEntry, isSelf: true, MenuMgr);
        RankingUtility.LoadLeagueIcon(trophy, leagueIcon);
        leagueIcon.Node.DoPop(from: .5f, .45);
        leagueName.Text = RankingUtility.GetLeagueString(trophy);
        int league = RankingUtility.GetLeague(trophy);
        ownPrize.Node.Active = ShowPrize(ownPrize, league);
        next.Active = ShowPrize(nextPrize, league + 1);
    }

    /// <summary>Shows the prize of a league, and returns whether it has one.</summary>
    static bool ShowPrize(RankingReward row, int league)
    {
        var tables = Player.Tables.Core;
        if (tables.RankingRewards.Records.Values.FirstOrDefault(prize => prize.League == league) is not { } prize) return false;
        int from = tables.PvpLeague.Find(league - 1)?.RequiredTrophy ?? 0, end = tables.PvpLeague.Find(league)?.RequiredTrophy ?? -1;
        row.Set(from, end < 0 ? null : end - 1, prize.Rewards);
        return true;
    }
}
