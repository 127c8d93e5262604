using Game.Ranking;
using Game.Social;

namespace Game.Arena;

/// <summary>The opponents of the player's latest duels, as attacker or defender, newest first.</summary>
public sealed partial class ArenaLog : PageTransition.IPage
{
    const int MaxLines = 20;

    protected override string Title() => "Label_arena_log";

    protected override void OnEntry(object? param)
    {
        PvpLog[] duels = [.. Player.PvpComp.PvpLogList.Take(MaxLines)];
        Show([], []);
        noLog.Active = duels.Length == 0; // the log is not empty while its entries are still loading
        if (duels.Length == 0) return;
        var cmd = new GetOtherPlayerInfoCmd { TargetZovidList = { duels.Select(duel => duel.TargetZovid) }, WithDefenseTeam = true, WithProfileData = true };
        cmd.Request(DialogManager, Life.Bind<GetOtherPlayerInfoReply>(reply => Show(duels, reply.TargetPlayerInfoList)));
    }

    /// <summary>Shows the duels whose opponents are known.</summary>
    void Show(PvpLog[] duels, IReadOnlyList<OtherPlayerInfo> cards)
    {
        var rows = duels.Join(cards.DistinctBy(card => card.Zovid), duel => duel.TargetZovid, card => card.Zovid, (duel, card) => (duel, card)).ToArray();
        noLog.Active = rows.Length == 0;
        scroller.Show<ArenaLogCell>(rows.Length, ArenaLogCell.Height, (row, i) => row.Setup(rows[i].duel, rows[i].card, OnClickProfile, OnClickRanking));
        scroller.RefreshList(isUseAnimation: true);
    }

    void OnClickProfile(OtherPlayerInfo info) => MenuUIManager.CreateMenuUi<ProfileUI>(menu => menu.Setup(info));

    void OnClickRanking(OtherPlayerInfo info) => DialogManager.CreateDialog<DialogPlayerRankingData>(dialog => dialog.Set(info, isSelf: false));
}
