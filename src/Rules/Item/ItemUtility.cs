using Game.Master;
using Game.Master.Core;
using Game.Players;
using Game.Utility;
using Msg;

namespace Game.Item;

/// <summary>What screens show about anything that a player can own, win or pay with. Texts are returned as ids.</summary>
public static class ItemUtility
{
    const int Mana = (int)ResourceItemEffectType.Mana, PlayerExp = (int)ResourceItemEffectType.PlayerExp;

    public static int GetItemRarity(PlayerState player, ObjType kind, int id)
    {
        var tables = player.Tables.Core;
        return kind switch
        {
            ObjType.Chara => player.CharaComp.GetChara(id)?.Rarity ?? 1,
            ObjType.Equipment => tables.EquipmentTable.Find(id)?.Rarity ?? 0,
            ObjType.Material => tables.ItemMaterial.Find(id)?.Rarity ?? 0,
            ObjType.GeneralItem => tables.General.Find(id)?.Rarity ?? 0,
            ObjType.BattleItem => tables.ItemSetting.Find(id)?.Rarity ?? 0,
            _ => 0,
        };
    }

    public static string GetItemName(PlayerState player, ObjType kind, int id)
    {
        var tables = player.Tables.Core;
        return kind switch
        {
            ObjType.FreeGem or ObjType.PaidGem => Words.Gems,
            ObjType.Rice => Words.Rice,
            ObjType.Iron => Words.Iron,
            ObjType.Mana => "Label_items_mana",
            ObjType.Chara => tables.CharacterTable.Find(id)?.NameId,
            ObjType.Equipment => tables.EquipmentTable.Find(id)?.NameId,
            ObjType.Material => tables.ItemMaterial.Find(id)?.NameId,
            ObjType.GeneralItem => tables.General.Find(id)?.NameId,
            ObjType.BattleItem => tables.ItemSetting.Find(id)?.NameTextId,
            _ => null,
        } ?? "";
    }

    /// <summary>The name of a gift of gems, as a text and not as a text id; empty for other things.</summary>
    public static string GetItemName(ObjData thing) => thing.Type switch
    {
        ObjType.PaidGem => $"ジェム×{thing.Num}",
        ObjType.FreeGem => $"無料ジェム×{thing.Num}",
        _ => "",
    };

    public static string GetItemDesc(PlayerState player, ObjType kind, int id)
    {
        var tables = player.Tables.Core;
        return kind switch
        {
            ObjType.Material => tables.ItemMaterial.Find(id)?.InfoTextId,
            ObjType.GeneralItem => tables.General.Find(id)?.InfoTextId,
            ObjType.BattleItem => tables.ItemSetting.Find(id)?.InfoTextId,
            _ => null,
        } ?? "";
    }

    /// <summary>Where to get something, line by line.</summary>
    public static IReadOnlyList<Phrase> GetItemGetInfo(PlayerState player, ObjType kind, int id)
    {
        var tables = player.Tables.Core;
        if (kind == ObjType.GeneralItem && tables.General.Find(id) is { } item) return [new(item.GetInfoTextId)];
        if (kind == ObjType.BattleItem && tables.ItemSetting.Find(id) is { } tool) return [new(tool.GetInfoTextId)];
        return kind == ObjType.Material ? GetItemMaterialGetInfo(tables, id) : [];
    }

    static IReadOnlyList<Phrase> GetItemMaterialGetInfo(CoreTables tables, int id)
    {
        if (tables.ItemMaterial.Find(id) is not { } material) return [];
        List<Phrase> lines = [new(material.GetInfoTextId, material.StartDropInfo)];
        int[] areas = [.. GetMaterialDropAreaIdList(tables, id)];
        if (areas.Length > 0) lines.Add(new(Words.FindItHere));
        lines.AddRange(areas.Select(area => new Phrase(Words.ItemSourceLine, tables.NormalArea[area].Name, area) { Prefix = "・" }));
        return lines;
    }

    static IEnumerable<int> GetMaterialDropAreaIdList(CoreTables tables, int id) =>
        tables.NormalArea.Records.Values.Where(area => area.DropItemIds().Contains(id)).Select(area => area.Id);

    /// <summary>The shards of a hero: name, description and where to get them, each with the hero's name filled in.</summary>
    public static Phrase? GetCharaPieceName(PlayerState player, int charaId) => GetCharaPiecePhrase(player, charaId, hero => hero.FragmentNameId);
    public static Phrase? GetCharaPieceDesc(PlayerState player, int charaId) => GetCharaPiecePhrase(player, charaId, hero => hero.FragmentInfoTextId);
    public static Phrase? GetCharaPieceGetInfo(PlayerState player, int charaId) => GetCharaPiecePhrase(player, charaId, hero => hero.FragmentGetInfoTextId);

    static Phrase? GetCharaPiecePhrase(PlayerState player, int charaId, Func<CharacterTableRecord, string> textId) =>
        player.Tables.Core.CharacterTable.Find(charaId) is { } hero ? new(textId(hero), hero.NameId) : null;

