/*
 * Plays the team editor through taps, drags and long presses. Open fills the shared editor
 * parameter and then opens the menu. Edits live in the menu's Deck until the editor is left, when
 * the changed teams go out in a SetDeckCmd; Saved therefore shows them only after that. Some tests
 * first set up a special player with Begin, and those about failures steer the answers through
 * Relay.
 */
using Game.Character;
using Game.Equip;
using Game.Item;

namespace Client.Tests;

public sealed class DeckEditTests : HeroGame
{
    const string Leave = "Bar/CloseButton";

    /// <summary>
    /// Page and item count from 0, so page 1 is team 2. Both are written on each call, so a null
    /// also clears what an earlier call left.
    /// </summary>
    DeckEditMenu Open(int? page = null, int? item = null)
    {
        var parameter = Game.Run(() => ParameterManager.Instance.DeckEditParameter);
        (parameter.PageNo, parameter.ItemIndex) = (page, item);
        return Game.OpenMenu<DeckEditMenu>();
    }

    /// <summary>
    /// Looks the deck up anew at each call; tests that compare across a save or a login clone it
    /// first.
    /// </summary>
    DeckData Saved(int id) => Game.Player.CharaComp.GetDeck(id)!;

    [Fact]
    public void A_hero_who_was_raised_equipped_and_moved_goes_to_battle_with_the_numbers_shown()
    {
        Game.TapAndWait(TargetNames.Character, "ButtonSort", "ButtonOrder", "Panel/ButtonClose");
        Game.Tap(Shown.All<CharaThumb>(TopMenu!.Node).Single(thumb => thumb.CharaData!.MasterId == Rosie).Node.CanvasPosition);
        Game.Step(Playing.Rest);
        Game.TapAndWait(TargetNames.LevelUpButton, "Tab2", TargetNames.LevelUpButton);
        Game.Step(1);
        Game.TapAndWait("Tab3", TargetNames.LevelUpButton, "ButtonYes");
        Game.Step(3);
        Game.TapAndWait("Ui/CloseButton", "ButtonTeams", "Slot1/Equip/Gear");
        PutFirstFreeEntry();
        ClosePicker();
        Game.TapAndWait("ButtonRearrange", "ButtonRight", "ButtonRight", "Move/ButtonOk", "ButtonDone");
        // Two moves to the right took the hero from place 1 to 3, hence Slot3, Chara3 and, counted
        // from 0, Heroes[2] below.
        int shown = int.Parse(Game.TextsIn("Slot3/Chara/Power")[0]);
        Game.TapAndWait(Leave, Leave);
        var deck = Saved(1).Clone();

        // The restart and the new login make the comparison depend on what the server stored, not
        // on what the client remembers.
        Game.StopServer();
        Game.StartServer();
        Game.LogInAgain();
        Assert.Equal(deck, Saved(1));
        Assert.Equal((Rosie, 1, 3), (deck.Chara3, Hero(Rosie).CharaRank, Hero(Rosie).Rarity));
        var piece = Game.Player.CharaComp.GetEquipment(deck.Equipment3)!;
        var tables = Game.Player.Tables.Core;
        Assert.Equal(shown, CharacterUtility.CalcCharaPowerWithEquipment(tables, Hero(Rosie), piece));
        var fighter = new BattleTour(Game).StartQuest(201).Combat.Heroes[2]!;
        var status = CharacterUtility.GetStatus(tables, Hero(Rosie), piece);
        Assert.Equal((status.Hp, status.Atk, status.Def), (fighter.CalcMaxHp, fighter.BaseAtk, fighter.BaseDef));
    }

    [Fact]
    public void Only_what_has_changed_is_sent()
    {
        Open();
        Game.TapAndWait("ButtonRearrange", "ButtonRight", "ButtonDone", Leave); // without a confirmation, the rearrangement is undone
        Assert.Empty(Sent<SetDeckCmd>());

        Open();
        Game.Swipe(new(900, 1660), new(300, 1660));
        Game.Step(Playing.Rest);
        Game.TapAndWait("RoleAttack", "Item3");
        PutFirstFreeEntry();
        Game.TapAndWait("Item1", "ButtonRemove", Leave);
        Game.Step(Playing.Rest);
        var cmd = Assert.Single(Sent<SetDeckCmd>());
        // Zero stands for a role whose team was not changed; only the attack role was given, to
        // the team reached by the swipe.
        Assert.Equal((0, 2, 0), (cmd.QuestDeckId, cmd.PvpDeckId, cmd.DefenseDeckId));
        Assert.Equal(Saved(2), Assert.Single(cmd.UpdateDeckList));
        Assert.Equal((0, 1, null), (Saved(2).Item1, Saved(2).Item3, TopMenu));
    }

