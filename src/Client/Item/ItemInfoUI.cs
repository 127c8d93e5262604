using Game.Character;
using Game.Equip;

namespace Game.Item;

/// <summary>Anything that a player can win, own or pay with: its picture in the frame of its kind, and the amount.</summary>
public sealed class ItemInfoUI : Component
{
    /// <summary>The rarity of the frame for gems and resources, which have none of their own.</summary>
    public const int GemFrame = 3;
    const int ResourceFrame = 2;

    AssetSlot<Sprite> picture = null!;
    ThingIcon? icon;

    public ObjType Type { get; private set; }
    public int Id { get; private set; }
    public bool HasStars { get; set; } = true;
    public bool HasStrength { get; set; } = true;

    protected override void Build() => picture = Node.Add<AssetSlot<Sprite>>();

    protected override void Arrange() => icon?.Node.FromTop(0, 0, Node.Size.X, Node.Size.Y);

    /// <summary>Makes it a button. A new callback replaces the previous one.</summary>
    public void SetCallback(Action<ObjType, int> onIconClicked, string clipName = "") =>
        IconPressArea.On(Node).SetCallbacks(() => onIconClicked(Type, Id), clipName: clipName);

    /// <param name="num">Null hides the amount.</param>
    public void Set(ObjType type, int id, int? num = null, bool isNew = false)
    {
        Type = type;
        Id = id;
        var tables = Player.Tables.Core;
        string count = num is { } shown ? CommonFunc.ConvertNumber(shown) : "";
        if (ResourceSymbols.Of(type) is { } symbol)
        {
            picture.Clear();
            Use<ItemIcon>().Show(symbol, type is ObjType.FreeGem or ObjType.PaidGem ? GemFrame : ResourceFrame, count, isNew: isNew);
            return;
        }
        int rarity = ItemUtility.GetItemRarity(Player, type, id);
        string strength = HasStrength && type == ObjType.GeneralItem && tables.General.Find(id) is { } item ? GetStrength(item) : "";
        var gear = type == ObjType.Equipment ? tables.EquipmentTable.Find(id) : null;
        picture.Load(AssetAddress.Icon(new() { Type = type, Id = id }, tables), sprite =>
        {
            if (type == ObjType.Chara) Use<ShardIcon>().Show(sprite, count, isNew, tables.CharacterTable.Find(id)?.Attribute ?? 0);
            else if (gear is not null) Use<GearIcon>().Show(sprite, gear.Attribute, rarity, count == "" ? "" : "×" + count, isNew);
            else Use<ItemIcon>().Show(sprite, rarity, count, HasStars ? rarity : 0, isNew, strength);
        });
    }

    /// <summary>Opens the dialog with the details of a thing. Resources have none.</summary>
    /// <param name="withoutNum">Whether to hide the amount of an item.</param>
    /// <param name="itemNum">The amount of an item, or the stars of a hero. If it is below 0, the owned amount or one star is shown.</param>
    public static void ShowItemDetail(DialogManager dlgMgr, ObjType objType, int itemId, bool withoutNum = false, int itemNum = -1)
    {
        switch (objType)
        {
            case ObjType.Material or ObjType.GeneralItem or ObjType.BattleItem:
                dlgMgr.CreateDialog<DialogItemDetail>(dialog =>
                {
                    if (withoutNum) dialog.SetWithoutNum(objType, itemId);
                    else if (itemNum < 0) dialog.Set(objType, itemId);
                    else dialog.Set(objType, itemId, itemNum);
                });
                break;
            case ObjType.Equipment:
                dlgMgr.CreateDialog<DialogEquipDetail>(dialog => dialog.Set(itemId, lv: 1));
                break;
            case ObjType.Chara:
                dlgMgr.CreateDialog<DialogCharaDetail>(dialog => dialog.Set([new ObjData { Type = objType, Id = itemId, Num = itemNum }]));
                break;
        }
    }

    /// <summary>Returns the icon for a kind of thing, and replaces the current one if it is of another kind.</summary>
    T Use<T>() where T : ThingIcon, new()
    {
        if (icon is T same) return same;
        icon?.Node.Destroy();
        var made = Node.Add("Icon").FromTop(0, 0, Node.Size.X, Node.Size.Y).Add<T>();
        made.Node.MoveFirst(); // below everything that the owner has added
        icon = made;
        return made;
    }

    /// <summary>Returns the strength of an item, such as "8h". It is empty for items that exist in only one strength.</summary>
    public static string GetStrength(GeneralRecord item) =>
        item.Type == (int)GeneralItemType.AddResource ? $"{item.EffectParam1}" : item.Length?.Say(id => Localize(id)) ?? "";
}
