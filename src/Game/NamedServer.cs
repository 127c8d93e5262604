using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text.Json;
using Game.Protocol;

namespace Game;

/// <summary>A server that somebody else runs.</summary>
/// <param name="address">HOST:PORT; the services beside it have the next port.</param>
/// <param name="secretsFile">What it shares with its clients.</param>
sealed class NamedServer(string address, string secretsFile)
{
    public async Task<ServerAccess> Reach()
    {
        if (address.Split(':') is not [{ Length: > 0 } host, var number] || !ushort.TryParse(number, CultureInfo.InvariantCulture, out ushort port) || port == 0)
            throw new FormatException($"{address} is no server: write HOST:PORT.");
        var found = (await Dns.GetHostAddressesAsync(host, AddressFamily.InterNetwork)).FirstOrDefault() ?? throw new IOException($"{host} has no IPv4 address.");
        var secrets = JsonSerializer.Deserialize<ServerSecrets>(await File.ReadAllTextAsync(secretsFile)) ?? throw new InvalidDataException($"{secretsFile} is empty.");
        return new() { Host = found.ToString(), Port = port, WebAddress = $"http://{found}:{port + 1}", Secrets = secrets };
    }
}
