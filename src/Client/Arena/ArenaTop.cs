/*
 * Runs the arena lobby. OnCreated connects the buttons once, and OnEntry hands the opponent it
 * receives to Setup, which keeps it in reply for the duel and profile buttons. Roll requests
 * another opponent and feeds the answer through the same Setup. The player's own side is filled
 * separately, by Refresh.
 */
using Game.Battle;
using Game.Protocol;
using Game.Ranking;
using Game.Social;

namespace Game.Arena;

/// <summary>The lobby: the opponent's team above the player's, and what is at stake between them.</summary>
public sealed partial class ArenaTop : PageTransition.IPage
{
    GetPvpTargetReply reply = null!;

    protected override string Title() => "Label_arena";

    protected override void OnCreated()
    {
        btnDuel.OnClickExt(StartPvpBattle, UiSound.Select);
        btnRoll.OnClickExt(Roll, UiSound.Select);
        // The opponent is read from reply at the click, so after a roll the button opens the new
        // opponent's profile.
        btnProfile.OnClickExt(() => ProfileUI.LookUp(MenuUIManager, reply.TargetInfo.Zovid), UiSound.Select);
        btnLog.OnClickExt(() => PageTransition.Change<ArenaLog>(), UiSound.Select);
        btnRank.OnClickExt(() => MenuUIManager.CreateMenuUi<RankingSubMenu>(menu => menu.Set(RankingCaetory.Player)), UiSound.Select);
        this.Follow(Refresh);
    }

    protected override void OnEntry(object? param)
    {
        // The page has to be opened with a GetPvpTargetReply: another type fails at the cast, and
        // null fails in Setup.
        Setup((GetPvpTargetReply)param!);
        btnDuel.IgnoreHastyClicks();
    }

    protected override void OnBack() => btnDuel.IgnoreHastyClicks();

    public void Setup(GetPvpTargetReply target)
    {
        reply = target;
        Host.Log.Debug($"The opponent is {Masked.Id(target.TargetInfo.Zovid)}.");
        peerInfo.Setup(target.TargetInfo);
        peerDeck.Setup(target.TargetInfo.DefenseTeam);
        txtWin.Text = $"WIN +{target.WinTrophy} pt";
        txtLose.Text = $"LOSE {target.LoseTrophy} pt";
        AnnounceOpponent();
    }

    void Refresh()
    {
        myInfo.Setup(Player);
        myDeck.Setup(Player.BaseComp.PvpDeckId);
        int price = Player.PvpComp.RollCost;
        // The cost is marked as affordable even when the rice exactly equals the price.
        txtCost.Show(Symbols.Rice, $"{price}", enough: Player.BaseComp.Rice >= price);
    }

    void StartPvpBattle() => ParameterManager.Instance.PvpParameter.Start(reply, Player.BaseComp.PvpDeckId, DialogManager, CoreGameController.Open);

    void Roll()
    {
        var cmd = new GetPvpTargetCmd { RollNewTarget = true };
        // The request is sent only if the command passes its check; until an answer arrives, reply
        // and the page keep the present opponent.
        if (cmd.Passes(DialogManager)) cmd.Request(DialogManager, Life.Bind<GetPvpTargetReply>(Setup));
    }
}
