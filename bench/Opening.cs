using Game.Gallery;
using Tavix.Engine;
using Tavix.Scene;

namespace Bench;

/// <summary>The longest frame on the way to each sheet of the gallery, and while its menus close again. None should take more than 50 ms.</summary>
static class Opening
{
    /// <summary>Seconds for the first screen to be painted, and for a menu to fade.</summary>
    const double Settling = .3;

    public static void Run(string[] prefixes)
    {
        using var display = new Display();
        List<Cost> costs = [];
        foreach (var sheet in ScreenSheet.All.Where(sheet => prefixes.Length == 0 || prefixes.Any(sheet.Name.StartsWith)))
        {
            using var game = sheet.Show(ScreenSheet.Languages[0], Watch);
            game.Run(() => SceneController.Top.MenuUIManager.CloseAllUi());
            game.Step(Settling);
            Console.WriteLine($"{sheet.Name,-30}{costs.MaxBy(cost => cost.Milliseconds)}");
        }

        // Nobody sees the frames behind the cover between two scenes.
        void Watch(HeadlessGame game)
        {
            game.PlayFrame = time =>
            {
                var cost = Cost.Of(() => Play(game.Host, time), 1);
                if (!game.Run(() => TransitionManager.Existing is { IsLoadingScene: true })) costs.Add(cost);
            };
            game.Step(Settling);
            costs.Clear();
        }

        void Play(GameHost host, TimeSpan time)
        {
            host.Step(time);
            display.Show(host);
        }
    }
}
