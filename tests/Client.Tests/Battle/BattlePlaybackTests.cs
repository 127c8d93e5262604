/*
 * Checks what the player sees and hears while the result of a move is played: the order and length
 * of the playback states, the speed of the clock, popups, icons, effects and sounds. The tests
 * arrange a battle through Stage, start a move, and then wait for a certain state or step frame by
 * frame while they watch. The rules have the whole result in Battle.CurrentBattleResult before the
 * screen has shown it, so some expectations are read from there. AssertShown compares screen and
 * rules when the playback has ended.
 */
using Game.Battle.Playback;
using Game.Battle.Views;
using Game.InGame.Battle;
using Game.Samples;
using BuffType = Game.InGame.Battle.BuffType;

namespace Client.Tests;

public sealed class BattlePlaybackTests : BattleStageTests
{
    /// <summary>
    /// Keys of the buff table, which Stage.Give puts on a fighter without any skill being used.
    /// </summary>
    const int Untouchable = 901, Counter = 1501, Mirror = 1601, Share = 1701, Poison = 651, Stun = 1251;
    /// <summary>Heroes whose skills strike all enemies, and fill the whole team's gauges.</summary>
    const int Striker = 10012, Singer = 10016;

    PopupTexts Popups => Battle.Node.Find<PopupTexts>()!;

    /// <summary>
    /// Changes only the character in the first place and keeps the level and rarity given there.
    /// Both records are copied, so the start passed in stays as it was.
    /// </summary>
    static BattleStart WithLeader(BattleStart start, int hero) =>
        start with { Heroes = [start.Heroes[0]! with { MasterId = hero }, .. start.Heroes[1..]] };

    /// <summary>
    /// Counts the icons anywhere below the node: Battle.Node gives those of all fighters together,
    /// a single fighter's signs only its own.
    /// </summary>
    static int CountIcons(Node node) => Shown.All<DisplayBuff>(node).Count();

    /// <summary>The states that take time until the player's next turn, each with its seconds of real time.</summary>
    List<(PlaybackState State, double Seconds)> Watch()
    {
        // Call this right after the move, since it steps the game itself until input is free
        // again. Each frame counts as 1/60 second whatever the clock's speed, so .3 seconds of
        // play at speed 2 are seen as about 9 frames, or .15. A state that returns later gets a
        // new entry.
        List<(PlaybackState State, double Seconds)> seen = [];
        for (; Battle.BlockInput; Played.Step())
        {
            var state = Battle.Playback.CurrentState;
            if (seen.Count == 0 || seen[^1].State != state) seen.Add((state, 0));
            seen[^1] = (state, seen[^1].Seconds + 1 / 60.0);
        }
        return seen;
    }

    [Fact]
    public void A_team_that_falls_with_the_last_enemy_of_an_earlier_wave_has_lost_and_its_record_is_accepted()
    {
        int[] team = [10011, 10012, 10022, 10004, 10009];
        BattleRuntimeCharaData[] heroes = [.. team.Select(id => new BattleRuntimeCharaData { MasterId = id, Level = 40, Rarity = 3 })];
        var tables = Played.Run(() => Player.Tables);
        // The search begins at a seed that brings such a battle, and goes on if a change to the rules or the tables has made it another one.
        var fallen = Enumerable.Range(5829, 5000).Select(seed => new BattleCore(tables.Core, new(seed, CombatType.Quest, 702, heroes, [], []))).First(core =>
        {
            while (core.GameSet == GameSets.Undecided && !core.Combat.IsAllHeroKilled) BattleBot.Play(core, maxMoves: 1);
            // The loop above ends when the battle is decided or all heroes are down. Still
            // undecided here means that the team has fallen without the rules having closed the
            // battle, which is the case wanted.
            return core.GameSet == GameSets.Undecided;
        });

        var start = fallen.Start;
        var battle = SampleBattle.Open(Played, start);
        // The fast clock only shortens the replay; the moves still wait for the board to come to
        // rest.
        Played.Host.TimeScale = 4;
        // Shuffles are left out, because the battle on the screen makes them by itself when the
        // same moves lead to a stuck board.
        foreach (var input in BattleRecord.Parse(fallen.Record).Inputs.Where(input => !input.IsShuffle))
        {
            Played.WaitForIdle(battle);
            Played.Run(() =>
            {
                var move = input.BoardInput;
                // Skills are tested first: their board part holds no move, and they would
                // otherwise end up as a swap.
                if (input.TapHeros.IsValid) battle.TapHero(input.TapHeros.Index);
                else if (move.IsTap) battle.TapPiece(new(move.SrcX, move.SrcY));
                else battle.SwapPiece(new(move.SrcX, move.SrcY), new(move.DstX, move.DstY));
            });
        }
        Played.WaitFor(() => battle.IsOver, "The end", timeout: 60);

        // Reviving must be possible from this state. The record with its one continue is then run
        // again from the same start, and has to be accepted as a battle that goes on.
        Played.Run(battle.Revive);
        Played.WaitForIdle(battle);
        var report = BattleReplay.Run(tables, start, battle.BattleCore.Record);
        Assert.Equal((GameSets.Undecided, 1), (report.GameSet, report.Continues));
    }

