namespace Game.Parameter;

/// <summary>What a screen tells the tutorial. Each report says what has happened, so that none can be taken for another.</summary>
public enum StepReport
{
    NameAccepted,
    // In the garden
    GardenLoaded, Collected, RingPressed, UpgradeDialogOpened, CatalogueOpened, BuildingPlaced, BuildAccepted, RemovalAccepted,
    // Summoning
    GachaMenuOpened, DrawAccepted, GachaResultOpened,
    // Quests and teams
    AreasShown, StagesShown, PreparationShown, FirstDeckShown, AutoEditOpened, BattleStarted, WinAccepted, WinScreenOpened,
    // Heroes
    CharaListOpened, GrowthOpened, LevelUpAccepted, GrowthClosed, CharaListClosed,
}

/// <summary>The step of the tutorial that waits for the player.</summary>
public interface ICommandStep
{
    void Next(StepReport report);
}

/// <summary>The slot through which screens reach the step that waits. Nothing happens while none does.</summary>
public static class CommandStepService
{
    public static bool IsWaiting => ServiceLocator<ICommandStep>.Instance is not null;

    public static void Next(StepReport report) => ServiceLocator<ICommandStep>.Instance?.Next(report);

    /// <summary>Makes a control what the step points at next.</summary>
    public static void Offer(Node target)
    {
        if (IsWaiting) ParameterManager.Instance.JumpParameter.SetAttentionTarget(target, AttentionDirection.Up);
    }
}
