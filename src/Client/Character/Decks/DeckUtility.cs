using Game.InGame.Battle;

namespace Game.Character;

/// <summary>Finds out which heroes and items are used in which team, and puts together the best team.</summary>
public static class DeckUtility
{
    public static bool IsInTheDeck(this Deck deck, CharaData chara) => deck.Chara.Contains(chara.MasterId);
    public static bool IsInTheDeck(this Deck deck, EquipmentData piece) => deck.Equip.Contains(piece.Id);
    public static bool IsInTheDeck(this Deck deck, ObjType type, int itemId) =>
        type == ObjType.BattleItem && itemId > 0 && deck.Item.Contains(itemId);

    /// <summary>Returns a text such as "Team 1, 3" for these teams, or an empty text if there are none.</summary>
    public static string GetTeamString(IEnumerable<Deck> decks)
    {
        string numbers = string.Join(", ", decks.Select(deck => deck.DeckIndex + 1));
        return numbers == "" ? "" : $"Team {numbers}";
    }

    /// <summary>
    /// Fills a team with the strongest hero of each colour, and then with the strongest of the others. Each gets the best free equipment of the same
    /// colour. The items stay.
    /// </summary>
    public static void DeckAutoEdit(PlayerState player, Deck deck)
    {
        var tables = player.Tables.Core;
        int? ColorOf(CharaData chara) => tables.CharacterTable.Find(chara.MasterId)?.Attribute;

        var byPower = player.CharaComp.CharaList.OrderByDescending(chara => CharacterUtility.CalcCharaPower(tables, chara)).ToArray();
        var leaders = BattleUtility.Colors.ToArray()
            .Select(color => byPower.FirstOrDefault(chara => ColorOf(chara) == (int)color))
            .OfType<CharaData>();
        var team = leaders.Concat(byPower).DistinctBy(chara => chara.MasterId).Take(deck.Chara.Length);

        Array.Clear(deck.Chara);
        Array.Clear(deck.Equip);
        foreach (var (place, chara) in team.Index())
        {
            var fitting = player.CharaComp.EquipmentList.Where(piece => !deck.IsInTheDeck(piece) && player.CharaComp.CanWear(chara.MasterId, piece));
            deck.Chara[place] = chara.MasterId;
            deck.Equip[place] = fitting.MaxBy(piece => CharacterUtility.CalcCharaPowerWithEquipment(tables, chara, piece))?.Id ?? 0;
        }
    }
}
