namespace Game.Character;

/// <summary>A row with a place for every possible star. Stars above the rarity are hidden, without moving the others.</summary>
public sealed class RarityGo : Rarity
{
    public IReadOnlyList<Node> StarGoList => Stars;

    public void Set(int rarity, int maxRarity)
    {
        Set(maxRarity);
        foreach (var (i, star) in StarGoList.Index()) star.Active = i < rarity;
    }
}
