using Game.Sdk;

namespace Game.Character;

/// <summary>The action button: the request of each step, and what follows when the server has accepted it.</summary>
partial class CharaStrengthMenu
{
    const float MessageTime = 1;

    void OnStrengthBtnClicked()
    {
        if (mode == CharaStrengthMode.LevelUp && Chara.Level >= Player.GetCharaMaxLevel(Chara)) ShowPopupMsg(GetCapTextId());
        if (Player.CheckGrowth(Chara, mode) != Result.Ok) return;
        RunBlocking(mode switch
        {
            CharaStrengthMode.LevelUp => DoLevelUp(cheers: 1, onAccepted: EndLesson),
            CharaStrengthMode.RankUp => DoRankUp(),
            _ => DoRarityUp(),
        }, isGrowth: true);
    }

    /// <summary>The tutorial raises one level and then leads out of the screen, so the button must not seem to offer another one.</summary>
    void EndLesson()
    {
        isLessonOver = CommandStepService.IsWaiting;
        CommandStepService.Next(StepReport.LevelUpAccepted);
    }

    /// <summary>Returns the text that says how to raise the maximum level.</summary>
    string GetCapTextId()
    {
        bool canGainStar = Chara.Rarity < CharacterUtility.GetCharaMaxRarity(Player.Tables.Core);
        bool canGainRank = Chara.CharaRank < CharacterUtility.GetCharaMaxRank(Player.Tables);
        return (canGainStar, canGainRank) switch
        {
            (true, true) => Words.StarOrRankForMoreLevels,
            (false, true) => Words.RankForMoreLevels,
            (true, false) => Words.StarForMoreLevels,
            (false, false) => Words.HeroIsFullyGrown,
        };
    }

    void OnLevelupBtnPressed()
    {
        if (!Player.BaseComp.IsTutorialFinished) return;
        if (Player.CheckGrowth(Chara, mode) == Result.Ok && mode == CharaStrengthMode.LevelUp) RunBlocking(OnLevelUpNoStop(), isGrowth: true);
        else OnStrengthBtnClicked();
    }

    /// <summary>Raises the level again and again, faster and faster, while the finger stays on the button.</summary>
    IEnumerator<Wait> OnLevelUpNoStop()
    {
        // A request takes the finger from the button, so the finger is followed here.
        var finger = Host.Touches.Fingers.FirstOrDefault(held => btnStrength.Node.Contains(held.At));
        bool IsHeld() => finger is { Phase: TouchPhase.Began or TouchPhase.Moved } && btnStrength.Node.Contains(finger.At);

        for (int gained = 1; IsHeld() && Player.CheckGrowth(Chara, mode) == Result.Ok; gained++)
        {
            TimeSpan? acceptedAt = null;
            yield return StartRoutine(DoLevelUp(cheers: 0, () => acceptedAt = Host.Time.Now));
            // The pause is counted from the reply, because each part of the animation may end a frame late.
            if (acceptedAt is not { } begin) yield break;
            var next = begin + TimeSpan.FromSeconds(CharaLevelUpUI.StrengthTime + gained switch { < 2 => .5, < 5 => .3, _ => .1 });
            yield return Wait.Until(() => Host.Time.Now >= next || !IsHeld());
        }
        spineDrawer.Spine.Cheer(1);
    }

    /// <summary>Shows the hero's new state, and makes the hero cheer this many times.</summary>
    void Grow(int cheers)
    {
        Show(Chara, hasGrown: true);
        if (cheers > 0) spineDrawer.Spine.Cheer(cheers);
    }

    IEnumerator<Wait> DoLevelUp(int cheers, Action onAccepted)
    {
        int tutorialId = ParameterManager.Instance.TutorialParameter.StepUp();
        var request = new LevelUpCharaCmd { MasterId = Kind.Id, TargetLevel = Chara.Level + 1, TutorialId = tutorialId }.Request(DlgMgr, _ => Announce());
        yield return request.Wait();
        if (request.IsError) yield break;
        var animation = StartRoutine(StrengthUI.OnStrength(spineDrawer.Spine, () => Grow(cheers)));
        onAccepted();
        yield return animation;
        ShowPopupMsg(Words.LevelUpDone);
    }

    IEnumerator<Wait> DoRankUp()
    {
        var request = new RankUpCharaCmd { MasterId = Kind.Id }.Request(DlgMgr, _ => Announce());
        yield return request.Wait();
        if (request.IsError) yield break;
        yield return StartRoutine(StrengthUI.OnStrength(spineDrawer.Spine, () =>
        {
            CelebrateGrowth(Words.RankUpDone, VoiceType.Awake);
            gradeIcon.Node.DoPop(1.8f, .4);
        }));
    }

    IEnumerator<Wait> DoRarityUp()
    {
        bool isAccepted = false;
        var dialog = DlgMgr.CreateDialog<DialogCharaRarityUp>(opened => opened.Set(Chara, () => isAccepted = true));
        yield return Wait.Until(() => dialog.IsDestroyed);
        if (!isAccepted) yield break;
        Announce();
        yield return StartRoutine(StrengthUI.OnStrength(spineDrawer.Spine, () =>
        {
            StartRoutine(charaStatusPanel.Rarity.PlayRarityUpAnim(Chara.Rarity));
            CelebrateGrowth(Words.StarUpDone, VoiceType.Ascension);
        }));
    }

    /// <summary>Shows and celebrates a new rank or star.</summary>
    void CelebrateGrowth(string textId, VoiceType voice)
    {
        Grow(cheers: 2);
        FadeInStep();
        ShowTriumph(textId);
        Kind.PlayVoice(voice, interrupts: true);
    }

    void Announce()
    {
        GameEvent.Trigger(GameEventData.CharaDataUpdated, 0, Chara);
        SendCharaEvent(mode, Chara);
    }

    static void SendCharaEvent(CharaStrengthMode step, CharaData grown)
    {
        var (name, key, value) = step switch
        {
            CharaStrengthMode.LevelUp => ("Character_Levelup", "level", grown.Level),
            CharaStrengthMode.RankUp => ("Character_Rankup", "rank", grown.CharaRank),
            _ => ("Character_Rarityup", "star", grown.Rarity),
        };
        NMBApplication.Instance.Track(name, new() { ["id"] = grown.MasterId, [key] = value });
    }

    static void ShowPopupMsg(string textId) => TipPopup.Instance.ShowDialogMessage(Localize(textId), MessageTime, "evt_buildup_succeed_a", MessageTop);
}
