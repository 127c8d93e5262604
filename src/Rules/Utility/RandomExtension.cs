namespace Game.Utility;

/// <summary>Each takes exactly one sample of the generator, so that the same seed always brings the same numbers.</summary>
public static class RandomExtension
{
    /// <summary>From min up to, but not including, max; min if they are equal.</summary>
    public static int Range(this Random rand, int min, int max) => rand.Next(min, max);

    public static float Range(this Random rand, float min, float max) => (float)(rand.NextDouble() * (max - min) + min);
}
