using Game.Battle;
using Game.Battle.Views;
using Game.InGame.Battle;
using Game.Samples;

namespace Client.Tests;

/// <summary>
/// Tests of a practice battle without a server. At each of the player's turns the battle itself logs an error if the blows that it has
/// shown do not add up to what the rules say, and that fails the next step.
/// </summary>
public abstract class BattleStageTests : IDisposable
{
    protected const int Honey = 1, Firecracker = 4, Bell = 7, Clover = 8;
    /// <summary>One wave of three small enemies, and a quest with a second wave.</summary>
    protected internal const int OneWave = 203, TwoWaves = 207;
    /// <summary>In the quest with two waves, the board that one tap clears is followed by six more steps.</summary>
    protected internal const int SeedOfLongCascade = 336;

    protected SampleGame Played { get; } = new();
    protected StagedBattle Stage { get; private set; } = null!;
    protected CoreGameController Battle => Stage.Battle;

    /// <summary>With one item of each of four kinds.</summary>
    protected static BattleStart Quest(int quest, int level = 3) =>
        SampleBattle.Quest(quest, level) with { Items = [One(Honey), One(Firecracker), One(Bell), One(Clover)] };

    static BattleRuntimeItemData One(int item) => new() { MasterId = item, Count = 1 };

    protected StagedBattle Open(BattleStart start) => Stage = new StagedBattle(Played, start).SetBoard(StagedBattle.CalmBoard).Wait(1);

    /// <summary>Makes a line of three red pieces on the calm board.</summary>
    protected StagedBattle Match() => Stage.Swap(new(2, 3), new(2, 4));

    /// <summary>Asserts that the screen at rest matches the rules, down to the numbers that the player reads.</summary>
    protected void AssertShown()
    {
        Played.Step();
        Assert.Equal(Battle.BattleCore.Board.Pieces, Battle.Board.ShownPieces.OrderBy(piece => piece.PosX).ThenBy(piece => piece.PosY));
        Assert.All(Battle.Board.Piecies, shown => Assert.Equal(BoardView.PlaceOf(shown.Key), shown.Value.Node.Position));
        var living = Battle.Combat.Enemies.Where(enemy => enemy is { IsKilled: false });
        Assert.Equal(living, Battle.EnemyDict.Values.Select(view => view.Chara).OrderBy(enemy => enemy.Index));
        Assert.All(living, enemy => Assert.Equal($"{enemy!.CurrTurn}", Played.Find($"Signs{enemy.Index}/Plate/Turn").Get<Label>()!.Text));
        foreach (var hero in Battle.HeroDict.Values)
        {
            Assert.Equal($"{Math.Max(0, hero.Chara.CalcCurrHp)}", hero.Node.Find("Hp")!.Get<Gauge>()!.Text);
            Assert.Equal(Battle.Combat.CanUseSkill(hero.Chara), hero.Node.Find("Ready")!.Active);
        }
        Assert.Equal(Battle.Combat.PieceAtkUpTurn > 0, Shown.All<DisplayPiecesAtkUp>(Battle.Node).Any());
    }

    public void Dispose()
    {
        Played.Dispose();
        GC.SuppressFinalize(this);
    }
}
