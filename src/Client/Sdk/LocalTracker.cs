using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Sdk;

/// <summary>Writes down what a service would hear, one line for each event.</summary>
public sealed class LocalTracker(string service, Action<string> write) : IADTracker
{
    /// <summary>Names in Japanese or Chinese stay readable; line breaks and quotes are escaped all the same.</summary>
    static readonly JsonSerializerOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public void Init(string customerInfo) => write($"{service} starts for {customerInfo}");

    public void SetUserId(string id) => write($"{service} counts for user {id}");

    /// <summary>The token itself is a secret of the device, and is not written.</summary>
    public void TrackUninstall(string token) => write($"{service} watches for an uninstall");

    public void Track(string name, IReadOnlyDictionary<string, object> extraInfos) => write($"{service} {name} {Describe(extraInfos)}");

    /// <summary>The parameters as a JSON object of texts.</summary>
    static string Describe(IReadOnlyDictionary<string, object> parameters)
    {
        var texts = new JsonObject();
        foreach (var (name, value) in parameters) texts[name] = Convert.ToString(value, CultureInfo.InvariantCulture);
        return texts.ToJsonString(Readable);
    }
}
