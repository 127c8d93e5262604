using System.Text.Json;

namespace Msg;

/// Lists that travel as JSON text inside a field.
static class RecordText
{
    static readonly JsonSerializerOptions anyCase = new() { PropertyNameCaseInsensitive = true };

    /// What cannot be read holds nothing.
    public static List<T> Read<T>(string text)
    {
        if (text == "") return [];
        try { return [.. JsonSerializer.Deserialize<List<T?>>(text, anyCase)?.OfType<T>() ?? []]; }
        catch (JsonException) { return []; }
    }

    public static string Write<T>(IReadOnlyCollection<T> records) => records.Count == 0 ? "" : JsonSerializer.Serialize(records);
}
