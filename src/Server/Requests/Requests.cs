using Microsoft.Extensions.Logging;
using Msg;

namespace Game.Server;

/// <summary>
/// Which method answers which request. A new request is a line here and a method in its feature's file. The method simply changes the player
/// or throws a <see cref="Refusal"/>: what it changed is saved and told in its reply, and a refusal takes everything back.
/// </summary>
sealed class Requests
{
    readonly Dictionary<Type, Func<ICmd, Member, IReply>> handlers = [];

    public Requests(Neighbours neighbours, Society society, Random luck, ILogger log, bool allowsCheats)
    {
        On<GetSyncDataCmd, GetSyncDataReply>((_, me) => TimeRequests.Sync(me.State));
        On<OnTimeResetTriggeredCmd, OnTimeResetTriggeredReply>((_, me) => TimeRequests.Reset(me));

        On<ChangeNameCmd, ChangeNameReply>((cmd, me) => ProfileRequests.ChangeName(cmd, me.State));
        On<SetIconCmd, SetIconReply>((cmd, me) => ProfileRequests.SetIcon(cmd, me.State));
        On<SetDeckCmd, SetDeckReply>((cmd, me) => ProfileRequests.SetDeck(cmd, me.State));
        On<ExtendDeckCmd, ExtendDeckReply>((cmd, me) => ProfileRequests.ExtendDeck(cmd, me.State));
        On<UpdateTutorialIdCmd, UpdateTutorialIdReply>((cmd, me) => ProfileRequests.UpdateTutorialId(cmd, me.State));
        On<FinishTutorialCmd, FinishTutorialReply>((_, me) => ProfileRequests.FinishTutorial(me.State));

        On<UpgradeBuildingCmd, UpgradeBuildingReply>((cmd, me) => CityRequests.UpgradeBuilding(cmd, me.State));
        On<OnBuildingActionEndCmd, OnBuildingActionEndReply>((cmd, me) => CityRequests.OnBuildingActionEnd(cmd, me.State));
        On<CollectResourceCmd, CollectResourceReply>((cmd, me) => CityRequests.CollectResource(cmd, me.State));

        var judge = new BattleJudge(log);
        var quests = new QuestRequests(judge, luck);
        On<StartQuestBattleCmd, StartQuestBattleReply>(quests.Start);
        On<ContinueQuestBattleCmd, ContinueQuestBattleReply>(QuestRequests.Continue);
        On<EndQuestBattleCmd, EndQuestBattleReply>(quests.End);
        On<QuickPassQuestBattleCmd, QuickPassQuestBattleReply>((cmd, me) => quests.QuickPass(cmd, me.State));

        var arena = new ArenaRequests(neighbours, society, judge, luck);
        On<GetPvpTargetCmd, GetPvpTargetReply>(arena.GetTarget);
        On<StartPvpBattleCmd, StartPvpBattleReply>(ArenaRequests.Start);
        On<EndPvpBattleCmd, EndPvpBattleReply>(arena.End);
        On<GetPvpRanksDataCmd, GetPvpRanksDataReply>((_, me) => society.GetRanks(me));
        On<GetOtherPlayerInfoCmd, GetOtherPlayerInfoReply>((cmd, _) => society.GetOthers(cmd));

        if (allowsCheats) On<SendCheatCodeCmd, SendCheatCodeReply>((cmd, me) => CheatRequests.Cheat(cmd, me.State));
    }

    void On<TCmd, TReply>(Func<TCmd, Member, TReply> handler) where TCmd : ICmd<TReply> where TReply : class, IReply, new() =>
        handlers.Add(typeof(TCmd), (cmd, me) => handler((TCmd)cmd, me));

    /// <summary>Does what a request asks for, if it passes the same check that the player's game has made.</summary>
    public IReply Handle(ICmd cmd, Member me)
    {
        if (!handlers.TryGetValue(cmd.GetType(), out var handler)) throw new Refusal(Result.FunctionNotSupported);
        if (cmd is ICheckedCmd checkedCmd) Refusal.ThrowUnlessOk(checkedCmd.Check(me.State).ResultCode);
        var reply = handler(cmd, me);
        ProfileRequests.NoteTutorialStep(cmd, me.State);
        return reply;
    }
}
