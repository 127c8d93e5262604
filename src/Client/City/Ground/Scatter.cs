namespace Game.City;

/// <summary>Numbers that look random but are the same at every visit, since the garden must not change while the player is away.</summary>
static class Scatter
{
    const uint First = 0x9E3779B1, Second = 0x85EBCA77;

    /// <summary>Returns a number from 0 to below <paramref name="count"/>.</summary>
    public static int Of(int x, int y, int count)
    {
        uint mixed = (uint)x * First + (uint)y * Second;
        mixed = (mixed ^ mixed >> 15) * First;
        return (int)(mixed >> 16) % count;
    }
}
