/*
 * Builds the question in one call of Set: icon and text first, then the gem balances or the price
 * and owned amount of an item. The heights are chained, since each block starts at the lower edge
 * of the one above, and EndAt fits the panel to the last. OK runs the stored callback before
 * closing, while the other buttons only close.
 */
namespace Game.Item;

/// <summary>Asks before the player pays for a summoning, with gems or with an item.</summary>
public sealed class DialogUseGemConfirm2 : DialogGemQuestion
{
    const float NoteHeight = 52;

    Action? yesCallback;

    /// <param name="objType">Paid gems if only those can be used, free gems if both kinds can, or the kind of the item.</param>
    public void Set(ObjType objType, int itemId, int itemNum, Action? yesCallback)
    {
        this.yesCallback = yesCallback;
        string name = ItemTexts.Name(objType, itemId);
        var infoIcon = Root.Add("Icon").At(Middle, 108, 135, 135).AddSketch();
        float top = AddInfo(Localize(Words.SummonQuestion, name, itemNum, Localize(Words.Summon)), Styles.Title, 182);
        if (objType is ObjType.FreeGem or ObjType.PaidGem)
        {
            infoIcon.Drawing = Symbols.Gem;
            // FreeGem lists both balances and adds the warning below them. PaidGem lists one
            // balance and ends there.
            top = AddGems(top, itemNum, Grouped, countsFreeGems: objType == ObjType.FreeGem);
            EndAt(objType == ObjType.FreeGem ? AddWarning(top + Look.Gap) : top);
            return;
        }
        var cost = Balance.Add(Root, "Cost", top, isStrong: true);
        var owned = Balance.Add(Root, "Owned", top + PriceStep);
        // Both rows get their content only once the picture has loaded, so the owned amount is
        // read at that moment.
        Node.Add<AssetSlot<Sprite>>().Load(AssetAddress.Icon(new() { Type = objType, Id = itemId }, Player.Tables.Core), sprite =>
        {
            infoIcon.Drawing = (Symbol?)sprite;
            cost.Show(Localize("Label_shop_item_price"), sprite, Grouped(itemNum));
            owned.Show(Localize("Label_shop_owned", name), sprite, Grouped(Player.GetNum(objType, itemId)));
        });
        // The height doesn't depend on the picture, so it is set without waiting: 104 + 68 = 172
        // below the text.
        EndAt(top + PriceStep + BalanceStep);
    }

    float AddWarning(float top)
    {
        Root.Add("Warning").FromTop(DialogPanel.Inset, top, Room, NoteHeight)
            .AddLabel(Styles.Body with { Color = Look.Warning }, Localize("Label_summon_gems_order"));
        return top + NoteHeight;
    }

    protected override void OnOkBtnClicked()
    {
        yesCallback?.Invoke();
        CloseDialog();
    }
}
