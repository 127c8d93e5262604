using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Event;
using Tavix.Inputs;
using Tavix.Sound;
using static Tavix.Language.StringLocalization;

namespace Tavix.Scene;

/// <summary>
/// Changes the main scene behind a cover, and shows one further scene above it. Controls are off while the main scene changes. It uses real time, so
/// that a scene which has halted the game can be left.
/// </summary>
public sealed partial class TransitionManager : SingletonBehaviour<TransitionManager>
{
    const float FadeTime = .3f, Pause = .5f;
    /// <summary>The most seconds for which a new scene stays covered while its pictures are loading.</summary>
    const double MaxWait = 2;

    float fadeTime;
    Routine? change;

    public bool IsLoadingScene { get; private set; }
    public SceneType PrevScene { get; private set; } = SceneType.None;
    public SceneType CurrScene { get; private set; } = SceneType.None;
    public SceneType AdditiveScene { get; private set; } = SceneType.None;

    /// <summary>The scene that the player sees.</summary>
    public SceneType TopScene => AdditiveScene != SceneType.None ? AdditiveScene : CurrScene;

    /// <summary>Changes to another main scene. The call is ignored while a change is running.</summary>
    /// <param name="onNextSceneLoaded">Runs when the new scene was created and is still covered.</param>
    /// <param name="isReload">Whether the current scene may be restarted.</param>
    /// <param name="fadeIn">Covers the old scene in a custom way, and calls back when that is done.</param>
    /// <param name="fadeOut">Uncovers the new scene in a custom way, and calls back when that is done.</param>
    /// <param name="onCurrentSceneUnload">Runs when the old scene was destroyed.</param>
    /// <param name="delayTime">The seconds until the old scene is covered.</param>
    public void ChangeScene(SceneType scene, Action? onNextSceneLoaded = null, bool isReload = false, Action<Action>? fadeIn = null,
        Action<Action>? fadeOut = null, Action? onCurrentSceneUnload = null, float fadeTime = FadeTime, float delayTime = 0)
    {
        if (scene == SceneType.None || IsLoadingScene || scene == CurrScene && !isReload || !Exists(scene)) return;
        IsLoadingScene = true;
        InputManager.Instance.IsSceneChanging = true;
        this.fadeTime = fadeTime;
        change = StartRoutine(Guard(scene, Change(scene, delayTime, fadeIn, onCurrentSceneUnload, onNextSceneLoaded, fadeOut)));
    }

    bool Exists(SceneType scene)
    {
        bool exists = Host.Scenes.Has(scene.Name);
        if (!exists) Host.Log.Warn($"No scene is called {scene}, so {TopScene} stays.");
        return exists;
    }

    /// <summary>Runs the steps that open a scene. If one of them throws, the player returns to the title.</summary>
    IEnumerator<Wait> Guard(SceneType scene, IEnumerator<Wait> steps)
    {
        using (steps)
        {
            while (TryStep()) yield return steps.Current;
        }

        bool TryStep()
        {
            try { return steps.MoveNext(); }
            catch (Exception e)
            {
                Fail(scene, e);
                return false;
            }
        }
    }

    /// <summary>
    /// Shows a message that leads to the title, because a scene could not be opened. Without the title the game cannot continue.
    /// </summary>
    void Fail(SceneType scene, Exception fault)
    {
        if (scene == SceneType.TitleScene)
        {
            Host.Crash(fault);
            return;
        }
        Host.Log.Error($"Scene {scene}", fault);
        change?.Stop();
        UnloadAdditive();
        Host.Scenes.Unload(CurrScene.Name);
        CurrScene = SceneType.None;
        RemoveCover();
        SceneController.Top.GetDialogManager()
            .CreateOkDialog("", Localize("InternalError"), () => ChangeScene(SceneType.TitleScene), okText: "Common_btn_quit");
    }

    IEnumerator<Wait> Change(SceneType scene, float delayTime, Action<Action>? fadeIn, Action? onUnloaded, Action? onLoaded, Action<Action>? fadeOut)
    {
        try
        {
            bool isFirst = CurrScene == SceneType.None;
            bool opensCovered = isFirst && fadeIn == null; // the first scene of the game has no other scene to cover
            if (opensCovered) SetCover(1);
            yield return delayTime > 0 ? Wait.RealSeconds(delayTime) : Wait.Frame;
            if (!opensCovered) yield return Wait.For(fadeIn ?? ShowCover);
            if (!isFirst)
            {
                Host.Scenes.Unload(CurrScene.Name);
                Host.Painter.ReleaseUnseen();
                onUnloaded?.Invoke();
                yield return Wait.RealSeconds(Pause);
            }
            PrevScene = CurrScene;
            CurrScene = scene;
            Host.Log.Info($"Scene {scene}");
            Host.Scenes.Active = Host.Scenes.Load(scene.Name);
            Host.KeepActive();
            PlaySceneBgm();
            onLoaded?.Invoke();
            var patience = Host.RealTime.Now + TimeSpan.FromSeconds(MaxWait);
            Host.Painter.IsCovered = true;
            yield return Wait.Until(() => !Host.Assets.IsLoading && Host.Painter.IsComplete || Host.RealTime.Now > patience);
            Host.Painter.IsCovered = false;
            if (fadeOut != null) RemoveCover();
            yield return Wait.For(fadeOut ?? HideCover);
        }
        finally
        {
            IsLoadingScene = Host.Painter.IsCovered = false;
            InputManager.Instance.IsSceneChanging = false;
        }
        GameEvent.Trigger(GameEventData.SceneLoad, CurrScene.Index);
    }

    /// <summary>Starts the music of the title and the garden, which continues from one to the other. All other scenes choose their own.</summary>
    void PlaySceneBgm()
    {
        if (CurrScene == SceneType.TitleScene || CurrScene == SceneType.CityScene && PrevScene != SceneType.TitleScene)
            SoundManager.Existing?.PlayBGM(Music.Home);
    }

    /// <summary>Shows a scene above the main one, once a previous one has closed. If it is already open, nothing changes.</summary>
    public void LoadAdditive(SceneType scene, Action? onLoad = null)
    {
        if (scene != AdditiveScene && Exists(scene)) StartRoutine(Guard(scene, Load()));

        IEnumerator<Wait> Load()
        {
            if (AdditiveScene != SceneType.None) yield return Wait.Until(() => AdditiveScene == SceneType.None);
            AdditiveScene = scene;
            Host.Scenes.Load(scene.Name).Sorting = new(Layers.Overlay);
            onLoad?.Invoke();
            GameEvent.Trigger(GameEventData.SceneLoad, scene.Index);
        }
    }

    public void UnloadAdditive(Action? onUnload = null)
    {
        if (AdditiveScene != SceneType.None) Host.Scenes.Unload(AdditiveScene.Name);
        AdditiveScene = SceneType.None;
        onUnload?.Invoke();
    }
}