    [Fact]
    public void A_team_with_a_task_keeps_a_hero_and_an_empty_one_gets_no_task()
    {
        // Team 1 has a single hero, in its second place, and team 5 has none, so a tap or two
        // reach each refusal.
        Begin(player =>
        {
            player.CharaComp.DeckList.Put(new() { Id = 1, Chara2 = Rosie });
            player.CharaComp.DeckList.Put(new() { Id = 5 });
        });
        var menu = Open();
        Game.TapAndWait("Slot2/Chara/Hero", "ButtonRemove");
        Assert.True(Game.Shows(Words.TeamNeedsHero));
        Assert.Equal(Rosie, menu.Deck.Chara[1]);
        Game.TapAndWait(Leave);
        Game.Step(1);

        // A page past the end opens the last team: the player has five, so 99 ends at team 5.
        Open(page: 99);
        Game.TapAndWait("RoleQuest");
        Assert.True(Game.Shows(Words.TeamNeedsHero));
        Game.TapAndWait(Leave);
        Assert.Empty(Sent<SetDeckCmd>());
    }

    [Fact]
    public void A_piece_without_a_wearer_admits_only_its_colour_and_is_taken_off_after_a_question()
    {
        var menu = Open();
        PressLong(MiddleOf("Slot1/Equip/Gear"));
        Assert.False(Game.Shows<DeckEquipListMenu>());
        Game.TapAndWait("Slot1/Equip/Gear");
        PressLong(FreeEntries[0].Button.Node.CanvasPosition);
        Assert.Null(Game.Host.Root.FindActive("ButtonSet"));
        PutFirstFreeEntry();
        ClosePicker();
        Game.TapAndWait("Slot1/Chara/Hero", "ButtonRemove");
        var kinds = Game.Player.Tables.Core.CharacterTable;
        Assert.Equal([1], FreeEntries.Select(cell => kinds[cell.Node.Find<CharaThumb>()!.CharaData!.MasterId].Attribute).Distinct());

        // ButtonNo keeps the editor open with the piece in place; ButtonOk takes the piece off and
        // leaves.
        Game.TapAndWait(Leave, "ButtonNo");
        Assert.NotEqual(0, menu.Deck.Equip[0]);
        Game.TapAndWait(Leave, "ButtonOk");
        Game.WaitFor(() => menu.IsDestroyed, "The end of the editor");
        Assert.Equal((0, 0), (Saved(1).Chara1, Saved(1).Equipment1));
    }

    [Fact]
    public void A_hero_of_another_colour_is_offered_the_place_without_its_gear()
    {
        var menu = Open();
        Game.TapAndWait("Slot1/Equip/Gear");
        PutFirstFreeEntry();
        int piece = menu.Deck.Equip[0];
        ClosePicker();
        Game.TapAndWait("Slot1/Chara/Hero", "ButtonRemove");
        // Takes a hero who differs in Attribute from the piece and is not in this team yet, so
        // that the question below can only be about the colour.
        var other = Shown.All<DeckPickerCell>(Game.Host.Root).Select(cell => cell.Node.Find<CharaThumb>()!)
            .First(thumb => Game.Player.Tables.Core.CharacterTable[thumb.CharaData!.MasterId].Attribute != 1 && !menu.Deck.IsInTheDeck(thumb.CharaData));
        int hero = other.CharaData!.MasterId;
        Game.Tap(other.Node.CanvasPosition);
        Game.Step(Playing.Rest);
        Game.TapAndWait("ButtonNo");
        Assert.Equal((0, piece), (menu.Deck.Chara[0], menu.Deck.Equip[0]));
        Game.Tap(other.Node.CanvasPosition);
        Game.Step(Playing.Rest);
        Game.TapAndWait("ButtonYes");
        Assert.Equal((hero, 0), (menu.Deck.Chara[0], menu.Deck.Equip[0]));
    }

    [Fact]
    public void The_values_of_all_gear_in_a_team_have_one_size()
    {
        Open();
        Game.TapAndWait("ButtonAuto", "ButtonOk");
        var values = Shown.All<DeckEquipStatusUI>(Game.Host.Root).SelectMany(panel => Shown.All<Label>(panel.Node)).ToArray();
        // Single fails on two sizes as well as on none, so a screen without values cannot pass.
        Assert.Single(values.Select(value => value.Layout.Size).Distinct());
    }

