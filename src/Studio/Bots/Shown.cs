namespace Game.Bots;

/// <summary>What a player sees on a screen.</summary>
public static class Shown
{
    public static IEnumerable<T> All<T>(Node screen) => screen.Active ? screen.Components.OfType<T>().Concat(screen.Children.SelectMany(All<T>)) : [];

    public static string[] Texts(Node screen) => [.. All<Label>(screen).Select(label => label.Text).Where(text => text != "")];
}
