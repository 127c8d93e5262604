using Tavix.Utility;

namespace Game.Parameter;

/// <summary>What one screen tells the next: what to open, to show or to play.</summary>
public sealed class ParameterManager : Singleton<ParameterManager>
{
    public QuestParameter QuestParameter { get; } = new();
    public PvpParameter PvpParameter { get; } = new();
}