    [Theory, InlineData(1), InlineData(2)]
    public void A_turn_is_shown_in_order_at_the_chosen_speed_except_for_its_bomb(int speed)
    {
        // Enemies 0 and 2 are due to strike after this move, and enemy 1 has a full gauge for its
        // skill. This gives the attack, skill, attack expected at the end.
        Open(Quest(705, level: 40)).SetTurn(Stage.Enemy(2), 1).FillMana(Stage.Enemy(1)).SetTurn(Stage.Enemy(0), 1);
        if (speed == 2) Stage.Press("ButtonSpeed");
        Stage.Tap(new(5, 3));
        var seen = Watch();

        // The lowest piece flies from row 2 to the enemies in row 6.
        (PlaybackState State, double Seconds)[] board =
        [
            (PlaybackState.Special, .5),
            (PlaybackState.Erased, .3 / speed),
            (PlaybackState.PieceAttack, .48 / speed),
            (PlaybackState.SortAndRespawn, .2 / speed),
        ];
        // The tolerance is just over two frames (2/60 is about .033), since Watch counts whole
        // frames. The time of the bomb is not divided by the speed, as it plays equally long at
        // both.
        Assert.Equal(board, seen.Take(4), (wanted, shown) => wanted.State == shown.State && Math.Abs(wanted.Seconds - shown.Seconds) < .035);
        // Only the last three states are compared, because a cascade may put further states
        // between the bomb and the enemies.
        Assert.Equal([PlaybackState.EnemyAttack, PlaybackState.EnemySkill, PlaybackState.EnemyAttack], seen.TakeLast(3).Select(shown => shown.State));
    }

    [Theory, InlineData(1), InlineData(2)]
    public void A_cascade_plays_faster_once_the_last_enemy_of_a_wave_has_fallen(int speed)
    {
        Open(Quest(TwoWaves) with { Seed = SeedOfLongCascade });
        if (speed == 2) Stage.Press("ButtonSpeed");
        Stage.WeakenEnemies().Explode();
        // While any enemy is still displayed the chosen speed holds; the loop ends in the first
        // frame without one.
        for (; Shown.All<DisplayEnemy>(Battle.Node).Any(); Played.Step()) Assert.Equal(speed, Played.Host.TimeScale);
        Assert.Equal(2.5f * speed, Played.Host.TimeScale);
        // The button switches between 1 and 2 also during the hurry, and 3 - speed gives the other
        // one. Starting from 1, the clock goes from 2.5 to 5; starting from 2, from 5 to 2.5.
        Stage.Press("ButtonSpeed");
        Assert.Equal(2.5f * (3 - speed), Played.Host.TimeScale);
        Stage.WaitFor(PlaybackState.Wave);
        // The hurry ends with the next wave, and the speed chosen meanwhile remains.
        Assert.Equal(3 - speed, Played.Host.TimeScale);
        Stage.WaitForIdle();
        AssertShown();
    }

    [Fact]
    public void Equal_sounds_of_consecutive_frames_play_once()
    {
        Open(Quest(705));
        var speaker = new CountingSpeaker();
        // Exchanged after the battle has opened, so that the sounds of its opening are not
        // counted.
        Played.Host.Speaker = speaker;
        // The step after each call puts the two sounds into neighbouring frames.
        for (int frame = 0; frame < 2; frame++, Played.Step()) Played.Run(() => Battle.PlaySE("enemy_death"));
        Assert.Equal(1, speaker.Count);
    }

