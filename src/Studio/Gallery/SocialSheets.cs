/*
 * Describes the chat, the mail box and the profiles as sheets. Chat lines of others are put
 * straight into the player's data, while the player's own messages go out as commands. Mails are
 * made on the server before the game starts, and the read marks are set in the local data before
 * the box opens. Long names, markup and several scripts test how the screens cope with difficult
 * text.
 */
using Game.Server;
using Game.Social;
using Game.Utility;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

sealed class SocialSheets : IScreenSheets
{
    /// <summary>
    /// The id is 1,099,511,627,809, which does not fit into an int.
    /// </summary>
    const long Neighbour = (1L << 40) + 33;
    const string LongName = "<b>WWWWWWWWWWWWW";
    /// <summary>
    /// The size tag must appear as plain text. The line mixes Latin, Japanese and both kinds of
    /// Chinese script, and ends in wide words that strain the line breaks.
    /// </summary>
    const string LongLine = "<size=90>Tags stay</size> as typed. ドラゴンにごはんをあげてからね。我还得先喂我的龙，你们俩加油！等你們回來。WWWWWW WWWWWWWWWWWW";

    public IEnumerable<ScreenSheet> Sheets =>
    [
        OfNewPlayer("social-chat-empty", game => game.TapAndWait("Ticker")),
        OfVeteran("social-chat", game => Chat(game, "Sender")),
        OfVeteran("social-chat-long", ChatAtLength),
        OfVeteran("social-chat-stickers", game => Chat(game, "ButtonStamp")),
        OfNewPlayer("social-chat-channel", game => game.TapAndWait("ButtonChat", "ButtonChannel")),
        OfNewPlayer("social-chat-blocked", game =>
        {
            // Run returns the local data, and its list is then filled before the tap that shows
            // it. The second entry takes the extremes: the largest int as id, a long name with a
            // tag, and icon 0.
            game.Run(() => LocalData).BlockPlayerList.AddRange(new(1077310, "Goat", "", 10022), new(int.MaxValue, LongName, "", 0));
            game.TapAndWait("ButtonChat", "ButtonBlockList");
        }),
        OfVeteran("social-chat-report", game => Chat(game, "Sender", "ButtonReport", "Reason1")),
        OfNewPlayer("social-ticker", game => ReceiveChat(game, Line(1, "Mio", "Anyone up for the arena?"), Line(2, LongName, LongLine)))
            with { Top = "Ticker" },

        Of("social-mail", FillMailBox, OpenMailBox),
        OfNewPlayer("social-mail-empty", game => Mail(game, "Tab2")),
        Of("social-mail-letter", FillMailBox, game => Mail(game, "Mail5/ButtonOpen", "ButtonProtect")),
        Of("social-mail-received", FillMailBox, game => Mail(game, "ButtonTakeAll", "ButtonYes")),
        OfNewPlayer("social-mail-help", game => Mail(game, "ButtonInfo")),

        OfVeteran("social-profile", game => Profile(game, AchievementFlags.Duel | AchievementFlags.Quest)),
        OfVeteran("social-profile-garden", game => Profile(game, AchievementFlags.Base)),
        OfVeteran("social-profile-picture", game => game.TapAndWait("ButtonProfile", "ButtonIcon", "Face10010")) with
        {
            // The bubble covers the faces around the pressed one.
            ExpectedFaults = ["covered.*Focus"],
        },
        OfNewPlayer("social-profile-other", game =>
        {
            game.Run(() => ProfileUI.LookUp(SceneController.Top.MenuUIManager, Neighbour));
            OpenSections(game, AchievementFlags.All);
        }),
    ];

    /// <summary>
    /// The sender number keeps the people apart: sender 1 gets icon 10010, sender 2 gets 10017 and
    /// sender 3 gets 10024.
    /// </summary>
    static ChatData Line(int sender, string name, string message) =>
        new() { Zovid = 1048222 + sender, Name = name, Icon = 10003 + 7 * sender, Message = message };

