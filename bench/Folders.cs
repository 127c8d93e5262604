namespace Bench;

/// <summary>Where the benchmarks find their files, from whatever folder they are started.</summary>
static class Folders
{
    /// <summary>The tables and texts as people edit them.</summary>
    public static string Content => (string)AppContext.GetData("Content")!;

    public static string Fonts => Path.Combine(AppContext.BaseDirectory, "fonts");
    public static string Scene => Path.Combine(AppContext.BaseDirectory, "scene");
}
