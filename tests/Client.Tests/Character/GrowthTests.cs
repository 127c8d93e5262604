/*
 * Plays the screen where heroes gain levels, ranks and stars, and the roster that leads to it. The
 * button named by Grow serves three tabs: Tab1 for levels, Tab2 for ranks and Tab3 for stars, the
 * last with a question before it. Results are checked on the screen, in the player's data and in
 * the commands sent. Animations hold back input and delay what is shown, so many checks need a
 * step of game time first.
 */
using Game.Character;
using Game.UI;

namespace Client.Tests;

public sealed class GrowthTests : HeroGame
{
    const string Grow = TargetNames.LevelUpButton;

    [Fact]
    public void Each_step_is_paid_counted_announced_and_tracked()
    {
        var price = Game.Player.GetRarityUpInfo(Hero(Rosie))!;
        int Owned(ObjData item) => Game.Player.ItemComp.GetItemNum(item.Type, item.Id);
        int[] left = [.. price.RequiredItems.Select(item => Owned(item) - item.Num)];
        // Rice goes for the star and for the one level bought from level 1; the rank adds nothing
        // to it.
        int rice = Game.Player.BaseComp.Rice - price.RequiredRice - Game.Player.Tables.Core.LevelUpSetting[1].Cost, events = 0;
        var menu = OpenGrowth(Rosie);
        Game.Run(() => GameEvent.Listen(menu, () => events++, GameEventData.CharaDataUpdated));

        // The gauge's text starts with the price in mana, which ends at the first space.
        int mana = Game.Player.BaseComp.Mana - int.Parse(Game.TextsIn("Gauge/Exp")[0].Split(' ')[0]);
        Game.TapAndWait(Grow);
        Assert.Equal(mana, Game.Player.BaseComp.Mana);
        Game.TapAndWait("Tab2", Grow);
        Game.WaitFor(() => Game.Shows(Words.RankUpDone), "The message of the rank");
        Assert.Equal("win", menu.Node.Find<FigureView>()!.Clip);
        Game.Step(1);
        Game.TapAndWait("Tab3", Grow, "ButtonYes");
        Assert.Equal(2, menu.Node.Find<Rarity>()!.Node.Children.Count); // the new star appears only after the animation of the materials
        Game.WaitFor(() => Game.Shows(Words.StarUpDone), "The message of the star");
        Game.Step(1);
        Assert.StartsWith("<color", Game.TextsIn("Status/Numbers/ButtonSkill/Level")[0]); // what the star has raised is still green

        int level = Game.Player.Tables.Core.CharaRarity.GetFirstLevel(3);
        // The star lifts the level to the first one of three stars, so the single level bought
        // before no longer shows here.
        Assert.Equal(new CharaData { MasterId = Rosie, Level = level, CharaRank = 1, Rarity = 3, ShardNum = 5 }, Hero(Rosie));
        Assert.Equal(left, price.RequiredItems.Select(Owned));
        var status = CharacterUtility.GetStatus(Game.Player.Tables.Core, Hero(Rosie));
        var next = Game.Player.GetGain(Hero(Rosie), CharaStrengthMode.RarityUp)!.Value;
        // Each line must begin with the present value and name what the next star adds, such as
        // 120 and (+15).
        foreach (var (name, value, gain) in new[] { ("Hp", status.Hp, next.Hp), ("Atk", status.Atk, next.Atk), ("Def", status.Def, next.Def) })
            Assert.Matches($@"^{value} .*\(\+{gain}\)", Assert.Single(Game.TextsIn($"Status/Numbers/{name}")));
        var profile = Game.Player.Profile;
        Assert.Equal((rice, 3, 1, 1), (Game.Player.BaseComp.Rice, events, profile.CharaRankUpCount, profile.CharaRarityUpCount));
        // Order sorts the lines by name, so their real sequence is not checked. The level is
        // reported as 2, from before the star raised it.
        Assert.Equal(["""Levelup {"id":"11001","level":"2"}""", """Rankup {"id":"11001","rank":"1"}""", """Rarityup {"id":"11001","star":"3"}"""],
            Game.Tracked("Character_").Select(line => line["Character_".Length..]).Order());
    }

