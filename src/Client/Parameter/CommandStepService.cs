namespace Game.Parameter;

/// <summary>The events that screens report to the tutorial. Each value names one event, so that reports cannot be confused.</summary>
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

/// <summary>The step of the tutorial that is waiting for the player.</summary>
public interface ICommandStep
{
    void Next(StepReport report);
}

/// <summary>Passes the reports of screens to the waiting step of the tutorial. If there is none, they are ignored.</summary>
public static class CommandStepService
{
    public static bool IsWaiting => ServiceLocator<ICommandStep>.Instance is not null;

    public static void Next(StepReport report) => ServiceLocator<ICommandStep>.Instance?.Next(report);

    /// <summary>Sets the control at which the waiting step points next.</summary>
    public static void Offer(Node target)
    {
        if (IsWaiting) ParameterManager.Instance.JumpParameter.SetAttentionTarget(target, AttentionDirection.Up);
    }
}
