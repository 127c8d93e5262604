namespace Game.UI;

/// <summary>
/// A panel that slides up with a long list to choose from, which the player can sort. Until then, the entries are in the order in which they were
/// added.
/// </summary>
public abstract class UISortingListMenuBase<TEnum, TData> : MenuUIBase where TEnum : struct, Enum
{
    const float SlideTime = .5f;

    SortingPanel sortingPanel = null!;
    Vector2 shown, hidden;

    /// <summary>The top of the panel. Everything above it stays visible.</summary>
    protected abstract float Top { get; }

    /// <summary>What the list is sorted by. Until the player chooses something, it is the menu's own order.</summary>
    protected TEnum SortingMode { get; set; }
    protected SortingOrderMode SortingOrderMode { get; set; } = SortingOrderMode.DESCENDING;

    /// <summary>All entries, in their current order.</summary>
    protected List<TData> DataList { get; } = [];
    protected Sheet Sheet { get; private set; } = null!;
    protected ListView Scroller { get; private set; } = null!;

    protected abstract void AddDataToList();
    /// <summary>Shows the current state of the list.</summary>
    protected abstract void Refresh();
    /// <summary>Compares two entries. The result is below 0 if x comes first.</summary>
    protected virtual int Sort(TData x, TData y) => 0;
    protected virtual void UpdateSortingBtnIcon(TEnum mode, SortButton button) { }
    protected virtual void OnCloseBtnClicked() => CloseUi();

    protected override void Build()
    {
        base.Build();
        float height = Canvas.Height - Top, listTop = Sheet.Top - 12;
        Sheet = Node.Add("Sheet").FromTop(0, Top, Canvas.Width, height).Add<Sheet>();
        Sheet.Node.Add<TouchArea>();
        Sheet.HasSort = true;
        Scroller = Sheet.Node.Add("List").FromTop(0, listTop, Canvas.Width, height - listTop).Add<ListView>();
        Scroller.Padding = new(48, Look.Margin, 64, 100);
        Sheet.Node.Add("ScrollBar").FromTop(Canvas.Width - 42, Sheet.Top + 20, ScrollBar.Width, height - Sheet.Top - 50).Add<ScrollBar>().View = Scroller;
        sortingPanel = Node.Add("SortingPanel").CoverCanvas().Add<SortingPanel>();
    }

    protected override void OnUiAwake()
    {
        Sheet.Close.OnClickExt(OnCloseBtnClicked, UiSound.Cancel);
        AddDataToList();
        sortingPanel.Set(Sheet.Sort, SortingMode, SortingOrderMode, OnSortingModeChange);
        UpdateSortingBtnIcon(SortingMode, Sheet.Sort);
        Refresh();

        shown = Sheet.Node.Position;
        Sheet.Node.Position = hidden = shown - new Vector2(0, Sheet.Node.Size.Y + Look.Space);
    }

    protected override void OnUiShow(Action? onComplete, bool fade)
    {
        Sheet.Node.DoMove(shown, SlideTime).With(Eases.OutQuart);
        base.OnUiShow(onComplete, fade);
    }

    protected override void OnUiHide(Action? onComplete)
    {
        EnableInput(false);
        Sheet.Node.DoMove(hidden, SlideTime).With(Eases.InOutCubic).OnComplete(() => onComplete?.Invoke());
        MenuClosedCallback?.Invoke();
    }

    /// <summary>Sorts the entries. Equal ones keep their order.</summary>
    protected void SortDataList()
    {
        TData[] sorted = [.. DataList.Order(Comparer<TData>.Create(Sort))];
        DataList.Clear();
        DataList.AddRange(sorted);
    }

    void OnSortingModeChange(TEnum mode, SortingOrderMode orderMode)
    {
        if (mode.Equals(SortingMode) && orderMode == SortingOrderMode) return;
        SortingMode = mode;
        SortingOrderMode = orderMode;
        UpdateSortingBtnIcon(mode, Sheet.Sort);
        SortDataList();
        Refresh();
    }
}
