using System.Text.Json;

namespace Msg;

/// <summary>Lists that travel as JSON text inside a field.</summary>
static class RecordText
{
    static readonly JsonSerializerOptions anyCase = new() { PropertyNameCaseInsensitive = true };

    /// <summary>Returns an empty list for a text that cannot be read.</summary>
    public static List<T> Read<T>(string text)
    {
        if (text == "") return [];
        try { return [.. JsonSerializer.Deserialize<List<T?>>(text, anyCase)?.OfType<T>() ?? []]; }
        catch (JsonException) { return []; }
    }

    public static string Write<T>(IReadOnlyCollection<T> records) => records.Count == 0 ? "" : JsonSerializer.Serialize(records);
}
