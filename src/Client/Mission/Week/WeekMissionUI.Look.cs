/*
 * Lays out the seven-day menu: a head with the hero, countdown, progress and reward button, and
 * below it the day tabs above a card with the mission list. Build creates a tab for each of the
 * seven days, even one without missions; Refresh hides those later, so that a tab's index is
 * always its day minus one.
 */
using Game.Quest;

namespace Game.Mission;

partial class WeekMissionUI
{
    const int Days = 7;
    const float Width = Canvas.Width - 2 * Look.Margin, HeadHeight = 420, CardTop = 762, StarSize = 66;

    Picture picture = null!;
    DayTabs toggleGroup = null!;
    MissionList missions = null!;
    GelButton btnReward = null!;
    IconButton btnDetail = null!;
    Countdown txtRemain = null!;
    Label txtProgress = null!;
    Sketch stars = null!;

    protected override void Build()
    {
        base.Build();
        Node.Add<Page>().Bar.Title = Localize("days_mission_name");
        var head = Node.Add("LastReward").FromTop(Look.Margin, Page.Top, Width, HeadHeight);
        picture = head.AddWindow(30, hasGoldLine: false);
        picture.Show("Mission/week");
        var hero = picture.Node.Add("Hero").At(730, 402).Add<FigureView>();
        hero.Node.Scale = new(1.08f);
        hero.Face = "happy";
        hero.Show(AssetAddress.CharacterModel(Week.Hero.Id));

        txtRemain = head.Add("Remain").Add<Countdown>();
        // With the pivot at the middle of the left edge, the countdown stays at x = 26 however
        // wide its text becomes.
        txtRemain.Node.Pivot = new(0, .5f);
        txtRemain.Node.At(26, 58);
        txtProgress = head.Add("Progress").FromTop(34, 116, 500, 56).AddLabel(Styles.LightLarge.Left() with { Color = Look.Cream });
        stars = head.Add("Stars").FromTop(28, 184, Week.RequestNum * StarSize, StarSize).AddSketch();
        btnReward = head.Add("ButtonHero").FromTop(30, 286, 400, GelButton.Medium).AddButton(Role.Primary);
        btnDetail = IconButton.Make(head, "ButtonDetail", Role.Secondary, Symbols.Search);
        btnDetail.Node.At(Width - 72, 344, 100, 100);

        // The tabs start their own height above the card, at 762 - 132 = 630, so that their lower
        // edge meets its top.
        toggleGroup = Node.Add("Tabs").FromTop(Look.Margin, CardTop - WeekMissionToggle.Height, Width, WeekMissionToggle.Height).Add<DayTabs>();
        for (int day = 1; day <= Days; day++) toggleGroup.AddTab(Localize($"days_mission_tab{day}"));
        // The outer tabs continue behind the round corners of the card.
        Node.Add("TabFeet").FromTop(Look.Margin - 4, CardTop, Width + 8, Look.Space).Add<Fill>().Color = Art.Ink.Line;
        Node.Add("Card").FromTop(Look.Margin, CardTop, Width, Canvas.Height - Look.Margin - CardTop).AddSketch(new Card());
        missions = MissionList.AddTo(Node, CardTop + 12);
    }

    void ShowProgress(int daysDone, int days)
    {
        // Won is a bit mask with one bit for each star, filled from the lowest: 3 days done give
        // (1 << 3) - 1 = 7, the first three bits, and 0 days give 0.
        txtProgress.Text = Localize("days_mission_progress", daysDone, days);
        stars.Drawing = new QuestStars(Won: (1 << daysDone) - 1, days);
    }

    sealed class DayTabs : TabRow<WeekMissionToggle>
    {
        protected override float Gap => 10;
    }
}
