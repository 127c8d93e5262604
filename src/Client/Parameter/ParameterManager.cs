namespace Game.Parameter;

/// <summary>Passes data from one screen to the next: what to open, to show or to play.</summary>
public sealed class ParameterManager : Singleton<ParameterManager>
{
    public ScenarioParameter ScenarioParam { get; } = new();
    public QuestParameter QuestParameter { get; } = new();
    public PvpParameter PvpParameter { get; } = new();
    public ShopParameter ShopParameter { get; } = new();
    public GachaParameter GachaParameter { get; } = new();
    public JumpParameter JumpParameter { get; } = new();
    public NewsParameter NewsParameter { get; } = new();
    public InventoryParameter InventoryParameter { get; } = new();
    public MissionParameter MissionParameter { get; } = new();
    public AcademyParameter AcademyParameter { get; } = new();
    public DeckEditParameter DeckEditParameter { get; } = new();
    public BuildingParameter BuildingParameter { get; } = new();
    public TutorialParameter TutorialParameter { get; } = new();
    public ForgeParameter ForgeParameter { get; } = new();
    public FactoryParameter FactoryParameter { get; } = new();

    /// <summary>Clears the quest or the duel. Every start calls this first, so that only the latest one is stored.</summary>
    public void ResetBattle()
    {
        QuestParameter.Reset();
        PvpParameter.Reset();
    }

    /// <summary>Ends the tutorial's step and the running link, and clears everything that they have requested from screens.</summary>
    public void ResetGuidance()
    {
        TutorialParameter.Reset();
        JumpParameter.Reset();
        BuildingParameter.BuildingType = null;
        BuildingParameter.BuildPos = null;
    }

    /// <summary>Returns a random seed for a battle, from the current time.</summary>
    internal static int GetTimeSeed()
    {
        long ticks = GameHost.Current.RealTime.GetUtcNow().Ticks;
        return (int)ticks ^ (int)(ticks >> 32);
    }
}
