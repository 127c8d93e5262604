/*
 * Fixes the result codes of requests that build, move, remove and speed up things in the city, and
 * of those that set work for its buildings. Each row names a result, a command and up to two
 * changes to the player, which Cases.Check applies before it runs the command's check. The static
 * commands are shared between rows, so a row that needs a variant copies one and overrides fields
 * in the copy. The helpers above the rows bring buildings, tasks and purse into the state that a
 * row needs, with times taken from the player's own server time.
 */
using Game.Players;
using Game.Tests.Players;
using Msg;

namespace Game.Tests.Checks;

public class CityCheckTests
{
    /// <summary>
    /// The first five are looked up in the settled player and must exist there, since the helpers
    /// dereference them without a test. Bush and Path are ids for entries that a row adds itself
    /// with PutBush or PutPath.
    /// </summary>
    const int Base = 1, Field = 2, Forge = 3, Factory = 4, Academy = 5, Bush = 6, Path = 7;

    /// <summary>
    /// An upgrade names a standing building by its id; mine, below, leaves the id at 0 and gives
    /// kind and place instead, which asks for a new building.
    /// </summary>
    static readonly UpgradeBuildingCmd upgrade = new() { BuildingId = Base };
    static readonly UpgradeBuildingCmd mine = new() { Category = BuildingCategoryType.Building, MasterId = (int)BuildingType.Mine, X = 1, Y = 1 };
    static readonly AddDecorationCmd path = new() { AddingNewDecorationMasterId = 1, X = 1, Y = 1 };
    static readonly SetBuildingTaskCmd gear = new() { BuildingId = Forge, TargetId = 1, AddingNum = 2 };
    static readonly SetBuildingTaskCmd research = new() { BuildingId = Academy, TargetId = 10002, AddingNum = 1 };
    /// <summary>
    /// Static fields are initialised in the order in which they are written, so research must stay
    /// above this line, or the copy would be made from null.
    /// </summary>
    static readonly SetBuildingTaskCmd bonus = new(research) { TargetId = 40101 };
    static readonly SkipBuildingActionWaitCmd speedUp = new() { BuildingId = Base, TargetId = 51, TargetNum = 2 };

    /// <summary>
    /// Level 0 stands for a decoration that has been taken down but is still owned: removing it
    /// again is refused, and setting one up succeeds without any rice.
    /// </summary>
    static void PutPath(PlayerState p, int id, int level) =>
        p.CityComp.BuildingList.Put(new() { Id = id, Category = BuildingCategoryType.Decoration, MasterId = 1, Level = level, X = 3, Y = -3 });
    static void PutBush(PlayerState p) => p.CityComp.BuildingList.Put(new() { Id = Bush, Category = BuildingCategoryType.Obstacle, MasterId = 1 });
    static void LackMana(PlayerState p) => p.BaseComp.Mana = 0;
    static void Spend(PlayerState p) => p.SetGems(0, 0);
    /// <summary>
    /// The action starts at the player's present time, so it is still running when the check looks
    /// at it.
    /// </summary>
    static void Begin(PlayerState p, int id) => p.CityComp.GetBuilding(id)!.ActionStartTime = p.CurrentServerTime;
    /// <summary>
    /// A start time of 1 lies so far back that the action has run its full time, but it has not
    /// been closed yet. Speeding it up is therefore refused, while OnBuildingActionEndCmd is
    /// accepted.
    /// </summary>
    static void End(PlayerState p, int id) => p.CityComp.GetBuilding(id)!.ActionStartTime = 1;
    /// <summary>
    /// The task began the given time before now, so 0 means that nothing is finished yet. With
    /// 200_000, an order of three gears at the forge has one made and two still to come.
    /// </summary>
    static void Work(PlayerState p, int id, int target, int num, long passed = 0)
    {
        // The type comes from the building itself, so a task can't contradict the place where it
        // runs; the building must exist.
        var type = CityComponent.GetTaskType(p.CityComp.GetBuilding(id)!);
        p.CityComp.BuildingTaskList.Put(new() { Id = id, TaskType = type, TargetId = target, TargetNum = num, StartTime = p.CurrentServerTime - passed });
    }

