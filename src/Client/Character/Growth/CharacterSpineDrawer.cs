namespace Game.Character;

/// <summary>
/// The stage of the growth screen. A drag changes to another hero, a tap plays the hero's voice, and in the large view the wheel zooms.
/// </summary>
public sealed class CharacterSpineDrawer : TouchArea
{
    const float SlideWay = 420, MoveTime = .5f;
    const float LargeFeet = 1500, MaxWheelZoom = 1.3f, WheelStep = .05f;
    /// <summary>How far the hero moves down for each whole step of zoom, which keeps the hat visible.</summary>
    const float WheelSink = 700;
    /// <summary>The number of taps after which the hero complains.</summary>
    const int AnnoyedTapCount = 10;
    /// <summary>The number of heroes to each side that are loaded in advance.</summary>
    const int Neighbours = 2;

    readonly List<(int Offset, AssetSlot<FigureData> Figure)> ahead = [];
    IReadOnlyList<CharacterTableRecord> heroes = [];
    CharaStage stage = null!;
    Button voiceButton = null!;
    (float Feet, float Zoom) home;
    float largeZoom, wheelZoom = 1;
    int tapNum;
    bool canChangeSpineSize;
    Routine? sharpening;

    /// <summary>Raised by a drag: 1 means the next hero, -1 the previous one.</summary>
    public event Action<int>? Dragged;

    public int CurrentIndex { get; private set; }
    public CharaSpineStrength Spine => stage.Current;
    /// <summary>Whether drags are ignored.</summary>
    public bool Lock { get; set; }

    protected override void Build()
    {
        stage = Node.Add("Stages").FromTop(0, 0, Node.Size.X, Node.Size.Y).Add<CharaStage>();
        voiceButton = Node.Add("ButtonVoice").Add<Button>();
        for (int offset = -Neighbours; offset <= Neighbours; offset++) ahead.Add((offset, Node.Add<AssetSlot<FigureData>>()));
    }

    protected override void OnCreated() => voiceButton.OnClickExt(PlayCharaVoice);

    /// <summary>Sets the heroes, and shows the first one.</summary>
    public void Set(IReadOnlyList<CharacterTableRecord> heroes, float feet, float zoom)
    {
        this.heroes = heroes;
        Place(home = (feet, zoom));
        GoTo(0);
    }

    /// <summary>Slides to another hero. After the last one comes the first.</summary>
    public Routine GoTo(int index)
    {
        float slide = index < CurrentIndex ? -SlideWay : SlideWay;
        CurrentIndex = Wrap(index);
        tapNum = 0;
        var change = stage.Show(heroes[CurrentIndex], slide);
        foreach (var (offset, figure) in ahead) figure.Load(AssetAddress.CharacterModel(heroes[Wrap(index + offset)].Id), static _ => { });
        return change;
    }

    int Wrap(int index) => (index % heroes.Count + heroes.Count) % heroes.Count;

    /// <summary>Moves the hero forward until the figure fills the screen.</summary>
    public IEnumerator<Wait> CharaMove()
    {
        sharpening = Spine.StartRoutine(Spine.Sharpen());
        largeZoom = Spine.LargeZoom;
        yield return MoveTo((LargeFeet, largeZoom));
        canChangeSpineSize = true;
    }

    public IEnumerator<Wait> CharaBackTo()
    {
        canChangeSpineSize = false;
        wheelZoom = 1;
        yield return MoveTo(home);
        sharpening?.Stop();
        Spine.Unsharpen();
    }

    Tween MoveTo((float Feet, float Zoom) to)
    {
        var from = stage.Stance;
        return Host.Tweens.Start(this, 0, 1, MoveTime, way => Place((float.Lerp(from.Feet, to.Feet, way), float.Lerp(from.Zoom, to.Zoom, way))))
            .With(Eases.InOutSine);
    }

    void Place((float Feet, float Zoom) stance)
    {
        stage.Stance = stance;
        voiceButton.Node.At(Node.Size.X / 2, stance.Feet - 290 * stance.Zoom, 400 * stance.Zoom, 580 * stance.Zoom);
    }

    void PlayCharaVoice() =>
        heroes[CurrentIndex].PlayVoice(++tapNum < AnnoyedTapCount ? VoiceType.Etc1 + Host.Random.Next(3) : VoiceType.Etc4, interrupts: true);

    protected override bool TakesDrag(Finger finger) => !Lock && Math.Abs(finger.At.X - finger.Start.X) >= Touches.DragThreshold;

    protected override void OnDragBegan(Finger finger) => Dragged?.Invoke(Math.Sign(finger.At.X - finger.Start.X));

    protected override bool OnWheel(Vector2 at, float steps)
    {
        if (!canChangeSpineSize) return false;
        wheelZoom = Math.Clamp(wheelZoom + steps * WheelStep, 1, MaxWheelZoom);
        Place((LargeFeet + (wheelZoom - 1) * WheelSink, largeZoom * wheelZoom));
        return true;
    }
}
