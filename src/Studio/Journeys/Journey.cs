namespace Game.Journeys;

/// <summary>
/// Plays the whole game as a sensible player would, with three visits a day and half an hour in all. The same seed always gives the same result.
/// </summary>
public sealed class Journey(int seed) : IDisposable
{
    static readonly DateTimeOffset Beginning = new(2030, 4, 1, 0, 0, 0, TimeSpan.Zero);
    static readonly (int Hour, int Minutes)[] Visits = [(8, 9), (13, 7), (20, 14)];
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(30);

    readonly Traveller me = new(new(PackedContent.Download.ReadFile), seed);

    /// <summary>The last completed day, from 1.</summary>
    public int Day { get; private set; }
    public Diary Diary { get; } = new();
    public PlayerState Player => me.State;

    public void PlayDay()
    {
        foreach (var (hour, minutes) in Visits)
        {
            me.Arrive(Beginning.AddDays(Day).AddHours(hour));
            if (!Player.BaseComp.IsTutorialFinished) me.PlayTutorial();
            me.StayFor(TimeSpan.FromMinutes(minutes));
            Visit();
        }
        Diary.Note(++Day, Player);
    }

    void Visit()
    {
        var quests = new QuestErrands(me);
        me.Collect();
        while (me.TimeLeft > TimeSpan.Zero)
        {
            DoChores();
            if (!me.Duel() && !quests.Fight()) me.Spend(Pause);
        }
        DoChores();
        me.Claim();
    }

    /// <summary>Does all tasks. The first ones have priority for rice and iron.</summary>
    void DoChores()
    {
        me.TakeProducts();
        me.ReadLetters();
        me.Claim();
        me.UseItems();
        me.Summon();
        me.Build();
        me.Research();
        me.Craft();
        me.GrowHeroes();
        me.PickTeam();
        me.StrengthenGear();
    }

    public void Dispose() => me.Dispose();
}
