namespace Game.Gacha;

/// <summary>The scene of the summons. Change to <see cref="SceneType.GachaScene"/> to open it; it leads back to the scene before.</summary>
public sealed class GachaSceneController : SceneController
{
    public override SceneType CurrScene => SceneType.GachaScene;

    protected override void OnBackKey() => TransitionManager.Instance.ChangeScene(TransitionManager.Instance.PrevScene);
}
