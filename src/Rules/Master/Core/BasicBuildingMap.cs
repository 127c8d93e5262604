/*
 * Parses the JSON in BasicMap at the first access and keeps the result for later ones.
 */
namespace Game.Master.Core;

public partial class BasicBuildingMapAttribute
{
    public CityMapInfo Map => field ??= CityMapInfo.Read(BasicMap);
}
