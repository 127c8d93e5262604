/*
 * Slides a grid of stickers up from the lower edge of the canvas and hands the chosen one to its
 * owner. Open fills the list and starts the slide; a press on a cell calls OnChosen and then
 * Close, which runs the same slide back to 0. ShownHeight is the state they share: Place writes it
 * together with the node's position, and OnPanelMove then tells the owner to read it again.
 */
using Game.Master.Shop;

namespace Game.Social;

/// <summary>The panel with stickers that slides up over the chat's input.</summary>
public sealed class ChatStampSelectionUI : Component
{
    public const float Height = 648;

    const float MoveTime = .1f, ListLeft = 28, ListWidth = 882, CellHeight = 280;
    const int Columns = 3;

    ListView list = null!;
    Routine? slide;

    public Action<StampShopRecord>? OnChosen { get; set; }

    /// <summary>Called at every step of the slide.</summary>
    public Action? OnPanelMove { get; set; }

    /// <summary>The height of the part that is already visible.</summary>
    public float ShownHeight { get; private set; }

    protected override void Build()
    {
        Place(0);
        Node.Add<TouchArea>();
        Node.Add("Ground").FromTop(0, 0, Canvas.Width, Height).AddBackdrop(new Foot());
        list = Node.Add("List").FromTop(ListLeft, 30, ListWidth, Height - 30).Add<ListView>();
        list.Spacing = Look.Gap;
        list.Padding = new(8, 10, 8, Look.Space);
        var scrollBar = Node.Add("ScrollBar").FromTop(918, 48, ScrollBar.Width, 560).Add<ScrollBar>();
        scrollBar.View = list;
        scrollBar.IsLight = true;
        Node.Add("ButtonClose").At(996, 90).Add<CloseButton>().OnClickExt(Close, UiSound.Cancel);
        Node.Active = false;
    }

    public void Open()
    {
        Node.Active = true;
        // The list asks for its cells by index, so the records go into an array that the callback
        // below holds on to.
        StampShopRecord[] stamps = [.. Player.Tables.Shop.StampShop.Records.Values];
        list.Show<ChatStampUI>(stamps.Length, CellHeight, (cell, i) => cell.Set(this, stamps[i]), Columns);
        SlideTo(Height);
    }

    public void Close() => SlideTo(0);

    void SlideTo(float end)
    {
        // Two routines must not move the panel at once. The new slide starts from the current
        // ShownHeight, so a panel closed at 300 goes from 300 to 0, again in MoveTime.
        slide?.Stop();
        slide = StartRoutine(Slide());

        IEnumerator<Wait> Slide()
        {
            var (from, began) = (ShownHeight, Host.RealTime.Now);
            for (float share = 0; share < 1;)
            {
                yield return Wait.Frame;
                // The cap makes a late frame end exactly at the target: after 0.05 s the share is
                // 0.5, and after 0.13 s it is 1, which also ends the loop.
                share = Math.Min(1, (float)(Host.RealTime.Now - began).TotalSeconds / MoveTime);
                Place(float.Lerp(from, end, share));
                OnPanelMove?.Invoke();
            }
            // Comes after the last step, so that a closing panel stays visible until it has left
            // the canvas.
            Node.Active = end > 0;
        }
    }

    /// <summary>
    /// Only the top edge moves, while the node keeps its full Height: at 0 it lies just below the
    /// canvas, at 648 it stands on the lower edge.
    /// </summary>
    void Place(float shownHeight)
    {
        ShownHeight = shownHeight;
        Node.FromTop(0, Canvas.Height - shownHeight, Canvas.Width, Height);
    }

    /// <summary>A sticker to choose.</summary>
    sealed class ChatStampUI : ListCell
    {
        const float Side = 268;

        ChatStampSelectionUI panel = null!;
        StampShopRecord record = null!;
        StampView view = null!;

        protected override void Build()
        {
            Node.AddSketch(new Gel(Look.Paper, 34));
            view = Node.Add("Stamp").At(Node.Size.X / 2, Node.Size.Y / 2 - 6, Side, Side).Add<StampView>();
            Node.Add<PressArea>().OnClickExt(Choose, UiSound.Select);
        }

        public void Set(ChatStampSelectionUI panel, StampShopRecord record)
        {
            this.panel = panel;
            this.record = record;
            Node.Name = $"Stamp{record.Id}";
            view.Show(record);
        }

        void Choose()
        {
            panel.OnChosen?.Invoke(record);
            panel.Close();
        }
    }
}
