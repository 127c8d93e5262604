/*
 * Builds the rows for obstacles, decorations and walls, and the plan of the garden at the start,
 * which is stored as JSON in a single constant. AddTo calls CheckPlaces first, so overlapping
 * things stop it before it adds any table. Values of the enums for decorations and obstacles are
 * places in their lists, counted from 1; both the ids in the plan and the search for sizes rely on
 * that. The first buildings get rows of their own, while roads, decorations and obstacles become
 * tiles of the plan.
 */
using System.Text.Json;
using Msg;
using static Game.Balance.CityKnobs;

namespace Game.Balance;

/// <summary>What stands in the garden from the start, and what can be put there.</summary>
static class MapTables
{
    public static void AddTo(MadeFiles files)
    {
        CheckPlaces();
        // The id is the place in the list, so a new kind belongs at the end, with the next enum
        // value; elsewhere it would shift the ids of those after it.
        files.Add(Obstacles.Select((obstacle, i) => Describe(obstacle, i + 1)), nameof(Obstacles));
        files.Add(Decorations.Select((decoration, i) => Describe(decoration, i + 1)), nameof(Decorations));
        // When the garden grows, the camera looks at the castle, in its middle.
        files.Add(Walls.Select((size, i) => new WallSettingLine
        {
            Level = i + 1,
            SizeX = size,
            SizeY = size,
            ShowFogAround = 1,
            CameraX = 0,
            CameraY = 0,
            CameraScale = WallCameraScale,
        }), nameof(Walls), nameof(WallCameraScale));
        files.Add(new WallSettingConstants
        {
            WallUnderFogLevel = 1,
            TutorialFogSizeX = FirstFog,
            TutorialFogSizeY = FirstFog,
            TutorialCameraX = 0,
            TutorialCameraY = 0,
            TutorialCameraScale = WallCameraScale,
            TutorialFlag = 5,
        }, nameof(FirstFog), nameof(WallCameraScale));
        files.Add(FirstBuildings.Select((building, i) => new BasicBuildingMapLine
        {
            Id = i + 1, BuildingType = (int)building.Type, X = building.X, Y = building.Y,
        }), nameof(FirstBuildings));
        files.Add(DescribeGarden(), nameof(FirstBuildings), nameof(Roads), nameof(FirstDecorations), nameof(FirstObstacles), nameof(BorderDecorations));
    }

    static ObstacleTypeLine Describe(ObstacleKind obstacle, int id)
    {
        var line = new ObstacleTypeLine
        {
            Id = id, Name = $"Wild_{obstacle.Text}", SizeX = obstacle.Size, SizeY = obstacle.Size, RemoveTime = obstacle.Seconds,
        };
        // The row has a column for each kind of reward, and just the matching one is filled. Other
        // kinds throw, as their reward would otherwise be lost without notice.
        switch (obstacle.Reward.Type)
        {
            case ObjType.FreeGem: line.Gem = obstacle.Reward.Num; break;
            case ObjType.Rice: line.Rice = obstacle.Reward.Num; break;
            case ObjType.Iron: line.Iron = obstacle.Reward.Num; break;
            case ObjType.Mana: line.CardExp = obstacle.Reward.Num; break;
            default: throw new InvalidDataException($"The reward of {obstacle.Text} is {obstacle.Reward.Type}, which no obstacle can have.");
        }
        return line;
    }

    /// <summary>
    /// The place in the list is both the id and the priority. One size serves for both sides, so
    /// decorations are square.
    /// </summary>
    static DecorationTypeLine Describe(DecorationKind decoration, int id) => new()
    {
        Id = id,
        Name = decoration.Name,
        Info = $"{decoration.Name}_info",
        InfoAfter = $"{decoration.Name}_info",
        Road = decoration.IsRoad ? 1 : 0,
        Priority = id,
        MaterialType = (int)decoration.Price.Type,
        MaterialValue = decoration.Price.Num,
        UnlockLevel = decoration.Castle,
        MaxNum = decoration.Max,
        SizeX = decoration.Size,
        SizeY = decoration.Size,
    };

