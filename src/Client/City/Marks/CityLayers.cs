namespace Game.City;

/// <summary>The drawing order of everything above the objects on the ground, from back to front.</summary>
static class CityLayers
{
    public static readonly Sorting Effects = new(1), Marks = new(2), Menus = new(3), Amounts = new(4);
}
