namespace Game.Gacha;

/// <summary>
/// Plays one setting at a time on the show's figure. It loads the effects and sounds, runs the clip, and starts them at its events.
/// </summary>
public sealed class GachaAnimDataManager : Component
{
    /// <summary>Seconds to wait for effects and sounds. Those that are not loaded by then are left out.</summary>
    const double MaxLoadTime = 5;

    readonly List<(EffectView View, EffectData? Effect)> vFxGoList = [];
    MirrorFigure figure = null!;
    GachaAnimSetting? setting;
    Action? onComplete;
    Routine? playing;
    int currentVFxIndex, currentSeIndex;
    bool triggerEvent;

    /// <summary>Seconds since the start of the clip.</summary>
    public float Time => figure.Timeline.Time;

    /// <summary>
    /// Loads all effects and sounds of the show, so that no draw has to wait for them. They stay loaded as long as the node exists.
    /// </summary>
    public static void WarmUp(Node holder)
    {
        var settings = GachaAnimData.GachaAnimList;
        foreach (string name in settings.SelectMany(setting => setting.VFxList).Select(effect => effect.FileName).Distinct())
            holder.Add<AssetSlot<EffectData>>().Load([GachaAnimData.EffectAddress(name)], _ => { });
        foreach (string name in settings.SelectMany(setting => setting.SeList).Distinct()) LoadSound(name, () => { });
    }

    static void LoadSound(string name, Action onReported) =>
        SoundManager.Instance.LoadAudio(SoundManager.CLIP_NAME_PREFIX + name, AudioGroup.DEFAULT, AudioType.SE, _ => onReported());

    protected override void Build()
    {
        figure = Node.Add<MirrorFigure>();
        figure.Timeline.Events.Listen(this, OnAnimKeyOccured);
    }

    public Node Bone(string name) => figure.Bone(name);

    /// <summary>Plays a setting. An unknown one is skipped.</summary>
    public void Play(string name, Action? onComplete, bool triggerEvent = true) => Play(GachaAnimData.Find(name), onComplete, triggerEvent);

    /// <param name="triggerEvent">Whether the clip's events start their effects and sounds.</param>
    public void Play(GachaAnimSetting? setting, Action? onComplete, bool triggerEvent = true)
    {
        Stop();
        this.triggerEvent = triggerEvent;
        this.setting = setting;
        this.onComplete = onComplete;
        if (setting is null) onComplete?.Invoke();
        else playing = StartRoutine(Run(setting));
    }

    IEnumerator<Wait> Run(GachaAnimSetting step)
    {
        figure.Pose(step.AnimName);
        int soundsToCome = step.SeList.Length;
        foreach (string name in step.SeList) LoadSound(name, () => soundsToCome--);
        foreach (var effect in step.VFxList) LoadEffect(effect);
        var patience = Host.RealTime.Now + TimeSpan.FromSeconds(MaxLoadTime);
        while ((soundsToCome > 0 || vFxGoList.Exists(loaded => loaded.Effect is null)) && Host.Assets.IsLoading && Host.RealTime.Now < patience)
            yield return Wait.Frame;

        bool loops = step.Condition == TransitionCondition.Tap;
        do
        {
            currentVFxIndex = currentSeIndex = 0;
            figure.Timeline.Play(step.AnimName);
            yield return Wait.Until(() => figure.Timeline.IsDone || loops && IsPressed);
        }
        while (loops && !IsPressed);
        OnPlayAnimFin();
    }

    static bool IsPressed => InputManager.Instance.GetTouchPhase(0) == TouchPhaseEx.Began;

    void LoadEffect(VFxSetting effect)
    {
        var view = figure.Bone(effect.BoneName).Add(effect.FileName).Add<EffectView>();
        view.Node.Position = effect.Offset;
        view.Node.MoveFirst(); // Its light would otherwise bleach everything on the same bone.
        view.Overflows = true;
        int index = vFxGoList.Count;
        vFxGoList.Add((view, null));
        view.Node.Add<AssetSlot<EffectData>>().Load([GachaAnimData.EffectAddress(effect.FileName)], loaded => vFxGoList[index] = (view, loaded));
    }

    void OnAnimKeyOccured(string name)
    {
        if (!triggerEvent) return;
        if (name == MirrorFigure.EffectEvent && currentVFxIndex < vFxGoList.Count)
        {
            var (view, effect) = vFxGoList[currentVFxIndex++];
            view.Effect = effect;
        }
        else if (name == MirrorFigure.SoundEvent && currentSeIndex < setting?.SeList.Length) SoundEffects.Play(setting.SeList[currentSeIndex++]);
    }

    /// <summary>Jumps to the end of the clip, and skips the remaining effects and sounds.</summary>
    public void ForceAnimFin()
    {
        if (setting is null || figure.Timeline is not { IsDone: false, Speed: > 0 } timeline) return;
        timeline.Time = timeline.Seconds;
        SoundManager.Instance.Stop(AudioType.SE);
    }

    /// <summary>Ends the current step at once, if there is one.</summary>
    public void OnPlayAnimFin()
    {
        if (setting is not { } ended) return;
        Stop();
        if (ended.NextOperationArgs is { } next) Play(next, onComplete);
        else onComplete?.Invoke();
    }

    /// <summary>Stops the current step, including its effects.</summary>
    void Stop()
    {
        playing?.Stop();
        setting = null;
        figure.Timeline.Speed = 0;
        foreach (var (view, _) in vFxGoList) view.Node.Destroy();
        vFxGoList.Clear();
    }
}
