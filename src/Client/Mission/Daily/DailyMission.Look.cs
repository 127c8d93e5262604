/*
 * Lays out the daily tab: a header with the time left, a points counter and a bar with chests on
 * it, and the mission list below. Build creates the chests from the bonus table, and ShowPoints
 * later moves the bar and counter to the total that the other half of the class passes in.
 */
using Game.Quest;
using static Art.Ink;

namespace Game.Mission;

partial class DailyMission
{
    const float HeadWidth = 956, HeadHeight = 340, BarLeft = 136, BarWidth = 740, CounterSize = 132, GlideTime = .4f;

    readonly List<TreasureIcon> treasures = [];
    MissionList missions = null!;
    Gauge sliderProgress = null!;
    PressArea btnBagde = null!;
    Label txtBagde = null!;
    Countdown txtRemain = null!;
    /// <summary>
    /// Null until points are first shown. A comparison with null is false, so the first fill is
    /// silent.
    /// </summary>
    int? currPoint;

    /// <summary>
    /// The points of the dearest chest, which stand for the full bar.
    /// </summary>
    static int FullPoints => Tables.DailyMissionBouns.Records.Values.Max(chest => chest.Point);

    protected override void Build()
    {
        var head = Node.Add("Points").FromTop(62, 302, HeadWidth, HeadHeight);
        head.AddWindow(24, hasGoldLine: false).Show("Mission/daily");
        txtRemain = head.Add("Remain").Add<Countdown>();
        // The pivot is on the right edge, so that edge stays 18 from the header's side whatever
        // the text's length.
        txtRemain.Node.Pivot = new(1, .5f);
        txtRemain.Node.At(HeadWidth - 18, 48);
        sliderProgress = head.Add("Bar").FromTop(BarLeft, 212, BarWidth, 34).Add<Gauge>();

        var counter = head.Add("ButtonPoints").At(90, 208, CounterSize, CounterSize);
        counter.AddSketch(new Bead(Look.Gold, 5, 8, 4));
        counter.Add("Core").At(CounterSize / 2, CounterSize / 2, 104, 104).AddSketch(new Bead(Look.Primary, 3.5f, 6, 0));
        txtBagde = counter.Add("Count").At(CounterSize / 2, CounterSize / 2 - 2, 100, 70).AddLabel(Styles.LightTitle with { Edge = Hex("8a3a1a") });
        btnBagde = counter.Add<PressArea>();
        head.Add("Caption").At(90, 300, 150, 40).AddLabel(Styles.LightSmall, Localize("Label_missions_points"));

        foreach (var chest in Tables.DailyMissionBouns.Records.Values.OrderBy(chest => chest.Point))
        {
            // The bar and the chests share one scale: if the dearest chest needs 100 points, one
            // for 50 stands at 136 + 740 * 50 / 100 = 506.
            var place = head.Add($"Chest{treasures.Count + 1}").At(BarLeft + BarWidth * chest.Point / FullPoints, 220, TreasureIcon.Width, TreasureIcon.Height);
            treasures.Add(place.Add<TreasureIcon>());
            treasures[^1].Setup(chest);
        }
        missions = MissionList.AddTo(Node, top: 654);
    }

    /// <summary>Moves the bar to the points. The counter jumps when there are new ones.</summary>
    void ShowPoints(int points)
    {
        if (points == currPoint) return;
        // Fewer points, as after a daily reset, move the bar back without pop or sound.
        if (points > currPoint)
        {
            btnBagde.Node.DoPop(1.35f, GlideTime);
            SoundEffects.Play("gacha_star_normal");
        }
        currPoint = points;
        txtBagde.Text = $"{points}";
        // Two claims in quick succession would otherwise leave two tweens writing the same value.
        Host.Tweens.Kill(sliderProgress);
        // The new tween starts from the value now visible, so an interrupted glide goes on without
        // a jump. Points beyond the dearest chest keep the bar at 1.
        Host.Tweens.Start(sliderProgress, sliderProgress.Value, Math.Min(1, (float)points / FullPoints), GlideTime, value => sliderProgress.Value = value);
    }
}
