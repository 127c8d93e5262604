/*
 * Sorts the catalog's clips into music, effects and voices, and plays the chosen one. OnReady
 * builds the lists once, and a change of category refills the list of names that depends on it. A
 * play button stops what is sounding, asks for the clip's length and starts the clip when the
 * answer comes. The field playing links these steps: it is null when stopped, has length 0 while
 * the clip loads, and then holds the length by which OnFrame moves the time line.
 */
namespace Game.Debug;

/// <summary>Lists all music, sound effects and voices of the catalog, and plays them along a time line.</summary>
public sealed partial class SoundPlayerController : ToolScene
{
    /// <summary>
    /// The index of the last name in SeCategoryNames. It must move along when a category is added
    /// before it.
    /// </summary>
    const int Others = 8;

    /// <summary>The names of the sound categories, by their number in the table of sounds.</summary>
    static readonly string[] SeCategoryNames =
    [
        "UI共通SE", "パズル関連SE", "シナリオ関連SE", "建設関連SE", "ガチャ関連SE", "育成関連SE",
        "パズルのスキル関連SE", "バトルアイテム関連SE", "Others",
    ];

    ILookup<int, string> seFileList = null!;
    ILookup<string, string> voiceFileList = null!;
    (AudioType Type, string Clip, float Length)? playing;

    public override SceneType CurrScene => SceneType.SoundPlayer;
    protected override string Title => "Sounds";
    protected override Requirement Needs => Requirement.Content;

    static SoundManager Sound => SoundManager.Instance;

    protected override void OnReady()
    {
        // Silences whatever was already playing when the scene opened.
        OnStopBtnClicked();
        var music = Host.Assets.FindLabelled(nameof(BundleType.Music)).ToHashSet();
        // The type is judged by the full address, as the music set holds full addresses. Just the
        // stored name loses the prefix, and GetCategory puts it back for its search.
        var clips = AssetManager.Instance.GetSimilarAsset<SoundClip>(SoundManager.CLIP_NAME_PREFIX).Order(StringComparer.Ordinal)
            .ToLookup(TypeOf, address => address[SoundManager.CLIP_NAME_PREFIX.Length..]);
        seFileList = clips[AudioType.SE].ToLookup(GetCategory);
        // For example, "voice_win_10001" is listed under "10001" and "voice_anna_hello" under
        // "anna".
        voiceFileList = clips[AudioType.VOICE].ToLookup(GetSpeaker);

        bgmFileNameDropdown.Options = [.. clips[AudioType.BGM]];
        seCategoryDropdown.Options = SeCategoryNames;
        // Speakers with the most clips come first.
        voiceCategoryDropdown.Options = [.. voiceFileList.Select(speaker => speaker.Key).OrderByDescending(speaker => voiceFileList[speaker].Count())];
        seCategoryDropdown.Changes.Listen(this, _ => OnSeCategoryChanged());
        voiceCategoryDropdown.Changes.Listen(this, _ => OnVoiceCategoryChanged());
        // The listeners are there for later changes, so the lists for the first selection are
        // filled by hand.
        OnSeCategoryChanged();
        OnVoiceCategoryChanged();

        stopBtn.OnClickExt(OnStopBtnClicked);
        bgmSlider.Set(AudioType.BGM);
        seSlider.Set(AudioType.SE);
        voiceSlider.Set(AudioType.VOICE);
        bgmPlayBtn.OnClickExt(() => OnPlayBtnClicked(AudioType.BGM, bgmFileNameDropdown.Caption));
        sePlayBtn.OnClickExt(() => OnPlayBtnClicked(AudioType.SE, seFileNameDropdown.Caption));
        voicePlayBtn.OnClickExt(() => OnPlayBtnClicked(AudioType.VOICE, voiceFileNameDropdown.Caption));

        // The title's music is part of the program and not of the catalog, so it is recognised by its name.
        AudioType TypeOf(string address) =>
            music.Contains(address) || address.Contains("bgm") ? AudioType.BGM : address.Contains("voice") ? AudioType.VOICE : AudioType.SE;
    }

    /// <summary>
    /// A record with category 3 gives 3. A clip without a record, or with a category below 0 or
    /// above 7, gives 8, so the result is always a valid index of SeCategoryNames.
    /// </summary>
    static int GetCategory(string clip) =>
        Tables.Core.SoundDebug.Records.Values.FirstOrDefault(sound => sound.SoundFile == SoundManager.CLIP_NAME_PREFIX + clip)
            is { Category: >= 0 and < Others } record ? record.Category : Others;

    /// <summary>A voice is called "voice_SPEAKER_LINE", or "voice_LINE_ID" if it belongs to one hero.</summary>
    static string GetSpeaker(string clip) => clip.Split('_') switch
    {
        [.., var hero] when hero.All(char.IsAsciiDigit) => hero,
        [_, var speaker, ..] => speaker,
        _ => clip,
    };

    /// <summary>
    /// The position in the drop-down list is the category's number. A category without clips gives
    /// an empty list and no error, as a lookup returns an empty sequence for an unknown key.
    /// </summary>
    void OnSeCategoryChanged() => seFileNameDropdown.Options = [.. seFileList[seCategoryDropdown.Selected]];

    void OnVoiceCategoryChanged() => voiceFileNameDropdown.Options = [.. voiceFileList[voiceCategoryDropdown.Caption]];

    void OnPlayBtnClicked(AudioType type, string clip)
    {
        OnStopBtnClicked();
        if (clip == "") return;
        // Length 0 marks the clip as still loading, and OnFrame skips it until the real length is
        // known.
        playing = (type, clip, 0);
        Sound.GetClipLength(type, clip, Life.Bind<float>(length =>
        {
            if (playing?.Clip != clip) return; // it was stopped while it was loading
            playing = (type, clip, length);
            totalLengthText.Text = $"{length:0.00}(s)";
            Sound.Play(type, clip);
        }));
    }

    void OnStopBtnClicked()
    {
        playing = null;
        timeLine.Value = 0;
        // Existing may be null, and then there is nothing to stop. This matters because the method
        // also runs when the scene quits.
        foreach (var type in Enum.GetValues<AudioType>()) SoundManager.Existing?.Stop(type);
    }

    protected override void OnFrame()
    {
        // Demanding a length above 0 also rules out a division by zero. At time 1.5 of a clip of
        // length 6 the gauge stands at 0.25.
        if (playing is not (var type, var clip, > 0 and var length) || !Sound.IsPlaying(type)) return;
        timeLine.Value = Sound.GetCurrentTime(type, clip) / length;
        Host.KeepActive();
    }

    protected override void OnQuit() => OnStopBtnClicked();
}
