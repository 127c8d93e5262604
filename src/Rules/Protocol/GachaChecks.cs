/*
 * Decides whether a gacha request fits the banner and the player's state. A draw must name an
 * offered banner; then an open redraw takes precedence over the free draw, and that over a paid
 * one. Only the paid path asks GetPrice for the cost and compares it with what the player has. The
 * checks change nothing and charge nothing.
 */
using Game.Master.Gacha;
using Game.Players;

namespace Msg;

public partial class RequestGachaCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (player.Tables.Gacha.GachaConfig.Find(MasterId) is not { } banner) return Result.MasterDataError;
        if (!player.Gacha.IsOffered(Id, banner)) return Result.EventIsEnded;
        // Whoever has a draw to keep or to repeat goes on with that one, and has paid for all of it.
        if (player.Gacha.GetOpenRedraw() is { } open)
            return (open.Id, open.MasterId) == (Id, MasterId) && open.CurrentPlayCount < banner.RedrawNum ? Result.Ok : Result.InvalidRequest;
        if (CostType == GachaCostType.Free)
        {
            // Only a single draw can be free. A failed free request is refused and does not turn
            // into a paid one.
            bool isFree = banner.FreeGacha == 1 && PlayType == GachaPlayType.OneGacha && player.Gacha.IsCanPlayFreeGacha(Id, MasterId);
            return isFree ? Result.Ok : Result.InvalidRequest;
        }
        // The price must be above 0, since CheckPrice would accept 0 as payable and a cost type
        // that the banner does not take would then pass.
        return GetPrice(banner) is { Num: > 0 } price ? player.CheckPrice([price]) : Result.InvalidRequest;
    }

    /// <summary>Gems or tickets for one draw or for ten; 0 for what this banner does not take.</summary>
    public ObjData GetPrice(GachaConfigRecord banner) => (CostType, PlayType) switch
    {
        (GachaCostType.Gem, GachaPlayType.OneGacha) => new() { Type = banner.GemType, Num = banner.Gem1 },
        (GachaCostType.Gem, _) => new() { Type = banner.GemType, Num = banner.Gem2 },
        (GachaCostType.GeneralItem, GachaPlayType.OneGacha) => new() { Type = ObjType.GeneralItem, Id = banner.TokenId, Num = banner.TokenNum },
        (GachaCostType.GeneralItem, _) => new() { Type = ObjType.GeneralItem, Id = banner.Token2Id, Num = banner.Token2Num },
        _ => new(),
    };
}

public partial class GetGachaRewardCmd : ICheckedCmd
{
    /// <summary>
    /// Without a record for this banner the pattern fails as well, so the request is refused.
    /// </summary>
    public EnumResult<Result> Check(PlayerState player) =>
        player.Gacha.GetGachaRecord(Id, MasterId) is { LastRedrawData: not "" } ? Result.Ok : Result.InvalidRequest;
}

public partial class RequestTutorialGachaCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player) =>
        player.Base.IsTutorialFinished || player.Base.HasFlag(PlayerFlagsType.IsPlayTutorialGacha) ? Result.InvalidRequest : Result.Ok;
}
