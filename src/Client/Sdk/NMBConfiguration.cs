using System.Runtime.InteropServices;
using System.Text.Json;
using System.Text.Json.Nodes;
using Game.Protocol;
using Game.Sdk.Http;

namespace Game.Sdk;

/// <summary>Where the services are, and who asks them.</summary>
/// <param name="Udid">The name of this device, to which its player is bound.</param>
public sealed record NMBConfiguration(DomainsConfiguration Domains, ServerSecrets Secrets, string Udid, NMBTaskDispatcher TaskDispatcher)
{
    public const string PackageName = "com.tavix.garden";

    public static readonly NMBVersion Version = new(0, 1, 0);
    internal static readonly Version GameVersion = typeof(NMBConfiguration).Assembly.GetName().Version!;

    public static string UserAgent => $"{PackageName}/{GameVersion.ToString(3)} ({RuntimeInformation.RuntimeIdentifier}) NimbelSDK/{Version.GeneralName()}";

    /// <summary>Leaves out the device's name, with which anybody could ask for its player.</summary>
    public override string ToString() => PackageName;
}

/// <param name="Update">The number of the service update, if there has been one.</param>
public sealed record NMBVersion(int Major, int Minor, int Patch, int Update = 0, string PreRelease = "", string Build = "")
{
    public string SemanticVersion() =>
        $"{Major}.{Minor}.{Patch}" + (PreRelease == "" ? "" : "-" + CompactPreRelease(PreRelease)) + (Build == "" ? "" : "+" + Build);

    public string GeneralName() => Update > 0 ? $"{SemanticVersion()} with SU{Update}" : SemanticVersion();

    /// <summary>"Beta 2" becomes "beta.2".</summary>
    static string CompactPreRelease(string raw) => raw.Split(' ') is [var stage, var number] ? $"{stage.ToLowerInvariant()}.{number}" : raw;
}

/// <summary>The base address of each service, without a slash at its end.</summary>
public sealed class DomainsConfiguration(JsonObject domains)
{
    public const string AccountKey = "account.user.identification";

    /// <summary>All services stand beside the game server, wherever that is today.</summary>
    public static DomainsConfiguration Of(ServerAccess server) => new(new() { [AccountKey] = server.WebAddress });

    /// <summary>Empty for a service that it does not name.</summary>
    public string Get(string key) => domains[key] is { } entry && entry.GetValueKind() == JsonValueKind.String ? (string)entry! : "";
}
