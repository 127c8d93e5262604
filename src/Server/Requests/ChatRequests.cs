/*
 * Stores chat lines in the shared store, one kind for each channel, and passes new ones on. Send
 * builds a line from the sender's state, saves it through Keep and pushes it to online players in
 * the same channel. GetHistory reads the same store for snapshots and after a change of channel.
 * BaseComp.ChatChannel decides which channel is meant throughout.
 */
using Game.Players;
using Msg;

namespace Game.Server;

/// <summary>The chat's channels. Each keeps its latest lines for some days, and sends new ones to all players in it.</summary>
sealed class ChatRequests(World world) : IFeature
{
    public static void Register(Requests requests, World world)
    {
        var chat = new ChatRequests(world);
        requests.On<SetChatChannelCmd, SetChatChannelReply>(chat.SetChannel);
        requests.On<SendChatMessageCmd, SendChatMessageReply>(chat.Send);
        requests.OnCatchUp((me, _) => JoinFirstChannel(me));
        requests.OnSnapshot((player, snapshot) => snapshot.ChatList.Add(chat.GetHistory(player)));
    }

    static void JoinFirstChannel(Member me)
    {
        if (!me.Hidden.HasChosenChannel) me.State.BaseComp.ChatChannel = ChatChannelType.FreeTalk;
    }

    SetChatChannelReply SetChannel(SetChatChannelCmd cmd, Member me)
    {
        me.State.BaseComp.ChatChannel = cmd.ChatChannel;
        me.Hidden.HasChosenChannel = true;
        // The channel is set first, because GetHistory reads it from the player's state.
        me.Pushes.Add(new UpdateChannelChatMessagesTask { TargetZovid = me.Id, ChatList = { GetHistory(me.State) } });
        return new();
    }

    SendChatMessageReply Send(SendChatMessageCmd cmd, Member me)
    {
        var player = me.State;
        var line = new ChatData
        {
            ChatChannel = player.BaseComp.ChatChannel,
            Zovid = me.Id,
            Name = player.BaseComp.Name,
            Icon = player.BaseComp.Icon,
            SendingTime = player.CurrentServerTime,
            ContentType = cmd.ContentType,
        };
        if (cmd.ContentType == ChatContentType.Sticker) line.StickerValue = cmd.StickerValue;
        else line.Message = ServerTexts.BannedWords.ChatFilter(cmd.Message);
        Keep(line, player);
        player.Profile.SendGlobalMessageCount++;

        var news = new BoardcastNewChatTask { Chat = line };
        foreach (var reader in world.Online.Where(reader => reader.State.BaseComp.ChatChannel == line.ChatChannel)) world.Push(reader.Id, news);
        return new();
    }

    /// <summary>Saves a line, and deletes the oldest ones if there are too many. Old ones are only hidden, because this machine's date may be wrong.</summary>
    void Keep(ChatData line, PlayerState sender)
    {
        string kind = KindOf(sender);
        var kept = world.Shared.Load(kind, ChatData.Parser);
        // One is added for the new line: 100 kept with a limit of 100 gives 1 to remove. Below the
        // limit the number is zero or negative, and Take then yields nothing.
        int surplus = kept.Count + 1 - sender.SystemConst.KeepChatMsgNumOnServer;
        foreach (var old in kept.Take(surplus)) world.Shared.Remove(kind, old.Key);
        // Keys go on from the last line loaded, even if it was just removed. In an empty channel
        // the default key 0 makes the first key 1.
        world.Shared.Put(kind, kept.LastOrDefault().Key + 1, line);
    }

    IEnumerable<ChatData> GetHistory(PlayerState player) =>
        world.Shared.Load(KindOf(player), ChatData.Parser).Select(kept => kept.Record).Where(player.SocialComp.IsShown);

    static string KindOf(PlayerState player) => $"{nameof(ChatData)}{(int)player.BaseComp.ChatChannel}";
}
