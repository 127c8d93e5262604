/*
 * Plays staged battles and checks what the player sees and hears of them: sounds, effects, popups,
 * buff icons, enemies, the board and the landscape. Open comes first in a test, because it sets
 * the Stage and Battle that the other helpers use; an Ear is plugged in before it so that it hears
 * the whole battle. Played.Run then changes something at once, while Stage.Wait and WaitFor let
 * the battle play on to the moment that is checked.
 */
using Game.Battle.Effects;
using Game.Battle.Playback;
using Game.Battle.Views;
using Game.Bots;
using Game.InGame.Battle;
using Game.Samples;

namespace Client.Tests;

public sealed class BattleViewTests : BattleStageTests
{
    /// <summary>
    /// Stands in for the loudspeaker and writes down the clips in the order in which they are
    /// played. It is also the playing sound that Play returns, so Dispose does nothing: ending one
    /// sound must not end the device or lose the list.
    /// </summary>
    sealed class Ear : IAudioDevice, IPlayingSound
    {
        public List<SoundClip> Heard { get; } = [];
        public bool IsMuted { set { } }
        public float Volume { set { } }

        public IPlayingSound Play(SoundClip clip, bool loops, float volume)
        {
            Heard.Add(clip);
            return this;
        }

        public void Dispose() { }
    }

    SoundClip Sound(string name) => Played.Load<SoundClip>("Sound/" + name);

    [Fact]
    public void Pieces_that_land_together_make_one_sound_and_a_hero_cries_out_only_at_half_health()
    {
        var ear = new Ear();
        Played.Host.Speaker = ear;
        Open(Quest(705));
        ear.Heard.Clear();
        Match().WaitFor(PlaybackState.SortAndRespawn);
        // The last sound is not compared by name, but it is counted: exactly three clips may
        // precede it. A landing sound for each piece would make the list longer.
        Assert.Equal([Sound("block_piece_swipe"), Sound("block_piece_3match"), Sound("block_piece_shoot")], ear.Heard.SkipLast(1));

        var hero = Stage.WaitForIdle().Battle.HeroDict[4];
        ear.Heard.Clear();
        int half = hero.Chara.CalcMaxHp / 2;
        // The damage is worked out from the current health, so it leaves exactly this much. With
        // 101 at most, half is 50 and the steps are 51, 50 and 49: silence, one cry, and still
        // one, as the list is not cleared in between.
        foreach (int left in new[] { half + 1, half, half - 1 })
        {
            Played.Run(() => hero.Damage(hero.HP - left, anime: true));
            Assert.Equal(left <= half ? [Sound(hero.Hero.Master.DamageVoice)] : [], ear.Heard);
        }
    }

    [Fact]
    public void A_skill_that_first_buffs_its_user_also_plays_its_hit_sound()
    {
        const int Berserker = 10021;
        var ear = new Ear();
        Played.Host.Speaker = ear;
        var start = Quest(705);
        // The hero fights alone, so no other hero's skill or voice can mix with the sounds of this
        // one.
        Open(start with { Heroes = [start.Heroes[0]! with { MasterId = Berserker }] }).FillMana(Stage.Hero(0)).Press("Hero0");
        Played.WaitFor(() => Battle.EnemyDict.Values.Any(enemy => enemy.HP < enemy.Chara.CalcMaxHp), "The blow");
        // The wait ends at the first health lost, so the latest clip at that moment has to be one
        // of the takes of the hit sound.
        Assert.Contains(ear.Heard[^1], new[] { "", "_rnd01", "_rnd02", "_rnd03", "_rnd04", "_rnd05", "_rnd06" }.Select(take => Sound("enemy_hit" + take)));
    }

    [Fact]
    public void A_long_cascade_shows_its_combos_and_plays_their_sounds()
    {
        var ear = new Ear();
        Played.Host.Speaker = ear;
        Open(SampleBattle.Duel(level: 30, seed: 2)).Explode();
        // The loop below waits for the second and third combo, which never come if the seed yields
        // a shorter cascade.
        Assert.True(Battle.CurrentBattleResult.MatchAndBoard.Count >= 3);
        for (int combo = 2; combo <= 3; combo++)
        {
            // SortAndRespawn leaves the previous match behind, so the next Erased belongs to this
            // combo. That is why the count starts at 2.
            Stage.WaitFor(PlaybackState.SortAndRespawn).WaitFor(PlaybackState.Erased).Wait(.1);
            Assert.Contains(Shown.Texts(Battle.Node), text => text.StartsWith($"{combo} Combo"));
        }
        Assert.Contains(ear.Heard, sound => Battle.HeroDict.Values.Any(hero => sound == Sound(hero.Hero.Master.AttackVoice1)));

        // The combo sound stays at _rnd03 here, and from 6 on a second clip lies on top. It grows
        // no further after 7, so 12 sounds the same; for 5 the empty name is filtered out and one
        // clip remains.
        foreach (var (combo, top) in new[] { (5, ""), (6, "_top01"), (7, "_top02"), (12, "_top02") })
        {
            Stage.Wait(.1);
            ear.Heard.Clear();
            Played.Run(() => Battle.Sounds.PlayCombo(combo));
            Assert.Equal(new[] { "_rnd03", top }.Where(take => take != "").Select(take => Sound("block_piece_combo" + take)), ear.Heard);
        }
    }

