/*
 * Builds the equipment dialog and draws its state, while the other half of the class decides what
 * is shown. Build runs once and makes the controls that Init connects. Set then calls ShowLock,
 * ShowWords and ShowValues, and a switch between the two levels calls ShowValues alone, since name
 * and description don't depend on the level.
 */
using Game.UI;

namespace Game.Equip;

partial class DialogEquipDetail
{
    const float Height = 1220, Edge = 74, IconMiddle = 216, ValuesLeft = 396, ValuesWidth = 430, SwitchMiddle = 552;
    const float WellWidth = DialogPanel.Width - 2 * Edge, WellHeight = 330;

    DialogPanel panel = null!;
    /// <summary>
    /// Holds everything but the panel with its title and close buttons, so a piece without a record
    /// can be hidden and the dialog still closed.
    /// </summary>
    Node content = null!;
    EquipInfoUI equipInfo = null!;
    EquipStatusUI equipStatusUI = null!;
    Label levelText = null!, equipStatusDisplayText = null!;
    IconButton lockIconBtn = null!, switchBtn = null!;
    Node locked = null!;
    ScrollView descScrollRect = null!;
    GelButton closeBtn = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddPanel(Height);
        panel.HasClose = true;
        content = Root.Add("Content").FromTop(0, 0, DialogPanel.Width, Height);
        equipInfo = content.Add("Gear").At(IconMiddle, 260, 290, 290).Add<EquipInfoUI>();
        // The icon's own level is turned off because levelText shows it together with the highest
        // one.
        equipInfo.HasLevel = false;
        levelText = content.Add("Level").At(IconMiddle, 452, 300, 64).AddLabel(Styles.Title);
        lockIconBtn = IconButton.Make(content, "ButtonLock", Role.Tool, Symbols.Padlock);
        lockIconBtn.Node.At(IconMiddle, SwitchMiddle, 104, 104);
        locked = lockIconBtn.Node.Add("on").At(96, 12, 44, 44);
        locked.AddSketch(new Done());
        equipStatusUI = content.Add("Values").FromTop(ValuesLeft, 130, ValuesWidth, 330).Add<EquipStatusUI>();

        // The tray is centred on SwitchMiddle: 552 - 46 = 506, with a height of 92.
        var tray = content.Add("Mode").FromTop(ValuesLeft, SwitchMiddle - 46, ValuesWidth, 92);
        tray.AddSketch(new Tray(46));
        equipStatusDisplayText = tray.Add("Label").FromTop(24, 0, 286, 92).AddLabel(Styles.Body);
        switchBtn = IconButton.Make(content, "ButtonSwitch", Role.Secondary, Signs.Swap);
        // At takes the middle, so 396 + 430 - 52 = 774 puts the button's right edge at 826, flush
        // with the tray.
        switchBtn.Node.At(ValuesLeft + ValuesWidth - 52, SwitchMiddle, 104, 104);

        var well = content.Add("Description").FromTop(Edge, 650, WellWidth, WellHeight);
        well.AddSketch(new Well());
        // The text ends 52 before the well's right edge, which leaves room for the scroll bar that
        // starts 32 before it.
        descScrollRect = well.Add("Text").FromTop(36, 28, WellWidth - 88, WellHeight - 44).Add<ScrollView>();
        well.Add("ScrollBar").FromTop(WellWidth - 32, 28, ScrollBar.Width, WellHeight - 56).Add<ScrollBar>().View = descScrollRect;
        closeBtn = panel.AddButton("ButtonClose", Role.Secondary, Localize("Label_close"));
    }

    void ShowWords(EquipmentTableRecord kind)
    {
        panel.Title = Localize(kind.NameId);
        UiCommonFunc.CreateScrollRectMessage(Localize(kind.DescId), descScrollRect, Styles.Large.Left(), WellHeight);
    }

    /// <summary>
    /// Receives a copy of the piece whose level is already set for the mode. A piece at level 12 of
    /// 40 is passed as 12 or as 40, with maxLevel 40 both times.
    /// </summary>
    void ShowValues(EquipmentData shown, int maxLevel)
    {
        equipInfo.Set(shown);
        levelText.Text = CharaTexts.Level(shown.Level, maxLevel);
        equipStatusUI.InitEquipStatus(shown);
        bool isMaxLevel = displayMode == EquipStatusDisplayMode.MaxLevel;
        // The label names the level on show, not the one the button leads to.
        equipStatusDisplayText.Text = Localize(isMaxLevel ? Words.AtHighestLevel : Words.AtThisLevel);
    }

    /// <summary>
    /// Changes just the look. The choice is kept in isLock and sent when the dialog closes.
    /// </summary>
    void ShowLock(bool isOn)
    {
        locked.Active = isOn;
        lockIconBtn.Role = isOn ? Role.Primary : Role.Tool;
    }
}
