using Game.Character;

namespace Game.Journeys;

/// <summary>
/// Equips one team for everything: the heroes that the game proposes, with the best equipment and the items of which there are most.
/// </summary>
static class TeamTasks
{
    public const int DeckId = 1;

    public static TeamData GetTeam(this PlayerState player) => player.CharaComp.GetTeam(DeckId);

    /// <summary>Returns whether the team has a share of the power that a quest recommends.</summary>
    public static bool IsUpTo(this PlayerState player, IQuestRecord quest, double share = 1) =>
        player.GetTeam().GetPower(player.Tables.Core) >= int.Parse(quest.QuestPower) * share;

    public static void PickTeam(this JourneyPlayer me)
    {
        var player = me.State;
        var before = new Deck(player.CharaComp.GetDeck(DeckId)!);
        var deck = before.Copy();
        DeckUtility.DeckAutoEdit(player, deck);
        var items = player.Tables.Core.ItemSetting.Records.Keys.OrderByDescending(player.CharaComp.GetBattleItemMaxNum);
        items.Take(deck.Item.Length).Order().ToArray().CopyTo(deck.Item, 0);
        if (!deck.IsTheSame(before)) me.Send(new SetDeckCmd { UpdateDeckList = { deck.ToDeckData() } });
    }

    /// <summary>Strengthens the worn equipment with the other pieces of its colour, unless they are rarer.</summary>
    public static void StrengthenGear(this JourneyPlayer me)
    {
        var player = me.State;
        var gear = player.CharaComp;
        var kinds = player.Tables.Core.EquipmentTable;
        if (player.CityComp.GetBuildingNumByMasterId((int)BuildingType.Forge) == 0) return;
        foreach (var worn in player.GetTeam().Equipments.OfType<EquipmentData>())
        {
            var kind = kinds[worn.MasterId];
            var spare = gear.EquipmentList.FirstOrDefault(piece =>
                !gear.IsInUse(piece) && kinds[piece.MasterId].Attribute == kind.Attribute && kinds[piece.MasterId].Rarity <= kind.Rarity);
            var price = gear.GetLevelUpCosts(worn);
            if (spare != null && (player.IsRequired(SevenDaysMissionType.LevelUpEquipmentCount) || player.IsCheapEnough(price)))
                me.Try(new LevelUpEquipmentCmd { Id = worn.Id, UsedEquipmentIds = { spare.Id } });
        }
    }
}
