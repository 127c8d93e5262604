using Tavix.Engine;
using Tavix.Widgets;

namespace Tavix.Controls;

public static class ListViewExtension
{
    /// <summary>Shows the data of a list as it now is, from its start unless told.</summary>
    /// <param name="isUseAnimation">Whether the cells in view come in one after the other.</param>
    /// <param name="scrollRate">From 0 for the start to 1 for the end.</param>
    public static void RefreshList(this ListView list, bool isUseAnimation = false, float scrollRate = 0)
    {
        list.Reload(scrollRate);
        if (isUseAnimation) list.ActiveCells.Select(cell => cell.Node).DoArrive();
    }
}
