/*
 * Builds heroes for both sides of a battle from the master tables and the data of the player who
 * owns them. The base constructor sets everything that both sides share, with the growing numbers
 * taken from CharaCalculator. BattleHero adds nothing to that, while BattleEnemyPvp then adds its
 * place, its turn counter and its first mana.
 */
using Game.Master.Core;
using static Game.InGame.Battle.BattleUtility;

namespace Game.InGame.Battle;

/// <summary>A hero, on either side.</summary>
public abstract class BattleUnit : BattleChara
{
    public CharacterTableRecord Master { get; }
    public EquipmentTableRecord? Equipment { get; }
    public BattleRuntimeCharaData CharaData { get; }

    protected BattleUnit(int index, CoreTables tables, BattleRuntimeCharaData data) : base(index)
    {
        CharaData = data;
        Master = tables.CharacterTable[data.MasterId];
        // Null stands for no equipment, and CharaCalculator then leaves the numbers as they are.
        Equipment = tables.EquipmentTable.Find(data.EquipId);
        Color = (PieceColor)Master.Attribute;
        Level = data.Level;
        Rarity = data.Rarity;
        // A rarity outside the table's range falls back to the skill of rarity 1, so 0 gives that
        // skill too, while Rarity itself keeps the value 0.
        SkillId = Master.ActiveSkillId(data.Rarity >= 1 && data.Rarity <= tables.CharaRarity.Highest ? data.Rarity : 1);
        CalcMaxHp = CharaCalculator.CalcCharaHp(Master, data.Rank, data.Level, Equipment, data.EquipLevel);
        BaseAtk = CharaCalculator.CalcCharaAtk(Master, data.Rank, data.Level, Equipment, data.EquipLevel);
        BaseDef = CharaCalculator.CalcCharaDef(Master, data.Rank, data.Level, Equipment, data.EquipLevel);
        BaseCri = CharaCalculator.CalcCharaCri(Master, Equipment, data.EquipLevel);
        BaseDgr = CharaCalculator.CalcCharaDgr(Master, Equipment, data.EquipLevel);
        // Unlike the numbers above, this comes straight from the table; level, rank and equipment
        // do not change it.
        BaseHit = Master.Hit;
        CalcMpSpeed = Divide(Magnificiant, Master.Mana) + 1;
        RefillHp();
    }
}

/// <summary>A hero of the player's team.</summary>
public sealed class BattleHero(int index, CoreTables tables, BattleRuntimeCharaData data) : BattleUnit(index, tables, data);

/// <summary>A hero of the opposing team in the arena, who first acts in a random turn.</summary>
public sealed class BattleEnemyPvp : BattleUnit
{
    internal BattleEnemyPvp(int index, CoreTables tables, BattleRuntimeCharaData data, Formation.Slot slot, BattleRandom random)
        : base(index, tables, data)
    {
        Slot = slot;
        MaxTurn = tables.SystemConst.Attribute.PvpAp;
        // MaxTurn must be set first, as it limits the roll.
        CurrTurn = random.RandRange(1, MaxTurn);
        CalcCurrMp = 1;
    }
}
