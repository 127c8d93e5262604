namespace Tavix.Engine;

/// <summary>Provides the cells of a list. It is asked for a cell only when that comes into view.</summary>
public interface IListSource
{
    int GetNumberOfCells(ListView list);

    /// <summary>Returns the height of a cell, or its width in a horizontal list.</summary>
    float GetCellViewSize(ListView list, int dataIndex);

    /// <summary>Fills a cell of any type, which it gets with <see cref="ListView.Take{T}"/>, and returns it.</summary>
    ListCell GetCellView(ListView list, int dataIndex);

    /// <summary>Returns how many cells like this one lie side by side. A row ends where this number changes.</summary>
    int GetColumns(ListView list, int dataIndex) => 1;
}