    [Theory, InlineData("release", 21), InlineData("slide", 21), InlineData("cap", 30), InlineData("shortage", 4)]
    public void A_held_button_raises_level_after_level_until_something_stops_it(string end, int level)
    {
        Begin(player =>
        {
            // Leaves just the rice that leads to level 4, so the climb ends there.
            if (end == "shortage") player.BaseComp.Rice = (int)player.CharaComp.GetLevelUpPrice(player.CharaComp.GetChara(Rosie)!, level)!.Value.Rice;
        });
        var figure = OpenGrowth(Rosie).Node.Find<FigureView>()!;
        var button = (GelButton)Game.Find(Grow).Get<Button>()!;
        // Set once, when level 10 is seen, since the pace is measured only from there. The case
        // that ends at level 4 leaves it null and has no pace to check.
        TimeSpan? tenth = null;
        Game.Touch(TouchPhase.Began, MiddleOf(Grow));
        Game.WaitFor(() =>
        {
            // Holds throughout the climb: the button stays primary until the last level, and the
            // hero does not cheer in between.
            Assert.True(button.Role == Role.Primary || Hero(Rosie).Level == level);
            Assert.Equal("idle", figure.Clip);
            if (Hero(Rosie).Level == 10) tenth ??= Game.Host.Time.Now;
            return Hero(Rosie).Level == level;
        }, "The last level", timeout: 30);
        // From level 10 to 21 are eleven levels, so 4.4 to 4.95 seconds.
        if (tenth is { } begin) Assert.InRange((Game.Host.Time.Now - begin).TotalSeconds / (level - 10), .4, .45);
        if (end == "release") Game.Touch(TouchPhase.Ended, MiddleOf(Grow));
        if (end == "slide") Game.Touch(TouchPhase.Moved, MiddleOf("Status"));
        // Two seconds in which a climb that did not stop would go on. In all cases but the
        // release, the finger is still down meanwhile.
        Game.Step(2);
        Game.Touch(TouchPhase.Ended, MiddleOf(Grow));
        Game.Step(1);

        // One command for each level and none beyond: for level 4 the targets are 2, 3 and 4.
        Assert.Equal(Enumerable.Range(2, level - 1), Sent<LevelUpCharaCmd>().Select(cmd => cmd.TargetLevel));
        Assert.Contains(Game.TextsIn("CharaLevelUpUI"), text => text.EndsWith($">{level}/30"));
    }

    /// <summary>
    /// Five stars or rank 5 close that way, so the text names only what is left: either, the rank,
    /// the star, or nothing.
    /// </summary>
    [Theory]
    [InlineData(2, 0, Words.StarOrRankForMoreLevels), InlineData(5, 0, Words.RankForMoreLevels)]
    [InlineData(2, 5, Words.StarForMoreLevels), InlineData(5, 5, Words.HeroIsFullyGrown)]
    public void At_the_cap_a_tap_shows_what_would_raise_it(int stars, int rank, string textId)
    {
        Begin(player => player.CharaComp.CharaList.Put(
            new() { MasterId = Rosie, Rarity = stars, CharaRank = rank, Level = player.Tables.Chara.GetCharaMaxLevel(stars, rank) }));
        OpenGrowth(Rosie);
        Game.TapAndWait(Grow);
        Assert.True(Game.Shows(textId));
        Assert.Empty(Sent<LevelUpCharaCmd>());
    }

    [Fact]
    public void After_the_tutorials_level_the_button_is_off_until_the_screen_is_opened_again()
    {
        var step = StepCounter.In(Game);
        OpenGrowth(Rosie);
        Role Button() => ((GelButton)Game.Find(Grow).Get<Button>()!).Role;
        Assert.Equal(Role.Primary, Button());
        // Read after the screen has opened, so that the difference below counts only the tap.
        int reports = step.Reports;
        Game.TapAndWait(Grow);
        Assert.Equal((reports + 1, 2, Role.Disabled), (step.Reports, Hero(Rosie).Level, Button()));
        Game.TapAndWait("Ui/CloseButton");
        OpenGrowth(Rosie);
        Assert.Equal(Role.Primary, Button());
    }

    [Fact]
    public void A_refused_step_says_why_and_the_screen_goes_on()
    {
        OpenGrowth(Rosie);
        // Refuses whatever command comes, so one loop serves all three tabs.
        Relay.Refuse<ICmd>(Result.ResourcesNotEnough);
        foreach (string[] taps in (string[][])[[Grow], ["Tab2", Grow], ["Tab3", Grow, "ButtonYes"]])
        {
            Game.TapAndWait(taps);
            Game.Answer("ResourcesNotEnough", "ButtonOk");
        }
        // The star's question is still open after the refusal and has to be closed before the tab
        // can change.
        Game.TapAndWait("ButtonNo", "Tab1");
        // A null answer lets commands through again, so the level rises while rank and star stay
        // as they were.
        Relay.Answer = _ => null;
        Game.TapAndWait(Grow);
        Assert.Equal((2, 0, 2), (Hero(Rosie).Level, Hero(Rosie).CharaRank, Hero(Rosie).Rarity));
    }

