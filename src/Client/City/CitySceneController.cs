using Game.Home;

namespace Game.City;

/// <summary>The scene of the garden, to which all ways lead back.</summary>
public sealed partial class CitySceneController : SceneController
{
    public override SceneType CurrScene => SceneType.CityScene;

    protected override void OnStart() => LoginPopupManager.Popup(this);
}
