using Tavix.Engine;

namespace Tavix.Controls;

public static class ListViewExtension
{
    const double CellDelay = .04, CellTime = .2;

    /// <summary>Shows the data of a list as it now is, from its start unless told.</summary>
    /// <param name="isUseAnimation">Whether the cells in view come in one after the other.</param>
    /// <param name="scrollRate">From 0 for the start to 1 for the end.</param>
    public static void RefreshList(this ListView list, bool isUseAnimation = false, float scrollRate = 0)
    {
        list.Reload(scrollRate);
        if (!isUseAnimation) return;
        for (int i = 0; i < list.ActiveCells.Count; i++)
        {
            var cell = list.ActiveCells[i].Node;
            cell.Alpha = 0;
            cell.Scale = new(.9f);
            cell.DoFade(1, CellTime).After(i * CellDelay);
            cell.DoScale(1, CellTime).With(Eases.OutBack).After(i * CellDelay);
        }
    }
}
