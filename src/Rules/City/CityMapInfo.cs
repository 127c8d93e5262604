using System.Text.Json;
using Msg;

namespace Game.City;

/// The city as everybody finds it: its size, and what stands there from the beginning.
public sealed record CityMapInfo(string CityMapName, CityMapInfo.Cell MapSize, string[] TileAssetName, CityMapInfo.TileInfo[] TileInfos)
{
    public readonly record struct Cell(int X, int Y);

    /// The thousands of a key tell what it is, the rest which one of its kind.
    public readonly record struct TileInfo(Cell Position, int Key)
    {
        public BuildingCategoryType Category => (BuildingCategoryType)(Key / 1000);
        public int MasterId => Key % 1000;
    }

    internal static CityMapInfo Read(string json) =>
        JsonSerializer.Deserialize<CityMapInfo>(json, JsonSerializerOptions.Web) ?? throw new JsonException("There is no map.");
}
