/*
 * Checks the garden scene as the player meets it: its objects, wall and fog, the camera, and which
 * touches reach it. Apart from the JSON round trip, each test starts its own PlayedGame at home,
 * changes something through a cheat, the player's data or a gesture, and then reads
 * CityController, WallManager or the pixels of a picture. Data changed directly does not show by
 * itself; an event or a call such as SetWallAndFog brings it into the scene. Animated changes need
 * Step or WaitFor before they are read.
 */
using System.Text.Json;
using Game.City;
using Game.Home;
using Game.Option;
using Game.Server;

namespace Client.Tests;

public class CityTests
{
    [Fact]
    public void The_garden_shows_what_the_player_has_and_follows_it()
    {
        using var game = PlayedGame.AtHome();
        var objects = game.WaitFor<CityController>().Objects;
        var owned = game.Player.CityComp.BuildingList;
        // Single fails when no object or more than one has this corner, so each position used
        // below names exactly one object.
        CityBase At(int x, int y) => objects.Values.Single(thing => (thing.Cells.X, thing.Cells.Y) == (x, y));

        // Only the keys are sorted here, so the player's list itself has to come in the order of
        // its ids.
        Assert.Equal(owned.Select(data => data.Id), objects.Keys.Order());
        Assert.All(objects.Values, thing => Assert.NotNull(thing.Image.Node.Get<Picture>()!.Sprite));
        var castle = Assert.IsType<CityBuilding>(objects[1]);
        Assert.Equal(Vector2.Zero, castle.Node.Position);
        Assert.IsType<CityObstacle>(At(3, -6));

        // The field is in front of the castle and to its left. A road is drawn below both, although it is even further in front.
        var field = At(-7, -2);
        var road = At(-2, -12);
        Assert.True(field.Node.Position is { X: < 0, Y: < 0 });
        // The array is deliberately out of order; sorting by Order must give road, castle, field,
        // from the bottom layer to the top one.
        Assert.Equal([road, castle, field], new[] { field, castle, road }.OrderBy(thing => thing.Order));
        (int X, int Y, string Tile)[] roads =
            [(-2, -12, "02"), (0, -3, "01"), (-2, -3, "10"), (-3, -3, "08"), (2, -3, "11"), (-3, 0, "02"), (-3, -1, "07"), (2, 0, "09")];
        Assert.All(roads, expected => Assert.EndsWith("deco_path/" + expected.Tile, At(expected.X, expected.Y).Image.Address));

        // Level 0 stands for a decoration that is put away. Once the event is raised its object is
        // destroyed, and the road beside it at (-2, -3) changes from tile 10 to tile 01, as it has
        // one neighbour fewer.
        var putAway = At(-2, -4);
        owned.Single(data => CellArea.Of(data) == putAway.Cells).Level = 0;
        game.Run(() => GameEvent.Trigger(GameEventData.PlayerStateChanged));
        Assert.True(putAway.IsDestroyed);
        Assert.EndsWith("deco_path/01", At(-2, -3).Image.Address);

        game.Cheat(CheatCodeType.SetBuildingLevel, 1, 10);
        Assert.EndsWith("building_09/10", castle.Image.Address);
        // No work is going on at the castle, as the cheat set its level directly, so skipping can
        // only end in this message.
        game.Run(castle.Skip);
        Assert.True(game.Shows(nameof(Result.BuildingIsNotInUpgrading)));
    }

    [Fact]
    public void Objects_and_tiles_are_written_as_json_and_read_again()
    {
        // The end time, 1,099,511,627,776, does not fit into 32 bits, so a narrower number on the
        // way would be noticed.
        var field = new CityObjData { CityObjType = CityObjType.Building, Type = 1, Id = 2, BasePosX = -7, BasePosY = -2, Width = 3, EndTime = 1L << 40 };
        // Reading creates a new object, so this comparison relies on CityObjData being equal by
        // value.
        Assert.Equal([field], JsonSerializer.Deserialize<CityObjList>(JsonSerializer.Serialize(new CityObjList([field])))!.ObjList);
        var tile = new CityMapInfo.TileInfo(new(1, 2), 3001);
        Assert.Equal([tile], JsonSerializer.Deserialize<CityMapInfo.TilemapInfo>(JsonSerializer.Serialize(new CityMapInfo.TilemapInfo([tile])))!.TileInfos);
    }