    /// <summary>
    /// Several rows fix which test comes first. Item 55 is wrong for a building, yet three of it
    /// give ItemNotEnough and two give InvalidRequest, so the number held is tested before the
    /// kind. Quick skip makes up for missing iron and for another running action in an upgrade, but
    /// a new building without rice and iron is refused even with it. The position with int.MaxValue
    /// and int.MinValue must be refused without an overflow bringing it back onto the map. The 200
    /// decorations take ids 100 to 299, clear of the named buildings.
    /// </summary>
    public static Cases Buildings => new()
    {
        { Result.Ok, upgrade },
        { Result.BuildingNotExist, new UpgradeBuildingCmd { BuildingId = 99 } },
        { Result.UpgradeBuildingLevelHigherThenBaseBuilding, new UpgradeBuildingCmd { BuildingId = Field } },
        { Result.BuildingIsInUpgrading, upgrade, p => Begin(p, Base) },
        { Result.AnotherBuildingActionIsRunning, upgrade, p => Begin(p, Field) },
        { Result.Ok, new UpgradeBuildingCmd(upgrade) { UsingQuickSkip = true }, p => Begin(p, Field), p => p.BaseComp.Iron = 0 },
        { Result.GemsNotEnough, new UpgradeBuildingCmd(upgrade) { UsingQuickSkip = true }, Spend },
        { Result.ResourcesNotEnough, upgrade, p => p.BaseComp.Rice = p.BaseComp.Iron = 0 },
        { Result.BuildingCantBeUpgrade, upgrade, p => p.CityComp.GetBuilding(Base)!.Level = 99 },
        { Result.YouHaveToTakeFinishedTaskFirst, new UpgradeBuildingCmd { BuildingId = Forge },
            p => p.CityComp.GetBuilding(Base)!.Level = 4, p => Work(p, Forge, 1, 1) },

        { Result.Ok, mine },
        { Result.YouCantCreateThisKindOfBuilding, new UpgradeBuildingCmd(mine) { MasterId = (int)BuildingType.Notice } },
        { Result.YouCantCreateThisKindOfBuilding, new UpgradeBuildingCmd(mine) { Category = BuildingCategoryType.Decoration } },
        { Result.OverMaxBuildinghNumberLimitation, new UpgradeBuildingCmd(mine) { MasterId = (int)BuildingType.Forge } },
        { Result.ResourcesNotEnough, new UpgradeBuildingCmd(mine) { UsingQuickSkip = true }, p => p.BaseComp.Rice = p.BaseComp.Iron = 0 },
        { Result.InvalidRequest, new UpgradeBuildingCmd(mine) { X = -12, Y = 5 } }, // where the base stands
        { Result.InvalidRequest, new UpgradeBuildingCmd(mine) { X = int.MaxValue, Y = int.MinValue } },

        { Result.NothingChanged, new MoveBuildingCmd { BuildingId = Base, X = -12, Y = 5 } },
        { Result.Ok, new MoveBuildingCmd { BuildingId = Base, X = -12, Y = 6 } },
        { Result.InvalidRequest, new MoveBuildingCmd { BuildingId = Base, X = -7, Y = 5 } },

        { Result.Ok, path },
        { Result.ResourcesNotEnough, path, p => p.BaseComp.Rice = 4 },
        { Result.Ok, path, p => p.BaseComp.Rice = 0, p => PutPath(p, Path, 0) },
        { Result.OverMaxBuildinghNumberLimitation, path, p => { for (int i = 0; i < 200; i++) PutPath(p, 100 + i, 1); } },
        { Result.YouCantCreateThisKindOfBuilding, new AddDecorationCmd(path) { AddingNewDecorationMasterId = 999 } },
        { Result.BuildingNotExist, new AddDecorationCmd { UnusedDecorationId = 99, X = 1, Y = 1 } },
        { Result.BuildingNotExist, new AddDecorationCmd { UnusedDecorationId = Field, X = 1, Y = 1 } },

        { Result.YouCantRemoveThisBuilding, new RemoveBuildingCmd { BuildingId = Field } },
        { Result.DecorationIsAlreadyRemoved, new RemoveBuildingCmd { BuildingId = Path }, p => PutPath(p, Path, 0) },
        { Result.Ok, new RemoveBuildingCmd { BuildingId = Bush }, PutBush },
        { Result.ObstacleIsInRemoving, new RemoveBuildingCmd { BuildingId = Bush }, PutBush, p => End(p, Bush) },
        { Result.AnotherBuildingActionIsRunning, new RemoveBuildingCmd { BuildingId = Bush }, PutBush, p => Begin(p, Field) },

        { Result.Ok, speedUp, p => Begin(p, Base) },
        { Result.BuildingIsNotInUpgrading, speedUp, p => End(p, Base) },
        { Result.InvalidRequest, new SkipBuildingActionWaitCmd(speedUp) { TargetNum = 0 }, p => Begin(p, Base) },
        { Result.InvalidRequest, new SkipBuildingActionWaitCmd(speedUp) { TargetId = 55 }, p => Begin(p, Base) }, // made for research
        { Result.ItemNotEnough, new SkipBuildingActionWaitCmd(speedUp) { TargetId = 55, TargetNum = 3 }, p => Begin(p, Base) },
        { Result.InvalidRequest, new SkipBuildingActionWaitCmd(speedUp) { SkipType = (SkipActionWaitType)9 }, p => Begin(p, Base) },
        { Result.GemsNotEnough, new SkipBuildingActionWaitCmd(speedUp) { SkipType = SkipActionWaitType.ByGemQuickSkip }, p => Begin(p, Base), Spend },
        { Result.BuildingIsInUpgrading, new OnBuildingActionEndCmd { BuildingId = Base }, p => Begin(p, Base) },
        { Result.Ok, new OnBuildingActionEndCmd { BuildingId = Base }, p => End(p, Base) },
        { Result.BuildingIsNotInUpgrading, new CancelBuildingActionCmd { BuildingId = Base } },
        { Result.InvalidRequest, new CollectResourceCmd { Resource = (ResourceType)4 } },
    };