    [Fact]
    public void Gear_is_compared_with_the_present_piece()
    {
        int Power() => int.Parse(Game.TextsIn("Slot1/Chara/Power")[0]);
        Open();
        Game.TapAndWait("Slot1/Equip/Gear");
        PutFirstFreeEntry();
        ClosePicker();
        int before = Power();
        Game.TapAndWait("Slot1/Equip/Gear");
        Select(FreeEntries[^1]);
        // Has to be read before the piece is set, while the power it promises can be measured only
        // afterwards.
        string gain = Game.TextsIn("Gain")[0];
        Game.TapAndWait("ButtonSet");
        ClosePicker();
        // The format gives zero a sign too: from 100, a power of 112 gives >+12<, 97 gives >-3<,
        // and no change gives >+0<.
        Assert.Contains($">{Power() - before:+0;-0}<", gain);
    }

    [Fact]
    public void The_set_button_scrolls_with_its_entry_and_the_selection_outlasts_a_change_of_place()
    {
        var menu = Open();
        Game.TapAndWait("Slot1/Chara/Hero");
        var cell = FreeEntries.Single(free => free.Node.Find<CharaThumb>()!.CharaData!.MasterId == Garnet);
        Select(cell);
        var list = TopMenu!.Node.Find<ListView>()!;
        var way = MiddleOf("ButtonSet") - cell.Node.CanvasPosition;
        Game.Drag(new(540, 200), new(540, 320));
        Assert.True(list.Offset.Y > 50 && Vector2.Distance(way, MiddleOf("ButtonSet") - cell.Node.CanvasPosition) < .1f);
        // The long drag moves the entry out of view, and its button can no longer be found;
        // resetting the offset brings both back.
        Game.Drag(new(540, 100), new(540, 900));
        Assert.Throws<ArgumentException>(() => Game.Find("ButtonSet"));
        Game.Run(() => list.Offset = default);

        // The selected entry survives the change to place 4, so ButtonSet works without a new
        // selection and is gone afterwards.
        Game.TapAndWait("Slot4/Chara/Hero", "ButtonSet");
        Assert.Equal((Rosie, Garnet), (menu.Deck.Chara[0], menu.Deck.Chara[3]));
        Assert.Throws<ArgumentException>(() => Game.Find("ButtonSet"));
    }

    [Fact]
    public void Buying_a_team_names_its_price_and_keeps_the_edits()
    {
        var menu = Open();
        Game.TapAndWait("ButtonAuto", "ButtonOk", "ButtonAdd");
        // A copy, because the menu's Deck shows another team once the pages are turned.
        int[] best = [.. menu.Deck.Chara];
        int gems = Game.Player.BaseComp.Gems;
        Assert.Contains(Game.TextsIn("DialogYesNoOk"), text => text.Contains("50 gems"));
        Game.TapAndWait("ButtonYes");
        // Five teams became six, and the editor still shows the first. Two steps forward and one
        // back then lead to 2.
        Assert.Equal(["1/6"], Game.TextsIn("Counter"));
        Game.TapAndWait("ButtonNext", "ButtonNext", "ButtonPrevious");
        Assert.Equal(["2/6"], Game.TextsIn("Counter"));
        Game.TapAndWait(Leave);
        Assert.Equal(best, Saved(1).Charas);
        Assert.Equal(gems - 50, Game.Player.BaseComp.Gems);
    }

    [Fact]
    public void A_refused_save_leaves_the_choice_between_the_edits_and_leaving()
    {
        // Cloned before the edits and used twice: the refused edits must differ from it, and after
        // giving up, the player's deck must equal it.
        var before = Saved(1).Clone();
        var menu = Open();
        Relay.Refuse<SetDeckCmd>(Result.EquipmentNotExists);
        Game.TapAndWait("ButtonAuto", "ButtonOk", Leave);
        // ButtonNo returns to the editor with the edits kept, so leaving again sends them again
        // and is refused again.
        Game.Answer("EquipmentNotExists", "ButtonNo");
        Assert.NotEqual(before, menu.Deck.ToDeckData());
        Game.TapAndWait(Leave);
        Game.Answer("EquipmentNotExists", "ButtonYes");
        Game.Step(Playing.Rest);
        Assert.Equal((before, true), (Saved(1), menu.IsDestroyed));
    }