    /// <summary>
    /// Counts the sounds that reach the device and hands each on to a Tape, so that the game still
    /// gets a playing sound back.
    /// </summary>
    sealed class CountingSpeaker : IAudioDevice
    {
        readonly Tape tape = new();

        public int Count { get; private set; }
        public bool IsMuted { set { } }

        public IPlayingSound Play(SoundClip clip, bool loops, float volume)
        {
            if (!loops) Count++; // the music is not counted
            return tape.Play(clip, loops, volume);
        }

        public void Dispose() => tape.Dispose();
    }

    [Fact]
    public void A_move_is_hinted_after_three_seconds()
    {
        // The two waits enclose the moment of the hint: no piece moves before it, and .2 seconds
        // later the pair does.
        Open(Quest(705)).Wait(1.9);
        Assert.DoesNotContain(Battle.Board.Piecies.Values, piece => Played.Host.Tweens.IsMoving(piece.Node));
        Stage.Wait(.2);
        // The board's own search names the move to expect; these two cells and no others may be in
        // motion.
        var (first, second) = Played.Run(Battle.Board.CheckViability)!.Value;
        var shaking = Battle.Board.Piecies.Where(piece => Played.Host.Tweens.IsMoving(piece.Value.Node));
        Assert.Equal([first, second], shaking.Select(piece => piece.Key).ToHashSet());
    }

    [Fact]
    public void A_board_without_a_move_is_shuffled_unless_it_has_a_special_piece()
    {
        // With the corner these are 35 pieces in groups of seven. The colours run on from 1 to 5
        // and begin again, so equal ones never come close enough for a swap to line up three.
        const string stuck = "2,3,4,5,1,2, 3,4,5,1,2,3,4, 5,1,2,3,4,5,1, 2,3,4,5,1,2,3, 4,5,1,2,3,4,5";
        Open(Quest(705));
        // The corner "1|1" is a special piece, which can still be played, while a plain "1" leaves
        // no move. An item is used because it takes a turn without moving a piece.
        foreach (var (corner, item, isShuffled) in new[] { ("1|1", "Item0", false), ("1", "Item3", true) })
        {
            Stage.SetBoard($"{corner},{stuck}").Wait(.4).Press(item).Press("Hero0");
            Assert.Equal(isShuffled, Watch().Exists(shown => shown.State == PlaybackState.Shuffle));
            AssertShown();
        }
    }

    [Fact]
    public void A_skill_shows_its_hero_and_its_name_before_its_numbers()
    {
        Open(WithLeader(Quest(705), Striker)).FillMana(Stage.Hero(0)).Press("Hero0");
        var cutin = Played.WaitFor<BattleSkillCutin>();
        Assert.Equal(["Arrows Later"], Shown.Texts(cutin.Node));
        Assert.NotNull(cutin.Node.Find<FigureView>()!.Figure);
        // While the hero is still being shown the enemies keep full health on the screen, although
        // the rules have already taken the damage.
        Assert.All(Battle.EnemyDict.Values, enemy => Assert.Equal(enemy.Chara.CalcMaxHp, enemy.HP));

        Stage.WaitForIdle();
        Assert.True(cutin.IsDestroyed);
        Assert.Equal(["Enemy0", "Enemy1", "Enemy2"], Popups.Shown.Select(popup => popup.Chara.Node.Name));
    }

    [Fact]
    public void A_skill_whose_blow_misses_says_so_although_its_stun_works()
    {
        const int Rosie = 11001, Bats = 302; // bats often dodge
        var tables = Played.Run(() => Player.Tables.Core);
        // The rules are run without a screen to find a seed whose first skill misses. The same
        // start is then opened for real and the same skill used, so it is dealt the same way.
        var start = Enumerable.Range(0, 1000).Select(seed => WithLeader(Quest(Bats), Rosie) with { Seed = seed }).First(start =>
        {
            var core = new BattleCore(tables, start);
            // The skill needs a full gauge here too, just as FillMana gives it on the stage below.
            core.Combat.Heroes[0]!.AddMp(BattleUtility.Magnificiant);
            return core.TapHeroSkill(0).HeroSkillResult!.EnemyResults.Any(enemy => enemy is { IsMissed: true });
        });
        Open(start).FillMana(Stage.Hero(0)).Press("Hero0").WaitForIdle();
        Assert.Single(Popups.Shown, popup => popup.Setting == TextSetting.Miss);
        Assert.Single(Battle.EnemyDict.Values, enemy => enemy.Chara.Has(BuffType.Stun));
    }

