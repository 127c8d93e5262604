using Game.Battle;
using Game.Battle.Playback;
using Game.InGame.Battle;

namespace Game.Samples;

/// <summary>A battle that is set to any state by code and then played with real touches, for pictures, benchmarks and tests.</summary>
public sealed class StagedBattle(HeadlessGame game, BattleStart start)
{
    /// <summary>
    /// A board without a match, row 4 first. Swapping (2, 4) with (2, 3) makes a line of
    /// three, (4, 0) with (4, 1) one of four. There is a bomb at (5, 3) and a blast at (1, 1).
    /// </summary>
    public const string CalmBoard = """
        1,1,2,3,5,2,4,
        2,3,1,4,2,1|1,3,
        4,5,3,5,4,5,1,
        3,2|2,4,1,3,2,5,
        5,4,3,3,2,3,4,
        """;

    /// <summary>
    /// A board on which one tap clears all 35 pieces: the bomb in the middle reaches four blasts, these reach six bombs, and those the fifth blast.
    /// </summary>
    const string WildBoard = """
        1,  2|1,3|2,4,  5,  1|1,2,
        3,  4,  5,  1|2,2,  3|1,4,
        5|1,1,  2|2,3|1,4|2,5,  1|1,
        2,  3|1,4,  5|2,1,  2,  3,
        4,  5|1,1,  2,  3,  4|1,5,
        """;

    /// <summary>The bomb that starts this cascade.</summary>
    public static readonly Cell WildBomb = new(3, 2);

    public HeadlessGame Game => game;
    public CoreGameController Battle { get; } = SampleBattle.Open(game, start);

    public BattleChara Hero(int index) => Battle.Combat.Heroes[index]!;
    public BattleChara Enemy(int index) => Battle.Combat.Enemies[index]!;

    public StagedBattle SetBoard(string board) => Change(() =>
    {
        Battle.BattleCore.Board.CreatePieces(board);
        Battle.Board.Synchronise(Battle.BattleCore.Board.Pieces);
    });

    /// <summary>Sets up the board that one tap clears.</summary>
    public StagedBattle SetWildBoard() => SetBoard(WildBoard);

    /// <summary>Sets up that board, and taps the bomb.</summary>
    public StagedBattle Explode() => SetWildBoard().Tap(WildBomb);

    public StagedBattle FillMana(BattleChara chara) => Change(() => chara.AddMp(BattleUtility.Magnificiant));

    public StagedBattle SetHp(BattleChara chara, int hp) => Change(() => chara.AddHp(hp - chara.CalcCurrHp));

    /// <summary>Sets after how many turns an enemy attacks.</summary>
    public StagedBattle SetTurn(BattleChara enemy, int turns) => Change(() => enemy.AddTurn(turns - enemy.CurrTurn));

    public StagedBattle Give(BattleChara chara, params int[] buffIds) => Change(() =>
    {
        var library = ServiceLocator<MasterManager>.Instance!.Tables.Core.BuffLibrary;
        foreach (int id in buffIds) chara.AddBuff(new(library[id]));
    });

    /// <summary>Leaves every enemy of the wave so little health that the next hit defeats it.</summary>
    public StagedBattle WeakenEnemies()
    {
        foreach (var view in Battle.EnemyDict.Values) SetHp(view.Chara, 1);
        return this;
    }

    /// <summary>Defeats whole waves by clearing the board.</summary>
    public StagedBattle SkipWaves(int count)
    {
        for (int left = Battle.Combat.EnemyWaves - count; Battle.Combat.EnemyWaves > left;) WeakenEnemies().Explode().WaitForIdle().Wait(1);
        return this;
    }

    /// <summary>Changes the state of the battle without the screen, and then restarts the player's turn, which updates the screen.</summary>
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

    /// <summary>Taps a hero, an enemy or an item by its name, such as "Hero0".</summary>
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
        game.WaitFor(() => Battle.Playback.CurrentState == state, $"{state}", timeout: 60);
        return this;
    }

    public StagedBattle WaitForIdle()
    {
        game.WaitForIdle(Battle);
        return this;
    }
}
