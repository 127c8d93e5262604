/*
 * Turns touches, taps and button presses into play on a staged battle and checks which of them its
 * core records. The tests note the number of recorded inputs before a gesture and look only at
 * what came after it. Where a touch is given phase by phase, a step between the phases lets the
 * game see each in a frame of its own. AssertShown then confirms that the screen still agrees with
 * the rules.
 */
using System.Text.Json;
using Game.Battle.Playback;
using Game.Battle.Views;
using Game.InGame.Battle;

namespace Client.Tests;

public sealed class BattleInputTests : BattleStageTests
{
    /// <summary>
    /// The record is parsed again at each read, so a list taken earlier does not grow with later
    /// moves.
    /// </summary>
    IReadOnlyList<BattleInput> Inputs => JsonSerializer.Deserialize<BattleRecord>(Battle.BattleCore.Record)!.Inputs;

    /// <summary>
    /// Cells beyond the edge, such as (-1, 1) or (6, 6), give a point too, which the swipes off the
    /// board rely on.
    /// </summary>
    Vector2 At(int x, int y) => Battle.Board.GetCellCenterWorld(new(x, y));

    string[] Marked(TargetMark mark) =>
        [.. Battle.Fighters.Where(view => view.Mark == mark).Select(view => view.Node.Name)];

    [Fact]
    public void Drags_and_taps_become_swaps_of_neighbours_and_those_without_a_line_go_back()
    {
        // In the expected inputs the second flag is true for a tap and false for a swap. From (0,
        // 2) to (3, 3) the finger goes 3 along x and 1 along y, so the swap is with (1, 2). A tap
        // on (6, 0) after (0, 0) chooses anew, as they are not neighbours; (6, 1) is one and
        // completes a swap. The last two swipes leave the board and record nothing.
        Open(Quest(OneWave));
        (Action Touch, BoardInput[] Recorded)[] cases =
        [
            (() => Played.Swipe(At(3, 2), At(4, 2)), [new(true, false, 3, 2, 4, 2)]),
            // A finger that moves further or diagonally counts as a move in its main direction, and a tie counts as vertical.
            (() => Played.Swipe(At(0, 2), At(3, 3), seconds: 0), [new(true, false, 0, 2, 1, 2)]),
            (() => Played.Swipe(At(0, 2), At(1, 3), seconds: 0), [new(true, false, 0, 2, 0, 3)]),
            (() => Stage.Tap(new(0, 0)).Tap(new(6, 0)).Tap(new(6, 1)), [new(true, true, 0, 0), new(true, true, 6, 0), new(true, false, 6, 0, 6, 1)]),
            (() => Played.Swipe(At(0, 0), At(-1, 1)), []),
            (() => Played.Swipe(At(6, 4), At(6, 6)), []),
        ];
        foreach (var (touch, recorded) in cases)
        {
            int before = Inputs.Count;
            touch();
            // Half a second lets a swap without a line go back, so that the board is free and at
            // rest when it is compared.
            Played.Step(.5);
            Assert.Equal(recorded, Inputs.Skip(before).Select(input => input.BoardInput));
            Assert.False(Battle.BlockInput);
            AssertShown();
        }
    }

    [Fact]
    public void A_piece_rises_in_the_frame_in_which_the_finger_comes_down()
    {
        Open(Quest(OneWave));
        var picture = Battle.Board.Piecies[new(3, 2)].Node.Find<Picture>()!.Node;
        Played.Touch(TouchPhase.Began, At(3, 2));
        // One frame without any movement has to be enough, before it is known whether a tap or a
        // drag will follow.
        Played.Step();
        Assert.True(picture.Scale.X > 1);
        Played.Touch(TouchPhase.Ended, At(3, 2));
        Played.Step(.3);
        Assert.Equal(Vector2.One, picture.Scale);
    }

    [Fact]
    public void While_a_swap_is_on_its_way_nothing_else_is_played()
    {
        Open(Quest(OneWave)).FillMana(Stage.Hero(0));
        // The swap is called directly, so that the presses below arrive while its pieces still
        // move.
        Played.Run(() => Battle.SwapPiece(new(2, 3), new(2, 4)));
        Stage.Swap(new(4, 1), new(4, 0)).Press("Hero0").Press("Item1").Press("Hero0");
        // The playback is still idle during the swap, so its state alone does not tell that a move
        // is on its way.
        Assert.Equal(PlaybackState.Idle, Battle.Playback.CurrentState);
        Assert.Single(Inputs);
        Stage.WaitForIdle();
        AssertShown();
    }

