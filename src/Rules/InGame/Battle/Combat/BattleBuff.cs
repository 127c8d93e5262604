using Game.Master.Core;

namespace Game.InGame.Battle;

public enum BuffType
{
    AtkChange, DefChange, CriChange, HitChange, DdgChange,
    /// <summary>Damage and healing over time.</summary>
    DOT, HOT,
    HealChange,
    /// <summary>Attacks have no effect.</summary>
    Invincible,
    /// <summary>The holder attacks its own side at the end of every turn.</summary>
    Chaos,
    /// <summary>Cannot act; Sleep ends with the first damage.</summary>
    Sleep, Stun,
    /// <summary>Draws the attacks that have a single target.</summary>
    Taunt,
    /// <summary>Cannot use its skill.</summary>
    Silent,
    /// <summary>Counterattacks when it is attacked.</summary>
    Counter,
    /// <summary>The damage goes back to the attacker.</summary>
    Reflect,
    /// <summary>The whole side shares the damage.</summary>
    HpLink,
    /// <summary>Remove all good or all bad effects at once; they never last.</summary>
    Purge, Cleanse,
    MpHealChange,
}

public static class BuffTypeExtension
{
    extension(BuffType type)
    {
        public bool PreventsSkills => type is BuffType.Sleep or BuffType.Stun or BuffType.Silent;

        /// <summary>
        /// Whether an effect matters only while the enemies act. It then lasts one turn less than its number, since all effects are shortened just before that.
        /// </summary>
        public bool CountsInEnemyTurn(bool onHero) => onHero
            ? type is BuffType.DefChange or BuffType.DdgChange or BuffType.Invincible or BuffType.Taunt or BuffType.Counter or BuffType.Reflect
                or BuffType.HpLink
            : type is BuffType.AtkChange or BuffType.HitChange or BuffType.CriChange or BuffType.Stun or BuffType.Sleep or BuffType.Silent;
    }
}

/// <summary>An effect that lasts some turns on a fighter.</summary>
public sealed class BattleBuff(BuffLibraryRecord master)
{
    public BuffLibraryRecord Master => master;
    public int BuffId => master.SkillId;
    public BuffType Type => (BuffType)master.BuffType;
    /// <summary>Whether the effect helps its holder.</summary>
    public bool IsBuff => master.BuffJudge == 1;
    /// <summary>Whether the effect acts at the end of every turn.</summary>
    public bool IsExecuteEachTurn => master.EachTurn == 1;
    public int ChangePercent => master.ChangePercentage;
    public int ChangeValue => master.ChangeValue;

    public int CurrTurn { get; private set; } = master.Turn;
    public bool IsFinished => CurrTurn <= 0;

    public void TurnCountDown() => CurrTurn = Math.Max(CurrTurn - 1, 0);
    public void ResetTurn() => CurrTurn = master.Turn;
}

/// <summary>How an effect changed a fighter's hit points at the end of a turn.</summary>
public sealed record BattleBuffResult(int BuffId, BattleChara BuffChara, int HpChange);
