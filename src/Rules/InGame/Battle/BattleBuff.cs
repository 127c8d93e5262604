using Game.Master.Core;

namespace Game.InGame.Battle;

public enum BuffType
{
    AtkChange, DefChange, CriChange, HitChange, DdgChange,
    /// Damage and healing over time.
    DOT, HOT,
    HealChange,
    /// No blow does anything.
    Invincible,
    /// The holder strikes his own side at every turn's end.
    Chaos,
    /// Cannot act; Sleep ends with the first blow.
    Sleep, Stun,
    /// Draws blows that are meant for one.
    Taunt,
    /// Cannot use his skill.
    Silent,
    /// Strikes back.
    Counter,
    /// The blow hits whoever dealt it.
    Reflect,
    /// The whole side shares the damage.
    HpLink,
    /// Take all good, or all bad effects away at once; they never last.
    Purge, Cleanse,
    MpHealChange,
}

/// An effect that lasts some turns on a fighter.
public sealed class BattleBuff(BuffLibraryRecord master)
{
    public BuffLibraryRecord Master => master;
    public int BuffId => master.SkillId;
    public BuffType Type => (BuffType)master.BuffType;
    /// It does its holder good.
    public bool IsBuff => master.BuffJudge == 1;
    /// It does something at every turn's end.
    public bool IsExecuteEachTurn => master.EachTurn == 1;
    public int ChangePercent => master.ChangePercentage;
    public int ChangeValue => master.ChangeValue;

    public int CurrTurn { get; private set; } = master.Turn;
    public bool IsFinished => CurrTurn <= 0;

    public void TurnCountDown() => CurrTurn = Math.Max(CurrTurn - 1, 0);
    public void ResetTurn() => CurrTurn = master.Turn;
}

/// What an effect did to a fighter's hit points at a turn's end.
public sealed record BattleBuffResult(int BuffId, BattleChara BuffChara, int HpChange);
