namespace Game.Sdk;

/// <summary>What a log may tell of something that opens an account.</summary>
public static class Masked
{
    const int Shown = 2, ShortestToShow = 6;

    /// <summary>Enough to tell two accounts apart, and no more.</summary>
    public static string Id(string id) => id.Length < ShortestToShow ? "***" : "***" + id[^Shown..];
}
