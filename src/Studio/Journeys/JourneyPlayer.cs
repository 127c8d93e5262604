using Game.Net.Transport;
using Game.Protocol;
using Game.Server;
using Google.Protobuf;
using Microsoft.Extensions.Time.Testing;

namespace Game.Journeys;

/// <summary>
/// A new player with a separate server that accepts no cheats, and a clock that only this class moves. It sends only requests that the game would
/// send, so every refusal is a fault, and so is a state that differs from the saved one.
/// </summary>
sealed class JourneyPlayer(MasterSet tables, int seed) : IDisposable
{
    const int Id = 7, Device = 1;
    static readonly TimeSpan Tap = TimeSpan.FromSeconds(1);

    readonly string folder = Directory.CreateTempSubdirectory("journey-").FullName;
    readonly FakeTimeProvider time = new();
    GameServer? server;
    Database? database;
    Player? client;
    DateTimeOffset visitEnd;

    public PlayerState State => client!.State;
    public Random Random { get; } = new(seed);
    public Income Income { get; } = new();
    /// <summary>The time that is left of this visit.</summary>
    public TimeSpan TimeLeft => visitEnd - time.GetUtcNow();

    /// <summary>Restarts the game together with its server.</summary>
    public void Arrive(DateTimeOffset when)
    {
        Quit();
        time.SetUtcNow(when);
        var setup = new ServerSetup(folder, folder, tables, time)
        {
            AcceptsUnknownIds = true, Random = new(Random.Next()), ConnectionTime = new FakeTimeProvider(),
        };
        server = GameServer.Start(setup).GetAwaiter().GetResult();
        database = Database.Open(Path.Combine(folder, "players.db"));
        client = new(tables, time, new(_ => { }));
        client.Received += (message, _) => ThrowIfRefused(message);
        var (address, secrets) = (server.Access.Address, server.Access.Secrets);
        Await(client.Connect(address, new Framing(secrets.FrameKey), new() { Zovid = Id, DeviceId = Device, AccessToken = secrets.AccessToken }));
    }

    public void BeginVisit(TimeSpan length) => visitEnd = time.GetUtcNow() + length;

    /// <summary>Lets time pass. The game reports what has ended meanwhile.</summary>
    public void Spend(TimeSpan length)
    {
        time.Advance(length);
        client!.Settle();
        Income.Note(State);
    }

    public bool Can(ICheckedCmd cmd) => cmd.Check(State).IsSuccess;

    /// <summary>Sends a request if its own check allows it.</summary>
    public bool Try<TReply>(ICmd<TReply> cmd) where TReply : class, IReply, new()
    {
        if (cmd is ICheckedCmd checkedCmd && !Can(checkedCmd)) return false;
        Send(cmd);
        return true;
    }

    public TReply Send<TReply>(ICmd<TReply> cmd) where TReply : class, IReply, new() => Await(client!.Send(cmd));

    TReply Await<TReply>(Request<TReply> request) where TReply : class, IReply, new()
    {
        var reply = client!.Await(request);
        ThrowIfRefused(reply);
        var saved = new PlayerState(tables, State.Clock);
        saved.Load(database!.Load(Id)!.Value.Snapshot);
        if (!saved.Save().Equals(State.Save())) throw new InvalidOperationException($"After {reply.Descriptor.Name} the game and the server differ.");
        Income.Note(State, isHarvest: reply is CollectResourceReply);
        Spend(Tap);
        return reply;
    }

    static void ThrowIfRefused(IMessage message)
    {
        if (message is IReply { Rcode: not Result.Ok } reply) throw new InvalidOperationException($"{reply.Descriptor.Name} has the result {reply.Rcode}.");
    }

    void Quit()
    {
        client?.Dispose();
        database?.Dispose();
        server?.DisposeAsync().AsTask().Wait();
    }

    public void Dispose()
    {
        Quit();
        Directory.Delete(folder, recursive: true);
    }
}
