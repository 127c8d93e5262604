/*
 * Plays the draws of heroes from the banners through the show and the result back to the banners
 * or the garden. The usual path is OpenBanner, Draw, SkipToResult, a button that leaves the
 * result, and WaitForBanners. The tests disturb this path with early or double taps, a stopped
 * clock, a lost reply and a restart, and then count gems, tickets, plays and tracked events to see
 * that nothing is charged or shown twice. Wishes that can be drawn again have a stored record,
 * which holds the undecided heroes until they are kept.
 */
using Game.Character;
using Game.Gacha;
using Game.Item;
using Game.Server;
using Status = Game.Gacha.GachaAnimMenu.Status;

namespace Client.Tests;

public class GachaTests
{
    /// <summary>
    /// Tutorial to Wish are ids of banners, the three tickets ids of items. Rich is a number of
    /// gems that covers the draws of a test.
    /// </summary>
    const int Tutorial = 1, Moon = 2, Blossom = 3, Tea = 4, Sun = 5, Wish = 6, BlossomTicket = 31, MoonTicket = 32, GoldenTicket = 33, Rich = 50_000;

    /// <summary>
    /// InMargin has a negative x and so lies to the left of the canvas, in the part that only a
    /// wide window shows. Taps there must count as well.
    /// </summary>
    static readonly Vector2 Middle = new(540, 1000), InMargin = new(-600, 1000);

    static PlayedGame RichAtHome() => PlayedGame.AtHome(player => player.BaseComp.FreeGem = Rich);

    static bool Says(PlayedGame game, string node, string text) => game.TextsIn(node).Contains(text);

    /// <summary>
    /// The menu is on top a little before it accepts input, and a tap made in between would be
    /// lost.
    /// </summary>
    static void WaitForBanners(PlayedGame game) =>
        game.WaitFor(() => SceneController.Top.MenuUIManager.GetTopMenu() is GachaTopMenu { Node.Interactable: true }, "The banners");

    /// <summary>
    /// The chance is handed in, so the result doesn't depend on luck. A high rarity may begin
    /// modestly: 4 with a chance of 0 gives the same intro as 2, and 5 stays at intro_3 with .94
    /// but reaches intro_4 with 1.
    /// </summary>
    [Theory]
    [InlineData(0, .79, "intro_1")]
    [InlineData(2, .8, "intro_2")]
    [InlineData(2, 1, "intro_2")]
    [InlineData(3, 1, "intro_3")]
    [InlineData(4, 0, "intro_2")]
    [InlineData(5, .94, "intro_3")]
    [InlineData(5, 1, "intro_4")]
    public void The_intro_follows_the_best_rarity(int rarity, double chance, string intro) => Assert.Equal(intro, GachaAnimMenu.PickIntro(rarity, chance));

    [Fact]
    public void A_free_draw_goes_through_the_whole_show_and_back()
    {
        using var game = PlayedGame.AtHome();
        game.Tap("ButtonGacha");
        game.WaitForScene(SceneType.GachaScene);
        var banners = game.OpenBanner(Blossom).Node;
        // Reads the menu that was opened first, and does so again after the show, so the menu must
        // have outlived it.
        bool HasBadge() => game.Run(() => Shown.Texts(banners)).Contains("!");
        Assert.True(HasBadge());
        var show = game.Draw("ButtonDraw1");
        // A tap at the beginning must not cut the intro short, as the phase shows a moment later.
        game.Tap(Middle);
        game.Step(1);
        Assert.Equal((Status.Intro, "kq7_bgm_gacha"), (show.Phase, game.Music()));

        game.WaitFor(() => show.Phase == Status.Wait, "The waiting seed");
        // The hint where to tap comes only to a player who hesitates: it is missing after .9 and
        // there by 6.9.
        game.Step(.9);
        Assert.False(game.Shows<Pointer>());
        game.Step(6);
        Assert.True(game.Shows<Pointer>());
        game.Tap(InMargin);
        game.Step(.35);
        // The second of two quick taps must not skip the hero whom the first one has called up.
        game.Tap(Middle);
        game.Step(.05);
        Assert.Equal(Status.Chara, show.Phase);
        game.Step(3);
        game.Tap(InMargin);
        game.Tap("ButtonFin");
        WaitForBanners(game);

        Assert.Equal("kq7_bgm_home_type-a", game.Music());
        Assert.False(HasBadge());
        // The next draw costs a ticket, whose number is red because the player has none. The
        // countdown of eight hours already runs and therefore starts with 07:59.
        Assert.True(Says(game, "ButtonDraw1", "<color=#FF0000>1</color>"));
        Assert.Contains(game.TextsIn("ButtonDraw1"), text => text.StartsWith("Free in 07:59"));
        game.Tap("ButtonDraw1");
        Assert.True(game.Shows(Words.TooFewTickets));
        // One draw is reported although the button was pressed twice, and no gems, since the draw
        // was free.
        Assert.Single(game.Tracked("Gacha {"));
        Assert.Empty(game.Tracked("Gem_Spend"));

        // Passes the eight hours in a single step, and the button must notice by itself that the
        // draw is free again.
        game.Host.Step(TimeSpan.FromHours(8));
        game.WaitFor(() => Says(game, "ButtonDraw1", "Free"), "The next free draw");
        game.Press("Escape");
        game.WaitForScene(SceneType.CityScene);
    }

