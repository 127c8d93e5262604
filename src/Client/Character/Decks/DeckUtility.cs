using Game.InGame.Battle;

namespace Game.Character;

/// <summary>Who is in which team, and which team is the best.</summary>
public static class DeckUtility
{
    public static bool IsInTheDeck(this Deck deck, CharaData chara) => deck.Chara.Contains(chara.MasterId);
    public static bool IsInTheDeck(this Deck deck, EquipmentData piece) => deck.Equip.Contains(piece.Id);
    public static bool IsInTheDeck(this Deck deck, ObjType type, int itemId) =>
        type == ObjType.BattleItem && itemId > 0 && deck.Item.Contains(itemId);

    /// <summary>"Team 1, 3" for the decks that hold something; nothing when there are none.</summary>
    public static string GetTeamString(IEnumerable<Deck> decks)
    {
        string numbers = string.Join(", ", decks.Select(deck => deck.DeckIndex + 1));
        return numbers == "" ? "" : $"Team {numbers}";
    }

    /// <summary>The strongest hero of each colour, then the strongest of the rest; each wears the best free piece of his colour. Items stay.</summary>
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
