/*
 * Works out the state of garden chapters and their missions from the player's current chapter and
 * the rewards already taken. Missions form chains through Completed, and asking for the state of
 * one walks back along its chain. A chapter is complete once all its missions are taken. Titles,
 * required numbers and links come from a shared MissionGoal where the type has a counterpart
 * there, and are built here for the two crafting types.
 */
using Game.Players;
using Msg;

namespace Game.Master.Core;

public partial class GardenChapterRecord : IBonus, IMission
{
    public int RequestNum => 1;
    /// <summary>
    /// Implemented explicitly because the record already has a Title of its own, which is the text
    /// wrapped here.
    /// </summary>
    Phrase IMission.Title => new(Title);

    /// <summary>
    /// The count follows from the state, the reverse of a counting mission, so GetState must not
    /// come to depend on it or the two would call each other without end.
    /// </summary>
    public int GetArrivedNum(PlayerState player) => GetState(player) is MissionState.Complete or MissionState.Taken ? 1 : 0;

    /// <summary>
    /// With the player in chapter 4, chapter 3 is Taken, chapter 5 is Lock, and chapter 4 depends
    /// on its missions. A current chapter without missions is Complete at once, since All holds for
    /// an empty list.
    /// </summary>
    public MissionState GetState(PlayerState player) => Id.CompareTo(player.BaseComp.GardenMissionChapter) switch
    {
        < 0 => MissionState.Taken,
        > 0 => MissionState.Lock,
        _ => tables.GardenMission.OfChapter(Id).All(mission => mission.GetState(player) == MissionState.Taken) ? MissionState.Complete : MissionState.Open,
    };
}

public partial class GardenMission
{
    public IEnumerable<GardenMissionRecord> OfChapter(int chapter) => Records.Values.Where(mission => mission.Chapter == chapter);
}

public partial class GardenMissionRecord : IBonus, IMission, IMissionConditions, INavigation
{
    /// <summary>The goal, for the types that garden missions have in common with the missions of the first seven days.</summary>
    internal MissionGoal Goal => new((GardenMissionType)Type switch
    {
        GardenMissionType.S1QuestCleared => SevenDaysMissionType.S1QuestCleared,
        GardenMissionType.BuildingNumUpTo => SevenDaysMissionType.BuildingNumUpTo,
        GardenMissionType.SpecifiedResearchFinished => SevenDaysMissionType.SpecifiedResearchFinished,
        GardenMissionType.OwnsSpecifiedLevelCharaNumUpTo => SevenDaysMissionType.OwnsSpecifiedLevelCharaNumUpTo,
        GardenMissionType.AreaStarNumUpTo => SevenDaysMissionType.AreaStarNumUpTo,
        _ => 0,
    }, Value, Value2, Value3, tables);

    /// <summary>
    /// The crafting types have goal type 0, for which RequestNum is simply Value.
    /// </summary>
    public int RequestNum => Goal.RequestNum;

    /// <summary>
    /// For crafting, Value2 is the key of a recipe row, not of the product: the factory row leads
    /// to the item and its name, while the forge row has a name itself.
    /// </summary>
    public Phrase Title => (GardenMissionType)Type switch
    {
        GardenMissionType.CraftedSpecifiedBattleItem =>
            new(Text, Value, tables.ItemSetting[tables.BuildingFactorySetting[Value2].Item].NameTextId, Value3),
        GardenMissionType.CraftedSpecifiedEquipment => new(Text, Value, tables.BuildingForgeSetting[Value2].Name, Value3),
        _ => Goal.GetTitle(Text),
    };

    /// <summary>
    /// The crafting cases must precede the guard, because their goal type is 0 as well. The guard
    /// reports the garden type number, which the goal no longer knows.
    /// </summary>
    public string NavigationCommand => (GardenMissionType)Type switch
    {
        GardenMissionType.CraftedSpecifiedBattleItem => $"[menu:factory:{Value2}][wait][attention]",
        GardenMissionType.CraftedSpecifiedEquipment => $"[menu:forge:1:{Value2}][wait][attention]",
        _ when Goal.Type == 0 => throw MissionGoal.Unsupported(Type),
        _ => Goal.Link,
    };

    /// <summary>A mission is locked until the reward of the one before it is taken, and the first ones until their chapter begins.</summary>
    public bool IsLocked(PlayerState player) => tables.GardenMission.Find(Completed) is { } before
        ? before.GetState(player) != MissionState.Taken : player.BaseComp.GardenMissionChapter < Chapter;

    /// <summary>
    /// A locked mission shows 0 even if a value has already been recorded for it.
    /// </summary>
    public int GetArrivedNum(PlayerState player) => IsLocked(player) ? 0 : player.MissionComp.GetGardenMissionCurrentValue(Id);
    /// <summary>
    /// Lock comes before everything else, and through IsLocked this method calls itself on the
    /// mission named by Completed. The chain must therefore end at a mission whose Completed finds
    /// no row; a loop would never return.
    /// </summary>
    public MissionState GetState(PlayerState player) =>
        IsLocked(player) ? MissionState.Lock
        : this.ConditionText(player) != null ? MissionState.Conditions
        : player.MissionComp.IsGardenMissionRewardTaken(Id) ? MissionState.Taken
        : this.OpenOrComplete(player);
}
