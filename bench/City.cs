using Game.Bots;
using Msg;

namespace Bench;

/// <summary>What a frame of the garden costs, with the smallest wall and with the largest.</summary>
static class City
{
    const int Frames = 300;

    public static void Run()
    {
        using var game = PlayedGame.InCity(isDeveloper: true);
        using var display = new Display();
        game.Step(2);
        game.Tap("ButtonOk"); // the news
        var levels = game.Player.Tables.Core.WallSetting.Records.Keys;
        foreach (int level in new[] { levels.Min(), levels.Max() })
        {
            game.Cheat(CheatCodeType.SetWallLevel, level);
            game.Step(2);
            Console.WriteLine($"wall level {level}   the first frame {Cost.Of(Frame, 1)}");
            Cost.Of(Frame, Frames); // to warm up
            Console.WriteLine($"               any other       {Cost.Of(Frame, Frames)}");
        }

        void Frame()
        {
            game.Step();
            display.Show(game.Host);
        }
    }
}
