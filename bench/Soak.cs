using Game.Bots;
using Game.City;
using Game.Debug;
using Game.Option;
using Game.Samples;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Menu;
using Tavix.Scene;

namespace Bench;

/// <summary>Whether memory stays flat while a player opens and closes screens, scrolls lists and fights, round after round.</summary>
static class Soak
{
    const double UsualMinutes = 30, ReportMinutes = 3;
    const int Swipes = 4, Actions = 5;
    const double Megabyte = 1 << 20;

    static readonly int[] Quests = [201, 301, 401, 501];

    /// <summary>Draws the game now and then: every frame would take as long as the time that is played.</summary>
    sealed class Onlooker : Component
    {
        const int FramesBetween = 6;

        readonly Display display = new(Canvas.Width / 2, Canvas.Height / 2);

        protected override void OnCreated() => Keep(display);

        protected override void OnFrame()
        {
            if (Host.Frames.GetFrameCount() % FramesBetween == 0) display.Show(Host);
        }
    }

    public static void Run(string[] args)
    {
        double minutes = args is [var number] ? double.Parse(number) : UsualMinutes;
        double nextReport = 0;
        using var game = PlayedGame.InCity(isDeveloper: true);
        game.Run(game.Host.Scenes.Persistent.Add<Onlooker>);
        for (int round = 1; ; round++)
        {
            OpenScreens(game);
            Fight(game, round);
            double played = game.Host.RealTime.Now.TotalMinutes;
            if (played >= Math.Min(nextReport, minutes))
            {
                Report(game, played, round);
                nextReport += ReportMinutes;
            }
            if (played >= minutes) return;
        }
    }

    static void OpenScreens(PlayedGame game)
    {
        var city = game.WaitFor<CitySceneController>();
        var dialogs = city.GetDialogManager();
        game.Step(2);
        game.Run(() => dialogs.CreateOkDialog("Soak", $"{game.Host.RealTime.Now}"));
        game.Step(1);
        game.CloseEverything();
        Browse<OptionMenu>(game, city.MenuUIManager);
        Browse<DebugQuestMenu>(game, city.MenuUIManager);
    }

    static void Browse<T>(PlayedGame game, MenuUIManager menus) where T : MenuUIBase, new()
    {
        game.Run(() => menus.CreateMenuUi<T>());
        game.Step(1);
        for (int i = 0; i < Swipes; i++)
        {
            game.Swipe(new(540, 400), new(540, 1200));
            game.Step(1);
        }
        game.Run(() => menus.Back());
        game.Step(1);
    }

    static void Fight(PlayedGame game, int round)
    {
        var battle = SampleBattle.Open(game, SampleBattle.Quest(Quests[round % Quests.Length], level: 10, seed: round));
        for (int i = 0; i < Actions && !battle.IsOver; i++)
        {
            game.Act(battle);
            game.WaitForIdle(battle);
        }
        game.Run(() => TransitionManager.Instance.ChangeScene(SceneType.CityScene));
        game.WaitFor<CitySceneController>();
        game.Step(1);
    }

    /// <summary>The process is measured before the collection, as a player's machine would see it.</summary>
    static void Report(PlayedGame game, double minutes, int round)
    {
        double process = Environment.WorkingSet / Megabyte, managed = GC.GetTotalMemory(forceFullCollection: true) / Megabyte;
        Console.WriteLine($"minute {minutes,3:F0}   round {round,3}   process {process,4:F0} MB   managed {managed,5:F1} MB   {game.CountNodes()} nodes");
    }
}