    static BasicBuildingMapConstants DescribeGarden()
    {
        // This query runs only when the plan is serialized. Its elements are typed as object, and
        // the serializer writes them by their runtime type, so their properties do appear.
        var tiles = Roads.Select(road => Tile(BuildingCategoryType.Decoration, (int)Decoration.Path, road.X, road.Y))
            .Concat(FirstDecorations.Select(Decorate))
            .Concat(FirstObstacles.Select(thing => Tile(BuildingCategoryType.Obstacle, (int)thing.Kind, thing.X, thing.Y)))
            .Concat(BorderDecorations.Select(Decorate));
        // The property names of these anonymous objects become the keys of the JSON, so renaming
        // one, or changing its case, changes the stored format.
        var plan = new { CityMapName = "garden", MapSize = new { x = 100, y = 100 }, TileAssetName = new[] { "Ground001", "Ground002" }, TileInfos = tiles };
        // Each of these four types must stand in FirstBuildings exactly once, since Single throws
        // if one is missing or doubled.
        var (castle, notice, pve, arena) = (Find(BuildingType.Base), Find(BuildingType.Notice), Find(BuildingType.Pve), Find(BuildingType.Arena));
        return new()
        {
            BasicMap = JsonSerializer.Serialize(plan),
            BasicCityX = castle.X,
            BasicCityY = castle.Y,
            NoticeBuildingX = notice.X,
            NoticeBuildingY = notice.Y,
            PveBuildingX = pve.X,
            PveBuildingY = pve.Y,
            ArenaBuildingX = arena.X,
            ArenaBuildingY = arena.Y,
        };

        static object Decorate((Decoration Kind, int X, int Y) thing) => Tile(BuildingCategoryType.Decoration, (int)thing.Kind, thing.X, thing.Y);
        // The key joins category and id: category 3 with id 12 gives 3012. Ids must stay below
        // 1000, or they would run into the next category.
        static object Tile(BuildingCategoryType category, int id, int x, int y) => new { Position = new { x, y }, Key = (int)category * 1000 + id };
        static (BuildingType Type, int X, int Y) Find(BuildingType type) => FirstBuildings.Single(building => building.Type == type);
    }

    /// <summary>Checks that no two things overlap: the lists are written by hand, and the game does not check them.</summary>
    static void CheckPlaces()
    {
        // Maps each occupied tile to the name of what stands on it, so that an error can name both
        // things.
        var taken = new Dictionary<(int, int), string>();
        // The tutorial's building is not among the rows written above, but its place is checked as
        // well, so nothing from the start can block it.
        foreach (var (type, x, y) in FirstBuildings.Append(TutorialBuilding)) Take($"{type}", x, y, Buildings.Single(building => building.Type == type).Size);
        foreach (var (x, y) in Roads) Take("a road", x, y, 1);
        foreach (var (kind, x, y) in FirstDecorations.Concat(BorderDecorations)) Take($"{kind}", x, y, Find(Decorations, kind).Size);
        foreach (var (kind, x, y) in FirstObstacles) Take($"{kind}", x, y, Find(Obstacles, kind).Size);

        // Enum values count from 1 and the list from 0, so value 3 takes the entry at index 2.
        static T Find<T>(T[] things, Enum kind) =>
            things.ElementAtOrDefault(Convert.ToInt32(kind) - 1) ?? throw new InvalidDataException($"There is no line for the {kind.GetType().Name} {kind}.");

        // The position is the corner with the lowest coordinates: size 2 at 4, 7 takes (4, 7), (4,
        // 8), (5, 7) and (5, 8). The first tile already taken throws.
        void Take(string what, int x, int y, int size)
        {
            for (int i = 0; i < size; i++)
                for (int j = 0; j < size; j++)
                    if (!taken.TryAdd((x + i, y + j), what)) throw new InvalidDataException($"{what} at {x}, {y} stands on {taken[(x + i, y + j)]}.");
        }
    }
}
