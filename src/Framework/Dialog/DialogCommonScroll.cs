using Tavix.Engine;
using Tavix.Widgets;

namespace Tavix.Dialog;

/// <summary>A dialog with a list of cells of one type. Add the list in Build, and call <see cref="ReloadData"/> when the data is there.</summary>
public abstract class DialogCommonScroll<TCell> : DialogBehaviour where TCell : ListCell, new()
{
    protected ListView Scroller { get; private set; } = null!;

    protected abstract float CellHeight { get; }

    protected abstract int GetNumberOfCells();
    protected abstract void FillCell(TCell cell, int dataIndex);

    /// <summary>Adds the list to the panel, with a scroll bar on its right.</summary>
    protected void AddScroller(float x, float y, float width, float height)
    {
        Scroller = Root.Add("List").FromTop(x, y, width, height).Add<ListView>();
        Scroller.Spacing = Look.Gap;
        Root.Add("ScrollBar").FromTop(x + width + Look.Gap / 2, y, ScrollBar.Width, height).Add<ScrollBar>().View = Scroller;
    }

    protected internal override void FadeIn(Action onComplete)
    {
        base.FadeIn(onComplete);
        Scroller.ActiveCells.Select(cell => cell.Node).DoArrive();
    }

    /// <summary>Shows the current data at the same scroll position.</summary>
    protected void ReloadData() => Scroller.Show<TCell>(GetNumberOfCells(), CellHeight, FillCell);
}