    [Fact]
    public void An_effect_ends_unseen_if_it_cannot_be_loaded_or_is_released_while_it_loads()
    {
        Open(Quest(OneWave));
        var effects = Battle.VfxBehaviorManager;
        int arrived = 0;
        Played.Run(() =>
        {
            effects.Play("VFX/Nothing", default);
            // Even without a picture the shot has to report its arrival, or whatever waits for
            // OnMoved would wait for good.
            effects.Shoot("VFX/Nothing", new(default, default, 1)).OnMoved(() => arrived++);
            // Released in the same run in which it was requested, before its loading can show
            // anything.
            effects.Track("VFX/City/dust", Battle.Node).Release();
        });
        Stage.Wait(.1);
        Assert.Equal((1, 0), (arrived, effects.Running));
        Assert.Empty(Shown.All<EffectView>(effects.Node));
    }

    [Fact]
    public void A_shot_arrives_along_its_curve_and_lives_as_long_as_its_effect()
    {
        Open(Quest(OneWave));
        List<string> heard = [];
        EffectView view = null!;
        var curve = new ShootVfxBehavior.Data(new(500, 0), new(500, 1000), MoveTime: .2f, Type: ShootVfxBehavior.MoveType.Bezier) { ControlPointHeight = 200 };
        Played.Run(() => Battle.VfxBehaviorManager.Shoot(VfxKey.BlastTrail(PieceColor.Red), curve)
            .OnMoved(() => heard.Add("moved")).OnComplete(() => heard.Add("complete")).OnReady(ready => view = ready));
        Stage.Wait(.1);
        // Halfway through the move time of .2, a quadratic curve is off its straight line by half
        // the height of the control point: 500 - 200 / 2 = 400. The range leaves room for a frame
        // that is not exactly in the middle.
        Assert.InRange(view.Node.CanvasPosition.X, 399, 410);
        Stage.Wait(.15);
        // After .25 the move of .2 is over, but the effect is still playing, so complete must not
        // have been reported yet.
        Assert.Equal(["moved"], heard);
        Assert.Equal(curve.Target, view.Node.CanvasPosition);
        Stage.Wait(.3);
        Assert.Equal(["moved", "complete"], heard);
    }

    [Fact]
    public void Effects_end_with_their_time_their_owner_or_their_pool_and_a_loop_not_before()
    {
        Open(Quest(OneWave));
        var effects = Battle.VfxBehaviorManager;
        string loop = VfxKey.HeroManaFull(PieceColor.Red);
        var (made, owner) = Played.Run(() => (VfxBehaviorManager.InstanteVfx("Made", Battle.Node, new(540, 960)), Battle.Node.Add("Owner")));
        // Four ways to end, in this order: after a time of 1, after one round of the loop, with
        // the owner node, and not by itself. The last one runs until the whole manager is
        // disabled.
        var all = Played.Run(() => new[]
        {
            effects.Spawn(made, 1), effects.Play(loop, default, isOneRound: true), effects.Play(loop, default).AddTo(owner), effects.Play(loop, default),
        });
        Stage.Wait(3);
        Assert.Equal([false, false, true, true], all.Select(effects.IsActive));
        Assert.True(made.IsDestroyed);
        Played.Run(owner.Destroy);
        Stage.Wait(.1);
        Assert.Equal([false, false, false, true], all.Select(effects.IsActive));
        effects.Enable = false;
        Stage.Wait(.1);
        Assert.Equal(0, effects.Running);
    }

