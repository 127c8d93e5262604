using Game.Item;

namespace Game.Battle.Dialogs;

/// <summary>Offers to revive a beaten team for gems. The back key does not close it, since the player has to choose.</summary>
public sealed partial class DialogCoreContinue : DialogBehaviour
{
    /// <summary>Seconds in which a click was probably still meant for the board.</summary>
    const float Pause = 1;

    public Action? OnYes { get; set; }
    public Action? OnNo { get; set; }

    static bool IsGemsEnough => new ContinueQuestBattleCmd().Check(Player).IsSuccess;

    protected override void Init()
    {
        btnYes.OnClickExt(OnClickYes, UiSound.Select);
        btnNo.OnClickExt(() => Answer(OnNo), UiSound.Cancel);
        btnYes.IgnoreClicks(Pause);
        btnNo.IgnoreClicks(Pause);
        this.Follow(Refresh);
    }

    public override bool Close() => false;

    /// <summary>The enemies stay visible, as their hit points decide the answer.</summary>
    protected override void SetBgDark() => Bg.Color = SKColors.Black.WithAlpha(70);

    protected override void SetBgBlur() => Manager.EnableBlur(false);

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
