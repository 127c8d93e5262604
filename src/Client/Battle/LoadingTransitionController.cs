namespace Game.Battle;

/// <summary>Covers the screen while a battle is being prepared.</summary>
public sealed partial class LoadingTransitionController : SceneController
{
    const double FadeTime = .25;

    public override SceneType CurrScene => SceneType.LoadingTransition;

    static LoadingTransitionController? Shown => GameHost.Current.Root.FindRunning<LoadingTransitionController>();

    /// <summary>Fades in over the current scene, and calls back when the scene is fully covered.</summary>
    public static void Cover(Action onCovered)
    {
        // Scenes that were opened over the old one end with it.
        TransitionManager.Instance.UnloadAdditive();
        TransitionManager.Instance.LoadAdditive(SceneType.LoadingTransition, () => Shown!.Fade(1, onCovered));
    }

    /// <summary>Fades out, if the loading screen is shown.</summary>
    public static void Lift() => Shown?.Fade(0, () => TransitionManager.Instance.UnloadAdditive());

    void Fade(float alpha, Action onEnd) => Node.DoFade(alpha, FadeTime).InRealTime().OnComplete(onEnd);
}
