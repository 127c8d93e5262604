namespace Game.Players;

public enum EventState { None, Running, End }

/// <summary>Small rules that every feature with waiting times or gem prices shares.</summary>
public static class GameUtility
{
    /// <summary>The state of something that ends at the given time; 0 means that it never began.</summary>
    public static EventState GetEventState(this PlayerState player, long endTime) =>
        endTime <= 0 ? EventState.None : player.CurrentServerTime < endTime ? EventState.Running : EventState.End;

    public static bool GetFlagValue(int target, int index) => index is >= 0 and <= 30 && (target >> index & 1) != 0;

    /// <summary>The gems for an amount, if one gem buys a unit of it. Every started unit counts, and the price is at least one gem.</summary>
    public static int CalcRequiredGem(long value, long unitValue) =>
        value <= 0 || unitValue <= 0 ? 1 : (int)Math.Min((value - 1) / unitValue + 1, int.MaxValue);
}
