namespace Tavix.Engine;

/// <summary>
/// A row of a <see cref="ListView"/>, or one of several side by side. It is filled again and again: make its parts in <see cref="Component.Build"/>,
/// show contents in a method of its own. Whatever begins on it or below while it shows one content ends before it shows the next.
/// </summary>
public abstract class ListCell : Component
{
    /// <summary>What it shows, as an index into the data.</summary>
    public int DataIndex { get; internal set; } = -1;

    internal int Row { get; set; }

    /// <summary>Shows the state of the same content anew. See <see cref="ListView.RefreshCells"/>.</summary>
    public virtual void RefreshCellView() { }
}
