using Game.Bots;
using Game.Net;
using Msg;
using Tavix.Dialog;

namespace Client.Tests;

/// <summary>What tests do in the garden.</summary>
static class Garden
{
    /// <summary>A new player who has read the news.</summary>
    public static PlayedGame Enter(bool isDeveloper = false)
    {
        var game = PlayedGame.InCity(isDeveloper);
        game.WaitFor<DialogWebView>();
        game.Step(.5);
        game.TapAndWait("ButtonOk");
        return game;
    }

    /// <summary>Until what the tap opens or closes has come to rest.</summary>
    public static void TapAndWait(this PlayedGame game, string name)
    {
        game.Tap(name);
        game.Step(.5);
    }

    /// <summary>Has the server do something, and waits until it is to be seen.</summary>
    public static void Ask<TReply>(this PlayedGame game, ICmd<TReply> cmd) where TReply : class, IReply, new()
    {
        var request = game.Run(() => cmd.Request());
        game.WaitFor(() => request.IsDone, "The answer");
        Assert.Equal(Result.Ok, request.Result);
        game.Step(.5);
    }
}
