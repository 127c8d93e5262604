using Game.City;
using Game.Home;
using Game.Option;

namespace Client.Tests;

public class CityTests
{
    [Fact]
    public void The_garden_shows_what_the_player_has_and_follows_it()
    {
        using var game = Garden.Enter(isDeveloper: true);
        var objects = game.WaitFor<CityController>().Objects;
        var owned = game.Player.CityComp.BuildingList;
        CityBase At(int x, int y) => objects.Values.Single(thing => (thing.Cells.X, thing.Cells.Y) == (x, y));

        Assert.Equal(owned.Select(data => data.Id), objects.Keys.Order());
        Assert.All(objects.Values, thing => Assert.NotNull(thing.Node.Get<Picture>()!.Sprite));
        var castle = Assert.IsType<CityBuilding>(objects[1]);
        Assert.Equal(Vector2.Zero, castle.Node.Position);
        Assert.IsType<CityObstacle>(At(3, -6));

        // The field stands before the castle and to its left; a road lies below both, though it is nearer still.
        var field = At(-7, -2);
        var road = At(-2, -12);
        Assert.True(field.Node.Position is { X: < 0, Y: < 0 });
        Assert.Equal([road, castle, field], new[] { field, castle, road }.OrderBy(thing => thing.Node.Sorting!.Value.Order));
        (int X, int Y, string Tile)[] roads =
            [(-2, -12, "02"), (0, -3, "01"), (-2, -3, "10"), (-3, -3, "06"), (2, -3, "03"), (-3, 2, "04"), (-1, 2, "08")];
        Assert.All(roads, expected => Assert.EndsWith("deco_path/" + expected.Tile, At(expected.X, expected.Y).Image.Address));

        var putAway = At(-2, -4);
        owned.Single(data => CellArea.Of(data) == putAway.Cells).Level = 0;
        game.Run(() => GameEvent.Trigger(GameEventData.PlayerStateChanged));
        Assert.True(putAway.IsDestroyed);
        Assert.EndsWith("deco_path/01", At(-2, -3).Image.Address);

        game.Cheat(CheatCodeType.SetBuildingLevel, 1, 10);
        Assert.EndsWith("building_09/4", castle.Image.Address);
    }

    [Theory, InlineData(1, 24, -4), InlineData(6, 44, -2), InlineData(7, 48, -4)]
    public void The_wall_of_a_level_closes_the_garden_and_is_seen_from_back_to_front(int level, int size, int gateX)
    {
        using var game = Garden.Enter(isDeveloper: true);
        game.Cheat(CheatCodeType.SetWallLevel, level);
        var wall = game.WaitFor<WallManager>().Node.Find("Wall")!;

        // Pieces of the size that they are drawn with leave no gap, and none lies on another or in the garden.
        var covered = wall.Children.SelectMany(piece => CellsOf(piece).Cells()).ToList();
        var middleLine = CellArea.Centred(size + 6, size + 6).Cells().Except(CellArea.Centred(size + 4, size + 4).Cells());
        Assert.Empty(middleLine.Except(covered));
        Assert.Equal(covered.Count, covered.Distinct().Count());
        Assert.Empty(covered.Intersect(CellArea.Centred(size, size).Cells()));
        Assert.Equal(gateX, CellsOf(wall.Find("Gate")!).X);

        Assert.All(wall.Children, piece => Assert.InRange(piece.CanvasPosition.Y, 200, Canvas.Height - 200));
        Assert.Equal(game.Player.CityComp.BuildingList.Count(), game.WaitFor<CityController>().Objects.Count);
    }

    static CellArea CellsOf(Node piece)
    {
        var (width, height) = Art.Terrain.WallPieces[piece.Name];
        var at = piece.Position / CellArea.CellSize;
        return new((int)MathF.Round(at.Y + at.X - width / 2f), (int)MathF.Round(at.Y - at.X - height / 2f), width, height);
    }