    [Fact]
    public void The_large_arrow_shows_a_new_rank_of_any_hero_and_a_new_star_of_those_who_go_on_quests()
    {
        const int Sol = 10005;
        Begin(player =>
        {
            foreach (var (id, shards) in new[] { (Aurel, 0), (Garnet, 0), (Sol, 15) })
                player.CharaComp.CharaList.Put(new() { MasterId = id, Rarity = 2, Level = 1, ShardNum = shards });
        });
        var cards = Shown.All<CharaThumb>(Game.OpenMenu<CharaListTopMenu>().Node).ToDictionary(thumb => thumb.CharaData!.MasterId, thumb => thumb.Card);
        // Aurel and Garnet could both take a star, yet only Aurel's card may say so; Garnet's
        // merely shows that growth is possible.
        Assert.All([Aurel, Garnet], id => Assert.Equal(Result.Ok, Game.Player.CheckGrowth(Hero(id), CharaStrengthMode.RarityUp)));
        Assert.Equal((true, false, true), (cards[Aurel].CanAscend, cards[Garnet].CanAscend, cards[Sol].CanAscend));
        Assert.True(cards[Garnet].CanGrow);
    }

    [Fact]
    public void While_a_hero_slides_or_a_cost_flies_only_the_turn_to_another_hero_is_kept()
    {
        OpenGrowth(Rosie, Aurel, Mirra);
        Game.Tap("ButtonNext");
        // Both taps fall into the slide and are dropped: no level is sent, and the screen stops at
        // Aurel instead of going on to Mirra.
        Game.TapAtOnce(Grow);
        Game.TapAtOnce("ButtonNext");
        Game.Step(1);
        Assert.Empty(Sent<LevelUpCharaCmd>());
        Assert.Contains("Aurel", Game.TextsIn("Status"));

        Game.TapAndWait("Tab2", Grow);
        // While the cost flies, the change of tab is dropped but the turn is kept: the rank goes
        // to Aurel, and then the rank tab shows Mirra.
        Game.TapAtOnce("Tab1");
        Game.TapAtOnce("ButtonNext");
        Game.Step(1.5);
        Assert.False(Game.Shows<Shout>());
        Game.Step(1.5);
        Assert.Equal(Aurel, Assert.Single(Sent<RankUpCharaCmd>()).MasterId);
        Assert.Contains("Mirra", Game.TextsIn("Status"));
        Assert.True(Game.Shows<CharaRankUpUI>());
    }

    [Fact]
    public void Drags_page_round_the_roster_from_the_tapped_hero_and_leave_one_figure()
    {
        var roster = Game.OpenMenu<CharaListTopMenu>();
        Game.Tap(Shown.All<CharaThumb>(roster.Node).Single(thumb => thumb.CharaData!.MasterId == Mirra).Node.CanvasPosition);
        Game.Step(Playing.Rest);
        // From Mirra, two drags to the left lead to Aurel and Rosie, 10 units are too few to turn,
        // and a drag to the right goes back to Aurel.
        foreach (var (way, name) in new[] { (-200, "Aurel"), (-200, "Rosie"), (10, "Rosie"), (200, "Aurel") })
        {
            Game.Drag(new(540, 1400), new(540 + way, 1400));
            Game.Step(Playing.Rest);
            Assert.Contains(name, Game.TextsIn("Status"));
            // The hero who slid out must be gone, or two figures would be found.
            Assert.Single(Shown.All<FigureView>(TopMenu!.Node));
        }
    }

    [Fact]
    public void The_large_view_has_a_sharper_figure_and_zooms_within_bounds()
    {
        var stage = OpenGrowth(Rosie).Node.Find<CharaStage>()!;
        var figure = stage.Node.Find<FigureView>()!;
        var usual = figure.Figure!;
        Game.Tap("ButtonLook");
        Game.WaitFor(() => figure.Figure != usual, "The sharp figure");
        Game.Step(1);
        Assert.True(figure.Figure!.Parts.Max(part => part.Cell.Width) > 2 * usual.Parts.Max(part => part.Cell.Width));
        float large = stage.Stance.Zoom;
        // Zooming out stops at the zoom the view opened with, and zooming in at 1.3 times that.
        foreach (var (steps, zoom) in new[] { (-3, large), (50, large * 1.3f) })
        {
            Game.Wheel(new(540, 960), steps);
            Game.Step();
            Assert.Equal(zoom, stage.Stance.Zoom);
        }
        Game.TapAndWait("ButtonLookClose");
        Game.Step(.2);
        Assert.Equal((1, usual), (stage.Stance.Zoom, figure.Figure));
        Game.TapAndWait("Ui/CloseButton");
        // Draws once after the close; the picture is not looked at, only the drawing must succeed.
        Game.Picture().Dispose();
        Assert.Null(TopMenu);
    }

