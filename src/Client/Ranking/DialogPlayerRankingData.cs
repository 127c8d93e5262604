using Game.Character;
using Game.UI;

namespace Game.Ranking;

/// <summary>A player's ranking card: rank, trophies, league and defence team.</summary>
public sealed partial class DialogPlayerRankingData : DialogBehaviour
{
    protected override void Init() => closeBtn.OnClickExt(CloseDialog, UiSound.Cancel);

    /// <param name="playerInfo">Null for the current player if the ranking has no entry for them. The card then shows their attack team.</param>
    public void Set(OtherPlayerInfo? playerInfo, bool isSelf)
    {
        var own = RankingUtility.GetOwnCard();
        var shown = playerInfo ?? own;
        icon.Setup(isSelf ? own.Icon : shown.Icon);
        nameText.Text = shown.ShownName;
        leagueText.Text = RankingUtility.GetLeagueLine(shown.Trophy);
        RankingUtility.LoadLeagueIcon(shown.Trophy, leagueIcon);
        rankText.Text = RankingUtility.FormatNumber(playerInfo?.PvpRanking);
        pointText.Text = RankingUtility.FormatNumber(playerInfo?.Trophy);

        var team = playerInfo is null ? Player.CharaComp.GetTeam(Player.BaseComp.PvpDeckId) : playerInfo.DefenseTeam ?? new();
        int power = team.GetPower(Player.Tables.Core);
        teamName.Text = Localize(playerInfo is null ? "Label_team_attack" : "Label_ranking_defence_team");
        powerText.Text = power > 0 ? $"{power}" : RankingUtility.Unknown;
        defenseTeam.Setup([.. team.Charas.Zip(team.Equipments).Where(place => place.First is not null).OrderBy(place => place.First!.MasterId)]);
    }
}
