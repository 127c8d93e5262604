namespace Game.Character;

/// <summary>An editable copy of one of the player's teams, which the server does not know yet. 0 means an empty place.</summary>
/// <param name="deckIndex">The position among the player's teams, from 0.</param>
public sealed class Deck(DeckData data, int deckIndex = 0)
{
    public int DeckId { get; } = data.Id;
    public int DeckIndex => deckIndex;
    public string DeckName => Localize(Words.TeamNumber, DeckId);

    /// <summary>For each place: the master ids of the heroes, the ids of their pieces of equipment, and the master ids of the battle items.</summary>
    public int[] Chara { get; } = data.Charas;
    public int[] Equip { get; } = data.Equipments;
    public int[] Item { get; } = data.Items;

    public Deck Copy()
    {
        var copy = new Deck(ToDeckData(), DeckIndex);
        Equip.CopyTo(copy.Equip, 0); // including the pieces at places without a hero
        return copy;
    }

    /// <summary>Returns whether all places hold the same. The ids of the teams may differ.</summary>
    public bool IsTheSame(Deck other) => Chara.SequenceEqual(other.Chara) && Equip.SequenceEqual(other.Equip) && Item.SequenceEqual(other.Item);

    /// <summary>Returns the team in the form that the server stores. Equipment at a place without a hero is left out.</summary>
    public DeckData ToDeckData()
    {
        int Worn(int place) => Chara[place] == 0 ? 0 : Equip[place];
        return new()
        {
            Id = DeckId,
            Chara1 = Chara[0], Chara2 = Chara[1], Chara3 = Chara[2], Chara4 = Chara[3], Chara5 = Chara[4],
            Equipment1 = Worn(0), Equipment2 = Worn(1), Equipment3 = Worn(2), Equipment4 = Worn(3), Equipment5 = Worn(4),
            Item1 = Item[0], Item2 = Item[1], Item3 = Item[2], Item4 = Item[3],
        };
    }
}
