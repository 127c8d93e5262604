/*
 * Supplies the shop's list with cells for three tabs. Switch prepares a tab's data or mode, Save
 * reports the ids of its offers to UpdateCommodity, and the remaining methods answer the list's
 * questions about count, columns, size and cells. Those answers must agree on what each index
 * means, since the list combines them.
 */
using Game.Master.Shop;

namespace Game.Shop;

/// <summary>The gem tab. It is always empty, because nothing in the game can be bought with money.</summary>
sealed class GemShopViewList(ShopUI shopUi) : ShopViewList(shopUi)
{
    readonly List<GemsShopNewRecord> records = [];

    public override void Switch() { }
    public override void Save() => UpdateCommodity(ShopType.Gem, records.ConvertAll(offer => offer.PackId));
    public override int GetNumberOfCells(ListView list) => records.Count;
    public override ListCell GetCellView(ListView list, int dataIndex) => list.Take<ShopGemView>().Set(records[dataIndex], ShopUi);
}

sealed class PackageShopViewList(ShopUI shopUi) : ShopViewList(shopUi)
{
    List<GiftPackListRecord> records = [];

    /// <summary>
    /// The records are read only here, so the tab has no cells before the first Switch. Higher
    /// Order values come first.
    /// </summary>
    public override void Switch() =>
        records = [.. Tables.GiftPackList.Records.Values.Where(pack => pack.Place == ShopUtility.PackageTab).OrderByDescending(pack => pack.Order)];

    public override void Save() => UpdateCommodity(ShopType.Package, records.ConvertAll(pack => pack.PackId));
    public override int GetNumberOfCells(ListView list) => records.Count;
    public override ListCell GetCellView(ListView list, int dataIndex) => list.Take<ShopPackageView>().Set(records[dataIndex], ShopUi);
}

enum ShopGrowthFundViewType { Default, Detail }

/// <summary>The banner of the growth fund, and below it either the monthly passes or the fund's text and rewards.</summary>
sealed class GrowthFundShopViewList(ShopUI shopUi) : ShopViewList(shopUi)
{
    /// <summary>
    /// Decides what the indexes after the banner stand for, so the list must be reloaded when it
    /// changes.
    /// </summary>
    ShopGrowthFundViewType curType;

    static IReadOnlyList<VipPassRecord> Passes => Tables.VipPass.Records.Values;
    static IReadOnlyList<GrowthFundRecord> Rewards => Tables.GrowthFund.Records.Values;

    bool IsDetail => curType == ShopGrowthFundViewType.Detail;

    public override bool HasBackBtn => IsDetail;

    public override void Switch() => curType = ShopGrowthFundViewType.Default;
    public override void Save() => UpdateCommodity(ShopType.GrowthFund, [.. Passes.Select(pass => pass.Id)]);

    public override void OnBackBtnClicked()
    {
        Switch();
        ShopUi.Reload();
    }

    /// <summary>
    /// Only changes the mode. Unlike OnBackBtnClicked, it leaves the reload to the caller.
    /// </summary>
    public void ShowDetail() => curType = ShopGrowthFundViewType.Detail;

    /// <summary>
    /// Records the rewards whose area is already cleared, then opens the details. For a ClearArea
    /// of 5, rewards for areas up to and including 5 are recorded.
    /// </summary>
    void OnMoreBtnClicked()
    {
        var open = Rewards.Where(reward => reward.Area <= ShopUtility.ClearArea).Select(reward => reward.Id);
        PlayerManager.Instance.Remember(local => ShopUtility.UpdateGrowthFundCommodity(local, open));
        ShopUi.OnGrowthFundBannerMoreBtnClicked();
    }

    /// <summary>
    /// Index 0 is the banner in both modes. Three passes give 4 cells, while ten rewards give 12,
    /// because the fund's text takes index 1.
    /// </summary>
    public override int GetNumberOfCells(ListView list) => IsDetail ? 2 + Rewards.Count : 1 + Passes.Count;
    public override int GetColumns(ListView list, int dataIndex) => dataIndex == 0 || IsDetail ? 1 : OffersInRow;

    /// <summary>
    /// The order of the cases matters: index 1 is the fund's text only in the details, since the
    /// case before it has already taken the passes.
    /// </summary>
    public override float GetCellViewSize(ListView list, int dataIndex) => (dataIndex, IsDetail) switch
    {
        (0, _) => GrowthFundBanner.Height,
        (_, false) => ShopOfferView.Height,
        (1, _) => GrowthFundInfoItem.Height,
        _ => GrowthFundItem.Height,
    };

    /// <summary>
    /// The cases mirror those of GetCellViewSize and must change together with them. The offsets
    /// undo the leading cells: index 1 shows pass 0, and in the details index 2 shows reward 0. A
    /// null action makes the banner show its price instead of the button for more.
    /// </summary>
    public override ListCell GetCellView(ListView list, int dataIndex) => (dataIndex, IsDetail) switch
    {
        (0, _) => list.Take<GrowthFundBanner>().Set(IsDetail ? null : OnMoreBtnClicked, id => ShopUi.Buy(id, list.RefreshCells)),
        (_, false) => list.Take<ShopMonthlyPassView>().Set(Passes[dataIndex - 1], ShopUi),
        (1, _) => list.Take<GrowthFundInfoItem>(),
        _ => list.Take<GrowthFundItem>().Set(Rewards[dataIndex - 2], ShopUi),
    };
}
