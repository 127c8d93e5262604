using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Sdk;

/// <summary>Writes what a service would receive, in one line for each event.</summary>
public sealed class LocalTracker(string service, Action<string> write) : IADTracker
{
    /// <summary>Keeps Japanese and Chinese names readable. Line breaks and quotes are still escaped.</summary>
    static readonly JsonSerializerOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public void Init(string customerInfo) => write($"{service} starts for {customerInfo}");

    public void SetUserId(string id) => write($"{service} counts for user {id}");

    /// <summary>Does not write the token itself, which is a secret of the device.</summary>
    public void TrackUninstall(string token) => write($"{service} watches for an uninstall");

    public void Track(string name, IReadOnlyDictionary<string, object> extraInfos) => write($"{service} {name} {Describe(extraInfos)}");

    /// <summary>Returns the parameters as a JSON object with texts.</summary>
    static string Describe(IReadOnlyDictionary<string, object> parameters)
    {
        var texts = new JsonObject();
        foreach (var (name, value) in parameters) texts[name] = Convert.ToString(value, CultureInfo.InvariantCulture);
        return texts.ToJsonString(Readable);
    }
}
