namespace Game.Battle.Results;

/// <summary>The end of a duel: who has won, and what that does to the player's trophies.</summary>
public sealed partial class BattleResultDummy : ResultMenu
{
    const double Pause = .5, CountTime = .6;

    /// <summary>The button of a duel's result has no sound.</summary>
    protected override void OnUiAwake() => Ok.OnClickExt(OnOK);

    /// <param name="heroId">The hero who cheers or grieves before the arena.</param>
    /// <param name="trophyChange">None when nothing was at stake.</param>
    public void Set(bool isWon, int heroId, int? trophyChange)
    {
        hero.Show(heroId, isWon ? "win" : "lose");
        ShowOutcome(isWon, hasTrophies: trophyChange is not null);
        if (trophyChange is not { } change) return;
        var trophies = AddTrophies(change);
        Node.DoSequence().Interval(Pause).Call(() => trophies.CountUp(CountTime));
    }
}
