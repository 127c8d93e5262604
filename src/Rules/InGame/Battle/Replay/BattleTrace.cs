/*
 * Plays a script on a new BattleCore and yields the battle as JSON text, one line per step. Play
 * is the only entry: it advances the core, then a local function has State read the core and, on
 * request, Outcome read the result of that input. The small methods further down flatten pieces,
 * fighters and hits into arrays in which only the position tells what a value means. Names and
 * order of members are therefore the format itself, and changing them alters the lines being
 * compared.
 */
using System.Text.Json;
using Game.Master.Core;
using static Game.InGame.Battle.BattleUtility;

namespace Game.InGame.Battle;

/// <summary>
/// Plays a script and writes down the state after every input, so that battles can be compared line by line. Numbers are whole, shares of one
/// per ten thousand; fighters are named by their places, cells by column × 10 + row.
/// </summary>
public static class BattleTrace
{
    /// <summary>One line for the start, one for each input, and the record.</summary>
    public static IEnumerable<string> Play(CoreTables tables, BattleScript script, bool withOutcome)
    {
        // As an iterator, this method runs nothing until it is enumerated, and each enumeration
        // plays the whole script again on a new core.
        var core = new BattleCore(tables, script.Start, script.InitBoard);
        yield return Line(null, 0);
        for (int i = 0; i < script.Inputs.Count; i++) yield return Line(core.Play(script.Inputs[i]), i + 1);
        yield return core.Record;

        string Line(BattleResult? result, int inputs)
        {
            string state = JsonSerializer.Serialize(State(core, inputs));
            // Cuts the closing brace of the state and appends one more member: {"Input":0} would
            // become {"Input":0,"Outcome":null}.
            return withOutcome ? $$"""{{state[..^1]}},"Outcome":{{JsonSerializer.Serialize(Outcome(result))}}}""" : state;
        }
    }

    /// <summary>
    /// The sequences in here are lazy and read the live battle, so the object must be serialized
    /// before the next input is played, as Line does.
    /// </summary>
    static object State(BattleCore core, int inputs)
    {
        var combat = core.Combat;
        var counts = core.Conditions;
        return new
        {
            Input = inputs,
            core.Samples,
            core.GameSet,
            Waves = combat.EnemyWaves,
            Target = combat.TargetIndex,
            Bonus = new[] { combat.PieceAtkUp, combat.PieceAtkUpTurn },
            Items = combat.ItemInfos.Select(item => item?.ItemCount ?? 0),
            Board = string.Join(' ', core.Board.Pieces.Chunk(Height).Select(Column)),
            Heroes = combat.Heroes.Select(Hero),
            Enemies = combat.Enemies.Select(Enemy),
            Tally = new
            {
                Skills = counts.UseSkillCount,
                Items = counts.UseItemCount,
                Continues = counts.ContinueCount,
                Fallen = counts.FallenHeroes,
                BossBySkill = counts.IsBossKilledWithSkill,
                MaxErased = counts.MaxErasedBlocksInOneTurn,
                MaxCombo = counts.MaxComboInOneTurn,
            },
            core.Stars,
        };
    }

    /// <summary>
    /// Writes colour and type of each piece without a separator: colour 3 with type 0 gives 30.
    /// </summary>
    static string Column(BattlePiece[] pieces) => string.Concat(pieces.Select(piece => $"{(int)piece.Color}{(int)piece.Type}"));

    /// <summary>
    /// An empty place stays null, so that the position in the list still names the fighter.
    /// </summary>
    static object? Hero(BattleChara? hero) =>
        hero == null ? null : new { Hp = hero.CalcCurrHp, Mp = hero.CalcCurrMp, Buffs = Buffs(hero), Stats = Stats(hero) };

    static object? Enemy(BattleChara? enemy) =>
        enemy == null ? null : new { Hp = enemy.CalcCurrHp, Mp = enemy.CalcCurrMp, Turn = enemy.CurrTurn, Buffs = Buffs(enemy), Stats = Stats(enemy) };

