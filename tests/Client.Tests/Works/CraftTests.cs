/*
 * Checks crafting in the factory and the forge, and the upgrade of equipment, by tapping through
 * the menus and comparing the screen with the player's data. Tests of crafting start at home with
 * a player from Working.Prepare, and some begin a batch directly so that the menu opens on a
 * running task; TaskOf then reads its state. Tests of upgrades mostly start from AtUpgrade, which
 * replaces all equipment with known pieces so that tiles can be tapped by index. Where a refusal
 * is needed, a relay answers the command until its Answer is set to return null.
 */
using Game.City;
using Game.Equip;
using Game.Item;
using Game.Server;
using static Msg.BuildingType;

namespace Client.Tests;

public class CraftTests
{
    /// <summary>
    /// RiceBall serves both as the id of the item that is counted and as the id of the recipe that
    /// is begun, so the two must stay equal.
    /// </summary>
    const int Herb = 18, RiceBall = 2;
    /// <summary>
    /// The forge and the factory use the same names for their rows, so what these paths reach
    /// depends on the open menu.
    /// </summary>
    const string Craft = "Recipe1/ButtonCraft", CraftRiceBall = "Recipe2/ButtonCraft";

    /// <summary>
    /// Looks the state up anew at each call, so calls before and after a step show its progress.
    /// </summary>
    static BuildingTaskState TaskOf(PlayedGame game, BuildingType type) => game.Player.CityComp.GetTaskState(game.Player.Find(type).Id);

    [Fact]
    public void A_batch_is_begun_shrunk_enlarged_hurried_and_collected_in_parts()
    {
        using var game = PlayedGame.AtHome(Working.Prepare);
        int Herbs() => game.Player.GetNum(ObjType.Material, Herb);
        var (herbs, mana, balls) = (Herbs(), game.Player.BaseComp.Mana, game.Player.GetNum(ObjType.BattleItem, RiceBall));
        // The amount starts at 1, so four taps make 5 pieces. They cost 75 mana, 15 for each, and
        // one herb apiece.
        game.Enter(Factory, CraftRiceBall, "ButtonPlus", "ButtonPlus", "ButtonPlus", "ButtonPlus");
        Assert.Equal(["75"], game.TextsIn("Resources"));
        game.TapAndWait("ButtonBegin");
        Assert.Equal((5, herbs - 5, mana - 75), (TaskOf(game, Factory).MakingNum, Herbs(), game.Player.BaseComp.Mana));
        game.TapAndWait(Craft);
        Assert.False(game.Shows<DialogCityCraftSetting>());
        Assert.Null(game.Find("Recipe1").FindActive("Lock")); // it only has to wait

        // With a finished piece in the batch, minus must still mean one less.
        game.Step(120);
        game.TapAndWait("ButtonMinus");
        // Of 5 pieces one is done. Minus leaves 4 in all, so 3 are still to be made, and one herb
        // comes back.
        Assert.Equal((1, 3, herbs - 4), (TaskOf(game, Factory).DoneNum, TaskOf(game, Factory).MakingNum, Herbs()));
        // Two more make 6 in all. The finished one is collected now, and the other 5 after they
        // have been hurried.
        game.TapAndWait("ButtonPlus", "ButtonPlus", CraftRiceBall);
        Assert.Equal(["×1"], game.TextsIn("Content/Item"));
        game.TapAndWait("ButtonOk", CraftRiceBall);
        int gems = game.Player.BaseComp.Gems - int.Parse(game.TextsIn("ButtonQuick")[0]);
        game.TapAndWait("ButtonQuick");
        game.Step(1);
        Assert.Equal((gems, false), (game.Player.BaseComp.Gems, game.Shows<DialogCitySkipTask>()));
        game.TapAndWait(CraftRiceBall);
        Assert.Equal(["×5"], game.TextsIn("Content/Item"));
        game.TapAndWait("Content/Item");

        Assert.True(game.Shows<DialogItemDetail>());
        // 1 and 5 collected pieces make 6, for 6 herbs, and nothing is left in the task.
        Assert.Equal((balls + 6, herbs - 6, 0), (game.Player.GetNum(ObjType.BattleItem, RiceBall), Herbs(), TaskOf(game, Factory).TotalNum));
        // Only the beginning of the batch is tracked, with its first number; the later changes by
        // plus and minus are not.
        Assert.Equal(["""Item_Craft {"id":"2","number":"5"}"""], game.Tracked("Item_"));
    }

