using Game.Home;
using Tavix.Scene;

namespace Game.City;

/// <summary>The garden, to which all ways lead back.</summary>
public sealed class CitySceneController : SceneController
{
    public override SceneType CurrScene => SceneType.CityScene;

    protected override void OnStart() => LoginPopupManager.Popup(this);
}
