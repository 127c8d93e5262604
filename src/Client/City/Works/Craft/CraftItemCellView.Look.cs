/*
 * Builds a recipe's row and arranges it for its state: locked, blocked by another recipe, ready,
 * or running. RefreshCellView calls ShowState at every refresh, and a row can change from any
 * state to any other, so ShowState sets each property both ways instead of relying on what was
 * there before.
 */
namespace Game.City;

partial class CraftItemCellView
{
    public const float Height = 256;

    /// <summary>
    /// The text ends at 650, which leaves 18 before the button. The button ends at 912.
    /// </summary>
    const float TextLeft = 214, TextWidth = 436, ButtonLeft = 668, ButtonWidth = 244;

    Sketch ground = null!;
    ItemIcon icon = null!;
    Node padlock = null!, state = null!;
    Label title = null!, description = null!, unlockCondition = null!, progressNum = null!;
    InfoButton infoButton = null!;
    GelButton craftButton = null!;
    Gauge progress = null!;
    AmountSlider amount = null!;

    protected override void Build()
    {
        ground = Node.AddSketch();
        icon = Node.Add("Icon").At(106, Height / 2, 168, 168).Add<ItemIcon>();
        padlock = Node.Add("Lock").At(106, Height / 2, 104, 104);
        padlock.AddSketch(Symbols.Padlock);
        title = Node.Add("Name").AddLabel(Styles.Large.Left());
        description = Node.Add("Description").FromTop(TextLeft, 92, TextWidth, 130).AddLabel(Styles.Body.Left() with { LineHeight = 1.25f });
        description.Wraps = true;
        unlockCondition = Node.Add("Condition").FromTop(TextLeft, 98, 690, 110).AddLabel(Styles.Body.Left());
        infoButton = Node.Add("ButtonInfo").Add<InfoButton>();
        craftButton = Node.Add("ButtonCraft").Add<GelButton>();

        // Everything that only a running row shows hangs under this node, so one switch hides it.
        // Positions inside count from TextLeft: the gauge at 2 is at 216 in the row.
        state = Node.Add("State").FromTop(TextLeft, 0, 706, Height);
        progress = state.Add("Progress").FromTop(2, 66, TextWidth - 10, 34).Add<Gauge>();
        progressNum = state.Add("Num").FromTop(0, 106, TextWidth, 44).AddLabel(Styles.Body.Left());
        amount = state.Add("Amount").FromTop(-8, 154, 706, AmountSlider.Height).Add<AmountSlider>();
        // The slider counts pieces, and its value is cut to an int on release.
        amount.Slider.WholeSteps = true;
    }

    /// <param name="isMine">Whether the building's task is for this recipe.</param>
    /// <param name="isBlocked">Whether the building's task is for another recipe.</param>
    /// <param name="condition">The condition that has to be met first, if any.</param>
    void ShowState(bool isMine, bool isRunning, bool isBlocked, string? condition)
    {
        bool isLocked = condition is not null;
        // RefreshCellView passes no condition for the recipe of the current task, so that row is
        // neither locked nor blocked.
        ground.Drawing = isLocked || isBlocked ? new LockedRow() : new Row(isMine);
        icon.Node.Grey = isLocked ? 1 : 0;
        padlock.Active = isLocked;
        state.Active = isRunning;
        // In a running row the title spans 6 to 62, just above the gauge at 66. Otherwise it ends
        // at 92, where the description starts.
        title.Node.FromTop(TextLeft, isRunning ? 6 : 36, TextWidth, 56);
        description.Node.Active = !isRunning && !isLocked;
        unlockCondition.Text = condition ?? "";
        infoButton.Node.Active = cellData.IsForge && !isLocked;
        craftButton.Node.Active = !isLocked;
        // A blocked recipe keeps its button but can't be started, while a locked one has no button
        // at all.
        craftButton.Interactable = !isBlocked;
        craftButton.Role = isMine ? Role.Primary : Role.Secondary;
        // This reads whether the info button is active, so that has to be set first. The info
        // button reaches down to 104, and the craft button then starts at 128; without it, the
        // craft button moves up to 76.
        craftButton.Node.FromTop(ButtonLeft, isRunning ? 24 : infoButton.Node.Active ? 128 : 76, ButtonWidth, GelButton.Medium);

        // The slider fills the lower half of a running row, so the button for the possible results moves to the picture's corner.
        if (isRunning) infoButton.Node.At(52, 52, InfoButton.OnCorner, InfoButton.OnCorner);
        else infoButton.Node.At(868, 62, 84, 84);
    }

    /// <summary>
    /// The number is cut to an int just as on release, so the player sees the amount that will be
    /// requested.
    /// </summary>
    void ShowBubble(bool isShown) => amount.FormatValue = isShown ? static value => $"{(int)value}" : null;
}
