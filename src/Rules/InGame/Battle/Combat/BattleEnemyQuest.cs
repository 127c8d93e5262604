/*
 * Turns one monster record into a fighter for a quest wave. The constructor copies the record's
 * numbers unscaled, where a hero's are calculated from level, rank and equipment.
 */
using Game.Master;
using static Game.InGame.Battle.BattleUtility;

namespace Game.InGame.Battle;

/// <summary>A monster of a quest.</summary>
public sealed class BattleEnemyQuest : BattleChara
{
    public IMonsterSettingRecord Master { get; }
    public bool IsBoss => Master.Boss == 1;

    public BattleEnemyQuest(int index, IMonsterSettingRecord master, Formation.Slot slot) : base(index)
    {
        Master = master;
        Slot = slot;
        Color = (PieceColor)master.Attribute;
        Level = master.Level;
        SkillId = master.SkillId;
        CalcMaxHp = master.Hp;
        BaseAtk = master.Attack;
        BaseDef = master.Defense;
        BaseHit = master.Hit;
        BaseDgr = master.Dodge;
        BaseCri = master.Critical;
        // The integer quotient plus 1 makes Master.Mana steps always reach Magnificiant despite
        // rounding down. Zero mana gives speed 0, which also avoids dividing by zero.
        CalcMpSpeed = master.Mana > 0 ? Magnificiant / master.Mana + 1 : 0;
        CurrTurn = MaxTurn = master.AttackCount;
        RefillHp();
    }
}
