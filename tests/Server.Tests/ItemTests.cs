/*
 * Tests buying and using items through requests to a running server, and paying with gems on a
 * bare PlayerState. Cheats set up the items, gems and stamina a case needs, then a purchase or use
 * is sent and the result code is compared along with the player's state. Refused requests matter
 * as much as accepted ones: afterwards the state must be as if they had never been sent. Grant,
 * Use, Buy and Held keep these steps short.
 */
using Game.Master.Core;
using Game.Pack;
using Game.Players;
using Game.Utility;
using Msg;

namespace Game.Server.Tests;

public class ItemTests
{
    /// <summary>
    /// For these, one number serves both as the item's id and as the id of its entry in the shop:
    /// buying Apple raises the held number of Apple.
    /// </summary>
    const int Apple = 11, Bread = 12, Grapes = 13, Dumplings = 14, RiceSong = 21, LongRiceSong = 24, MoonTicket = 32, GoldenTicket = 33;
    const int RicePack = 61, ManaPack = 66, Letter = 67;

    /// <summary>
    /// The cheat's result is checked here, so a test stops at its setup and not at a misleading
    /// later result.
    /// </summary>
    static void Grant(Play play, int itemId, int num) => Assert.Equal(Result.Ok, play.Cheat(CheatCodeType.AddItem, (int)AddObjType.GeneralItem, itemId, num));
    static Result Use(Play play, int itemId, int num = 1) => play.Send(new UseGeneralItemCmd { ItemId = itemId, ItemNum = num }).Rcode;
    static Result Buy(Play play, int id, int num = 1) => play.Send(new ShopPurchaseItemCmd { Id = id, Num = num }).Rcode;
    static int Held(Play play, int itemId) => play.State.ItemComp.GetItemNum(ObjType.GeneralItem, itemId);

    [Fact]
    public async Task A_purchase_charges_counts_and_gives_and_a_refused_one_changes_nothing()
    {
        await using var play = await Play.Start(dev: true);
        int gems = play.State.BaseComp.Gems, apples = Held(play, Apple), stamina = play.State.QuestComp.QuestStamina;

        Assert.Equal(3, play.Send(new ShopPurchaseItemCmd { Id = Apple, Num = 3 }).CurPurchaseNum);
        // Three are already bought, so three more would pass the limit, although three at once
        // were allowed.
        Assert.Equal(Result.ShopExceedMaxPurchaseNum, Buy(play, Apple, 3));
        // The price of so many packs does not fit into an int. The answer must still be a lack of
        // gems and not a wrapped, perhaps negative, price.
        Assert.Equal(Result.GemsNotEnough, Buy(play, RicePack, int.MaxValue));
        Assert.Equal(Result.InvalidRequest, Buy(play, RicePack, -1));
        // Three apples at 10 gems each are the only change; stamina stays the same because bought
        // food is stored, not eaten.
        Assert.Equal((gems - 30, apples + 3, stamina), (play.State.BaseComp.Gems, Held(play, Apple), play.State.QuestComp.QuestStamina));
    }

    [Fact]
    public async Task Over_five_weeks_each_limit_returns_at_its_own_reset_only()
    {
        await using var play = await Play.Start(dev: true);
        play.Cheat(CheatCodeType.AddGem, 100_000);
        // These are 36 days in a row, so a weekly reset comes at least five times and a monthly
        // one at least once. On day 0 nothing has been bought yet, so both tickets must be due
        // then: the test needs a clock that starts on a Monday that is the first of a month.
        for (int day = 0; day <= 35; day++)
        {
            var today = play.Time.GetUtcNow();
            foreach (var (id, isDue) in new[] { (Apple, true), (MoonTicket, today.DayOfWeek == DayOfWeek.Monday), (GoldenTicket, today.Day == 1) })
            {
                int limit = Play.Tables.Shop.ResourcesShop[id].MaxPurchaseNum;
                // On a due day the whole limit must be available in one purchase; on other days
                // even a single piece is refused.
                Assert.Equal(isDue ? Result.Ok : Result.ShopExceedMaxPurchaseNum, Buy(play, id, isDue ? limit : 1));
                // One more is refused in both cases, so a reset restores the limit exactly and
                // does not add to what was left.
                Assert.Equal(Result.ShopExceedMaxPurchaseNum, Buy(play, id));
            }
            play.Time.Advance(TimeSpan.FromDays(1));
        }
    }

