namespace Game.Parameter;

/// <summary>What one screen tells the next: what to open, to show or to play.</summary>
public sealed class ParameterManager : Singleton<ParameterManager>
{
    public ScenarioParameter ScenarioParam { get; } = new();
    public QuestParameter QuestParameter { get; } = new();
    public PvpParameter PvpParameter { get; } = new();
    public ShopParameter ShopParameter { get; } = new();
    public JumpParameter JumpParameter { get; } = new();
    public InventoryParameter InventoryParameter { get; } = new();
    public MissionParameter MissionParameter { get; } = new();
    public AcademyParameter AcademyParameter { get; } = new();
    public DeckEditParameter DeckEditParameter { get; } = new();
    public BuildingParameter BuildingParameter { get; } = new();
    public TutorialParameter TutorialParameter { get; } = new();
    public ForgeParameter ForgeParameter { get; } = new();
    public FactoryParameter FactoryParameter { get; } = new();

    /// <summary>Forgets the quest or the duel. Every start does this first, so that only the last one is held.</summary>
    public void ResetBattle()
    {
        QuestParameter.Reset();
        PvpParameter.Reset();
    }

    /// <summary>Ends the tutorial's step and the running link, with all that they have asked of screens.</summary>
    public void ResetGuidance()
    {
        TutorialParameter.Reset();
        JumpParameter.Reset();
        BuildingParameter.BuildingType = null;
        BuildingParameter.BuildPos = null;
    }

    /// <summary>The random seed of a battle comes from the moment at which it begins.</summary>
    internal static int GetTimeSeed()
    {
        long ticks = GameHost.Current.RealTime.GetUtcNow().Ticks;
        return (int)ticks ^ (int)(ticks >> 32);
    }
}
