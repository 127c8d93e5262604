using System.Runtime;
using Game.Bots;
using Game.Social;
using Msg;
using Tavix.Engine;

namespace Bench;

/// <summary>The first line that the chat hears, and a full chat and a full mail box under a finger that throws them up and down.</summary>
static class Social
{
    const int Throws = 24, FramesPerThrow = 30, FramesOfFinger = 8;

    public static void Run()
    {
        using var game = PlayedGame.AtHome();
        using var display = new Display();
        for (int frame = 0; frame < FramesPerThrow; frame++) Frame();
        var first = new SendChatMessageCmd { Message = "ドラゴンにごはん。我还得先餵龍。Hello!" };
        game.Run(() => Game.Net.PlayerManager.Instance.Player.Send(first));
        Report("first line", [.. Enumerable.Range(0, FramesPerThrow).Select(_ => Measure())]);

        for (int i = 1; i < 100; i++)
        {
            if (i % 5 == 0) game.Ask(new SendChatMessageCmd { ContentType = ChatContentType.Sticker, StickerValue = 1 + i % 12 });
            else game.Ask(new SendChatMessageCmd { Message = $"Line {i} is about rice{new string('!', i % 60)}" });
        }
        game.OpenMenu<ChatUI>();
        Report("100 lines", Throw());
        game.Cheat(CheatCodeType.AddJunkMails, 100, (int)ObjType.Rice);
        game.OpenMenu<MailBoxMenu>();
        Report("100 letters", Throw());

        void Frame()
        {
            game.Step();
            display.Show(game.Host);
        }

        // The runtime goes on optimising code on a thread of its own for minutes, and the processor time of a frame counts that too.
        (Cost, bool) Measure()
        {
            long compiled = JitInfo.GetCompiledMethodCount();
            return (Cost.Of(Frame, 1), JitInfo.GetCompiledMethodCount() > compiled);
        }

        List<(Cost, bool)> Throw()
        {
            Frame(); // the screen is drawn for the first time when it opens
            List<(Cost, bool)> costs = [];
            game.WaitsForAnswers = false; // as in a window, where stickers load beside the frames
            for (int i = 0; i < Throws * FramesPerThrow; i++)
            {
                int at = i % FramesPerThrow, way = i < Throws * FramesPerThrow / 2 ? -1 : 1;
                var phase = at == 0 ? TouchPhase.Began : at == FramesOfFinger - 1 ? TouchPhase.Ended : TouchPhase.Moved;
                if (at < FramesOfFinger) game.Touch(phase, new(500, 950 + way * 80 * at));
                costs.Add(Measure());
            }
            game.WaitsForAnswers = true;
            return costs;
        }
    }

    static void Report(string what, List<(Cost Cost, bool Compiles)> measured)
    {
        var frames = measured.ConvertAll(frame => frame.Cost);
        var calm = measured.Where(frame => !frame.Compiles).Select(frame => frame.Cost).DefaultIfEmpty();
        var average = new Cost(frames.Average(f => f.Milliseconds), frames.Average(f => f.ProcessorMilliseconds), frames.Average(f => f.Bytes));
        Console.WriteLine($"{what,-12} average  {average}");
        Console.WriteLine($"{"",-12} dearest  {frames.MaxBy(frame => frame.ProcessorMilliseconds)}");
        Console.WriteLine($"{"",-12} dearest  {calm.MaxBy(frame => frame.ProcessorMilliseconds)}   while nothing is compiled");
    }
}