    [Fact]
    public void Pieces_without_a_hero_of_their_colour_are_not_shown_as_a_miss()
    {
        const int Sol = 10005;
        var start = Quest(201);
        // All heroes become the same character and so share one colour, which leaves the pieces
        // that Match lines up without a hero.
        Open(start with { Heroes = [.. start.Heroes.Select(hero => hero! with { MasterId = Sol })] });
        Match().WaitFor(PlaybackState.PieceAttack);
        Played.WaitFor(() => Popups.Shown.Any(popup => popup.Setting == TextSetting.NoHero), "The word over the enemy");
        Assert.DoesNotContain(Popups.Shown, popup => popup.Setting == TextSetting.Miss);
    }

    [Fact]
    public void A_skill_that_gives_mana_also_gives_some_to_its_user_and_shows_no_miss()
    {
        Open(WithLeader(Quest(705), Singer)).FillMana(Stage.Hero(0)).Press("Hero0").WaitForIdle();
        AssertShown();
        // Using the skill empties the gauge, so what it holds now comes from the skill itself.
        Assert.NotEqual(0, Battle.HeroDict[0].MP);
        Assert.DoesNotContain(Popups.Shown, popup => popup.Setting == TextSetting.Miss);
    }

    [Fact]
    public void The_icon_of_a_stun_is_gone_in_the_turn_in_which_the_enemy_attacks_again()
    {
        Open(Quest(OneWave)).Give(Stage.Enemy(0), Stun);
        // In turns 0 and 1 the icon is there and the enemy stays still; in turn 2 it is gone and
        // the enemy strikes.
        for (int turn = 0; turn < 3; turn++)
        {
            bool isShown = CountIcons(Played.Find("Signs0")) > 0;
            Assert.Equal(turn < 2, isShown);
            var enemy = Stage.Enemy(0);
            // Full health keeps the enemy alive through the match, and a turn of 1 makes it due,
            // so that only the stun can hold it back.
            Stage.SetBoard(StagedBattle.CalmBoard).SetHp(enemy, enemy.CalcMaxHp).SetTurn(enemy, 1);
            Match().WaitForIdle();
            Assert.Equal(isShown, !Battle.CurrentBattleResult.EnemyAttackResults.Exists(attack => attack.Attacker == enemy));
        }
    }

    /// <summary>The first enemy blinds a hero and the neighbours, and the second weakens everybody.</summary>
    [Fact]
    public void The_icon_of_an_effect_does_not_appear_before_the_skill_that_gives_it()
    {
        Open(Quest(403, level: 40)).FillMana(Stage.Enemy(0)).FillMana(Stage.Enemy(1));
        Match().WaitFor(PlaybackState.EnemySkill);
        var first = Battle.CurrentBattleResult.EnemiesSkillResults[0];
        // The rules have already given out the effects of both skills, but the screen must not
        // show them before the first one has played.
        Assert.Equal(0, CountIcons(Battle.Node));
        // Once the queue is empty the second skill has begun: the icons of the first are there,
        // its own are not.
        Played.WaitFor(() => Battle.EnemySkills.Count == 0, "The second skill");
        int blinded = first.HeroResults.Count(hero => hero?.BuffMasterIds.Count > 0);
        Assert.Equal(blinded, CountIcons(Battle.Node));
        Stage.WaitForIdle();
        // The second skill adds one icon for each hero to those of the first.
        Assert.Equal(blinded + Battle.HeroDict.Count, CountIcons(Battle.Node));
    }

