using Game.Utility;
using Msg;

namespace Game.Players;

/// The chat, as this player hears it.
public sealed class SocialState(PlayerState player)
{
    /// Lines of all channels, oldest first.
    public List<ChatData> ChatDataList { get; internal set; } = [];

    public void Add(ChatData line)
    {
        if (ChatDataList.Count > 0 && ChatDataList.Count >= player.SystemConst.KeepChatMsgNumOnServer) ChatDataList.RemoveAt(0);
        ChatDataList.Add(line);
    }

    /// Whether a line belongs to the player's channel and is not too old to be shown.
    public bool IsShown(ChatData line) => line.ChatChannel == player.Base.ChatChannel
        && player.Clock.Now - line.SendingTime <= player.SystemConst.ChatMessageValidDay * DateTimeEx.OneDayMilliseconds;
}
