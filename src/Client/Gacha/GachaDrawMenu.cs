using Game.Item;
using Game.Sdk;
using Google.Protobuf;

namespace Game.Gacha;

/// <summary>
/// A screen with draw buttons. It asks for confirmation, checks, sends and tracks a draw, and leaves the results to the derived screen.
/// </summary>
public abstract class GachaDrawMenu : GachaMenuBase
{
    const int PaidWithGems = 1, Free = 2, PaidWithTickets = 3;

    protected abstract void OnDrawn(GachaData gachaData, IReadOnlyList<GachaRewardCharaChangedData> outcomes);

    /// <summary>
    /// Requests a draw, after a confirmation if it costs gems. The setting that skips such questions in the shop does not apply here.
    /// </summary>
    protected void ConfirmGacha(GachaData gachaData, GachaDraw draw)
    {
        var price = draw.Price;
        if (draw.CostType != GachaCostType.Gem || Player.GetNum(price.Type, price.Id) < price.Num) RequestGacha(gachaData, draw);
        else DlgMgr.CreateDialog<DialogUseGemConfirm2>(dialog => dialog.Set(price.Type, 0, price.Num, () => RequestGacha(gachaData, draw)));
    }

    /// <param name="isRedrawGacha">Whether it belongs to a series that has already been paid for, so that only the server may refuse it.</param>
    protected void RequestGacha(GachaData gachaData, GachaDraw draw, bool isRedrawGacha = false)
    {
        var cmd = new RequestGachaCmd { Id = gachaData.Id, MasterId = gachaData.MasterDataRecord.MasterId, PlayType = draw.PlayType, CostType = draw.CostType };
        switch (isRedrawGacha ? Result.Ok : cmd.Check(Player).ResultCode)
        {
            case Result.Ok: DoGacha(gachaData, cmd, isRedrawGacha); break;
            case Result.ItemNotEnough: TipPopup.Instance.ShowDialogMessage(Localize(Words.TooFewTickets), 1); break;
            case Result.GemsNotEnough: DlgMgr.CreateDialog<DialogLackGemConfirm>(dialog => dialog.Set(draw.Price.Num)); break;
            default: cmd.Passes(DlgMgr); break; // tells the player why not
        }
    }

    void DoGacha(GachaData gachaData, RequestGachaCmd cmd, bool isRedrawGacha) => cmd.Request(DlgMgr, reply =>
    {
        // The game may end during the show. Redraws are stored by the server.
        if (!gachaData.IsRedraw)
        {
            var heroes = new RequestGachaReply { CharaChangedList = { reply.CharaChangedList } };
            PlayerManager.Instance.Remember(data => data.Draw = new(cmd.Id, cmd.MasterId, heroes.ToByteArray()));
        }
        if (!IsDestroyed) OnDrawn(gachaData, isRedrawGacha ? GetStoredOutcomes(gachaData) : reply.CharaChangedList);
        SendGachaEvent(cmd);
    });

    /// <summary>Returns the last draw in a series of redraws, which the player has not kept yet.</summary>
    protected static List<GachaRewardCharaChangedData> GetStoredOutcomes(GachaData gachaData) =>
        GachaUtility.ConvertToGachaRewardCharaData(Player, gachaData.GetGachaRecord(Player)?.GetLastRedrawRewardData() ?? []);

    static void SendGachaEvent(RequestGachaCmd cmd)
    {
        int type = cmd.CostType switch { GachaCostType.Free => Free, GachaCostType.GeneralItem => PaidWithTickets, _ => PaidWithGems };
        // The trackers know the second parameter by a name whose first letter is full-width.
        NMBApplication.Instance.Track("Gacha", new() { ["type"] = type, ["ｍultiple"] = cmd.PlayType == GachaPlayType.TenGacha ? 1 : 0 });
        if (type == PaidWithGems) NMBApplication.Instance.Track("Gem_Spend", new() { ["type"] = 1 });
    }
}
