using static Game.Gacha.GachaAnimData;

namespace Game.Gacha;

/// <summary>
/// The show of a draw: a star seed falls to the mirror, waits for a tap and bursts. Then the heroes are revealed, and the result opens.
/// </summary>
public sealed class GachaAnimMenu : GachaMenuBase
{
    public enum Status { Intro, Wait, GachaFx, Chara, Result }

    const double PointerDelay = 1;

    static readonly string[] Intros = [Intro1, Intro2, Intro3, Intro4];

    /// <summary>
    /// The chance of each intro in per cent, by the best rarity, starting at 1. A more impressive intro suggests a better hero, but does not
    /// guarantee one.
    /// </summary>
    static readonly int[][] IntroChances = [[80, 20, 0, 0], [80, 20, 0, 0], [60, 30, 10, 0], [0, 70, 25, 5]];

    GachaAnimDataManager controller = null!;
    Node sky = null!, cursor = null!;
    Button fullScreenBtn = null!;
    GelButton skipBtn = null!;
    GachaData gachaData = null!;
    IReadOnlyList<GachaRewardCharaChangedData> rewardList = [];
    Action? onComplete;
    int maxRarity;
    bool isWaitInputFin, isSkip;

    public Status Phase { get; private set; }

    /// <param name="chance">A random number from 0 to 1, both included.</param>
    public static string PickIntro(int maxRarity, double chance)
    {
        int[] chances = IntroChances[Math.Clamp(maxRarity, 1, IntroChances.Length) - 1];
        double roll = Math.Min(chance * 100, 99);
        int intro = 0, end = chances[0];
        while (roll >= end) end += chances[++intro];
        return Intros[intro];
    }

    protected override void Build()
    {
        base.Build();
        sky = Node.Add("Sky").CoverCanvas();
        EveningSky.AddTo(sky, GachaResultMenu.Ground);
        controller = Node.Add("Show").CoverCanvas().Add<GachaAnimDataManager>();
        cursor = controller.Bone(MirrorFigure.Ball).Add("Cursor").At(0, -170).Add<Pointer>().Node;
        fullScreenBtn = Node.Add("ButtonScreen").CoverCanvas().Add<Button>();
        fullScreenBtn.FillsMargins = true;
        skipBtn = AddSkipButton();
    }

    protected override void OnUiAwake()
    {
        fullScreenBtn.OnClickExt(OnFullScreenBtnClicked);
        SoundManager.Instance.PlayBGM(Music.Summoning);
    }

    /// <param name="onComplete">Runs when the player leaves the last result.</param>
    public void Play(GachaData gachaData, IReadOnlyList<GachaRewardCharaChangedData> list, Action? onComplete)
    {
        this.gachaData = gachaData;
        this.onComplete = onComplete;
        rewardList = list;
        maxRarity = list.Select(outcome => outcome.GetRarity(Player.Tables.Core)).DefaultIfEmpty(1).Max();
        isSkip = cursor.Active = fullScreenBtn.Node.Active = false;
        skipBtn.Node.Active = !IsTutorial;
        ShowFigure();
        Phase = Status.Intro;
        Play(PickIntro(maxRarity, Host.Random.NextDouble()), () => StartRoutine(PlayWaitInput()));
    }

    /// <summary>
    /// Plays a step of the show. It reports its end instead of continuing with the next setting. After the show was skipped, further steps are not
    /// played.
    /// </summary>
    void Play(string name, Action? onStepEnd) =>
        controller.Play(isSkip || Find(name) is not { } step ? null : step with { NextOperationArgs = null }, onStepEnd);

    IEnumerator<Wait> PlayWaitInput()
    {
        Phase = Status.Wait;
        isWaitInputFin = false;
        fullScreenBtn.Node.Active = true;
        Play(WaitInput, null);
        var pointerTime = Host.Time.Now + TimeSpan.FromSeconds(PointerDelay);
        while (!isWaitInputFin && !isSkip)
        {
            if (!cursor.Active && Host.Time.Now >= pointerTime)
            {
                cursor.Active = true;
                cursor.DoPop(0, FadeTime);
            }
            yield return Wait.Frame;
        }
        cursor.Active = false;
        Phase = Status.GachaFx;
        Play(maxRarity switch { <= 2 => GachaFx1, 3 => GachaFx2, _ => GachaFx3 }, PlayCharaAnim);
    }

    void PlayCharaAnim()
    {
        Phase = Status.Chara;
        fullScreenBtn.Node.Active = skipBtn.Node.Active = false;
        // The figure stays until the next screen has covered it.
        Node.DoSequence().Interval(FadeTime).Call(HideFigure);
        if (isSkip)
        {
            StartRoutine(PlayGachaResult());
            return;
        }
        var reveal = MenuMgr.CreateMenuUi<GachaGetCharaMenu>();
        reveal.ShowHideSkipBtn(!IsTutorial);
        reveal.SetResult(() => StartRoutine(PlayGachaResult()),
            rewardList.Select(outcome => new CharaResult(outcome.Chara.MasterId, outcome.OldRarity, outcome.Chara.Rarity, outcome.Chara.ShardNum)));
    }

    IEnumerator<Wait> PlayGachaResult()
    {
        Phase = Status.Result;
        // The result has to wait for a menu that is still fading out, since the stack cannot close another one until then.
        while (!Node.Interactable) yield return Wait.Frame;
        MenuMgr.CreateMenuUi<GachaResultMenu>().Set(gachaData, rewardList, ReGacha);
    }

    /// <summary>Continues after the result: with the results of another draw, or with an empty list when the player leaves.</summary>
    void ReGacha(IReadOnlyList<GachaRewardCharaChangedData> list)
    {
        if (gachaData.MasterDataRecord.IsTutorial) onComplete?.Invoke();
        else if (list.Count > 0) MenuMgr.Back(() => Play(gachaData, list, onComplete));
        else
        {
            onComplete?.Invoke();
            MenuMgr.Back(() => MenuMgr.Back(() => SoundManager.Instance.PlayBGM(Music.Home)));
        }
    }

    /// <summary>Hides the figure. The sky behind it is the same as on the result screen, and is visible during the change between the two.</summary>
    void HideFigure()
    {
        controller.Node.Active = false;
        controller.Node.Alpha = 0;
        sky.Active = true;
    }

    void ShowFigure()
    {
        controller.Node.Active = true;
        controller.Node.DoFade(1, FadeTime).OnComplete(() => sky.Active = !controller.Node.Active);
    }

    void OnFullScreenBtnClicked()
    {
        if (Phase == Status.Wait) isWaitInputFin = true;
        else if (Phase == Status.GachaFx) controller.ForceAnimFin();
    }

    internal override void Leave()
    {
        if (Phase >= Status.Chara) return;
        isSkip = true;
        controller.OnPlayAnimFin();
    }
}
