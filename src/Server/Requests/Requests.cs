using System.Reflection;
using Game.Players;
using Msg;

namespace Game.Server;

/// <summary>
/// Which method answers which request, as every <see cref="IFeature"/> has told. The method simply changes the player or throws a
/// <see cref="Refusal"/>: what it changed is saved and told in its reply, and a refusal takes everything back.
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

    /// <summary>For a method that needs only what the player knows himself.</summary>
    public void On<TCmd, TReply>(Func<TCmd, PlayerState, TReply> handler) where TCmd : ICmd<TReply> where TReply : class, IReply, new() =>
        handlers.Add(typeof(TCmd), (cmd, me) => handler((TCmd)cmd, me.State));

    /// <summary>For a method that also needs his number, his pushes or what is hidden from him.</summary>
    public void On<TCmd, TReply>(Func<TCmd, Member, TReply> handler) where TCmd : ICmd<TReply> where TReply : class, IReply, new() =>
        handlers.Add(typeof(TCmd), (cmd, me) => handler((TCmd)cmd, me));

    /// <summary>Work that comes with time. It runs at every log-in and reset, and is told which of the player's periods have just begun anew.</summary>
    public void OnCatchUp(Action<Member, PeriodicResets> work) => dueWork.Add(work);

    /// <summary>Fills in banners, offers or dungeons. They are not saved, but worked out and told at every log-in and reset.</summary>
    public void OnPublish(Action<Member> publish) => publishers.Add(publish);

    /// <summary>Adds to the log-in snapshot what does not stand in the player's state.</summary>
    public void OnSnapshot(Action<PlayerState, PlayerLoginData> add) => snapshotParts.Add(add);

    /// <summary>Work that follows every request that was not refused, for each player whom it has changed. It is told with the reply.</summary>
    public void AfterEach(Action<Member> work) => afterEach.Add(work);

    public void CatchUp(Member me)
    {
        var due = me.State.Reset();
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

    /// <summary>Does what a request asks for, if it passes the same check that the player's game has made.</summary>
    public IReply Handle(ICmd cmd, Member me)
    {
        if (!handlers.TryGetValue(cmd.GetType(), out var handler)) throw new Refusal(Result.FunctionNotSupported);
        if (cmd is ICheckedCmd checkedCmd) Refusal.ThrowUnlessOk(checkedCmd.Check(me.State).ResultCode);
        var reply = handler(cmd, me);
        TutorialRequests.NoteStep(cmd, reply, me.State);
        foreach (var player in world.Involved.ToList())
            foreach (var work in afterEach) work(player);
        return reply;
    }
}
