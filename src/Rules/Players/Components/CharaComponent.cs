using Game.Master.Core;
using Msg;

namespace Game.Players;

/// <summary>Characters, equipment and decks.</summary>
public sealed class CharaComponent(PlayerState player)
{
    public Records<CharaData> CharaList { get; } = player.Hold(s => s.CharaList, c => c.ResultSet.Charas, chara => chara.MasterId);
    public Records<EquipmentData> EquipmentList { get; } = player.Hold(s => s.EquipmentList, c => c.ResultSet.Equipments,
        piece => piece.Id, piece => piece.MasterId <= 0, piece => UpdateEquipmentLevel(piece, player));
    public Records<DeckData> DeckList { get; } = player.Hold(s => s.DeckList, c => c.ResultSet.Decks, deck => deck.Id);

    CoreTables Core => player.Tables.Core;

    /// <summary>The highest number that a deck may have; they are numbered from 1.</summary>
    public int MaxDeckId => player.SystemConst.DefaultDeckNum + player.BaseComp.ExtendDeckNum;

    public CharaData? GetChara(int masterId) => CharaList[masterId];
    public EquipmentData? GetEquipment(int id) => EquipmentList[id];
    public DeckData? GetDeck(int id) => DeckList[id];

    /// <summary>The price of raising a character to a level; null if the tables lack a step on the way.</summary>
    public (long Rice, long Mana)? GetLevelUpPrice(CharaData chara, int targetLevel)
    {
        long rice = 0, mana = 0;
        for (int level = chara.Level; level < targetLevel; level++)
        {
            if (player.Tables.Chara.GetCharaLevelUpInfo(level) is not { } step) return null;
            rice += step.RequiredRice;
            mana += step.ReqiredCardExp;
        }
        return (rice, mana);
    }

    /// <summary>Whether a deck can go to battle.</summary>
    public Result CheckDeck(int id) => GetDeck(id) switch
    {
        null => Result.InvalidRequest,
        { HasAnyChara: false } => Result.DeckHasNoAnyChara,
        _ => Result.Ok,
    };

    /// <summary>The team of a deck, as it goes into battle. Things that the player no longer has leave their places empty.</summary>
    public TeamData GetTeam(DeckData deck) => new()
    {
        Chara1 = GetChara(deck.Chara1),
        Chara2 = GetChara(deck.Chara2),
        Chara3 = GetChara(deck.Chara3),
        Chara4 = GetChara(deck.Chara4),
        Chara5 = GetChara(deck.Chara5),
        Equipment1 = GetEquipment(deck.Equipment1),
        Equipment2 = GetEquipment(deck.Equipment2),
        Equipment3 = GetEquipment(deck.Equipment3),
        Equipment4 = GetEquipment(deck.Equipment4),
        Equipment5 = GetEquipment(deck.Equipment5),
        Item1 = GetBattleItem(deck.Item1),
        Item2 = GetBattleItem(deck.Item2),
        Item3 = GetBattleItem(deck.Item3),
        Item4 = GetBattleItem(deck.Item4),
    };

    /// <summary>Returns an empty team if the player does not have the deck.</summary>
    public TeamData GetTeam(int deckId) => GetDeck(deckId) is { } deck ? GetTeam(deck) : new();

    ObjData? GetBattleItem(int id) => GetBattleItemMaxNum(id) is > 0 and var num ? new() { Type = ObjType.BattleItem, Id = id, Num = num } : null;

    /// <summary>How many of an item are taken into a battle: what the player has, up to the item's limit.</summary>
    public int GetBattleItemMaxNum(int id) => Math.Min(player.ItemComp.GetItemNum(ObjType.BattleItem, id), Core.ItemSetting.Find(id)?.MaxNum ?? 0);

    /// <summary>Heroes can wear only pieces of their own colour.</summary>
    public bool CanWear(int heroId, EquipmentData piece) =>
        Core.CharacterTable.Find(heroId) is { } hero && Core.EquipmentTable.Find(piece.MasterId)?.Attribute == hero.Attribute;

    /// <summary>The gems for a number of additional decks: each costs more than the one before.</summary>
    public long GetDeckPrice(int num)
    {
        var price = player.SystemConst;
        return Enumerable.Range(player.BaseComp.ExtendDeckNum, num)
            .Sum(bought => price.RequiredGemForDeckExtension + (long)price.IncreaseCostEveryDeckBuy * bought);
    }

    /// <summary>The cost of strengthening a piece, for each other piece that is used up.</summary>
    public IEnumerable<ObjData> GetLevelUpCosts(EquipmentData piece)
    {
        if (Core.EquipmentTable.Find(piece.MasterId) is not { } kind) return [];
        if (Core.EquipmentLevelUpSetting.GetStep(kind.Rarity, piece.Level) is not { } step) return [];
        return [new() { Type = ObjType.Rice, Num = step.Rice }, new() { Type = ObjType.Iron, Num = step.Iron }];
    }

    public int GetMaxLevel(int equipmentMasterId) => GetGrowth(equipmentMasterId)?.MaxLevel ?? 1;

    /// <summary>
    /// Returns a piece as it would be after using up others. Each of them gives the experience of its rarity; experience beyond the highest level is
    /// lost.
    /// </summary>
    public EquipmentData GetStrengthened(EquipmentData piece, IEnumerable<EquipmentData> materials)
    {
        int most = Core.EquipmentLevelUpSetting.GetTotalExp(Core.EquipmentTable[piece.MasterId].Rarity, GetMaxLevel(piece.MasterId));
        var after = new EquipmentData(piece) { Exp = Math.Min(most, piece.Exp + materials.Sum(used => GetGrowth(used.MasterId)?.EExp ?? 0)) };
        UpdateEquipmentLevel(after, player);
        return after;
    }

    EquipmentExpSettingRecord? GetGrowth(int equipmentMasterId) => Core.EquipmentExpSetting.Find(Core.EquipmentTable.Find(equipmentMasterId)?.Rarity ?? 0);

    /// <summary>Whether a piece is worn in any deck.</summary>
    public bool IsInUse(EquipmentData piece) => DeckList.Any(deck => deck.Equipments.Contains(piece.Id));

    /// <summary>Calculates the level from the experience. The level in a received or saved record is ignored.</summary>
    static void UpdateEquipmentLevel(EquipmentData piece, PlayerState player) =>
        piece.Level = player.Tables.Core.EquipmentTable.Find(piece.MasterId) is { } kind
            ? player.Tables.Core.EquipmentLevelUpSetting.GetLevel(kind.Rarity, piece.Exp)
            : 1;
}
