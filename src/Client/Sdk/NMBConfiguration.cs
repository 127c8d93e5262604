using System.Runtime.InteropServices;
using Game.Protocol;

namespace Game.Sdk;

/// <summary>Where the account service is, and who asks it.</summary>
/// <param name="Domain">Without a slash at its end.</param>
/// <param name="Udid">The name of this device, to which its player is bound.</param>
public sealed record NMBConfiguration(string Domain, ServerSecrets Secrets, string Udid)
{
    public const string PackageName = "com.tavix.garden";
    const string SdkVersion = "0.1.0";

    static readonly string GameVersion = typeof(NMBConfiguration).Assembly.GetName().Version!.ToString(3);

    public static string UserAgent => $"{PackageName}/{GameVersion} ({RuntimeInformation.RuntimeIdentifier}) NimbelSDK/{SdkVersion}";

    /// <summary>Leaves out the device's name, with which anybody could ask for its player.</summary>
    public override string ToString() => Domain;
}
