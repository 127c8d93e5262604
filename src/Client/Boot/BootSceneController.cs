namespace Game.Boot;

/// <summary>Starts the game anew without leaving it: after another language was chosen, the account was reset or a download failed.</summary>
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
