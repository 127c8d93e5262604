using System.Collections.Concurrent;

namespace Client.Tests;

/// <summary>What goes wrong with the monkey's connection, server and game.</summary>
partial class Monkey
{
    static readonly TimeSpan BeyondTimeOut = TimeSpan.FromSeconds(16);
    static readonly Fault[] Faults = [.. Enum.GetValues<Fault>().Except([Fault.None])];
    static readonly Result[] Refusals =
        [Result.ServerTooBusy, Result.TokenExpired, Result.NothingChanged, Result.GemsNotEnough, Result.ResourcesNotEnough, Result.EventIsEnded];

    readonly Relay relay = new();
    /// <summary>Requests that the game should never have sent.</summary>
    readonly ConcurrentQueue<string> invalidRequests = [];
    /// <summary>The requests that have not been noted in the diary yet.</summary>
    readonly ConcurrentQueue<string> traffic = [];
    ServerSettings server = null!;
    bool isServerUp;
    volatile bool isConnectionSound = true;
    /// <summary>Whether the server has granted a request since the game's state was last compared with the server's.</summary>
    volatile bool isUnaudited;

    // These are used on the relay's thread. The game stands still while that works, so the same seed gives the same faults.
    readonly Random faultRandom;
    readonly Dictionary<Type, int> sent = [];
    Result? refusal;
    bool wasHarmed;
    /// <summary>
    /// The last request that the server has carried out without the game receiving the reply. The server must not refuse it when it is repeated.
    /// </summary>
    ICmd? unansweredRequest;

    /// <summary>Takes over a game that has just been started.</summary>
    void Connect()
    {
        game.PlayFrame = PlayFrame;
        StartServer();
        game.Reroute(relay.Before);
        relay.Harm = Harm;
        relay.Answer = cmd => refusal is { } code ? cmd.CreateReply(code) : null;
        relay.Replied = Judge;
        server = game.Manager().ServerSettings;
        inputSeenAt = game.Host.RealTime.Now;
    }

    /// <summary>
    /// Checks that, whatever is pressed, the game sends no request that fails on the server and reports no battle that the server rejects.
    /// </summary>
    void Judge(ICmd cmd, IReply reply)
    {
        bool hasTripped = reply is { Rcode: Result.InternalError or Result.InvalidRequest or Result.FunctionNotSupported } and not SendCheatCodeReply;
        bool isDoubted = reply is EndQuestBattleReply { BattleResult: BattleResult.Cheating } or EndPvpBattleReply { BattleResult: BattleResult.Cheating };
        if (reply is { Rcode: Result.Ok } and not (LoginReply or GetSyncDataReply)) isUnaudited = reply is not ResetAccountReply;
        if (hasTripped || isDoubted) invalidRequests.Enqueue($"{cmd.Descriptor.Name} {cmd} was answered with {reply}.");
    }

    /// <summary>Waits until no request is open. A reply that the relay keeps back comes after the game has given up on it.</summary>
    void WaitForServer()
    {
        var manager = game.Manager();
        manager.ServerSettings = server; // a developer may have chosen one outside of the test
        while (game.Run(() => ServiceLocator<MasterManager>.Instance is { IsLoaded: true } ? manager.Player.ReplyArrived : null) is { } news)
        {
            Assert.True(Task.WaitAny([news, relay.Holding], MaxBlockTime) >= 0, "The server does not answer.");
            if (relay.Holding.IsCompleted)
            {
                game.Host.Step(BeyondTimeOut);
                relay.Release();
            }
            else game.Run(manager.Player.Update);
        }
    }

    /// <summary>A random time, from a second to a day and a half.</summary>
    TimeSpan SomeTime() => TimeSpan.FromSeconds(Math.Pow(2, random.Next(18)));

    /// <summary>Minimises the window for a while.</summary>
    void Minimise()
    {
        var away = SomeTime();
        Note($"away for {away}");
        game.Host.Pause();
        game.Host.Step(away);
        game.Host.Resume();
        inputSeenAt = game.Host.RealTime.Now;
        WaitForServer();
    }

    /// <summary>Closes the game in the middle of whatever is going on, and starts it again.</summary>
    void Restart()
    {
        PressControl();
        Play(random.NextDouble() * Playing.Rest);
        var pause = SomeTime();
        Note($"restart after {pause}");
        game.Step();
        game = game.Restart(pause);
        Connect();
    }

    void StopServer()
    {
        Note("server stops");
        game.StopServer();
        isServerUp = false;
    }

    void StartServer()
    {
        game.StartServer();
        isServerUp = true;
    }

    /// <summary>
    /// Decides what goes wrong with a request. Kinds that have seldom been sent are the likeliest to fail, and what follows a failure often fails
    /// too.
    /// </summary>
    Fault Harm(ICmd cmd)
    {
        int count = sent[cmd.GetType()] = sent.GetValueOrDefault(cmd.GetType()) + 1;
        bool isHit = !isConnectionSound && faultRandom.NextDouble() < (wasHarmed ? .4 : .03 + .3 / count);
        bool isRefused = isHit && cmd is not (LoginCmd or GetSyncDataCmd) && faultRandom.Next(3) == 0 && !cmd.Equals(unansweredRequest);
        refusal = isRefused ? faultRandom.GetItems(Refusals, 1)[0] : null;
        wasHarmed = isHit && !isRefused;
        var fault = wasHarmed ? faultRandom.GetItems(Faults, 1)[0] : Fault.None;
        if (fault is not (Fault.None or Fault.RequestLost) && cmd is not (LoginCmd or GetSyncDataCmd)) unansweredRequest = cmd;
        traffic.Enqueue(isHit ? $"{cmd.Descriptor.Name} ({refusal?.ToString() ?? fault.ToString()})" : cmd.Descriptor.Name);
        return fault;
    }
}
