using System.Diagnostics;
using Game.Battle;
using Game.Battle.Results;
using Game.Bots;
using Game.City;
using Game.Option;
using SkiaSharp;
using Tavix.Engine;
using Tavix.Scene;

namespace Bench;

/// <summary>What a player's machine has to do on the way from the title to a first victory, with every frame drawn as a window draws it.</summary>
static class Screens
{
    /// <summary>Of a new window on a desktop of 1920 × 1080.</summary>
    static readonly SKSizeI UsualSize = new(546, 972);
    /// <summary>The game's clock runs far ahead here, but memory goes back to the machine in real time.</summary>
    static readonly TimeSpan Resting = TimeSpan.FromSeconds(1);

    const int FirstQuest = 201, FreeBanner = 3, DragSteps = 40, DragStep = 8;
    const double Settling = 4, Watched = 4, Megabyte = 1 << 20;

    public static void Run(string[] args)
    {
        var size = args is [var width, var height] ? new SKSizeI(int.Parse(width), int.Parse(height)) : UsualSize;
        using var game = PlayedGame.AtTitle(isDeveloper: true);
        var meter = game.Run(game.Host.Scenes.Persistent.Add<Meter>);
        meter.Resize(size.Width, size.Height);
        Console.WriteLine("screen            longest frame while it opens   processor a frame once it stands   process");

        Visit("title", () => { });
        Visit("garden with news", game.EnterCity);
        Visit("garden", () => game.Tap("ButtonOk"));
        var city = game.WaitFor<CitySceneController>();
        Visit("dragged window", DragWindow);
        Visit("options", () => game.Run(() => city.MenuUIManager.CreateMenuUi<OptionMenu>()));
        game.Run(() => city.MenuUIManager.Back());
        var tour = new BattleTour(game);
        tour.Train(level: 20);
        Visit("waiting battle", () => tour.StartQuest(FirstQuest));
        WinBattle();
        Visit("victory", () => game.WaitFor<BattleResultWin>());
        Visit("garden again", () =>
        {
            game.Tap("ButtonOk");
            game.WaitForScene(SceneType.CityScene);
        });

        Visit("banners", () => game.OpenBanner(FreeBanner));
        Visit("waiting seed", () => game.Draw("ButtonDraw1"));
        Visit("revealed hero", () => game.Tap("ButtonScreen"));
        Visit("draw's result", () => game.Tap("ButtonNext"));

        // In a method of its own, so that no variable keeps the battle alive.
        void WinBattle() => tour.Fight(game.WaitFor<CoreGameController>());

        void DragWindow()
        {
            for (int step = 1 - DragSteps; step < DragSteps; step++)
            {
                int more = (DragSteps - 1 - Math.Abs(step)) * DragStep;
                meter.Resize(size.Width + 2 * more, size.Height + more);
                game.Step();
            }
        }

        void Visit(string name, Action open)
        {
            meter.Longest = TimeSpan.Zero;
            open();
            game.Step(Settling);
            var longest = meter.Longest;
            var processor = Environment.CpuUsage.TotalTime;
            long frames = game.Host.Frames.GetFrameCount();
            game.Step(Watched);
            var each = (Environment.CpuUsage.TotalTime - processor) / (game.Host.Frames.GetFrameCount() - frames);
            Thread.Sleep(Resting);
            Console.WriteLine($"{name,-16} {longest.TotalMilliseconds,26:F0} ms {each.TotalMilliseconds,31:F1} ms {Environment.WorkingSet / Megabyte,6:F0} MB");
        }
    }

    /// <summary>Draws every frame of the game, and keeps the longest time that this took.</summary>
    sealed class Meter : Component
    {
        readonly FrameBuffer frameBuffer = new();
        SKBitmap pixels = new();

        public TimeSpan Longest { get; set; }

        public void Resize(int width, int height)
        {
            pixels.Dispose();
            pixels = new(new SKImageInfo(width, height, Bands.Colors, SKAlphaType.Opaque));
        }

        protected override void OnCreated() => Keep(frameBuffer);

        protected override void OnFrame()
        {
            long start = Stopwatch.GetTimestamp();
            frameBuffer.Show(Host.Painter, pixels.GetPixels(), pixels.RowBytes, pixels.Width, pixels.Height);
            var time = Stopwatch.GetElapsedTime(start);
            if (time > Longest) Longest = time;
        }
    }
}
