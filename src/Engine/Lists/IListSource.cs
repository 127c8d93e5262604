namespace Tavix.Engine;

/// <summary>Tells a list what it shows. It is asked for cells only when they come into view.</summary>
public interface IListSource
{
    int GetNumberOfCells(ListView list);

    /// <summary>The height of a cell, or its width in a horizontal list.</summary>
    float GetCellViewSize(ListView list, int dataIndex);

    /// <summary>Takes a cell of any kind from the list, with <see cref="ListView.Take{T}"/>, and fills it.</summary>
    ListCell GetCellView(ListView list, int dataIndex);

    /// <summary>How many cells like this one stand side by side. A row ends where this changes.</summary>
    int GetColumns(ListView list, int dataIndex) => 1;
}
