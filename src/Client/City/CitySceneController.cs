using Game.Home;
using Tavix.Scene;

namespace Game.City;

/// The garden, to which all ways lead back.
public sealed class CitySceneController : SceneController
{
    public override SceneType CurrScene => SceneType.CityScene;

    protected override void OnStart() => LoginPopupManager.Popup(this);
}
