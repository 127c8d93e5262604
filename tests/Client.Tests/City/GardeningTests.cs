/*
 * Plays the garden with taps and drags: collecting, building, moving, upgrading, clearing, and
 * choosing from the catalogue. Each test starts its own PlayedGame, often with a prepared player,
 * acts through the small helpers at the top and compares the scene in CityController with the
 * player's data. Click and DragTo wait until the scene is at rest, while tests of hasty players
 * use Tap and TapAtOnce to act before that. Where an answer of the server matters, a relay refuses
 * a command, and setting its Answer to return null lets commands through again. DragTo needs a
 * selected object, as it starts from that object's cells.
 */
using Game.Arena;
using Game.Character;
using Game.City;
using Game.Gacha;
using Game.Home;
using Game.Item;
using Game.Quest;
using Game.Server;

namespace Client.Tests;

/// <summary>What a player does in the garden with the mouse alone.</summary>
public class GardeningTests
{
    /// <summary>Nothing stands here in a new garden.</summary>
    static readonly CellArea FreeGround = new(-7, 4, 3, 3), Castle = new(-2, -2, 4, 4);

    /// <summary>
    /// Waits for the garden instead of expecting it, so it also works right after a return from
    /// another scene.
    /// </summary>
    static CityController CityOf(PlayedGame game) => game.WaitFor<CityController>();

    static void Click(PlayedGame game, CellArea cells)
    {
        game.Tap(game.PointOf(cells));
        game.Step(Playing.Rest);
    }

    static void DragTo(PlayedGame game, CellArea cells)
    {
        game.Drag(game.PointOf(CityOf(game).Selected!.Cells), game.PointOf(cells));
        game.Step(Playing.Rest);
    }

    /// <summary>
    /// Puts a piece directly into the player's data, before the scene is built. The id has to be
    /// asked for anew each time, as it depends on what is already in the list; level 1 makes the
    /// piece stand in the garden, where 0 would mean stored.
    /// </summary>
    static void AddRoad(PlayerState player, Cell cell) => player.CityComp.BuildingList.Put(
        new() { Id = CityLayout.GetNewId(player), Category = BuildingCategoryType.Decoration, MasterId = 1, X = cell.X, Y = cell.Y, Level = 1 });

    /// <summary>
    /// Counts the labels on screen at this moment, so a message that has already gone is not
    /// included, and a text shown in two places counts twice.
    /// </summary>
    static int Announced(PlayedGame game, string text) => Shown.All<Label>(game.Host.Root).Count(label => label.Text.Contains(text));

    [Fact]
    public void Taps_on_a_building_and_the_start_and_end_of_its_work_have_sounds()
    {
        using var game = PlayedGame.AtHome();
        var sounds = game.RecordSounds();
        // The list goes on filling while the game runs, so each call counts all starts heard so
        // far.
        int Starts() => sounds.Count(sound => sound == "ui_building_start");
        Click(game, Castle);
        Click(game, Castle);
        Assert.Equal(["ui_select_a", "ui_select_a"], sounds);

        game.TapAndWait(TargetNames.Builed, "Card2", TargetNames.ButtonOk);
        Assert.Equal(1, Starts());
        game.Tap("ButtonGacha");
        game.WaitFor<GachaTopMenu>();
        game.Tap("BackButton");
        game.WaitFor<CityController>();
        // Coming back to a garden where work is going on plays the start sound again, which makes
        // two.
        Assert.Equal(2, Starts());
        game.WaitFor(() => sounds.Contains("ui_building_end"), "The end of the work", timeout: 60);
    }

    [Fact]
    public void A_tap_collects_first_and_opens_the_ring_next()
    {
        using var game = PlayedGame.AtHome();
        var city = CityOf(game);
        var field = (CityBuilding)city.Objects[game.Player.Find(BuildingType.RiceField).Id];
        // The amount is read before the tap, since collecting empties the field.
        int rice = game.Player.BaseComp.Rice, waiting = game.Run(field.GetResourceCollectableNum);

        Click(game, field.Cells);
        // The first tap only harvests: the rice goes up, the bubble goes and nothing is selected.
        // The amount is shown by two labels.
        Assert.Equal((rice + waiting, null, null, 2), (game.Player.BaseComp.Rice, field.Bubble, city.Selected, Announced(game, $"+{waiting}")));
        game.Step(5);
        // After five seconds the bubble has not come back, so the next tap has nothing to harvest
        // and selects the field.
        Assert.Null(field.Bubble);
        Click(game, field.Cells);
        Assert.Same(field, city.Selected);
        game.TapAndWait(TargetNames.ButtonExpansion1);
        Assert.Equal(1, Announced(game, "Nothing to collect"));
        Click(game, FreeGround);
        Assert.Null(city.Selected);

        var gate = city.Objects[game.Player.Find(BuildingType.Pve).Id];
        // A point on the gate's picture, 50 units below its top. The assertion after it makes sure
        // that the ground there is not the gate's own, so the tap can only hit through the
        // picture.
        var roof = game.Run(() => gate.Image.Node.ToCanvas(new(-32, gate.Image.Top - 50)));
        Assert.False(gate.Cells.Contains(CellArea.CellAt(city.Camera.Node.FromCanvas(roof))));
        game.Tap(roof);
        Assert.Same(gate, city.Selected);
    }

    [Fact]
    public void A_click_on_a_buildings_arrow_or_timer_opens_its_ring_even_before_the_harvest()
    {
        // Iron and a castle of level 3 are what lets the field show its arrow.
        using var game = PlayedGame.AtHome(player => (player.BaseComp.Iron, player.Find(BuildingType.Base).Level) = (9000, 3));
        var city = CityOf(game);
        var field = (CityBuilding)city.Objects[game.Player.Find(BuildingType.RiceField).Id];
        TapMark(field, "Upgradeable");
        // The bubble is still there, so the tap on the arrow selected the field without harvesting
        // it.
        Assert.NotNull(field.Bubble);

        game.Send(new UpgradeBuildingCmd { BuildingId = CityComponent.BaseId });
        game.Step(1);
        TapMark(city.Objects[CityComponent.BaseId], "Progress");

        void TapMark(CityBase owner, string name)
        {
            var mark = owner.Node.FindChild(name)!;
            game.Tap(mark.ToCanvas(mark.Middle));
            Assert.Same(owner, city.Selected);
            game.Run(() => city.Deselect());
            game.Step(Playing.Rest);
        }
    }

