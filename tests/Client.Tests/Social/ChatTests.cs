/*
 * Tests the chat from typing a line to the rows on the screen, including channels, blocking,
 * refusals and scrolling. Each test has its own player, mio, with a server that can be stopped and
 * started, and the first test connects a second game to it. Say types through the input field,
 * while Lines and Await read the rows of the open ChatList, so that list must be on the screen.
 * Where many lines are needed, tests send commands or add lines to the player's data directly.
 */
using Game.Social;
using Game.Utility;

namespace Client.Tests;

public sealed class ChatTests : IDisposable
{
    /// <summary>
    /// The tag in the name shows whether markup written by players is displayed as plain text and
    /// not applied.
    /// </summary>
    readonly PlayedGame mio = PlayedGame.AtHome(player => player.BaseComp.Name = "<b>Mio");

    public void Dispose() => mio.Dispose();

    /// <summary>
    /// Leaves out the rows that only show a date, so tests can compare the spoken lines whatever
    /// the time is.
    /// </summary>
    static string[] Lines(PlayedGame game) =>
        game.Run(() => game.Host.Root.FindRunning<ChatList>()!.Rows.Where(row => !row.IsSendTime).Select(row => row.Data.ShownText).ToArray());

    /// <summary>
    /// Waits for exactly these lines in this order, so a line that arrives twice fails just like a
    /// missing one.
    /// </summary>
    static void Await(PlayedGame game, params string[] lines) => game.WaitForPush(() => Lines(game).SequenceEqual(lines));

    static void Say(PlayedGame game, string text)
    {
        game.Tap("Input");
        game.Type(text);
        game.Press("Return");
        game.Step(Playing.Rest);
    }

    [Fact]
    public void Two_games_chat_on_one_server()
    {
        using var haru = PlayedGame.AtHome();
        // Haru's game starts with its own settings. Taking over mio's way of finding the server
        // and logging in again puts both on one server.
        haru.Manager().ServerSettings.Find = mio.Manager().ServerSettings.Find;
        haru.LogInAgain();
        Assert.True(mio.Shows("Label_chat_empty"));
        mio.TapAndWait("Ticker");
        haru.TapAndWait("ButtonChat");

        Say(mio, "<i>Hello");
        Assert.Equal("", mio.WaitFor<WritingField>().Text);
        mio.TapAndWait("ButtonStamp", "Stamp1");
        Await(haru, "<i>Hello", "Yay!");
        haru.WaitFor(() => Shown.All<GifImage>(haru.Host.Root).Count(gif => gif.NowState == GifImage.State.Playing) == 1, "The moving sticker");
        Assert.Equal(("<b>Mio:", "<i>Hello"), (haru.TextOf("Line1/Name"), haru.TextOf("Line1/Message")));

        haru.TapAndWait("ButtonChannel", "Newbie");
        Assert.Empty(Lines(haru));
        Assert.True(haru.Find("Ticker").Find("Empty")!.Active);
        Say(haru, "Anybody?");
        haru.TapAndWait("ButtonChannel", "FREE_TALK");
        // "Anybody?" was said in the other channel, so it must not appear here.
        Assert.Equal(["<i>Hello", "Yay!"], Lines(haru));

        haru.TapAndWait("Sender", "Actions/ButtonProfile");
        Assert.Equal("<b>Mio", haru.TextOf("ProfileUI/Name"));
        haru.Run(haru.WaitFor<ProfileUI>().CloseUi);
        haru.Step(Playing.Rest);
        haru.TapAndWait("ButtonReport", "ButtonSubmit", "Reason3", "ButtonSubmit");
        haru.Answer(Words.BlockInfo, "ButtonOk");
        // Find throws when there is no such node, which shows that the actions have closed again
        // after the report.
        Assert.Throws<ArgumentException>(() => haru.Find("ButtonBlock"));
        haru.TapAndWait("Sender", "ButtonBlock", "ButtonYes");
        Assert.Empty(Lines(haru));
        haru.TapAndWait("ButtonBlockList", "ButtonUnblock");
        // The old lines return after unblocking, so blocking hides them and does not delete them.
        Assert.Equal(["<i>Hello", "Yay!"], Lines(haru));

        mio.StopServer();
        mio.StartServer();
        mio.LogInAgain();
        haru.LogInAgain();
        Say(haru, "Back again");
        // After the restart and both logins, the earlier lines must be neither lost nor doubled.
        Await(mio, "<i>Hello", "Yay!", "Back again");
        Assert.Equal(Lines(mio), Lines(haru));
        Assert.Equal("Back again", haru.TextOf("Ticker/Line2/Message"));
    }

    [Fact]
    public void Opening_the_chat_restores_a_lost_connection()
    {
        mio.StopServer();
        // The game has to notice the loss before the server returns. Otherwise opening the chat
        // would have nothing to restore.
        mio.WaitForPush(() => !mio.Manager().IsConnected);
        mio.StartServer();
        mio.TapAndWait("ButtonChat");
        Assert.True(mio.Manager().IsConnected);
    }

