using Game.Master.Core;
using Game.Players;
using Msg;

namespace Game.Server;

/// <summary>The steps of the tutorial, which a player takes one by one. Steps can be skipped only on a server that allows cheats.</summary>
sealed class TutorialRequests(bool allowsCheats) : IFeature
{
    public static void Register(Requests requests, World world)
    {
        var tutorial = new TutorialRequests(world.AllowsCheats);
        requests.On<UpdateTutorialIdCmd, UpdateTutorialIdReply>(tutorial.UpdateId);
        requests.On<FinishTutorialCmd, FinishTutorialReply>(tutorial.Finish);
    }

    UpdateTutorialIdReply UpdateId(UpdateTutorialIdCmd cmd, PlayerState player)
    {
        if (!allowsCheats) throw new Refusal(Result.InvalidRequest);
        player.BaseComp.TutorialId = cmd.TutorialId;
        return new();
    }

    FinishTutorialReply Finish(FinishTutorialCmd cmd, PlayerState player)
    {
        if (player.BaseComp.IsTutorialFinished) return new();
        bool isLastStep = player.Tables.Core.TutorialFlag.GetCurrent(player)?.Command == TutorialCommands.Finished;
        if (isLastStep) player.BaseComp.SetFlag(PlayerFlagsType.IsTutorialFinished);
        else if (allowsCheats) NewPlayer.SkipTutorial(player);
        else throw new Refusal(Result.InvalidRequest);
        return new();
    }

    /// <summary>
    /// Advances the tutorial after a successful request, if the current step asks for this request and the request contains the id of the next step.
    /// </summary>
    public static void AdvanceTutorial(ICmd cmd, IReply reply, PlayerState player)
    {
        if (player.Tables.Core.TutorialFlag.GetCurrent(player) is not { StepId: > 0 } step) return;
        int stamp = (step.Command, cmd) switch
        {
            (TutorialCommands.InputName, ChangeNameCmd c) => c.TutorialId,
            (TutorialCommands.Collect, CollectResourceCmd c) => c.TutorialId,
            (TutorialCommands.UpgradeBuilding or TutorialCommands.CreateBuilding, UpgradeBuildingCmd c) => c.TutorialId,
            (TutorialCommands.Gacha, RequestTutorialGachaCmd c) => c.TutorialId,
            (TutorialCommands.Battle, EndQuestBattleCmd c) when reply is EndQuestBattleReply { BattleResult: BattleResult.Win } => c.TutorialId,
            (TutorialCommands.RemoveObstacle, RemoveBuildingCmd c) => c.TutorialId,
            (TutorialCommands.Strength, LevelUpCharaCmd c) => c.TutorialId,
            _ => 0,
        };
        if (stamp == step.StepId) player.BaseComp.TutorialId = stamp;
    }
}
