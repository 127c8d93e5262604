namespace Game.Battle.Dialogs;

/// <summary>Offers to let a beaten team stand up again for gems. It wants an answer: the back key gives none.</summary>
public sealed partial class DialogCoreContinue : DialogBehaviour
{
    public Action? OnYes { get; set; }
    public Action? OnNo { get; set; }

    protected override void Init()
    {
        btnYes.OnClickExt(() => Answer(OnYes), "ui_select_a");
        btnNo.OnClickExt(() => Answer(OnNo), "ui_cancel");
        this.Follow(Refresh);
    }

    public override bool Close() => false;

    void Refresh()
    {
        var player = PlayerManager.Instance.State;
        bool gemsEnough = new ContinueQuestBattleCmd().Check(player).IsSuccess;
        Show(player.SystemConst.ContinueGem, player.BaseComp, gemsEnough);
        btnYes.Interactable = gemsEnough;
    }
}
