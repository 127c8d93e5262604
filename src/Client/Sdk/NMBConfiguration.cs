using System.Runtime.InteropServices;
using System.Text.Json;
using System.Text.Json.Nodes;
using Game.Protocol;
using Game.Sdk.Http;

namespace Game.Sdk;

/// <summary>The addresses of the services, and the identity of this device.</summary>
/// <param name="Udid">The id of this device, to which the player is linked.</param>
public sealed record NMBConfiguration(DomainsConfiguration Domains, ServerSecrets Secrets, string Udid, NMBTaskDispatcher TaskDispatcher)
{
    public const string PackageName = "com.tavix.garden";

    public static readonly NMBVersion Version = new(0, 1, 0);
    internal static readonly Version GameVersion = typeof(NMBConfiguration).Assembly.GetName().Version!;

    public static string UserAgent => $"{PackageName}/{GameVersion.ToString(3)} ({RuntimeInformation.RuntimeIdentifier}) NimbelSDK/{Version.GeneralName()}";

    /// <summary>Leaves out the device id, because anyone who has it could request its player.</summary>
    public override string ToString() => PackageName;
}

/// <param name="Update">The number of the service update, if there has been one.</param>
public sealed record NMBVersion(int Major, int Minor, int Patch, int Update = 0, string PreRelease = "", string Build = "")
{
    public string SemanticVersion() =>
        $"{Major}.{Minor}.{Patch}" + (PreRelease == "" ? "" : "-" + CompactPreRelease(PreRelease)) + (Build == "" ? "" : "+" + Build);

    public string GeneralName() => Update > 0 ? $"{SemanticVersion()} with SU{Update}" : SemanticVersion();

    /// <summary>Turns "Beta 2" into "beta.2".</summary>
    static string CompactPreRelease(string raw) => raw.Split(' ') is [var stage, var number] ? $"{stage.ToLowerInvariant()}.{number}" : raw;
}

/// <summary>The base address of each service, without a slash at its end.</summary>
public sealed class DomainsConfiguration(JsonObject domains)
{
    public const string AccountKey = "account.user.identification";

    /// <summary>Returns the addresses for a game server. All services run beside it, and its address can change.</summary>
    public static DomainsConfiguration Of(ServerAccess server) => new(new() { [AccountKey] = server.WebAddress });

    /// <summary>Returns an empty text for a service that is not configured.</summary>
    public string Get(string key) => domains[key] is { } entry && entry.GetValueKind() == JsonValueKind.String ? (string)entry! : "";
}
