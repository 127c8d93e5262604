namespace Game.Character;

/// <summary>One hero at a time, with the three steps of growth.</summary>
public sealed partial class CharaStrengthMenu : MenuUIBase
{
    const float LookFadeTime = .5f;

    /// <summary>The title and the text that explain each step.</summary>
    static readonly (string Title, string Text)[] Explanations =
    [
        (Words.AboutLevels, Words.AboutLevelsInfo),
        (Words.AboutRanks, Words.AboutRanksInfo),
        (Words.AboutStars, Words.AboutStarsInfo),
    ];

    CharacterTableRecord[] heroes = [];
    CharaStrengthMode mode;
    /// <summary>The turn to another hero that waits for the end of an animation: 1, -1, or 0 for none.</summary>
    int waitingTurn;
    /// <summary>Whether the animation of a step is playing, and not that of another hero or of the large view.</summary>
    bool isGrowing;
    /// <summary>Whether the tutorial's level has been raised.</summary>
    bool isLessonOver;

    CharacterTableRecord Kind => heroes[spineDrawer.CurrentIndex];
    CharaData Chara => Player.CharaComp.GetChara(Kind.Id)!;
    CharaStrengthUIBase StrengthUI => charaStrengthUI[(int)mode];

    protected override void OnUiAwake()
    {
        bar.Back.OnClickExt(OnCloseBtnClicked, UiSound.Cancel);
        bar.Close.OnClickExt(OnCloseBtnClicked, UiSound.Cancel);
        btnInfo.OnClickExt(() => ShowMessage(Explanations[(int)mode].Title, Explanations[(int)mode].Text), UiSound.Select);
        btnStory.OnClickExt(() => ShowMessage(Words.StoryToTell, Kind.DescId), UiSound.Select);
        btnLook.OnClickExt(() => RunBlocking(ShowLarge()), UiSound.Select);
        btnPrevChara.OnClickExt(() => Turn(-1), UiSound.Select);
        btnNextChara.OnClickExt(() => Turn(1), UiSound.Select);
        btnLookClose.OnClickExt(() => btnLookClose.Node.Active = false, UiSound.Cancel);
        btnStrength.OnClickExt(OnStrengthBtnClicked, UiSound.Select);
        charaStatusPanel.Numbers.SkillButton.OnClickExt(() => DialogSkillDesc.Open(DlgMgr, Kind.ActiveSkillId(Chara.Rarity)), UiSound.Select);
        tabs.OnSelected(index => SetStrengthMode((CharaStrengthMode)index));
        spineDrawer.Dragged += Turn;
        btnStrength.LongPresses.Listen(this, _ => OnLevelupBtnPressed());
        spineDrawer.Lock = !Player.BaseComp.IsTutorialFinished;
        CommandStepService.Next(StepReport.GrowthOpened);
    }

    /// <summary>Opens the screen for one hero, without the controls for growth.</summary>
    public static void View(MenuUIManager menus, CharaData chara) => menus.CreateMenuUi<CharaStrengthMenu>(menu => menu.Set([chara], 0, canStrength: false));

    /// <summary>Shows these heroes of the player, one on each page, beginning with the given one.</summary>
    /// <param name="canStrength">False hides the controls for growth.</param>
    public void Set(IReadOnlyList<CharaData> charaDataList, int dataIndex, bool canStrength)
    {
        heroes = [.. charaDataList.Skip(dataIndex).Concat(charaDataList.Take(dataIndex)).Select(chara => Player.Tables.Core.CharacterTable[chara.MasterId])];
        UpdateLayout(canStrength);
        this.Follow(Refresh);
    }

    /// <summary>Moves a node to the middle of another, with its own size and no rotation.</summary>
    public static void SetParent(Node child, Node parent)
    {
        child.MoveTo(parent);
        (child.Position, child.Turn, child.Scale) = (default, 0, Vector2.One);
    }

    /// <summary>Shows the hero of a page in the figure view of another node.</summary>
    public void OnCharaLoadRequest(int pageNo, Node pageGo) => pageGo.Get<CharaSpineStrength>()?.Set(heroes[pageNo]);

    /// <summary>Shows the hero's current state. During an animation, the screen keeps the old one.</summary>
    void Refresh()
    {
        if (controls.Interactable) Show(Chara);
    }

    /// <summary>Plays an animation, and blocks the controls until it has ended.</summary>
    /// <param name="isGrowth">Whether the work is a step of growth.</param>
    void RunBlocking(IEnumerator<Wait> work, bool isGrowth = false)
    {
        if (controls.Interactable) StartRoutine(Run());

        IEnumerator<Wait> Run()
        {
            controls.Interactable = false;
            isGrowing = isGrowth;
            yield return StartRoutine(work);
            isGrowing = false;
            controls.Interactable = true;
            Refresh();
            if (waitingTurn != 0) Turn(waitingTurn);
        }
    }

    void SetStrengthMode(CharaStrengthMode chosen)
    {
        if (chosen == mode) return;
        // If the tutorial points at the button of the current step, no other control reacts.
        if (ButtonExtension.Target is not null)
        {
            tabs.Selected = (int)mode;
            return;
        }
        SoundEffects.Play(UiSound.Select);
        mode = chosen;
        Refresh();
        FadeInStep();
    }

    void FadeInStep()
    {
        StrengthUI.Node.Alpha = 0;
        StrengthUI.Node.DoFade(1, FadeTime);
    }

    /// <summary>
    /// Shows the next or the previous hero. While a hero grows, the turn waits for the end of the animation: if it was ignored, the player's next click
    /// would raise the wrong hero.
    /// </summary>
    void Turn(int by)
    {
        if (controls.Interactable) RunBlocking(Slide(by));
        else if (isGrowing) waitingTurn = by;
    }

    IEnumerator<Wait> Slide(int by)
    {
        waitingTurn = 0;
        triumph.Alive?.Node.Destroy(); // it was for the hero who leaves
        yield return spineDrawer.GoTo(spineDrawer.CurrentIndex + by);
    }

    /// <summary>Shows the hero in the large view until the player presses the cross, which then disappears.</summary>
    IEnumerator<Wait> ShowLarge()
    {
        ui.Interactable = false;
        ui.DoFade(0, LookFadeTime);
        yield return StartRoutine(spineDrawer.CharaMove());
        ui.Active = false;
        btnLookClose.Node.Active = true;
        btnLookClose.Node.DoPop(0, FadeTime);
        yield return Wait.Until(() => !btnLookClose.Node.Active);
        ui.Active = true;
        ui.DoFade(1, LookFadeTime);
        yield return StartRoutine(spineDrawer.CharaBackTo());
        ui.Interactable = true;
    }

    void ShowMessage(string titleId, string textId) => DlgMgr.CreateDialog<DialogCharaStory>(dialog => dialog.Set(Localize(titleId), Localize(textId)));

    void OnCloseBtnClicked()
    {
        CommandStepService.Next(StepReport.GrowthClosed);
        CloseUi();
        CharaVoice.Stop();
    }
}
