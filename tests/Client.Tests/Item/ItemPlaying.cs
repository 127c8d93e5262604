namespace Client.Tests;

/// <summary>Steps that the tests of items and of the shop share.</summary>
static class ItemPlaying
{
    public static int Held(this PlayedGame game, int itemId) => game.Player.ItemComp.GetItemNum(ObjType.GeneralItem, itemId);

    /// <summary>From now on the server refuses all requests of a kind.</summary>
    public static Relay Refuse<TCmd>(this PlayedGame game, Result code)
    {
        var relay = new Relay { Answer = cmd => cmd is TCmd ? cmd.CreateReply(code) : null };
        game.Reroute(relay.Before);
        game.Reconnect();
        return relay;
    }

    /// <summary>A new log-in must bring exactly what the game already holds.</summary>
    public static void AssertServerAgrees(this PlayedGame game)
    {
        var before = Holdings(game.Player);
        game.Reconnect();
        Assert.Equal(before, Holdings(game.Player));
    }

    static void Reconnect(this PlayedGame game)
    {
        var login = game.Run(() => PlayerManager.Instance.Login());
        game.WaitFor(() => login.IsDone, "The log-in");
        game.Step(Playing.Rest);
    }

    static string Holdings(PlayerState player) => string.Join('\n',
    [
        player.BaseComp.Gems, player.BaseComp.ToResourcesData(), player.QuestComp.QuestStamina,
        .. player.ItemComp.ObjList, .. player.ItemComp.ShopPurchaseRecordList, .. player.BoostItemEffectList.Cast<object>(),
    ]);
}
