namespace Game.Battle.Results;

/// <summary>
/// A won quest hands over what it brought, one thing after the other: stars, experience and resources, finds. Nobody has to wait for that.
/// </summary>
public sealed partial class BattleResultWin : ResultMenu
{
    const double FirstPause = .5, StarPause = .32, CountTime = .8, FindPause = .09;

    /// <summary>The finds before this one are seen.</summary>
    int findsShown;

    /// <summary>The tutorial says nothing of stars yet, and points at the way on.</summary>
    public void Set(Spoils spoils)
    {
        if (CommandStepService.IsWaiting) spoils = spoils with { Stars = [] };
        Lay(spoils);
        StartRoutine(HandOver(spoils));
        CommandStepService.Offer(Ok.Node);
        CommandStepService.Next(StepReport.WinScreenOpened);
    }

    public void SetCharacter(int heroId) => hero.Show(heroId, "win");

    IEnumerator<Wait> HandOver(Spoils spoils)
    {
        yield return Wait.Seconds(FirstPause);
        foreach (var (star, row) in spoils.Stars.Zip(conditions))
        {
            if (!star.IsWon) continue;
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

        while (findsShown < spoils.Finds.Count)
        {
            // Those below the edge of the list need no entrance.
            if (drops.Find(findsShown++) is not FindCell cell) continue;
            cell.Enter();
            SoundEffects.Play("item_pickup_common");
            yield return Wait.Seconds(FindPause);
        }
    }

    IEnumerator<Wait> Celebrate(LevelGauge risen)
    {
        SoundEffects.Play("evt_buildup_succeed_a");
        var star = Node.Add("NewLevel").CoverCanvas().Add<NewLevel>();
        yield return StartRoutine(star.Play(risen.Level, home: risen.Badge.CanvasPosition));
        risen.ShowMark();
    }

    /// <summary>After a quick pass it stands over the screen that asked for it, and there is no battle to leave.</summary>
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
