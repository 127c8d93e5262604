namespace Game.Character;

/// <summary>A copy of one of the player's teams, to be changed before the server hears of it. 0 leaves a place empty.</summary>
/// <param name="deckIndex">Its place among the player's decks, from 0.</param>
public sealed class Deck(DeckData data, int deckIndex = 0)
{
    public int DeckId { get; } = data.Id;
    public int DeckIndex => deckIndex;
    public string DeckName => Localize(Words.TeamNumber, DeckId);

    /// <summary>The kinds of the heroes, the piece that each of them wears, and the kinds of the battle items.</summary>
    public int[] Chara { get; } = data.Charas;
    public int[] Equip { get; } = data.Equipments;
    public int[] Item { get; } = data.Items;

    public Deck Copy()
    {
        var copy = new Deck(ToDeckData(), DeckIndex);
        Equip.CopyTo(copy.Equip, 0); // also the pieces that nobody wears
        return copy;
    }

    /// <summary>Whether all places hold the same, whichever decks they are.</summary>
    public bool IsTheSame(Deck other) => Chara.SequenceEqual(other.Chara) && Equip.SequenceEqual(other.Equip) && Item.SequenceEqual(other.Item);

    /// <summary>As the server keeps it: a piece that nobody wears is left out.</summary>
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