    /// <summary>How many of an item the player has; for a hero, the number of shards.</summary>
    public static int GetOwnedNum(PlayerState player, ObjType kind, int id) =>
        kind == ObjType.Chara ? player.CharaComp.GetChara(id)?.ShardNum ?? 0 : player.ItemComp.GetItemNum(kind, id);

    /// <summary>The hero and the hero's shards, counted together; 0 if the player does not have the hero.</summary>
    public static int GetCharaNum(PlayerState player, int charaId) => player.CharaComp.GetChara(charaId) is { } chara ? chara.ShardNum + 1 : 0;
    public static int GetEquipmentNum(PlayerState player, int masterId) => player.CharaComp.EquipmentList.Count(piece => piece.MasterId == masterId);

    /// <summary>Whether what the player has just received is the first of its kind.</summary>
    public static bool IsNewItem(PlayerState player, ObjType kind, int id, int num) => kind switch
    {
        ObjType.Chara => GetCharaNum(player, id) <= num,
        ObjType.Equipment => GetEquipmentNum(player, id) <= num,
        ObjType.Material or ObjType.GeneralItem or ObjType.BattleItem => player.ItemComp.GetItemNum(kind, id) <= num,
        _ => false,
    };

    /// <summary>Whether there is more mana among these things than the player can hold.</summary>
    public static bool IsOverItemMaxium(PlayerState player, IEnumerable<ObjData> things) =>
        player.BaseComp.Mana + things.Where(thing => thing.Type == ObjType.Mana).Sum(thing => (long)thing.Num) > player.BaseComp.ManaMaxNum;

    /// <summary>The mana among these things, if together it is more than the player can hold; otherwise nothing.</summary>
    public static IReadOnlyList<ObjData> GetOverMaxiumItem(PlayerState player, IReadOnlyCollection<ObjData> things) =>
        IsOverItemMaxium(player, things) ? [.. things.Where(thing => thing.Type == ObjType.Mana)] : [];

    /// <summary>The remaining time of a boost; zero if none is active.</summary>
    public static TimeSpan GetBoosterRemainTime(PlayerState player, BoostItemEffectType type) =>
        DateTimeEx.GetLeftTimeSpan(player.BoostItemEffectList[(long)type]?.EndTime ?? 0, player.CurrentServerTime);

    /// <summary>The remaining time of a boost of the same kind as an item's.</summary>
    public static TimeSpan GetBoosterRemainTime(PlayerState player, int itemId) =>
        player.Tables.Core.General.Find(itemId) is { } item ? GetBoosterRemainTime(player, (BoostItemEffectType)item.EffectType) : TimeSpan.Zero;

    /// <summary>Whether a boost of the same kind as an item's is active.</summary>
    public static bool IsBoosterItemUsed(PlayerState player, int itemId) => GetBoosterRemainTime(player, itemId) > TimeSpan.Zero;

    /// <summary>The item that started the active boost; 0 for none.</summary>
    public static int GetUsedBoosterItem(PlayerState player, BoostItemEffectType type) =>
        GetBoosterRemainTime(player, type) > TimeSpan.Zero ? player.BoostItemEffectList[(long)type]!.SourceItemId : 0;

    /// <summary>How many packs of a resource the player can open. Only mana is limited; -1 means no limit.</summary>
    public static int GetMaxUsableResourceItemCount(PlayerState player, int itemId) => player.Tables.Core.General.Find(itemId) switch
    {
        not { Type: (int)GeneralItemType.AddResource } or { EffectType: PlayerExp } => 0,
        { EffectType: Mana, EffectParam1: var size } => size <= 0 ? 0 : Math.Max(0, (player.BaseComp.ManaMaxNum - player.BaseComp.Mana) / size),
        _ => -1,
    };

    /// <summary>The sounds of receiving several things: each sound plays once, and packs of resources have none.</summary>
    public static IEnumerable<string> GetPickupSounds(IEnumerable<ObjType> kinds)
    {
        var received = kinds.ToHashSet();
        if (received.Contains(ObjType.FreeGem) || received.Contains(ObjType.PaidGem)) yield return "item_pickup_diamond";
        if (received.Contains(ObjType.Rice)) yield return "item_pickup_rice";
        if (received.Contains(ObjType.Iron)) yield return "item_pickup_metal";
    }

    /// <summary>The sound of one thing. A pack sounds like the resource in it.</summary>
    public static IEnumerable<string> GetPickupSounds(PlayerState player, ObjType kind, int id)
    {
        bool isPack = kind == ObjType.GeneralItem && player.Tables.Core.General.Find(id)?.Type == (int)GeneralItemType.AddResource;
        return GetPickupSounds([isPack ? ((ResourceType)player.Tables.Core.General[id].EffectType).ToObjType() : kind]);
    }
}
