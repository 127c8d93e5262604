using Game.Master;
using Game.Players;
using Microsoft.Extensions.Logging;

namespace Game.Server;

/// <summary>Everything that a server is started with.</summary>
/// <param name="Folder">Where the players' data is kept.</param>
/// <param name="Content">The folder of what players download.</param>
/// <param name="Time">The date by which the game is played.</param>
sealed record ServerSetup(string Folder, string Content, MasterSet Tables, TimeProvider Time)
{
    public int Port { get; init; }
    public bool AllowsCheats { get; init; }

    /// <summary>Whether a number that the account service never gave makes a new player, as it does where cheats are allowed.</summary>
    public bool AdmitsAnyNumber { get; init; }

    /// <summary>New players begin with the tutorial behind them: for tests, bots and benchmarks.</summary>
    public bool SkipsTutorial { get; init; }

    /// <summary>Changes each new player after he has got what everybody starts with: for tests, bots and the gallery.</summary>
    public Action<PlayerState>? Prepare { get; init; }

    /// <summary>Whether a request fails that changes the player's base record without telling his game: for tests and bots.</summary>
    public bool ChecksBaseRecords { get; init; }

    /// <summary>Rolls the boards, the drops and the opponents.</summary>
    public Random Random { get; init; } = Random.Shared;

    /// <summary>Without one, the console takes the log.</summary>
    public ILoggerProvider? Log { get; init; }

    /// <summary>Measures how long connections take. Sockets live in real time, also where a program moves the game's date.</summary>
    public TimeProvider ConnectionTime { get; init; } = TimeProvider.System;
}
