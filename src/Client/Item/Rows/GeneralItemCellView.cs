/*
 * Binds a reusable list row to one offer at a time: Set stores the data and draws it, and Follow
 * keeps it current through RefreshCellView. Drawing branches on UseType, into a quick row priced
 * by quickGemUpdate or an item row with a use button or a price. Clicks go back to the request
 * methods of the data, and a purchase with gems passes through the confirmation first. Set must
 * run before a click, because the handlers take cellData as present.
 */
namespace Game.Item;

/// <summary>Shows a <see cref="GeneralItemCellData"/> in a list, and sends its requests. It updates its amount and stock by itself.</summary>
public sealed class GeneralItemCellView : ListCell
{
    public const float Height = ItemRow.Height;

    AssetSlot<Sprite> picture = null!;
    ItemRow row = null!;
    /// <summary>
    /// Null until the first Set; RefreshCellView then draws nothing.
    /// </summary>
    GeneralItemCellData? cellData;
    DialogManager dialogManager = null!;
    /// <summary>
    /// Only quick rows call it, and for them it must not be null.
    /// </summary>
    Func<int>? quickGemUpdate;

    protected override void Build()
    {
        picture = Node.Add<AssetSlot<Sprite>>();
        row = Node.Add<ItemRow>();
    }

    protected override void OnCreated()
    {
        row.Button.OnClickExt(OnButtonClick, UiSound.Select);
        row.CountButton.OnClickExt(OnButtonItemCountClick, UiSound.Select);
        this.Follow(RefreshCellView);
    }

    /// <param name="quickGemUpdate">Returns the current price for finishing at once.</param>
    public void Set(GeneralItemCellData cellData, DialogManager dialogManager, Func<int>? quickGemUpdate = null)
    {
        this.cellData = cellData;
        this.dialogManager = dialogManager;
        this.quickGemUpdate = quickGemUpdate;
        bool isQuick = cellData.UseType == ItemUseType.Quick;
        row.Marked = isQuick;
        // Removes a count that the previous offer may have left. ShowItem renews any count that
        // isn't empty, so a leftover would carry over to the new offer.
        row.Count = "";
        row.Button.Node.Name = cellData.UseType == ItemUseType.Item ? "ButtonUse" : isQuick ? "ButtonQuick" : "ButtonGem";
        RefreshCellView();
        if (isQuick) this.EverySecond(UpdateQuickGem);
    }

    public void IgnoreHastyClicks() => row.Button.IgnoreHastyClicks(seconds: 2);

    public override void RefreshCellView()
    {
        if (cellData is null) return;
        if (cellData.UseType == ItemUseType.Quick) ShowQuick();
        else if (cellData.Record is { } item) ShowItem(cellData, item);
    }

    void ShowQuick()
    {
        picture.Clear();
        row.Icon.Show(Symbols.Gem, ItemInfoUI.GemFrame);
        row.Show(Localize(Words.FinishNow), Localize(Words.FinishNowInfo));
        ShowPrice(quickGemUpdate!(), GeneralItemCellData.NoLimit);
    }

    void UpdateQuickGem() => row.Button.Text = $"{quickGemUpdate!()}";

    void ShowItem(GeneralItemCellData data, GeneralRecord item)
    {
        bool isOwned = data.UseType == ItemUseType.Item;
        string count = isOwned ? CommonFunc.ConvertNumber(data.OwnedNum) : "";
        picture.Load(AssetAddress.Icon(item), sprite => row.Icon.Show(sprite, item.Rarity, count, strength: ItemInfoUI.GetStrength(item)));
        row.Show(Localize(item.NameId), Localize(item.InfoTextId));
        // A visible count is worked out again, because the owned amount may have changed. An empty
        // one stays empty, so a refresh never brings up the second button by itself.
        if (row.Count != "") ShowCount(data);
        if (isOwned) ShowUse(data.OwnedNum > 0);
        else if (data.UseType == ItemUseType.Gem) ShowPrice(data.GetCost(), data.GetStock());
        else ShowPrice(0, GeneralItemCellData.NoLimit);
    }

    void ShowUse(bool isLeft)
    {
        row.Stock = "";
        // The view may have shown a price before, and ShowPrice can hide or block the button, so
        // both states are set back.
        row.Button.Node.Active = row.Button.Interactable = true;
        row.Button.Role = isLeft ? Role.Primary : Role.Disabled;
        row.Button.Symbol = null;
        row.Button.Text = Localize("Label_use");
    }

    /// <summary>Shows the price. Without one, there is no button.</summary>
    void ShowPrice(int price, int stock)
    {
        // A stock of -1 means no limit and shows no text, 0 marks the row as sold out and blocks
        // the button, and 3 shows that three are left.
        row.Stock = stock == GeneralItemCellData.NoLimit ? "" : ItemTexts.Stock(stock);
        row.Button.Node.Active = price > 0;
        row.IsSoldOut = stock == 0;
        row.Button.Interactable = stock != 0;
        row.Button.Role = Role.Secondary;
        row.Button.Symbol = Symbols.Gem;
        row.Button.Text = $"{price}";
    }

    /// <summary>Sends the row's request. The row is kept in a variable, because this view may show another row when the reply arrives.</summary>
    void OnButtonClick()
    {
        var data = cellData!;
        IGeneralItemRequest request = data;
        switch (data.UseType)
        {
            case ItemUseType.Gem: data.UseGemConfirm(dialogManager, () => request.RequestGem(dialogManager)); break;
            case ItemUseType.Auto: request.RequestAuto(dialogManager); break;
            case ItemUseType.Quick: request.RequestQuick(dialogManager); break;
            default: request.RequestItem(dialogManager, 1); break;
        }
    }

    /// <summary>Uses one item, and then adds a second button, which uses as many as possible without wasting any.</summary>
    public void UseItemAndShowCountButton()
    {
        var data = cellData!;
        data.RequestItem(dialogManager, 1, () =>
        {
            // By the time of the reply the list may have destroyed this view or given it another
            // offer, where the count would be wrong.
            if (!IsDestroyed && cellData == data) ShowCount(data);
        });
    }

    /// <summary>
    /// With 5 owned and 3 useful the text is "x3", and with no limit it is "x5". With none owned
    /// the count is 0 and the text is empty.
    /// </summary>
    void ShowCount(GeneralItemCellData data) => row.Count = data.GetUsableItemCount() is { Count: > 0 } usable ? $"x{usable.Count}" : "";

    void OnButtonItemCountClick()
    {
        // Emptied before the request, so that refreshes after it don't renew the count. The number
        // to use is worked out afresh from the data, not read from the text.
        row.Count = "";
        cellData!.RequestItem(dialogManager, cellData.GetUsableItemCount().Count);
    }
}
