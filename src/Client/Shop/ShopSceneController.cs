namespace Game.Shop;

/// <summary>The scene of the shop, which opens over the current scene.</summary>
public sealed class ShopSceneController : SceneController
{
    public override SceneType CurrScene => SceneType.ShopScene;

    protected override void OnAwake() => MenuUIManager.CreateMenuUi<ShopUI>();

    protected override void OnBackKey() => (MenuUIManager.GetTopMenu() as ShopUI)?.CloseUi();
}
