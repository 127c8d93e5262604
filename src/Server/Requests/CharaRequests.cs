/*
 * Carries out the requests by which a player improves heroes and equipment and arranges decks.
 * Each handler is static and works on the PlayerState alone: it looks up the piece or hero, pays,
 * changes the record and raises the counters that apply. Prices are worked out from the state
 * before the change, so the order of steps within a handler matters.
 */
using Game.Character;
using Game.Players;
using Msg;

namespace Game.Server;

/// <summary>The growth of heroes, their teams, and their equipment.</summary>
sealed class CharaRequests : IFeature
{
    public static void Register(Requests requests, World world)
    {
        requests.On<LevelUpCharaCmd, LevelUpCharaReply>(LevelUp);
        requests.On<RankUpCharaCmd, RankUpCharaReply>(RankUp);
        requests.On<RarityUpCharaCmd, RarityUpCharaReply>(RarityUp);
        requests.On<SetDeckCmd, SetDeckReply>(SetDeck);
        requests.On<ExtendDeckCmd, ExtendDeckReply>(ExtendDeck);
        requests.On<SetEquipmentsProtectedCmd, SetEquipmentsProtectedReply>(SetEquipmentsProtected);
        requests.On<LevelUpEquipmentCmd, LevelUpEquipmentReply>(LevelUpEquipment);
    }

    static LevelUpCharaReply LevelUp(LevelUpCharaCmd cmd, PlayerState player)
    {
        var chara = player.CharaComp.GetChara(cmd.MasterId)!;
        var (rice, mana) = player.CharaComp.GetLevelUpPrice(chara, cmd.TargetLevel)!.Value;
        player.Pay(ObjType.Rice, rice);
        player.Pay(ObjType.Mana, mana);
        // Taken before the level is overwritten: going from 5 to 8 adds 3 to the profile and to
        // the daily mission, not 1.
        int gained = cmd.TargetLevel - chara.Level;
        chara.Level = cmd.TargetLevel;
        player.Profile.CharaLevelUpCount += gained;
        player.MissionComp.CountDailyMission(DailyMissionType.LevelUpCharaTimes, gained);
        return new();
    }

    static RankUpCharaReply RankUp(RankUpCharaCmd cmd, PlayerState player)
    {
        var chara = player.CharaComp.GetChara(cmd.MasterId)!;
        // The shards needed depend on the rank held so far, so they are taken off before the rank
        // rises.
        chara.ShardNum -= player.Tables.Chara.GetRankUpRequiredShard(chara.CharaRank);
        chara.CharaRank++;
        player.Profile.CharaRankUpCount++;
        return new();
    }

    static RarityUpCharaReply RarityUp(RarityUpCharaCmd cmd, PlayerState player)
    {
        var chara = player.CharaComp.GetChara(cmd.MasterId)!;
        var price = player.GetRarityUpInfo(chara)!;
        player.Pay(ObjType.Rice, price.RequiredRice);
        foreach (var item in price.RequiredItems) player.Pay(item.Type, item.Num, item.Id);
        player.RaiseStars(chara, chara.Rarity + 1);
        player.Profile.CharaRarityUpCount++;
        return new();
    }

    static SetDeckReply SetDeck(SetDeckCmd cmd, PlayerState player)
    {
        foreach (var deck in cmd.UpdateDeckList) player.CharaComp.DeckList.Put(deck);
        // An id of 0 means that this role keeps its deck, so a request can change one role and
        // leave the others.
        if (cmd.DefenseDeckId != 0) player.BaseComp.DefenseDeckId = cmd.DefenseDeckId;
        if (cmd.QuestDeckId != 0) player.BaseComp.QuestDeckId = cmd.QuestDeckId;
        if (cmd.PvpDeckId != 0) player.BaseComp.PvpDeckId = cmd.PvpDeckId;
        return new();
    }

    static ExtendDeckReply ExtendDeck(ExtendDeckCmd cmd, PlayerState player)
    {
        // The price covers all new decks at once and is worked out before ExtendDeckNum grows.
        player.Pay(ObjType.FreeGem, player.CharaComp.GetDeckPrice(cmd.Num));
        for (int i = 0; i < cmd.Num; i++)
        {
            player.BaseComp.ExtendDeckNum++;
            // MaxDeckId is read again in each round, after the increment. The new deck starts with
            // nothing but its id.
            player.CharaComp.DeckList.Put(new() { Id = player.CharaComp.MaxDeckId });
        }
        return new();
    }

    static SetEquipmentsProtectedReply SetEquipmentsProtected(SetEquipmentsProtectedCmd cmd, PlayerState player)
    {
        // Unprotecting comes first, so an id in both lists ends up protected.
        foreach (int id in cmd.UncheckedList) player.CharaComp.GetEquipment(id)!.Protected = 0;
        foreach (int id in cmd.CheckedList) player.CharaComp.GetEquipment(id)!.Protected = 1;
        return new();
    }

    /// <summary>The price of each material depends on the level that the piece had before.</summary>
    static LevelUpEquipmentReply LevelUpEquipment(LevelUpEquipmentCmd cmd, PlayerState player)
    {
        var chara = player.CharaComp;
        var piece = chara.GetEquipment(cmd.Id)!;
        // Each cost is per piece used up: a Num of 100 with 3 pieces pays 300.
        foreach (var cost in chara.GetLevelUpCosts(piece)) player.Pay(cost.Type, cost.Num * cmd.UsedEquipmentIds.Count);
        chara.EquipmentList.Put(chara.GetStrengthened(piece, cmd.UsedEquipmentIds.Select(id => chara.GetEquipment(id)!)));
        // Each used piece is replaced by a record that holds only its id. This has to come after
        // GetStrengthened, which still reads the full pieces.
        foreach (int id in cmd.UsedEquipmentIds) chara.EquipmentList.Put(new() { Id = id });
        player.Profile.EquipmentLevelUpCount++;
        // One request counts once, however many pieces it uses up.
        player.MissionComp.CountDailyMission(DailyMissionType.LevelUpEquipmentTimes, 1);
        return new() { UsedEquipmentIds = { cmd.UsedEquipmentIds } };
    }
}
