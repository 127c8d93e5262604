using static Game.InGame.Battle.BattleUtility;

namespace Game.InGame.Battle;

/// <summary>A fighter: a hero, a monster of a quest, or a hero of the arena's other team. Mana and rates are per ten thousand.</summary>
public abstract class BattleChara(int index)
{
    readonly List<BattleBuff> buffs = [];

    /// <summary>The fighter's place on its side, from 0.</summary>
    public int Index => index;
    public bool IsHero => this is BattleHero;
    public PieceColor Color { get; protected init; }
    public int Level { get; protected init; }
    public int Rarity { get; protected init; }
    /// <summary>0 for none.</summary>
    public int SkillId { get; protected init; }
    /// <summary>Where an enemy stands; null for heroes.</summary>
    public Formation.Slot? Slot { get; protected init; }

    public int CalcMaxHp { get; protected init; }
    /// <summary>Without buffs.</summary>
    public int BaseAtk { get; protected init; }
    public int BaseDef { get; protected init; }
    public int BaseHit { get; protected init; }
    public int BaseDgr { get; protected init; }
    public int BaseCri { get; protected init; }

    public int CalcCurrAtk => GetChangeOfBuff(BuffType.AtkChange, BaseAtk);
    public int CalcCurrDef => GetChangeOfBuff(BuffType.DefChange, BaseDef);
    public int CalcCurrHit => GetChangeOfBuff(BuffType.HitChange, BaseHit);
    public int CalcCurrDgr => GetChangeOfBuff(BuffType.DdgChange, BaseDgr);
    public int CalcCurrCri => GetChangeOfBuff(BuffType.CriChange, BaseCri);
    /// <summary>How fast the mana grows; 0 if it never does.</summary>
    public int CalcMpSpeed { get; protected init; }

    /// <summary>Can be below 0 for a beaten fighter.</summary>
    public int CalcCurrHp { get; private protected set; }
    public int CalcCurrMp { get; private protected set; }
    /// <summary>Turns until an enemy acts, and the number from which it counts down again.</summary>
    public int CurrTurn { get; private protected set; }
    public int MaxTurn { get; protected init; }
    /// <summary>The oldest first, never two of one kind.</summary>
    public IReadOnlyList<BattleBuff> Buffs => buffs;

    public bool IsKilled => CalcCurrHp <= 0;
    public bool IsMpMax => CalcCurrMp >= Magnificiant;

    public void AddHp(int change) => SetHp(CalcCurrHp + change);
    public void RefillHp() => SetHp(CalcMaxHp);

    void SetHp(int hp)
    {
        CalcCurrHp = Math.Min(hp, CalcMaxHp);
        if (IsKilled) buffs.Clear();
    }

    /// <summary>Returns the actual change of the mana.</summary>
    public int AddMp(int change)
    {
        int before = CalcCurrMp;
        CalcCurrMp = Math.Clamp(before + GetChangeOfBuff(BuffType.MpHealChange, change), 0, Magnificiant);
        return CalcCurrMp - before;
    }

    public void ClearMp() => CalcCurrMp = 0;

    public void AddTurn(int turns) => CurrTurn += turns;

    /// <summary>Counts down and returns whether the fighter acts now. With a full mana gauge, it does not wait for its turn.</summary>
    public bool TurnCountDown(bool bySkill)
    {
        if (IsKilled) return false;
        if (!bySkill && --CurrTurn != 0) return false;
        CurrTurn = MaxTurn;
        return true;
    }

    /// <summary>Returns in how many turns an effect will still matter, as seen in the player's turn.</summary>
    public int GetTurnsLeft(BattleBuff buff) => buff.CurrTurn - (buff.Type.CountsInEnemyTurn(IsHero) ? 1 : 0);

    public BattleBuff? Find(BuffType type)
    {
        foreach (var buff in buffs)
            if (buff.Type == type) return buff;
        return null;
    }

    public bool Has(BuffType type) => Find(type) != null;

    /// <summary>Whether the fighter cannot act at all.</summary>
    public bool IsHelpless => Has(BuffType.Sleep) || Has(BuffType.Stun);
    /// <summary>Whether the fighter cannot use its skill.</summary>
    public bool IsSpeechless => buffs.Exists(static buff => buff.Type.PreventsSkills);

    /// <summary>Returns a value as changed by the fighter's effect of a type.</summary>
    public int GetChangeOfBuff(BuffType type, int value) =>
        Find(type) is { } buff ? value + GetPercent(value, buff.ChangePercent) + buff.ChangeValue : value;

    /// <summary>
    /// Adds an effect. If the fighter already has the same one, it only gets its full duration again; another one of the same type is replaced.
    /// </summary>
    public void AddBuff(BattleBuff buff)
    {
        if (buffs.Find(b => b.BuffId == buff.BuffId) is { } same)
        {
            same.ResetTurn();
            return;
        }
        if (Find(buff.Type) is { } older) buffs.Remove(older);
        buffs.Add(buff);
    }

    /// <summary>Removes all good effects, or all bad ones.</summary>
    public void RemoveBuff(bool isBuff) => buffs.RemoveAll(buff => buff.IsBuff == isBuff);
    public void ClearFinishedBuff() => buffs.RemoveAll(buff => buff.IsFinished);
    public void WakeUp() => buffs.RemoveAll(buff => buff.Type == BuffType.Sleep);
}
