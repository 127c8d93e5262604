namespace Game.Gacha;

/// <summary>The scene of the summons. Change to <see cref="SceneType.GachaScene"/> to open it; it leads back to the scene before.</summary>
public sealed class GachaSceneController : SceneController
{
    public override SceneType CurrScene => SceneType.GachaScene;

    protected override void OnAwake() => MenuUIManager.CreateMenuUi<GachaTopMenu>();

    /// <summary>The tutorial's draw has no way out.</summary>
    protected override void OnBackKey()
    {
        if (!InputManager.Instance.Enabled || GachaUtility.IsTutorialGacha(Player)) return;
        if (MenuUIManager.GetTopMenu() is GachaMenuBase { Node.Interactable: true } menu) menu.Leave();
    }
}