    [Fact]
    public void The_fog_of_the_tutorial_hides_the_wall_and_what_lies_far_out()
    {
        using var game = Garden.Enter();
        game.Player.BaseComp.Flags = 0;
        var walls = game.WaitFor<WallManager>();
        game.Run(() => walls.SetWallAndFog(1));

        var shown = game.WaitFor<CityController>().Objects.Values;
        Assert.Empty(walls.Node.Find("Wall")!.Children);
        Assert.Equal(6, shown.OfType<CityBuilding>().Count());
        Assert.DoesNotContain(shown, thing => thing.Cells.X == -11);
    }

    [Theory, InlineData(1400, 400), InlineData(200, 800)]
    public void Sky_and_fog_fill_any_window(int width, int height)
    {
        using var game = Garden.Enter();
        using var picture = game.Picture(width, height);
        foreach (int x in new[] { 0, width - 1 })
        {
            Assert.True(picture.GetPixel(x, 0) is { Red: < 160, Blue: > 230 }, "sky");
            Assert.True(picture.GetPixel(x, height - 1) is { Red: > 190, Blue: > 230 }, "fog");
        }
        // In a wide window the lawn goes on beside the canvas.
        var canvas = Canvas.In(width, height);
        var lawn = canvas.From(game.WaitFor<WallManager>().Node.ToCanvas(CellArea.PlaceOf(11, -12)));
        if (lawn.X < width) Assert.True(IsGreen(picture.GetPixel((int)lawn.X, (int)lawn.Y - 4)));

        static bool IsGreen(SKColor color) => color.Green > color.Red + 20 && color.Green > color.Blue + 20;
    }

    [Fact]
    public void The_counters_follow_the_player_and_take_what_flies_to_them()
    {
        using var game = Garden.Enter(isDeveloper: true);
        var bar = game.WaitFor<ResourcePanel>().Node;
        string[] Shown() => [.. new[] { "Gems", "Rice", "Iron", "Mana" }.Select(name => bar.Find(name)!.Get<ResourceCounter>()!.Text)];

        var player = game.Player.BaseComp;
        game.Cheat(CheatCodeType.AddGem, 99_999 - player.Gems);
        game.Cheat(CheatCodeType.AddResource, (int)ResourceType.Rice, 1_234_567 - game.Player.BaseComp.Rice);
        int mana = game.Player.BaseComp.Mana;
        game.Tap("ResourcePanel/Mana");
        game.WaitFor(() => game.Player.BaseComp.Mana > mana, "Mana");
        game.Step(.1);
        Assert.Equal(["99999", "1234K", $"{player.Iron}", $"{game.Player.BaseComp.Mana}"], Shown());

        game.Player.BaseComp.Mana = 1_234_567;
        game.Run(() => GameEvent.Trigger(GameEventData.PlayerSync));
        Assert.Equal("1234567", Shown()[3]);

        bool hasArrived = false;
        game.Run(() => RewardCollect.Instance.Collect(new() { Type = ObjType.Iron, Num = 5 }, new Vector2(540, 900), () => hasArrived = true));
        Assert.False(hasArrived);
        game.WaitFor(() => hasArrived, "The iron");
    }

    [Fact]
    public void The_side_menu_leads_to_the_news_and_the_options()
    {
        using var game = Garden.Enter();
        var menu = game.WaitFor<MenuPanel>();

        game.Press("Escape");
        game.TapAndWait("ButtonMenu");
        Assert.True(menu.IsOpen);
        game.Tap(new Vector2(200, 900));
        Assert.False(menu.IsOpen);

        game.TapAndWait("ButtonMenu");
        game.TapAndWait("ButtonInfo");
        game.WaitFor<DialogWebView>();
        game.TapAndWait("ButtonOk");

        game.TapAndWait("ButtonMenu");
        game.TapAndWait("ButtonOption");
        var options = game.WaitFor<OptionMenu>();
        game.TapAndWait("BackButton");
        Assert.True(options.IsDestroyed);
        Assert.False(menu.IsOpen);
    }
}
