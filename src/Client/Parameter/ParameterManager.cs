using Tavix.Engine;
using Tavix.Utility;

namespace Game.Parameter;

/// <summary>What one screen tells the next: what to open, to show or to play.</summary>
public sealed class ParameterManager : Singleton<ParameterManager>
{
    public QuestParameter QuestParameter { get; } = new();
    public PvpParameter PvpParameter { get; } = new();

    /// <summary>Forgets the quest or the duel. Every start does this first, so that only the last one is held.</summary>
    public void ResetBattle()
    {
        QuestParameter.Reset();
        PvpParameter.Reset();
    }

    /// <summary>The luck of a battle comes from the moment at which it begins.</summary>
    internal static int GetTimeSeed()
    {
        long ticks = GameHost.Current.RealTime.GetUtcNow().Ticks;
        return (int)ticks ^ (int)(ticks >> 32);
    }
}
