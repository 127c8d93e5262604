using Game.Item;

namespace Game.City;

/// <summary>A material that something takes, with the count needed over the count owned. A tap on its picture tells where to find more.</summary>
public sealed class CraftMaterial : Component
{
    AssetSlot<Sprite> picture = null!;
    Material material = null!;
    DialogManager? dialogManager;
    int materialId;

    protected override void Build()
    {
        picture = Node.Add<AssetSlot<Sprite>>();
        material = Node.Add<Material>();
    }

    protected override void OnCreated() => material.Press.OnClickExt(ShowDetail, UiSound.Select);

    /// <param name="num">What the player owns.</param>
    public void Set(int id, int num, int requiredNum, DialogManager? dialogManager)
    {
        materialId = id;
        this.dialogManager = dialogManager;
        int rarity = ItemUtility.GetItemRarity(Player, ObjType.Material, id);
        picture.Load(AssetAddress.Icon(new() { Type = ObjType.Material, Id = id }, Player.Tables.Core), sprite =>
            material.Show(sprite, rarity, CommonFunc.ConvertNumber(requiredNum), CommonFunc.ConvertNumber(num), num >= requiredNum));
    }

    void ShowDetail()
    {
        if (dialogManager is not null) ItemInfoUI.ShowItemDetail(dialogManager, ObjType.Material, materialId);
    }
}
