/*
 * Turns a protobuf message into indented text by walking its descriptor. Write adds two heading
 * lines, then Fields, Field and Element call each other down through nested messages and lists,
 * while Value renders single values. All lines go to one StringBuilder that is never cleared, so
 * an instance serves for one message: a second Write would return the first text again before its
 * own.
 */
using System.Collections;
using System.Globalization;
using System.Text;
using Game.Protocol;
using Google.Protobuf;

namespace Msg;

/// <summary>Writes a message as text for people to read: a line for each field, without anything that could be used to log in.</summary>
sealed class MsgDump(TimeZoneInfo zone, bool filledOnly)
{
    const int CategoryTag = 999;
    const string Step = "   ";

    readonly StringBuilder text = new();

    public string Write(IMessage message)
    {
        Line($"---------- {message.Descriptor.Name} msg, byte size={message.CalculateSize()} ----------");
        Line(message.Descriptor.Name);
        Fields(message, Step);
        return text.ToString();
    }

    void Fields(IMessage message, string indent)
    {
        foreach (var field in message.Descriptor.Fields.InFieldNumberOrder())
            if (field.FieldNumber != CategoryTag) Field(MsgHelper.ToFieldNameString(field.Name), field.Accessor.GetValue(message), indent);
    }

    void Field(string name, object? value, string indent)
    {
        switch (value)
        {
            // The guard applies to both patterns: with filledOnly, nulls and empty collections are
            // left out, but zeros and empty strings still get a line. Without it, an empty list
            // shows Count=0.
            case null or ICollection { Count: 0 } when filledOnly:
                break;
            case null:
                Line($"{indent}{name}: null");
                break;
            case IMessage nested:
                Line($"{indent}{name}: {nested.Descriptor.Name}");
                Fields(nested, indent + Step);
                break;
            case IList list:
                Line($"{indent}{name}<List>, Count={list.Count}");
                for (int i = 0; i < list.Count; i++) Element(name, i, list[i]!, indent + Step);
                break;
            default:
                Line($"{indent}{name}[{value.GetType().Name}]={Value(name, value)}");
                break;
        }
    }

    void Element(string list, int index, object value, string indent)
    {
        // Plain elements are passed with the name of their list, because Value decides by name
        // what to mask.
        Line(value is IMessage ? $"{indent}index: {index}" : indent + Value(list, value));
        if (value is IMessage record) Fields(record, indent + Step);
    }

    /// <summary>
    /// The first matching arm wins, so the masking arms must stay above the general ones. They go
    /// by field name and type: a renamed field, or an int that becomes a long, would be printed in
    /// full.
    /// </summary>
    string Value(string name, object value) => value switch
    {
        string and not "" when name.EndsWith("Token", StringComparison.Ordinal) => Masked.Secret,
        int when name == nameof(LoginCmd.DeviceId) => Masked.Secret,
        long player when name.Contains("Zovid") => Masked.Id(player),
        long time when name.Contains("Time") => $"{MsgHelper.ToDateTimeString(time, zone)}({time})",
        "" => "[Empty]",
        _ => string.Create(CultureInfo.InvariantCulture, $"{value}"),
    };

    void Line(string line) => text.AppendLine(line);
}
