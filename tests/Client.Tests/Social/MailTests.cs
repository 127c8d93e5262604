/*
 * Plays the letter box through its buttons in a game that starts at home, and checks both what the
 * screen shows and what the player's state holds. WithLetters puts letters into that state before
 * the game opens and then opens the list, so its callers begin there. Refusals by the server come
 * from a relay, which has to be set up after the list is open and before the tap whose request it
 * is to catch.
 */
using Game.Gacha;
using Game.Item;
using Game.Server;
using Game.Social;
using Game.Utility;

namespace Client.Tests;

public class MailTests
{
    const int NewHero = 10024;

    /// <summary>The letters have the ids from 1; the two of the first day follow them.</summary>
    static PlayedGame WithLetters(params ObjData[][] letters)
    {
        var game = PlayedGame.AtHome(player =>
        {
            foreach (var gifts in letters) Send(player, gifts);
        });
        game.TapAndWait("ButtonMenu", "ButtonMail");
        return game;
    }

    static MailDataEx Send(PlayerState player, ObjData[] gifts) =>
        new Member(0, player, new()).SendLetter("Letter_duels_title", "Letter_duels_text", gifts);

    /// <summary>
    /// Iron and rice are given with id 0, while a hero needs the id of its kind.
    /// </summary>
    static ObjData Gift(ObjType type, int num, int id = 0) => new() { Type = type, Id = id, Num = num };
    static int[] Ids(PlayedGame game) => [.. game.Player.OpDataComp.MailListEx.Select(mail => mail.Id)];

    /// <summary>Taps through the reveal of heroes until a receipt is there.</summary>
    static T Reveal<T>(PlayedGame game) where T : DialogBehaviour
    {
        // The tap in the middle falls only while a hero is being revealed, so that it cannot hit
        // the receipt itself. After at most 100 rounds WaitFor takes over.
        for (int i = 0; i < 100 && !game.Shows<T>(); i++)
        {
            if (game.Shows<GachaGetCharaMenu>()) game.Tap(new Vector2(Canvas.Width / 2, Canvas.Height / 2));
            game.Step(Playing.Rest);
        }
        return game.WaitFor<T>();
    }

    [Fact]
    public void Collecting_all_adds_things_up_shows_a_second_hero_as_shards_and_drinks_what_cannot_wait()
    {
        // Both letters hold the same new hero, so the first copy is the hero and the second has to
        // turn into shards. The iron of both must become one entry of 100 + 50 = 150.
        using var game = WithLetters([Gift(ObjType.Iron, 100), Gift(ObjType.Chara, 3, NewHero)], [Gift(ObjType.Iron, 50), Gift(ObjType.Chara, 3, NewHero)]);
        int drink = game.Player.Tables.Core.General.Records.Values.First(item => item.IsRecover(RecoverItemEffectType.QUest_Over)).Id;
        game.Send(new SendCheatCodeCmd { Type = CheatCodeType.AddJunkMails, Param1 = 2, Param2 = (int)ObjType.GeneralItem, Param3 = drink, Param4 = 1 });
        // Read after the drinks were sent and before anything is collected, so that a rise can
        // only come from collecting.
        int stamina = game.Player.QuestComp.QuestStamina;
        game.TapAndWait("ButtonTakeAll", "ButtonYes");

        var rewards = Reveal<DialogOpenAllMail>(game).Rewards;
        Assert.Equal(150, Assert.Single(rewards, reward => reward.Gift.Type == ObjType.Iron).Gift.Num);
        // The order counts: the first copy has no shards (null), and the second shows as many as
        // the hero now owns.
        Assert.Equal([null, game.Player.CharaComp.GetChara(NewHero)!.ShardNum], rewards.Where(r => r.Gift.Type == ObjType.Chara).Select(r => r.Shards));
        // None of the drinks is in stock although they were collected; the risen stamina below
        // shows that they were used at once.
        Assert.Equal(0, game.Player.GetNum(ObjType.GeneralItem, drink));
        Assert.True(game.Player.QuestComp.QuestStamina > stamina);

        game.TapAndWait("ButtonOk", "ButtonDeleteAll", "ButtonYes");
        Assert.Empty(Ids(game));
        Assert.True(game.Shows(Words.NoLetters));
    }

    [Fact]
    public void An_open_letter_is_collected_and_protected_and_only_finished_ones_are_tidied_away()
    {
        // Letter 1 holds a hero, 2 holds iron and 3 is empty; 4 and 5 are those of the first day.
        using var game = WithLetters([Gift(ObjType.Chara, 2, NewHero)], [Gift(ObjType.Iron, 5)], []);
        game.TapAndWait("Mail1/ButtonOpen", "Root/ButtonTake");
        game.WaitFor<GachaGetCharaMenu>();
        game.Press("Escape"); // the letter is hidden, and must not react
        Reveal<DialogReceiveItem>(game);
        game.TapAndWait("ButtonOk");
        game.WaitFor(() => !game.Shows<DialogReceiveItem>(), "The end of the receipt");
        Assert.False(game.Find("Root/ButtonTake").Get<GelButton>()!.Interactable);
        game.TapAndWait("ButtonProtect");
        // The button alone changes nothing on the server. The protection is sent when the letter
        // closes, so it is still 0 here and 1 after Escape.
        Assert.Equal(0, game.Player.OpDataComp.GetMail(1)!.Protected);
        game.Press("Escape");
        game.Step(Playing.Rest);
        Assert.Equal(1, game.Player.OpDataComp.GetMail(1)!.Protected);

        // Letters 2 and 3 are opened but nothing is taken. Only 3 goes: 1 is protected, 2 still
        // holds its iron, and 4 and 5 were not opened.
        game.TapAndWait("Mail2/ButtonOpen", "Root/CloseButton", "Mail3/ButtonOpen", "Root/CloseButton", "ButtonDeleteAll", "ButtonYes");
        Assert.Equal([1, 2, 4, 5], Ids(game));
        // Deleted singly, a letter goes even with its gift inside, but only after a question.
        game.TapAndWait("Mail2/ButtonOpen", "ButtonDelete");
        game.Answer(Words.DeleteUnopenedInfo, "ButtonYes");
        game.Step(Playing.Rest);
        Assert.Equal([1, 4, 5], Ids(game));

        Assert.Equal(["!"], game.TextsIn("ButtonMenu"));
        game.TapAndWait("BackButton");
        Assert.Empty(game.TextsIn("ButtonMenu"));
    }

