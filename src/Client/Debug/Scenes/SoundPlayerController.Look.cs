/*
 * Lays out the sound player as four cards: music, effects, voices, and the time line. The fields
 * set here are filled and connected in OnReady, which runs after Build.
 */
using Game.Option;

namespace Game.Debug;

partial class SoundPlayerController
{
    Picker bgmFileNameDropdown = null!, seCategoryDropdown = null!, seFileNameDropdown = null!, voiceCategoryDropdown = null!, voiceFileNameDropdown = null!;
    GelButton bgmPlayBtn = null!, sePlayBtn = null!, voicePlayBtn = null!, stopBtn = null!;
    SoundSlider bgmSlider = null!, seSlider = null!, voiceSlider = null!;
    Gauge timeLine = null!;
    Label totalLengthText = null!;

    protected override void Build()
    {
        base.Build();
        // The number of rows is not checked against what is added: here one play row and one
        // volume row make 2. A row added without raising it would run over the card's edge.
        AddCard(rows: 2);
        (bgmFileNameDropdown, bgmPlayBtn) = AddPlayRow("Bgm", "Music");
        bgmSlider = AddControl<SoundSlider>("BgmVolume", "Volume");

        AddCard(rows: 3);
        seCategoryDropdown = AddControl<Picker>("SeCategory", "Category");
        (seFileNameDropdown, sePlayBtn) = AddPlayRow("Se", "Effect");
        seSlider = AddControl<SoundSlider>("SeVolume", "Volume");

        AddCard(rows: 3);
        voiceCategoryDropdown = AddControl<Picker>("Speaker", "Speaker");
        (voiceFileNameDropdown, voicePlayBtn) = AddPlayRow("Voice", "Voice");
        voiceSlider = AddControl<SoundSlider>("VoiceVolume", "Volume");

        AddCard(rows: 2);
        totalLengthText = AddRow("Length").Add("Length").FromTop(ControlLeft, 0, ControlWidth, Look.Touch).AddLabel(Styles.Large.Right());
        timeLine = AddPart("Time").Add("TimeLine").At(Room / 2, Look.Touch / 2, Room, 40).Add<Gauge>();
        timeLine.Color = Look.Progress;
        // Comes after the last card, since its place is taken from that card's lower edge.
        stopBtn = AddMainButton("ButtonStop", "Stop");
    }
}
