/*
 * Tests what a player can change about their own record: name, decks, icon and a full reset. Most
 * tests start a server with Play, send commands as the client would, and compare the reply with
 * play.State. The first one needs no server: it builds a PlayerState by hand and runs
 * BaseRecordCheck on it directly.
 */
using Game.Players;
using Msg;

namespace Game.Server.Tests;

public class ProfileTests
{
    [Fact]
    public void A_changed_base_field_that_no_message_contains_is_reported_by_name()
    {
        var player = new PlayerState(Play.Tables, new(time: null));
        // The copy has to be made before the assignment below, since the check compares these old
        // values with the player to see what changed.
        var known = player.BaseComp.Clone();
        (player.BaseComp.Rice, player.BaseComp.Icon, player.BaseComp.VipType) = (5, 6, 7);
        var reply = new SetIconReply();
        var changes = player.TakeChanges(reply);
        var fault = Assert.Throws<InvalidOperationException>(() => BaseRecordCheck.Run(known, player, [.. changes.Pushes, reply]));
        Assert.Contains("vip_type ", fault.Message);
    }

    [Fact]
    public async Task The_first_new_name_is_free()
    {
        await using var play = await Play.Start();
        var me = play.State;
        int gems = me.BaseComp.Gems;
        Assert.Equal("Rosie", play.Send(new ChangeNameCmd { Name = "Rosie" }).Name);
        Assert.Equal(gems, me.BaseComp.Gems);
        Assert.Equal("Rosi", play.Send(new ChangeNameCmd { Name = "Rosi" }).Name);
        Assert.Equal(gems - me.SystemConst.RenameRequiredGem, me.BaseComp.Gems);
        // One name is a character too long, one is blank and one contains a line break.
        foreach (string name in new[] { new('x', ChangeNameCmd.NameLength + 1), " ", "two\nlines" })
            Assert.Equal(Result.InvalidRequest, play.Send(new ChangeNameCmd { Name = name }).Rcode);
    }

    [Fact]
    public async Task Bought_decks_each_have_their_price_and_can_be_filled_and_chosen()
    {
        await using var play = await Play.Start(dev: true);
        var me = play.State;
        long price = me.CharaComp.GetDeckPrice(2);
        play.Cheat(CheatCodeType.AddGem, price);
        // Gems are counted after the cheat, so that the difference asserted below is the price
        // alone.
        int gems = me.BaseComp.Gems;
        Assert.Equal(Result.Ok, play.Send(new ExtendDeckCmd { Num = 2 }).Rcode);
        Assert.Equal(gems - price, me.BaseComp.Gems);
        // MaxDeckId is read after the purchase and so names a deck that was just bought.
        int id = me.CharaComp.MaxDeckId, hero = me.CharaComp.CharaList.First().MasterId;
        Assert.Equal(Result.Ok, play.Send(new SetDeckCmd { UpdateDeckList = { new DeckData { Id = id, Chara3 = hero } }, PvpDeckId = id }).Rcode);
        // The command set PvpDeckId alone, so QuestDeckId must still be 1.
        Assert.Equal((id, 1, hero), (me.BaseComp.PvpDeckId, me.BaseComp.QuestDeckId, me.CharaComp.GetDeck(id)!.Chara3));
        Assert.Equal(Result.Ok, play.Send(new SetIconCmd { CharaMasterId = me.CharaComp.CharaList.First().MasterId }).Rcode);
    }

    [Fact]
    public async Task A_reset_account_starts_again_with_the_same_id()
    {
        await using var play = await Play.Start();
        // Taken before any command is sent, this is the state that the reset has to bring back,
        // apart from the ids of the letters.
        var fresh = play.State.Save().Clone();
        play.Send(new CollectResourceCmd { Resource = ResourceType.Rice });
        play.Send(new ChangeNameCmd { Name = "Rosie" });
        Assert.Equal(Result.Ok, play.SendUnchecked(new ResetAccountCmd()).Rcode);
        play.StartClient();
        // Devices store the ids of letters that were read, so ids are not used again even after a reset.
        foreach (var letter in fresh.MailList) letter.Id += fresh.MailList.Count;
        Assert.Equal(fresh, play.State.Save());
    }
}
