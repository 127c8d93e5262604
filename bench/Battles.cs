/*
 * Times the battle logic alone, without a screen. Run loads the tables, builds a team that fights
 * against itself, plays a warm-up whose result is dropped, and prints one line per round. Play
 * starts battle after battle until the requested number of swaps is done.
 */
using System.Diagnostics;
using Game;
using Game.InGame.Battle;
using Game.Master;
using Game.Master.Core;

namespace Bench;

/// <summary>Measures how many swaps a battle resolves per second on one core: cascade, attacks and the enemies' turn, with ten fighters.</summary>
static class Battles
{
    const int Warm = 20_000, Swaps = 200_000, Rounds = 5;

    public static void Run()
    {
        var tables = new CoreTables(MasterData.LoadDataFromDataArray(PackedContent.Download.ReadFile(CoreTables.AssetKey)));
        var team = tables.CharacterTable.Records.Keys.Take(BattleUtility.MaxHero)
            .Select(id => new BattleRuntimeCharaData { MasterId = id, Level = 60, Rarity = 3, Rank = 3 }).ToArray();
        Play(tables, team, Warm);
        for (int round = 0; round < Rounds; round++)
        {
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            var time = Play(tables, team, Swaps);
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
            // 200,000 swaps in 2 seconds would print as 100,000 a second and 10 µs each.
            Console.WriteLine($"{Swaps / time.TotalSeconds,9:N0} swaps a second   {time.TotalMicroseconds / Swaps,5:F1} µs"
                + $" and {bytes / Swaps,6:N0} bytes each, the search for moves included in the bytes");
        }
    }

    static TimeSpan Play(CoreTables tables, BattleRuntimeCharaData[] team, int swaps)
    {
        var time = new Stopwatch();
        // Seeds start at 0 in each call, so the rounds go through the same seeds. The last battle
        // is abandoned when the swaps run out.
        for (int seed = 0; swaps > 0; seed++)
        {
            var core = new BattleCore(tables, new(seed, CombatType.PvP, 0, team, [], team));
            while (core.GameSet == GameSets.Undecided && swaps > 0)
            {
                // Without a possible move the board is shuffled and searched again, which does not
                // count as a swap. Search and shuffle stay outside the stopwatch.
                if (MoveSearch.CheckViability(core.Board.Pieces) is not var (first, second))
                {
                    core.Shuffle();
                    continue;
                }
                time.Start();
                core.DoSwapPiece(first.X, first.Y, second.X, second.Y);
                time.Stop();
                swaps--;
            }
        }
        return time.Elapsed;
    }
}
