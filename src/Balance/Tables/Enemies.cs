using static Game.Balance.BattleKnobs;

namespace Game.Balance;

/// <summary>The columns that the monsters of all kinds of quests share.</summary>
interface IMonsterLine
{
    int Id { set; }
    int MonsterId { set; }
    int Level { set; }
    int Attribute { set; }
    int Boss { set; }
    int AttackCount { set; }
    int SkillId { set; }
    int Mana { set; }
    int Hp { set; }
    int Attack { set; }
    int Defense { set; }
    int Critical { set; }
    int Hit { set; }
    int Dodge { set; }
}

partial class NormalAreaMonsterSettingLine : IMonsterLine;
partial class DailyDungeonMonsterSettingLine : IMonsterLine;
partial class EventDungeonMonsterSettingLine : IMonsterLine;

/// <summary>The difficulty for which a quest's monsters are calculated.</summary>
/// <param name="Moves">The moves that the expected team needs to win.</param>
/// <param name="Danger">The share of the team's hit points that the monsters would take if none were beaten early.</param>
/// <param name="BossWeight">The factor for a boss's hit points.</param>
readonly record struct Challenge(Strength Team, double Moves, double Danger, double BossWeight);

/// <summary>The monsters of a quest with their numbers, wave by wave; a boss comes first in its wave.</summary>
sealed class Enemies
{
    public const char BossMark = '!', ShieldMark = '+';

    readonly record struct Enemy(int Id, Monster Monster, bool IsBoss, bool HasShield, int Wave)
    {
        public Species Species => Monster.Species;
        /// <summary>How hard it hits, compared with the average.</summary>
        public double Force => Species.Attack * (IsBoss ? BossForce : 1);
    }

    readonly int quest;
    readonly StartingTeam team;
    readonly Challenge challenge;
    readonly Enemy[][] waves;
    readonly double defence, allWeight, allHp, blow, hardestBlow;

    /// <param name="text">As in <see cref="Stage.Waves"/>.</param>
    public Enemies(int quest, StartingTeam team, Challenge challenge, string text)
    {
        this.quest = quest;
        this.team = team;
        this.challenge = challenge;
        waves = [.. text.Split('/').Select(ReadWave)];
        double hp = team.GetHp(challenge.Team), attack = team.GetAttack(challenge.Team);
        defence = Guard * attack;
        allWeight = waves.SelectMany(wave => wave).Sum(GetWeight);
        allHp = challenge.Moves * DamageOfMove * StartingTeam.GetPieceDamage(attack, defence);
        blow = Math.Min(challenge.Danger * Starters.Length * hp / waves.Sum(CountBlows), 0.42 * hp);
        hardestBlow = 0.5 * hp;
    }

    public int WaveCount => waves.Length;

    public IEnumerable<T> Describe<T>() where T : IMonsterLine, new() =>
        waves.SelectMany(wave => wave.Zip(GetIds(wave), (enemy, id) => new T
        {
            Id = id,
            MonsterId = enemy.Id,
            Level = Math.Max(1, (int)Math.Round(challenge.Team.Level)),
            Attribute = (int)enemy.Monster.Color,
            Boss = enemy.IsBoss ? 1 : 0,
            AttackCount = enemy.Species.Turns,
            SkillId = enemy.HasShield ? ShieldSkill : enemy.Monster.Skill,
            Mana = enemy.HasShield ? ShieldGauge : enemy.Monster.Gauge,
            Hp = (int)Math.Round(allHp * GetWeight(enemy) / allWeight / 5) * 5,
            Attack = (int)Math.Round(Math.Min(blow * enemy.Force, hardestBlow) + StartingTeam.GetAbsorbed(team.GetDefence(challenge.Team))),
            Defense = (int)Math.Round(defence * enemy.Species.Defence),
            Critical = enemy.Species.Critical,
            Hit = 10000,
            Dodge = enemy.Species.Dodge,
        }));

    /// <summary>The number of each wave, from 1, with its formation and its monsters' ids.</summary>
    public IEnumerable<(int Number, int Formation, int[] Ids)> Waves => waves.Select((wave, i) => (i + 1, GetFormation(wave), GetIds(wave)));

    Enemy[] ReadWave(string text, int wave)
    {
        string[] names = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (names.Length == 0 || names.Length > FormationOfCount.Length)
            throw new InvalidDataException($"Quest {quest}: wave {wave + 1} has {names.Length} monsters, but can only have 1 to {FormationOfCount.Length}.");
        return [.. names.Select(name => ReadEnemy(name, wave)).OrderByDescending(enemy => enemy.IsBoss)];
    }

    Enemy ReadEnemy(string name, int wave)
    {
        _ = int.TryParse(name.TrimEnd(BossMark, ShieldMark), out int id); // 0, which no monster has, if it is no number
        var monster = Monsters.ElementAtOrDefault(id - 1) ?? throw new InvalidDataException($"Quest {quest}: there is no monster {name}.");
        return new(id, monster, name.EndsWith(BossMark), name.EndsWith(ShieldMark), wave);
    }

    /// <summary>An id consists of the quest's id, the number of the wave and the place in it, both from 1.</summary>
    int[] GetIds(Enemy[] wave) => [.. wave.Select((enemy, place) => quest * 100 + (enemy.Wave + 1) * 10 + place + 1)];

    static int GetFormation(Enemy[] wave) => wave is [{ IsBoss: true }, _, ..] ? BossFormation : FormationOfCount[wave.Length - 1];

    /// <summary>Its share of all hit points. Each wave is tougher than the one before.</summary>
    double GetWeight(Enemy enemy) => enemy.Species.Hp * (1 + 0.15 * enemy.Wave) * (enemy.IsBoss ? challenge.BossWeight : 1);

    /// <summary>The average blows that a wave deals until it is beaten.</summary>
    double CountBlows(Enemy[] wave)
    {
        double moves = challenge.Moves * wave.Sum(GetWeight) / allWeight;
        return wave.Sum(enemy =>
        {
            double share = enemy.IsBoss || wave.Length == 1 ? 0.9 : 0.65; // the share of the wave's moves until it is beaten
            return Math.Max(moves * share - 0.5, 0.5) / enemy.Species.Turns * enemy.Force;
        });
    }
}
