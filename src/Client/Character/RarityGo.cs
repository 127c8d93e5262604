namespace Game.Character;

/// <summary>A row with a place for each star that there can be. Those above the rarity are hidden, and the others do not move.</summary>
public sealed class RarityGo : Rarity
{
    public IReadOnlyList<Node> StarGoList => Stars;

    public void Set(int rarity, int maxRarity)
    {
        Set(maxRarity);
        foreach (var (i, star) in StarGoList.Index()) star.Active = i < rarity;
    }
}