    [Fact]
    public void A_click_takes_what_is_seen_and_not_what_stands_behind_it()
    {
        using var game = PlayedGame.AtHome(Gardens.Full);
        var city = CityOf(game);
        var things = city.Objects.Values;
        // Only buildings without a bubble are taken, because a tap on one with a bubble harvests
        // and selects nothing. The list is made now, before any tap changes the garden.
        var behind = things.OfType<CityBuilding>().Where(building => building.Bubble is null).ToList();
        AssertTaken<CityDecoration>(decoration => !decoration.IsRoad, behind); // the crown of a tree
        AssertTaken<CityBuilding>(building => building.Bubble is null, behind); // a roof
        AssertTaken<CityBuilding>(building => building.Bubble is null, things.OfType<CityDecoration>().Where(decoration => decoration.IsRoad));

        // Finds a place where the middle of a hidden thing is covered by a thing of the wanted
        // kind, taps it and expects the one in front. First fails if the garden offers no such
        // place, so the test cannot pass without having tapped.
        void AssertTaken<T>(Func<T, bool> isMeant, IEnumerable<CityBase> hidden) where T : CityBase
        {
            // A place counts only if the garden's gesture area is the topmost target there, not a
            // panel. Of all things that cover it, the one with the highest Order is what the
            // player sees; the cast gives null, and drops the place, when that is of another type.
            var (front, point) = game.Run(() => (
                from thing in hidden
                let middle = game.PointOf(thing.Cells)
                where game.Host.Touches.Under(middle) is [GestureArea, ..]
                let seen = things.Where(other => other.Covers(middle)).MaxBy(other => other.Order) as T
                where seen is not null && seen != thing && isMeant(seen)
                select (seen, middle)).First());
            game.Tap(point);
            Assert.Same(front, city.Selected);
            game.Run(() => city.Deselect());
            game.Step(Playing.Rest);
        }
    }

    [Fact]
    public void A_thing_that_was_clicked_stays_in_the_hand_although_the_view_makes_room_for_its_ring()
    {
        using var game = PlayedGame.AtHome();
        var (city, camera) = (CityOf(game), CityOf(game).Camera);
        float front = city.Objects[CityComponent.BaseId].Cells.Front.Y;
        // Decorations other than roads that stand further in front than the castle's front corner,
        // so the castle cannot hide them. The one nearest to that corner is used.
        var beds = game.Run(() => city.Objects.Values.Where(thing => thing is CityDecoration { IsRoad: false } && thing.Node.Position.Y < front).ToList());
        var bed = beds.MaxBy(thing => thing.Node.Position.Y)!;
        var home = bed.Cells;
        var point = ClickLowInTheView();
        // The same point on the screen is tapped three times although the view has moved away
        // below it; each tap must still mean the bed.
        for (int i = 0; i < 3; i++)
        {
            game.Tap(point); // an impatient hand
            Assert.Same(bed, city.Selected);
            game.Step(1);
        }
        // The drag begins at the old point too, where the bed is no longer seen, and nevertheless
        // carries the bed.
        game.Drag(point, game.PointOf(new(-6, 5, 1, 1)));
        game.Step(Playing.Rest);
        Assert.Equal((-6, 5), (bed.Cells.X, bed.Cells.Y));

        home = bed.Cells;
        point = ClickLowInTheView();
        game.Touch(TouchPhase.Moved, new(540, 960)); // the pointer has moved, so the drag is for what is there now
        var view = camera.Middle;
        game.Drag(point, point + new Vector2(0, 200));
        // This time the bed stays and the view moves: the drag took hold of the ground that now
        // lies below the pointer.
        Assert.Equal((home, false), (bed.Cells, view == camera.Middle));

        // Shows the bed low in the view, clicks it and returns the point of that click. Selecting
        // it moves the view to make room for the ring, so the point no longer lies on the bed; the
        // last assertion ensures this, as the test would prove nothing otherwise.
        Vector2 ClickLowInTheView()
        {
            game.Run(() => city.Deselect());
            game.Run(() => camera.Show(bed.Node.Position + new Vector2(0, 200), CityCamera.StartScale));
            game.Step(Playing.Rest);
            var place = game.PointOf(home);
            game.Tap(place);
            Assert.Same(bed, city.Selected);
            game.Step(Playing.Rest);
            Assert.True(Vector2.Distance(game.PointOf(home), place) > 50, "The view has not moved.");
            return place;
        }
    }

