using Game.Bots;
using Game.Social;
using Msg;

namespace Bench;

/// <summary>The first line that the chat hears, and a full chat and a full mail box under a finger that throws them up and down.</summary>
static class Social
{
    const int Throws = 24;

    public static void Run()
    {
        using var game = PlayedGame.AtHome();
        using var meter = new Meter(game);
        Meter.PrintHead("");
        var first = new SendChatMessageCmd { Message = "ドラゴンにごはん。我还得先餵龍。Hello!" };
        game.Run(() => Game.Net.PlayerManager.Instance.Player.Send(first));
        Meter.Print("first line", meter.Measure(() => game.Step(Playing.Rest)));

        Fill(game);
        game.OpenMenu<ChatUI>();
        Meter.Print("100 lines", meter.Scroll(950, -Throws / 2, Throws / 2));
        game.OpenMenu<MailBoxMenu>();
        Meter.Print("100 letters", meter.Scroll(950, Throws / 2, -Throws / 2));
    }

    /// <summary>A hundred lines and a hundred letters.</summary>
    public static void Fill(PlayedGame game)
    {
        for (int i = 1; i <= 100; i++)
        {
            if (i % 5 == 0) game.Ask(new SendChatMessageCmd { ContentType = ChatContentType.Sticker, StickerValue = 1 + i % 12 });
            else game.Ask(new SendChatMessageCmd { Message = $"Line {i} is about rice{new string('!', i % 60)}" });
        }
        game.Cheat(CheatCodeType.AddJunkMails, 100, (int)ObjType.Rice);
    }
}
