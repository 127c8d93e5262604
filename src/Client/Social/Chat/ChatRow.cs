using Game.Utility;

namespace Game.Social;

/// <summary>A row of the chat's list: a line, or the date above it.</summary>
public sealed record ChatRow(ChatData Data, bool IsSendTime = false)
{
    /// <summary>Adds the dates: above the first line, and above each line that comes a whole day or more after the previous one.</summary>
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