    /// <summary>
    /// Both stamina values are relative to the maximum, and null stands for a refusal. An apple
    /// gives 20 and may pass the maximum, as from -5 to 15, but is refused once stamina is above
    /// it. Bread fills up to the maximum. Grapes give 50 but stop at the maximum, so -10 becomes 0,
    /// and they are refused when it is reached. Dumplings give 50 each even above it: two lead from
    /// 10 to 110.
    /// </summary>
    [Theory]
    [InlineData(Apple, 1, -5, 15)]
    [InlineData(Apple, 2, -50, -10)]
    [InlineData(Bread, 1, -70, 0)]
    [InlineData(Grapes, 1, -70, -20)]
    [InlineData(Grapes, 1, -10, 0)]
    [InlineData(Dumplings, 2, 10, 110)]
    [InlineData(Apple, 1, 0, 20)]
    [InlineData(Apple, 1, 1, null)]
    [InlineData(Grapes, 1, 0, null)]
    public async Task Food_gives_stamina_by_its_kind(int food, int num, int beforeOverMax, int? afterOverMax)
    {
        await using var play = await Play.Start(dev: true);
        var quest = play.State.QuestComp;
        Grant(play, food, num);
        play.Cheat(CheatCodeType.SetS1OpenedQuest, 201);
        int cost = Play.Tables.Core.NormalAreaQuest[201].Stamina, wanted = quest.MaxQuestStamina + beforeOverMax;
        // Battles bring stamina down to the wanted value or a little below, and the cheat after
        // the loop adds what is missing. For values above the maximum the cheat does the work.
        for (int left = quest.QuestStamina; left > wanted; left = quest.QuestStamina)
        {
            play.Send(new StartQuestBattleCmd { QuestType = QuestType.S1Quest, QuestId = 201, DeckId = 1 });
            // Besides checking the cost, this keeps the loop from running forever if a battle
            // should take no stamina.
            Assert.Equal(left - cost, quest.QuestStamina);
        }
        play.Cheat(CheatCodeType.AddQuestStamina, wanted - quest.QuestStamina);

        Assert.Equal(afterOverMax is null ? Result.StaminaIsAlreadyFull : Result.Ok, Use(play, food, num));
        // After a refusal, stamina must still be where the setup left it.
        Assert.Equal(afterOverMax ?? beforeOverMax, quest.QuestStamina - quest.MaxQuestStamina);
    }

    /// <summary>The server takes the food before it finds an effect that it does not know.</summary>
    [Fact]
    public async Task A_refusal_in_the_middle_leaves_nothing_behind()
    {
        // The content is read anew from its files, so the broken effect stays in this test's
        // tables and does not reach Play.Tables, which other tests share.
        var content = new Content(Path.Combine(AppContext.BaseDirectory, "content"));
        var items = content.Files[CoreTables.AssetKey].AllTables.Single(table => table.Name == General.TableName);
        Assert.True(items.GetRecord(Apple)!.SetData("n_effect_type", 99));
        await using var play = await Play.Start(dev: true, tables: content.Read());
        Grant(play, Apple, 1);
        play.Send(new StartQuestBattleCmd { QuestId = 201, DeckId = 1 }); // spends stamina, so that food can be used

        Assert.Equal(Result.MasterDataError, Use(play, Apple));
        play.Send(new ChangeNameCmd { Name = "Rosie" }); // would save and send every change that was not undone
        Assert.Equal(1, Held(play, Apple));
    }

