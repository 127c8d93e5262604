namespace Game.Journeys;

/// <summary>
/// Plays the whole game as a sensible player would, for half an hour a day. The same seed always gives the same result.
/// </summary>
/// <param name="visits">The visits on each day, from 1 to <see cref="MaxVisits"/>.</param>
public sealed class Journey(int seed, int visits = Journey.MaxVisits) : IDisposable
{
    public const int MaxVisits = 3;

    static readonly DateTimeOffset Beginning = new(2030, 4, 1, 0, 0, 0, TimeSpan.Zero);
    /// <summary>What a day looks like with one visit, with two, and with three.</summary>
    static readonly (int Hour, int Minutes)[][] Days = [[(20, 30)], [(8, 12), (20, 18)], [(8, 9), (13, 7), (20, 14)]];
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(30);

    readonly JourneyPlayer me = new(new(PackedContent.Download.ReadFile), seed);

    /// <summary>The last completed day, from 1.</summary>
    public int Day { get; private set; }
    public Diary Diary { get; } = new();
    public PlayerState Player => me.State;
    public Income Income => me.Income;

    public void PlayDay()
    {
        foreach (var (hour, minutes) in Days[visits - 1])
        {
            me.Arrive(Beginning.AddDays(Day).AddHours(hour));
            if (!Player.BaseComp.IsTutorialFinished) me.PlayTutorial();
            me.BeginVisit(TimeSpan.FromMinutes(minutes));
            Visit();
        }
        Diary.Note(++Day, Player);
    }

    void Visit()
    {
        var quests = new QuestTasks(me);
        me.Collect();
        while (me.TimeLeft > TimeSpan.Zero)
        {
            DoTasks();
            if (!me.Duel() && !quests.Fight()) me.Spend(Pause);
        }
        DoTasks();
        me.Claim();
    }

    /// <summary>Does all tasks. The first ones have priority for rice and iron.</summary>
    void DoTasks()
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
