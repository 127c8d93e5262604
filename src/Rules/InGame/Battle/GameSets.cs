namespace Game.InGame.Battle;

/// <summary>The states of a battle. They are plain numbers because traces and reports contain them as such.</summary>
public static class GameSets
{
    public const int Lost = -1, Undecided = 0, Won = 1;
}