    [Fact]
    public async Task Packs_give_their_amount_and_count_one_by_one()
    {
        await using var play = await Play.Start(dev: true);
        var (rice, exp) = (play.State.BaseComp.Rice, play.State.BaseComp.Exp);
        // Each group is used in one request, and the amounts differ so that mixed-up counters
        // would show.
        foreach (var (id, num) in new[] { (RicePack, 3), (ManaPack, 40), (Letter, 1) })
        {
            Grant(play, id, num);
            Assert.Equal(Result.Ok, Use(play, id, num));
        }

        var me = play.State.BaseComp;
        // Three rice packs give 500 each and the letter gives 100 experience. Mana ends at its
        // maximum.
        Assert.Equal((rice + 1500, me.ManaMaxNum, exp + 100), (me.Rice, me.Mana, me.Exp));
        Assert.Equal((3, 0, 40), (play.State.Profile.UsedAddRiceItemNum, play.State.Profile.UsedAddIronItemNum, play.State.Profile.UsedAddManaItemNum));
        // The mission counts single packs and not requests, so 3 + 40 = 43, and the letter does
        // not count.
        Assert.Equal(43, play.State.MissionComp.GetDailyMissionNum(DailyMissionType.UseAddResourceItemTimes));
        // All forty packs were taken, even though mana stops at its maximum.
        Assert.Equal(Result.ItemNotEnough, Use(play, ManaPack));
    }

    /// <summary>
    /// The player starts with 30 free and 20 paid gems. A price of 31 uses up the free ones and
    /// takes the last gem from the paid ones, which leaves 19.
    /// </summary>
    [Theory, InlineData(30, 0, 20), InlineData(31, 0, 19), InlineData(10, 20, 20)]
    public void Free_gems_are_spent_before_paid_ones(int price, int free, int paid)
    {
        var player = new PlayerState(Play.Tables, new(null));
        (player.BaseComp.FreeGem, player.BaseComp.PaidGem) = (30, 20);
        player.Pay(ObjType.FreeGem, price);
        Assert.Equal((free, paid), (player.BaseComp.FreeGem, player.BaseComp.PaidGem));
    }

    [Fact]
    public async Task A_boost_harvests_first_and_replaces_the_running_one()
    {
        await using var play = await Play.Start(dev: true);
        var city = play.State.CityComp;
        // Two are granted so that the refusal of using both at once cannot be due to a lack of
        // items.
        Grant(play, LongRiceSong, 2);
        Grant(play, RiceSong, 1);
        play.Time.Advance(TimeSpan.FromHours(1));
        // The amount is worked out before the boost is used, because its use harvests the rice and
        // resets what can be collected.
        int ready = city.BuildingList.Select(city.GetResourceCollectionInfo).Where(info => info.Type == ResourceType.Rice).Sum(info => info.CollectableNum);
        int rice = play.State.BaseComp.Rice;
        Assert.True(ready > 0);

        Assert.Equal(Result.InvalidRequest, Use(play, LongRiceSong, 2));
        Assert.Equal(Result.Ok, Use(play, LongRiceSong));
        // The gain is exactly what was ready: the refused use has harvested nothing, and the boost
        // does not raise rice that was produced before it.
        Assert.Equal(rice + ready, play.State.BaseComp.Rice);
        Assert.Equal(Result.Ok, Use(play, RiceSong));

        // The shorter song takes the place of the longer one; they neither add up nor run side by
        // side.
        var boost = Assert.Single(play.State.BoostItemEffectList);
        Assert.Equal((RiceSong, 50, DateTimeEx.OneDayMilliseconds), (boost.SourceItemId, boost.BoostValue1, boost.EndTime - play.State.CurrentServerTime));
        // Two accepted uses are counted, and the refused one is not.
        Assert.Equal((2, 2), (play.State.Profile.UsedBoostRiceItemNum, play.State.MissionComp.GetDailyMissionNum(DailyMissionType.UseBoostItemTimes)));
    }
}
