/*
 * Runs a Journey day by day and prints a row about the player after each, until the diary is
 * complete or stuck. Then it lists the day of each milestone and what the garden yielded early on.
 * The exit code tells whether the diary was completed.
 */
using System.CommandLine;
using Game.Character;
using Game.Journeys;

namespace Game.Commands;

/// <summary>Plays the game from the tutorial to its end, to check whether the tables let a player reach it, and when.</summary>
sealed class JourneyCommand : Command
{
    const int FirstDays = 3;

    readonly Option<int> seed = new("--seed") { Description = "Of boards, drops and draws.", DefaultValueFactory = _ => 1 };
    readonly Option<int> visits = new("--visits") { Description = "On each day.", DefaultValueFactory = _ => Journey.MaxVisits };

    public JourneyCommand() : base("journey", "Let a bot play the whole game without cheats, and tell on which day each milestone falls.")
    {
        // The allowed values are compared as text, so the numbers from 1 to MaxVisits are turned
        // into strings.
        visits.AcceptOnlyFromAmong([.. Enumerable.Range(1, Journey.MaxVisits).Select(n => $"{n}")]);
        Add(seed);
        Add(visits);
        SetAction(options => Play(options.GetValue(seed), options.GetValue(visits)));
    }

    static int Play(int seed, int visits)
    {
        using var journey = new Journey(seed, visits);
        var diary = journey.Diary;
        string harvests = "";
        Console.WriteLine("day castle quest  power   rice   iron   mana  open missions");
        // The diary is checked only between days, so the day that completes it or gets stuck still
        // has its row.
        while (!diary.IsComplete && !diary.IsStuck)
        {
            journey.PlayDay();
            // The shares are noted once, after day 3, because later days would change the income.
            // They stay empty if the journey ends sooner.
            if (journey.Day == FirstDays) harvests = string.Join(", ", journey.Income.Harvests.Select(harvest => $"{harvest.Kind} {harvest.Percent} %"));
            var player = journey.Player;
            var me = player.BaseComp;
            Console.WriteLine($"{journey.Day,3} {player.CityComp.GetCurrentBaseLevel(),6} {me.S1QuestId,5} {player.GetTeam().GetPower(player.Tables.Core),6} "
                + $"{me.Rice,6} {me.Iron,6} {me.Mana,6}  {string.Join(' ', player.GetOpenMissions().Select(mission => mission.Id))}");
        }
        Console.WriteLine();
        // Milestones without a day were not reached. They are printed before the exit code is
        // chosen, so a stuck journey shows how far it came.
        foreach (var (milestone, day) in diary.Days) Console.WriteLine($"{milestone,-11} {(day == null ? "not reached" : $"day {day}")}");
        Console.WriteLine($"From the garden in the first {FirstDays} days: {harvests}");
        return diary.IsComplete ? 0 : Common.Refuse("A week has passed without a milestone or a finished mission.");
    }
}