    [Fact]
    public void Back_leaves_while_a_picker_is_still_sliding_away()
    {
        Open();
        Game.TapAndWait("Slot1/Chara/Hero", "ButtonRemove");
        Game.Tap("Sheet/CloseButton");
        // A tenth of a second is too short for the picker to be gone, so the tap on Leave falls
        // into its slide.
        Game.Step(.1);
        Game.TapAtOnce(Leave);
        Game.Step(2);
        Assert.Equal((0, null), (Saved(1).Chara1, TopMenu));
        Game.AssertFree();
    }

    [Fact]
    public void A_link_opens_one_team_at_one_of_its_items()
    {
        // Index 9 lies past the four places and ends at the last, Item[3]. Opened by a link, the
        // picker has no close button.
        var menu = Open(page: 1, item: 9);
        Assert.Throws<ArgumentException>(() => Game.Find("Sheet/CloseButton"));
        PutFirstFreeEntry();
        Assert.Equal((2, 1), (menu.Deck.DeckId, menu.Deck.Item[3]));
        Game.TapAndWait("Item4", "Item4/Corners/ButtonInfo");
        Assert.True(Game.Shows<DialogItemDetail>());
    }

    /// <summary>
    /// Both cases begin at the third place, index 2. From [0, 2, 0, 0], item 1 goes there, then 3
    /// into the fourth place because 2 is already used, then 4 into the first, the next free place
    /// going round. Now the team is full and the choice stays on the first place, so 5 replaces 4.
    /// </summary>
    [Theory, InlineData(null), InlineData(2)]
    public void Items_that_are_set_one_after_another_fill_the_free_places_and_only_a_full_team_loses_one(int? linkedItem)
    {
        Begin(player => player.CharaComp.DeckList.Put(new() { Id = 1, Chara1 = Rosie, Item2 = 2 }));
        var menu = Open(item: linkedItem);
        if (linkedItem is null) Game.TapAndWait("Item3");
        for (int i = 0; i < 3; i++) PutFirstFreeEntry();
        Assert.Equal([4, 2, 1, 3], menu.Deck.Item);
        PutFirstFreeEntry();
        Assert.Equal([5, 2, 1, 3], menu.Deck.Item);
    }

    [Fact]
    public void An_item_that_is_chosen_from_the_preparation_is_saved_and_shown_there()
    {
        // The fourth place is emptied so that the preparation shows an EmptyItem4 to tap.
        Begin(player => player.CharaComp.GetDeck(player.BaseComp.QuestDeckId)!.Item4 = 0).OpenPreparation(201);
        Game.TapAndWait("EmptyItem4");
        PutFirstFreeEntry();
        Game.TapAndWait(Leave);
        Game.WaitFor(() => !Game.Shows<DeckEditMenu>(), "The end of the editor");
        Game.Step(Playing.Rest);
        Assert.Equal(Saved(Game.Player.BaseComp.QuestDeckId).Item4, Game.Find("BattleItem4").Get<ItemInfoUI>()!.Id);
    }

    [Fact]
    public void A_team_shows_how_many_of_an_item_will_come_along()
    {
        Begin(player =>
        {
            player.CharaComp.DeckList.Put(new() { Id = 1, Chara1 = Rosie, Item1 = 1, Item2 = 2 });
            player.ItemComp.ObjList.Put(new() { Type = ObjType.BattleItem, Id = 1, Num = 0 });
            player.ItemComp.ObjList.Put(new() { Type = ObjType.BattleItem, Id = 2, Num = 12 });
        });
        Open();
        // The number is capped: of twelve owned, three come along. An item with none left still
        // shows, as ×0.
        Assert.Equal(["×0", "×3"], Game.TextsIn("Items"));
    }

    [Fact]
    public void A_hero_can_be_looked_at_from_under_the_picker_and_the_editing_goes_on()
    {
        var menu = Open();
        Game.TapAndWait("Slot1/Chara/Hero");
        PressLong(FreeEntries[0].Button.Node.CanvasPosition);
        Assert.Throws<ArgumentException>(() => Game.Find("ButtonSet"));

        Game.TapAndWait("Slot1/Corners/ButtonInfo");
        // The info button puts the hero's screen above the editor; closing it leads back to the
        // same menu, which must still accept heroes.
        Assert.IsType<CharaStrengthMenu>(TopMenu);
        Game.TapAndWait("Ui/CloseButton", "Slot2/Chara/Hero");
        int before = menu.Deck.Chara[1];
        PutFirstFreeEntry();
        Assert.NotEqual(before, menu.Deck.Chara[1]);
    }

