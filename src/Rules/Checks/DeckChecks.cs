/*
 * Decides whether commands about decks and equipment may be carried out, without changing the
 * player. Each Check tests in order and returns the first failure, so the order determines which
 * code is reported, and later tests rely on earlier ones having passed. Prices come last, once the
 * request itself is known to be valid.
 */
using Game.Players;

namespace Msg;

public partial class SetDeckCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (UpdateDeckList.Count > player.CharaComp.MaxDeckId) return Result.InvalidRequest;
        foreach (var deck in UpdateDeckList)
        {
            if (player.CharaComp.GetDeck(deck.Id) == null) return Result.InvalidRequest;
            // Holds for one deck only: the same hero may stand in several decks.
            if (HoldsTwice(deck.Charas) || HoldsTwice(deck.Equipments) || HoldsTwice(deck.Items)) return Result.InvalidRequest;
            if (deck.Charas.Any(id => id != 0 && player.CharaComp.GetChara(id) == null)) return Result.CharaNotExists;
            if (deck.Equipments.Any(id => id != 0 && player.CharaComp.GetEquipment(id) == null)) return Result.EquipmentNotExists;
            if (deck.Items.Any(id => id != 0 && player.Tables.Core.ItemSetting.Find(id) == null)) return Result.ItemNotExist;
            // Pairs the piece and the hero of the same place. It must follow the test for missing
            // equipment, because CanWear is given the piece without a null check.
            if (deck.Equipments.Zip(deck.Charas).Any(place => place.First != 0 && !CanWear(place.Second, place.First))) return Result.InvalidRequest;
        }
        // A deck id of 0 keeps the player's current deck for that purpose.
        if (new[] { DefenseDeckId, QuestDeckId, PvpDeckId }.Any(id => id != 0 && player.CharaComp.GetDeck(id) == null)) return Result.InvalidRequest;
        if (IsEmpty(DefenseDeckId, player.BaseComp.DefenseDeckId)) return Result.YouMustSetAtLeastOneCharaInDefenseDeck;
        return IsEmpty(QuestDeckId, player.BaseComp.QuestDeckId) || IsEmpty(PvpDeckId, player.BaseComp.PvpDeckId) ? Result.DeckHasNoAnyChara : Result.Ok;

        bool CanWear(int hero, int piece) => player.CharaComp.CanWear(hero, player.CharaComp.GetEquipment(piece)!);

        bool IsEmpty(int named, int kept)
        {
            // Judges the deck as it would be after the command: an update in the list counts
            // before the stored deck, and the last one wins if an id occurs twice. An id without
            // any deck doesn't count as empty.
            int id = named != 0 ? named : kept;
            return (UpdateDeckList.LastOrDefault(deck => deck.Id == id) ?? player.CharaComp.GetDeck(id)) is { HasAnyChara: false };
        }

        // Zeros are empty places and may repeat: 5, 0, 0, 5 fails because of the 5, while 5, 0, 0
        // passes.
        static bool HoldsTwice(int[] places) => places.Where(id => id != 0).CountBy(id => id).Any(same => same.Value > 1);
    }
}

public partial class ExtendDeckCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (Num < 1) return Result.InvalidRequest;
        // Added as long, since a huge Num would overflow an int to a negative sum and slip under
        // the limit.
        if (player.BaseComp.ExtendDeckNum + (long)Num > player.SystemConst.MaxExtraDeckNum) return Result.YouCantExtendDeckToTheNumber;
        return player.CheckPrice(ObjType.FreeGem, player.CharaComp.GetDeckPrice(Num));
    }
}

public partial class SetEquipmentsProtectedCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player) =>
        CheckedList.Concat(UncheckedList).Any(id => player.CharaComp.GetEquipment(id) == null) ? Result.EquipmentNotExists : Result.Ok;
}

public partial class LevelUpEquipmentCmd : ICheckedCmd
{
    public const int MaxMaterials = 10;

    public EnumResult<Result> Check(PlayerState player)
    {
        var chara = player.CharaComp;
        var tables = player.Tables.Core;
        if (chara.GetEquipment(Id) is not { } piece) return Result.EquipmentNotExists;
        if (tables.EquipmentTable.Find(piece.MasterId) is not { } kind) return Result.MasterDataError;
        if (UsedEquipmentIds.Count is 0 or > MaxMaterials) return Result.InvalidRequest;
        // Catches repeated materials and the piece itself among them. For piece 3, materials 7, 7
        // or 3, 7 leave two distinct ids, not more than the count of two, and are refused; 7, 8
        // leave three and pass.
        if (UsedEquipmentIds.Append(Id).Distinct().Count() <= UsedEquipmentIds.Count) return Result.InvalidRequest;
        foreach (int id in UsedEquipmentIds)
        {
            if (chara.GetEquipment(id) is not { } used) return Result.EquipmentNotExists;
            if (used.Protected != 0) return Result.EquipmentIsSetProtected;
            if (chara.IsInUse(used)) return Result.EquipmentIsInUsing;
            // A material whose kind is not in the tables gives null here, which equals no
            // attribute, so it is refused too.
            if (tables.EquipmentTable.Find(used.MasterId)?.Attribute != kind.Attribute) return Result.InvalidRequest;
        }
        if (piece.Level >= tables.EquipmentExpSetting.Find(kind.Rarity)?.MaxLevel) return Result.EquipmentIsInMaxLevel;
        return player.CheckPrice(chara.GetLevelUpCosts(piece), UsedEquipmentIds.Count);
    }
}
