namespace Game.City;

/// <summary>What lies over what in the garden, above all that stands on its ground.</summary>
static class CityLayers
{
    public static readonly Sorting Effects = new(1), Marks = new(2), Menus = new(3), Amounts = new(4);
}
