using Game.Master;
using Game.Players;
using Microsoft.Extensions.Logging;

namespace Game.Server;

/// <summary>All settings with which a server is started.</summary>
/// <param name="Folder">Where the players' data is kept.</param>
/// <param name="Content">The folder with the content that players download.</param>
/// <param name="Time">The clock of the game.</param>
sealed record ServerSetup(string Folder, string Content, MasterSet Tables, TimeProvider Time)
{
    public int Port { get; init; }
    public bool AllowsCheats { get; init; }

    /// <summary>
    /// Whether a log-in with an id that the account service did not assign creates a new player, as it always does where cheats are allowed.
    /// </summary>
    public bool AcceptsUnknownIds { get; init; }

    /// <summary>
    /// Whether a device that has no player yet is refused if a garden is saved in the folder, until its player confirms that a new one is wanted. This
    /// is for the server of a single player, whose device may have lost its log-in.
    /// </summary>
    public bool ConfirmsNewGardens { get; init; }

    /// <summary>Whether new players start with the tutorial already finished: for tests, bots and benchmarks.</summary>
    public bool SkipsTutorial { get; init; }

    /// <summary>Changes each new player after the usual setup: for tests, bots and the gallery.</summary>
    public Action<PlayerState>? Prepare { get; init; }

    /// <summary>
    /// Whether a request fails if it changes the player's base record without sending the change to the player's game: for tests and bots.
    /// </summary>
    public bool ChecksBaseRecords { get; init; }

    /// <summary>Rolls the boards, the drops and the opponents.</summary>
    public Random Random { get; init; } = Random.Shared;

    /// <summary>Receives the log; null for the console.</summary>
    public ILoggerProvider? Log { get; init; }

    /// <summary>The clock for the connections' deadlines. Sockets work in real time, even if a program changes the game's date.</summary>
    public TimeProvider ConnectionTime { get; init; } = TimeProvider.System;
}
