using Game.Item;

namespace Game.Battle.Dialogs;

/// <summary>Offers to revive a beaten team for gems. The back key does not close it, since the player has to choose.</summary>
public sealed partial class DialogCoreContinue : DialogBehaviour
{
    public Action? OnYes { get; set; }
    public Action? OnNo { get; set; }

    static bool IsGemsEnough => new ContinueQuestBattleCmd().Check(Player).IsSuccess;

    protected override void Init()
    {
        btnYes.OnClickExt(OnClickYes, UiSound.Select);
        btnNo.OnClickExt(() => Answer(OnNo), UiSound.Cancel);
        this.Follow(Refresh);
    }

    public override bool Close() => false;

    void Refresh()
    {
        Show(Player.SystemConst.ContinueGem, Player.BaseComp, IsGemsEnough);
    }

    void OnClickYes()
    {
        if (IsGemsEnough) Answer(OnYes);
        else ShopRequests.OpenShop();
    }
}
