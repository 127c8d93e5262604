using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Game.Net;
using Game.Protocol;

namespace Game;

/// <summary>A server that is run separately from this game. Its account and content services use the next port.</summary>
/// <param name="SecretsFile">The file with the secrets that the server shares with its clients.</param>
public sealed record NamedServer(string Host, int Port, string SecretsFile)
{
    /// <summary>Parses an address of the form HOST:PORT. Returns null for anything else.</summary>
    public static NamedServer? Parse(string address, string secretsFile)
    {
        string[] parts = address.Split(':');
        if (parts.Length != 2 || Uri.CheckHostName(parts[0]) == UriHostNameType.Unknown) return null;
        bool isPort = int.TryParse(parts[1], NumberStyles.None, CultureInfo.InvariantCulture, out int port) && port is > 0 and < IPEndPoint.MaxPort;
        return isPort ? new(parts[0], port, secretsFile) : null;
    }

    public ServerSettings ToSettings(string name) => new(name, Reach) { ServerHost = Host, ServerPort = Port };

    public async Task<ServerAccess> Reach()
    {
        var address = await Resolve(Host);
        return new()
        {
            Host = address.ToString(),
            Port = Port,
            WebAddress = $"http://{Host}:{Port + 1}",
            Secrets = ServerSecrets.Read(SecretsFile),
        };
    }

    /// <summary>Returns the host's first IPv4 address.</summary>
    static async Task<IPAddress> Resolve(string host)
    {
        var fault = SocketError.HostNotFound;
        try
        {
            if (await Dns.GetHostAddressesAsync(host, AddressFamily.InterNetwork) is [var address, ..]) return address;
        }
        catch (SocketException e) { fault = e.SocketErrorCode; }
        throw new SocketException((int)fault, $"parse server address failed, host={host}");
    }
}