    [Fact]
    public void A_text_that_cannot_be_sent_stays_in_the_field()
    {
        using var relay = mio.Refuse<SendChatMessageCmd>(Result.FunctionNotSupported);
        mio.TapAndWait("ButtonChat");
        var field = mio.WaitFor<WritingField>();
        Say(mio, "Hello");
        mio.Answer("FunctionNotSupported", "ButtonOk");
        Assert.Equal("Hello", field.Text);

        // The asterisks for a short banned word are longer than the word, so they make a full field too long.
        string banned = mio.Run(() => ServiceLocator<MasterManager>.Instance!.BannedWord.AnywhereInChat.First(word => word.Length < 3));
        // The refused "Hello" is still in the field, and newly typed text would be added to it.
        mio.Run(() => field.Text = "");
        Say(mio, banned + new string('i', 200));
        mio.Answer("Label_chat_too_long", "ButtonOk");
        // The field cuts the typed text at the limit. The refusal comes from the game itself, so
        // the relay has still received just the first message.
        Assert.Equal(mio.Player.SystemConst.ChatMsgMaxLength, field.Text.Length);
        Assert.Single(relay.Received.OfType<SendChatMessageCmd>());
    }

    [Fact]
    public void A_recycled_row_shows_nothing_of_its_last_line()
    {
        // Lines repeat in threes: a moving sticker, a still one and a text. Jumping by four rows
        // starts at a different kind each time, so reused rows have to change what they show.
        int[] stamps = [1, 2, 0];
        for (int i = 0; i < 30; i++)
            mio.Send(new SendChatMessageCmd { ContentType = i % 3 < 2 ? ChatContentType.Sticker : default, StickerValue = stamps[i % 3], Message = "Hi" });
        mio.TapAndWait("ButtonChat");
        var list = mio.Find("Messages/Lines").Get<ListView>()!;
        var rows = mio.WaitFor<ChatList>().Rows;
        for (int index = 1; index < rows.Count; index += 4)
        {
            mio.Run(() => list.JumpTo(index));
            mio.Step(.1);
            foreach (var item in Shown.All<ChatItem>(list.Node))
            {
                bool Has(string name) => item.Node.Find($"Stamp/{name}")!.Get<Picture>()!.Sprite is not null;
                int stamp = rows[item.DataIndex].Data.StickerValue;
                // Exactly one of the three parts may be filled. A picture left over from an
                // earlier line would make the comparison fail.
                Assert.Equal((stamp == 1, stamp == 2, stamp == 0), (Has("Moving"), Has("Still"), item.Node.Find("Bubble")!.Active));
            }
        }
    }

    [Fact]
    public void The_chat_keeps_its_scroll_position_while_old_lines_are_removed()
    {
        for (int i = 0; i < 100; i++) Receive($"{i}");
        mio.TapAndWait("ButtonChat");
        var list = mio.Find("Messages/Lines").Get<ListView>()!;
        Receive("followed");
        // An offset equal to the overflow means that the list is at its very end, so it has
        // followed the new line.
        Assert.Equal(list.Overflow, list.Offset);

        mio.Run(() => list.JumpTo(50));
        var rows = mio.WaitFor<ChatList>();
        var read = rows.Rows[50];
        for (int i = 0; i < 5; i++) Receive("more");
        // The row itself is compared, not index 50, since removing old lines moves the indexes.
        // One unit below the offset lies inside the top row and not on its edge.
        Assert.Equal(read, rows.Rows[list.IndexAt(list.Offset.Y + 1)]);
        mio.Step(2.5);
        mio.TapAndWait("ButtonNewMessage");
        Assert.Equal(list.Overflow, list.Offset);

        // Puts a line straight into the player's data and triggers the update event, so no server
        // takes part.
        void Receive(string message) => mio.Run(() =>
        {
            Player.SocialComp.AddNewChat(
                new() { Zovid = 5, ChatChannel = ChatChannelType.FreeTalk, SendingTime = Player.CurrentServerTime, Message = message });
            GameEvent.Trigger(GameEventData.ChatDataUpdated);
        });
    }

    [Fact]
    public void A_date_stands_before_the_first_line_and_after_a_whole_day_of_silence()
    {
        // The gaps are 23 and 24 hours. The first brings no date, even though hour 43 belongs to
        // the next day of a count from zero, while exactly 24 hours is enough. The rows are
        // therefore date, line, line, date, line.
        var rows = ChatRow.Of(new long[] { 20, 43, 67 }.Select(hour => new ChatData { SendingTime = hour * DateTimeEx.OneHourMilliseconds }));
        Assert.Equal([true, false, false, true, false], rows.Select(row => row.IsSendTime));
    }
}
