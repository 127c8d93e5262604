using Game.Master.Core;
using Game.Players;

namespace Game.Master;

/// <summary>The states of a mission, in the order in which lists show them.</summary>
public enum MissionState
{
    /// <summary>Done: the reward can be taken.</summary>
    Complete,
    Open,
    Lock,
    /// <summary>A condition must be met first.</summary>
    Conditions,
    Taken,
}

/// <summary>A mission of any kind, or a reward for completing several missions.</summary>
public interface IMission
{
    int Id { get; }
    int RequestNum { get; }
    /// <summary>Null where no screen shows one.</summary>
    Phrase? Title { get; }

    int GetArrivedNum(PlayerState player);
    MissionState GetState(PlayerState player);
}

public interface IBonus
{
    int BonusId { get; }
}

public interface IMissionConditions
{
    /// <summary>A story quest that must be open; 0 for none.</summary>
    int UnlockStage { get; }
    /// <summary>The level that the base must have.</summary>
    int UnlockPalacelv { get; }
    string ErrorText { get; }
}

public interface INavigation
{
    /// <summary>The link that leads to where the mission is done.</summary>
    string NavigationCommand { get; }
}

public static class Missions
{
    public static float GetProgress(this IMission mission, PlayerState player) =>
        mission.RequestNum <= 0 ? 1 : Math.Min(1, (float)mission.GetArrivedNum(player) / mission.RequestNum);

    /// <summary>Sorts missions as lists show them. Missions in the same state keep their order.</summary>
    public static IEnumerable<IMission> ByState(this IEnumerable<IMission> missions, PlayerState player) =>
        missions.OrderBy(mission => mission.GetState(player));

    /// <summary>The number of rewards that can be taken.</summary>
    public static int CountComplete(this IEnumerable<IMission> missions, PlayerState player) =>
        missions.Count(mission => mission.GetState(player) == MissionState.Complete);

    internal static MissionState OpenOrComplete(this IMission mission, PlayerState player) =>
        mission.GetArrivedNum(player) >= mission.RequestNum ? MissionState.Complete : MissionState.Open;

    /// <summary>The condition that the player does not meet yet; null if all are met.</summary>
    public static Phrase? ConditionText(this IMissionConditions mission, PlayerState player) =>
        player.Tables.Core.NormalAreaQuest.Find(mission.UnlockStage) is { } quest && !quest.IsOpen(player) ? new(mission.ErrorText, quest.NameId)
        : player.CityComp.GetCurrentBaseLevel() < mission.UnlockPalacelv ? new(mission.ErrorText, mission.UnlockPalacelv)
        : null;

    public static MissionLootRecord GetBonus(this IBonus bonus, CoreTables tables) => tables.MissionLoot[bonus.BonusId];
}