    [Fact]
    public void Until_the_tutorial_ends_nothing_is_held_dragged_or_equipped()
    {
        Game.Player.BaseComp.Flags = 0;
        var menu = Open();
        Game.Swipe(new(900, 1660), new(300, 1660));
        Game.TapAndWait("Slot1/Equip/Gear", "Item1");
        // The swipe did not turn the page and the taps opened no picker: the editor is still on
        // top, with team 1.
        Assert.Equal((1, menu), (menu.Deck.DeckId, TopMenu));
        Assert.Null(menu.Node.FindActive("ButtonNext"));

        OpenGrowth(Rosie, Aurel);
        // After the tutorial such a drag would turn to Aurel and a held button would raise levels;
        // here Rosie stays and nothing is sent.
        Game.Drag(new(540, 1400), new(800, 1400));
        PressLong(MiddleOf(TargetNames.LevelUpButton));
        Assert.Contains("Rosie", Game.TextsIn("Status"));
        Assert.Empty(Sent<LevelUpCharaCmd>());
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void A_monkey_on_a_bad_connection_leaves_nothing_stuck_or_untrue(int seed)
    {
        // Faults and refusals draw from their own generator, so a different number of requests
        // does not shift the draws for the taps.
        Random random = new(seed), harm = new(seed);
        // On average one transfer in six meets a fault, and one checked command in five is
        // refused.
        Relay.Harm = _ => harm.Next(6) == 0 ? harm.GetItems([Fault.RequestLost, Fault.ReplyLost, Fault.ReplyCutOff], 1)[0] : Fault.None;
        Relay.Answer = cmd => cmd is ICheckedCmd && harm.Next(5) == 0 ? cmd.CreateReply(Result.ResourcesNotEnough, "") : null;
        Game.Step();
        for (int i = 0; i < 400; i++)
        {
            if (TopMenu is null) Game.Run(() => SceneController.Top.MenuUIManager.CreateMenuUi<CharaListTopMenu>());
            // Grouping by name gives each kind of control the same chance: a list of fifty equal
            // cells is hit no more often than one close button.
            var kinds = Shown.All<Control>(Game.Host.Root).Where(IsOnTop).GroupBy(control => control.Node.Name).ToArray();
            if (kinds.Length > 0 && random.Next(12) > 0) Game.Tap(random.GetItems([.. kinds[random.Next(kinds.Length)]], 1)[0].Node.CanvasPosition);
            else Game.Swipe(new(540, random.Next(1700)), new(random.Next(1080), random.Next(1700)));
            Game.Step(random.NextDouble() / 3);
        }

        (Relay.Harm, Relay.Answer) = (_ => Fault.None, _ => null);
        string[] waysOut = ["ButtonOk", "ButtonYes", "ButtonClose", "ButtonLookClose", "CloseButton"];
        // With the faults over, whatever is open must yield to taps on its way out; thirty tries
        // bound the loop. The ButtonOk under Move is passed over, as it belongs to rearranging a
        // team.
        for (int i = 0; i < 30 && TopMenu is not null; i++)
        {
            Game.Step(1);
            var exit = Shown.All<Button>(Game.Host.Root).Where(button => waysOut.Contains(button.Node.Name) && button.Node.Parent!.Name != "Move")
                .LastOrDefault(IsOnTop);
            if (exit is not null) Game.Tap(exit.Node.CanvasPosition);
        }
        Game.Step(1);
        Assert.Null(TopMenu);
        Game.AssertFree();
        // Syncs first and then keeps a clone, since the login loads the player anew. Equal saves
        // mean that no lost reply left the client believing something untrue.
        Game.Send(new GetSyncDataCmd());
        var known = Game.Player.Save().Clone();
        Game.LogInAgain();
        Assert.Equal(Game.Player.Save().ToString(), known.ToString());

        // Leaves out the controls of the garden below.
        bool IsOnTop(Control control) => (control.Node.FindAbove<MenuUIBase>() is not null || control.Node.FindAbove<DialogBehaviour>() is not null)
            && Game.Run(() => Game.Host.Touches.Under(control.Node.CanvasPosition)) is [var top, ..] && top.Node == control.Node;
    }
}