    /// <summary>Adds chat messages of other players, as if the server had sent them.</summary>
    static void ReceiveChat(PlayedGame game, params ChatData[] lines) => game.Run(() =>
    {
        // Each line is copied before it gets the channel and the time. ChatAtLength passes the
        // same object four times, and the copies make it four messages.
        foreach (var line in lines)
            Player.SocialComp.AddNewChat(new(line) { ChatChannel = Player.BaseComp.ChatChannel, SendingTime = Player.CurrentServerTime });
        // One event after the loop announces all lines together.
        GameEvent.Trigger(GameEventData.ChatDataUpdated);
    });

    static void Chat(PlayedGame game, params string[] taps)
    {
        ReceiveChat(game, Line(1, "Mio", "Anyone up for the arena? I finally have a team of five!"), Line(2, "Haru", "Yes!"));
        // The player's sticker is sent between two groups of lines, so the chat has an own message
        // among those of others.
        game.Send(new SendChatMessageCmd { ContentType = ChatContentType.Sticker, StickerValue = 1 });
        ReceiveChat(game, Line(3, "Ruri", "Good luck, you two! I will be watching the rice grow."));
        game.TapAndWait(["ButtonChat", .. taps]);
    }

    static void ChatAtLength(PlayedGame game)
    {
        game.Send(new SendChatMessageCmd { Message = "Hello! Is anybody there?" });
        ReceiveChat(game, Line(1, LongName, LongLine), new(Line(2, "", "")) { ContentType = ChatContentType.Sticker, StickerValue = 6 });
        ReceiveChat(game, [.. Enumerable.Repeat(Line(3, "Ruri", "One\nTwo\nThree"), 4)]);
        game.TapAndWait("ButtonChat", "Input");
        // The text goes to the input that was tapped last, so Input must be the final tap.
        game.Type(LongLine);
        // Turns the wheel over the middle of the canvas, after enough messages to scroll through.
        // The step then lets the movement end.
        game.Wheel(new(Canvas.Width / 2, Canvas.Height / 2), steps: 30);
        game.Step(2.5);
    }

    /// <summary>Adds mails in every state. The fifth one is the longest.</summary>
    static void FillMailBox(PlayerState player)
    {
        ObjData[] many = [.. player.Tables.Core.ItemMaterial.Records.Keys.Take(9).Select(id => new ObjData { Type = ObjType.Material, Id = id, Num = id })];
        ObjData[] gems = [new() { Type = ObjType.FreeGem, Num = 150 }];
        // SendLetter returns the mail, so its state can be changed after sending. This one becomes
        // 29 days and a millisecond old.
        Send(1, gems).SendTime -= 29 * DateTimeEx.OneDayMilliseconds + 1;
        Send(2, gems).TakenTime = player.CurrentServerTime;
        Send(3, gems).Protected = 1;
        Send(4, []);
        // Eleven gifts if the table has nine materials or more: rice, equipment and the materials.
        Send(5, [new() { Type = ObjType.Rice, Num = 120_000 }, new() { Type = ObjType.Equipment, Id = 7, Num = 1 }, .. many]);

        MailDataEx Send(int number, ObjData[] gifts) => new Member(0, player, new()).SendLetter($"Thanks_{number}_title", $"Thanks_{number}_text", gifts, 50);
    }

    static void OpenMailBox(PlayedGame game)
    {
        // Marks the first three mails of FillMailBox as read and leaves 4 and 5 unread. UnionWith
        // keeps marks that are already there.
        game.Run(() => LocalData.MailRead.UnionWith([1, 2, 3]));
        game.TapAndWait("ButtonMenu", "ButtonMail");
    }

    static void Mail(PlayedGame game, params string[] taps)
    {
        OpenMailBox(game);
        game.TapAndWait(taps);
    }

    static void Profile(PlayedGame game, AchievementFlags sections)
    {
        game.TapAndWait("ButtonProfile");
        OpenSections(game, sections);
    }

    static void OpenSections(PlayedGame game, AchievementFlags sections)
    {
        // Waits for the menu, since both a tap and a look-up of another player lead here. The
        // flags can be combined to open several sections.
        var menu = game.WaitFor<ProfileUI>();
        game.Run(() => menu.Achievement = sections);
    }
}
