/*
 * Checks a draw on a banner, the taking of a redraw result and the tutorial draw against the
 * player's state. Each check returns Result.Ok or the first reason found against the request. An
 * open redraw series takes precedence: while there is one, a draw is judged only by whether it
 * continues that series, and cost is not looked at.
 */
using Game.Players;

namespace Msg;

public partial class RequestGachaCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (player.Tables.Gacha.GachaConfig.Find(MasterId) is not { } banner) return Result.MasterDataError;
        if (!player.GachaComp.IsOffered(Id, banner)) return Result.EventIsEnded;
        // A player with an open series of redraws must continue it, and has already paid for all of it.
        if (player.GachaComp.GetRedrawGachaResult() is { } open)
            return (open.Id, open.MasterId) == (Id, MasterId) && open.CurrentPlayCount < banner.RedrawNum ? Result.Ok : Result.InvalidRequest;
        // Reached only without an open series. A free request for ten draws is refused even while
        // the free single draw is available.
        if (CostType == GachaCostType.Free)
        {
            bool isFree = banner.FreeGacha == 1 && PlayType == GachaPlayType.OneGacha && player.GachaComp.IsCanPlayFreeGacha(Id, MasterId);
            return isFree ? Result.Ok : Result.InvalidRequest;
        }
        // A price of 0 means the banner does not offer this combination, so it is refused and not
        // treated as free.
        return banner.GetPrice(PlayType, CostType) is { Num: > 0 } price ? player.CheckPrice([price]) : Result.InvalidRequest;
    }
}

public partial class GetGachaRewardCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player) =>
        player.GachaComp.GetGachaRecord(Id, MasterId) is { LastRedrawData: not "" } ? Result.Ok : Result.InvalidRequest;
}

public partial class RequestTutorialGachaCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player) =>
        player.BaseComp.IsTutorialFinished || player.BaseComp.HasFlag(PlayerFlagsType.IsPlayTutorialGacha) ? Result.InvalidRequest : Result.Ok;
}
