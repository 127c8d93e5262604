/*
 * Turns clicks into the engine's flags for auto, fast-forward and pause, and into the muting of
 * its audio. Init must come first, since Engine is read through the starter. Refresh derives the
 * muting and the colours of the buttons from the current state.
 */
using Game.Sdk;

namespace Game.Story;

/// <summary>The four buttons of a story. During fast-forward there is no sound, and Auto and Sound do nothing.</summary>
public sealed partial class ScenixScenarioUI : Component
{
    ScenixAssetFileEngineStarter starter = null!;
    DialogManager dlgMgr = null!;
    /// <summary>
    /// The player's own choice, kept apart from the audio's IsMuted, so that sound returns after
    /// fast-forward only if it was on.
    /// </summary>
    bool isSoundOn;

    ScenarioEngine Engine => starter.Engine;

    public void Init(ScenixAssetFileEngineStarter starter, DialogManager dlgMgr)
    {
        this.starter = starter;
        this.dlgMgr = dlgMgr;
        isSoundOn = SoundManager.Instance.Volume > 0;
        autoBtn.OnClickExt(OnAutoBtnClicked, UiSound.Select);
        forwardBtn.OnClickExt(() => SetForward(!Engine.IsForward), UiSound.Select);
        skipBtn.OnClickExt(OnSkipBtnClicked, UiSound.Select);
        soundBtn.OnClickExt(OnSoundBtnClicked);
        Refresh();
    }

    public void SetForward(bool isForward)
    {
        Engine.IsForward = isForward;
        Refresh();
    }

    /// <summary>
    /// The story pauses while the question is open, and either answer resumes it.
    /// </summary>
    public void OnSkipBtnClicked()
    {
        Engine.IsPaused = true;
        dlgMgr.CreateYesNoDialog("", Localize(Words.SkipStoryQuestion), Skip, () => Engine.IsPaused = false);
    }

    /// <summary>
    /// Stops only the playing routine, so the starter still restores the music, fades out the stage
    /// and runs its callback.
    /// </summary>
    void Skip()
    {
        Engine.IsPaused = false;
        starter.EndScenario();
        if (!Engine.IsPreview) NMBApplication.Instance.Track("Story_Skip", new() { ["chapter"] = starter.FirstChapter });
    }

    void OnAutoBtnClicked()
    {
        if (Engine.IsForward) return;
        Engine.IsAuto = !Engine.IsAuto;
        Refresh();
    }

    void OnSoundBtnClicked()
    {
        if (Engine.IsForward) return;
        isSoundOn = !isSoundOn;
        Refresh();
        // The sound depends on the new state, so it is played here and Init names none for this
        // button.
        SoundEffects.Play(isSoundOn ? UiSound.Select : UiSound.Cancel);
    }

    void Refresh()
    {
        Engine.Audio.IsMuted = Engine.IsForward || !isSoundOn;
        ShowState(autoBtn, Engine.IsAuto);
        ShowState(forwardBtn, Engine.IsForward);
        ShowState(soundBtn, isSoundOn);
    }
}
