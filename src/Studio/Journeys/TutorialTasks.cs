/*
 * Walks through the tutorial's records in the order of their table and turns each into the request
 * its command calls for. PlayTutorial drives the loop and lets building work end between steps;
 * Take picks the request and passes the step's id along. Several steps look up what earlier ones
 * left in the player's state, such as a building or the team, so they must run one after another.
 */
namespace Game.Journeys;

/// <summary>Sends the requests of the tutorial.</summary>
static class TutorialTasks
{
    const int Bush = 1;

    public static void PlayTutorial(this JourneyPlayer me)
    {
        var player = me.State;
        // The clock is moved on ten seconds at a time until no building is being upgraded, and
        // only then does the next step start.
        foreach (var step in player.Tables.Core.TutorialFlag.Records.Values)
        {
            Take(me, step);
            while (player.CityComp.GetUpgradingBuildingNum() > 0) me.Spend(TimeSpan.FromSeconds(10));
        }
    }

    static void Take(JourneyPlayer me, TutorialFlagRecord step)
    {
        var player = me.State;
        int next = step.StepId;
        switch (step.Command)
        {
            case TutorialCommands.InputName: me.Send(new ChangeNameCmd { Name = "Robin", TutorialId = next }); break;
            case TutorialCommands.Collect: me.Send(new CollectResourceCmd { Resource = CityComponent.GetProduct(step.Param), TutorialId = next }); break;
            case TutorialCommands.UpgradeBuilding or TutorialCommands.CreateBuilding:
                // GetSites puts the highest building first and a possible new one, at level 0,
                // last. One lookup therefore serves both commands: with none standing, the new one
                // is ordered. First throws if none stands and none may be built.
                var order = BuildTasks.GetOrder(player, player.GetSites((BuildingType)step.Param).First());
                order.TutorialId = next;
                me.Send(order);
                break;
            case TutorialCommands.Gacha: me.Send(new RequestTutorialGachaCmd { TutorialId = next }); break;
            case TutorialCommands.Battle:
                me.PickTeam();
                me.FightQuest(player.Tables.Core.NormalAreaQuest.Records.Values.First(), next);
                break;
            case TutorialCommands.RemoveObstacle:
                var bush = player.CityComp.BuildingList.First(thing => thing is { Category: BuildingCategoryType.Obstacle, MasterId: Bush });
                me.Send(new RemoveBuildingCmd { BuildingId = bush.Id, TutorialId = next });
                break;
            case TutorialCommands.Strength:
                var hero = player.GetTeam().Chara1;
                // Asks for exactly one level: a hero at level 4 gets TargetLevel 5.
                me.Send(new LevelUpCharaCmd { MasterId = hero.MasterId, TargetLevel = hero.Level + 1, TutorialId = next });
                break;
            case TutorialCommands.Finished: me.Send(new FinishTutorialCmd()); break;
            // An unknown command ends the run, since a skipped step would leave the later ones
            // without its result.
            default: throw new NotSupportedException($"No task handles {step.Command}.");
        }
    }
}
