namespace Game.Protocol;

/// <summary>Replaces data in logs that could be used to log in.</summary>
public static class Masked
{
    public const string Secret = "***";

    /// <summary>The last two digits: enough to tell players apart in a log.</summary>
    public static string Id(long id) => $"{Secret}{Math.Abs(id % 100):00}";
}
