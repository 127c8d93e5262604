/*
 * Runs the production of a building from a stored start time and number of pieces, with no timer:
 * what is done follows from the clock. SetTask adds or cancels pieces, SkipWait moves the start
 * back, and TakeResult hands out the finished pieces and moves the start forward past them.
 * SetTask and TakeResult end their change of the task in Resize, which stores it or empties the
 * building's entry. Only the choice of equipment is random, so only TakeResult needs an instance.
 */
using Game.Master;
using Game.Master.Core;
using Game.Master.Gacha;
using Game.Players;
using Msg;

namespace Game.Server;

/// <summary>
/// Handles the tasks of forge, workshop and academy. A task's start time is that of its first piece that has not been taken; everything else is
/// calculated from it.
/// </summary>
sealed class TaskRequests(Random random) : IFeature
{
    public static void Register(Requests requests, World world)
    {
        requests.On<SetBuildingTaskCmd, SetBuildingTaskReply>(SetTask);
        requests.On<SkipBuildingTaskWaitCmd, SkipBuildingTaskWaitReply>(SkipWait);
        requests.On<TakeBuildingTaskResultCmd, TakeBuildingTaskResultReply>(new TaskRequests(world.Random).TakeResult);
    }

    static SetBuildingTaskReply SetTask(SetBuildingTaskCmd cmd, PlayerState player)
    {
        var city = player.CityComp;
        var type = CityComponent.GetTaskType(city.GetBuilding(cmd.BuildingId)!);
        var recipe = city.GetRecipe(type, cmd.TargetId)!;
        var task = city.GetBuildingTask(cmd.BuildingId) ?? new() { Id = cmd.BuildingId, TaskType = type, TargetId = cmd.TargetId };
        // Only pieces not yet finished can be cancelled: with AddingNum -5 and 3 in the making,
        // adding is -3. The limit does not touch positive numbers, so Begin can use cmd.AddingNum.
        int adding = Math.Max(cmd.AddingNum, -city.GetBuildingTaskState(task).MakingNum);
        if (adding > 0) Begin(cmd, recipe, task, player);
        else foreach (var cost in recipe.Costs) player.GiveBeyondLimit(cost.Type, cost.Num * -(long)adding, cost.Id);
        // Must follow Begin, which calculates the start time from the number of pieces before the
        // new ones.
        Resize(task, adding, player);
        return new();
    }

    /// <summary>Pays for the added pieces, and adjusts the task's start time.</summary>
    static void Begin(SetBuildingTaskCmd cmd, Recipe recipe, BuildingTaskData task, PlayerState player)
    {
        var city = player.CityComp;
        // This is the time for one piece. If a task is idle with 2 untaken pieces of duration 60,
        // its start becomes now - 120: those 2 remain finished, and the next piece begins now.
        long duration = city.GetDuration(recipe.Time, recipe.SpeedUp);
        // The time for which the building was idle does not count for the new pieces.
        if (city.GetBuildingTaskState(task).MakingNum == 0) task.StartTime = player.CurrentServerTime - duration * task.TargetNum;
        if (cmd.UsingQuickSkip)
        {
            CityRequests.Buy(city.GetQuickSkipInfo(recipe, cmd.AddingNum), player);
            // Moving the start back by the time of all new pieces makes them count as finished: in
            // the example above, 3 skipped pieces give now - 300, thus 5 finished ones.
            task.StartTime -= duration * cmd.AddingNum;
        }
        foreach (var cost in recipe.Costs)
        {
            // Multiplied as long, because a large order could overflow an int.
            long price = cost.Num * (long)cmd.AddingNum;
            // Gems can replace the mana for research, which then takes as much as the player has.
            player.Pay(cost.Type, cmd.UsingQuickSkip ? Math.Min(price, player.GetNum(cost.Type, cost.Id)) : price, cost.Id);
        }
    }

    static void Resize(BuildingTaskData task, int by, PlayerState player)
    {
        task.TargetNum += by;
        // When no piece is left, an entry with only the building's id takes the task's place.
        player.CityComp.BuildingTaskList.Put(task.TargetNum > 0 ? task : new() { Id = task.Id });
    }

    static SkipBuildingTaskWaitReply SkipWait(SkipBuildingTaskWaitCmd cmd, PlayerState player)
    {
        var task = player.CityComp.GetBuildingTask(cmd.BuildingId)!;
        long left = player.CityComp.GetTaskEndTime(task) - player.CurrentServerTime;
        task.StartTime -= CityRequests.PayForTime(left, cmd.SkipType, cmd.TargetId, cmd.TargetNum, player);
        return new();
    }

    TakeBuildingTaskResultReply TakeResult(TakeBuildingTaskResultCmd cmd, PlayerState player)
    {
        var task = player.CityComp.GetBuildingTask(cmd.BuildingId)!;
        // Read before the task is changed, because the steps below need the number, type and
        // target as they were.
        var state = player.CityComp.GetBuildingTaskState(task);
        // Removes the time of the taken pieces only, so the piece in the making keeps its
        // progress: with start 1000, duration 60 and 2 done, the start becomes 1120.
        task.StartTime += state.Duration * state.DoneNum;
        Resize(task, -state.DoneNum, player);
        switch (state.TaskType)
        {
            case BuildingTaskType.CraftEquipment: GiveEquipment(state.TargetId, state.DoneNum, player); break;
            case BuildingTaskType.CraftBattleItem: GiveItems(state.TargetId, state.DoneNum, player); break;
            default:
                player.ResearchList.Put(new() { GroupId = player.Tables.Core.BuildingAcademySetting.GetGroupId(state.TargetId), ResearchId = state.TargetId });
                break;
        }
        return new();
    }

    void GiveEquipment(int recipeId, int num, PlayerState player)
    {
        // Each piece is rolled on its own, so one batch can contain different kinds.
        for (int i = 0; i < num; i++) player.Give(ObjType.Equipment, 1, Roll(recipeId, player.Tables).Id);
        player.Profile.CraftedEquipmentNum += num;
        player.MissionComp.CountDailyMission(DailyMissionType.MakeEquipmentNum, num);
        player.MissionComp.CountCrafted(GardenMissionType.CraftedSpecifiedEquipment, recipeId, num);
    }

    static void GiveItems(int recipeId, int num, PlayerState player)
    {
        var made = player.Tables.Core.BuildingFactorySetting[recipeId].GetProduct(num);
        player.Give(made.Type, made.Num, made.Id);
        // Counts the pieces made, not the items received, which GetProduct determines.
        player.Profile.CraftedBattleItemNum += num;
        player.MissionComp.CountDailyMission(DailyMissionType.MakeItemNum, num);
        player.MissionComp.CountCrafted(GardenMissionType.CraftedSpecifiedBattleItem, recipeId, num);
    }

    /// <summary>Rolls the rarity by the recipe's odds, and then one of its kinds of that rarity.</summary>
    EquipmentTableRecord Roll(int recipeId, MasterSet tables)
    {
        var odds = tables.Gacha.EquipmentSetting[recipeId];
        // A rarity's weight is shared equally by its kinds: with weights 70 and 30, and 3 kinds in
        // the second group, each of those has a chance of 10 percent.
        var ofRarity = random.Pick(tables.GetForgeYield(recipeId).GroupBy(kind => kind.Rarity), kinds => odds.GetWeight(kinds.Key));
        return random.Pick(ofRarity, _ => 1);
    }
}
