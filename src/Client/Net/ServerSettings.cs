using Game.Protocol;

namespace Game.Net;

/// <summary>A game server that the player can log in to.</summary>
public sealed class ServerSettings(string name, Func<Task<ServerAccess>> find)
{
    /// <summary>Where a server that runs alone listens, unless it is told otherwise.</summary>
    public const int DefaultPort = 7500;

    public string Name => name;
    /// <summary>Empty for a server without a fixed address.</summary>
    public string ServerHost { get; init; } = "";
    public int ServerPort { get; init; }

    /// <summary>Tells where it is now. It is asked before every connection, since a server may have moved.</summary>
    public Func<Task<ServerAccess>> Find { get; set; } = find;

    /// <summary>An entry for which nobody has named a server.</summary>
    public static ServerSettings Missing(string name) => new(name, () => throw new IOException($"No address is known for the server \"{name}\"."));
}

/// <summary>The servers among which a developer chooses.</summary>
public sealed record KnownServers
{
    /// <summary>The game's own.</summary>
    public ServerSettings Develop { get; init; } = ServerSettings.Missing(nameof(Develop));
    /// <summary>One that runs alone on this machine.</summary>
    public ServerSettings Local { get; init; } = ServerSettings.Missing(nameof(Local));
    /// <summary>The one that the command line names.</summary>
    public ServerSettings Staging { get; init; } = ServerSettings.Missing(nameof(Staging));

    public ServerSettings Default => Staging.ServerHost == "" ? Develop : Staging;
    public ServerSettings[] All => [Develop, Local, Staging];
}
