/*
 * Computes the average health, attack and defence of the starting heroes, and their total power,
 * at a given level, rank and gear. The constructor builds a small set of master tables in memory,
 * so that the game's own CharacterUtility can calculate with the heroes and constants being made.
 * The other methods only read these tables, and all status values come through GetStatus. Gear is
 * a fraction added on top of the result.
 */
using Game.Character;
using Game.InGame.Battle;
using Game.Master;
using Game.Master.Core;
using Msg;
using static Game.Balance.BattleKnobs;

namespace Game.Balance;

/// <summary>Calculates the numbers of the starting team at any strength, by the game's own rules. The monsters are adjusted to them.</summary>
sealed class StartingTeam
{
    /// <summary>The rules calculate with integers. Multiplying the numbers reduces the rounding errors.</summary>
    const int Precision = 1000;

    readonly CoreTables tables;

    public StartingTeam(IEnumerable<CharacterTableLine> heroes)
    {
        var characters = new MasterTable(CharacterTableLine.TableName);
        foreach (var column in CharacterTableLine.Columns) characters.AddColumn(column.Name, column.Kind);
        foreach (var hero in heroes) characters.AddRecord(hero.Cells);
        var constants = new MasterTable(Battle.TableName);
        foreach (var (name, value) in Battle.Values) constants.AddAttr(name, value);

        var data = new MasterData();
        data.AddTable(characters);
        data.AddTable(constants);
        // All other tables exist but are empty, so the results rest on the hero lines and battle
        // constants alone.
        foreach (string name in MasterTableNames.All.Except([characters.Name, constants.Name])) data.AddTable(new(name));
        tables = new(data);
    }

    public double GetHp(Strength strength) => GetAverage(strength, status => status.Hp);
    public double GetAttack(Strength strength) => GetAverage(strength, status => status.Atk);
    public double GetDefence(Strength strength) => GetAverage(strength, status => status.Def);

    /// <summary>The damage that a defence subtracts from every hit.</summary>
    public static double GetAbsorbed(double defence) => defence * Battle.BattleDamageFormulaParam1 / BattleUtility.Magnificiant;
    /// <summary>
    /// With an attack of 500 and 100 absorbed, 400 remain to be scaled. The result is negative if
    /// the defence absorbs more than the attack.
    /// </summary>
    public static double GetPieceDamage(double attack, double defence) =>
        (attack - GetAbsorbed(defence)) * Battle.BattleDamageFormulaParam3 / BattleUtility.Magnificiant;

    /// <summary>The team's power, rounded to tens.</summary>
    public int GetPower(Strength strength)
    {
        // The statuses are enlarged before they are cut to integers, and each hero's power is
        // divided by Precision again.
        double factor = Precision * (1 + strength.Gear);
        double power = Starters.Select(id => GetStatus(id, (int)Math.Round(strength.Level), strength.Rank))
            .Select(status => status with { Hp = (int)(status.Hp * factor), Atk = (int)(status.Atk * factor), Def = (int)(status.Def * factor) })
            .Sum(status => (double)CharacterUtility.GetPower(tables, status) / Precision);
        // A power of 1234 becomes 1230.
        return (int)Math.Round(power / 10) * 10;
    }

    /// <summary>Interpolates between two levels.</summary>
    double GetAverage(Strength strength, Func<CharaStatus, int> pick)
    {
        int level = (int)strength.Level;
        // Level 4.25 takes three quarters of level 4 and one quarter of level 5. The level above
        // is looked up even if the level is whole and its weight 0.
        double below = GetAverage(level), above = GetAverage(level + 1);
        return (below + (above - below) * (strength.Level - level)) * (1 + strength.Gear);

        double GetAverage(int level) => Starters.Average(id => pick(GetStatus(id, level, strength.Rank)));
    }

    CharaStatus GetStatus(int hero, int level, int rank) =>
        CharacterUtility.GetStatus(tables, new CharaData { MasterId = hero, Level = level, CharaRank = rank });
}
