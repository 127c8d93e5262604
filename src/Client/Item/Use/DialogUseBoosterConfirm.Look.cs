/*
 * Lays out the running boost on the left and its replacement on the right, with a turned pointer
 * between them. Build creates the nodes and fills the fields that the other half of the class uses
 * in Init and Set, so it must run before both. Each side is an ItemUiInfo: Show sets its icon and
 * texts, while ShowTime sets the time alone, so that a countdown can repeat it.
 */
namespace Game.Item;

partial class DialogUseBoosterConfirm
{
    ItemUiInfo beforeItem = null!, afterItem = null!;
    GelButton useBtn = null!, closeBtn2 = null!;

    protected override void Build()
    {
        base.Build();
        var panel = AddPanel(920);
        panel.Title = Localize("Label_boost_change");
        panel.HasClose = true;
        beforeItem = AddSide("Before", 56, isMarked: false);
        afterItem = AddSide("After", 466, isMarked: true);
        var arrow = Root.Add("Arrow").At(DialogPanel.Width / 2 + 50, 214);
        arrow.Add<Pointer>();
        arrow.Scale = new(.62f);
        arrow.Turn = 90;
        closeBtn2 = panel.AddButton("ButtonClose", Role.Secondary, Localize("Label_close"));
        useBtn = panel.AddButton("ButtonUse", Role.Primary, Localize("Label_use"));
    }

    /// <summary>
    /// Both sides are 378 wide, so the left one spans 56 to 434 and the right one starts at 466,
    /// which leaves a gap of 32.
    /// </summary>
    ItemUiInfo AddSide(string name, float left, bool isMarked)
    {
        var side = Root.Add(name).FromTop(left, 90, ItemUiInfo.Width, 590);
        side.AddSketch(new Row(isMarked));
        return side.Add<ItemUiInfo>();
    }

    sealed class ItemUiInfo : Component
    {
        public const float Width = 378;

        ItemInfoUI itemInfo = null!;
        Label itemNameText = null!, itemDescText = null!, timeText = null!;

        protected override void Build()
        {
            itemInfo = Node.Add("Item").At(Width / 2, 128, 176, 176).Add<ItemInfoUI>();
            itemNameText = Node.Add("Name").At(Width / 2, 264, Width - 28, 56).AddLabel(Styles.Body);
            itemDescText = Node.Add("Description").At(Width / 2, 380, Width - 48, 160).AddLabel(Styles.SoftSmall);
            itemDescText.Wraps = true;
            var tray = Node.Add("Tray").At(Width / 2, 522, Width - 36, 84);
            tray.AddSketch(new Tray());
            timeText = tray.Add("Time").FromTop(8, 0, tray.Size.X - 16, tray.Size.Y).AddLabel(Styles.Body);
        }

        public void Show(int itemId)
        {
            itemInfo.Set(ObjType.GeneralItem, itemId);
            itemNameText.Text = ItemTexts.Name(ObjType.GeneralItem, itemId);
            itemDescText.Text = ItemTexts.Desc(ObjType.GeneralItem, itemId);
        }

        /// <summary>
        /// The text gets each part of the time separately, and Hours stays below 24: a boost of 26
        /// hours is passed as 1 day and 2 hours.
        /// </summary>
        public void ShowTime(string formatId, TimeSpan time) => timeText.Text = Localize(formatId, time.Days, time.Hours, time.Minutes, time.Seconds);
    }
}
