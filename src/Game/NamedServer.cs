using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Game.Net;
using Game.Protocol;

namespace Game;

/// <summary>A server that somebody else runs. The services beside it have the next port.</summary>
/// <param name="SecretsFile">What it shares with its clients.</param>
public sealed record NamedServer(string Host, int Port, string SecretsFile)
{
    /// <summary>Null if the address is not HOST:PORT.</summary>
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

    /// <summary>The host's first IPv4 address.</summary>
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
