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
/// How far a building is with its task: pieces done and still to make, the time that each takes, and what is left of the next one's.
/// </summary>
public readonly record struct BuildingTaskState(
    BuildingTaskType TaskType, int TargetId, int TotalNum, int DoneNum, long Duration, long EndTime, long LeftMSForNextItemFinished)
{
    public int MakingNum => TotalNum - DoneNum;
}

public sealed partial class CityComponent
{
    /// <summary>Gems to end what is going on with a building, an obstacle or a task right now.</summary>
    public int GetUpgradeSkipCost(int buildingId) => GetBuilding(buildingId) is { } building ? GetSkipCost(GetActionEndTime(building)) : 0;
    public int GetTaskSkipCost(int buildingId) => GetSkipCost(GetTaskEndTime(GetBuildingTask(buildingId)));
    int GetSkipCost(long endTime) => GetGemsForTime(endTime - player.CurrentServerTime);

    /// <summary>Whether the player can cut a wait short, with items made for it or with gems.</summary>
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

    /// <summary>What a building works on; nothing for those that only stand there.</summary>
    public static BuildingTaskType GetTaskType(BuildingData building) => (building.Category, (BuildingType)building.MasterId) switch
    {
        (BuildingCategoryType.Building, BuildingType.Forge) => BuildingTaskType.CraftEquipment,
        (BuildingCategoryType.Building, BuildingType.Factory) => BuildingTaskType.CraftBattleItem,
        (BuildingCategoryType.Building, BuildingType.Academy) => BuildingTaskType.AcademyResearch,
        _ => BuildingTaskType.Unknown,
    };

    /// <summary>
    /// Whether a building may make this: a recipe wants a level of its own number and its research done, a research what comes before it.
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

    /// <summary>Whether a research is the next one of its group, and the groups before that are begun.</summary>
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

    /// <summary>A research that is done. Nobody has to fetch it: the client asks for its result by itself.</summary>
    public BuildingTaskData? GetFinishedResearch() => BuildingTaskList.FirstOrDefault(task =>
        task.TaskType == BuildingTaskType.AcademyResearch && GetBuildingTaskState(task) is { TotalNum: > 0, MakingNum: 0 });

    /// <summary>0 for no task, and for one that has not begun.</summary>
    public long GetTaskEndTime(BuildingTaskData? task) => task is { StartTime: > 0 } ? GetBuildingTaskState(task).EndTime : 0;

    /// <summary>The time that something takes, in milliseconds, with the player's researches.</summary>
    public long GetDuration(int seconds, BuffType speedUp) => PlayerState.CalcValueWithBuff(seconds * 1000L, player.GetTotalBuffValue(speedUp), false);

    /// <summary>Whether the player can pay for work; or, to have it done at once, the gems that buy its time and what he lacks for it.</summary>
    public Result CheckCosts(Recipe recipe, int num, bool usingQuickSkip)
    {
        if (!usingQuickSkip) return player.CheckPrice(recipe.Costs, num);
        var notForGems = recipe.Costs.Where(cost => !recipe.GemsReplace(cost.Type));
        return player.CheckPrice(notForGems, num).Then(player.CheckPrice(ObjType.FreeGem, GetQuickSkipInfo(recipe, num).TotalRequiredGem));
    }

    public QuickSkipInfo GetQuickSkipInfoForUpgradeBuilding(int type, int targetLevel) =>
        GetQuickSkipInfo(Core.BuildingUpgrade.GetUpgradeInfo(type, targetLevel)?.Recipe, 1);

    /// <summary>Gems buy no mana, so there is no offer while some is missing, except for a research, which can be had without it.</summary>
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
