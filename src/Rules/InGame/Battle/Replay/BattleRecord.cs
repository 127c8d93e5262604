using System.Text;
using System.Text.Json;

namespace Game.InGame.Battle;

/// <summary>
/// What the player's game sends after a battle, so that the server can play it again: the seed, every input, and the digest of the board to which
/// they lead. InitBoard is the text of the first board, or null if that was drawn at random.
/// </summary>
public sealed record BattleRecord(int Seed, string? InitBoard, IReadOnlyList<BattleInput> Inputs, string HashKey)
{
    static readonly JsonSerializerOptions Strict = new() { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    /// <summary>Reads a record or a script from JSON. Missing members and null are errors.</summary>
    internal static T Read<T>(string json) => JsonSerializer.Deserialize<T>(json, Strict) ?? throw new JsonException("There is nothing to read.");

    public static BattleRecord Parse(string json) => Read<BattleRecord>(json);

    public string ToJson() =>
        $$"""{"Seed":{{Seed}},"InitBoard":{{Quote(InitBoard)}},"Inputs":{{JsonSerializer.Serialize(Inputs)}},"HashKey":{{Quote(HashKey)}}}""";

    /// <summary>Records are compared as text, so the escapes are fixed here: only those that are needed, with lower-case digits.</summary>
    static string Quote(string? text)
    {
        if (text == null) return "null";
        var json = new StringBuilder("\"");
        foreach (char c in text)
            _ = c switch
            {
                '"' or '\\' => json.Append('\\').Append(c),
                '\b' => json.Append(@"\b"),
                '\t' => json.Append(@"\t"),
                '\n' => json.Append(@"\n"),
                '\f' => json.Append(@"\f"),
                '\r' => json.Append(@"\r"),
                < ' ' or '\u0085' or '\u2028' or '\u2029' => json.Append($"\\u{(int)c:x4}"),
                _ => json.Append(c),
            };
        return json.Append('"').ToString();
    }
}
