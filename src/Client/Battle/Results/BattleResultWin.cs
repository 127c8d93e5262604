namespace Game.Battle.Results;

/// <summary>
/// The result of a won quest. It shows one reward after the other: stars, experience and resources, items. The player need not wait for the end.
/// </summary>
public sealed partial class BattleResultWin : ResultMenu
{
    const double FirstPause = .5, StarPause = .32, CountTime = .8, FindPause = .09;

    /// <summary>The number of items that are already visible.</summary>
    int findsShown;
    NewLevel? newLevel;

    /// <summary>
    /// Shows the rewards. The tutorial has not explained stars yet and points at the button that leads on, so the stars are left out.
    /// </summary>
    public void Set(BattleRewards rewards)
    {
        if (CommandStepService.IsWaiting) rewards = rewards with { Stars = [] };
        if (rewards.IsSkipped) findsShown = rewards.Items.Count;
        UpdateLayout(rewards);
        foreach (var (star, row) in rewards.Stars.Zip(conditions))
            if (star.IsWon && !star.IsNew) row.LightAtOnce();
        StartRoutine(rewards.IsSkipped ? ShowAtOnce() : PlayRewards(rewards));
        CommandStepService.Offer(Ok.Node);
        CommandStepService.Next(StepReport.WinScreenOpened);
    }

    public void SetCharacter(int heroId) => hero.Show(heroId, "win");

    /// <summary>Shows all amounts before the player can close the menu. Only a new level takes its time.</summary>
    IEnumerator<Wait> ShowAtOnce()
    {
        SoundEffects.Play("collect");
        foreach (var gain in gains) gain.CountUp(CountTime).Complete();
        if (experience is null) yield break;
        int levelBefore = experience.Level;
        experience.Rise(CountTime).Complete();
        if (experience.Level > levelBefore) yield return StartRoutine(Celebrate(experience));
    }

    IEnumerator<Wait> PlayRewards(BattleRewards rewards)
    {
        yield return Wait.Seconds(FirstPause);
        foreach (var (star, row) in rewards.Stars.Zip(conditions))
        {
            if (!star.IsNew) continue;
            row.Light();
            SoundEffects.Play("gacha_star_normal");
            yield return Wait.Seconds(StarPause);
        }

        if (gains.Count > 0) SoundEffects.Play("collect");
        foreach (var gain in gains) gain.CountUp(CountTime);
        if (experience is not null)
        {
            int levelBefore = experience.Level;
            yield return experience.Rise(CountTime);
            if (experience.Level > levelBefore) yield return StartRoutine(Celebrate(experience));
        }

        while (findsShown < rewards.Items.Count)
        {
            // Items below the visible part of the list need no animation.
            if (drops.Find(findsShown++) is not FindCell cell) continue;
            cell.Enter();
            SoundEffects.Play("item_pickup_find");
            yield return Wait.Seconds(FindPause);
        }
    }

    IEnumerator<Wait> Celebrate(LevelGauge risen)
    {
        SoundEffects.Play("evt_player_level");
        newLevel = Node.Add("NewLevel").CoverCanvas().Add<NewLevel>();
        yield return StartRoutine(newLevel.Play(risen.Level, home: risen.Badge.CanvasPosition));
        risen.ShowMark();
    }

    /// <summary>Removes the star of a new level, since further rewards follow it. After a skipped quest they are already visible.</summary>
    protected override bool Uncover()
    {
        if (newLevel.Alive is not { } star || ParameterManager.Instance.QuestParameter.IsQuickPass) return false;
        star.Leave();
        return true;
    }

    /// <summary>
    /// Leaves the battle. After a skipped quest there is none: the result then lies over the screen that opened it, and only closes.
    /// </summary>
    protected override void OnOK()
    {
        var quest = ParameterManager.Instance.QuestParameter;
        if (quest.IsQuickPass)
        {
            quest.Reset();
            CloseUi();
        }
        else if (CommandStepService.IsWaiting)
        {
            quest.Reset();
            TransitionManager.Instance.ChangeScene(SceneType.CityScene, () => CommandStepService.Next(StepReport.GardenLoaded));
        }
        else base.OnOK();
    }
}
