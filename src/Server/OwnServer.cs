using Game.Master;
using Game.Players;
using Game.Protocol;
using Microsoft.Extensions.Logging;

namespace Game.Server;

/// <summary>
/// The server that comes with the game. All games that play on one folder share it: it runs inside the first of them, and when that one ends,
/// inside the next that asks.
/// </summary>
/// <param name="folder">Where the players' data is kept.</param>
/// <param name="content">Holds what players download.</param>
/// <param name="dev">Whether developers may cheat.</param>
public sealed class OwnServer(string folder, string content, Func<MasterSet> tables, TimeProvider time, bool dev = false) : IAsyncDisposable
{
    static readonly TimeSpan RetryPause = TimeSpan.FromMilliseconds(20);

    readonly SemaphoreSlim asking = new(1);
    GameServer? running;
    bool hasEnded;

    /// <summary>With a seed, the same requests bring the same boards, drops and opponents.</summary>
    public Random Random { get; init; } = Random.Shared;

    /// <inheritdoc cref="ServerSetup.SkipsTutorial"/>
    public bool SkipsTutorial { get; init; }

    /// <inheritdoc cref="ServerSetup.Prepare"/>
    public Action<PlayerState>? Prepare { get; init; }

    /// <inheritdoc cref="ServerSetup.ChecksBaseRecords"/>
    public bool ChecksBaseRecords { get; init; }

    /// <inheritdoc cref="ServerSetup.ConnectionTime"/>
    public TimeProvider ConnectionTime { get; init; } = TimeProvider.System;

    /// <inheritdoc cref="ServerSetup.Log"/>
    public ILoggerProvider? Log { get; init; }

    /// <summary>Where it listens now. Ask before every connection.</summary>
    public async Task<ServerAccess> Reach()
    {
        await asking.WaitAsync();
        try
        {
            ObjectDisposedException.ThrowIf(hasEnded, this);
            while (running == null)
            {
                try { running = await GameServer.Start(CreateSetup()); }
                catch (FolderInUseException)
                {
                    if (GameServer.Find(folder) is { } other) return other;
                    await Task.Delay(RetryPause); // it is only just starting, or has just ended
                }
            }
            return running.Access;
        }
        finally { asking.Release(); }
    }

    ServerSetup CreateSetup() => new(folder, content, tables(), time)
    {
        AllowsCheats = dev, Random = Random, SkipsTutorial = SkipsTutorial, Prepare = Prepare, ChecksBaseRecords = ChecksBaseRecords,
        ConnectionTime = ConnectionTime, Log = Log,
    };

    /// <summary>One that is only just starting is waited for, and ended too.</summary>
    public async ValueTask DisposeAsync()
    {
        await asking.WaitAsync();
        hasEnded = true;
        asking.Release();
        if (running != null) await running.DisposeAsync();
    }
}
