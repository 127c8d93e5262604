namespace Game.Players;

public enum EventState { None, Running, End }

/// <summary>Small rules that every feature with waiting times or gem prices shares.</summary>
public static class GameUtility
{
    /// <summary>The state of something that ends at a moment, 0 for something that never began.</summary>
    public static EventState GetEventState(this PlayerState player, long endTime) =>
        endTime <= 0 ? EventState.None : player.CurrentServerTime < endTime ? EventState.Running : EventState.End;

    public static bool GetFlagValue(int target, int index) => index is >= 0 and <= 30 && (target >> index & 1) != 0;

    /// <summary>The price of an amount of which one gem buys a unit: every unit begun counts, and nothing is free.</summary>
    public static int CalcRequiredGem(long value, long unitValue) =>
        value <= 0 || unitValue <= 0 ? 1 : (int)Math.Min((value - 1) / unitValue + 1, int.MaxValue);
}
