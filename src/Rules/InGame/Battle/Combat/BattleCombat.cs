using System.Diagnostics.CodeAnalysis;
using Game.Master;
using Game.Master.Core;
using Msg;
using static Game.InGame.Battle.BattleUtility;

namespace Game.InGame.Battle;

/// <summary>The fight above the board: both sides, the waves still to come, skills and items. An empty place is null.</summary>
public sealed partial class BattleCombat
{
    const int ArenaFormation = 101;

    readonly SystemConstAttribute rules;
    readonly BattleRandom random;
    readonly BattleHero?[] heroes = new BattleHero?[MaxHero];
    readonly Queue<BattleChara?[]> waves = [];
    readonly Dictionary<int, BattleSkillInfo> skills = [];
    readonly BattleItemInfo?[] items = new BattleItemInfo?[MaxItem];
    BattleChara?[] enemies = new BattleChara?[MaxEnemy];

    internal BattleCombat(CoreTables tables, BattleStart start, BattleRandom random)
    {
        this.random = random;
        rules = tables.SystemConst.Attribute;
        Type = start.Type;
        for (int i = 0; i < MaxHero; i++)
            if (start.Heroes.ElementAtOrDefault(i) is { } data) heroes[i] = new BattleHero(i, tables, data);
        LoadAddSkillInfo(heroes, tables, tables.CharacterSkillMain.Records);

        var formations = new BattleFormation(rules.BattleFormation);
        if (Type == CombatType.PvP)
        {
            CreateCombatPvp(tables, formations, start.Opponents);
            return;
        }
        Quest = new QuestMaster(tables).GetQuestRecord((QuestType)start.Type, start.QuestId)
            ?? throw new InvalidDataException($"There is no {start.Type} {start.QuestId}.");
        foreach (var wave in Quest.Waves()) waves.Enqueue(CreateWave(tables, formations, wave));
        for (int i = 0; i < MaxItem; i++)
            if (start.Items.ElementAtOrDefault(i) is { MasterId: > 0, Count: > 0 } data) items[i] = new BattleItemInfo(i, tables, data);
        NextWave();
    }

    public CombatType Type { get; }
    /// <summary>Null in the arena.</summary>
    public IQuestRecord? Quest { get; }
    public IReadOnlyList<BattleHero?> Heroes => heroes;
    /// <summary>The current wave.</summary>
    public IReadOnlyList<BattleChara?> Enemies => enemies;
    /// <summary>The number of waves still to come.</summary>
    public int EnemyWaves => waves.Count;
    public IReadOnlyDictionary<int, BattleSkillInfo> SkillInfos => skills;
    public IReadOnlyList<BattleItemInfo?> ItemInfos => items;
    /// <summary>The enemy that the player chose for skills and items; -1 for none.</summary>
    public int TargetIndex { get; private set; } = -1;
    /// <summary>What an item adds to the attack of pieces, and for how many turns.</summary>
    public int PieceAtkUp { get; internal set; }
    public int PieceAtkUpTurn { get; internal set; }

    public bool IsAllHeroKilled => !heroes.Any(IsAlive);
    public bool IsAllEnemyKilled => !enemies.Any(IsAlive);

    internal static bool IsAlive([NotNullWhen(true)] BattleChara? chara) => chara is { IsKilled: false };

    void CreateCombatPvp(CoreTables tables, BattleFormation formations, BattleRuntimeCharaData?[] team)
    {
        for (int i = 0; i < MaxEnemy; i++)
            if (team.ElementAtOrDefault(i) is { } data)
                enemies[i] = new BattleEnemyPvp(i, tables, data, formations.GetSlotInfo(ArenaFormation, i), random);
        LoadAddSkillInfo(enemies, tables, tables.CharacterSkillMain.Records);
    }

    BattleChara?[] CreateWave(CoreTables tables, BattleFormation formations, IWaveSettingRecord wave)
    {
        var places = new BattleChara?[MaxEnemy];
        for (int i = 0; i < MaxEnemy; i++)
            if (wave.GetMonsterSetting(i) is { } monster)
                places[i] = new BattleEnemyQuest(i, monster, formations.GetSlotInfo(wave.Formation, i));
        LoadAddSkillInfo(places, tables, tables.EnemySkillMain.Records);
        return places;
    }

    /// <summary>Loads the skills of a side. A skill is identified by its number alone, so the first fighter who has it decides its record.</summary>
    void LoadAddSkillInfo<T>(IEnumerable<BattleChara?> side, CoreTables tables, IReadOnlyDictionary<int, T> records) where T : ISkillMainRecord
    {
        foreach (var chara in side)
            if (chara is { SkillId: > 0 }) skills.TryAdd(chara.SkillId, new BattleSkillInfo(records[chara.SkillId], tables));
    }

    /// <summary>Null if the fighter has no skill with an effect.</summary>
    internal BattleSkillInfo? GetSkill(BattleChara chara) => skills.GetValueOrDefault(chara.SkillId) is { SubSkills.Count: > 0 } skill ? skill : null;

    public bool CanUseSkill(BattleChara chara) => chara is { IsKilled: false, IsMpMax: true, IsSpeechless: false } && GetSkill(chara) != null;

    internal bool SelectEnemyTarget(int index)
    {
        if (!IsAlive(enemies.ElementAtOrDefault(index))) return false;
        TargetIndex = index;
        return true;
    }

    internal void ContinueRefillHp()
    {
        foreach (var hero in heroes) hero?.RefillHp();
    }

    /// <summary>Records whether the wave is beaten, and whether the battle is won or lost.</summary>
    internal void CheckGameSet(BattleResult result)
    {
        if (IsAllEnemyKilled)
        {
            result.IsWaveSet = true;
            if (!NextWave()) result.GameSet = GameSets.Won;
        }
        else if (IsAllHeroKilled) result.GameSet = GameSets.Lost;
    }

    bool NextWave()
    {
        if (!waves.TryDequeue(out var next)) return false;
        enemies = next;
        return true;
    }
}