    [Fact]
    public void Buff_icons_that_do_not_fit_at_once_are_shown_page_by_page()
    {
        Open(Quest(OneWave)).Give(Stage.Hero(0), 101, 201, 301, 401, 501, 701, 801).Wait(.1);
        List<int> pages = [];
        // Seven buffs fill pages of 3, 3 and 1, and the fourth look finds a full page again. The
        // waits of 1.51 move on by one page each.
        for (int page = 0; page < 4; page++, Stage.Wait(1.51)) pages.Add(Shown.All<DisplayBuff>(Battle.HeroDict[0].Node).Count());
        Assert.Equal([3, 3, 1, 3], pages);
    }

    [Fact]
    public void A_stunned_hero_with_a_full_gauge_does_not_look_ready_and_a_click_shakes_the_icon()
    {
        Open(Quest(OneWave)).FillMana(Stage.Hero(0));
        AssertShown();
        Stage.Give(Stage.Hero(0), 1251);
        // AssertShown compares the ready mark with CanUseSkill, before and after the stun, so the
        // mark has to follow the rule and not only the full gauge.
        AssertShown();
        Stage.Press("Hero0").Wait(.05);
        Assert.Equal(PlaybackState.Idle, Battle.Playback.CurrentState);
        Assert.True(Played.Host.Tweens.IsMoving(Battle.HeroDict[0].Node.Find("Buffs")!));
    }

    [Fact]
    public void Simultaneous_damage_of_one_kind_is_added_up_and_numbers_never_overlap()
    {
        Open(Quest(OneWave));
        var popups = Battle.Node.Find<PopupTexts>()!;
        foreach (var setting in TextSetting.All)
            foreach (var enemy in Battle.EnemyDict.Values)
                for (int blow = 0; blow < 7; blow++) Played.Run(() => popups.CreatePopupText(enemy, 30, setting));
        // Seven blows of 30 on one enemy in one setting make a single number of 210.
        Assert.All(popups.Shown.Where(popup => popup.Setting.HasNumber), popup => Assert.Equal("210", popup.Digits));

        for (Stage.Wait(.1); popups.Shown.Count > 0; Stage.Wait(.1))
        {
            var boxes = popups.Shown.Select(popup => popup.BoxAt(popups.AgeOf(popup))).ToList();
            // A box intersects itself, so a single hit means that it touches no other.
            Assert.All(boxes, box => Assert.Single(boxes, box.IntersectsWith));
        }
    }