    /// <summary>
    /// A negative AddingNum takes work back. Of three gears with one made, both -2 and -3 are
    /// accepted, but a single finished gear must be collected first. Too little material is
    /// reported before too little iron, as the row that lacks both shows. The amount 1 &lt;&lt; 30
    /// would overflow a 32-bit product with any factor from 2 up (times 4 gives 0), and must still
    /// count as too much. In the academy 10001 is done and 10002 is next, so 10003 has to wait; a
    /// running 20002 blocks 10002 as well.
    /// </summary>
    public static Cases Tasks => new()
    {
        { Result.Ok, gear },
        { Result.BuildingNotExist, new SetBuildingTaskCmd(gear) { BuildingId = 99 } },
        { Result.InvalidRequest, new SetBuildingTaskCmd(gear) { BuildingId = Field } },
        { Result.MasterDataError, new SetBuildingTaskCmd(gear) { TargetId = 999 } },
        { Result.InvalidRequest, new SetBuildingTaskCmd(gear) { TargetId = 2 } }, // not researched
        { Result.BuildingIsInUpgrading, gear, p => Begin(p, Forge) },
        { Result.MaterialNotEnough, gear, p => p.ItemComp.ObjList.Put(new() { Type = ObjType.Material, Id = 16, Num = 5 }), p => p.BaseComp.Iron = 0 },
        { Result.ResourcesNotEnough, gear, p => p.BaseComp.Iron = 0 },
        { Result.Ok, new SetBuildingTaskCmd(gear) { UsingQuickSkip = true }, p => p.BaseComp.Iron = 0 },
        { Result.MaterialNotEnough, new SetBuildingTaskCmd(gear) { AddingNum = 1 << 30 } },
        { Result.InvalidRequest, new SetBuildingTaskCmd(gear) { AddingNum = 0 } },
        { Result.InvalidRequest, new SetBuildingTaskCmd(gear) { AddingNum = int.MinValue } },
        { Result.Ok, new SetBuildingTaskCmd(gear) { AddingNum = -2 }, p => Work(p, Forge, 1, 3, 200_000) },
        { Result.Ok, new SetBuildingTaskCmd(gear) { AddingNum = -3 }, p => Work(p, Forge, 1, 3, 200_000) }, // one is made, and stays
        { Result.YouHaveToTakeFinishedTaskFirst, new SetBuildingTaskCmd(gear) { AddingNum = -1 }, p => Work(p, Forge, 1, 1, 200_000) },
        { Result.YouHaveToTakeFinishedTaskFirst, new SetBuildingTaskCmd { BuildingId = Factory, TargetId = 1, AddingNum = 1 }, p => Work(p, Factory, 2, 1) },

        { Result.Ok, research },
        { Result.YouCantResearchThisItemNow, new SetBuildingTaskCmd(research) { TargetId = 10001 } }, // done
        { Result.YouCantResearchThisItemNow, new SetBuildingTaskCmd(research) { TargetId = 10003 } },
        { Result.ResearchTaskIsStillRunning, research, p => Work(p, Academy, 20002, 1) },
        { Result.InvalidRequest, new SetBuildingTaskCmd(research) { AddingNum = 2 } },
        { Result.ResourcesNotEnough, bonus, LackMana },
        { Result.Ok, new SetBuildingTaskCmd(bonus) { UsingQuickSkip = true }, LackMana },
        { Result.GemsNotEnough, new SetBuildingTaskCmd(bonus) { UsingQuickSkip = true }, LackMana, Spend },

        { Result.ThereIsNoAnyFinishedTaskToTake, new TakeBuildingTaskResultCmd { BuildingId = Forge }, p => Work(p, Forge, 1, 1) },
        { Result.Ok, new TakeBuildingTaskResultCmd { BuildingId = Forge }, p => Work(p, Forge, 1, 3, 200_000) },
        { Result.ThereIsNothingNeedToSkip, new SkipBuildingTaskWaitCmd { BuildingId = Forge, TargetId = 51, TargetNum = 1 } },
        { Result.Ok, new SkipBuildingTaskWaitCmd { BuildingId = Forge, TargetId = 51, TargetNum = 1 }, p => Work(p, Forge, 1, 1) },
        { Result.Ok, new SkipBuildingTaskWaitCmd { BuildingId = Academy, TargetId = 55, TargetNum = 1 }, p => Work(p, Academy, 10002, 1) },
        { Result.InvalidRequest, new SkipBuildingTaskWaitCmd { BuildingId = Forge, TargetId = 55, TargetNum = 1 }, p => Work(p, Forge, 1, 1) },
    };

    /// <summary>
    /// MemberData finds both sets by name and needs them public and static. Cases.Check makes a new
    /// player for each row, so the order of rows doesn't matter.
    /// </summary>
    [Theory, MemberData(nameof(Buildings)), MemberData(nameof(Tasks))]
    public void Requests_about_the_city_are_checked(Result expected, ICheckedCmd cmd, Action<PlayerState> given) => Cases.Check(expected, cmd, given);
}
