using Tavix.Engine;
using Tavix.Widgets;

namespace Tavix.Controls;

public static class ListViewExtension
{
    /// <summary>Shows the current data of a list, from its start unless another position is given.</summary>
    /// <param name="isUseAnimation">Whether the cells in view appear one after another.</param>
    /// <param name="scrollRate">The position, from 0 for the start to 1 for the end.</param>
    public static void RefreshList(this ListView list, bool isUseAnimation = false, float scrollRate = 0)
    {
        list.Reload(scrollRate);
        if (isUseAnimation) list.ActiveCells.Select(cell => cell.Node).DoArrive();
    }
}
