using System.Globalization;
using Game.Master.Core;
using Game.Master.Shop;
using Msg;
using BuildingType = Msg.BuildingType;

namespace Game.Players;

/// <summary>What it takes to finish something at once: gems for its time, and for the rice and iron that the player lacks.</summary>
public readonly record struct QuickSkipInfo(
    long DurationMS, int SkipRequiredGemForDuration, long LackedRice, int SkipRequiredGemForLackedRice, long LackedIron, int SkipRequiredGemForLackedIron)
{
    public int TotalRequiredGem =>
        (int)Math.Min((long)SkipRequiredGemForDuration + SkipRequiredGemForLackedRice + SkipRequiredGemForLackedIron, int.MaxValue);

    /// <summary>For a log: each amount with the gems that it costs.</summary>
    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"\nDurationMS={DurationMS}/{SkipRequiredGemForDuration}\nLackedRice={LackedRice}/{SkipRequiredGemForLackedRice}"
        + $"\nLackedIron={LackedIron}/{SkipRequiredGemForLackedIron}\nTotal={TotalRequiredGem}");
}

/// <summary>
/// The progress of a building's task: the pieces done and still to make, the time that each takes, and the time left for the next one.
/// </summary>
public readonly record struct BuildingTaskState(
    BuildingTaskType TaskType, int TargetId, int TotalNum, int DoneNum, long Duration, long EndTime, long LeftMSForNextItemFinished)
{
    public int MakingNum => TotalNum - DoneNum;
}

public sealed partial class CityComponent
{
    /// <summary>The gems to finish the upgrade of a building, the removal of an obstacle or a task at once.</summary>
    public int GetUpgradeSkipCost(int buildingId) => GetBuilding(buildingId) is { } building ? GetSkipCost(GetActionEndTime(building)) : 0;
    public int GetTaskSkipCost(int buildingId) => GetSkipCost(GetTaskEndTime(GetBuildingTask(buildingId)));
    int GetSkipCost(long endTime) => GetGemsForTime(endTime - player.CurrentServerTime);

    /// <summary>Whether the player can shorten a wait, with items for that kind of wait or with gems.</summary>
    public Result CheckSkip(SkipActionWaitType way, SpeedUpItemEffectType wait, int itemId, int itemNum, int gems)
    {
        if (way == SkipActionWaitType.ByGemQuickSkip) return player.CheckPrice(ObjType.FreeGem, gems);
        if (way != SkipActionWaitType.ByItemSpeedUp || itemNum < 1) return Result.InvalidRequest;
        bool fits = Core.General.Find(itemId)?.IsSpeedUp(wait) == true;
        return player.CheckPrice(ObjType.GeneralItem, itemNum, itemId).Then(fits ? Result.Ok : Result.InvalidRequest);
    }

    public Recipe? GetRecipe(BuildingTaskType type, int targetId) => type switch
    {
        BuildingTaskType.CraftEquipment => Core.BuildingForgeSetting.Find(targetId)?.Recipe,
        BuildingTaskType.CraftBattleItem => Core.BuildingFactorySetting.Find(targetId)?.Recipe,
        BuildingTaskType.AcademyResearch => Core.BuildingAcademySetting.Find(targetId)?.Recipe,
        _ => null,
    };

    /// <summary>The kind of task that a building works on; Unknown for buildings without tasks.</summary>
    public static BuildingTaskType GetTaskType(BuildingData building) => (building.Category, (BuildingType)building.MasterId) switch
    {
        (BuildingCategoryType.Building, BuildingType.Forge) => BuildingTaskType.CraftEquipment,
        (BuildingCategoryType.Building, BuildingType.Factory) => BuildingTaskType.CraftBattleItem,
        (BuildingCategoryType.Building, BuildingType.Academy) => BuildingTaskType.AcademyResearch,
        _ => BuildingTaskType.Unknown,
    };

    /// <summary>
    /// Whether a building can make something. A recipe requires its research, and a building whose level is at least the recipe's number; research
    /// requires the level of its rank, and the research before it.
    /// </summary>
    public bool IsUnlocked(BuildingData building, int targetId)
    {
        var academy = Core.BuildingAcademySetting;
        int level = GetCurrentBuildingLevel(building);
        return GetTaskType(building) switch
        {
            BuildingTaskType.CraftBattleItem => level >= targetId && IsRecipeKnown(ResearchCategory.BattleItem),
            BuildingTaskType.CraftEquipment => level >= targetId && IsRecipeKnown(ResearchCategory.Equipment),
            _ => academy.Find(targetId) is { } research && level >= research.Rank && IsNext(research),
        };

        bool IsRecipeKnown(ResearchCategory category) =>
            academy.GetRecordFromCategory((int)category, targetId) is { } research && player.ResearchList[research.GroupId] != null;
    }

