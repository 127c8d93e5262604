using System.Diagnostics;
using Game.Battle;
using Game.Battle.Playback;
using Game.Samples;
using Tavix.Engine;

namespace Bench;

/// <summary>
/// What the frames of a battle cost, from the moment its loading screen lifts: bombs and blasts take the whole board before five enemies,
/// the enemies answer, and a hero uses his skill. The first battle of a run is told apart, since it does everything for the first time.
/// </summary>
static class Cascades
{
    const int LaterBattles = 3;
    const double LongestFrame = 40;

    readonly record struct Frame(double Time, double Processor, long Bytes, PlaybackState State);

    public static void Run()
    {
        using var game = new SampleGame();
        using var upright = new Display();
        using var wide = new Display(1920, 1080);
        Report("720 × 1280, first battle", Play(game, upright, seed: 0));
        Report("720 × 1280, later battles", [.. Enumerable.Range(1, LaterBattles).SelectMany(seed => Play(game, upright, seed))]);
        Report("1920 × 1080", Play(game, wide, seed: 1));
    }

    static List<Frame> Play(HeadlessGame game, Display display, int seed)
    {
        var meter = game.Run(game.Host.Root.Add<Meter>);
        meter.Display = display;
        var stage = new StagedBattle(game, SampleBattle.Duel(level: 30, seed)).Wait(1);
        meter.LeaveOut(() => stage.LayWild());
        stage.Wait(1).Tap(StagedBattle.WildBomb).WaitForIdle();
        var hero = stage.Battle.HeroDict.Values.First(view => view.HP > 0).Chara;
        meter.LeaveOut(() => stage.FillMana(hero));
        stage.Wait(.5).Press($"Hero{hero.Index}").WaitForIdle().Wait(1);
        game.Run(meter.Destroy);
        return meter.Frames;
    }

    static void Report(string name, List<Frame> frames)
    {
        var worst = frames.MaxBy(frame => frame.Processor);
        long[] bytes = [.. frames.Select(frame => frame.Bytes).Order()];
        Console.WriteLine($"{name}: {frames.Count} frames");
        Console.WriteLine($"  time       {frames.Average(frame => frame.Time):F1} ms each, the longest {frames.Max(frame => frame.Time):F1} ms");
        Console.WriteLine($"  processor  {frames.Average(frame => frame.Processor):F1} ms each, at most {worst.Processor:F1} ms (in {worst.State}),"
            + $" {frames.Count(frame => frame.Processor > LongestFrame)} above {LongestFrame} ms");
        Console.WriteLine($"  allocated  {bytes[bytes.Length / 2]} bytes in the median frame, {bytes.Average():F0} on average");
    }

    /// <summary>Draws every frame of the game, and measures from one to the next.</summary>
    sealed class Meter : Component
    {
        long lastTime, lastBytes;
        TimeSpan lastProcessor;
        CoreGameController? battle;
        bool hasStart;

        public Display Display { get; set; } = null!;
        public List<Frame> Frames { get; } = new(4096);

        /// <summary>Does something that no player's game would do, and leaves it out of the count.</summary>
        public void LeaveOut(System.Action staging)
        {
            staging();
            hasStart = false;
        }

        protected override void OnFrame()
        {
            Display.Show(Host);
            var processor = Environment.CpuUsage.TotalTime;
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            if (hasStart && battle is { IsOver: false })
            {
                double time = Stopwatch.GetElapsedTime(lastTime).TotalMilliseconds;
                Frames.Add(new(time, (processor - lastProcessor).TotalMilliseconds, bytes - lastBytes, battle.Playback.CurrentState));
            }
            if (battle is null && Host.Root.FindRunning<CoreGameController>() is { Playback.CurrentState: PlaybackState.InitBoard } begun)
                battle = begun;
            hasStart = true;
            lastProcessor = Environment.CpuUsage.TotalTime;
            lastBytes = GC.GetAllocatedBytesForCurrentThread();
            lastTime = Stopwatch.GetTimestamp();
        }
    }
}
