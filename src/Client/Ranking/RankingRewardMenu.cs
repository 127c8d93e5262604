namespace Game.Ranking;

/// <summary>Shows the rewards of the ranking, and the league for which the player would be rewarded now.</summary>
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
    }
}
