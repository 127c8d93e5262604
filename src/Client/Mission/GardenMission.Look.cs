/*
 * Builds the garden tab: a header picture with the chapter's title, rewards and collect button,
 * and the mission list below. It also prepares two views for when nothing is left, a trophy for
 * the chapter and a message for the missions. Everything is created once here, and the other half
 * of the class only fills it and switches parts on or off.
 */
using Game.Quest;
using Game.UI;

namespace Game.Mission;

partial class GardenMission
{
    const int Gardener = 11001, Congratulator = 10003;
    const float HeadWidth = 956, HeadHeight = 312, StripHeight = 74;

    Picture picture = null!;
    MissionList missions = null!;
    Label chapterInfo = null!;
    RewardIcons chapterRewards = null!;
    GelButton btnChapterReward = null!;
    Node chapterStrip = null!, chapterLight = null!, imgComplete = null!;
    EmptyShelf txtComplete = null!;

    protected override void Build()
    {
        var head = Node.Add("Chapter").FromTop(62, 302, HeadWidth, HeadHeight);
        // The picture's node also serves as the landing place of collected rewards.
        picture = head.AddWindow(24, hasGoldLine: false);
        picture.Show("Mission/garden");
        chapterStrip = picture.Node.Add("Strip").FromTop(0, 0, HeadWidth, StripHeight);
        chapterStrip.Add<Fill>().Color = Look.Glass.WithAlpha(215);
        chapterInfo = chapterStrip.Add("Title").FromTop(28, 0, 680, StripHeight).AddLabel(Styles.LightLarge.Left() with { Color = Look.Cream });
        var gardener = picture.Node.Add("Gardener").At(816, 300).Add<FigureView>();
        gardener.Face = "happy";
        gardener.Show(AssetAddress.CharacterModel(Gardener));
        chapterRewards = head.Add("Rewards").FromTop(26, 190, 640, 102).Add<RewardIcons>();

        // Has the same place as the button and is added before it, so only its glow shows around
        // the edge.
        chapterLight = head.Add("Light").FromTop(696, 190, 236, GelButton.Medium);
        chapterLight.AddSketch(new Halo(44));
        // Runs from the start without an end; SetupChapter merely switches the node on and off.
        chapterLight.DoFade(.3f, .8).With(Eases.InOutSine).Swing();
        btnChapterReward = head.Add("ButtonChapter").FromTop(696, 190, 236, GelButton.Medium).AddButton(Role.Primary, Localize("Label_collect"));

        imgComplete = head.Add("Complete").At(150, HeadHeight / 2, 290, 290);
        imgComplete.AddSketch(new Glow(Look.Cream));
        // 145 is half of 290, which centres the trophy on its glow.
        imgComplete.Add("Trophy").At(145, 145, 220, 220).AddSketch(Symbols.Trophy);

        missions = MissionList.AddTo(Node, top: 626);
        // Covers the place of the list and is active only when the chapter has no missions.
        txtComplete = Node.Add("AllDone").FromTop(0, 160, Canvas.Width, Canvas.Height).Add<EmptyShelf>();
        txtComplete.Show(Congratulator, Localize("Label_missions_all_done"), Localize("Label_missions_all_done_hint"));
    }
}