    [Fact]
    public void Damage_numbers_do_not_cover_the_fighters_face()
    {
        const float Rim = 20;
        Open(Quest(705));
        var popups = Battle.Node.Find<PopupTexts>()!;
        foreach (var view in Battle.Fighters)
        {
            Played.Run(() => popups.CreatePopupText(view, 30, TextSetting.Normal));
            // The number may reach down at most 20 below the top of the fighter and may not start
            // above the canvas.
            Assert.InRange(popups.Shown[^1].BoxAt(0).Top, view.VFXPosition(Anchor.Top).Y - Rim, Canvas.Height);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_number_is_clearly_nearest_to_its_own_enemy_and_newer_ones_leave_time_to_read_it(bool isDuel)
    {
        const int Turns = 8;
        const float ReadingTime = .4f, LeastLead = 30;
        Open(isDuel ? SampleBattle.Duel(level: 30) : Quest(702, level: 28));
        var popups = Battle.Node.Find<PopupTexts>()!;
        HashSet<DisplayPopupText> seen = [], wipedOut = [];
        for (int turn = 0; turn < Turns; turn++)
            for (Played.Act(Battle); Battle.BlockInput && !Battle.IsOver; Played.Step())
                foreach (var popup in popups.Shown.Where(popup => popup.Chara is DisplayEnemy))
                {
                    // This comes before the check for popups already seen, because a popup can be
                    // wiped out in any later frame, whereas its place is judged only once.
                    if (popup.IsFadingEarly && popups.AgeOf(popup) < ReadingTime) wipedOut.Add(popup);
                    if (!seen.Add(popup)) continue;
                    foreach (var at in new[] { popup.From, popup.From + new Vector2(0, DisplayPopupText.Rise) })
                        Assert.DoesNotContain(Battle.EnemyDict.Values,
                            enemy => enemy != popup.Chara && Distance(enemy, at) < Distance(popup.Chara, at) + LeastLead);
                }
        // One early loss in twenty numbers is allowed, rounded down: 59 numbers allow 2, and fewer
        // than 20 allow none.
        Assert.InRange(wipedOut.Count, 0, seen.Count / 20);

        // The distance to the line from the feet to the head.
        static float Distance(DisplayChara enemy, Vector2 at) =>
            Vector2.Distance(at, Vector2.Clamp(at, enemy.VFXPosition(Anchor.Bottom), enemy.VFXPosition(Anchor.Top)));
    }

    [Fact]
    public void The_emblems_of_four_enemies_in_a_row_are_neither_covered_nor_cut_off()
    {
        Open(Quest(702));
        var plates = Battle.EnemyDict.OrderBy(enemy => enemy.Value.Center.X).Select(enemy => Played.Find($"Signs{enemy.Key}/Plate")).ToList();
        Assert.Equal(4, plates.Count);
        var emblems = plates.Select(plate => Edge(plate.Find("Emblem")!, 1));
        // An emblem's right edge must stop before the left edge of the next disc, and the last
        // emblem before the edge of the canvas. This makes four limits for four emblems; Zip would
        // silently drop a surplus one.
        float[] limits = [.. plates.Skip(1).Select(plate => Edge(plate.Find("Disc")!, -1)), Canvas.Width];
        Assert.All(emblems.Zip(limits), pair => Assert.InRange(pair.First, 0, pair.Second));

        static float Edge(Node round, int side) => round.CanvasPosition.X + side * round.Size.X / 2;
    }

    [Fact]
    public void A_boss_falls_from_the_sky_and_can_be_aimed_at_before_it_has_landed()
    {
        var ear = new Ear();
        Played.Host.Speaker = ear;
        // Idle is reached while the boss is still in the air, so the player need not wait for the
        // landing.
        Open(Quest(710, level: 50)).SkipWaves(1).WeakenEnemies().Explode().WaitFor(PlaybackState.EnemiesAppear).WaitFor(PlaybackState.Idle);
        var boss = Battle.EnemyDict.Values.Single(enemy => enemy.IsBoss);
        var body = boss.Node.Find("Body")!;
        Assert.True(body.CanvasPosition.Y >= Canvas.Height);
        Stage.Press(boss.Node.Name);
        Assert.Equal(boss.Chara.Index, Battle.Combat.TargetIndex);
        Stage.Wait(1);
        Assert.Equal((Vector2.Zero, Vector2.One), (body.Position, body.Scale));
        Assert.Single(ear.Heard, Sound("enemy_boss_landing"));

        Stage.WeakenEnemies().Explode().WaitFor(PlaybackState.Result).Wait(.3);
        // The list was never cleared, so the first wave's end must not have played this sound
        // either.
        Assert.Single(ear.Heard, Sound("enemy_last_blow"));
        Assert.Single(ear.Heard, Sound("enemy_boss_death"));
    }

    [Fact]
    public void The_board_looks_ready_only_while_it_takes_input_and_an_enemy_s_blow_reaches_the_hero()
    {
        Open(Quest(705));
        // With its counter at 1 the enemy strikes right after the next move.
        Stage.SetTurn(Stage.Enemy(0), 1).Wait(.1);
        Assert.Equal(BoardState.Ready, Battle.Board.State);
        Match().WaitFor(PlaybackState.PieceAttack).Wait(.05);
        Assert.Equal(BoardState.Busy, Battle.Board.State);

        Stage.WaitFor(PlaybackState.EnemyAttack).Wait(.55);
        Assert.Equal(BoardState.Resting, Battle.Board.State);
        var body = Battle.EnemyDict[0].Node.Find("Body")!;
        // Only the body leaps to a hero; the distance is measured in canvas coordinates because
        // body.Position is relative to its own place, to which it must return as zero.
        Assert.Contains(Battle.HeroDict.Values, hero => Vector2.Distance(hero.Center, body.CanvasPosition) < 120);

        Stage.WaitForIdle().Wait(.5);
        Assert.Equal((BoardState.Ready, Vector2.Zero), (Battle.Board.State, body.Position));
        Assert.All(Battle.HeroDict.Values, hero => Assert.Equal((0, Vector2.One), (hero.Node.Turn, hero.Node.Scale)));
    }

    [Fact]
    public void The_landscape_covers_a_window_of_any_shape()
    {
        Open(Quest(OneWave));
        foreach (var (width, height) in new[] { (640, 360), (1280, 360), (270, 800) })
        {
            // The first picture only gives the window its new shape; the landscape follows in the
            // step after it, so the second picture is the one to judge.
            Played.Picture(width, height).Dispose();
            Played.Step();
            using var window = Played.Picture(width, height);
            var sky = window.GetPixel(1, 1);
            Assert.True(sky.Blue > 150, $"The corner of a window of {width} × {height} is {sky}.");
        }
    }
}
