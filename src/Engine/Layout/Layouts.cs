namespace Tavix.Engine;

/// <summary>
/// All running layouts. A layout can change the size of its node, and so affect the layout around it, so they are updated until nothing changes.
/// </summary>
sealed class Layouts(AppLog log)
{
    /// <summary>The most rounds in one frame. Layouts that are nested more deeply are finished in the next frames.</summary>
    const int MaxTurns = 8;

    readonly List<Layout> layouts = [];
    readonly List<ContentFit> fits = [];

    public void Add(Layout layout) => layouts.Add(layout);
    public void Add(ContentFit fit) => fits.Add(fit);
    public void Remove(Layout layout) => layouts.Remove(layout);
    public void Remove(ContentFit fit) => fits.Remove(fit);

    public void Frame()
    {
        for (int turn = 0; turn < MaxTurns; turn++)
        {
            bool changed = Update(fits, static fit => fit.Fit());
            changed |= Update(layouts, static layout => layout.LayOutIfChanged());
            if (!changed) return;
        }
    }

    /// <summary>Updates all, the last ones first, since these are usually the inner ones. The list can change meanwhile.</summary>
    bool Update<T>(List<T> all, Func<T, bool> update) where T : Component
    {
        bool changed = false;
        for (int i = all.Count - 1; i >= 0; i = Math.Min(i, all.Count) - 1)
        {
            var one = all[i];
            try { changed |= update(one); }
            catch (Exception e) { log.Error(one.ToString(), e); }
        }
        return changed;
    }
}
