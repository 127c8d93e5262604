namespace Game.Gacha;

/// <summary>The scene of the summons. To open it, change to <see cref="SceneType.GachaScene"/>. It returns to the previous scene.</summary>
public sealed class GachaSceneController : SceneController
{
    public override SceneType CurrScene => SceneType.GachaScene;

    protected override void OnAwake() => MenuUIManager.CreateMenuUi<GachaTopMenu>();

    protected override void OnStart() => (MenuUIManager.GetTopMenu() as GachaTopMenu)?.ShowInterruptedDraw();

    /// <summary>The back key leaves the top menu. The tutorial's draw cannot be left.</summary>
    protected override void OnBackKey()
    {
        if (!InputManager.Instance.Enabled || GachaUtility.IsTutorialGacha(Player)) return;
        if (MenuUIManager.GetTopMenu() is GachaMenuBase { Node.Interactable: true } menu) menu.Leave();
    }
}
