/*
 * Shows one ranking as a list, marks the player's row and lets the player jump to it. The Set with
 * one parameter loads the data and then calls the other, which does the whole display;
 * RankingTopMenu calls that one directly with data it already has. The button handlers read
 * category and data when pressed, so they follow the latest Set.
 */
using Tavix.Language;

namespace Game.Ranking;

/// <summary>The best players of a ranking, and the player's own rank.</summary>
public sealed partial class RankingSubMenu : MenuUIBase
{
    RankingCaetory category;
    RankData data = RankData.Empty;

    protected override void OnUiAwake()
    {
        rewardBtn.OnClickExt(() => MenuMgr.CreateMenuUi<RankingRewardMenu>(menu => menu.Set(category, data.OwnEntry)), UiSound.Select);
        jumpToMyRankBtn.OnClickExt(JumpToMyRank, UiSound.Select);
    }

    /// <summary>Loads the ranking from the server, and shows it.</summary>
    public void Set(RankingCaetory category)
    {
        // Shows the data held so far while the answer is on its way. The notice is hidden again
        // afterwards, because an empty list does not yet mean that nobody is ranked.
        Set(category, data);
        noRankDataGo.Active = false;
        StartRoutine(data.GetRankData(DlgMgr, answer => Set(category, answer)));
    }

    public void Set(RankingCaetory category, RankData data)
    {
        this.category = category;
        this.data = data;
        ShowTabs();
        // Ranks count from 1 and rows from 0, so rank 5 marks row 4.
        scroller.Show<RankItem>(data.List.Count, RankItem.Height, (row, i) => row.Set(category, data.List[i], isSelf: data.MyRank == i + 1, MenuMgr));
        scroller.RefreshList(isUseAnimation: true);
        noRankDataGo.Active = data.List.Count == 0;
        LayFoot(canJump: data.OwnEntry is not null);
        myRankItem.Set(category, data.OwnEntry, isSelf: true, MenuMgr);
        rewardBtn.Node.Active = category == RankingCaetory.Player;
    }

    /// <summary>Shows the tabs. Only the players' trophies are ranked, so no other tab can be selected.</summary>
    void ShowTabs()
    {
        Enum[] kinds = category switch
        {
            RankingCaetory.Player => [.. Enum.GetValues<PlayerSubCategory>()],
            RankingCaetory.Guild => [.. Enum.GetValues<GuildSubCategory>()],
            _ => [],
        };
        var tabs = ReplaceTabs();
        foreach (var kind in kinds) tabs.AddTab(kind.Description());
        foreach (var (kind, tab) in kinds.Zip(tabs.All))
        {
            // The pattern compares the enum's type as well as its value, so the first guild tab
            // does not match although it is also 0.
            tab.IsOn = tab.Interactable = kind is PlayerSubCategory.Trophy;
            if (kind is PlayerSubCategory) AddPressArea(tab).OnClickExt(() => { }, tab.IsOn ? UiSound.Select : UiSound.Error);
        }
        // The cast gives both branches the common type Enum, which Description needs here.
        categoryText.Text = (category == RankingCaetory.Player ? PlayerSubCategory.Trophy : (Enum)category).Description();
    }

    /// <summary>Scrolls until the player's row is in the middle of the view.</summary>
    void JumpToMyRank()
    {
        int inView = (int)MathF.Ceiling(scroller.Node.Size.Y / (RankItem.Height + scroller.Spacing));
        // With 5 rows in view, rank 10 gives 10 - 2 = 8, so ranks 8 to 12 are shown. With 6 there
        // is no exact middle, and 10 - 3 + 1 = 8 puts rank 10 third. Near the top, rank 2 would
        // give 0 and is raised to 1.
        int first = Math.Max(1, data.MyRank - inView / 2 + (inView % 2 == 0 ? 1 : 0));
        scroller.JumpTo(first - 1);
        scroller.Find(data.MyRank - 1)?.Node.DoPop(from: 1.04f, .35);
    }
}
