namespace Game.Character;

partial class DeckPicker<TEnum, TData> : IListSource
{
    const float HeadingHeight = 84, MessageHeight = 150, SetWidth = 176, SetHang = 80;

    /// <summary>A line of the list: an entry or a message. If it has neither, it is the heading above the entries that do not fit.</summary>
    readonly record struct Line(TData? Entry = null, string? MessageId = null);

    List<Line> rows = [];
    Node nothing = null!;
    /// <summary>The buttons of the selected entry. They are part of the list, so that they scroll with it.</summary>
    Node selection = null!;
    GelButton setBtn = null!;
    InfoButton infoBtn = null!;
    Tag gainTag = null!;

    protected abstract (float Height, int Columns) Cells { get; }
    /// <summary>The text ids of the title: if everything fits, and if only a part does.</summary>
    protected abstract (string All, string Matching) TitleIds { get; }
    /// <summary>The text ids of the messages for a player who owns nothing of this kind, and for one who owns nothing that fits.</summary>
    protected abstract (string Nothing, string NoMatch) MessageIds { get; }
    protected abstract Symbol NothingSymbol { get; }
    /// <summary>The text id of the heading above the entries that do not fit.</summary>
    protected virtual string MisfitsTitleId => "Label_team_other_colours";

    /// <param name="shade">The text on an entry that cannot be chosen; null if it can.</param>
    protected abstract DeckPickerCell Show(TData entry, bool isSelected, string? shade);

    protected override void Build()
    {
        base.Build();
        nothing = Sheet.Node.AddEmptyNotice(Canvas.Width / 2, (Sheet.Top + Sheet.Node.Size.Y) / 2, NothingSymbol, Localize(MessageIds.Nothing), "Nothing");
        selection = Scroller.Content.Add("Selection");
        setBtn = selection.Add("ButtonSet").At(0, 0, SetWidth, GelButton.Small).AddButton(Role.Primary, Localize("Label_team_set"));
        infoBtn = selection.Add("ButtonInfo").At(0, 0, InfoButton.OnCorner, InfoButton.OnCorner).Add<InfoButton>();
        gainTag = selection.Add("Gain").Add<Tag>();
        gainTag.Node.Pivot = new(0, .5f);
        gainTag.Node.Scale = new(.8f);
        gainTag.Symbol = Symbols.Power;
        Scroller.Spacing = Look.Gap;
        Scroller.Source = this;
        Scroller.Created.Listen(this, OnCellCreated);
        Scroller.Appearing.Listen(this, ShowSelection);
        Scroller.Leaving.Listen(this, cell => selection.Active &= !IsSelected(cell.DataIndex));
    }

    protected override void Refresh()
    {
        var fitting = DataList.ToLookup(Fits, entry => new Line(entry));
        rows = [.. fitting[true]];
        if (fitting.Contains(false))
        {
            if (rows.Count == 0) rows.Add(new(MessageId: MessageIds.NoMatch));
            rows.AddRange([new(), .. fitting[false]]);
        }
        Sheet.Title = Localize(fitting.Contains(false) ? TitleIds.Matching : TitleIds.All);
        nothing.Active = Deck is not null && DataList.Count == 0;
        selection.Active = false;
        Scroller.Reload();
    }

    bool IsSelected(int index) => rows.ElementAtOrDefault(index).Entry is { } entry && IdOf(entry) == selectedId && CanChoose(entry);

    void OnCellCreated(ListCell cell)
    {
        (cell as DeckPickerCell)?.Button.OnClickExt(() => OnEntryClicked(cell.DataIndex));
        selection.MoveLast();
    }

    void ShowSelection(ListCell cell)
    {
        if (!IsSelected(cell.DataIndex)) return;
        var thumb = ((DeckPickerCell)cell).Button.Node;
        selection.Active = true;
        selection.Position = cell.Node.Position + thumb.Position;
        setBtn.Node.Position = new(0, -thumb.Size.Y / 2 - 30);
        infoBtn.Node.Position = thumb.Size / 2 - new Vector2(12);
        gainTag.Node.Position = thumb.Size / 2 * new Vector2(-1, 1) - new Vector2(12);
        gainTag.Text = GetGain(rows[cell.DataIndex].Entry!) is { } gain
            ? TextTags.Colored($"{gain:+0;-0;±0}", gain > 0 ? Look.GrowthEnough : gain < 0 ? Look.LossOnGlass : Look.White) : "";
    }

    /// <summary>Shows the buttons of a newly selected entry, and scrolls until they are visible.</summary>
    void Reveal(int index)
    {
        setBtn.Node.DoPop(.5f, FadeTime);
        infoBtn.Node.DoPop(.5f, FadeTime);
        float offset = Scroller.OffsetOf(index) + Cells.Height + SetHang - Scroller.Node.Size.Y;
        if (offset > Scroller.Offset.Y) Scroller.ScrollTo(new(0, offset), FadeTime);
    }

    int IListSource.GetNumberOfCells(ListView list) => rows.Count;

    int IListSource.GetColumns(ListView list, int dataIndex) => rows[dataIndex].Entry is null ? 1 : Cells.Columns;

    float IListSource.GetCellViewSize(ListView list, int dataIndex) => rows[dataIndex] switch
    {
        { Entry: not null } => Cells.Height,
        { MessageId: not null } => MessageHeight,
        _ => HeadingHeight,
    };

    ListCell IListSource.GetCellView(ListView list, int dataIndex)
    {
        var (entry, messageId) = rows[dataIndex];
        if (entry is not null) return Show(entry, IsSelected(dataIndex), GetShade(entry));
        if (messageId is null)
        {
            var heading = list.Take<HeadingCell>();
            heading.Divider.Text = Localize(MisfitsTitleId);
            return heading;
        }
        var message = list.Take<MessageCell>();
        message.Label.Text = Localize(messageId);
        return message;
    }

    sealed class HeadingCell : ListCell
    {
        public Divider Divider { get; private set; } = null!;

        protected override void Build() => Divider = Node.Add("Divider").FromTop(0, 34, Node.Size.X, 50).Add<Divider>();
    }

    sealed class MessageCell : ListCell
    {
        public Label Label { get; private set; } = null!;

        protected override void Build() => Label = Node.AddLabel(Styles.Large with { Color = Look.Soft });
    }
}

/// <summary>An entry of a picker.</summary>
public abstract class DeckPickerCell : ListCell
{
    /// <summary>The button on the entry's picture.</summary>
    public Button Button { get; protected set; } = null!;
}