    static IEnumerable<int[]> Buffs(BattleChara chara) => chara.Buffs.Select(buff => new[] { buff.BuffId, buff.CurrTurn });
    static int[] Stats(BattleChara chara) =>
        [chara.CalcMaxHp, chara.CalcCurrAtk, chara.CalcCurrDef, chara.CalcCurrHit, chara.CalcCurrDgr, chara.CalcCurrCri];

    /// <summary>
    /// Null on the start line, where no input has been played yet.
    /// </summary>
    static object? Outcome(BattleResult? result) => result == null ? null : new
    {
        Steps = result.MatchAndBoard.Select(step => new
        {
            Lines = step.Matched.MatchingErased.Select(line => line.Select(entry => Cell(entry.Piece))),
            Chains = step.Matched.SpecialErased.Select(special => new object[] { special.Level, Cell(special.Trigger), special.Pieces.Select(Cell) }),
            Attacks = step.CombatResult.Select(attack => attack.Results.Select(Hit).Prepend(Cell(attack.Piece))),
        }),
        HeroSkill = result.HeroSkillResult is { } skill ? Skill(skill) : null,
        Item = result.ItemResult is { } item ? Item(item) : null,
        EnemyMana = result.EnemyMpRecover,
        EnemyBuffs = result.EnemiesBuffResult.Select(Buff),
        HeroBuffs = result.HeroesBuffResult.Select(Buff),
        EnemySkills = result.EnemiesSkillResults.Select(Skill),
        EnemyAttacks = result.EnemyAttackResults.Select(Attack),
        WaveSet = result.IsWaveSet,
    };

    /// <summary>
    /// Column 3, row 4 gives 34. Returned as object so that it can stand in one list with the
    /// arrays of Hit.
    /// </summary>
    static object Cell(BattlePiece piece) => piece.PosX * 10 + piece.PosY;

    /// <summary>
    /// An array of object lets numbers and booleans mix, since each element is serialized by its
    /// runtime type.
    /// </summary>
    static object Hit(BattleCombatPieceResult hit) => new object[]
    {
        hit.HitEnemy, hit.Damage, hit.Reaction, hit.IsHit, hit.IsCritical, hit.IsNoHero, hit.StrongWeak,
        hit.EnemyManaRecover, hit.HeroManaRecover, hit.CounterDamage,
    };

    static object Buff(BattleBuffResult buff) => new[] { buff.BuffId, buff.BuffChara.Index, buff.HpChange };

    static object Attack(BattleEnemyAttackResult attack) => new object[]
    {
        attack.Attacker.Index, attack.Defender.Index, attack.Damage, attack.CounterDamage,
        attack.StrongWeak, attack.IsHit, attack.IsCritical, attack.Reaction,
    };

    static object Skill(BattleSkillResult skill) => new object[]
    {
        skill.SkillUser.Index, skill.IsGetReflect, skill.IsGetCounter, skill.CounterDamage,
        skill.HeroResults.Select(Change), skill.EnemyResults.Select(Change),
    };

    /// <summary>
    /// Without a positive attack bonus the third value is always minus Magnificiant, whatever the
    /// result holds.
    /// </summary>
    static object Item(BattleItemResult item) => new object[]
    {
        item.Info.Index, item.TargetIndex, item.PieceAtkUp > 0 ? item.PieceAtkUp : -Magnificiant, item.IsShuffle, item.EnemyTurnDelay,
        item.HeroResults.Select(Change), item.EnemyResults.Select(Change),
    };

    /// <summary>
    /// Null entries are kept, so the others do not move up.
    /// </summary>
    static object? Change(BattleSkillCharaResult? change) => change == null ? null : new object[]
    {
        change.Reaction, change.HpChange, change.MpChange, change.BuffMasterIds, change.IsTarget, change.IsHit, change.IsCritical, change.StrongWeak,
    };
}