    [Theory, InlineData(1, 24, -4), InlineData(6, 44, -2), InlineData(7, 48, -4)]
    public void The_wall_of_a_level_closes_the_garden(int level, int size, int gateX)
    {
        using var game = PlayedGame.AtHome(player => CityLayout.MoveWall(player, level));
        var wall = game.WaitFor<WallManager>().Node.Find("Wall")!;

        // At their drawn size, the pieces leave no gap, and overlap neither each other nor the garden.
        var covered = wall.Children.SelectMany(piece => CellsOf(piece).Cells()).ToList();
        // The ring between two centred squares is one cell wide. For size 24 these are 30 by 30
        // and 28 by 28 cells, which leaves 900 - 784 = 116 cells that the pieces must cover.
        var middleLine = CellArea.Centred(size + 6, size + 6).Cells().Except(CellArea.Centred(size + 4, size + 4).Cells());
        Assert.Empty(middleLine.Except(covered));
        // A cell covered by two pieces would be counted twice in covered but once after Distinct.
        Assert.Equal(covered.Count, covered.Distinct().Count());
        Assert.Empty(covered.Intersect(CellArea.Centred(size, size).Cells()));
        Assert.Equal(gateX, CellsOf(wall.Find("Gate")!).X);

        Assert.Equal(game.Player.CityComp.BuildingList.Count(), game.WaitFor<CityController>().Objects.Count);
    }

    /// <summary>
    /// Turns the drawn position of a wall piece back into cells. The position is the middle of the
    /// piece on slanted axes: the sum of its coordinates gives X and their difference gives Y, each
    /// less half the size. A piece of 2 by 2 cells at (1, 3) cell sizes starts at X = 3 + 1 - 1 = 3
    /// and Y = 3 - 1 - 1 = 1. Rounding removes the error of the division.
    /// </summary>
    static CellArea CellsOf(Node piece)
    {
        var (width, height) = Art.CityWall.Pieces[piece.Name];
        var at = piece.Position / CellArea.CellSize;
        return new((int)MathF.Round(at.Y + at.X - width / 2f), (int)MathF.Round(at.Y - at.X - height / 2f), width, height);
    }

    [Fact]
    public void The_fog_of_the_tutorial_hides_the_wall_and_what_lies_far_out_until_it_lifts()
    {
        using var game = PlayedGame.AtHome();
        // The garden was already set up with the player's flags, so clearing them shows only after
        // SetWallAndFog runs again.
        game.Player.BaseComp.Flags = 0;
        var walls = game.WaitFor<WallManager>();
        game.Run(() => walls.SetWallAndFog(1));

        // This is a live view of the objects, not a copy; the last assertion counts the same
        // variable again after the fog has lifted.
        var shown = game.WaitFor<CityController>().Objects.Values;
        Assert.Empty(walls.Node.Find("Wall")!.Children);
        Assert.Equal(6, shown.OfType<CityBuilding>().Count());
        Assert.DoesNotContain(shown, thing => thing.Cells.X == -11);

        game.Run(() => walls.FogExpand());
        game.Step(2);
        Assert.Equal((1, game.Player.CityComp.BuildingList.Count()), (walls.WallLevel, shown.Count()));
    }

    [Theory, InlineData(1400, 400), InlineData(200, 800)]
    public void Sky_and_fog_fill_any_window(int width, int height)
    {
        using var game = PlayedGame.AtHome();
        game.Run(() => CityController.Instance.Camera.Show(default, 1));
        // The footer would otherwise cover the bottom row of pixels, where the fog is looked for.
        game.Run(() => HomeUI.Instance.ShowFooter(false));
        using var picture = game.Picture(width, height);
        foreach (int x in new[] { 0, width - 1 })
        {
            Assert.True(picture.GetPixel(x, 0) is { Red: < 160, Blue: > 230 }, "sky");
            Assert.True(picture.GetPixel(x, height - 1) is { Red: > 190, Blue: > 230 }, "fog");
        }
        // In a wide window the lawn goes on beside the canvas.
        var canvas = Canvas.In(width, height);
        // The cell is turned into a canvas point and then into a pixel of the window. In a narrow
        // window it falls beyond the right edge, and the check is skipped.
        var lawn = canvas.From(game.WaitFor<WallManager>().Node.ToCanvas(CellArea.PlaceOf(11, -12)));
        if (lawn.X < width) Assert.True(IsGreen(picture.GetPixel((int)lawn.X, (int)lawn.Y - 4)));

        static bool IsGreen(SKColor color) => color.Green > color.Red + 20 && color.Green > color.Blue + 20;
    }

