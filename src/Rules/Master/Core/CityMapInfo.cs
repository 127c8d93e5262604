using System.Text.Json;
using Msg;

namespace Game.Master.Core;

/// <summary>The city in its initial state: its size, and the objects in it.</summary>
public sealed record CityMapInfo(string CityMapName, CityMapInfo.Cell MapSize, string[] TileAssetName, CityMapInfo.TileInfo[] TileInfos)
{
    /// <summary>The beginning of the addresses of all ground tiles.</summary>
    public const string TileAssetPrefix = "Map/Tile/";

    public readonly record struct Cell(int X, int Y);

    /// <summary>The thousands of a key are the category, the rest is the master id.</summary>
    public readonly record struct TileInfo(Cell Position, int Key)
    {
        public BuildingCategoryType Category => (BuildingCategoryType)(Key / 1000);
        public int MasterId => Key % 1000;
    }

    /// <summary>The tiles of one layer.</summary>
    public sealed record TilemapInfo(TileInfo[] TileInfos);

    internal static CityMapInfo Read(string json) =>
        JsonSerializer.Deserialize<CityMapInfo>(json, JsonSerializerOptions.Web) ?? throw new JsonException("There is no map.");
}
