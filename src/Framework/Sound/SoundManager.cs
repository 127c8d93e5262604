using Tavix.Engine;

namespace Tavix.Sound;

/// <summary>Plays all sounds of the game by name: one piece of music, which changes with a fade, and any number of effects and voices.</summary>
public sealed class SoundManager : SingletonBehaviour<SoundManager>, ISoundEffects
{
    public const string CLIP_NAME_PREFIX = "Sound/";
    /// <summary>How many different voices can play at once.</summary>
    public const int MAX_VOICE_NUM = 3;
    /// <summary>How many times a restricted effect can play at once.</summary>
    public const int MAX_SE_NUM = 3;

    /// <summary>How long an effect is not started again. Equal sounds that start together are heard as a single one that is far too loud.</summary>
    const double MinEffectPause = .05;

    readonly Dictionary<string, TimeSpan> effectStarts = [];
    SoundChannel bgm = null!, se = null!, voice = null!;
    Routine? fade, change;
    int musicRequest;

    /// <summary>The music that was requested last.</summary>
    public string CurrentBgmClipName { get; private set; } = "";

    public float Volume { get; set => Apply(out field, Clamp(value)); } = 1;
    public float BgmVolume { get; set => Apply(out field, Clamp(value)); } = 1;
    public float SeVolume { get; set => Apply(out field, Clamp(value)); } = 1;
    public float VoiceVolume { get; set => Apply(out field, Clamp(value)); } = 1;
    /// <summary>The volume that a fade leaves to music and voices.</summary>
    public float FadeVolume { get; set => Apply(out field, value); } = 1;

    protected override void Build()
    {
        bgm = new(Node.Add<SoundSource>());
        se = new(Node.Add<SoundSource>());
        voice = new(Node.Add<SoundSource>());
    }

    protected override void Init() => ServiceLocator<ISoundEffects>.SetLocator(this);

    protected override void OnFrame()
    {
        se.Frame(Host.RealTime.Now);
        voice.Frame(Host.RealTime.Now);
    }

    protected override void OnDestroyed() => UnLoadAllAudio();

    /// <param name="seRestrict">Whether the effect is skipped if it is already playing too many times.</param>
    /// <param name="seRestrictGroupName">A name under which it is counted together with other effects.</param>
    public void Play(AudioType type, string clipName, bool seRestrict = false, string seRestrictGroupName = "", AudioGroup group = AudioGroup.DEFAULT)
    {
        if (type == AudioType.BGM)
        {
            PlayBGM(clipName, group);
            return;
        }
        string address = CLIP_NAME_PREFIX + clipName;
        LoadAudio(address, group, type, clip =>
        {
            if (clip is null) return;
            if (type == AudioType.VOICE)
            {
                if (voice.Count < MAX_VOICE_NUM) voice.PlayOnce(address, clip, 1);
                return;
            }
            string key = seRestrictGroupName == "" ? address : seRestrictGroupName;
            if (!seRestrict || se.Playing(key).Count < MAX_SE_NUM) se.PlayOnce(key, clip, SeVolume * Volume);
        });
    }

    void ISoundEffects.Play(string clipName)
    {
        var now = Host.RealTime.Now;
        if (effectStarts.TryGetValue(clipName, out var start) && (now - start).TotalSeconds < MinEffectPause) return;
        effectStarts[clipName] = now;
        Play(AudioType.SE, clipName);
    }

    /// <summary>Changes the music: the old piece fades out, then the new one fades in. Only the latest request counts.</summary>
    public void PlayBGM(string clipName, AudioGroup group = AudioGroup.DEFAULT, bool isFadeInOut = true, float fadeTime = .5f)
    {
        CurrentBgmClipName = clipName;
        int request = ++musicRequest;
        LoadAudio(CLIP_NAME_PREFIX + clipName, group, AudioType.BGM, clip =>
        {
            if (clip is null || request != musicRequest) return;
            CancelChange(fadeTime);
            bool fades = isFadeInOut && Volume > 0 && bgm.Source.Clip is not null;
            if (bgm.Source.Clip != clip) change = StartRoutine(ChangeMusic(clip, fades, fadeTime));
        });
    }

    /// <summary>Cancels a change of music. The volume is restored, so that the game does not stay silent.</summary>
    void CancelChange(float fadeTime)
    {
        if (change is not { IsDone: false }) return;
        change.Stop();
        FadeIn(fadeTime);
    }

    IEnumerator<Wait> ChangeMusic(SoundClip clip, bool fades, float fadeTime)
    {
        if (fades)
        {
            FadeOut(fadeTime);
            yield return Wait.Until(() => !IsFading); // another fade may have replaced this one
        }
        else if (!IsFading) FadeVolume = 1;
        bgm.Source.Clip = clip;
        bgm.Source.Loops = true;
        bgm.Source.Play();
        if (fades) FadeIn(fadeTime);
    }

