namespace Tavix.Engine;

/// <summary>All running layouts. What one changes may concern the one around it, so they take turns until all are content.</summary>
sealed class Layouts
{
    /// <summary>Deeper nests than this settle in the next frames.</summary>
    const int MostTurns = 8;

    readonly List<Layout> layouts = [];
    readonly List<ContentFit> fits = [];

    public void Add(Layout layout) => layouts.Add(layout);
    public void Add(ContentFit fit) => fits.Add(fit);
    public void Remove(Layout layout) => layouts.Remove(layout);
    public void Remove(ContentFit fit) => fits.Remove(fit);

    public void Frame()
    {
        bool changed = true;
        for (int turn = 0; turn < MostTurns && changed; turn++)
        {
            changed = false;
            for (int i = fits.Count - 1; i >= 0; i--) changed |= fits[i].Fit();
            for (int i = layouts.Count - 1; i >= 0; i--) changed |= layouts[i].LayOutIfChanged();
        }
    }
}
