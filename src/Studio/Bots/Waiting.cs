using Game.Net;
using Game.Net.Transport;
using Msg;

namespace Game.Bots;

/// <summary>Updates a player's connection where there is no game that does so in every frame.</summary>
static class Waiting
{
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    public static TReply Await<TReply>(this Player player, Request<TReply> request) where TReply : class, IReply, new()
    {
        do player.Settle();
        while (!request.IsDone);
        return request.Reply!;
    }

    /// <summary>Waits until the reports that the game sends by itself have arrived. No clock may move before that.</summary>
    public static void Settle(this Player player)
    {
        for (player.Update(); player.ReplyArrived != null; player.Update()) player.WaitForServer();
    }

    public static void WaitForServer(this Player player)
    {
        if (player.ReplyArrived?.Wait(Patience) == false) throw new TimeoutException("The server does not answer.");
    }
}
