using Game.Item;

namespace Game.Inventory;

public enum InventoryType { Battle, Equip, Material, General }
public enum BattleItemTabType { Damage = 1, Recovery }
public enum EquipTabType { Fire = 1, Water, Nature, Light, Dark }
public enum MaterialItemTabType { InGredient = 1, Ascnsion, Equip, Piece }

/// <summary>The sub tabs of the materials in the order of their buttons.</summary>
public enum MaterialItemTabOrder { InGredient = 1, Equip, Ascnsion, Piece }

/// <summary>A sub tab of the inventory: all things of one kind whose ids it accepts.</summary>
/// <param name="Name">The name used in the log.</param>
/// <param name="WhereId">The text that is shown if there are none, and says where to find them.</param>
sealed record InventoryShelf(string Name, string NameId, string WhereId, ObjType Kind, Func<int, bool> Accepts, Symbol? Symbol = null)
{
    /// <summary>Returns the ids that it lists, with the highest master id first. Heroes without shards are left out.</summary>
    public List<int> GetIds(PlayerState player)
    {
        var ids = InventoryUtility.GetOwnedIds(player, Kind).Where(Accepts);
        return Kind == ObjType.Equipment
            ? [.. ids.OrderByDescending(id => player.CharaComp.GetEquipment(id)!.MasterId)]
            : [.. ids.Where(id => ItemUtility.GetOwnedNum(player, Kind, id) > 0).OrderDescending()];
    }

    public int GetBadgeNum(PlayerState player, LocalPlayerData local) => GetIds(player).Count(id => InventoryUtility.IsUnseen(player, local, Kind, id));

    /// <summary>Marks everything that it lists as seen.</summary>
    public void Save(PlayerState player, LocalPlayerData local) => InventoryUtility.UpdateItemNumList(player, local, Kind, Accepts);
}

/// <summary>A main tab of the inventory, with its sub tabs in the order of their buttons.</summary>
sealed record InventoryPage(string NameId, params InventoryShelf[] Shelves)
{
    public int[] GetBadgeNums(PlayerState player, LocalPlayerData local) => [.. Shelves.Select(shelf => shelf.GetBadgeNum(player, local))];

    /// <summary>Returns the pages in the order of <see cref="InventoryType"/>.</summary>
    public static InventoryPage[] All(PlayerState player) =>
        [BattlePage(player.Tables.Core), EquipPage(player), MaterialPage(player.Tables.Core), GeneralPage(player.Tables.Core)];

    static InventoryPage BattlePage(CoreTables tables)
    {
        return new("Label_items_battle", Shelf("Label_items_attack", BattleItemTabType.Damage), Shelf("Label_items_healing", BattleItemTabType.Recovery));

        InventoryShelf Shelf(string nameId, BattleItemTabType type) =>
            new($"{type}", nameId, "Label_items_where_battle", ObjType.BattleItem, id => tables.ItemSetting.Find(id)?.Type == (int)type);
    }

    static InventoryPage EquipPage(PlayerState player)
    {
        return new("Label_items_gear", Shelf("Colour_1", EquipTabType.Fire), Shelf("Colour_2", EquipTabType.Water),
            Shelf("Colour_3", EquipTabType.Nature), Shelf("Colour_4", EquipTabType.Light), Shelf("Colour_5", EquipTabType.Dark));

        InventoryShelf Shelf(string nameId, EquipTabType type) => new($"{type}", nameId, "Label_items_where_gear", ObjType.Equipment,
            id => player.Tables.Core.EquipmentTable.Find(player.CharaComp.GetEquipment(id)!.MasterId)?.Attribute == (int)type, new Emblem((int)type));
    }

    static InventoryPage MaterialPage(CoreTables tables)
    {
        return new("Label_items_materials", [.. Enum.GetValues<MaterialItemTabOrder>().Select(tab => tab switch
        {
            MaterialItemTabOrder.InGredient => Shelf("Label_items_crafting", MaterialItemTabType.InGredient),
            MaterialItemTabOrder.Equip => Shelf("Label_items_gear", MaterialItemTabType.Equip),
            MaterialItemTabOrder.Ascnsion => Shelf("Label_items_heroes", MaterialItemTabType.Ascnsion),
            _ => new($"{tab}", "Label_items_shards", "Label_items_where_shards", ObjType.Chara, id => tables.CharacterTable.Find(id) is not null),
        })]);

        InventoryShelf Shelf(string nameId, MaterialItemTabType type) =>
            new($"{type}", nameId, "Label_items_where_materials", ObjType.Material, id => tables.ItemMaterial.Find(id)?.MaterialType == (int)type);
    }

    /// <summary>Returns the page whose sub tabs are in the order of <see cref="GeneralItemTabType"/>.</summary>
    public static InventoryPage GeneralPage(CoreTables tables)
    {
        return new("Label_items_useful",
            Shelf("Label_shop_resources", GeneralItemTabType.Resource, GeneralItemType.AddResource),
            Shelf("Label_shop_speed", GeneralItemTabType.SpeedUp, GeneralItemType.SpeedUp),
            Shelf("Label_shop_boosts", GeneralItemTabType.Booster, GeneralItemType.Boost),
            Shelf("Label_shop_other", GeneralItemTabType.Others, GeneralItemType.RecoverStamina, GeneralItemType.GachaToken, GeneralItemType.QuestPassToken));

        InventoryShelf Shelf(string nameId, GeneralItemTabType tab, params GeneralItemType[] types) => new($"{tab}", nameId, "Label_items_where_useful",
            ObjType.GeneralItem, id => tables.General.Find(id) is { } item && types.Contains((GeneralItemType)item.Type));
    }
}
