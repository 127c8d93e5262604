namespace Game.Item;

/// <summary>Shows everything that the player has just received. After a tap anywhere, the rewards fly to their counters.</summary>
public sealed partial class RewardTakenPanel : Component
{
    const float FadeTime = .3f;

    internal void Show(IReadOnlyList<ObjData> rewards, Action? onClosed)
    {
        var cells = AddRewards(rewards);
        Node.Alpha = 0;
        Node.Interactable = false;
        Node.DoFade(1, FadeTime).OnComplete(() => Node.Interactable = true);
        btnFullscreen.OnClickExt(() =>
        {
            RewardCollect.Instance.Collect(rewards, cells);
            Close(onClosed);
        });
    }

    void Close(Action? onClosed)
    {
        Node.Interactable = false;
        Node.DoFade(0, FadeTime).OnComplete(() =>
        {
            Node.Destroy();
            onClosed?.Invoke();
        });
    }
}

public static class RewardCollectExtension
{
    /// <summary>Opens a <see cref="RewardTakenPanel"/> over the current scene. The action runs when the panel has faded out.</summary>
    public static void ShowRewardTaken(this RewardCollect collect, IReadOnlyList<ObjData> data, Action? cb = null)
    {
        var scene = collect.Host.Scenes.Active ?? collect.Host.Scenes.Persistent;
        Template.Of<RewardTakenPanel>().Make(scene).Get<RewardTakenPanel>()!.Show(data, cb);
    }
}
