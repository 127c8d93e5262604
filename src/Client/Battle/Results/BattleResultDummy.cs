namespace Game.Battle.Results;

/// <summary>The end of a duel: the winner, and the change in the player's trophies.</summary>
public sealed partial class BattleResultDummy : ResultMenu
{
    const double Pause = .5, CountTime = .6;

    /// <summary>Connects the button without a sound, as a duel's result has none.</summary>
    protected override void OnUiAwake() => Ok.OnClickExt(OnOK);

    /// <param name="heroId">The hero who is shown cheering or mourning in front of the arena.</param>
    /// <param name="trophyChange">Null if no trophies were at stake.</param>
    public void Set(bool isWon, int heroId, int? trophyChange)
    {
        hero.Show(heroId, isWon ? "win" : "lose");
        ShowOutcome(isWon, hasTrophies: trophyChange is not null);
        if (trophyChange is not { } change) return;
        var trophies = AddTrophies(change);
        Node.DoSequence().Interval(Pause).Call(() =>
        {
            if (change > 0) SoundEffects.Play("collect");
            trophies.CountUp(CountTime);
        });
    }
}
