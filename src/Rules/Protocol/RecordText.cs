using System.Text.Json;
using System.Text.Json.Serialization;

namespace Msg;

/// <summary>Lists that travel as JSON text inside a field.</summary>
static class RecordText
{
    /// <summary>Other servers may write names in any case, and the names of types in place of their numbers.</summary>
    static readonly JsonSerializerOptions tolerant = new() { PropertyNameCaseInsensitive = true, Converters = { new JsonStringEnumConverter() } };

    /// <summary>Returns an empty list for a text that cannot be read.</summary>
    public static List<T> Read<T>(string text)
    {
        if (text == "") return [];
        try { return [.. JsonSerializer.Deserialize<List<T?>>(text, tolerant)?.OfType<T>() ?? []]; }
        catch (JsonException) { return []; }
    }

    public static string Write<T>(IReadOnlyCollection<T> records) => records.Count == 0 ? "" : JsonSerializer.Serialize(records);
}
