using System.Numerics;
using Game.Arena;
using Game.Bots;
using Tavix.Engine;
using Tavix.Scene;

namespace Bench;

/// <summary>How soon the pages of quests, arena and ranking answer a tap, and what their frames cost at rest and while a list scrolls.</summary>
static class Quests
{
    const int OpeningFrames = 30, Frames = 240, SwipeFrames = 30;

    public static void Run()
    {
        using var game = PlayedGame.AtHome(Questing.PrepareStars);
        using var display = new Display();
        int scrolled = 0;
        // The first round also compiles the code.
        foreach (string round in new[] { "first time", "again" })
        {
            Console.WriteLine(round);
            Visit("areas", () => game.Tap("ButtonQuest"), Scroll);
            Visit("stages", () => game.Tap(new Vector2(400, 600)), Scroll);
            Visit("preparation", () => game.Tap(new Vector2(400, 600)), Frame);
            game.TapAndWait("CloseButton");
            Visit("lobby", () => game.Run(() => SceneController.Top.MenuUIManager.CreateMenuUi<ArenaUI>()), Frame);
            Visit("ranking", () => game.Tap("ButtonRank"), Scroll);
            game.TapAndWait("CloseButton", "BackButton");
        }

        void Visit(string page, Action open, Action frame)
        {
            // As in a window, frames go on while music and pictures are loaded on other threads.
            game.WaitsForAnswers = false;
            var tap = Cost.Of(open, 1);
            var opening = Enumerable.Range(0, OpeningFrames).Select(_ => Cost.Of(Frame, 1)).ToArray();
            game.WaitsForAnswers = true;
            game.Step(Playing.Rest);
            var costs = Enumerable.Range(0, Frames).Select(_ => Cost.Of(frame, 1)).ToArray();
            var mean = new Cost(costs.Average(c => c.Milliseconds), costs.Average(c => c.ProcessorMilliseconds), costs.Average(c => c.Bytes));
            Console.WriteLine($"{page,-12}  the tap                     {tap}");
            Console.WriteLine($"{"",-12}  longest frame as it opens   {opening.MaxBy(c => c.Milliseconds)}");
            Console.WriteLine($"{"",-12}  mean frame after that       {mean}");
            Console.WriteLine($"{"",-12}  longest frame after that    {costs.MaxBy(c => c.Milliseconds)}");
            game.Step(2);
        }

        // Twice up, twice down.
        void Scroll()
        {
            int at = scrolled % SwipeFrames, way = scrolled++ / (2 * SwipeFrames) % 2 == 0 ? 1 : -1;
            if (at < 8) game.Touch(at == 0 ? TouchPhase.Began : at == 7 ? TouchPhase.Ended : TouchPhase.Moved, new(500, 800 + way * 70 * (at - 4)));
            Frame();
        }

        void Frame()
        {
            game.Step();
            display.Show(game.Host);
        }
    }
}
