using System.Net;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Protocol;

/// <summary>Where a game server listens, and what a client must know to connect to it and to the services beside it.</summary>
public sealed record ServerAccess
{
    /// <summary>Tells the account service with which device number the player will log in.</summary>
    public const string DeviceHeader = "X-Device-Id";

    /// <summary>Tells the account service which player has logged in from this device before; 0 for none.</summary>
    public const string PlayerHeader = "X-Player-Id";

    /// <summary>Tells the account service whether a player wants a new garden beside one that belongs to another device: 1 if so.</summary>
    public const string NewGardenHeader = "X-New-Garden";

    /// <summary>The host that speaks the game's own protocol.</summary>
    public required string Host { get; init; }
    public required int Port { get; init; }

    /// <summary>The address of the account service and of the content that players download.</summary>
    public required string WebAddress { get; init; }

    public required ServerSecrets Secrets { get; init; }

    [JsonIgnore] public IPEndPoint Address => new(IPAddress.Parse(Host), Port);

    public override string ToString() => $"{Host}:{Port}";

    public static ServerAccess Read(string file) =>
        JsonSerializer.Deserialize<ServerAccess>(File.ReadAllText(file)) ?? throw new InvalidDataException($"{file} contains no server address.");

    /// <summary>Replaces the file as a whole with one that only this user may read.</summary>
    public void Write(string file) => PrivateFile.Write(file, JsonSerializer.Serialize(this));
}

/// <summary>Secrets that only a server and its clients know. The server creates them when it first starts.</summary>
public sealed record ServerSecrets
{
    /// <summary>Scrambles the frames of the game's protocol.</summary>
    public required byte[] FrameKey { get; init; }
    /// <summary>Distinguishes a client of this server from any other program.</summary>
    public required string AccessToken { get; init; }
    /// <summary>Signs the messages between the account service and the client.</summary>
    public required string AppSecret { get; init; }
    /// <summary>Sign the requests that pass the services' gateway.</summary>
    public required string GatewayUser { get; init; }
    public required string GatewayKey { get; init; }

    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static ServerSecrets Read(string file)
    {
        ServerSecrets? secrets = null;
        try { secrets = JsonSerializer.Deserialize<ServerSecrets>(File.ReadAllText(file)); }
        catch (JsonException) { } // the exception's text could contain a part of the secrets
        return secrets is { IsComplete: true } ? secrets : throw new InvalidDataException($"{file} is damaged.");
    }

    bool IsComplete => FrameKey is { Length: Framing.KeySize } && !new[] { AccessToken, AppSecret, GatewayUser, GatewayKey }.Any(string.IsNullOrEmpty);

    /// <summary>Contains none of the secrets, so that they do not get into a log.</summary>
    public override string ToString() => nameof(ServerSecrets);
}