    [Fact]
    public void A_larger_wall_and_its_obstacles_come_only_with_the_expansion_one_level_at_a_time()
    {
        using var game = PlayedGame.AtHome();
        var walls = game.WaitFor<WallManager>();
        var city = game.WaitFor<CityController>();
        int before = city.Objects.Count, ends = 0;
        float scale = city.Camera.CitySize;
        game.Cheat(CheatCodeType.SetWallLevel, 3);
        game.Step(1);
        // The cheat raises the player's wall level to 3, but the scene stays at level 1 until
        // FogExpand is called.
        Assert.Equal((1, before), (walls.WallLevel, city.Objects.Count));

        game.Run(() => walls.FogExpand(() => ends++));
        game.Step(.9);
        // At 0.9 seconds the fog is still closing: the old wall stands and touches are off. Half a
        // second later the wall of level 2 is up.
        Assert.Equal((1, before, false), (walls.WallLevel, city.Objects.Count, game.Host.Touches.Enabled));
        game.Step(.5);
        Assert.Equal(2, walls.WallLevel);
        Vector2[] corners = [walls.Inside.Left, walls.Inside.Right, walls.Inside.Front, walls.Inside.Back];
        // All four corners of the new wall lie within the canvas, so the camera must have zoomed
        // out for the show; the scale kept above is expected back at the end.
        Assert.All(corners, corner => Assert.True(game.Run(() => walls.Node.ToCanvas(corner)) is { X: > 0 and < Canvas.Width, Y: > 0 and < Canvas.Height }));
        Assert.Equal(0, city.Camera.MarkSize);
        // More objects than before but fewer than the player owns: the obstacles of level 2 have
        // come, while those of level 3 wait for the second stage.
        Assert.InRange(city.Objects.Count, before + 1, game.Player.CityComp.BuildingList.Count() - 1);
        game.WaitFor(() => ends == 1, "The end of the expansion");
        game.Step(Playing.Rest);
        Assert.Equal((3, game.Player.CityComp.BuildingList.Count(), scale), (walls.WallLevel, city.Objects.Count, city.Camera.CitySize));
        Assert.Single(walls.Node.Find("Wall")!.Children, piece => piece.Name == "Gate");
        game.AssertFree();

        // With no level left to show, the callback still runs, and at once: ends is 2 without any
        // step of time.
        game.Run(() => walls.FogExpand(() => ends++));
        Assert.Equal((2, 3), (ends, walls.WallLevel));

        // The tables contain no larger wall.
        game.Player.BaseComp.WallLevel = 8;
        game.Run(() =>
        {
            walls.SetWallAndFog(7);
            walls.FogExpand(() => ends++);
        });
        Assert.Equal((3, 7), (ends, walls.WallLevel));
        // The catalogue can only open if the expansion that had nothing to show did not leave
        // touches turned off.
        game.Tap(TargetNames.Builed);
        game.WaitFor<DialogCitySelect>();
    }

    [Fact]
    public void The_view_sticks_to_the_pointer_glides_and_zooms_within_its_bounds()
    {
        using var game = PlayedGame.AtHome();
        var camera = game.WaitFor<CityController>().Camera;
        // held is the point of the garden below the pointer before the drag. Wherever the pointer
        // goes, this point has to be found within two units of it.
        Vector2 from = new(300, 700), to = new(500, 800), held = camera.Node.FromCanvas(from);
        void AssertHeldAt(Vector2 point) => Assert.InRange(Vector2.Distance(camera.Node.ToCanvas(held), point), 0, 2);

        game.Drag(from, to);
        game.Step(1.5);
        AssertHeldAt(to);
        game.Wheel(to, -2);
        AssertHeldAt(to);
        // Each step of the wheel changes the scale by a factor of 1.1, so two steps out divide it
        // by 1.21. The thirty steps below run into the limits instead.
        Assert.Equal(CityCamera.StartScale / 1.21f, camera.CitySize, .001f);
        game.Wheel(to, -30);
        Assert.Equal(CityCamera.MinScale, camera.CitySize, .001f);
        game.Wheel(to, 30);
        Assert.Equal(camera.MaxScale, camera.CitySize, .001f);

        // A swipe lets go while still moving, so the view glides on. A finger put down during the
        // glide has to stop it for good.
        game.Swipe(to, from);
        var released = camera.Middle;
        game.Step(.1);
        Assert.True(camera.Middle.X > released.X + 50);
        game.Touch(TouchPhase.Began, from);
        game.Step();
        var stopped = camera.Middle;
        game.Step(.5);
        Assert.Equal(stopped, camera.Middle);
        game.Touch(TouchPhase.Canceled, from);

        // Five swipes to the left are more than the garden is wide, so the middle of the view
        // comes to rest at the right corner of its border.
        for (int i = 0; i < 5; i++) game.Swipe(new(900, 800), new(100, 800));
        game.Step(1.5);
        Assert.InRange(Vector2.Distance(camera.Border.Right, camera.Middle), 0, 1);
    }

