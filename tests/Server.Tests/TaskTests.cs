/*
 * Runs building tasks and gear level-ups through Play, which sends commands to the server and
 * exposes the player state that results. Tests of tasks begin with StartWith, then send set, skip
 * and take commands or move the clock, and compare the state with sums of their own. Finished
 * pieces stay in the task until a take command hands them over, so paying, making and receiving
 * are checked apart. Whoever calls StartWith must dispose the Play it returns.
 */
using Game.Master.Core;
using Game.Master.Gacha;
using Game.Players;
using Msg;
using BuildingType = Msg.BuildingType;

namespace Game.Server.Tests;

public class TaskTests
{
    /// <summary>
    /// Recipe serves as the target of tasks, the level given to the building and the id of the
    /// battle item that is counted, so a change must suit all three.
    /// </summary>
    const int Recipe = 2, Stock = 500;

    /// <summary>A rich player with a building of level 2, who knows the first two recipes of each kind.</summary>
    static async Task<(Play Play, int Id)> StartWith(BuildingType type)
    {
        var play = await Play.Start(dev: true);
        play.Cheat(CheatCodeType.AddGem, 100_000);
        foreach (var resource in new[] { ResourceType.Rice, ResourceType.Iron, ResourceType.Mana })
            play.Cheat(CheatCodeType.AddResource, (int)resource, 50_000);
        foreach (int material in new[] { 16, 17, 18 }) play.Cheat(CheatCodeType.AddItem, (int)AddObjType.Material, material, Stock);
        foreach (int research in new[] { 10001, 10002, 20001, 20002 }) play.Cheat(CheatCodeType.SetResearch, research);
        play.Cheat(CheatCodeType.SetBuildingLevel, CityComponent.BaseId, 8);
        var (x, y) = Play.FindPlace(play.State, type);
        // Read before the build command, because the new building receives this id and NextId then
        // moves on.
        int id = play.State.CityComp.BuildingList.NextId;
        var build = new UpgradeBuildingCmd { Category = BuildingCategoryType.Building, MasterId = (int)type, X = x, Y = y, UsingQuickSkip = true };
        Assert.Equal(Result.Ok, play.Send(build).Rcode);
        play.Cheat(CheatCodeType.SetBuildingLevel, id, Recipe);
        return (play, id);
    }

