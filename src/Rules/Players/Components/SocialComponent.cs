using Game.Utility;
using Msg;

namespace Game.Players;

/// <summary>The chat, as this player receives it.</summary>
public sealed class SocialComponent(PlayerState player)
{
    /// <summary>Lines of all channels, oldest first.</summary>
    public List<ChatData> ChatDataList { get; private set; } = [];

    /// <summary>Replaces all lines by those of the channel that the player is in now.</summary>
    public void UpdateChats(IEnumerable<ChatData> lines) => ChatDataList = [.. lines];

    public void AddNewChat(ChatData line)
    {
        if (ChatDataList.Count > 0 && ChatDataList.Count >= player.SystemConst.KeepChatMsgNumOnServer) ChatDataList.RemoveAt(0);
        ChatDataList.Add(line);
    }

    /// <summary>Removes the oldest lines, up to the first that may still be shown.</summary>
    public void RemoveExpired() => ChatDataList.RemoveRange(0, ChatDataList.TakeWhile(IsExpired).Count());

    /// <summary>Whether a line belongs to the player's channel and is not too old to be shown.</summary>
    public bool IsShown(ChatData line) => line.ChatChannel == player.BaseComp.ChatChannel && !IsExpired(line);

    bool IsExpired(ChatData line) => player.CurrentServerTime - line.SendingTime > player.SystemConst.ChatMessageValidDay * DateTimeEx.OneDayMilliseconds;
}
