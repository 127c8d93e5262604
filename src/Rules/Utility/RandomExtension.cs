namespace Game.Utility;

/// <summary>The draws of a battle. The server draws them again, so each takes exactly one sample of the generator.</summary>
public static class RandomExtension
{
    /// <summary>From min up to, but not including, max; min if they are equal.</summary>
    public static int Range(this Random rand, int min, int max) => rand.Next(min, max);

    public static float Range(this Random rand, float min, float max) => (float)(rand.NextDouble() * (max - min) + min);
}
