/*
 * Judges chat commands against the player's state and tables and returns only a result code,
 * without changing anything.
 */
using Game.Players;
using Game.Utility;

namespace Msg;

public partial class SetChatChannelCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        // An enum can hold any number, so undefined channels are refused first.
        if (!Enum.IsDefined(ChatChannel)) return Result.InvalidRequest;
        return ChatChannel == player.BaseComp.ChatChannel ? Result.NothingChanged : Result.Ok;
    }
}

public partial class SendChatMessageCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player) => CanBeShown(player) ? Result.Ok : Result.InvalidRequest;

    /// <summary>
    /// The longest permitted length itself still passes; unknown content types never do.
    /// </summary>
    bool CanBeShown(PlayerState player) => ContentType switch
    {
        ChatContentType.Message => Message.IsVisible() && Message.Length <= player.SystemConst.ChatMsgMaxLength,
        ChatContentType.Sticker => player.Tables.Shop.StampShop.Find(StickerValue) != null,
        _ => false,
    };
}
