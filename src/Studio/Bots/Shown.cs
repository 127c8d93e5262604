namespace Game.Bots;

/// <summary>What a player sees on a screen.</summary>
public static class Shown
{
    public static IEnumerable<T> All<T>(Node screen)
    {
        List<T> found = [];
        Collect(screen);
        return found;

        // Bots ask this in every frame, so it makes no enumerators.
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
