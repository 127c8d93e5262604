namespace Game.Asset;

/// The folders of the host from which players download their content: any server of static files will do.
public static class ContentHost
{
    /// Each version of the game has content of its own.
    public static string Folder { get; } = "orig-kq7/ServerData/" + typeof(ContentHost).Assembly.GetName().Version!.ToString(3);

    /// The pages of a language, such as "En", lie in a folder of its name.
    public const string PagesFolder = "pages";
}
