/*
 * Describes the inventory tabs and the item dialogs as sheets, with one state of a screen per
 * entry. ScreenSheet.All creates the class by reflection, so it needs a constructor without
 * parameters. Reading Sheets just builds the entries; their actions run later, when a sheet is
 * opened in a game of its own. An entry picks the starting player, and its action then sends
 * commands, opens a menu or dialog, or taps. Whatever a screen shows must be in place before that
 * screen opens.
 */
using Game.Inventory;
using Game.Item;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

sealed class ItemSheets : IScreenSheets
{
    /// <summary>
    /// These are item ids, except Hero, which goes with ObjType.Chara.
    /// </summary>
    const int Apple = 11, RiceSong = 21, IronSong = 22, LongRiceSong = 24, LongManaSong = 26, MoonTicket = 32, RicePack = 62, ManaPack = 65, Hero = 10004;

    /// <summary>
    /// The sheets items-shards and items-empty tap the same tabs and differ just in the player they
    /// start with.
    /// </summary>
    public IEnumerable<ScreenSheet> Sheets =>
    [
        OfVeteran("items-useful", game => OpenInventory(game)),
        OfVeteran("items-battle", game => OpenInventory(game, "Tabs/Tab1")),
        OfVeteran("items-gear", game => OpenInventory(game, "Tabs/Tab2")),
        OfVeteran("items-materials", ShowGains),
        OfVeteran("items-shards", game => OpenInventory(game, "Tabs/Tab3", "SubTabs/Tab4")),
        OfNewPlayer("items-empty", game => OpenInventory(game, "Tabs/Tab3", "SubTabs/Tab4")),
        OfVeteran("items-detail", game => game.OpenDialog<DialogItemDetail>(dialog => dialog.Set(ObjType.Chara, Hero))),
        OfVeteran("items-ticket", game => Open<DialogUseGachaTicket>(game, MoonTicket)),
        Of("items-food", Tired, game => Open<DialogUseRecoverItem>(game, Apple)),
        OfVeteran("items-use-rice", game => Open<DialogUseResourceItem>(game, RicePack)),
        OfVeteran("items-use-mana", game => Open<DialogUseResourceItem>(game, ManaPack)),
        OfVeteran("items-use-boost", game => Open<DialogUseBoosterItem>(game, RiceSong)),
        OfVeteran("items-boost-change", game =>
        {
            // The boost is used before the dialog opens, so LongRiceSong is offered while the
            // effect of RiceSong is there.
            Boost(game, RiceSong);
            game.OpenDialog<DialogUseBoosterConfirm>(dialog => dialog.Set(LongRiceSong, null));
        }),
        OfVeteran("items-boosts", game =>
        {
            Boost(game, RiceSong, IronSong, LongManaSong);
            game.OpenDialog<DialogBoostItemEffects>(dialog => dialog.Setup([.. game.Player.BoostItemEffectList]));
        }),
        OfVeteran("items-lacking", game => game.OpenDialog<DialogResourceItemList>(dialog =>
            dialog.Set(new Dictionary<ResourceType, int> { [ResourceType.Rice] = 500_000, [ResourceType.Iron] = 90_000, [ResourceType.Mana] = 90_000 }))),
        OfVeteran("items-more-iron", game =>
        {
            var row = game.OpenDialog<DialogResourceItemList>(dialog => dialog.Set(ResourceType.Iron)).Node.Find<GeneralItemCellView>()!;
            // The button belongs to a row of the open dialog, so the list must have at least one
            // row for iron. The step after it gives the count view a second to appear.
            game.Run(row.UseItemAndShowCountButton);
            game.Step(1);
        }),
        Of("items-stamina", Tired, game => game.OpenDialog<DialogStaminaRecovery>(dialog => dialog.Setup(10))),
        OfNewPlayer("items-received", game => Receive(game, Thing(ObjType.Chara, Hero, 4), Thing(ObjType.FreeGem, 0, 100), Thing(ObjType.Rice, 0, 5000))),
        OfNewPlayer("items-received-many", game => Receive(game,
        [
            Thing(ObjType.Chara, Hero, 3), Thing(ObjType.Chara, Hero, 4), Thing(ObjType.Equipment, 12, 1), Thing(ObjType.Mana, 0, 120_000),
            .. Enumerable.Range(51, 5).Select(id => Thing(ObjType.GeneralItem, id, 3)),
            .. Enumerable.Range(12, 10).Select(id => Thing(ObjType.Material, id, 40)),
        ])),
        OfVeteran("items-gems-spend", game => game.OpenDialog<DialogUseGemRequest>(dialog => dialog.Set(120, Words.SpendGemsQuestion, null))),
        OfVeteran("items-gems-summon", game => game.OpenDialog<DialogUseGemConfirm2>(dialog => dialog.Set(ObjType.FreeGem, 0, 1200, null))),
        OfVeteran("items-gems-ticket", game => game.OpenDialog<DialogUseGemConfirm2>(dialog => dialog.Set(ObjType.GeneralItem, MoonTicket, 1, null))),
        OfNewPlayer("items-gems-lacking", game => game.OpenDialog<DialogLackGemConfirm>(dialog => dialog.Set(2200))),
        OfNewPlayer("items-gems-short", game => game.OpenDialog<DialogGemNotEnough>(dialog => dialog.Set(920))),
        OfNewPlayer("items-draw-waits", game => game.OpenDialog<DialogRedrawGachaError>()),
    ];

    static void Tired(PlayerState player)
    {
        Veteran.Prepare(player);
        // The method takes a change, not a new value: with 50 stamina the argument is -47, which
        // leaves 3. Veteran.Prepare must come first, because the change is computed from the
        // stamina it leaves.
        player.QuestComp.ChangeQuestStamina(3 - player.QuestComp.QuestStamina);
    }

    static void OpenInventory(PlayedGame game, params string[] taps)
    {
        game.OpenMenu<InventoryMenu>();
        game.TapAndWait(taps);
    }

    /// <summary>Shows gains of materials. The player has seen some of them in smaller numbers, and some never.</summary>
    static void ShowGains(PlayedGame game)
    {
        // Material 1 gets a previous count of 15 and material 22 one of 330; higher ids get no
        // entry. This must precede OpenInventory, so that the tab finds the counts when it is
        // built.
        game.Run(() => LocalData.PreviousItemNumList[ObjType.Material] = Enumerable.Range(1, 22).ToDictionary(id => id, id => id * 15));
        OpenInventory(game, "Tabs/Tab3");
    }

    static void Open<T>(PlayedGame game, int itemId) where T : DialogItemDetail, new() => game.OpenDialog<T>(dialog => dialog.Set(ObjType.GeneralItem, itemId));

    static void Boost(PlayedGame game, params int[] itemIds)
    {
        // One command goes out per id, in the given order, and uses a single piece.
        foreach (int id in itemIds) game.Send(new UseGeneralItemCmd { ItemId = id, ItemNum = 1 });
    }

    /// <summary>
    /// Currencies such as Rice, Mana and FreeGem are passed with id 0.
    /// </summary>
    static ObjData Thing(ObjType type, int id, int num) => new() { Type = type, Id = id, Num = num };

    /// <summary>
    /// The longest call passes 19 things: four listed ones, general items 51 to 55 and materials 12
    /// to 21.
    /// </summary>
    static void Receive(PlayedGame game, params ObjData[] things) => game.OpenDialog<DialogReceiveItem>(dialog => dialog.Set(things, []));
}
