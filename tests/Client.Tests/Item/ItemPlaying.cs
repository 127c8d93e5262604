namespace Client.Tests;

/// <summary>Steps that the tests of items and of the shop share.</summary>
static class ItemPlaying
{
    public static int Held(this PlayedGame game, int itemId) => game.Player.ItemComp.GetItemNum(ObjType.GeneralItem, itemId);

    /// <summary>Asserts that a new log-in brings exactly what the game already has.</summary>
    public static void AssertServerAgrees(this PlayedGame game)
    {
        var before = Holdings(game.Player);
        game.LogInAgain();
        Assert.Equal(before, Holdings(game.Player));
    }

    static string Holdings(PlayerState player) => string.Join('\n',
    [
        player.BaseComp.Gems, player.BaseComp.ToResourcesData(), player.QuestComp.QuestStamina,
        .. player.ItemComp.ObjList, .. player.ItemComp.ShopPurchaseRecordList, .. player.BoostItemEffectList.Cast<object>(),
    ]);
}
