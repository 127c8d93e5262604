using Game.Bots;
using Game.Gallery;
using Tavix.Scene;

namespace Bench;

/// <summary>The frames on the way to each sheet of the gallery, and while its menus close again. Each begins in a new game.</summary>
static class Opening
{
    public static IEnumerable<ScreenSheet> Sheets(string[] prefixes) =>
        ScreenSheet.All.Where(sheet => prefixes.Length == 0 || prefixes.Any(sheet.Name.StartsWith));

    public static void Run(string[] prefixes)
    {
        Meter.PrintHead("");
        foreach (var sheet in Sheets(prefixes))
        {
            using var game = sheet.Begin(ScreenSheet.Languages[0]);
            using var meter = new Meter(game);
            Meter.Print(sheet.Name, meter.Measure(() =>
            {
                sheet.Open(game);
                game.Run(() => SceneController.Top.MenuUIManager.CloseAllUi());
                game.Step(Playing.Rest);
            }));
        }
    }
}