    /// <summary>Whether a research is the next one of its group, and the groups on which that depends have been started.</summary>
    bool IsNext(BuildingAcademySettingRecord research)
    {
        int reached = player.ResearchList[research.GroupId]?.ResearchId ?? 0;
        var next = Core.BuildingAcademySetting.Records.Values.Where(r => r.GroupId == research.GroupId && r.Id > reached).MinBy(r => r.Id);
        return next == research && Core.BuildingAcademyResearchGroup.Find(research.GroupId) is { } group
            && new[] { group.PrevResearch1, group.PrevResearch2, group.PrevResearch3 }.All(before => before <= 0 || player.ResearchList[before] != null);
    }

    public BuildingTaskState GetTaskState(int buildingId) => GetBuildingTaskState(GetBuildingTask(buildingId));

    /// <summary>A task makes one piece after the other, without a pause.</summary>
    public BuildingTaskState GetBuildingTaskState(BuildingTaskData? task)
    {
        if (task is not { TargetNum: > 0 } || GetRecipe(task.TaskType, task.TargetId) is not { } recipe) return default;
        long duration = GetDuration(recipe.Time, recipe.SpeedUp), passed = player.CurrentServerTime - task.StartTime;
        int done = duration <= 0 ? task.TargetNum : (int)Math.Clamp(passed / duration, 0, task.TargetNum);
        long left = done < task.TargetNum ? (done + 1) * duration - passed : 0;
        return new(task.TaskType, task.TargetId, task.TargetNum, done, duration, task.StartTime + duration * task.TargetNum, left);
    }

    /// <summary>A finished research. The player does not have to collect it: the client requests its result by itself.</summary>
    public BuildingTaskData? GetFinishedResearch() => BuildingTaskList.FirstOrDefault(task =>
        task.TaskType == BuildingTaskType.AcademyResearch && GetBuildingTaskState(task) is { TotalNum: > 0, MakingNum: 0 });

    /// <summary>0 for no task, and for one that has not begun.</summary>
    public long GetTaskEndTime(BuildingTaskData? task) => task is { StartTime: > 0 } ? GetBuildingTaskState(task).EndTime : 0;

    /// <summary>The time that something takes in milliseconds, shortened by the player's research.</summary>
    public long GetDuration(int seconds, BuffType speedUp) => PlayerState.CalcValueWithBuff(seconds * 1000L, player.GetTotalBuffValue(speedUp), false);

    /// <summary>Whether the player can pay for a task or, to finish it at once, has the gems for its time and for the missing resources.</summary>
    public Result CheckCosts(Recipe recipe, int num, bool usingQuickSkip)
    {
        if (!usingQuickSkip) return player.CheckPrice(recipe.Costs, num);
        var notForGems = recipe.Costs.Where(cost => !recipe.GemsReplace(cost.Type));
        return player.CheckPrice(notForGems, num).Then(player.CheckPrice(ObjType.FreeGem, GetQuickSkipInfo(recipe, num).TotalRequiredGem));
    }

    public QuickSkipInfo GetQuickSkipInfoForUpgradeBuilding(int type, int targetLevel) =>
        GetQuickSkipInfo(Core.BuildingUpgrade.GetUpgradeInfo(type, targetLevel)?.Recipe, 1);

    /// <summary>Gems cannot replace mana, so there is no offer while some is missing. Only research can be bought without it.</summary>
    public QuickSkipInfo GetQuickSkipInfo(Recipe? recipe, int num)
    {
        if (recipe == null || num <= 0 || (!recipe.GemsReplace(ObjType.Mana) && Lacked(ObjType.Mana) > 0)) return default;
        long duration = GetDuration(recipe.Time, recipe.SpeedUp) * num;
        long rice = Lacked(ObjType.Rice), iron = Lacked(ObjType.Iron);
        return new(duration, GetGemsForTime(duration), rice, GetGems(rice, Shop.PurchaseRiceNumPerGem), iron, GetGems(iron, Shop.PurchaseIronNumPerGem));

        long Lacked(ObjType type) => Math.Max(0, recipe.Costs.Where(cost => cost.Type == type).Sum(cost => (long)cost.Num * num) - player.GetNum(type));
    }

    public int GetGemsForTime(long duration) => GetGems(duration, Shop.PurchaseSecondsPerGem * 1000L);
    static int GetGems(long value, long unitValue) => value <= 0 ? 0 : GameUtility.CalcRequiredGem(value, unitValue);
    ResourcesShopAttribute Shop => player.Tables.Shop.ResourcesShop.Attribute;
}