    [Fact]
    public void A_show_that_ends_while_the_time_stands_still_leads_back_to_the_banners()
    {
        using var game = RichAtHome();
        game.OpenBanner(Moon);
        // The show must reach its result even with a time scale of 0. The time runs again only
        // after the result has been left.
        game.Host.TimeScale = 0;
        game.Draw("ButtonDraw1");
        game.SkipToResult();
        game.Press("Escape");
        game.Host.TimeScale = 1;
        WaitForBanners(game);
        game.Step(Playing.Rest);
        Assert.True(game.Shows<GachaBigBanner>());
    }

    /// <summary>
    /// Two different tickets lead to the same banner, so the way goes by what a banner accepts and
    /// not by one ticket for each.
    /// </summary>
    [Theory]
    [InlineData(BlossomTicket, Blossom)]
    [InlineData(MoonTicket, Moon)]
    [InlineData(GoldenTicket, Moon)]
    public void A_ticket_opens_a_banner_that_takes_it(int ticket, int banner)
    {
        using var game = PlayedGame.AtHome(player => player.ItemComp.ObjList.Put(new() { Type = ObjType.GeneralItem, Id = ticket, Num = 1 }));
        game.OpenDialog<DialogUseGachaTicket>(dialog => dialog.Set(ObjType.GeneralItem, ticket));
        game.Tap("Root/ButtonGacha");
        game.WaitForScene(SceneType.GachaScene);
        game.Step(Playing.Rest);
        // The index is a place in the list of banners, not an id, so it is looked up in the same
        // list that the menu shows.
        Assert.Equal(banner, GachaUtility.GetBanners(game.Player)[game.WaitFor<GachaTopMenu>().CurrentBannerIndex].MasterDataRecord.MasterId);
    }