    [Theory, InlineData(Forge, 1, 20, Craft), InlineData(Academy, 33001, 1, "Tab3", "Working/ButtonResearch")]
    public void An_item_of_the_speed_up_rows_takes_its_time_off_the_task(BuildingType type, int targetId, int num, params string[] taps)
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Working.Prepare(player);
            player.Begin(type, targetId, num, 0);
        });
        game.Enter(type, taps);
        // Notes the stock of every general item, because the test does not know which of them
        // stands in the second row.
        var items = game.Player.Tables.Core.General.Records.Values.ToDictionary(item => item, item => game.Player.GetNum(ObjType.GeneralItem, item.Id));
        long end = TaskOf(game, type).EndTime;
        game.Tap(game.WaitFor<DialogCitySkipTask>().Node.Find<ListView>()!.Find(1)!.Node.Find("ButtonUse")!.CanvasPosition);
        game.Step(Playing.Rest);

        // Single demands that the stock of exactly one item has changed.
        var (used, before) = Assert.Single(items, item => game.Player.GetNum(ObjType.GeneralItem, item.Key.Id) != item.Value);
        // The effect is in seconds and the end in milliseconds, so an item of 60 brings the end
        // forward by 60000.
        Assert.Equal((before - 1, end - used.EffectParam1 * 1000L), (game.Player.GetNum(ObjType.GeneralItem, used.Id), TaskOf(game, type).EndTime));
    }

    [Fact]
    public void The_slider_asks_before_it_stops_a_batch_and_goes_back_when_the_price_cannot_be_paid()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Working.Prepare(player);
            player.Begin(Factory, RiceBall, 100, 0);
            // Without mana no piece can be added, while taking pieces away remains possible.
            player.BaseComp.Mana = 0;
        });
        game.Enter(Factory);
        var slider = game.Find("Amount/Slider").Get<Slider>()!;
        void DragBy(float way)
        {
            game.Drag(slider.Node.CanvasPosition, slider.Node.CanvasPosition + new Vector2(way, 0));
            game.Step(Playing.Rest);
        }

        DragBy(300);
        // The order was not carried out, so the slider must be back at the 100 pieces that are
        // really in the batch.
        Assert.Equal((true, 100), (game.Shows<DialogCityNotEnough>(), slider.Value));
        game.TapAndWait("ButtonOk");
        DragBy(-300);
        game.Answer(Words.StopItemCraftInfo, "ButtonNo");
        Assert.Equal((100, 100), (TaskOf(game, Factory).TotalNum, slider.Value));
        DragBy(-300);
        game.Answer(Words.StopItemCraftInfo, "ButtonYes");
        game.Step(Playing.Rest);
        // All 100 pieces are given back at 15 mana each, which makes 1500.
        Assert.Equal((0, 1500), (TaskOf(game, Factory).TotalNum, game.Player.BaseComp.Mana));
    }

    [Fact]
    public void A_slider_that_is_held_and_not_moved_orders_nothing_while_a_piece_is_finished()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Working.Prepare(player);
            // The first piece is nearly finished, so its end comes soon after the slider is
            // touched.
            player.Begin(Factory, RiceBall, 5, progress: .9);
        });
        game.Enter(Factory);
        var slider = game.Find("Amount/Slider").Get<Slider>()!;
        // The handle moves between the insets on both sides. With a width of 400 and an inset of
        // 20 the way is 360, and a fraction of .5 puts the handle at 200. Pivot times size is then
        // subtracted, since ToCanvas counts from the pivot and not from the corner.
        var (node, length) = (slider.Node, slider.Node.Size.X - 2 * slider.Inset);
        var handle = game.Run(() => node.ToCanvas(new Vector2(slider.Inset + slider.Fraction * length, node.Size.Y / 2) - node.Pivot * node.Size));
        game.Touch(TouchPhase.Began, handle);
        game.WaitFor(() => TaskOf(game, Factory).DoneNum == 1, "The first piece", timeout: 60);
        game.Step(1);
        game.Touch(TouchPhase.Ended, handle);
        game.Step(Playing.Rest);
        // The slider stands for the pieces still to be made, so it falls to 4 by itself. Letting
        // go must not turn that into an order for a smaller batch: the total stays 5.
        Assert.Equal((5, 4), (TaskOf(game, Factory).TotalNum, slider.Value));
    }

    [Fact]
    public void Gear_that_is_forged_at_once_waits_to_be_collected_and_a_refused_take_leaves_no_empty_dialog()
    {
        using var game = PlayedGame.AtHome(Working.Prepare);
        int pieces = game.Player.CharaComp.EquipmentList.Count();
        using var relay = game.Refuse<TakeBuildingTaskResultCmd>(Result.ThereIsNoAnyFinishedTaskToTake);
        // Two taps on plus make 3 pieces, which are finished with gems at once.
        game.Enter(Forge, Craft, "ButtonPlus", "ButtonPlus", "ButtonQuick", "ButtonYes");
        game.Step(Playing.Rest);
        game.Tap(Craft);
        game.Answer(nameof(Result.ThereIsNoAnyFinishedTaskToTake), "ButtonOk");
        // The dialog of the results may only open after the take was accepted.
        Assert.False(game.Shows<DialogCityCraftResult>());

        relay.Answer = _ => null;
        game.TapAndWait(Craft);
        // The pieces may be spread over several tiles, so their numbers are added up: "×1" and
        // "×2" make 3.
        Assert.Equal(3, game.TextsIn("Content/List").Where(text => text[0] == '×').Sum(text => int.Parse(text[1..])));
        Assert.Equal(pieces + 3, game.Player.CharaComp.EquipmentList.Count());
        game.TapAndWait("Piece0");
        Assert.True(game.Shows<DialogEquipDetail>());
        Assert.Equal(["""Quick {"type":"2"}"""], game.Tracked("Quick"));
    }

    [Fact]
    public void The_pictures_of_what_a_recipe_makes_and_lacks_open_their_details()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Working.Prepare(player);
            var costs = player.CityComp.GetRecipe(BuildingTaskType.CraftEquipment, 1)!.Costs;
            // Pays away the whole stock of each ingredient, so that the recipe lacks all of them.
            foreach (var cost in costs) player.Pay(cost.Type, player.GetNum(cost.Type, cost.Id), cost.Id);
        });
        game.Enter(Forge, "Recipe1/ButtonInfo", "Piece0");
        Assert.True(game.Shows<DialogEquipDetail>());

        game.CloseEverything();
        game.Enter(Forge, Craft);
        game.Tap(game.WaitFor<DialogCityNotEnough>().Node.Find<Material>()!.Press.Node.CanvasPosition);
        game.WaitFor<DialogItemDetail>();
    }

    /// <summary>Opens the upgrade of the first of some plain pieces, which are all that the player has.</summary>
    static PlayedGame AtUpgrade(int plain, int fine = 0, int fineId = 21)
    {
        var game = PlayedGame.AtHome(player =>
        {
            Working.Prepare(player);
            // Putting an entry with nothing but an id takes the piece away. ToList makes a copy
            // first, because the collection changes during the loop.
            foreach (var piece in player.CharaComp.EquipmentList.ToList()) player.CharaComp.EquipmentList.Put(new() { Id = piece.Id });
            player.Give(ObjType.Equipment, plain, 1);
            player.Give(ObjType.Equipment, fine, fineId);
            // One piece of another kind is always added, so the player has one more than plain and
            // fine together.
            player.Give(ObjType.Equipment, 1, 2);
        });
        // Sets the order of the tiles first, because the tests rely on the index of a tile to hit
        // a plain or a fine piece.
        game.EnterEquipment("ButtonSort", "ButtonOrder", "ButtonClose");
        game.TapTiles(0);
        return game;
    }

    [Fact]
    public void The_preview_is_what_the_server_does_and_protected_pieces_cannot_be_chosen()
    {
        using var game = AtUpgrade(plain: 13);
        // Kept from before the upgrade. The first entry is the piece that grows, the second the
        // one that gets locked.
        var pieces = game.Player.CharaComp.EquipmentList.ToArray();
        int rice = game.Player.BaseComp.Rice;
        game.TapTiles(0);
        Assert.StartsWith("Lv.2 ", game.TextsIn("Preview/Level")[0]); // with exactly enough experience
        // With the tile chosen above these are 11 taps, but only 10 pieces fit. The last one
        // changes nothing.
        game.TapTiles(Enumerable.Range(1, 10));
        Assert.EndsWith("：10/10", game.TextsIn("Selected")[0]);

        game.TapAndWait($"Piece{pieces[1].Id}/Gear/ButtonInfo", "ButtonLock", "ButtonClose");
        // Locking has already taken the piece out of the choice, and tapping its tile must not
        // bring it back: 9 remain.
        game.TapTiles(0);
        Assert.EndsWith("：9/10", game.TextsIn("Selected")[0]);
        var (level, price) = (game.TextsIn("Preview/Level")[0], int.Parse(game.TextsIn("Preview/Rice")[0]));
        game.TapAndWait("ButtonUpgrade");

        var after = game.Player.CharaComp.GetEquipment(pieces[0].Id)!;
        // The space after the number keeps "Lv.1" from matching "Lv.10".
        Assert.StartsWith($"Lv.{after.Level} ", level);
        // 13 plain pieces and the other one make 14. Nine are used up, so 5 are left.
        Assert.Equal((rice - price, 5), (game.Player.BaseComp.Rice, game.Player.CharaComp.EquipmentList.Count()));
        Assert.Equal([$$"""Equipment_Levelup {"id":"{{after.Id}}","level":"{{after.Level}}"}"""], game.Tracked("Equipment_"));
    }

    [Fact]
    public void A_refused_upgrade_keeps_the_choice_and_an_accepted_one_starts_from_the_old_level()
    {
        using var game = AtUpgrade(plain: 3);
        using var relay = game.Refuse<LevelUpEquipmentCmd>(Result.EquipmentIsSetProtected);
        game.TapTiles(0);
        string[] preview = game.TextsIn("Preview");
        Assert.Contains(preview, text => text.StartsWith("Lv.2 "));
        game.Tap("ButtonUpgrade");
        game.Answer(nameof(Result.EquipmentIsSetProtected), "ButtonOk");
        // The same texts as before the refusal show that neither the choice nor the preview was
        // lost.
        Assert.Equal(preview, game.TextsIn("Preview"));

        relay.Answer = _ => null;
        game.Tap("ButtonUpgrade");
        game.WaitFor(() => game.TextsIn("Selected")[0].EndsWith("：0/10"), "The growth");
        // The choice is already empty, but the growth is shown from the old level. The new one
        // appears only when it has run its course.
        Assert.Equal("Lv.1", game.TextsIn("Preview/Level")[0]);
        game.WaitFor(() => game.TextsIn("Preview/Level")[0] == "Lv.2", "The new level");
    }

    [Fact]
    public void The_highest_level_ends_the_choice_until_a_piece_is_taken_back_and_rare_pieces_are_asked_about()
    {
        using var game = AtUpgrade(plain: 1, fine: 4);
        // Two fine pieces are enough for the highest level, so the third tap is ignored.
        game.TapTiles(0, 1, 2);
        Assert.EndsWith("：2/10", game.TextsIn("Selected")[0]);
        // The first tap takes a piece back, which makes room for the one refused before. The
        // number is 2 again.
        game.TapTiles(1, 2);
        Assert.EndsWith("：2/10", game.TextsIn("Selected")[0]);
        game.TapAndWait("ButtonUpgrade");
        Assert.Contains("5×2", game.TextsIn("Note"));
        game.TapAndWait("ButtonYes");
        game.Step(1.5);
        game.TapTiles(0);
        // At the highest level the gauge is full, and the tap on a further tile has chosen
        // nothing.
        Assert.Equal(("Lv.15", 1), (game.TextsIn("Preview/Level")[0], game.Find("Preview/Exp").Get<Gauge>()!.Value));
        Assert.EndsWith("：0/10", game.TextsIn("Selected")[0]);

        game.TapAndWait("ButtonSort", "Mode7", "ButtonClose", "BackButton");
        Assert.Equal(["Level▲"], game.TextsIn("ButtonSort"));
    }

    [Fact]
    public void Even_the_least_rare_of_the_rare_pieces_are_asked_about()
    {
        using var game = AtUpgrade(plain: 1, fine: 1, fineId: 6);
        game.TapTiles(0);
        game.TapAndWait("ButtonUpgrade");
        // The second number counts the pieces, here the only one chosen.
        Assert.Contains("2×1", game.TextsIn("Note"));
    }

    [Fact]
    public void Gear_stands_in_the_order_of_the_values_on_its_tiles()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Working.Prepare(player);
            // The remainder is taken before 1 is added, so levels run from 1 to 15: ids 1, 2 and 3
            // get 8, 15 and 7. Mixed levels keep the order of the ids from passing for the order
            // of the values.
            foreach (var piece in player.CharaComp.EquipmentList) piece.Level = 1 + piece.Id * 7 % 15;
        });
        game.EnterEquipment("ButtonSort", "Mode1", "ButtonClose");
        var list = game.Find("Pieces/List").Get<ListView>()!;
        string[] values = [.. Enumerable.Range(0, 16).Select(i => Shown.Texts(list.Find(i)!.Node).Single(text => text.EndsWith('%')))];
        // OrderByDescending keeps equal values in their places, so ties cannot fail the
        // comparison.
        Assert.Equal(values.OrderByDescending(value => float.Parse(value[..^1])), values);
    }

    [Fact]
    public void The_info_dialog_switches_the_lock_at_once_and_shows_the_highest_values()
    {
        using var game = AtUpgrade(plain: 1);
        game.TapAndWait("Preview/Gear");
        var dialog = game.WaitFor<DialogCityEquipInfo>().Node;
        // Only these two texts are required, so others in the dialog may change freely.
        Assert.Superset(new HashSet<string> { "▲6%", "At this level" }, Shown.Texts(dialog).ToHashSet());
        game.TapAndWait("ButtonLock", "ButtonMax");
        Assert.Superset(new HashSet<string> { "▲14.4% (MAX)", "Highest" }, Shown.Texts(dialog).ToHashSet());
        // Read from the player's data, which shows that the lock reached more than the button.
        Assert.Equal(1, game.Player.CharaComp.EquipmentList.Single(piece => piece.MasterId == 1).Protected);
    }
}
