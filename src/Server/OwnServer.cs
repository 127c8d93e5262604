using Game.Master;
using Game.Players;
using Game.Protocol;
using Microsoft.Extensions.Logging;

namespace Game.Server;

/// <summary>
/// The server that comes with the game. All games that play on one folder share it: it runs inside the first of them, and when that one ends, inside
/// the next one that needs it.
/// </summary>
/// <param name="folder">Where the players' data is kept.</param>
/// <param name="content">The folder with the content that players download.</param>
/// <param name="dev">Whether developers may cheat.</param>
public sealed class OwnServer(string folder, string content, Func<MasterSet> tables, TimeProvider time, bool dev = false) : IAsyncDisposable
{
    static readonly TimeSpan RetryPause = TimeSpan.FromMilliseconds(20);

    readonly SemaphoreSlim asking = new(1);
    GameServer? running;
    volatile bool hasEnded;

    /// <summary>With a seed, the same requests bring the same boards, drops and opponents.</summary>
    public Random Random { get; init; } = Random.Shared;

    /// <inheritdoc cref="ServerSetup.SkipsTutorial"/>
    public bool SkipsTutorial { get; init; }

    /// <inheritdoc cref="ServerSetup.ConfirmsNewGardens"/>
    public bool ConfirmsNewGardens { get; init; }

    /// <inheritdoc cref="ServerSetup.Prepare"/>
    public Action<PlayerState>? Prepare { get; init; }

    /// <inheritdoc cref="ServerSetup.ChecksBaseRecords"/>
    public bool ChecksBaseRecords { get; init; }

    /// <inheritdoc cref="ServerSetup.ConnectionTime"/>
    public TimeProvider ConnectionTime { get; init; } = TimeProvider.System;

    /// <inheritdoc cref="ServerSetup.Log"/>
    public ILoggerProvider? Log { get; init; }

    /// <summary>
    /// Returns where the server listens now, and starts one if necessary. Call this before every connection, since the server can change.
    /// </summary>
    public async Task<ServerAccess> Reach()
    {
        await asking.WaitAsync();
        try
        {
            while (true)
            {
                ObjectDisposedException.ThrowIf(hasEnded, this);
                if (running != null) return running.Access;
                try { running = await GameServer.Start(CreateSetup()); }
                catch (FolderInUseException)
                {
                    if (GameServer.Find(folder) is { } other) return other;
                    await Task.Delay(RetryPause); // the other server is still starting, or has just ended
                }
            }
        }
        finally { asking.Release(); }
    }

    ServerSetup CreateSetup() => new(folder, content, tables(), time)
    {
        AllowsCheats = dev, Random = Random, SkipsTutorial = SkipsTutorial, Prepare = Prepare, ChecksBaseRecords = ChecksBaseRecords,
        ConnectionTime = ConnectionTime, Log = Log, ConfirmsNewGardens = ConfirmsNewGardens,
    };

    /// <summary>Waits for a server that is still starting, and ends it too.</summary>
    public async ValueTask DisposeAsync()
    {
        hasEnded = true;
        await asking.WaitAsync();
        asking.Release();
        if (running != null) await running.DisposeAsync();
    }
}
