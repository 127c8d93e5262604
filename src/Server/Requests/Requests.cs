using System.Reflection;
using Game.Players;
using Msg;

namespace Game.Server;

/// <summary>
/// The methods that handle requests, as registered by every <see cref="IFeature"/>. A method simply changes the player or throws a <see
/// cref="Refusal"/>: its changes are saved and sent with the reply, and a refusal undoes all of them.
/// </summary>
sealed class Requests
{
    readonly Dictionary<Type, Func<ICmd, Member, IReply>> handlers = [];
    readonly List<Action<Member, PeriodicResets>> dueWork = [];
    readonly List<Action<Member>> publishers = [];
    readonly List<Action<PlayerState, PlayerLoginData>> snapshotParts = [];
    readonly List<Action<Member>> afterEach = [];
    readonly World world;

    public Requests(World world)
    {
        this.world = world;
        var features = typeof(IFeature).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IFeature)));
        foreach (var feature in features.OrderBy(type => type.Name))
            feature.GetMethod(nameof(IFeature.Register))!.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [this, world], null);
    }

    /// <summary>For a method that needs only the state that the player's game also has.</summary>
    public void On<TCmd, TReply>(Func<TCmd, PlayerState, TReply> handler) where TCmd : ICmd<TReply> where TReply : class, IReply, new() =>
        handlers.Add(typeof(TCmd), (cmd, me) => handler((TCmd)cmd, me.State));

    /// <summary>For a method that also needs the player's id, pushes or hidden data.</summary>
    public void On<TCmd, TReply>(Func<TCmd, Member, TReply> handler) where TCmd : ICmd<TReply> where TReply : class, IReply, new() =>
        handlers.Add(typeof(TCmd), (cmd, me) => handler((TCmd)cmd, me));

    /// <summary>Registers work that depends on time. It runs at every log-in and reset, and receives the resets that have just taken place.</summary>
    public void OnCatchUp(Action<Member, PeriodicResets> work) => dueWork.Add(work);

    /// <summary>
    /// Registers work that fills in banners, offers or dungeons. They are not saved, but calculated and sent at every log-in and reset.
    /// </summary>
    public void OnPublish(Action<Member> publish) => publishers.Add(publish);

    /// <summary>Registers work that adds data to the log-in snapshot that is not in the player's state.</summary>
    public void OnSnapshot(Action<PlayerState, PlayerLoginData> add) => snapshotParts.Add(add);

    /// <summary>
    /// Registers work that runs after every request that was not refused, for each player whom the request has changed. Its changes are sent with the
    /// reply.
    /// </summary>
    public void AfterEach(Action<Member> work) => afterEach.Add(work);

    public void CatchUp(Member me)
    {
        var due = me.Reset();
        foreach (var work in dueWork) work(me, due);
        Publish(me);
    }

    public void Publish(Member me)
    {
        foreach (var publish in publishers) publish(me);
    }

    public PlayerLoginData GetSnapshot(PlayerState player)
    {
        var snapshot = player.Save();
        snapshot.DungeonInfoList.Add(player.QuestComp.DungeonInfoList);
        snapshot.OpGachaList.Add(player.OpDataComp.OpGachaList);
        snapshot.OpShopList.Add(player.OpDataComp.OpShopList);
        foreach (var add in snapshotParts) add(player, snapshot);
        return snapshot;
    }

    /// <summary>Carries out a request, if it passes the same check that the player's game has made.</summary>
    public IReply Handle(ICmd cmd, Member me)
    {
        if (!handlers.TryGetValue(cmd.GetType(), out var handler)) throw new Refusal(Result.FunctionNotSupported);
        if (cmd is ICheckedCmd checkedCmd) Refusal.ThrowUnlessOk(checkedCmd.Check(me.State).ResultCode);
        var reply = handler(cmd, me);
        TutorialRequests.AdvanceTutorial(cmd, reply, me.State);
        foreach (var player in world.AffectedPlayers.ToList())
            foreach (var work in afterEach) work(player);
        return reply;
    }
}
