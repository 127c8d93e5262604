/*
 * Lists the blocked players and passes the one to unblock to its caller. Set stores the callback,
 * chooses between the notice and the rows, and reloads the list, which then asks GetNumberOfCells
 * and FillCell for its content. Each cell gets an action that closes the dialog and calls back
 * with its player; the change to the block list itself is left to the callback.
 */
using Game.UI;

namespace Game.Social;

/// <summary>Lists the players whose messages are blocked. It changes nothing itself, but reports which player is to be unblocked.</summary>
public sealed class DialogBlockList : DialogCommonScroll<ChatBlockPlayerItem>
{
    const float Width = 960, Height = 900, Side = 44, ListTop = 104;

    Node noBlockText = null!;
    Action<BlockPlayerData>? unblockCallback;

    /// <summary>
    /// Read anew at each use, so the count and the rows come from the current list and not from one
    /// stored when the dialog was built.
    /// </summary>
    static List<BlockPlayerData> Blocked => LocalData.BlockPlayerList;

    protected override float CellHeight => 176;

    protected override void Build()
    {
        base.Build();
        var panel = AddPanel(Height, Width);
        panel.HasClose = true;
        panel.Title = Localize("Label_chat_blocked");
        AddScroller(Side, ListTop, Width - 2 * Side - Look.Gap, Height - ListTop - Side);
        Scroller.Padding = 8;
        noBlockText = Root.AddEmptyNotice(Width / 2, Height / 2 + 30, Symbols.Chat, Localize("Label_chat_nobody_blocked"));
    }

    public void Set(Action<BlockPlayerData> callback)
    {
        unblockCallback = callback;
        noBlockText.Active = Blocked.Count == 0;
        ReloadData();
    }

    protected override int GetNumberOfCells() => Blocked.Count;

    protected override void FillCell(ChatBlockPlayerItem cell, int dataIndex)
    {
        // The action below captures the player and not the index, so it reports the player that
        // the cell was filled with, even if the list has changed since.
        var player = Blocked[dataIndex];
        cell.Set(player, () =>
        {
            // Closes first, because nothing here reloads the rows after the callback has changed
            // the list.
            CloseDialog();
            unblockCallback?.Invoke(player);
        });
    }
}

/// <summary>
/// A row with a player's picture, name and id, and a button that runs the action from the latest
/// Set.
/// </summary>
public sealed class ChatBlockPlayerItem : ListCell
{
    const float ButtonWidth = 254, TextLeft = 180;

    FaceIcon icon = null!;
    Label nameText = null!, idText = null!;
    Action? onUnblock;

    protected override void Build()
    {
        // The texts get the width that is left between the icon and the button, less one gap, so
        // they follow the width of the cell.
        float buttonLeft = Node.Size.X - ButtonWidth - 24, room = buttonLeft - TextLeft - Look.Gap;
        Node.AddSketch(new Row());
        icon = Node.Add("Icon").At(90, 86, 132, 132).Add<FaceIcon>();
        nameText = Node.Add("Name").FromTop(TextLeft, 32, room, 60).AddPlainLabel(Styles.Large.Left());
        idText = Node.Add("Id").FromTop(TextLeft, 94, room, 40).AddLabel(Styles.SoftSmall.Left());
        // The handler is added once and looks up onUnblock at the press, so filling the cell again
        // replaces the action without adding a second handler.
        Node.Add("ButtonUnblock").FromTop(buttonLeft, 34, ButtonWidth, GelButton.Medium).AddButton(Role.Secondary, Localize("Label_chat_unblock"))
            .OnClickExt(() => onUnblock?.Invoke(), UiSound.Select);
    }

    public void Set(BlockPlayerData player, Action onUnblock)
    {
        this.onUnblock = onUnblock;
        icon.Setup(player.IconId);
        nameText.Text = PlayerNames.Shown(player.Name);
        idText.Text = $"ID:{player.ZOVId}";
    }
}
