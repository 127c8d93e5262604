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
            Console.WriteLine($"{round,-12}  longest frame   then");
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
            double longest = Enumerable.Range(0, OpeningFrames).Max(i => Cost.Of(i == 0 ? open + Frame : Frame, 1).Milliseconds);
            var costs = Enumerable.Range(0, Frames).Select(_ => Cost.Of(frame, 1)).ToArray();
            var mean = new Cost(costs.Average(c => c.Milliseconds), costs.Average(c => c.ProcessorMilliseconds), costs.Average(c => c.Bytes));
            Console.WriteLine($"{page,-12}  {longest,8:F1} ms   {mean}   longest {costs.Max(c => c.Milliseconds):F1} ms");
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
