using Game.Protocol;

namespace Game.Net;

/// <summary>A game server to which the player can log in.</summary>
public sealed class ServerSettings(string name, Func<Task<ServerAccess>> find)
{
    /// <summary>The default port of a server that runs alone.</summary>
    public const int DefaultPort = 7500;

    public string Name => name;
    /// <summary>Empty for a server without a fixed address.</summary>
    public string ServerHost { get; init; } = "";
    public int ServerPort { get; init; }

    /// <summary>Returns the current address. It is called before every connection, because a server may have moved.</summary>
    public Func<Task<ServerAccess>> Find { get; set; } = find;

    /// <summary>Returns an entry without a server. Connecting to it fails.</summary>
    public static ServerSettings Missing(string name) => new(name, () => throw new IOException($"No address is known for the server \"{name}\"."));
}

/// <summary>The servers from which a developer can choose.</summary>
public sealed record KnownServers
{
    /// <summary>The game's own server.</summary>
    public ServerSettings Develop { get; init; } = ServerSettings.Missing(nameof(Develop));
    /// <summary>A server that runs alone on this machine.</summary>
    public ServerSettings Local { get; init; } = ServerSettings.Missing(nameof(Local));
    /// <summary>The server given on the command line.</summary>
    public ServerSettings Staging { get; init; } = ServerSettings.Missing(nameof(Staging));

    public ServerSettings Default => Staging.ServerHost == "" ? Develop : Staging;
    public ServerSettings[] All => [Develop, Local, Staging];
}
