namespace Game.Asset;

/// <summary>The folders of the host from which players download their content: any server of static files will do.</summary>
public static class ContentHost
{
    /// <summary>Each version of the game has content of its own.</summary>
    public static string Folder { get; } = "orig-kq7/ServerData/" + typeof(ContentHost).Assembly.GetName().Version!.ToString(3);

    /// <summary>The pages of a language, such as "En", lie in a folder of its name.</summary>
    public const string PagesFolder = "pages";
}
