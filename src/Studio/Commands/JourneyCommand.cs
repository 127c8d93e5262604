using System.CommandLine;
using Game.Character;
using Game.Journeys;

namespace Game.Commands;

/// <summary>Plays the game from the tutorial to its end, to check whether the tables let a player reach it, and when.</summary>
sealed class JourneyCommand : Command
{
    readonly Option<int> seed = new("--seed") { Description = "Of boards, drops and draws.", DefaultValueFactory = _ => 1 };

    public JourneyCommand() : base("journey", "Let a bot play the whole game without cheats, and tell on which day each milestone falls.")
    {
        Add(seed);
        SetAction(options => Play(options.GetValue(seed)));
    }

    static int Play(int seed)
    {
        using var journey = new Journey(seed);
        var diary = journey.Diary;
        Console.WriteLine("day castle quest  power   rice   iron   mana  open missions");
        while (!diary.IsComplete && !diary.IsStuck)
        {
            journey.PlayDay();
            var player = journey.Player;
            var me = player.BaseComp;
            Console.WriteLine($"{journey.Day,3} {player.CityComp.GetCurrentBaseLevel(),6} {me.S1QuestId,5} {player.GetTeam().GetPower(player.Tables.Core),6} "
                + $"{me.Rice,6} {me.Iron,6} {me.Mana,6}  {string.Join(' ', player.GetOpenMissions().Select(mission => mission.Id))}");
        }
        Console.WriteLine();
        foreach (var (milestone, day) in diary.Days) Console.WriteLine($"{milestone,-11} {(day == null ? "not reached" : $"day {day}")}");
        return diary.IsComplete ? 0 : Common.Refuse("A week has passed without a milestone.");
    }
}