    [Fact]
    public void A_letter_whose_time_runs_out_while_it_is_open_is_gone()
    {
        // A letter lasts 30 days. Moving its sending back by that time less 10,000 ms leaves ten
        // seconds, enough to open it before the step of ten seconds ends its life.
        using var game = PlayedGame.AtHome(player =>
            Send(player, [Gift(ObjType.Iron, 5)]).SendTime -= 30 * DateTimeEx.OneDayMilliseconds - 10_000);
        game.TapAndWait("ButtonMenu", "ButtonMail", "Mail1/ButtonOpen");
        game.Step(10);
        game.Tap("Root/ButtonTake");
        game.Answer(Words.LetterHasExpired, "ButtonOk");
        game.Step(Playing.Rest);
        Assert.False(game.Shows<DialogMailDetail>());
        Assert.Null(game.Host.Root.FindActive("Mail1"));
    }

    [Fact]
    public void A_kept_letter_warns_of_its_end_only_when_it_is_no_longer_kept()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            var letter = Send(player, [Gift(ObjType.Iron, 5)]);
            // Forty days is past the 30 that a letter lasts, so only the protection keeps it.
            letter.SendTime -= 40 * DateTimeEx.OneDayMilliseconds;
            letter.Protected = 1;
        });
        // Takes the row in the list ("Mail1") or the open letter ("Root"), and goes by the colour
        // of its remaining time.
        bool Warns(string letter) => game.Find($"{letter}/Time/Text").Get<Label>()!.Style.Color == Look.Bad;
        game.TapAndWait("ButtonMenu", "ButtonMail");
        Assert.False(Warns("Mail1"));
        game.TapAndWait("Mail1/ButtonOpen");
        Assert.False(Warns("Root"));
        game.TapAndWait("ButtonProtect");
        Assert.True(Warns("Root"));
    }

    [Fact]
    public void A_refused_protection_or_deletion_shows_why_and_changes_nothing()
    {
        using var game = WithLetters([[]]);
        using var relay = game.Refuse<SetMailsProtectedCmd>(Result.MailsAreNotExist);
        // The refusal can only show after CloseButton, because closing is what sends the
        // protection.
        game.TapAndWait("Mail1/ButtonOpen", "ButtonProtect", "Root/CloseButton");
        game.Answer("MailsAreNotExist", "ButtonOk");

        relay.Refuse<DeleteMailsCmd>(Result.MailsAreNotExist);
        game.TapAndWait("ButtonDeleteAll", "ButtonYes");
        Assert.False(game.Shows(Words.ReadLettersDeleted));
        game.Answer("MailsAreNotExist", "ButtonOk");
        // Letter 1 must still exist for this to be read, so it covers the refused deletion as well
        // as the refused protection.
        Assert.Equal(0, game.Player.OpDataComp.GetMail(1)!.Protected);
        game.AssertFree();
    }

    [Fact]
    public void Letters_that_were_collected_are_shown_although_others_had_expired()
    {
        using var game = WithLetters([Gift(ObjType.Iron, 5)], [Gift(ObjType.Rice, 7)]);
        using var relay = game.Intercept();
        // The reply carries an error and a collected letter at once. The receipt has to follow
        // TakenMails, so it lists the rice of letter 2 and not the iron of letter 1. Null leaves
        // other commands unanswered by the relay.
        relay.Answer = cmd => cmd is TakeMailsCmd ? new TakeMailsReply { Rcode = Result.MailIsExpired, TakenMails = { 2 } } : null;
        game.TapAndWait("ButtonTakeAll", "ButtonYes");
        Assert.Equal(ObjType.Rice, Assert.Single(game.WaitFor<DialogOpenAllMail>().Rewards).Gift.Type);
        Assert.True(game.Shows(Words.RestOfLettersCollected));
    }

    [Theory, InlineData(Result.MailIsExpired, Words.LetterHasExpired), InlineData(Result.MailIsAlreayTaken, "MailIsAlreayTaken")]
    public void A_refused_take_shows_why_and_no_receipt(Result result, string textId)
    {
        // Without letters of its own, the test takes Mail1 from the two of the first day.
        using var game = WithLetters();
        using var relay = game.Refuse<TakeMailsCmd>(result);
        game.Tap("Mail1/ButtonTake");
        game.Answer(textId, "ButtonOk");
        Assert.False(game.Shows<DialogReceiveItem>());
    }

    [Fact]
    public void A_gift_that_cannot_be_requested_after_a_refused_log_in_shows_why()
    {
        using var game = WithLetters();
        using var relay = game.Refuse<LoginCmd>(Result.MasterDataError);
        // The lost request makes the client log in again, and that is refused. The message must
        // therefore name the log in's error.
        relay.HarmNext<TakeMailsCmd>(Fault.RequestLost);
        game.Tap("Mail1/ButtonTake");
        game.Answer("MasterDataError", "ButtonOk");
        game.AssertFree();
    }
}
