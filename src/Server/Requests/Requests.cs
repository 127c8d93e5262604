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

    public Requests(World world)
    {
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

    /// <summary>Does what a request asks for, if it passes the same check that the player's game has made.</summary>
    public IReply Handle(ICmd cmd, Member me)
    {
        if (!handlers.TryGetValue(cmd.GetType(), out var handler)) throw new Refusal(Result.FunctionNotSupported);
        if (cmd is ICheckedCmd checkedCmd) Refusal.ThrowUnlessOk(checkedCmd.Check(me.State).ResultCode);
        var reply = handler(cmd, me);
        TutorialRequests.NoteStep(cmd, reply, me.State);
        return reply;
    }
}
