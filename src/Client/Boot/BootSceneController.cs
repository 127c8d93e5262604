namespace Game.Boot;

/// <summary>Restarts the game without closing the program: after a change of language, a reset of the account or a failed download.</summary>
public sealed class BootSceneController : SceneController
{
    public override SceneType CurrScene => SceneType.BootScene;

    protected override void OnStart()
    {
        Host.Log.Info("Boot OnStart");
        var loading = GetDialogManager().CreateDialog<DialogLoading>();
        loading.InitProgress();
        Node.Add<BootBehaviour>().StartBoot(this, () =>
        {
            GetDialogManager().CloseDialog(loading.Id);
            TransitionManager.Instance.ChangeScene(SceneType.TitleScene);
        }, loading.UpdateProgress);
    }
}
