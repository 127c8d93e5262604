namespace Game.Bots;

/// <summary>Finds the components that are visible on a screen.</summary>
public static class Shown
{
    public static IEnumerable<T> All<T>(Node screen)
    {
        List<T> found = [];
        Collect(screen);
        return found;

        // Written without enumerators, which would allocate memory, since bots call this in every frame.
        void Collect(Node node)
        {
            if (!node.Active) return;
            for (int i = 0; i < node.Components.Count; i++)
                if (node.Components[i] is T part) found.Add(part);
            for (int i = 0; i < node.Children.Count; i++) Collect(node.Children[i]);
        }
    }

    public static string[] Texts(Node screen) => [.. All<Label>(screen).Select(label => label.Text).Where(text => text != "")];
}
