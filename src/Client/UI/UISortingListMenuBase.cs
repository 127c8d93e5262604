namespace Game.UI;

/// <summary>A panel that slides up with a long list to choose from, which the player can sort.</summary>
public abstract class UISortingListMenuBase<TEnum, TData> : MenuUIBase where TEnum : struct, Enum
{
    Sheet sheet = null!;
    SortingPanel sortingPanel = null!;

    protected abstract string TitleId { get; }
    /// <summary>Where the panel begins; what is above it goes on being seen.</summary>
    protected abstract float Top { get; }

    /// <summary>By what it is sorted at first, and since the player chose something else.</summary>
    protected TEnum SortingMode { get; set; }
    protected SortingOrderMode SortingOrderMode { get; set; } = SortingOrderMode.DESCENDING;

    /// <summary>All that there is to choose from, in the order in which it stands.</summary>
    protected List<TData> DataList { get; } = [];
    protected ListView Scroller { get; private set; } = null!;

    protected abstract void AddDataToList();
    /// <summary>As in a comparison: below 0 if x comes first.</summary>
    protected abstract int Sort(TData x, TData y);
    /// <summary>Shows the list as it now is.</summary>
    protected abstract void Refresh();

    protected override void Build()
    {
        base.Build();
        float height = Canvas.Height - Top;
        sheet = Node.Add("Sheet").FromTop(0, Top, Canvas.Width, height).Add<Sheet>();
        sheet.Title = Localize(TitleId);
        sheet.HasSort = true;
        Scroller = sheet.Node.Add("List").FromTop(Look.Margin, Sheet.Top, Canvas.Width - 2 * Look.Margin, height - Sheet.Top).Add<ListView>();
        sortingPanel = Node.Add("SortingPanel").FromTop(0, 0, Canvas.Width, Canvas.Height).Add<SortingPanel>();
    }

    protected override void OnUiAwake()
    {
        base.OnUiAwake();
        sheet.Close.OnClickExt(CloseUi, "ui_cancel");
        AddDataToList();
        sortingPanel.Set(sheet.Sort, SortingMode, SortingOrderMode, OnSortingModeChange);
        Sort();
    }

    void OnSortingModeChange(TEnum mode, SortingOrderMode orderMode)
    {
        if (mode.Equals(SortingMode) && orderMode == SortingOrderMode) return;
        SortingMode = mode;
        SortingOrderMode = orderMode;
        Sort();
    }

    void Sort()
    {
        DataList.Sort(Sort);
        Refresh();
    }
}
