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
        long[] met = [.. Player.PvpComp.PvpLogList.Take(MaxLines).Select(line => line.TargetZovid)];
        Show([]);
        noLog.Active = met.Length == 0; // the log is not empty while its entries are still loading
        if (met.Length == 0) return;
        var cmd = new GetOtherPlayerInfoCmd { TargetZovidList = { met }, WithDefenseTeam = true, WithProfileData = true };
        cmd.Request(DialogManager, Life.Bind<GetOtherPlayerInfoReply>(reply =>
            Show([.. met.Select(id => reply.TargetPlayerInfoList.FirstOrDefault(card => card.Zovid == id)).OfType<OtherPlayerInfo>()])));
    }

    void Show(OtherPlayerInfo[] cards)
    {
        noLog.Active = cards.Length == 0;
        scroller.Show<ArenaLogCell>(cards.Length, ArenaLogCell.Height, (row, i) => row.Setup(cards[i], OnClickProfile, OnClickRanking));
        scroller.RefreshList(isUseAnimation: true);
    }

    void OnClickProfile(OtherPlayerInfo info) => MenuUIManager.CreateMenuUi<ProfileUI>(menu => menu.Setup(info));

    void OnClickRanking(OtherPlayerInfo info) => DialogManager.CreateDialog<DialogPlayerRankingData>(dialog => dialog.Set(info, isSelf: false));
}
