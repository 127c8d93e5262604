using System.Net;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Protocol;

/// Where a game server listens, and what a client must know to speak with it and with the services beside it.
public sealed record ServerAccess
{
    /// Of the game's own protocol.
    public required string Host { get; init; }
    public required int Port { get; init; }

    /// Of the account service and of the content that players download.
    public required string WebAddress { get; init; }

    public required ServerSecrets Secrets { get; init; }

    [JsonIgnore] public IPEndPoint Address => new(IPAddress.Parse(Host), Port);

    public override string ToString() => $"{Host}:{Port}";

    public static ServerAccess Read(string file) =>
        JsonSerializer.Deserialize<ServerAccess>(File.ReadAllText(file)) ?? throw new InvalidDataException($"{file} tells of no server.");

    /// Only this user may read what is written, and never a half of it.
    public void Write(string file) => PrivateFile.Write(file, JsonSerializer.Serialize(this));
}

/// Known to a server and its clients alone, and made by the server when it first starts.
public sealed record ServerSecrets
{
    /// Scrambles the frames of the game's protocol.
    public required byte[] FrameKey { get; init; }
    /// Tells a client of this server from any other program.
    public required string AccessToken { get; init; }
    /// Signs what account service and client tell each other.
    public required string AppSecret { get; init; }
    /// Sign the requests that pass the services' gateway.
    public required string GatewayUser { get; init; }
    public required string GatewayKey { get; init; }

    /// Says nothing, so that no log tells them.
    public override string ToString() => nameof(ServerSecrets);
}