    public void ReStartBGM()
    {
        if (bgm.Source.Clip is not null) bgm.Source.Play();
    }

    public void Stop(AudioType type)
    {
        if (type == AudioType.BGM)
        {
            musicRequest++;
            CancelChange(0);
        }
        Channel(type).Stop();
    }

    public bool IsPlaying(AudioType type) => type == AudioType.BGM ? bgm.Source.IsPlaying : Channel(type).Count > 0;

    /// <summary>Returns how many seconds of a sound have been played. For music, this is the current piece.</summary>
    public float GetCurrentTime(AudioType type, string clipName)
    {
        if (type == AudioType.BGM) return bgm.Source.Position;
        var plays = Channel(type).Playing(CLIP_NAME_PREFIX + clipName);
        return plays.Count == 0 ? 0 : (float)(Host.RealTime.Now - plays[^1].Start).TotalSeconds;
    }

    public void GetClipLength(AudioType type, string clipName, Action<float> length, AudioGroup group = AudioGroup.DEFAULT) =>
        LoadAudio(CLIP_NAME_PREFIX + clipName, group, type, clip =>
        {
            if (clip is not null) length(clip.Length);
        });

    bool IsFading => fade is { IsDone: false };

    public void FadeIn(float fadeTime, Action? onComplete = null) => Fade(1, fadeTime, onComplete);
    public void FadeOut(float fadeTime, Action? onComplete = null) => Fade(0, fadeTime, onComplete);

    /// <summary>Stops the fade at its current volume. Its callback then never runs.</summary>
    public void StopAllFades() => fade?.Stop();

    void Fade(float end, float fadeTime, Action? onComplete)
    {
        StopAllFades();
        fade = StartRoutine(FadeTo(end, fadeTime, onComplete));
    }

    IEnumerator<Wait> FadeTo(float end, float fadeTime, Action? onComplete)
    {
        for (var last = Host.RealTime.Now; fadeTime > 0 && FadeVolume != end; last = Host.RealTime.Now)
        {
            yield return Wait.Frame;
            float step = (float)(Host.RealTime.Now - last).TotalSeconds / fadeTime;
            FadeVolume = end > FadeVolume ? Math.Min(end, FadeVolume + step) : Math.Max(end, FadeVolume - step);
        }
        FadeVolume = end;
        onComplete?.Invoke();
    }

    /// <summary>Loads a clip for a channel and keeps it. If this fails, the callback receives null, and the next request tries again.</summary>
    public void LoadAudio(string address, AudioGroup group, AudioType type, Action<SoundClip?> onComplete)
    {
        if (Channel(type).Clips.TryGetValue((group, address), out var clip)) onComplete(clip);
        else StartRoutine(Load(address, group, type, onComplete));
    }

    IEnumerator<Wait> Load(string address, AudioGroup group, AudioType type, Action<SoundClip?> onComplete)
    {
        var loading = Host.Assets.Load<SoundClip>(address);
        yield return loading;
        if (loading.IsCompletedSuccessfully)
        {
            if (!Channel(type).Clips.TryAdd((group, address), loading.Result)) Host.Assets.Release(loading.Result);
            onComplete(loading.Result);
            yield break;
        }
        Host.Log.Warn($"Load audioClip {address} failured: {loading.Exception?.InnerException?.Message}");
        onComplete(null);
    }

    public void UnLoadAudio(string address, AudioGroup group, AudioType type)
    {
        if (Channel(type).Clips.Remove((group, address), out var clip)) Host.Assets.Release(clip);
    }

    public void UnLoadAudio(AudioGroup group) => UnLoad(key => key.Group == group);

    public void UnLoadAllAudio() => UnLoad(static _ => true);

    void UnLoad(Func<(AudioGroup Group, string Address), bool> isMeant)
    {
        foreach (var channel in new[] { bgm, se, voice })
            foreach (var (key, clip) in channel.Clips.Where(c => isMeant(c.Key)).ToList())
            {
                channel.Clips.Remove(key);
                Host.Assets.Release(clip);
            }
    }

    SoundChannel Channel(AudioType type) => type switch
    {
        AudioType.BGM => bgm,
        AudioType.SE => se,
        AudioType.VOICE => voice,
        _ => throw new ArgumentException($"{type} is no channel."),
    };

    static float Clamp(float value) => Math.Clamp(value, 0, 1);

    void Apply(out float volume, float value)
    {
        volume = value;
        bgm.Source.Volume = FadeVolume * Volume * BgmVolume;
        se.Source.Volume = Volume * SeVolume;
        voice.Source.Volume = FadeVolume * Volume * VoiceVolume;
    }
}