    /// <summary>The test itself counts the work that is left and the pieces that are ready.</summary>
    [Theory, InlineData(BuildingType.Forge, 1), InlineData(BuildingType.Factory, 2)]
    public async Task What_was_paid_is_made_queued_or_refunded_and_no_piece_comes_early_or_twice(BuildingType type, int seed)
    {
        var (play, id) = await StartWith(type);
        await using var _ = play;
        // The fixed seed repeats the same run, so a failing step can be reproduced.
        var random = new Random(seed);
        bool isForge = type == BuildingType.Forge;
        var recipe = play.State.CityComp.GetRecipe(CityComponent.GetTaskType(play.State.CityComp.GetBuilding(id)!), Recipe)!;
        var hourglass = Play.Tables.Core.General.Records.Values.First(item => item.IsSpeedUp(SpeedUpItemEffectType.Crafting));
        play.Cheat(CheatCodeType.AddItem, (int)AddObjType.GeneralItem, hourglass.Id, Stock);
        // The holdings before any task are the fixed sum that each step is checked against.
        int[] owned = [.. recipe.Costs.Select(cost => play.State.GetNum(cost.Type, cost.Id))];
        // The model: left is seconds of unfinished work, waiting counts pieces that are ready, and
        // taken counts those handed over.
        int each = recipe.Time, left = 0, waiting = 0, taken = 0, products = Products();

        for (int step = 0; step < 120; step++)
        {
            int num = random.Next(1, 4);
            // A case whose guard fails falls to default, so a refused command must leave the state
            // as it was, and the clock then moves instead.
            switch (random.Next(9))
            {
                case 0 or 1 when Set(num): left += num * each; break;
                case 2 when Set(num, isQuick: true): waiting += num; break;
                // With 60 seconds a piece and 90 left, two pieces are in the making; stopping both
                // would give -30, hence the floor of 0.
                case 3 when Set(-num): left = Math.Max(0, left - num * each); break;
                case 4 when Skip(SkipActionWaitType.ByItemSpeedUp): Work(hourglass.EffectParam1); break;
                case 5 when num == 1 && Skip(SkipActionWaitType.ByGemQuickSkip): Work(left); break;
                case 6:
                    // Taking must succeed exactly when something is ready.
                    Assert.Equal(waiting > 0, play.Send(new TakeBuildingTaskResultCmd { BuildingId = id }).Rcode == Result.Ok);
                    (taken, waiting) = (taken + waiting, 0);
                    break;
                case 7 when num == 1:
                    // The model is left alone here, so the checks below require tasks and stocks
                    // to outlive a restart.
                    await play.RestartServer();
                    play.StartClient();
                    break;
                default:
                    // Ranges from 0 to just under two pieces' time, so a step may finish no piece,
                    // one or two.
                    int seconds = random.Next(2 * each);
                    play.Time.Advance(TimeSpan.FromSeconds(seconds));
                    Work(seconds);
                    break;
            }
            var task = play.State.CityComp.GetTaskState(id);
            Assert.Equal((waiting, Making(), taken), (task.DoneNum, task.MakingNum, Products() - products));
            // EndTime is in milliseconds and may lie in the past once the work is done, so the
            // difference is floored at 0.
            Assert.Equal(left * 1000L, Math.Max(0, task.EndTime - play.State.CurrentServerTime));
            // What is held plus the cost of pieces taken or still in the task must equal the first
            // stock. At a cost of 5, with 2 taken and 3 in the task, 475 + 25 gives 500. Stopped
            // pieces leave TotalNum, so this demands their full refund.
            Assert.Equal(owned, recipe.Costs.Select(cost => play.State.GetNum(cost.Type, cost.Id) + cost.Num * (taken + task.TotalNum)));
        }
        // Guards against a run that passes without having delivered anything.
        Assert.True(taken > 0);
        Assert.Equal(taken, isForge ? play.State.Profile.CraftedEquipmentNum : play.State.Profile.CraftedBattleItemNum);

        // Rounds up, as a piece partly done is still in the making: at 60 seconds each, 61 left
        // means 2 pieces and 60 means 1.
        int Making() => (left + each - 1) / each;
        int Products() => isForge ? play.State.CharaComp.EquipmentList.Count() : play.State.GetNum(ObjType.BattleItem, Recipe);

        bool Set(int num, bool isQuick = false) =>
            play.Send(new SetBuildingTaskCmd { BuildingId = id, TargetId = Recipe, AddingNum = num, UsingQuickSkip = isQuick }).Rcode == Result.Ok;

        bool Skip(SkipActionWaitType way) =>
            play.Send(new SkipBuildingTaskWaitCmd { BuildingId = id, SkipType = way, TargetId = hourglass.Id, TargetNum = 1 }).Rcode == Result.Ok;

        // Counts finished pieces as the drop in Making, so the old number must be read before left
        // changes. At 60 seconds each, 130 left is 3 pieces; 80 seconds of work leave 50, or 1
        // piece, and 2 become ready.
        void Work(int seconds)
        {
            int before = Making();
            left = Math.Max(0, left - seconds);
            waiting += before - Making();
        }
    }

    /// <summary>The client saw three pieces in the making when it asked. No result may be one that sends the player back to the title.</summary>
    [Theory, InlineData(1, Result.Ok), InlineData(3, Result.YouHaveToTakeFinishedTaskFirst)]
    public async Task Pieces_that_are_finished_while_a_batch_is_stopped_or_hurried_stay(int finished, Result answer)
    {
        var (play, id) = await StartWith(BuildingType.Factory);
        await using var _ = play;
        play.Send(new SetBuildingTaskCmd { BuildingId = id, TargetId = Recipe, AddingNum = 3 });
        play.Time.Advance(TimeSpan.FromMilliseconds(play.State.CityComp.GetTaskState(id).Duration * finished));

        // Asks to stop all three although some are done. With one finished, the other two are
        // dropped and the answer is Ok; with three finished, nothing can be stopped.
        Assert.Equal(answer, play.Send(new SetBuildingTaskCmd { BuildingId = id, TargetId = Recipe, AddingNum = -3 }).Rcode);
        Assert.Equal((finished, finished), (play.State.CityComp.GetTaskState(id).TotalNum, play.State.CityComp.GetTaskState(id).DoneNum));
        var speedUp = new SkipBuildingTaskWaitCmd { BuildingId = id, SkipType = SkipActionWaitType.ByGemQuickSkip };
        // Just finished pieces remain, so there is no wait to shorten.
        Assert.Equal(Result.ThereIsNothingNeedToSkip, play.Send(speedUp).Rcode);
    }

