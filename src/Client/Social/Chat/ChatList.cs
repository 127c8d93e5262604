namespace Game.Social;

/// <summary>
/// The lines of the chat screen. If the end is visible, the list scrolls to new lines. Otherwise it stays, and shows a button that leads to the end.
/// </summary>
public sealed class ChatList : Component, IListSource
{
    const double RestBeforeButton = 2, ScrollTime = .25;

    List<float> heights = [];
    List<ChatRow> rows = [];
    ListView list = null!;
    Label chatMsgText = null!;
    IconButton newMessageBtn = null!;
    Node empty = null!;
    ScrollBar scrollBar = null!;
    TimeSpan scrolledAt;

    public IReadOnlyList<ChatRow> Rows => rows;

    bool IsTheLastestMessageRead => rows.Count == 0 || list.Offset.Y >= list.Overflow.Y - heights[^1];

    protected override void Build()
    {
        list = Node.Add("Lines").FromTop(0, 0, ChatItem.Width, Node.Size.Y).Add<ListView>();
        list.Source = this;
        scrollBar = Node.Add("ScrollBar").Add<ScrollBar>();
        scrollBar.View = list;
        empty = Node.AddEmptyNotice(0, 0, Symbols.Chat, Localize("Label_chat_empty"));
        newMessageBtn = IconButton.Make(Node, "ButtonNewMessage", Role.Primary, SocialSymbols.Down);
        newMessageBtn.Node.Active = false;
        chatMsgText = ChatItem.AddMessageLabel(Node.Add("Measure").FromTop(0, 0, ChatItem.Width - ChatItem.BesideMessage, 0));
        chatMsgText.Node.Active = false;
    }

    protected override void OnCreated()
    {
        newMessageBtn.OnClickExt(() => list.ScrollTo(list.Overflow, ScrollTime), UiSound.Select);
        list.Scrolls.Listen(this, _ => scrolledAt = Host.RealTime.Now);
    }

    /// <summary>Keeps the relative scroll position, so that the end stays visible when the list gets lower.</summary>
    protected override void Arrange()
    {
        float height = Node.Size.Y, share = list.Overflow.Y > 0 ? list.Normalized.Y : 1;
        list.Node.FromTop(0, 0, ChatItem.Width, height);
        list.Normalized = new(share);
        scrollBar.Node.FromTop(ChatItem.Width + 20, 20, ScrollBar.Width, height - 40);
        empty.At(Node.Size.X / 2, height / 2);
        newMessageBtn.Node.At(ChatItem.Width - 48, height - 60, Look.Touch, Look.Touch);
    }

    protected override void OnFrame()
    {
        bool isOffered = !IsTheLastestMessageRead && (Host.RealTime.Now - scrolledAt).TotalSeconds > RestBeforeButton;
        if (isOffered == newMessageBtn.Node.Active) return;
        newMessageBtn.Node.Active = isOffered;
        if (isOffered) newMessageBtn.Node.DoPop(0, ScrollTime);
    }

    /// <summary>Shows these lines instead of the previous ones.</summary>
    public void Show(IEnumerable<ChatData> lines)
    {
        var now = ChatRow.Of(lines);
        empty.Active = now.Count == 0;
        if (now.SequenceEqual(rows)) return;

        bool hasNewLast = now.Count > 0 && !rows.Contains(now[^1]);
        bool goesToEnd = IsTheLastestMessageRead || hasNewLast && now[^1].Data.IsOwn;
        var (anchor, distance) = FindAnchor(now);
        // Only new lines are measured. Measuring all of them would make the frame late in which one arrives.
        heights = now.ConvertAll(row => rows.IndexOf(row) is >= 0 and var known ? heights[known] : GetHeight(row));
        rows = now;
        list.Reload(goesToEnd ? 1 : null);
        if (!goesToEnd && anchor >= 0) list.Offset = new(0, Math.Clamp(list.OffsetOf(anchor) - distance, 0, list.Overflow.Y));
        if (hasNewLast) list.Find(rows.Count - 1)?.Node.DoPop(.9f, ScrollTime);
    }

    public void ScrollToEnd() => list.Normalized = Vector2.One;

    /// <summary>Returns how many lines a text would have in a bubble.</summary>
    public int CountLines(string text) => Measure(text).Lines.Count;

    /// <summary>
    /// Finds the first visible line, or the next one below, that is also among the new rows. Returns its new index and its distance from the upper
    /// edge.
    /// </summary>
    (int Index, float Distance) FindAnchor(List<ChatRow> now)
    {
        for (int i = Math.Max(0, list.IndexAt()); i < rows.Count; i++)
            if (!rows[i].IsSendTime && now.IndexOf(rows[i]) is >= 0 and var index) return (index, list.OffsetOf(i) - list.Offset.Y);
        return (-1, 0);
    }

    float GetHeight(ChatRow row) => row.IsSendTime ? ChatSendTimeItem.Height
        : row.Data.IsStamp ? ChatItem.GetStampRowHeight(row.Data.Stamp)
        : ChatItem.GetTextRowHeight(Measure(row.Data.Message).Needs.Y);

    TextLayout Measure(string text)
    {
        chatMsgText.Text = text;
        return chatMsgText.Layout;
    }

    int IListSource.GetNumberOfCells(ListView view) => rows.Count;
    float IListSource.GetCellViewSize(ListView view, int dataIndex) => heights[dataIndex];

    ListCell IListSource.GetCellView(ListView view, int dataIndex)
    {
        var row = rows[dataIndex];
        if (row.IsSendTime) return view.Take<ChatSendTimeItem>().Set(row);
        return view.Take<ChatItem>().Set(Node.FindAbove<ChatUI>(), row, showStamp: true);
    }
}
