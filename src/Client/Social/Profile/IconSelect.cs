/*
 * Slides in a panel of the player's heroes and sets the chosen one as the picture. Show stores the
 * callbacks and starts the slide; a press on a face opens the shared IconFocus, and its button
 * calls SetIcon. After the reply, SetIcon reports the new picture and rebuilds the list. Hide
 * slides the panel out and deactivates it, so the same panel can be shown again.
 */
namespace Game.Social;

/// <summary>The panel on which players choose one of their heroes as their picture. It stays open after a choice.</summary>
public sealed class IconSelect : Component
{
    const float Left = 24, Top = 640, Width = 1032, Height = 1254, ListTop = 104, Side = 60, RowHeight = 212;
    const float SlideTime = .3f, SlideWay = 100;
    const int Columns = 4;

    ListView scroller = null!;
    IconFocus iconFocus = null!;
    Vector2 restingPlace;
    Action<long>? onSetIcon;
    Action? onClose;

    /// <summary>
    /// Where the slide in begins and the slide out ends, 100 below the resting place.
    /// </summary>
    Vector2 LowerPlace => restingPlace - new Vector2(0, SlideWay);

    protected override void Build()
    {
        // Remembered because Show and Hide move the node away from it.
        restingPlace = Node.FromTop(Left, Top, Width, Height).Position;
        Node.Add<TouchArea>();
        var panel = Node.Add<DialogPanel>();
        panel.HasClose = true;
        panel.Title = Localize("Label_profile_picture");
        panel.Close.OnClickExt(Hide, UiSound.Cancel);
        scroller = Node.Add("List").FromTop(Side, ListTop, Width - 2 * Side, Height - ListTop - 30).Add<ListView>();
        Node.Add("ScrollBar").FromTop(Width - Side + 4, ListTop + 12, ScrollBar.Width, Height - ListTop - 72).Add<ScrollBar>().View = scroller;
        iconFocus = Node.Add("Focus").Add<IconFocus>();
        iconFocus.OnClickSet = SetIcon;
        Node.Active = false;
    }

    /// <param name="onSetIcon">Receives the new picture once the server has accepted it.</param>
    public void Show(Action<long> onSetIcon, Action onClose)
    {
        this.onSetIcon = onSetIcon;
        this.onClose = onClose;
        // Hide switches off both, so both have to be set again.
        Node.Active = Node.Interactable = true;
        UpdateList();
        Node.Alpha = 0;
        Node.Position = LowerPlace;
        Node.DoFade(1, SlideTime);
        Node.DoMove(restingPlace, SlideTime);
    }

    void Hide()
    {
        // Presses are blocked at once, but the node stays active until the fade ends, or the slide
        // would not be seen. onClose does not wait for the animation.
        Node.Interactable = false;
        Node.DoMove(LowerPlace, SlideTime);
        Node.DoFade(0, SlideTime).OnComplete(() => Node.Active = false);
        onClose?.Invoke();
    }

    /// <summary>Updates the list. The current picture comes first.</summary>
    void UpdateList()
    {
        int current = FaceIcon.DefaultIcon;
        // The current picture is filtered out of the rest so that it appears once: with 3 as
        // current and heroes 1, 3 and 5, the order is 3, 1, 5.
        int[] data = [current, .. Player.CharaComp.CharaList.Select(hero => hero.MasterId).Where(id => id != current)];
        scroller.Show<FaceIconCellView>(data.Length, RowHeight, (cell, i) => cell.Setup(data[i], iconFocus.Setup), Columns);
    }

    void SetIcon(int id)
    {
        var cmd = new SetIconCmd { CharaMasterId = id };
        // A choice that fails the local check ends here, without a request or a message.
        if (!cmd.Check(Player).IsSuccess) return;
        cmd.Request(Node.FindAbove<MenuUIBase>()!.DlgMgr, reply =>
        {
            // The panel can be destroyed while the request is under way.
            if (IsDestroyed) return;
            onSetIcon?.Invoke(reply.Icon);
            // Rebuilt because the current picture, which leads the list, has changed.
            UpdateList();
        });
    }

    sealed class FaceIconCellView : ListCell
    {
        FaceIcon icon = null!;
        Action<FaceIcon>? onClick;

        protected override void Build()
        {
            icon = Node.Add("Face").At(Node.Size.X / 2, Node.Size.Y / 2, 186, 186).Add<FaceIcon>();
            // Registered once. It reads onClick at the press, so Setup can replace the handler
            // when the cell gets another face.
            icon.SetCallback(() => onClick?.Invoke(icon), UiSound.Select);
        }

        public void Setup(int id, Action<FaceIcon> onClick)
        {
            this.onClick = onClick;
            icon.Node.Name = $"Face{id}";
            icon.Setup(id, checkUsed: true);
        }
    }
}
