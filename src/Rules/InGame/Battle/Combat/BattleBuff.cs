using Game.Master.Core;

namespace Game.InGame.Battle;

public enum BuffType
{
    AtkChange, DefChange, CriChange, HitChange, DdgChange,
    /// <summary>Damage and healing over time.</summary>
    DOT, HOT,
    HealChange,
    /// <summary>No blow does anything.</summary>
    Invincible,
    /// <summary>The holder strikes his own side at every turn's end.</summary>
    Chaos,
    /// <summary>Cannot act; Sleep ends with the first blow.</summary>
    Sleep, Stun,
    /// <summary>Draws blows that are meant for one.</summary>
    Taunt,
    /// <summary>Cannot use his skill.</summary>
    Silent,
    /// <summary>Strikes back.</summary>
    Counter,
    /// <summary>The blow hits whoever dealt it.</summary>
    Reflect,
    /// <summary>The whole side shares the damage.</summary>
    HpLink,
    /// <summary>Take all good, or all bad effects away at once; they never last.</summary>
    Purge, Cleanse,
    MpHealChange,
}

/// <summary>An effect that lasts some turns on a fighter.</summary>
public sealed class BattleBuff(BuffLibraryRecord master)
{
    public BuffLibraryRecord Master => master;
    public int BuffId => master.SkillId;
    public BuffType Type => (BuffType)master.BuffType;
    /// <summary>It does its holder good.</summary>
    public bool IsBuff => master.BuffJudge == 1;
    /// <summary>It does something at every turn's end.</summary>
    public bool IsExecuteEachTurn => master.EachTurn == 1;
    public int ChangePercent => master.ChangePercentage;
    public int ChangeValue => master.ChangeValue;

    public int CurrTurn { get; private set; } = master.Turn;
    public bool IsFinished => CurrTurn <= 0;

    public void TurnCountDown() => CurrTurn = Math.Max(CurrTurn - 1, 0);
    public void ResetTurn() => CurrTurn = master.Turn;
}

/// <summary>What an effect did to a fighter's hit points at a turn's end.</summary>
public sealed record BattleBuffResult(int BuffId, BattleChara BuffChara, int HpChange);
