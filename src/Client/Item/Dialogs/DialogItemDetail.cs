namespace Game.Item;

/// <summary>
/// Shows the details of an item or of a hero's shards. A tap on the picture shows where to get it. The dialogs that use an item are derived from this
/// one.
/// </summary>
public partial class DialogItemDetail : DialogBehaviour
{
    protected ObjType ObjType { get; private set; }
    protected int ItemId { get; private set; }

    protected override void Init()
    {
        closeBtn2.OnClickExt(CloseDialog, UiSound.Cancel);
        itemInfo.SetCallback(OnInfoBtnClicked);
    }

    /// <summary>Shows an item with the number that the player owns.</summary>
    public void Set(ObjType objType, int itemId) => Set(objType, itemId, ItemUtility.GetOwnedNum(Player, objType, itemId));

    public void SetWithoutNum(ObjType objType, int itemId)
    {
        Set(objType, itemId);
        numText.Node.Active = false;
    }

    public virtual void Set(ObjType objType, int itemId, int num)
    {
        ObjType = objType;
        ItemId = itemId;
        Panel.Title = ItemTexts.Name(objType, itemId);
        itemInfo.Set(objType, itemId);
        numText.Text = num < 0 ? "0" : $"×{num}";
        ShowDescription(ItemTexts.Desc(objType, itemId));
    }

    protected int GetItemNum() => Player.ItemComp.GetItemNum(ObjType, ItemId);

    void OnInfoBtnClicked(ObjType objType, int itemId)
    {
        if (ItemTexts.GetInfo(objType, itemId) is { Length: > 0 } where) TipPopup.Instance.Set(itemInfo.Node, where);
        SoundEffects.Play(UiSound.Select);
    }
}