    /// <summary>
    /// At x = -180 the wide ring of the rice field still needs room, while the small ring of a
    /// decoration does not; at -300 even the wide one fits.
    /// </summary>
    [Theory, InlineData(true, -300, true), InlineData(true, -180, false), InlineData(false, -180, true)]
    public void The_view_makes_no_room_for_a_ring_beside_the_panels_of_a_wide_window(bool hasWideRing, float x, bool staysStill)
    {
        using var game = PlayedGame.AtHome(Gardens.Full);
        using (game.Picture(1920, 1080)) { }
        var city = CityOf(game);
        var thing = hasWideRing ? city.Objects[game.Player.Find(BuildingType.RiceField).Id]
            : game.Run(() => city.Objects.Values.First(thing => thing is CityDecoration { IsRoad: false }));
        // Works out which middle of the view puts the thing at (x, 600) on the canvas. The wanted
        // distance from the middle is measured on the canvas and divided by the scale to get
        // garden units. A negative x lies in the left margin of the wide window.
        var offset = game.Run(() => city.Camera.Node.Parent!.CanvasPosition) - new Vector2(x, 600);
        game.Run(() => city.Camera.Show(thing.Node.Position + offset / CityCamera.StartScale, CityCamera.StartScale));
        var view = city.Camera.Middle;
        // Selecting by code instead of a tap keeps the pointer out of the test.
        game.Run(() => city.Select(thing));
        game.Step(Playing.Rest);
        Assert.Equal(staysStill, view == city.Camera.Middle);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_ring_button_that_opens_below_a_resting_pointer_takes_no_click_unless_an_arrow_points_at_it(bool hasArrow)
    {
        using var game = PlayedGame.AtHome();
        var city = CityOf(game);
        var castle = city.Objects[CityComponent.BaseId];
        // The ring is opened once only to learn where its button will be, and closed again before
        // the pointer is put there.
        game.OpenRing(BuildingType.Base);
        var button = game.Find("ButtonInfo");
        var point = game.Run(() => button.ToCanvas(button.Middle));
        game.Run(() => city.Deselect());
        game.Step(Playing.Rest);

        game.Touch(TouchPhase.Moved, point);
        game.Step();
        game.Run(() => city.Select(castle));
        game.Step(Playing.Rest);
        if (hasArrow) game.Run(() => Attention.Create(game.Find("ButtonInfo")));
        // The pointer has not moved since the ring opened below it, so this tap counts as meant
        // for what was there before. An arrow that points at the button lifts this protection.
        game.Tap(point);
        game.Step(Playing.Rest);
        Assert.Equal((hasArrow, !hasArrow), (game.Shows<DialogCityInfo>(), city.Selected == castle));
    }

    [Theory, InlineData(540, 960), InlineData(1280, 720)]
    public void The_buttons_of_a_new_object_stay_clear_of_the_panels(int width, int height)
    {
        using var game = PlayedGame.AtHome();
        using (game.Picture(width, height)) { }
        game.TapAndWait(TargetNames.Builed, "Tab2", "Card4");
        // Places near the panels at the edges of the canvas, to which the new object is dragged
        // one after the other.
        foreach (var corner in new Vector2[] { new(1000, 1500), new(1075, 1450), new(80, 1600), new(1000, 560) })
        {
            game.Drag(game.PointOf(CityOf(game).Selected!.Cells), corner);
            game.Step(Playing.Rest);
            foreach (string name in new[] { "ButtonCancel", TargetNames.ButtonOk })
            {
                var button = game.Find(name);
                // Ninety percent of half the size in both directions: four points just inside the
                // corners of the button. At each of them the button must be the topmost target, so
                // no panel covers even an edge.
                foreach (var edge in new Vector2[] { new(-.5f, -.5f), new(.5f, -.5f), new(-.5f, .5f), new(.5f, .5f) })
                    Assert.Same(button, game.Run(() => game.Host.Touches.Under(button.ToCanvas(button.Middle + edge * .9f * button.Size))[0].Node));
            }
            // A tap on the build button during placement brings up a message, whose middle must
            // lie above or below the header with its buttons, not across it.
            game.Tap(TargetNames.Builed);
            game.Step(Playing.Rest);
            var message = game.Find("Message");
            var header = CityOf(game).Selected!.Node.Find<PlacementHeader>()!;
            Assert.False(game.Run(() => message.CanvasPosition.Y > header.Edges.Lower && message.CanvasPosition.Y < header.Edges.Upper));
            game.Step(2);
        }
    }

    /// <summary>Roads leave only one place free near the middle of the garden: the one that the castle hides.</summary>
    [Fact]
    public void The_first_tree_is_offered_where_it_can_be_seen()
    {
        var behindCastle = new Cell(3, 3);
        using var game = PlayedGame.AtHome(player =>
        {
            // The cells are filtered one at a time while the loop adds roads, so each test for
            // free ground already knows the roads laid before it. Only (3, 3) is left out.
            foreach (var cell in CellArea.Centred(10, 10).Cells().Where(cell => cell != behindCastle && player.CityComp.IsFree(cell.X, cell.Y, 1, 1)))
                AddRoad(player, cell);
        });
        game.TapAndWait(TargetNames.Builed, "Tab2", "Card4", TargetNames.ButtonOk);
        var city = CityOf(game);
        // New things get the highest id, which makes this the tree that was just placed.
        var tree = city.Objects.Values.OfType<CityDecoration>().MaxBy(thing => thing.BuildingId)!;
        // A point 30 units below the top of the picture. If the castle hid the tree, the object
        // found there would be the castle.
        var crown = game.Run(() => tree.Image.Node.ToCanvas(new(0, tree.Image.Top - 30)));
        Assert.Same(tree, game.Run(() => city.GetObjectAt(crown)));
    }

    [Fact]
    public void New_buildings_are_offered_places_whose_ground_can_be_seen()
    {
        // Wall, gems and castle level are raised so that none of the four constructions below is
        // turned down.
        using var game = PlayedGame.AtHome(player => (player.BaseComp.WallLevel, player.BaseComp.FreeGem, player.Find(BuildingType.Base).Level) = (2, 1000, 3));
        var city = CityOf(game);
        foreach (var type in new[] { BuildingType.Mine, BuildingType.CardExp, BuildingType.Storage, BuildingType.Mine })
        {
            // Asked again in each round, so every place has to take account of the buildings put
            // up before.
            var cells = game.Run(() => city.GetEmptyCell(3, 3));
            game.Run(() =>
            {
                // The middle and the two side corners of the ground must not be covered by any
                // picture; flat roads do not count.
                Vector2[] ground = [.. new[] { cells.Middle, cells.Left, cells.Right }.Select(city.Camera.Node.ToCanvas)];
                Assert.DoesNotContain(city.Objects.Values, thing => thing is not CityDecoration { IsRoad: true } && Array.Exists(ground, thing.Covers));
            });
            // Finishing at once for gems leaves the builders free for the next round.
            game.Send(new UpgradeBuildingCmd
            {
                Category = BuildingCategoryType.Building, MasterId = (int)type, X = cells.X, Y = cells.Y, UsingQuickSkip = true,
            });
            game.Step(1);
        }
    }

    [Fact]
    public void Busy_builders_say_so_before_a_place_for_the_new_building_is_chosen()
    {
        using var game = PlayedGame.AtHome();
        // The upgrade of the castle keeps the builders busy for the rest of the test.
        game.Send(new UpgradeBuildingCmd { BuildingId = CityComponent.BaseId });
        game.TapAndWait(TargetNames.Builed, "Card2");
        game.Answer(Words.BuildersAreBusy, "ButtonNo");
        // Decorations need no builders, so the same catalogue goes straight on to choosing a
        // place.
        game.TapAndWait("Tab2", "Card4");
        Assert.True(CityOf(game).Selected!.IsNew);
    }

    [Fact]
    public void Busy_builders_say_how_long_and_can_be_hurried_from_the_catalogue()
    {
        using var game = PlayedGame.AtHome();
        game.Send(new UpgradeBuildingCmd { BuildingId = CityComponent.BaseId });
        game.TapAndWait(TargetNames.Builed);
        Assert.Equal("29s", game.TextsIn("Builders")[0]);
        // The last text of a card tells what stands in the way. Once the castle has level 2,
        // further down, the same card ends with 100 instead of this condition.
        Assert.Equal("One more Rice Field at castle Lv.2", game.TextsIn("Card1")[^1]);
        game.TapAndWait("Card2");
        Assert.True(game.Shows("Label_garden_time_left"));
        // Agreeing to hurry leads to the skip dialog of the work in progress. After the payment
        // the builders' line is empty, and the card that was refused before can be chosen.
        game.Answer(Words.BuildersAreBusy, "ButtonOk");
        game.WaitFor<DialogCitySkip>();
        game.TapAndWait("ButtonQuick");
        game.Step(1);
        Assert.Empty(game.TextsIn("Builders"));
        Assert.Equal("100", game.TextsIn("Card1")[^1]);
        game.TapAndWait("Card2");
        Assert.True(CityOf(game).Selected!.IsNew);
    }

    [Fact]
    public void A_new_garden_has_room_for_everything_that_the_castle_of_the_first_hour_allows()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            (player.BaseComp.Rice, player.BaseComp.Iron) = (10_000, 10_000);
            player.CityComp.GetBuilding(CityComponent.BaseId)!.Level = 2;
        });
        // Kinds with a negative priority are left out. The others are built in order of priority,
        // each as often as the check returns null, which means that nothing prevents it.
        foreach (var kind in game.Player.Tables.Core.BuildingType.Records.Values.Where(kind => kind.Priority >= 0).OrderBy(kind => kind.Priority))
            while (game.Run(() => CityUtil.CheckBuildingPossible(game.Player, kind)) is null)
            {
                var place = game.Run(() => CityOf(game).GetEmptyCell(kind.SizeX, kind.SizeY));
                game.Send(new UpgradeBuildingCmd { Category = BuildingCategoryType.Building, MasterId = kind.Id, X = place.X, Y = place.Y });
                // Long enough for the construction to end, as busy builders would make the next
                // check fail and end the loop too early.
                game.Step(25);
            }
        Assert.Equal(0, CityUtil.GetBuildingPossible(game.Player));
    }

    [Fact]
    public void The_message_that_the_builders_are_busy_counts_down_and_goes_when_they_are_done()
    {
        using var game = PlayedGame.AtHome();
        game.Send(new UpgradeBuildingCmd { BuildingId = CityComponent.BaseId });
        // The castle is at work, so beginning an upgrade of the field brings up the message
        // instead.
        game.OpenRing(BuildingType.RiceField);
        game.TapAndWait(TargetNames.ButtonUpgrade, "ButtonBegin");
        var message = game.WaitFor<DialogYesNoOk>();
        // The texts are copied now, since the labels of the open message change in place.
        string[] before = [.. Shown.Texts(message.Node)];
        game.Step(5);
        Assert.NotEqual(before, Shown.Texts(message.Node));
        game.Step(30);
        // Nobody has answered the message; it closed by itself when the castle reached level 2.
        Assert.False(game.Shows<DialogYesNoOk>());
        Assert.Equal(2, game.Player.CityComp.GetCurrentBaseLevel());
    }

    /// <summary>
    /// Either the builders are busy with the castle, or they are free and the field may not rise
    /// above the level of the castle.
    /// </summary>
    [Theory, InlineData(true, Words.BuildersAreBusy), InlineData(false, nameof(Result.UpgradeBuildingLevelHigherThenBaseBuilding))]
    public void An_upgrade_that_cannot_begin_says_why_and_leaves_its_dialog_open(bool isBusy, string reason)
    {
        using var game = PlayedGame.AtHome();
        if (isBusy) game.Send(new UpgradeBuildingCmd { BuildingId = CityComponent.BaseId });
        game.OpenRing(BuildingType.RiceField);
        game.TapAndWait(TargetNames.ButtonUpgrade, "ButtonBegin");
        game.Answer(reason, isBusy ? "ButtonNo" : "Root/ButtonOk");
        Assert.True(game.Shows<DialogCityUpgrade>());
    }

    [Fact]
    public void Mana_beyond_the_limit_stays_in_the_well_whose_ring_can_still_be_opened()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            // The well is left with more mana than fits: only five units are missing to the limit,
            // so a harvest fills these and the rest stays.
            Gardens.Busy(player);
            player.BaseComp.Mana = player.BaseComp.ManaMaxNum - 5;
        });
        var well = CityOf(game).Objects[game.Player.Find(BuildingType.CardExp).Id].Image;
        // Worked out anew for every tap, as the view may have moved in between.
        Vector2 Crystal() => game.Run(() => well.Node.ToCanvas(new(0, well.Top - 60)));
        game.Tap(Crystal());
        game.Answer(Words.ManaIsFullInfo, "ButtonNo");
        Assert.Equal(game.Player.BaseComp.ManaMaxNum, game.Player.BaseComp.Mana);

        // With no room left the second tap opens the ring. Its collect button gives the same
        // message, and this time the way to the heroes is taken.
        game.Tap(Crystal());
        game.Tap(TargetNames.ButtonExpansion1);
        game.Answer(Words.ManaIsFullInfo, "ButtonOk");
        game.WaitFor<CharaListTopMenu>();
    }

    [Fact]
    public void A_building_is_chosen_placed_on_free_ground_built_and_announced_once()
    {
        using var game = PlayedGame.AtHome();
        var city = CityOf(game);
        int count = city.Objects.Count;
        game.TapAndWait(TargetNames.Builed, "Card2");
        DragTo(game, FreeGround);
        // Pushes the view aside until the place of the new building lies beyond the left edge, as
        // the next assertion confirms.
        game.Drag(new(900, 800), new(100, 800));
        game.Step(1.5);
        Assert.True(game.PointOf(FreeGround).X < 0);
        game.TapAndWait("ButtonCancel"); // it stays in view
        Assert.Null(city.Selected);

        game.TapAndWait(TargetNames.Builed, "Card2");
        // Three by three cells on the castle's own ground. Confirming there adds nothing and
        // leaves the building in hand.
        DragTo(game, Castle with { Width = 3, Height = 3 });
        game.TapAndWait(TargetNames.ButtonOk);
        Assert.Equal((count, false), (city.Objects.Count, city.Selected!.CanMove));
        DragTo(game, FreeGround);
        // Neither a click on the ground nor one on another building takes the new building out of
        // the hand, so it can still be confirmed.
        Click(game, FreeGround);
        Click(game, Castle);
        game.TapAndWait(TargetNames.ButtonOk);

        // During construction the building already stands in the garden with level 0 and a
        // progress tag. It rises to 1 when the work ends.
        var mine = game.Run(() => city.GetCityBuilding(new(FreeGround.X, FreeGround.Y)))!;
        Assert.Equal((FreeGround, 0, null), (mine.Cells, mine.Level, city.Selected));
        Assert.NotNull(mine.Node.Find<ProgressTag>());
        game.WaitFor(() => mine.Level == 1, "The mine", timeout: 60);
        game.Step(.6);
        Assert.Equal((1, null), (Announced(game, "New in your garden: Mine"), mine.Node.Find<ProgressTag>()));
    }

    [Fact]
    public void Several_quick_taps_build_once_and_a_refusal_keeps_the_new_building()
    {
        using var game = PlayedGame.AtHome();
        using var relay = game.Intercept();
        var city = CityOf(game);
        game.Tap(TargetNames.Builed);
        // Escape arrives a tenth of a second after the tap, while the catalogue is still opening.
        // It must open normally afterwards.
        game.Step(.1);
        game.Press("Escape");
        game.Step(Playing.Rest);
        game.TapAndWait(TargetNames.Builed);
        game.Tap("Card2");
        // This tap follows the one on Card2 without a pause and has to be ignored: the building in
        // hand is expected to be the mine.
        game.TapAtOnce("Card1");
        game.Step(Playing.Rest);

        relay.Refuse<UpgradeBuildingCmd>(Result.ResourcesNotEnough);
        game.Tap(TargetNames.ButtonOk);
        game.Answer(nameof(Result.ResourcesNotEnough), "Root/ButtonOk");
        // After the refusal the mine is still new and selected, so the player can try again
        // without going back to the catalogue.
        Assert.Equal((true, (int)BuildingType.Mine), (city.Selected!.IsNew, city.Selected.Type));

        relay.Answer = _ => null;
        // Two confirmations without a pause between them may send only one order, hence exactly
        // one mine.
        game.TapAtOnce(TargetNames.ButtonOk);
        game.TapAtOnce(TargetNames.ButtonOk);
        game.Step(1);
        Assert.Equal((1, null), (game.Player.CityComp.GetBuildingNumByMasterId((int)BuildingType.Mine), city.Selected));
        game.AssertFree();
    }

    [Fact]
    public void An_upgrade_is_begun_stopped_and_finished_for_gems_while_other_work_waits()
    {
        using var game = PlayedGame.AtHome();
        var castle = (CityBuilding)CityOf(game).Objects[CityComponent.BaseId];
        int iron = game.Player.BaseComp.Iron, gems = game.Player.BaseComp.Gems;
        int PriceOf(string button) => int.Parse(game.TextsIn(button)[0]);
        // Selects the castle first, as its ring does not stay open after a dialog has done its
        // work.
        void Press(params string[] buttons)
        {
            Click(game, Castle);
            game.TapAndWait(buttons);
        }

        Press(TargetNames.ButtonUpgrade, "ButtonBegin");
        Assert.True(game.Player.BaseComp.Iron < iron);
        // The bush at (3, -6) needs builders too, so clearing it is refused while the castle is at
        // work.
        Click(game, new(3, -6, 1, 1));
        game.Tap(TargetNames.ButtonRemove);
        game.Answer(Words.BuildersAreBusy, "ButtonNo");

        Press("ButtonSkip", "ButtonStop", "ButtonYes");
        game.Step(Playing.Rest);
        // Stopping gives back all the iron and leaves level 1, and nothing is announced.
        Assert.Equal((iron, 1, 0, false), (game.Player.BaseComp.Iron, castle.Level, Announced(game, "upgraded"), game.Shows<DialogCitySkip>()));

        Press(TargetNames.ButtonUpgrade, "ButtonBegin");
        Press("ButtonSkip");
        // The price is read from the button before it is tapped, because the dialog closes with
        // the payment.
        gems -= PriceOf("ButtonQuick");
        game.TapAndWait("ButtonQuick");
        Assert.Equal((gems, 2, 1, false), (game.Player.BaseComp.Gems, castle.Level, Announced(game, "upgraded"), game.Shows<DialogCitySkip>()));

        // The iron no longer covers the third level, so the list of resource packs opens. With
        // that closed, the upgrade dialog still offers to pay with gems.
        Press(TargetNames.ButtonUpgrade, "ButtonBegin");
        game.WaitFor<DialogResourceItemList>();
        game.TapAndWait("CloseButton");
        gems -= PriceOf("ButtonQuick");
        game.TapAndWait("ButtonQuick", "ButtonYes");
        game.WaitFor(() => castle.Level == 3, "The third level");
        Assert.Equal(gems, game.Player.BaseComp.Gems);
        // The level in the event is the one the castle has when it is sent: 1 for the stopped
        // upgrade and for the one after it, but 3 for the last one, which was bought outright. The
        // gem and quick events between them belong to the second upgrade.
        const string begun = """Build_Start {"building":"9","level":"1"}""", finished = """Build_Start {"building":"9","level":"3"}""";
        Assert.Equal([begun, begun, """Gem_Spend {"type":"3"}""", """Quick {"type":"3"}""", finished], game.Tracked("").TakeLast(5));
    }

    [Theory, InlineData("ButtonBegin"), InlineData("ButtonQuick"), InlineData("Root/ButtonOk")]
    public void A_click_too_many_on_what_opens_a_dialog_does_not_pay_for_anything_in_it(string button)
    {
        using var game = PlayedGame.AtHome();
        var castle = (CityBuilding)CityOf(game).Objects[CityComponent.BaseId];
        if (button == "ButtonQuick") game.Send(new UpgradeBuildingCmd { BuildingId = CityComponent.BaseId });
        // Read after the command above, as the upgrade it begins costs iron itself.
        var (gems, iron) = (game.Player.BaseComp.Gems, game.Player.BaseComp.Iron);
        Open();
        game.Step(Playing.Rest);
        // The dialog is opened once to learn where its button appears and then closed, so that the
        // pointer can wait there before it opens again.
        var place = game.Find(button).CanvasPosition;
        game.TapAndWait("Root/CloseButton");

        game.Touch(TouchPhase.Moved, place);
        game.Step();
        Open();
        // After 0.35 seconds the button is already below the pointer, but the tap comes too soon
        // after the opening and must not pay.
        game.Step(.35);
        game.Tap(place);
        game.Step(Playing.Rest);
        Assert.Equal((gems, iron), (game.Player.BaseComp.Gems, game.Player.BaseComp.Iron));
        // Moving the pointer away and back shows intent. The payment now goes through, which also
        // proves that the early tap did not close the dialog.
        game.Touch(TouchPhase.Moved, default);
        game.TapAndWait(button);
        Assert.NotEqual((gems, iron), (game.Player.BaseComp.Gems, game.Player.BaseComp.Iron));

        // Opens one of three dialogs that can spend something: the upgrade, the skipping of work,
        // or the confirmation of a purchase. The button under test decides which.
        void Open() => game.Run(() =>
        {
            const int Breeze = 51;
            var dialogs = SceneController.Top.GetDialogManager();
            if (button == "ButtonBegin") castle.OnUpgradeAction();
            else if (button == "ButtonQuick") dialogs.CreateDialog<DialogCitySkip>(dialog => dialog.Set(CityComponent.BaseId));
            else dialogs.CreateUseGemConfirm(Words.SpendGemsQuestion, 1, () => ShopRequests.DoBuy(Breeze, 1, dialogs, () => { }));
        });
    }

    [Fact]
    public void An_upgrade_that_lacks_iron_can_begin_as_soon_as_a_pack_has_brought_it()
    {
        const int IronPack = 64;
        using var game = PlayedGame.AtHome(player =>
        {
            player.BaseComp.Iron = 0;
            player.Give(ObjType.GeneralItem, 1, IronPack);
        });
        // The arrow over the castle is looked up each time, as it comes and goes with the iron the
        // player has.
        bool HasArrow() => game.Run(() => CityOf(game).Objects[CityComponent.BaseId].Node.FindChild("Upgradeable")) is not null;
        Assert.False(HasArrow());
        game.OpenRing(BuildingType.Base);
        game.TapAndWait(TargetNames.ButtonUpgrade);
        // Without iron the begin button offers packs instead. Once a pack is used and the list
        // closed, the same open dialog has to offer the upgrade.
        Assert.Equal(["Get more"], game.TextsIn("ButtonBegin"));
        game.TapAndWait("ButtonBegin", "ButtonUse", "CloseButton");
        Assert.Equal(["Upgrade"], game.TextsIn("ButtonBegin"));
        Assert.True(HasArrow());
        game.TapAndWait("ButtonBegin");
        // A start time other than 0 means that work is going on.
        Assert.NotEqual(0, game.Player.Find(BuildingType.Base).ActionStartTime);
    }

    [Fact]
    public void An_object_moves_to_free_ground_and_comes_back_from_taken_ground_or_a_refusal()
    {
        using var game = PlayedGame.AtHome();
        using var relay = game.Intercept();
        var gate = CityOf(game).Objects[game.Player.Find(BuildingType.Pve).Id];
        var home = gate.Cells;
        Click(game, home);
        // Read after the click, since selecting may move the view itself. Only the drag is to be
        // tested.
        var view = CityOf(game).Camera.Middle;

        DragTo(game, Castle with { Width = 3, Height = 3 });
        Assert.Equal((home, view), (gate.Cells, CityOf(game).Camera.Middle));
        // Taken ground is recognised without asking the server: the gate goes back and no command
        // is sent.
        Assert.Empty(relay.Received.OfType<MoveBuildingCmd>());

        relay.Refuse<MoveBuildingCmd>(Result.BuildingNotExist);
        DragTo(game, FreeGround);
        game.Answer(nameof(Result.BuildingNotExist), "ButtonOk");
        // Here the command was sent and refused, so the gate has to return from ground that is
        // free.
        Assert.Equal(home, gate.Cells);

        relay.Answer = _ => null;
        DragTo(game, FreeGround);
        // Compares the scene and the player's data, as either could have moved alone.
        Assert.Equal((FreeGround, FreeGround), (gate.Cells, CellArea.Of(game.Player.Find(BuildingType.Pve))));
        game.Tap("ButtonInfo"); // nothing covers its ring there
        game.WaitFor<DialogCityInfo>();
    }

    [Fact]
    public void A_road_goes_on_until_the_rice_ends_and_a_stored_piece_is_placed_without_any()
    {
        // Ten rice pay for exactly two pieces; the third one that is offered brings up the list of
        // resource packs.
        using var game = PlayedGame.AtHome(player => player.BaseComp.Rice = 10);
        var city = CityOf(game);
        // The last two characters of the picture's address tell the tile, and with it how a piece
        // is joined to its neighbours. A cell without a decoration gives "none".
        string TileAt(int y) => game.Run(() => city.GetCityDecoration(new(-6, y)))?.Image.Address[^2..] ?? "none";
        game.TapAndWait(TargetNames.Builed, "Tab2", "Card1");
        DragTo(game, new(-6, 6, 1, 1));
        game.TapAndWait(TargetNames.ButtonOk);
        Assert.Equal("01", TileAt(6));
        game.TapAndWait(TargetNames.ButtonOk);
        game.WaitFor<DialogResourceItemList>();
        game.TapAndWait("CloseButton");
        // Each of the two pieces now has the other as a neighbour, so the first one has changed
        // from 01 to 02. Closing the list of packs also ends the placement.
        Assert.Equal(("02", "02", null), (TileAt(6), TileAt(5), city.Selected));

        Click(game, new(-6, 5, 1, 1));
        game.TapAndWait(TargetNames.ButtonRemove);
        // With the second piece stored, the first stands alone again and returns to tile 01.
        Assert.Equal(("01", "none", 1), (TileAt(6), TileAt(5), Announced(game, "Put away: Stone Path")));
        game.TapAndWait(TargetNames.Builed, "Tab2", "Card1", TargetNames.ButtonOk);
        // The stored piece is used up before any rice is asked for: the stock falls from 1 to 0,
        // and the rice was already at 0.
        Assert.Equal((0, 0), (game.Player.BaseComp.Rice, game.Player.CityComp.GetDecorationStockCount(1)));
    }

    [Fact]
    public void A_road_continues_in_its_direction_below_a_still_view_as_long_as_the_same_place_is_clicked()
    {
        using var game = PlayedGame.AtHome();
        var city = CityOf(game);
        game.TapAndWait(TargetNames.Builed, "Tab2", "Card1");
        DragTo(game, new(-5, 5, 1, 1));
        game.TapAndWait(TargetNames.ButtonOk);
        // The second piece is moved to the left of the first, which sets the direction from (-5,
        // 5) to (-6, 5). The next ones have to follow at -7 and -8.
        DragTo(game, new(-6, 5, 1, 1)); // the player turns
        // With the piece in the middle of the view there is room for the next ones, so the view
        // has no reason to move.
        game.Run(() => city.Camera.Show(city.Selected!.Cells.Middle, CityCamera.StartScale));
        game.Step();
        var (button, view) = (game.Find(TargetNames.ButtonOk).CanvasPosition, city.Camera.Middle);
        for (int x = -7; x >= -8; x--)
        {
            // Always the same point on the canvas: the confirm button must come back to it
            // although the piece moves on by one cell each time.
            game.Tap(button);
            game.Step(Playing.Rest);
            Assert.Equal((new CellArea(x, 5, 1, 1), view), (city.Selected!.Cells, city.Camera.Middle));
        }

        game.Run(() => city.Camera.Show(view + new Vector2(300, 0), city.Camera.CitySize)); // the end of the road is now outside of the window
        game.Step();
        game.TapAndWait(TargetNames.ButtonOk);
        // The view has followed the next piece and keeps it at least 100 units from both sides.
        Assert.InRange(game.PointOf(city.Selected!.Cells).X, 100, Canvas.Width - 100);
    }

    [Fact]
    public void The_last_piece_of_a_road_is_named_with_the_number_of_all()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            // One less than what is missing to the limit, so the road confirmed below is the last
            // one allowed.
            int missing = player.Tables.Core.DecorationType[1].MaxNum - player.CityComp.GetDecorationCount(1) - 1;
            foreach (var cell in CellArea.Centred(24, 24).Cells().Where(cell => player.CityComp.IsFree(cell.X, cell.Y, 1, 1)).Take(missing))
                AddRoad(player, cell);
        });
        game.TapAndWait(TargetNames.Builed, "Tab2", "Card1", TargetNames.ButtonOk);
        Assert.Equal(1, Announced(game, "All 200 are in your garden"));
        // No further piece is offered once the limit is reached.
        Assert.Null(CityOf(game).Selected);
    }

    [Fact]
    public void A_decoration_for_gems_is_asked_about_at_its_card_and_paid_at_its_place()
    {
        const int Statue = 14, Price = 60;
        using var game = PlayedGame.AtHome(player =>
        {
            Gardens.Busy(player);
            // Exactly the price of one statue, so the second attempt at the end has to fail for
            // lack of gems.
            player.BaseComp.FreeGem = Price;
        });
        void Choose(params string[] answers)
        {
            game.Run(() => CityController.Instance.CreateSelectDialog(BuildingCategoryType.Decoration, Statue));
            game.Step(1);
            game.TapAndWait([$"Card{Statue}", .. answers]);
        }

        // The first question is answered with no and the card tapped again. After the yes the
        // statue is in hand, but the gems are still untouched.
        Choose("ButtonNo", $"Card{Statue}", "ButtonOk");
        game.WaitFor<PlacementHeader>();
        Assert.Equal(Price, game.Player.BaseComp.Gems);
        game.TapAndWait(TargetNames.ButtonOk);
        // Only placing the statue takes the gems.
        Assert.Equal((0, 1), (game.Player.BaseComp.Gems, game.Player.CityComp.GetDecorationCount(Statue)));

        Choose();
        Assert.True(game.Shows<DialogLackGemConfirm>());
    }

    [Fact]
    public void A_construction_that_is_given_up_leaves_nothing_and_a_question_that_comes_too_late_is_answered()
    {
        using var game = PlayedGame.AtHome();
        var (city, rice) = (CityOf(game), game.Player.BaseComp.Rice);
        int count = city.Objects.Count;
        // Begins a mine and goes as far as the question whether to stop, which is left open so
        // that each case can decide when to answer.
        void AskToStop()
        {
            game.TapAndWait(TargetNames.Builed, "Card2", TargetNames.ButtonOk);
            game.OpenRing(BuildingType.Mine);
            game.TapAndWait("ButtonSkip", "ButtonStop");
        }

        AskToStop();
        game.TapAndWait("ButtonYes");
        game.Step(Playing.Rest);
        // The building has gone, the rice is back in full and nothing was announced as new.
        Assert.Equal((count, rice, 0), (city.Objects.Count, game.Player.BaseComp.Rice, Announced(game, "New in your garden")));

        AskToStop();
        // The question stays open while the mine is finished. The late yes can then stop nothing:
        // the player is told so, the mine stays and the skip dialog closes.
        game.WaitFor(() => game.Player.Find(BuildingType.Mine).ActionStartTime == 0, "The mine", timeout: 60);
        game.TapAndWait("ButtonYes");
        game.Answer(nameof(Result.BuildingIsNotInUpgrading), "ButtonOk");
        Assert.Equal((count + 1, false), (city.Objects.Count, game.Shows<DialogCitySkip>()));
    }

    [Fact]
    public void The_rings_lead_to_their_screens()
    {
        using var game = PlayedGame.AtHome(Veteran.Prepare);
        Press<DialogCityInfoSpec>(BuildingType.Storage, "ButtonInfo");
        Press<DialogCityInfo>(BuildingType.Base, "ButtonInfo");
        Press<ArenaUI>(BuildingType.Arena);
        Press<QuestUI>(BuildingType.Pve);
        Press<DialogWebView>(BuildingType.Notice);
        Press<GachaTopMenu>(BuildingType.Gacha);

        // Opens the ring of a building, taps a button in it and waits for the screen of type T.
        // Whatever the previous call opened is closed first, as it would cover the garden.
        void Press<T>(BuildingType type, string button = TargetNames.ButtonExpansion1) where T : Component
        {
            game.CloseEverything();
            game.OpenRing(type);
            game.Tap(button);
            game.WaitFor<T>();
        }
    }

    [Fact]
    public void A_cleared_obstacle_goes_once_and_leaves_its_find()
    {
        using var game = PlayedGame.AtHome();
        var bush = game.Run(() => CityController.Instance.GetCityObstacle(new(3, -6)))!;
        int rice = game.Player.BaseComp.Rice;
        Click(game, bush.Cells);
        var ribbon = game.WaitFor<ObjectMenu>().Ribbon.Node;
        Assert.Equal(["+60"], game.TextsIn("RemoveGain"));
        // The info action switches between the ribbon and the information, so calling it twice
        // brings the ribbon back.
        game.Run(bush.OnInfoAction);
        Assert.False(ribbon.Active);
        game.Run(bush.OnInfoAction);
        Assert.True(ribbon.Active);
        game.TapAndWait(TargetNames.ButtonRemove);
        Click(game, bush.Cells);
        game.TapAndWait("ButtonSkip");
        // Clearing can be hurried but not given up: its skip dialog has no stop button, and Find
        // throws for what is not there.
        Assert.Throws<ArgumentException>(() => game.Find("ButtonStop"));

        game.WaitFor(() => bush.IsDestroyed, "The end of the bush", timeout: 11);
        game.Step(Playing.Rest);
        // The skip dialog was left open and closes by itself when the bush is gone. The gain is
        // the 60 announced in the ring.
        Assert.Equal((rice + 60, 1, false), (game.Player.BaseComp.Rice, Announced(game, "Cleared away"), game.Shows<DialogCitySkip>()));
    }

    [Fact]
    public void Work_goes_on_while_the_player_is_away_and_leaves_no_ghost()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Gardens.Busy(player);
            // The clearing of the bush began a minute before the login, longer than it takes, so
            // the garden must open without the bush.
            player.CityComp.BuildingList.Single(thing => (thing.X, thing.Y) == (3, -6)).ActionStartTime = player.CurrentServerTime - 60_000;
        });
        var city = CityOf(game);
        var storehouse = (CityBuilding)city.Objects[game.Player.Find(BuildingType.Storage).Id];
        Assert.Null(game.Run(() => city.GetCityObstacle(new(3, -6))));
        Assert.Equal(6, storehouse.Level);
        Assert.Equal(.6f, storehouse.Node.Find<Gauge>()!.Value, .01f);

        // Counts the effects that run in an endless loop. They have to stop when another screen
        // opens, although the garden still exists below it.
        int Loops() => Shown.All<EffectView>(city.Node).Count(view => view is { IsRunning: true, Loops: true });
        Assert.Equal(3, Loops());
        game.TapAndWait("ButtonQuest");
        Assert.Equal(0, Loops());
    }

    [Fact]
    public void A_new_object_finds_room_also_to_the_sides_of_a_full_garden()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            // Every free cell but (-6, 5) gets an obstacle. The cells are tested one by one as the
            // loop goes on, so none is filled twice, and the search has a single right answer.
            foreach (var cell in CellArea.Centred(24, 24).Cells().Where(cell => cell != new Cell(-6, 5) && player.CityComp.IsFree(cell.X, cell.Y, 1, 1)))
                player.CityComp.BuildingList.Put(
                    new() { Id = CityLayout.GetNewId(player), Category = BuildingCategoryType.Obstacle, MasterId = 1, X = cell.X, Y = cell.Y, Level = 1 });
        });
        Assert.Equal(new(-6, 5, 1, 1), game.Run(() => CityController.Instance.GetEmptyCell(1, 1)));
    }

    [Fact]
    public void The_steps_of_the_tutorial_are_reported_and_its_building_comes_first_in_a_catalogue_that_stands_still()
    {
        using var game = PlayedGame.AtHome();
        var parameters = game.Run(() => ParameterManager.Instance);
        // The cleared flags put the player into the tutorial, and the parameters tell which
        // building the catalogue brings to the front and where it is to stand.
        game.Player.BaseComp.Flags = 0;
        parameters.BuildingParameter.BuildingType = BuildingType.Academy;
        parameters.BuildingParameter.BuildPos = (FreeGround.X, FreeGround.Y);
        var step = StepCounter.In(game);

        game.TapAndWait(TargetNames.Builed);
        var first = game.Find("Card8");
        var place = first.CanvasPosition;
        Assert.Equal((1, first), (step.Reports, parameters.JumpParameter.AttentionTarget));
        // Neither dragging the list nor Escape may move the card at which the tutorial points, and
        // the tab of decorations is missing.
        game.Drag(place + new Vector2(600, 0), place);
        game.Press("Escape");
        Assert.Equal(place, first.CanvasPosition);
        Assert.Throws<ArgumentException>(() => game.Find("Tab2"));

        game.TapAndWait("Card2");
        // Card2 is not the card pointed at, yet choosing it counts as the second step and it is
        // offered the prescribed place.
        Assert.Equal((2, FreeGround), (step.Reports, CityOf(game).Selected!.Cells));
        game.TapAndWait(TargetNames.ButtonOk);
        Assert.Equal(3, step.Reports);
    }

    [Theory, InlineData("Card2", 2), InlineData("CloseButton", 0)]
    public void The_catalogue_as_a_menu_reports_the_choice_once_and_closes(string button, int answer)
    {
        using var game = PlayedGame.AtHome();
        List<int> answers = [];
        // The close button is recorded as 0, so one list shows both which callback ran and that it
        // ran only once.
        var menu = game.OpenMenu<CityBuildingSelectMenu>(m => m.Set(card => answers.Add(card.Id), () => answers.Add(0), BuildingCategoryType.Building, 0));
        game.TapAndWait(button);
        Assert.Equal([answer], answers);
        Assert.True(menu.IsDestroyed);
    }

    [Theory, InlineData(AppLanguageType.En), InlineData(AppLanguageType.Ja), InlineData(AppLanguageType.ZhHans), InlineData(AppLanguageType.ZhHant)]
    public void Every_card_of_the_catalogue_can_be_read(AppLanguageType language)
    {
        using var game = PlayedGame.AtHome(language: language);
        game.TapAndWait(TargetNames.Builed);
        var list = game.WaitFor<DialogCitySelect>().Node.Find<ListView>()!;
        foreach (string tab in new[] { "Tab1", "Tab2" })
        {
            game.TapAndWait(tab);
            // Goes on by three cells at a time and relies on the cells between them being in view
            // together with the one jumped to.
            for (int card = 0; card < list.Source!.GetNumberOfCells(list); card += 3)
            {
                game.Run(() => list.JumpTo(card));
                game.Step();
                // The array is filled within Run, so the check is carried out there and not later,
                // when the assertion goes through the result.
                Assert.Empty(game.Run(() => ScreenCheck.Faults(list.Node).ToArray()));
            }
        }
    }
}