    [Fact]
    public void A_hero_speaks_when_tapped_or_promoted_until_the_screen_is_closed()
    {
        bool Speaks() => Game.Run(() => SoundManager.Instance.IsPlaying(AudioType.VOICE));
        OpenGrowth(Rosie);
        Assert.False(Speaks());
        string tired = Game.Player.Tables.Core.CharacterTable[Rosie].EtcVoice4;
        for (int tap = 1; tap <= 10; tap++)
        {
            Game.Tap("ButtonVoice");
            Game.WaitFor(Speaks, "The voice");
            // Lets the clip advance, since a position above zero is what tells the tenth tap's
            // special voice from the others.
            Game.Step(.4);
            Assert.Equal(tap == 10, Game.Run(() => SoundManager.Instance.GetCurrentTime(AudioType.VOICE, tired)) > 0);
        }
        Game.WaitFor(() => !Speaks(), "The end of the voice");
        Game.TapAndWait("Tab2", Grow);
        Game.WaitFor(Speaks, "The cheer");
        // Closes the screen while the cheer still sounds, so the voice must be cut off at once.
        Game.TapAtOnce("Ui/CloseButton");
        Assert.False(Speaks());
    }

    [Fact]
    public void The_roster_sorts_and_an_improved_hero_keeps_the_same_position()
    {
        var roster = Game.OpenMenu<CharaListTopMenu>();
        // Reads the cards afresh at each call, in rows from the top, where y is largest, and from
        // left to right.
        CharaThumb[] Thumbs() => [.. Shown.All<CharaThumb>(roster.Node).OrderBy(thumb => (-thumb.Node.CanvasPosition.Y, thumb.Node.CanvasPosition.X))];
        Game.TapAndWait("ButtonSort", "Mode6", "Panel/ButtonClose");
        Assert.Equal([Aurel, Rosie], Thumbs()[..2].Select(thumb => thumb.CharaData!.MasterId));

        PressLong(Thumbs()[0].Node.CanvasPosition);
        Assert.Same(roster, TopMenu);
        Game.Tap(Thumbs()[0].Node.CanvasPosition);
        Game.Step(Playing.Rest);
        Game.TapAndWait(Grow, "Ui/CloseButton");
        // The level gained must show on the card without moving Aurel from the first position.
        Assert.Equal([(Aurel, 2), (Rosie, 1)], Thumbs()[..2].Select(thumb => (thumb.CharaData!.MasterId, thumb.CharaData.Level)));
    }

    [Fact]
    public void No_hero_reaches_behind_the_bar_or_over_the_sides_of_the_large_view()
    {
        var stage = Game.Run(() => Game.Host.Root.Add("Stage").CoverCanvas().Add<CharaStage>());
        stage.Node.Sorting = new(Layers.Cover);
        // Pictures are a fifth of the canvas each way, so positions are exact only to 5 units, the
        // tolerance granted below.
        const int Shrink = 5;
        // Collects the heroes who fail, so that one run names them all.
        List<string> cut = [];
        foreach (var kind in Game.Player.Tables.Core.CharacterTable.Records.Values)
        {
            stage.Stance = (800, 1);
            var change = Game.Run(() => stage.Show(kind));
            Game.WaitFor(() => change.IsDone && stage.Current.IsLoaded, "The hero");
            var figure = stage.Node.Find<FigureView>()!;
            using var with = Game.Picture(Canvas.Width / Shrink, Canvas.Height / Shrink);
            float zoom = stage.Current.LargeZoom;
            // The second picture lacks only the figure, so the pixels that differ are the hero,
            // whatever lies behind. If none differed, Min below would throw.
            figure.Node.Active = false;
            using var without = Game.Picture(Canvas.Width / Shrink, Canvas.Height / Shrink);
            // Turns a pixel's index into canvas units: in a picture 216 wide, index 500 is column
            // 68 of row 2, so X is 340 and Y is 10.
            var seen = with.Pixels.Zip(without.Pixels).Index().Where(pixel => pixel.Item.First != pixel.Item.Second)
                .Select(pixel => (X: pixel.Index % with.Width * Shrink, Y: pixel.Index / with.Width * Shrink)).ToArray();
            int top = seen.Min(at => at.Y), reach = seen.Max(at => Math.Abs(at.X - Canvas.Width / 2));
            // A hero fails who reaches above 150, who would pass a side when enlarged, or whose
            // zoom is below 1.2. At zoom 1.5, a reach of 300 counts as 450.
            if (top < 150 || zoom * reach > Canvas.Width / 2 + Shrink || zoom < 1.2f) cut.Add($"{kind.Id}: top {top}, reach {reach}, zoom {zoom}");
        }
        Assert.Empty(cut);
    }
}
