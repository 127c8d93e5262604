using Game.Utility;

namespace Game.Social;

/// <summary>A row of the chat's list: a line, or the date that stands before it.</summary>
public sealed record ChatRow(ChatData Data, bool IsSendTime = false)
{
    /// <summary>A date stands before the first line, and before each that comes a whole day or more after the one before it.</summary>
    public static List<ChatRow> Of(IEnumerable<ChatData> lines)
    {
        List<ChatRow> rows = [];
        foreach (var line in lines)
        {
            if (rows.Count == 0 || line.SendingTime - rows[^1].Data.SendingTime >= DateTimeEx.OneDayMilliseconds) rows.Add(new(line, IsSendTime: true));
            rows.Add(new(line));
        }
        return rows;
    }
}
