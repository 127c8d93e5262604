namespace Game.Character;

public static class CharaDefine
{
    /// <summary>The number of heroes and of kinds of battle items in a full team.</summary>
    public const int MaxCardPerDeck = 5, MaxItemPerDeck = 4;
}