    [Fact]
    public async Task The_forge_rolls_by_its_odds_and_counts_for_missions_when_the_pieces_are_taken()
    {
        const int Pieces = 120;
        var (play, id) = await StartWith(BuildingType.Forge);
        await using var _ = play;
        var missions = play.State.MissionComp;
        int gems = play.State.BaseComp.Gems;
        // Priced before the order, so that the gems spent can be compared with the quote.
        int price = play.State.CityComp.GetQuickSkipInfo(Play.Tables.Core.BuildingForgeSetting[Recipe].Recipe, Pieces).TotalRequiredGem;

        play.Send(new SetBuildingTaskCmd { BuildingId = id, TargetId = Recipe, AddingNum = Pieces, UsingQuickSkip = true });
        // The pieces are made and paid for, yet the daily mission stays at 0 until they are taken.
        Assert.Equal((gems - price, 0), (play.State.BaseComp.Gems, missions.GetDailyMissionNum(DailyMissionType.MakeEquipmentNum)));
        var made = play.Send(new TakeBuildingTaskResultCmd { BuildingId = id }).ResultSet.Equipments;

        Assert.Subset(Play.Tables.GetForgeYield(Recipe).Select(kind => kind.Id).ToHashSet(), made.Select(piece => piece.MasterId).ToHashSet());
        // The rolls are random, so only a wide range is asked for: 1 to 60 of the 120 pieces.
        Assert.InRange(made.Count(piece => Play.Tables.Core.EquipmentTable[piece.MasterId].Rarity == 2), 1, Pieces / 2);
        Assert.Equal(Pieces, missions.GetDailyMissionNum(DailyMissionType.MakeEquipmentNum));
        play.Send(new SetBuildingTaskCmd { BuildingId = id, TargetId = 1, AddingNum = 2, UsingQuickSkip = true });
        play.Send(new TakeBuildingTaskResultCmd { BuildingId = id });
        // Of the missions that name the first recipe, one means the forge's and one the workshop's.
        Assert.Equal((2, 0), (missions.GetGardenMissionCurrentValue(303), missions.GetGardenMissionCurrentValue(205)));
    }

    [Fact]
    public async Task A_refund_of_mana_is_whole_also_when_the_wells_have_filled_the_store_again()
    {
        var (play, id) = await StartWith(BuildingType.Factory);
        await using var _ = play;
        play.Send(new SetBuildingTaskCmd { BuildingId = id, TargetId = Recipe, AddingNum = 2 });
        // Fills the store after the cost was paid; a refund cut off at a storage limit would then
        // fall short of the sum below.
        play.Cheat(CheatCodeType.AddResource, (int)ResourceType.Mana, 50_000);
        int mana = play.State.BaseComp.Mana;

        play.Send(new SetBuildingTaskCmd { BuildingId = id, TargetId = Recipe, AddingNum = -2 });

        Assert.Equal(mana + 2 * Play.Tables.Core.BuildingFactorySetting[Recipe].Resource1Num, play.State.BaseComp.Mana);
        // Stopping the last pieces removes the task itself, not just its count.
        Assert.Empty(play.State.CityComp.BuildingTaskList);
    }

    [Fact]
    public async Task Gear_takes_up_ten_pieces_at_most_at_the_rate_of_its_old_level_and_stops_at_its_highest()
    {
        const int Plain = 1, Finest = 21;
        await using var play = await Play.Start(dev: true);
        var chara = play.State.CharaComp;
        // The plain piece gets this id and the eleven fine ones the ids after it, which Feed
        // relies on.
        int id = chara.EquipmentList.NextId;
        play.Cheat(CheatCodeType.AddEquipment, Plain, 1);
        play.Cheat(CheatCodeType.AddEquipment, Finest, 11);
        // The step is taken at the starting level, and all ten pieces are charged at its rate
        // though the gear rises far beyond it.
        var step = Play.Tables.Core.EquipmentLevelUpSetting.GetStep(1, 1)!;
        var (rice, iron) = (play.State.BaseComp.Rice, play.State.BaseComp.Iron);

        Assert.Equal(Result.InvalidRequest, Feed(1, 11).Rcode);
        Assert.Equal(Enumerable.Range(id + 1, 10), Feed(1, 10).UsedEquipmentIds);

        Assert.Equal((rice - 10 * step.Rice, iron - 10 * step.Iron), (play.State.BaseComp.Rice, play.State.BaseComp.Iron));
        // Surplus experience is dropped: the total is exactly that of the highest level.
        Assert.Equal(Play.Tables.Core.EquipmentLevelUpSetting.GetTotalExp(1, chara.GetMaxLevel(Plain)), chara.GetEquipment(id)!.Exp);
        Assert.Null(chara.GetEquipment(id + 1));
        // Both counters go up once for each request, not for each piece used.
        Assert.Equal((1, 1), (play.State.Profile.EquipmentLevelUpCount, play.State.MissionComp.GetDailyMissionNum(DailyMissionType.LevelUpEquipmentTimes)));
        // The piece at offset 11 is the one left over, so the refusal is due to the gear's level
        // and not to a missing piece.
        Assert.Equal(Result.EquipmentIsInMaxLevel, Feed(11, 1).Rcode);

        LevelUpEquipmentReply Feed(int first, int num) =>
            play.Send(new LevelUpEquipmentCmd { Id = id, UsedEquipmentIds = { Enumerable.Range(id + first, num) } });
    }
}
