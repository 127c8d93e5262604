namespace Game.Character;

public static class CharaDefine
{
    /// <summary>How many heroes and how many kinds of battle items a team has room for.</summary>
    public const int MaxCardPerDeck = 5, MaxItemPerDeck = 4;
}
