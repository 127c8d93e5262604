namespace Game.InGame.Battle;

/// <summary>How a battle stands. They are plain numbers, since traces and reports carry them so.</summary>
public static class GameSets
{
    public const int Lost = -1, GoesOn = 0, Won = 1;
}
