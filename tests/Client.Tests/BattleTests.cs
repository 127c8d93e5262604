/*
 * Plays sample battles in a headless game and compares what the views show with what the rules
 * hold. A test first calls Open, which sets the battle field, then acts through touches or the
 * controller, waits until the battle is idle and calls AssertShown. That comparison holds only at
 * rest, because the rules are ahead of the views while an action is being shown.
 */
using Game.Battle;
using Game.Battle.Views;
using Game.Gallery;
using Game.InGame.Battle;
using Msg;
using Tavix.Engine;

namespace Client.Tests;

public sealed class BattleTests : IDisposable
{
    readonly FontStack fonts = Game.Start.LoadFonts();
    readonly HeadlessGame game;
    CoreGameController battle = null!;

    public BattleTests() => game = Gallery.Begin(fonts, AppLanguageType.En);

    /// <summary>
    /// The game was begun with the fonts, so it goes first.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        fonts.Dispose();
    }

    void Open(BattleStart start) => battle = SampleBattle.Open(game, start);

    void Drag(Cell from, Cell to) => game.Drag(battle.Board.GetCellCenterWorld(from), battle.Board.GetCellCenterWorld(to), .1);

    /// <summary>What is shown at rest is what the rules say.</summary>
    void AssertShown()
    {
        // The views lie in a dictionary, so they are sorted by X and then Y, the order in which
        // the rules list their pieces.
        Assert.Equal(battle.BattleCore.Board.Pieces, battle.Board.Piecies.Select(p => new BattlePiece(p.Value.Color, p.Value.Type, p.Key.X, p.Key.Y)).OrderBy(p => p.PosX).ThenBy(p => p.PosY));
        // The pattern leaves out fallen enemies and empty places alike, for neither may have a
        // view.
        Assert.Equal(battle.Combat.Enemies.Where(enemy => enemy is { IsKilled: false }), battle.EnemyDict.Values.Select(view => view.Chara).OrderBy(enemy => enemy.Index));
        foreach (DisplayChara view in (IEnumerable<DisplayChara>)[.. battle.HeroDict.Values, .. battle.EnemyDict.Values])
            Assert.Equal((view.Chara.CalcCurrHp, view.Chara.CalcCurrMp), (view.HP, view.MP));
    }

    [Fact]
    public void Pieces_that_are_swapped_into_a_line_burst_and_others_follow()
    {
        Open(SampleBattle.Quest(101));
        AssertShown();
        BattlePiece[] before = [.. battle.BattleCore.Board.Pieces];
        // Yields two cells whose swap makes a line. Without such a pair the value is null and the
        // test ends with an exception.
        var (first, second) = game.Run(battle.Board.CheckViability)!.Value;
        Drag(first, second);
        Assert.True(battle.BlockInput);
        SampleBattle.WaitForIdle(game, battle);
        Assert.NotEqual(before, battle.BattleCore.Board.Pieces);
        AssertShown();
    }

    [Fact]
    public void A_swap_without_a_line_goes_back_and_one_off_the_board_does_nothing()
    {
        Open(SampleBattle.Quest(101));
        string record = battle.BattleCore.Record;
        BattlePiece[] before = [.. battle.BattleCore.Board.Pieces];
        // The target lies outside the board, so not even an attempt may enter the record.
        Drag(new(0, 0), new(-1, 1));
        Assert.Equal(record, battle.BattleCore.Record);
        var cell = new Cell(0, 0);
        Drag(cell, new(1, 0));
        game.Step(.5);
        Assert.False(battle.BlockInput);
        Assert.Equal(before, battle.BattleCore.Board.Pieces);
        // AssertShown compares cells, not positions; only this line proves that the piece has
        // moved back.
        Assert.Equal(BoardView.PlaceOf(cell), battle.Board.Piecies[cell].Node.Position);
        AssertShown();
    }

    [Fact]
    public void While_a_swap_is_on_its_way_nothing_else_is_played()
    {
        Open(SampleBattle.Quest(101));
        var (first, second) = game.Run(battle.Board.CheckViability)!.Value;
        game.Run(() => battle.SwapPiece(first, second));
        // Taken after the swap has begun, so the record already contains it and must not grow
        // through the touches that follow.
        string record = battle.BattleCore.Record;
        game.Swipe(battle.Board.GetCellCenterWorld(new(6, 0)), battle.Board.GetCellCenterWorld(new(6, 1)), .05);
        game.Tap("Hero0");
        game.Tap("Item1");
        game.Tap("Hero0");
        Assert.Equal(record, battle.BattleCore.Record);
        SampleBattle.WaitForIdle(game, battle);
        AssertShown();
    }

    [Fact]
    public void An_effect_that_cannot_be_loaded_is_over_and_a_shot_arrives()
    {
        Open(SampleBattle.Quest(101));
        game.Step(2);
        int over = 0, running = battle.VfxBehaviorManager.Running;
        game.Run(() =>
        {
            battle.VfxBehaviorManager.Play("VFX/Nothing", default);
            battle.VfxBehaviorManager.Shoot("VFX/Nothing", default, default, 1, () => over++);
        });
        game.Step(.1);
        // The callback has run exactly once although there was nothing to load, and neither effect
        // is still counted as running.
        Assert.Equal((1, running), (over, battle.VfxBehaviorManager.Running));
    }

    [Theory, InlineData(CombatType.Quest), InlineData(CombatType.PvP)]
    public void A_battle_is_shown_as_it_is_played_to_its_end(CombatType type)
    {
        Open(type == CombatType.PvP ? SampleBattle.Duel(seed: 3) : SampleBattle.Quest(605, 30, 3));
        // AssertShown is handed over as a callback, so views and rules are compared in the course
        // of the battle too.
        SampleBattle.Play(game, battle, AssertShown);
        Assert.NotEqual(0, battle.BattleCore.GameSet);
    }
}
