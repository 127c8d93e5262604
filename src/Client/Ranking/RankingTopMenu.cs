/*
 * Lists the rankings as banners and opens the one that is chosen. Each time the menu is shown it
 * requests the data, and Show then rebuilds the banners from the answer. The answer is kept in a
 * field, so that GoTo can pass it to RankingSubMenu without a second request.
 */
namespace Game.Ranking;

/// <summary>All rankings, each as a banner with its period.</summary>
public sealed class RankingTopMenu : MenuUIBase
{
    const float Top = 200, Gap = 36;

    Node banners = null!;
    RankData data = RankData.Empty;

    protected override void Build()
    {
        base.Build();
        var bar = Node.Add<Page>().Bar;
        bar.Title = Localize("Label_arena_ranking");
        bar.HasClose = true;
        banners = Node.Add("Banners").FromTop(Look.Margin, Top, Canvas.Width - 2 * Look.Margin, Canvas.Height - Top);
    }

    protected override void OnUiShow(Action? onComplete, bool fade)
    {
        base.OnUiShow(onComplete, fade);
        StartRoutine(data.GetRankData(DlgMgr, Show));
    }

    void Show(RankData answer)
    {
        data = answer;
        // Show runs again whenever the menu reappears, so the banners of the previous answer have
        // to go first.
        banners.DestroyChildren();
        foreach (var (i, category) in Enum.GetValues<RankingCaetory>().Index())
        {
            var place = banners.Add($"{category}").FromTop(0, i * (RankingBanner.Height + Gap), banners.Size.X, RankingBanner.Height);
            // Each banner gets the same own entry; RankingBanner itself ignores it unless its
            // ranking is running.
            place.Add<RankingBanner>().Set(category, data.OwnEntry, this);
        }
        banners.Children.DoArrive();
    }

    public void GoTo(RankingCaetory category) => MenuMgr.CreateMenuUi<RankingSubMenu>(menu => menu.Set(category, data));
}