    /// <summary>Two fighters of each side hold the buff and a third cannot be hurt, for two turns; all enemies strike in every turn.</summary>
    [Theory, InlineData(Counter), InlineData(Mirror), InlineData(Share), InlineData(Poison)]
    public void Blocked_reflected_shared_and_poison_damage_is_shown_as_calculated(int buff)
    {
        Open(WithLeader(SampleBattle.Duel(level: 40), Striker));
        foreach (int place in new[] { 0, 1, 3, 4 }) Stage.Give(Stage.Hero(place), buff).Give(Stage.Enemy(place), buff);
        Stage.Give(Stage.Hero(2), Untouchable).Give(Stage.Enemy(2), Untouchable);
        Stage.FillMana(Stage.Hero(0)).Press("Hero0").WaitForIdle();
        for (int turn = 0; turn < 3; turn++)
        {
            AssertShown();
            foreach (var enemy in Battle.EnemyDict.Values) Stage.SetTurn(enemy.Chara, 1);
            // Match makes its swap at a fixed place, so the board is laid out again before each
            // turn.
            Stage.SetBoard(StagedBattle.CalmBoard);
            Match().WaitForIdle();
        }
        AssertShown();
    }

    [Theory, InlineData(Untouchable), InlineData(Mirror)]
    public void The_shield_of_an_enemy_is_shown_in_each_turn_that_it_lasts(int buff)
    {
        Open(Quest(OneWave));
        foreach (var enemy in Battle.EnemyDict.Values) Stage.Give(enemy.Chara, buff);
        var tables = Played.Run(() => Player.Tables.Core);
        // The buff leads to its effect and the effect to the asset by which the view is found.
        string shield = tables.SkillVfxMaster[tables.BuffLibrary[buff].BuffVfxId].AssetKey;
        // The buff lasts for two turns, and in the third the effect must no longer appear.
        foreach (bool isProtected in new[] { true, true, false })
        {
            Stage.SetBoard(StagedBattle.CalmBoard).Wait(2); // until the effects of the previous turn have ended
            Match().WaitFor(PlaybackState.PieceAttack);
            // The effect may be visible in only some frames of the attack, so one sighting in any
            // of them is enough.
            bool isShown = false;
            for (; Battle.Playback.CurrentState == PlaybackState.PieceAttack; Played.Step())
                isShown |= Shown.All<EffectView>(Battle.Node).Any(view => view.Effect == Battle.VfxBehaviorManager.Find(shield));
            Assert.Equal(isProtected, isShown);
            Stage.WaitForIdle();
        }
    }

    [Fact]
    public void An_enemy_that_falls_to_its_own_reflected_blow_leaves_the_field()
    {
        Open(Quest(705)).SetHp(Stage.Enemy(2), 1).SetTurn(Stage.Enemy(2), 1);
        // All heroes get the mirror, because the test does not choose whom the enemy strikes.
        foreach (var hero in Battle.HeroDict.Values) Stage.Give(hero.Chara, Mirror);
        // The view is kept here, since a fallen enemy can no longer be looked up.
        var view = Battle.EnemyDict[2];
        Match().WaitForIdle().Wait(1);
        // Proves that the enemy lived long enough to strike, so it was its own blow that felled it
        // and not the match.
        Assert.Contains(Battle.CurrentBattleResult.EnemyAttackResults, blow => blow.Attacker == view.Chara);
        Assert.True(view.IsDestroyed);
        AssertShown();
    }

    [Fact]
    public void Nothing_of_a_huge_cascade_or_of_the_previous_wave_stays_on_the_screen()
    {
        Open(Quest(TwoWaves)).Give(Stage.Hero(0), Poison).Give(Stage.Hero(1), Untouchable);
        Match().WaitForIdle().WeakenEnemies().Explode();
        // The first step of the cascade has to cover the whole board, or it would not be the
        // largest case.
        Assert.Equal(BattleUtility.Width * BattleUtility.Height, Battle.CurrentBattleResult.MatchAndBoard[0].CombatResult.Count);
        Stage.WaitFor(PlaybackState.Wave).Wait(.5);
        Assert.Contains("Wave 2", Shown.Texts(Battle.Node));

        // Two more seconds let popups and effects run out that outlast the playback.
        Stage.WaitForIdle().Wait(2);
        AssertShown();
        Assert.Empty(Popups.Shown);
        // The only effects that may still run belong to fighters with a full gauge.
        Assert.Equal(Battle.Fighters.Count(view => view.Chara.IsMpMax), Battle.VfxBehaviorManager.Running);
        Assert.Equal(Battle.Board.Piecies.Count, Shown.All<DisplayPiece>(Battle.Node).Count());
        Assert.Equal(Battle.EnemyDict.Count, Shown.All<EnemyPlate>(Battle.Node).Count());
    }
}