    [Fact]
    public void Shards_in_a_result_explain_themselves_and_say_once_who_can_rank_up()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            player.BaseComp.FreeGem = Rich;
            // The player owns every hero with five stars, so a draw can bring nothing but shards.
            foreach (int id in player.Tables.Core.CharacterTable.Records.Keys) player.CharaComp.CharaList.Put(new() { MasterId = id, Rarity = 5, Level = 1 });
        });
        game.OpenBanner(Moon);
        game.Draw("ButtonDraw2");
        var cards = Shown.All<GachaCharaThumb>(game.SkipToResult().Node).ToArray();
        game.Step(2);
        // The left side counts heroes and the right side cards. If ten cards held shards for seven
        // heroes, only seven cards would carry the mark, since a hero drawn again doesn't repeat
        // it.
        Assert.Equal(game.Player.CharaComp.CharaList.Count(hero => hero.ShardNum > 0), cards.Count(card => Shown.Texts(card.Node).Contains("Can rank up")));
        game.Tap(cards[^1].Node.CanvasPosition);
        game.Step(Playing.Rest);
        Assert.True(game.Shows<DialogItemDetail>() && game.Shows("Hero_shards_info"));
    }

    [Fact]
    public void A_hero_with_new_stars_who_can_rank_up_has_both_marks()
    {
        const int Rosie = 11001;
        using var game = PlayedGame.AtHome(player => player.CharaComp.CharaList.Put(new() { MasterId = Rosie, Rarity = 2, Level = 1, ShardNum = 14 }));
        game.OpenBanner(Moon);
        // Built by hand, so no luck is involved: the step from rarity 1 to 2 gives "+1 ★", and the
        // 14 shards are enough for the second mark.
        var reward = new GachaRewardCharaChangedData
        {
            Type = GachaRewardCharaChangedDataType.RarityUp, OldRarity = 1, Chara = new() { MasterId = Rosie, Rarity = 2, ShardNum = 14 },
        };
        var banner = GachaUtility.GetBanners(game.Player).First(banner => banner.MasterDataRecord.MasterId == Moon);
        var menu = game.OpenMenu<GachaResultMenu>(menu => menu.Set(banner, [reward], _ => { }));
        Assert.Equal(["+1 ★", "Can rank up"], Shown.Texts(menu.Node.Find<GachaCharaThumb>()!.Node));
    }

    [Fact]
    public void A_double_click_on_a_banner_moves_the_strip_once()
    {
        using var game = PlayedGame.AtHome();
        var (menu, neighbour) = (game.OpenBanner(Wish), new Vector2(950, 1660));
        int before = menu.CurrentBannerIndex;
        // Each round clicks twice on the same spot but may move the strip by one place only. The
        // second round shows that a single click works again after the pause.
        foreach (int banner in new[] { before + 1, before + 2 })
        {
            game.Tap(neighbour);
            game.Step(.35); // the first click has already moved the strip
            game.Tap(neighbour);
            game.Step(Playing.Rest);
            Assert.Equal(banner, menu.CurrentBannerIndex);
        }
    }

    [Fact]
    public void The_strip_turns_round_by_arrows_swipes_and_taps()
    {
        using var game = PlayedGame.AtHome();
        var menu = game.OpenBanner(Wish);
        Action[] steps =
        [
            () => game.Tap("ButtonLeft"), () => game.Tap("ButtonRight"), () => game.Drag(Middle, Middle - new Vector2(500, 0)),
            () => game.Tap(new Vector2(950, 1660)), () => game.Drag(new(800, 1660), new(400, 1660), 1), () => game.Tap("ButtonRight"),
            // A slow drag turns the strip after a quarter of a cell, and turns it back sooner.
            () => game.Drag(new(600, 1660), new(510, 1660), 1), () => game.Drag(new(600, 1660), new(440, 1660), 1.5),
            () => game.Drag(new(500, 1660), new(610, 1660), 1),
            // A wide window shows the neighbours whole, so they can also be pressed beside the canvas.
            () => game.Tap(new Vector2(-100, 1660)),
        ];
        // The strip has four places and begins at 0: left wraps to 3, and right leads back to 0.
        // Of the slow drags, 90 to the left stays at 0, 160 turns to 1, and 110 to the right turns
        // back to 0, so a quarter of a cell lies between 90 and 110. Each step runs just before
        // its index is read.
        Assert.Equal([3, 0, 1, 2, 3, 0, 0, 1, 0, 3], steps.Select(step =>
        {
            step();
            game.Step(Playing.Rest);
            return menu.CurrentBannerIndex;
        }));
    }

    [Fact]
    public void Featured_figures_take_turns_and_go_with_their_banner()
    {
        using var game = PlayedGame.AtHome();
        // A start at 0 lies in the past, which opens the banner now.
        game.Player.OpDataComp.OpGachaList[Tea]!.StartTime = 0;
        var banner = game.OpenBanner(Tea).Node.Find<GachaBigBanner>()!;
        // By now the second figure has taken over, and its name must have replaced the first one
        // instead of joining it.
        game.Step(4);
        Assert.Equal(1, banner.CharaIndex);
        Assert.Single(Shown.All<GachaCharaNameUI>(banner.Node));
        game.Step(3.6);
        game.OpenBanner(Sun);
        // The node fetched for the former banner is read again after the change: no figure may be
        // left in it, and it now shows three names at once.
        Assert.Equal((0, 3), (Shown.All<FigureView>(banner.Node).Count(), Shown.All<GachaCharaNameUI>(banner.Node).Count()));
        game.Tap("ButtonDetail");
        game.WaitFor<DialogCharaDetail>();
    }

    [Fact]
    public void A_draw_that_cannot_be_made_says_why()
    {
        using var game = PlayedGame.AtHome();
        game.OpenBanner(Sun);
        game.Tap("ButtonDraw2");
        game.WaitFor<DialogLackGemConfirm>();
        // The first way needs the dialog that the failed draw has just opened, so it must stay
        // first. The others start from the banners, to which Escape leads back each time.
        Action[] waysToGems =
            [() => game.Tap("ButtonOk"), () => game.Tap("Resource1"), () => game.Run(game.Find("ButtonDraw2").Get<GachaButton>()!.OnToShopBtnClicked)];
        foreach (var wayToGems in waysToGems)
        {
            wayToGems();
            game.Step(Playing.Rest);
            Assert.True(game.Shows("Label_shop_empty"));
            game.Press("Escape");
            game.WaitForScene(SceneType.GachaScene);
        }
        // Ends the banner while its menu is still open, so the button can be pressed and the
        // refusal comes only with the draw.
        game.Player.OpDataComp.OpGachaList[Sun]!.EndTime = 0;
        game.Tap("ButtonDraw2");
        game.Answer(nameof(Result.EventIsEnded), "ButtonOk");
    }

    [Fact]
    public void A_redraw_locks_the_other_banners_until_it_is_kept()
    {
        using var game = RichAtHome();
        var menu = game.OpenBanner(Wish);
        game.Draw("ButtonDraw1");
        game.SkipToResult();
        game.Draw("ButtonDraw1");
        game.SkipToResult();
        // The second draw has replaced the first, and eight further ones remain.
        Assert.True(Says(game, "ButtonDraw1", "8 left"));
        game.Tap("ButtonFin");
        WaitForBanners(game);

        game.OpenBanner(Moon);
        game.Tap("ButtonDraw1");
        game.WaitFor<DialogRedrawGachaError>();
        game.TapAndWait("ButtonOk");
        game.OpenBanner(Wish);
        // While a wish is undecided, this button opens the stored result instead of drawing anew.
        // That is why the number is still 8 afterwards.
        game.Draw("ButtonDraw1");
        game.SkipToResult();
        Assert.True(Says(game, "ButtonDraw1", "8 left"));
        game.Tap("ButtonDraw2");
        game.Answer(Words.KeepHeroesQuestion, "ButtonYes");
        WaitForBanners(game);

        // Twenty heroes were drawn, but only the ten that were kept count as plays.
        Assert.Equal((Rich - 200, 10), (game.Player.BaseComp.Gems, game.Player.Profile.GachaPlayCount));
        Assert.True(Says(game, "Bar", "Sunrise breakfast"));
        game.TapAndWait("ButtonLeft");
        // In the full strip left led from the first place to 3. Here it leads to 2, because the
        // kept wish has left the strip.
        Assert.Equal(2, menu.CurrentBannerIndex);
    }

    /// <summary>Returns a game at the banners, with ten heroes who are neither kept nor swapped yet.</summary>
    static PlayedGame WithUndecidedWish()
    {
        var game = RichAtHome();
        game.OpenBanner(Wish);
        game.Draw("ButtonDraw1");
        game.SkipToResult();
        game.Tap("ButtonFin");
        WaitForBanners(game);
        return game;
    }

    [Fact]
    public void Only_a_swap_that_would_lose_a_five_star_hero_asks_first()
    {
        using var game = WithUndecidedWish();
        var record = game.Player.GachaComp.GetRedrawGachaResult()!;
        int played = record.CurrentPlayCount;
        foreach (int rarity in (int[])[4, 5])
        {
            // Puts a single hero of known rarity into the stored draw, so the question doesn't
            // depend on luck. The next draw only opens this record; the tap inside the result is
            // the real swap.
            record.SetLastRedrawRewardData([new() { Id = 10029, Type = ObjType.Chara, Rarity = rarity }]);
            game.Draw("ButtonDraw1");
            game.SkipToResult();
            game.TapAndWait("ButtonDraw1");
            Assert.Equal(rarity == 5, game.Shows("Label_summon_swap_best"));
            if (rarity == 5) game.Answer("Label_summon_swap_best", "ButtonYes");
            game.SkipToResult();
            // Fetched again because the swap has changed the stored draw. The count rises by one
            // for each swap, while opening the stored result adds nothing.
            record = game.Player.GachaComp.GetRedrawGachaResult()!;
            Assert.Equal(++played, record.CurrentPlayCount);
            game.Tap("ButtonFin");
            WaitForBanners(game);
        }
    }

    [Fact]
    public void A_stored_draw_that_cannot_be_read_can_still_be_kept()
    {
        using var game = WithUndecidedWish();
        // No longer readable as a list of heroes. The result must then open without cards but keep
        // its buttons, and keeping must still remove the record, or the other banners would stay
        // locked.
        game.Player.GachaComp.GetRedrawGachaResult()!.LastRedrawData = "?";
        game.Draw("ButtonDraw1");
        Assert.Empty(Shown.All<GachaCharaThumb>(game.SkipToResult().Node));
        Assert.True(Says(game, "ButtonDraw1", "9 left"));
        game.Tap("ButtonDraw2");
        game.Answer(Words.KeepHeroesQuestion, "ButtonYes");
        WaitForBanners(game);
        Assert.Null(game.Player.GachaComp.GetRedrawGachaResult());
    }

    [Fact]
    public void A_lost_reply_charges_once()
    {
        using var game = RichAtHome();
        using var relay = game.Intercept();
        game.OpenBanner(Moon);
        // The request reaches the server and only its reply is lost, so the game has to ask again.
        // The server must recognise the repetition: ten heroes, 450 gems and one report, not two.
        relay.HarmNext<RequestGachaCmd>(Fault.ReplyLost);
        game.Draw("ButtonDraw2");
        Assert.Equal(10, Shown.All<GachaCharaThumb>(game.SkipToResult().Node).Count());
        Assert.Equal((Rich - 450, 10), (game.Player.BaseComp.Gems, game.Player.Profile.GachaPlayCount));
        Assert.Single(game.Tracked("Gem_Spend"));
    }

    [Fact]
    public void A_show_that_the_end_of_the_game_cut_off_is_played_at_the_next_start()
    {
        using var before = RichAtHome();
        before.OpenBanner(Moon);
        before.Draw("ButtonDraw2");
        // Taken after the draw, which is already paid for at this point. The show after the
        // restart must not lower it again.
        int gems = before.Player.BaseComp.Gems;
        using var game = before.Restart(TimeSpan.FromDays(1));
        game.EnterCity();
        game.Answer("Label_summon_interrupted", "ButtonOk");
        game.WaitFor<GachaAnimMenu>();
        Assert.Equal(10, Shown.All<GachaCharaThumb>(game.SkipToResult().Node).Count());
        Assert.Equal((gems, 10), (game.Player.BaseComp.Gems, game.Player.Profile.GachaPlayCount));
        game.Press("Escape");
        WaitForBanners(game);
        // The noted draw is cleared once its show has been seen; otherwise the next start would
        // play it again.
        Assert.Null(game.Manager().LocalData.Draw);
        game.Tap("BackButton");
        game.WaitFor<DialogWebView>(); // the news of the day
    }

    [Fact]
    public void Fifty_draws_broken_off_at_any_moment_reach_their_result_and_leave_nothing_behind()
    {
        const int Draws = 50;
        // One ticket more than needed, so exactly one must be left: a draw that used two would
        // show, and so would a draw that used none.
        using var game = PlayedGame.AtHome(player => player.Give(ObjType.GeneralItem, Draws + 1, MoonTicket));
        game.OpenBanner(Moon);
        List<int> nodes = [];
        for (int draw = 0; draw < Draws; draw++)
        {
            var show = game.Draw("ButtonDraw1");
            for (int frame = 0; show.Phase != Status.Result; frame++)
            {
                Assert.True(frame < 1000, $"Draw {draw} is stuck in {show.Phase}.");
                // Each draw is broken off three turns later than the last: draw 0 at once, draw 49
                // after 147 taps in the middle. Even draws use Escape from then on, odd ones a tap
                // on a fixed spot.
                if (frame < draw * 3) game.Tap(Middle);
                else if (draw % 2 == 0) game.Press("Escape");
                else game.Tap(new Vector2(930, 1844));
            }
            var result = game.WaitFor<GachaResultMenu>();
            game.Step(Playing.Rest);
            // The nodes of the result are taken off, since their number may depend on what was
            // drawn. The rest must be the same after all fifty draws, or something of a show was
            // left behind.
            nodes.Add(game.CountNodes() - Playing.CountNodes(result.Node));
        }
        game.Press("Escape");
        WaitForBanners(game);
        Assert.Equal((1, Draws), (game.Player.GetNum(ObjType.GeneralItem, MoonTicket), game.Player.Profile.GachaPlayCount));
        Assert.Single(nodes.Distinct());
    }

    [Fact]
    public void Clicks_that_were_meant_for_the_show_use_no_further_ticket_and_open_no_shop()
    {
        using var game = PlayedGame.AtHome(player => player.Give(ObjType.GeneralItem, 9, MoonTicket));
        game.OpenBanner(Moon);
        game.Draw("ButtonDraw1");
        game.WaitFor<Pointer>();
        ClickTwice(new(300, 380));
        game.Step(5);
        ClickTwice(new(300, 380));
        Assert.True(game.Shows<GachaResultMenu>());
        ClickTwice(new(400, 160)); // the lower edge of the draw button lies below "Done"
        WaitForBanners(game);
        // Nine tickets less one: of all the clicks so far only the draw itself has used one.
        Assert.Equal(8, game.Player.GetNum(ObjType.GeneralItem, MoonTicket));

        game.Draw("ButtonDraw1");
        ClickTwice(game.Find("ButtonSkip").CanvasPosition);
        game.Step(Playing.Rest);
        Assert.False(game.Shows<Game.Shop.ShopUI>());

        void ClickTwice(Vector2 at)
        {
            // The second click comes .9 after the first and so lands on whatever has appeared
            // there in the meantime.
            game.Tap(at);
            game.Step(.9);
            game.Tap(at);
            game.Step(.1);
        }
    }

    [Fact]
    public void The_reveal_shows_gained_stars_and_the_shards_really_given_and_reports_once()
    {
        using var game = PlayedGame.AtHome();
        int reports = 0;
        // The numbers after the id are the stars before, the stars drawn and the shards. The
        // reveal shows the higher number of stars, but at least one: 5 and 2 give 5, 0 and 0 give
        // 1, 3 and 4 give 4. Only the last is a gain and is announced as such.
        var reveal = game.OpenMenu<GachaGetCharaMenu>(menu => menu.SetResult(() => reports++, [new(10002, 5, 2, 6), new(10003, 0, 0), new(10004, 3, 4, 25)]));
        foreach (var (stars, shards) in new[] { (5, "x6"), (1, null), (4, "x25") })
        {
            game.Step(3);
            Assert.Equal(stars, game.Find("Reveal/Stars").Children.Count);
            Assert.Equal(shards, Shown.Texts(reveal.Node).FirstOrDefault(text => text.StartsWith('x')));
            Assert.Equal(stars == 4, Shown.Texts(reveal.Node).Any(text => text.Contains("from 3 to 4 stars")));
            game.Tap("ButtonNext");
        }
        game.WaitFor(() => reveal.IsDestroyed, "The end of the reveal");
        Assert.Equal(1, reports);

        // With nothing to reveal the menu closes while it is being opened, but it must still
        // report, because its caller waits for that to go on.
        Assert.True(game.OpenMenu<GachaGetCharaMenu>(menu => menu.SetResult(() => reports++, [])).IsDestroyed);
        Assert.Equal(2, reports);
    }

    [Fact]
    public void The_tutorials_draw_has_no_way_out_and_reports_four_times()
    {
        using var game = PlayedGame.AtHome();
        using var relay = game.Intercept();
        var outcome = new GachaRewardCharaChangedData { Chara = new() { MasterId = 10006, Rarity = 2 } };
        // Answers the tutorial's draw with the prepared hero; for other requests it returns null
        // and leaves them alone.
        relay.Answer = cmd => cmd is RequestTutorialGachaCmd ? new RequestTutorialGachaReply { CharaChangedList = { outcome } } : null;
        // Removes the mark of the finished tutorial, so the banners behave as they do for a new
        // player.
        game.Player.BaseComp.Flags = 0;
        var step = StepCounter.In(game);

        game.OpenBanner(Tutorial);
        AssertStep(1, "ButtonDraw1");
        Assert.Equal(["ButtonDraw1"], Shown.All<Button>(game.WaitFor<GachaTopMenu>().Node).Select(button => button.Node.Name));
        var show = game.Draw("ButtonDraw1");
        // Escape must have no effect here: the show goes on to the pointer, and the step is
        // reported only by the tap that follows.
        game.Press("Escape");
        game.WaitFor<Pointer>();
        game.Tap("ButtonScreen");
        Assert.Equal(2, step.Reports);
        game.WaitFor(() => show.Phase == Status.Chara, "The reveal");
        Assert.False(game.Shows("Label_summon_skip"));
        game.Tap("ButtonNext");
        game.WaitFor<GachaResultMenu>();
        AssertStep(3, "ButtonFin");
        game.Player.BaseComp.SetFlag(PlayerFlagsType.IsTutorialFinished); // The garden must not begin the real tutorial.
        game.Tap("ButtonFin");
        game.WaitForScene(SceneType.CityScene);
        Assert.Equal(4, step.Reports);

        // Checks two things together: how often the tutorial has been told to go on, and which
        // button its arrow points to now.
        void AssertStep(int reports, string target) =>
            Assert.Equal((reports, target), (step.Reports, game.Run(() => ParameterManager.Instance.JumpParameter.AttentionTarget?.Name)));
    }
}
