using System.Text;
using System.Text.Json;

namespace Game.InGame.Battle;

/// <summary>
/// What the player's game sends after a battle, so that the server can play it again: the seed, every input, and the digest of the board to
/// which they lead. InitBoard is the text of a first board that was not drawn.
/// </summary>
public sealed record BattleRecord(int Seed, string? InitBoard, IReadOnlyList<BattleInput> Inputs, string HashKey)
{
    static readonly JsonSerializerOptions Strict = new() { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    /// <summary>Reads something that a battle is written in; what is missing or null is a fault.</summary>
    internal static T Read<T>(string json) => JsonSerializer.Deserialize<T>(json, Strict) ?? throw new JsonException("There is nothing to read.");

    public static BattleRecord Parse(string json) => Read<BattleRecord>(json);

    public string ToJson() =>
        $$"""{"Seed":{{Seed}},"InitBoard":{{Quote(InitBoard)}},"Inputs":{{JsonSerializer.Serialize(Inputs)}},"HashKey":{{Quote(HashKey)}}}""";

    /// <summary>Records are compared as text, so the escapes are fixed here: no more of them than needed, in small letters.</summary>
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
