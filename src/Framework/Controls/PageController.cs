using Tavix.Engine;
using Tavix.Widgets;

namespace Tavix.Controls;

/// <summary>Shows one dot for each page, with that of the current page lit.</summary>
public sealed class PageController : Component
{
    Sketch dots = null!;
    Func<int> numberOfPage = static () => 0;
    int count;

    /// <summary>Raised with the current page when that changes, and when the number of pages has changed.</summary>
    public event Action<int>? OnPageChanged;

    public int CurrentPage { get; private set; }

    protected override void Build() => dots = Node.AddSketch();

    public void Follow(SwipePage pager)
    {
        numberOfPage = () => pager.ScreenNum;
        pager.OnScreenChanged += SetPage;
    }

    /// <summary>Shows the position of a list that snaps to its cells.</summary>
    public void Follow(ListView list)
    {
        numberOfPage = () => list.Source?.GetNumberOfCells(list) ?? 0;
        list.Snapped.Listen(this, SetPage);
    }

    protected override void OnFrame()
    {
        if (numberOfPage() == count) return;
        count = numberOfPage();
        SetPage(Math.Clamp(CurrentPage, 0, Math.Max(0, count - 1)));
    }

    public void SetPage(int index)
    {
        CurrentPage = index;
        dots.Drawing = count > 1 ? new Dots(count, index) : null;
        OnPageChanged?.Invoke(index);
    }
}
