using Game.Battle;
using Game.Battle.Playback;
using Game.InGame.Battle;

namespace Game.Samples;

/// <summary>A battle that is put into a wanted state by hand and then played with real touches: for pictures, benchmarks and tests.</summary>
public sealed class StagedBattle(HeadlessGame game, BattleStart start)
{
    /// <summary>
    /// Row 4 first. Swapping (2, 4) with (2, 3) makes a line of three, (4, 0) with (4, 1) one of four.
    /// A bomb lies at (5, 3), a blast at (1, 1).
    /// </summary>
    public const string CalmBoard = """
        1,1,2,3,5,2,4,
        2,3,1,4,2,1|1,3,
        4,5,3,5,4,5,1,
        3,2|2,4,1,3,2,5,
        5,4,3,3,2,3,4,
        """;

    /// <summary>The bomb in the middle reaches four blasts, these six bombs, and those the fifth blast: all 35 pieces go off.</summary>
    const string WildBoard = """
        1,  2|1,3|2,4,  5,  1|1,2,
        3,  4,  5,  1|2,2,  3|1,4,
        5|1,1,  2|2,3|1,4|2,5,  1|1,
        2,  3|1,4,  5|2,1,  2,  3,
        4,  5|1,1,  2,  3,  4|1,5,
        """;

    /// <summary>Where the wildest cascade is set off.</summary>
    public static readonly Cell WildBomb = new(3, 2);

    public HeadlessGame Game => game;
    public CoreGameController Battle { get; } = SampleBattle.Open(game, start);

    public BattleChara Hero(int index) => Battle.Combat.Heroes[index]!;
    public BattleChara Enemy(int index) => Battle.Combat.Enemies[index]!;

    public StagedBattle Lay(string board) => Change(() =>
    {
        Battle.BattleCore.Board.CreatePieces(board);
        Battle.Board.Synchronise(Battle.BattleCore.Board.Pieces);
    });

    /// <summary>Lays out the board of the wildest cascade.</summary>
    public StagedBattle LayWild() => Lay(WildBoard);

    /// <summary>Sets off the wildest cascade.</summary>
    public StagedBattle Explode() => LayWild().Tap(WildBomb);

    public StagedBattle FillMana(BattleChara chara) => Change(() => chara.AddMp(BattleUtility.Magnificiant));

    public StagedBattle SetHp(BattleChara chara, int hp) => Change(() => chara.AddHp(hp - chara.CalcCurrHp));

    /// <summary>The enemy strikes at the end of so many turns.</summary>
    public StagedBattle SetTurn(BattleChara enemy, int turns) => Change(() => enemy.AddTurn(turns - enemy.CurrTurn));

    public StagedBattle Give(BattleChara chara, params int[] buffIds) => Change(() =>
    {
        var library = ServiceLocator<MasterManager>.Instance!.Tables.Core.BuffLibrary;
        foreach (int id in buffIds) chara.AddBuff(new(library[id]));
    });

    /// <summary>Leaves every enemy of the wave so weak that the next blow beats it.</summary>
    public StagedBattle WeakenEnemies()
    {
        foreach (var view in Battle.EnemyDict.Values) SetHp(view.Chara, 1);
        return this;
    }

    /// <summary>Beats whole waves with the wildest cascade.</summary>
    public StagedBattle SkipWaves(int count)
    {
        for (int left = Battle.Combat.EnemyWaves - count; Battle.Combat.EnemyWaves > left;) WeakenEnemies().Explode().WaitForIdle().Wait(1);
        return this;
    }

    /// <summary>Changes the battle behind the screen's back, and lets the player's turn begin anew with it.</summary>
    StagedBattle Change(Action change)
    {
        game.Run(() =>
        {
            change();
            foreach (var view in Battle.HeroDict.Values) view.Check();
            foreach (var view in Battle.EnemyDict.Values) view.Check();
            Battle.Playback.ChangeState(PlaybackState.Idle);
        });
        return this;
    }

    public StagedBattle Tap(Cell cell)
    {
        game.Tap(Battle.Board.GetCellCenterWorld(cell));
        return this;
    }

    /// <summary>Taps a hero, an enemy or an item by its name: "Hero0".</summary>
    public StagedBattle Press(string name)
    {
        game.Tap(name);
        return this;
    }

    public StagedBattle Swap(Cell from, Cell to)
    {
        game.Swipe(Battle.Board.GetCellCenterWorld(from), Battle.Board.GetCellCenterWorld(to), .05);
        return this;
    }

    public StagedBattle Wait(double seconds)
    {
        game.Step(seconds);
        return this;
    }

    public StagedBattle WaitFor(PlaybackState state)
    {
        game.WaitFor(() => Battle.Playback.CurrentState == state, $"{state}", longest: 60);
        return this;
    }

    public StagedBattle WaitForIdle()
    {
        game.WaitForIdle(Battle);
        return this;
    }
}
