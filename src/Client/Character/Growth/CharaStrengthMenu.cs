namespace Game.Character;

/// <summary>One hero at a time, and the three steps by which he grows.</summary>
public sealed partial class CharaStrengthMenu : MenuUIBase
{
    const float LookFadeTime = .5f;

    /// <summary>Title and text of the explanation of each step.</summary>
    static readonly (string Title, string Text)[] Explanations =
    [
        (Words.AboutLevels, Words.AboutLevelsInfo),
        (Words.AboutRanks, Words.AboutRanksInfo),
        (Words.AboutStars, Words.AboutStarsInfo),
    ];

    CharacterTableRecord[] heroes = [];
    CharaStrengthMode mode;

    CharacterTableRecord Kind => heroes[spineDrawer.CurrentIndex];
    CharaData Chara => Player.CharaComp.GetChara(Kind.Id)!;
    CharaStrengthUIBase StrengthUI => charaStrengthUI[(int)mode];

    protected override void OnUiAwake()
    {
        bar.Back.OnClickExt(OnCloseBtnClicked, UiSound.Cancel);
        bar.Close.OnClickExt(OnCloseBtnClicked, UiSound.Cancel);
        btnInfo.OnClickExt(() => Tell(Explanations[(int)mode].Title, Explanations[(int)mode].Text), UiSound.Select);
        btnStory.OnClickExt(() => Tell(Words.StoryToTell, Kind.DescId), UiSound.Select);
        btnLook.OnClickExt(() => Occupy(ShowLarge()), UiSound.Select);
        btnPrevChara.OnClickExt(() => Occupy(Turn(-1)), UiSound.Select);
        btnNextChara.OnClickExt(() => Occupy(Turn(1)), UiSound.Select);
        btnLookClose.OnClickExt(() => btnLookClose.Node.Active = false, UiSound.Cancel);
        btnStrength.OnClickExt(OnStrengthBtnClicked, UiSound.Select);
        charaStatusPanel.Numbers.SkillButton.OnClickExt(() => DialogSkillDesc.Open(DlgMgr, Kind.ActiveSkillId(Chara.Rarity)), UiSound.Select);
        tabs.OnSelected(index => SetStrengthMode((CharaStrengthMode)index));
        spineDrawer.Dragged += by => Occupy(Turn(by));
        btnStrength.LongPresses.Listen(this, _ => OnLevelupBtnPressed());
        spineDrawer.Lock = !Player.BaseComp.IsTutorialFinished;
        CommandStepService.Next(StepReport.GrowthOpened);
    }

    /// <summary>Opens it for one hero, without the controls of growth.</summary>
    public static void View(MenuUIManager menus, CharaData chara) => menus.CreateMenuUi<CharaStrengthMenu>(menu => menu.Set([chara], 0, canStrength: false));

    /// <summary>Pages through these heroes of the player, beginning with one of them.</summary>
    /// <param name="canStrength">False only shows them.</param>
    public void Set(IReadOnlyList<CharaData> charaDataList, int dataIndex, bool canStrength)
    {
        heroes = [.. charaDataList.Skip(dataIndex).Concat(charaDataList.Take(dataIndex)).Select(chara => Player.Tables.Core.CharacterTable[chara.MasterId])];
        Lay(canStrength);
        this.Follow(Refresh);
    }

    /// <summary>Hangs a node in the middle of another, upright and at its own size.</summary>
    public static void SetParent(Node child, Node parent)
    {
        child.MoveTo(parent);
        (child.Position, child.Turn, child.Scale) = (default, 0, Vector2.One);
    }

    /// <summary>Shows the hero of a page in the figure view of another node.</summary>
    public void OnCharaLoadRequest(int pageNo, Node pageGo) => pageGo.Get<CharaSpineStrength>()?.Set(heroes[pageNo]);

    /// <summary>While something plays, the screen keeps showing the hero as he was.</summary>
    void Refresh()
    {
        if (controls.Interactable) Show(Chara);
    }

    /// <summary>Runs something that plays for a while. Whatever could disturb it rests meanwhile.</summary>
    void Occupy(IEnumerator<Wait> work)
    {
        if (controls.Interactable) StartRoutine(Run());

        IEnumerator<Wait> Run()
        {
            controls.Interactable = false;
            yield return StartRoutine(work);
            controls.Interactable = true;
            Refresh();
        }
    }

    void SetStrengthMode(CharaStrengthMode chosen)
    {
        if (chosen == mode) return;
        // The tutorial may point at the button of the present step, and then nothing else reacts.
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

    IEnumerator<Wait> Turn(int by)
    {
        yield return spineDrawer.GoTo(spineDrawer.CurrentIndex + by);
    }

    /// <summary>Lasts until the player leaves the large view again, by a press on its cross, which then goes.</summary>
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

    void Tell(string titleId, string textId) => DlgMgr.CreateDialog<DialogCharaStory>(dialog => dialog.Set(Localize(titleId), Localize(textId)));

    void OnCloseBtnClicked()
    {
        CommandStepService.Next(StepReport.GrowthClosed);
        CloseUi();
        CharaVoice.Stop();
    }
}