    [Theory, InlineData(270, 480, 3), InlineData(1080, 1920, 2), InlineData(1920, 3412, 1.5f)]
    public void An_open_ring_keeps_its_size_for_fingers_when_the_garden_is_zoomed(int width, int height, float maxScale)
    {
        using var game = PlayedGame.AtHome();
        // Drawing once gives the game its window size, on which MaxScale depends; the picture
        // itself is not needed.
        using (game.Picture(width, height)) { }
        Assert.Equal(maxScale, game.WaitFor<CityController>().Camera.MaxScale, .01f);
        game.OpenRing(BuildingType.Base);
        var button = game.Find("Ring/Buttons/ButtonInfo");
        foreach (int steps in new[] { -30, 30 })
        {
            game.Wheel(new(540, 900), steps);
            game.Step(Playing.Rest);
            // The width is measured on the canvas, after the garden's own scale is applied, and
            // must stay in this range at both ends of the zoom.
            Assert.InRange(game.Run(() => button.ToCanvas(button.Size).X - button.ToCanvas(default).X), 95, 140);
        }
    }

    [Fact]
    public void Two_fingers_pinch_the_garden_but_do_not_press_two_buttons()
    {
        using var game = PlayedGame.AtHome();
        // Plays a touch with two fingers of which only the second moves. Each move is added to its
        // position, so the finger is lifted where the last move left it.
        void Play(Vector2 first, Vector2 second, params Vector2[] moves)
        {
            game.Touch(TouchPhase.Began, first);
            game.Touch(TouchPhase.Began, second, finger: 1);
            game.Step(.1);
            foreach (var move in moves)
            {
                game.Touch(TouchPhase.Moved, second += move, finger: 1);
                game.Step();
            }
            game.Touch(TouchPhase.Ended, second, finger: 1);
            game.Touch(TouchPhase.Ended, first);
            game.Step(Playing.Rest);
        }

        // Eight moves of -30 take the second finger from x = 900 to 660. The distance shrinks from
        // 700 to 460, about two thirds, and the scale has to follow.
        Play(new(200, 700), new(900, 700), [.. Enumerable.Repeat(new Vector2(-30, 0), 8)]);
        Assert.InRange(game.WaitFor<CityController>().Camera.CitySize, CityCamera.MinScale, 1.1f);
        // The second finger goes down and up on the world button, which would open the dialog if
        // it counted as a press of its own.
        Play(game.Find("ButtonGuild").CanvasPosition, game.Find("ButtonWorld").CanvasPosition);
        Assert.False(game.Shows<DialogShowWorldCBT>());
    }

    [Fact]
    public void The_garden_reacts_in_the_margins_of_a_wide_window_but_not_beside_what_covers_it()
    {
        using var game = PlayedGame.AtHome();
        var city = game.WaitFor<CityController>();
        var field = (CityBuilding)city.Objects[game.Player.Find(BuildingType.RiceField).Id];
        // The view is moved to the right until the field's bubble lies left of the canvas, where
        // only a wide window still shows it.
        game.Run(() => city.Camera.Show(new(500, 0), 1.3f));
        game.Step();
        var bubble = field.Bubble!.ToCanvas(field.Bubble.Middle);
        Assert.True(bubble.X < -100);

        using var picture = game.Picture(1920, 1080);
        var paper = Canvas.In(1920, 1080).From(bubble + new Vector2(-42, 14));
        Assert.True(picture.GetPixel((int)paper.X, (int)paper.Y) is { Red: > 230, Green: > 200 });

        game.OpenDialog<DialogShowWorldCBT>();
        // From here the same spot is tapped below a dialog, below a menu and beside the shop. None
        // of these may harvest or move the view, which is checked once after all of them.
        game.Tap(bubble);
        game.TapAndWait("ButtonOk");
        game.OpenMenu<OptionMenu>();
        game.Tap(bubble);
        game.TapAndWait("BackButton", "ButtonShop");
        game.Tap(bubble);
        game.Drag(bubble, bubble + new Vector2(-200, 0));
        game.Press("Escape");
        game.Step(Playing.Rest);
        Assert.Equal((true, new Vector2(500, 0)), (field.Bubble is not null, city.Camera.Middle));
        // With nothing on top, the same tap harvests. This proves that the taps before it were
        // held back and did not simply miss.
        game.Tap(bubble);
        game.WaitFor(() => field.Bubble is null, "The harvest");
    }
}
