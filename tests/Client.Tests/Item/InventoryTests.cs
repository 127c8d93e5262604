/*
 * Plays through the inventory menu by tapping nodes by name path, then reads back texts, badges,
 * held counts and open dialogs. The callback given to PlayedGame.AtHome prepares the player, and
 * the menu is then reached by taps, by OpenMenu or by a link. What the player has already looked
 * at is kept in the local data, and the marks for later gains depend on it, so the order of taps
 * on tabs is part of what several tests check.
 */
using Game.Character;
using Game.Equip;
using Game.Inventory;
using Game.Item;
using Game.Server;

namespace Client.Tests;

public class InventoryTests
{
    /// <summary>
    /// Log is the id of a material and Hero that of a character; the others are ids of general
    /// items and fit Cell.
    /// </summary>
    const int Apple = 11, RiceSong = 21, MoonTicket = 32, RicePack = 61, ManaPack = 66, Log = 16, Hero = 10004;

    static string Cell(int itemId) => $"GeneralItem{itemId}";

    [Fact]
    public void Every_food_boost_and_pack_can_be_used()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Veteran.Prepare(player);
            // The change is relative, so taking away the present amount leaves 0 and makes room
            // for the four foods on sub tab 4.
            player.QuestComp.ChangeQuestStamina(-player.QuestComp.QuestStamina);
        });
        game.TapAndWait("ButtonMenu", "ButtonInventory");
        (int Tab, int[] Ids)[] shelves = [(1, [61, 62, 63, 64, 65, 66]), (3, [21, 22, 23, 24, 25, 26]), (4, [11, 13, 12, 14])];
        foreach (var (tab, ids) in shelves)
            foreach (int id in ids)
            {
                int held = game.Held(id);
                game.TapAndWait($"SubTabs/Tab{tab}", Cell(id), "ButtonUse");
                // Checks both directions: 24, 25 and 26 must ask for confirmation, and the other
                // ids must not.
                Assert.Equal(id is 24 or 25 or 26, game.Shows<DialogUseBoosterConfirm>());
                if (game.Shows<DialogUseBoosterConfirm>()) game.TapAndWait("ButtonUse");
                Assert.Equal(held - 1, game.Held(id));
                Assert.Contains($"×{held - 1}", game.TextsIn(Cell(id)));
                // A dialog left open would also stand in the way of the next round, which taps a
                // tab and a cell of the menu.
                Assert.False(game.Shows<DialogBehaviour>());
            }
        game.AssertServerAgrees();
        game.TapAndWait("BackButton", "Boost1");
        // Six boosts were used, yet only three effects are listed.
        Assert.Equal(3, Shown.All<BoostItemEffectCellView>(game.WaitFor<DialogBoostItemEffects>().Node).Count());
    }

    [Theory]
    [InlineData(1, RicePack)]
    [InlineData(3, RiceSong)]
    [InlineData(4, Apple)]
    public void A_refused_use_says_why_and_the_dialog_stays(int tab, int itemId)
    {
        using var game = PlayedGame.AtHome(player =>
        {
            player.Give(ObjType.GeneralItem, 1, itemId);
            // Makes room for the apple, so that full stamina cannot be the reason for a refusal.
            player.QuestComp.ChangeQuestStamina(-50);
        });
        // The player does hold the item; the refusal is forced on the command, which takes the
        // test past the client's own checks.
        using var relay = game.Refuse<UseGeneralItemCmd>(Result.ItemNotEnough);
        game.OpenMenu<InventoryMenu>();
        game.TapAndWait($"SubTabs/Tab{tab}", Cell(itemId), "ButtonUse");
        Assert.False(game.Shows(Words.ItemUsed) || game.Shows(Words.BoostIsRunning));
        game.Answer("ItemNotEnough", "ButtonOk");
        Assert.True(game.Shows<DialogUseItem>());
    }

    [Fact]
    public void The_slider_shows_the_gain_and_the_other_things_open_their_own_screens()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Veteran.Prepare(player);
            // Mana already above its maximum means that a mana pack would be lost whole, which is
            // why Loss below equals the full EffectParam1.
            player.BaseComp.Mana = player.BaseComp.ManaMaxNum + 100;
        });
        game.Host.Step(TimeSpan.FromHours(5)); // the wells fill
        // Read after the five hours have passed, so that nothing gained in them enters the
        // comparison.
        int rice = game.Player.BaseComp.Rice;
        game.OpenMenu<InventoryMenu>();
        game.TapAndWait(Cell(RicePack), "ButtonPlus", "ButtonPlus");
        // The count begins at 1 and two taps on plus make it 3; at 500 rice a pack that is 1500.
        Assert.Equal(["×1500"], game.TextsIn("Gain"));
        game.TapAndWait("ButtonUse");
        Assert.Equal(rice + 1500, game.Player.BaseComp.Rice);

        game.TapAndWait(Cell(ManaPack), "ButtonUse");
        Assert.True(game.Shows<DialogCharaManaOver>());
        Assert.Equal([$"{game.Player.Tables.Core.General[ManaPack].EffectParam1}"], game.TextsIn("Loss"));
        game.Run(() => SceneController.Top.GetDialogManager().CloseAllDialog());
        game.TapAndWait("SubTabs/Tab3", Cell(23), "ButtonUse");
        Assert.True(game.Shows<DialogCharaManaOverS>());
        game.Run(() => SceneController.Top.GetDialogManager().CloseAllDialog());
        game.TapAndWait("Tabs/Tab2");
        // The ids of the pieces are not known here, so the name is taken from the first inventory
        // item found running.
        game.Tap(game.Run(() => game.Host.Root.FindRunning<InventoryItem>()!.Node.Name));
        game.WaitFor<DialogEquipDetail>();
        game.Run(() => SceneController.Top.GetDialogManager().CloseAllDialog());
        game.TapAndWait("Tabs/Tab4", "SubTabs/Tab4", Cell(MoonTicket), "Root/ButtonGacha");
        game.WaitForScene(SceneType.GachaScene);
    }

    [Fact]
    public void Only_a_pressed_sub_tab_counts_as_seen_and_later_gains_are_marked()
    {
        using var game = PlayedGame.AtHome(Veteran.Prepare);
        // This is the live collection and not a snapshot: it is fetched once, and the later
        // assertions rely on the menu writing into this same object.
        var seen = game.Manager().LocalData.PreviousItemNumList;
        game.OpenMenu<InventoryMenu>();
        game.TapAndWait("SubTabs/Tab2", "Tabs/Tab3", "BackButton");
        Assert.Empty(seen);

        game.OpenMenu<InventoryMenu>();
        game.TapAndWait("Tabs/Tab3", "SubTabs/Tab1");
        Assert.Contains("NEW", game.TextsIn($"Material{Log}"));
        game.TapAndWait("SubTabs/Tab4", "BackButton");
        // A hero is recorded as its shards plus one for the hero itself.
        Assert.Equal(game.Player.CharaComp.GetChara(Hero)!.ShardNum + 1, seen[ObjType.Chara][Hero]);

        game.Cheat(CheatCodeType.AddItem, (int)AddObjType.Material, Log, 2);
        game.OpenMenu<InventoryMenu>();
        game.TapAndWait("Tabs/Tab3");
        Assert.Contains("(+2)", Assert.Single(game.TextsIn($"Material{Log}")));
        // Sub tab 1 was pressed before, so only the two added logs mark it. Sub tabs 2 and 3 of
        // this main tab were never pressed and still show 4 and 15, while 4 was pressed and has
        // gained nothing.
        Assert.Equal(["1", "4", "15", ""], game.Find("SubTabs").Get<SecondTabs>()!.All.Select(tab => tab.Badge));
    }

    [Fact]
    public void The_badges_of_a_pack_go_when_the_last_one_was_used()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            player.Give(ObjType.GeneralItem, 2, RicePack);
            player.Give(ObjType.GeneralItem, 1, RiceSong);
        });
        // Puts the badge of main tab 4 first and those of its four sub tabs after it; the sub tabs
        // are those of the open main tab, so tab 4 must be open.
        string[] Badges() => [game.Find("Tabs/Tab4").Get<Tab>()!.Badge, .. game.Find("SubTabs").Get<SecondTabs>()!.All.Select(tab => tab.Badge)];
        game.TapAndWait("ButtonMenu");
        // Badges count kinds, not pieces: two rice packs and one song give 2. Using one pack
        // changes nothing, and using the second takes 1 off the main tab and clears sub tab 1.
        Assert.Equal("2", game.Find("ButtonInventory").Find<Badge>()!.Text);
        game.TapAndWait("ButtonInventory", Cell(RicePack), "ButtonUse");
        Assert.Equal(["2", "1", "", "1", ""], Badges());
        game.TapAndWait(Cell(RicePack), "ButtonUse");
        Assert.Equal(["1", "", "", "1", ""], Badges());
    }

    [Fact]
    public void A_link_opens_its_sub_tab_and_an_item_that_was_used_up_counts_as_a_gain_when_it_returns()
    {
        using var game = PlayedGame.AtHome(player => player.Give(ObjType.GeneralItem, 1, RiceSong));
        game.Run(() => ParameterManager.Instance.JumpParameter.Exec("[menu:inventory:booster]"));
        game.WaitFor<InventoryMenu>();
        // No tab was tapped yet, so finding the song's cell shows that the link itself chose the
        // sub tab.
        Assert.Equal(["×1"], game.TextsIn(Cell(RiceSong) + "/Count"));
        game.TapAndWait("SubTabs/Tab3", Cell(RiceSong), "ButtonUse", "BackButton");
        Assert.Null(game.Run(() => ParameterManager.Instance.InventoryParameter.Tab));

        game.Cheat(CheatCodeType.AddItem, (int)AddObjType.GeneralItem, RiceSong, 3);
        // The song was seen with a count of 1 and then used up. Had that record stayed, three new
        // ones would count as a gain of only 2.
        Assert.Equal(3, InventoryUtility.GetGain(game.Player, game.Manager().LocalData, ObjType.GeneralItem, RiceSong));
    }

    [Fact]
    public void Five_hundred_pieces_scroll_each_with_its_own_picture()
    {
        int[] fireGear = [1, 6, 11, 16, 21];
        using var game = PlayedGame.AtHome(player =>
            player.GiveBeyondLimit(fireGear.Select(id => new ObjData { Type = ObjType.Equipment, Id = id, Num = 100 })));
        var list = game.OpenMenu<InventoryMenu>().Node.Find<ListView>()!;
        Assert.Equal("99+", game.Find("Tabs/Tab2").Get<Tab>()!.Badge);
        game.TapAndWait("Tabs/Tab2");
        Dictionary<int, Symbol> pictures = [];
        for (int step = 0; step <= 50; step++)
        {
            // As 37 and 51 share no factor, the 51 steps visit each position from 0 to 50 once,
            // but in leaps: 0, 0.74, 0.46, 0.18. Cells are thus reused for pieces far from their
            // former ones.
            game.Run(() => list.Normalized = new(step * 37 % 51 / 50f));
            game.Step();
            Assert.InRange(list.ActiveCells.Count, 16, 28);
            foreach (var cell in list.ActiveCells)
            {
                // The cell's name ends in the id of the single piece; its master id tells which of
                // the five kinds it is.
                int masterId = game.Player.CharaComp.GetEquipment(int.Parse(cell.Node.Name["Equipment".Length..]))!.MasterId;
                // A cell without a picture at this moment is passed over. The count after the loop
                // makes sure that this did not hide a whole kind.
                if (cell.Node.Find<GearIcon>()!.Node.Get<Sketch>()!.Drawing is not GearFrame { Picture: { } picture }) continue;
                pictures.TryAdd(masterId, picture);
                Assert.Equal(pictures[masterId], picture);
            }
        }
        Assert.Equal(fireGear.Length, pictures.Values.Distinct().Count());
    }
}
