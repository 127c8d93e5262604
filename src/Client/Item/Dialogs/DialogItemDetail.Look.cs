/*
 * Lays out the picture, the count, the scrolling description and the close button of the detail
 * dialog. Build only creates them; Init connects the presses, and Set fills in the item.
 */
namespace Game.Item;

partial class DialogItemDetail
{
    /// <summary>The position of the description beside the picture.</summary>
    protected const float TextLeft = 320, TextWidth = 500;

    const float TextTop = 92, BlockHeight = 400;

    ItemInfoUI itemInfo = null!;
    Label numText = null!;
    ScrollView descScrollRect = null!;
    GelButton closeBtn2 = null!;

    protected DialogPanel Panel { get; private set; } = null!;

    /// <summary>
    /// Build reads both heights before Set has stored an item, so an override must not depend on
    /// ObjType or ItemId.
    /// </summary>
    protected virtual float Height => 550;
    protected virtual float TextHeight => 236;

    protected override void Build()
    {
        base.Build();
        Panel = AddPanel(Height);
        Panel.HasClose = true;
        itemInfo = Root.Add("Item").At(180, 180, 176, 176).Add<ItemInfoUI>();
        numText = Root.Add("Count").At(180, 302, 220, 56).AddLabel(Styles.Large);
        descScrollRect = Root.Add("Description").FromTop(TextLeft, TextTop, TextWidth, TextHeight).Add<ScrollView>();
        // Starts at 320 + 500 + 8 = 828, just right of the text, and is as high as the text's
        // view.
        Root.Add("ScrollBar").FromTop(TextLeft + TextWidth + 8, TextTop, ScrollBar.Width, TextHeight).Add<ScrollBar>().View = descScrollRect;
        closeBtn2 = Panel.AddButton("ButtonClose", Role.Secondary, Localize("Label_close"));
    }

    void ShowDescription(string text) => UiCommonFunc.CreateScrollRectMessage(text, descScrollRect, Styles.Large.Left(), BlockHeight);
}
