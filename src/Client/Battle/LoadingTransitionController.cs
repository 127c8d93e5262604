namespace Game.Battle;

/// <summary>Stands over the screen while a battle is made ready.</summary>
public sealed partial class LoadingTransitionController : SceneController
{
    const double FadeTime = .25;

    public override SceneType CurrScene => SceneType.LoadingTransition;

    static LoadingTransitionController? Shown => GameHost.Current.Root.FindRunning<LoadingTransitionController>();

    /// <summary>Fades in over whatever is seen, and says when nothing of that is left.</summary>
    public static void Cover(Action onCovered)
    {
        // Whatever stood over the scene that ends, ends with it.
        TransitionManager.Instance.UnloadAdditive();
        TransitionManager.Instance.LoadAdditive(SceneType.LoadingTransition, () => Shown!.Fade(1, onCovered));
    }

    /// <summary>Fades away, if it is there.</summary>
    public static void Lift() => Shown?.Fade(0, () => TransitionManager.Instance.UnloadAdditive());

    void Fade(float alpha, Action onEnd) => Node.DoFade(alpha, FadeTime).InRealTime().OnComplete(onEnd);
}
