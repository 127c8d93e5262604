namespace Tavix.Engine;

/// <summary>
/// A cell of a <see cref="ListView"/>. It is reused for other contents: create its parts in <see cref="Component.Build"/>, and show contents in a
/// method of its own. Everything that is started on it or below while it shows one content ends before it shows the next.
/// </summary>
public abstract class ListCell : Component
{
    /// <summary>The index of the data that it shows.</summary>
    public int DataIndex { get; internal set; } = -1;

    internal int Row { get; set; }

    /// <summary>Updates the display of the same content. See <see cref="ListView.RefreshCells"/>.</summary>
    public virtual void RefreshCellView() { }
}