    [Fact]
    public void A_chosen_piece_outlasts_a_skill_but_is_forgotten_when_the_board_changes_under_it()
    {
        // The tap on (2, 3) comes before the skill and the one on (2, 4) after it; together they
        // still make one swap.
        Open(Quest(OneWave)).FillMana(Stage.Hero(1)).Tap(new(2, 3)).Press("Hero1").WaitForIdle().Tap(new(2, 4)).WaitForIdle();
        Assert.Equal(new(true, false, 2, 3, 2, 4), Inputs[^1].BoardInput);

        // A drag that begins on another piece during the skill does not move the chosen one.
        Stage.FillMana(Stage.Hero(1)).Tap(new(0, 0)).Press("Hero1");
        int inputs = Inputs.Count;
        Played.Touch(TouchPhase.Began, At(3, 0));
        Played.Step();
        // The drag is only 40 percent of the way to the next cell when the skill ends, and is
        // finished afterwards. It may neither count as a swap of its own nor move the piece chosen
        // at (0, 0).
        Played.Touch(TouchPhase.Moved, Vector2.Lerp(At(3, 0), At(4, 0), .4f));
        Stage.WaitForIdle();
        Played.Touch(TouchPhase.Moved, At(4, 0));
        Played.Step();
        Played.Touch(TouchPhase.Ended, At(4, 0));
        Stage.Wait(.5);
        Assert.Equal(inputs, Inputs.Count);

        Stage.Tap(new(0, 0)).Press("Item2").Press("Hero0").WaitForIdle();
        Assert.True(Inputs[^1].IsShuffle);
        AssertShown();
        // The shuffle has replaced the piece chosen at (0, 0), so this tap on its neighbour is a
        // new choice and not the second half of a swap.
        Stage.Tap(new(1, 0));
        Assert.True(Inputs[^1].BoardInput.IsTap);
    }

    [Fact]
    public void An_enemy_can_be_chosen_during_the_playback_unless_its_wave_is_already_beaten()
    {
        Open(Quest(TwoWaves));
        Match().Press("Enemy1");
        Assert.Equal(["Enemy1"], Marked(TargetMark.SkillTarget));

        Stage.WaitForIdle().WeakenEnemies().Explode();
        int inputs = Inputs.Count;
        // The rules have already counted this wave as beaten, although the playback goes on, so
        // the press leaves neither an input nor a mark.
        Stage.Press("Enemy0").WaitForIdle();
        Assert.Equal(inputs, Inputs.Count);
        Assert.Empty(Marked(TargetMark.SkillTarget));
    }

    [Fact]
    public void An_item_marks_whom_it_is_for_and_is_used_only_on_them_and_only_while_it_lasts()
    {
        // Hero4 has no health left and is therefore not among those Item0 may be used on. Enemy2
        // is made the skill target first, because its mark has to come back each time the item is
        // put away.
        Open(Quest(OneWave)).SetHp(Stage.Hero(1), 10).SetHp(Stage.Hero(4), 0).Press("Enemy2");
        int inputs = Inputs.Count;
        foreach (string wrong in new[] { "Enemy0", "Hero4", "Board" })
        {
            Stage.Wait(.4).Press("Item0");
            Assert.Equal(["Hero0", "Hero1", "Hero2", "Hero3"], Marked(TargetMark.Select));
            Stage.Press(wrong);
            Assert.Empty(Marked(TargetMark.Select));
            Assert.Equal(["Enemy2"], Marked(TargetMark.SkillTarget));
        }
        Assert.DoesNotContain(Inputs.Skip(inputs), input => input.TapItems.IsValid);

        // Pressing another item while one is chosen switches to it, and the marks move from the
        // heroes to the enemies.
        Stage.Wait(.4).Press("Item0").Press("Item1");
        Assert.Equal(["Enemy0", "Enemy1", "Enemy2"], Marked(TargetMark.Select));
        Stage.Wait(.4).Press("Item0").Press("Hero1").WaitForIdle();
        Assert.True(Battle.HeroDict[1].HP > 10);
        // The item was used up on Hero1, so pressing it again offers it to nobody.
        Stage.Press("Item0");
        Assert.Empty(Marked(TargetMark.Select));
    }

    /// <summary>
    /// The finger either stays where it is or slips by 50 before it lifts; in both cases it only
    /// puts the item away.
    /// </summary>
    [Theory, InlineData(0), InlineData(50)]
    public void A_click_that_puts_an_item_away_does_not_set_off_the_bomb_below_but_a_drag_still_swaps(float tremor)
    {
        Open(Quest(OneWave)).Press("Item0");
        int inputs = Inputs.Count;
        var bomb = At(5, 3);
        Played.Touch(TouchPhase.Began, bomb);
        Played.Step();
        Played.Touch(TouchPhase.Moved, bomb + new Vector2(tremor, 0));
        Played.Step();
        Played.Touch(TouchPhase.Ended, bomb + new Vector2(tremor, 0));
        Stage.Wait(.4);
        Assert.False(Battle.IsItemChosen);
        Assert.Equal(inputs, Inputs.Count);

        // A full drag while the item is chosen does two things: it puts the item away and records
        // the swap that Match makes, (2, 3) with (2, 4).
        Stage.Press("Item0");
        Match().WaitForIdle();
        Assert.False(Battle.IsItemChosen);
        Assert.Equal([new(true, false, 2, 3, 2, 4)], Inputs.Skip(inputs).Select(input => input.BoardInput));
    }

    [Fact]
    public void The_automatic_mode_uses_a_skill_then_a_special_piece_and_leaves_the_player_only_the_target()
    {
        Open(Quest(705)).FillMana(Stage.Hero(1)).Press("ButtonAuto");
        // The swap and the press on Hero1 must leave no entry of the player's own. The record
        // therefore begins with the target, followed by the skill and the special piece at (1, 1)
        // that the automatic mode plays.
        Stage.Swap(new(3, 2), new(4, 2)).Press("Hero1").Press("Enemy1");
        Played.WaitFor(() => Inputs.Count == 3, "Two automatic moves");
        Assert.Equal([new() { TapMonsters = new(true, 1) }, new() { TapHeros = new(true, 1) }, new() { BoardInput = new(true, true, 1, 1) }], Inputs);
    }
}
