using Game.Net;
using Game.Net.Transport;
using Msg;

namespace Game.Bots;

/// <summary>Drives a player's connection where no game calls it once a frame.</summary>
static class Waiting
{
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    public static TReply Await<TReply>(this Player player, Request<TReply> request) where TReply : class, IReply, new()
    {
        do player.Settle();
        while (!request.IsDone);
        return request.Reply!;
    }

    /// <summary>The game reports things by itself; no clock may move while one of them is on its way.</summary>
    public static void Settle(this Player player)
    {
        for (player.Update(); player.News != null; player.Update()) player.WaitForServer();
    }

    public static void WaitForServer(this Player player)
    {
        if (player.News?.Wait(Patience) == false) throw new TimeoutException("The server does not answer.");
    }
}
