/*
 * Names the chat's channels, decides which lines the player sees and derives what a line shows.
 * ShownLines filters the player's chat list through IsCorrectMessage as it is enumerated, so a
 * later pass reflects new lines and blocks. The extension members work out owner, sticker and text
 * from a single ChatData, and ChatItem builds its display from them.
 */
using System.ComponentModel;
using Game.Master.Shop;
using Game.Utility;
using Tavix.Language;

namespace Game.Social;

/// <summary>The channels of the chat, and the lines that the player sees.</summary>
public static class ChatDefine
{
    /// <summary>The channels in the order in which they are offered.</summary>
    public enum ChannelType
    {
        [Description(Words.ChannelFreeTalk)] FREE_TALK,
        [Description(Words.ChannelJapanese)] Japanese,
        [Description(Words.ChannelBeginners)] Newbie,
        [Description(Words.ChannelEnglish)] English,
        [Description(Words.ChannelGuilds)] GuildRelating,
        [Description(Words.ChannelChinese)] Chinese,
        [Description(Words.ChannelArena)] PvpRelating,
    }

    /// <summary>
    /// Add an entry for each new channel, since GetTitle searches these values to find the name.
    /// </summary>
    public static readonly IReadOnlyDictionary<ChannelType, ChatChannelType> ChannelTypeConverterDict = new Dictionary<ChannelType, ChatChannelType>
    {
        [ChannelType.FREE_TALK] = ChatChannelType.FreeTalk,
        [ChannelType.Japanese] = ChatChannelType.Japanese,
        [ChannelType.Newbie] = ChatChannelType.Newbie,
        [ChannelType.English] = ChatChannelType.English,
        [ChannelType.GuildRelating] = ChatChannelType.GuildRelating,
        [ChannelType.Chinese] = ChatChannelType.Chinese,
        [ChannelType.PvpRelating] = ChatChannelType.PvpRelating,
    };

    static PlayerManager Manager => PlayerManager.Instance;

    /// <summary>The lines that the player sees, oldest first.</summary>
    public static IEnumerable<ChatData> ShownLines => Manager.State.SocialComp.ChatDataList.Where(IsCorrectMessage);

    /// <summary>
    /// Searches backwards from value to key. If no entry matches, the default pair has the key 0,
    /// which is FREE_TALK, so an unlisted channel gets that title instead of an error.
    /// </summary>
    public static string GetTitle(ChatChannelType channel) => ChannelTypeConverterDict.FirstOrDefault(pair => pair.Value == channel).Key.Description();

    static bool IsCorrectMessage(ChatData line) => Manager.State.SocialComp.IsShown(line) && !Manager.LocalData.IsBlocked(line.Zovid);

    extension(ChatData line)
    {
        public bool IsOwn => line.Zovid == Manager.LoginInfo.ZovId;
        public bool IsStamp => line.ContentType == ChatContentType.Sticker;
        // Null for a text line, and also for a sticker without a record. ShownText then falls back
        // to a general label.
        public StampShopRecord? Stamp => line.IsStamp ? Manager.State.Tables.Shop.StampShop.Find(line.StickerValue) : null;

        /// <summary>The text of a line, or the name of the sticker.</summary>
        public string ShownText => line.IsStamp ? Localize(line.Stamp?.DisplayId ?? "Label_chat_sticker") : line.Message;

        public string FormatTime(string format) => DateTimeEx.FormatLocal(line.SendingTime, format);
    }
}
