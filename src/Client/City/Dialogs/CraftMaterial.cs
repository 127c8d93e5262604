using Game.Item;

namespace Game.City;

/// <summary>A material that something costs, with the number needed and the number owned. A tap on the picture shows where to find more.</summary>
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

    /// <param name="num">The number that the player owns.</param>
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
