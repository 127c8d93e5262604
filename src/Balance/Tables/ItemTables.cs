/*
 * Builds the rows for battle items, materials, equipment with its forge recipes, and player
 * levels. The ids of stones and gear are computed from size or rarity and color, and for gear they
 * are also taken apart again, so the order of Equipment decides the rarity and color of each
 * piece. AddTo needs the SkillTables because the effect of a battle item is stored there as a part
 * of a skill, under the item's id. HeroTables uses the colors and stone ids from here for its
 * prices.
 */
using Game.InGame.Battle;
using Msg;
using static Game.Balance.BattleKnobs;

namespace Game.Balance;

/// <summary>Battle items, materials and equipment, and what a new player level brings.</summary>
static class ItemTables
{
    /// <summary>The number of columns for the forge's recipes. Those that no recipe uses repeat the last one.</summary>
    const int Rules = 20;

    /// <summary>Small, middle and large ones.</summary>
    public const int StoneSizes = 3;

    /// <summary>
    /// The id formulas below need these values to run from 1 to their count without gaps.
    /// </summary>
    public static IReadOnlyList<int> AllColors { get; } = [.. BattleUtility.Colors.ToArray().Select(color => (int)color)];
    static int Colors => AllColors.Count;

    /// <summary>
    /// Ids run through the colors of one size before the next size begins: with five colors, size 2
    /// and color 3 give (2 - 1) * 5 + 3 = 8.
    /// </summary>
    public static int GetStone(int size, int color) => (size - 1) * Colors + color;
    public static int GetGear(int rarity, int color) => (rarity - 1) * Colors + color;
    /// <summary>
    /// RarityOf and ColorOf undo GetGear. With five colors, gear 8 gives 7 / 5 + 1 = 2 and 7 % 5 +
    /// 1 = 3. Without taking off 1 first, gear 5 would fall into rarity 2.
    /// </summary>
    static int RarityOf(int gear) => (gear - 1) / Colors + 1;
    static int ColorOf(int gear) => (gear - 1) % Colors + 1;

    public static string GetIcon(BattleItem item) => $"Icons/Battle/{item.Icon}";

    public static void AddTo(MadeFiles files, SkillTables skills)
    {
        // Describe also adds to skills, and does so while this query is being run, so a second
        // pass over it would call AddPart again for the same items.
        files.Add(BattleItems.Select(item => Describe(item, skills)), nameof(BattleItems));
        // Stones take the ids from 1 to StoneSizes * Colors, which is 15 with five colors, so the
        // ids in Materials must lie outside that range.
        files.Add([.. from size in Enumerable.Range(1, StoneSizes) from color in AllColors select DescribeStone(size, color), .. Materials.Select(Describe)],
            nameof(Materials));
        AddEquipment(files);
        files.Add(DescribeLevels(), nameof(PlayerLevels), nameof(PlayerExp), nameof(PlayerGems), nameof(BattleItems));
        files.Add(Enum.GetValues<ObjType>().Select(type => new ObjDefineLine { Id = (int)type, Name = $"{type}" }), "ObjType in the protocol, not a list");
    }

    static ItemSettingLine Describe(BattleItem item, SkillTables skills)
    {
        // An item gets one part at most. Harm goes before healing and filling, and if an item both
        // heals and fills, the larger number is used and counts as mana.
        var function = new SkillDamageHealLine { SkillId = item.Id, TargetType = (int)item.For, HpOrMana = item.Filling > 0 ? 2 : 1 };
        if (item.Harm.Percent > 0)
            (function.DamagePercentage, function.DamageReference, function.DamageValue) = (item.Harm.Percent * 100, (int)ReferenceType.MyHp, item.Harm.Value);
        else (function.DamageOrHeal, function.HealTargetPercent) = (1, Math.Max(item.Healing, item.Filling) * 100);
        // Items that only shuffle, delay or give buffs have no part in skills, and their
        // ItemFunction stays 0. For the others it is the item's id, the same as the SkillId of the
        // part.
        bool works = item.Harm.Percent + item.Healing + item.Filling > 0;
        if (works) skills.AddPart(function);
        return new()
        {
            Id = item.Id,
            NameTextId = $"Item_{item.Id}_name",
            IconId = GetIcon(item),
            Type = item.Tab,
            Rarity = item.Rarity,
            MaxNum = item.Max,
            InfoTextId = $"Item_{item.Id}_info",
            GetInfoTextId = "Item_where",
            TargetType = (int)item.For,
            BuffN = [.. item.Gives.Select(given => SkillTables.GetBuffId(given.Effect, given.Strength))],
            ItemFunction = works ? item.Id : 0,
            Shuffle = item.IsShuffle ? 1 : 0,
            EnemyAp = item.Delay,
            PieceUpRate = item.PieceBonus.Rate,
            PieceUpTurn = item.PieceBonus.Turns,
            Se = item.Sound,
            VFXEndId = SkillTables.GetVfx(item.Vfx, item.VfxColor),
        };
    }

    static ItemMaterialLine DescribeStone(int size, int color) => new()
    {
        Id = GetStone(size, color),
        NameId = $"Material_{GetStone(size, color)}_name",
        Rarity = size + 1,
        MaterialType = (int)MaterialType.AscensionMaterial,
        IconId = $"Icons/Material/stone_{size}_{color}",
        InfoTextId = $"Material_stone_info_{size}",
        GetInfoTextId = "Material_stone_where",
    };

    static ItemMaterialLine Describe(Material material) => new()
    {
        Id = material.Id,
        NameId = $"Material_{material.Id}_name",
        Rarity = material.Rarity,
        MaterialType = (int)material.Type,
        IconId = $"Icons/Material/{material.Icon}",
        InfoTextId = $"Material_{material.Id}_info",
        GetInfoTextId = $"Material_{material.Id}_where",
        StartDropInfo = material.Stage,
    };

    static void AddEquipment(MadeFiles files)
    {
        files.Add(Equipment.Select((gear, i) => Describe(gear, i + 1)), nameof(Equipment), nameof(GearRarities));
        files.Add(GearRarities.Select((rarity, i) => new EquipmentExpSettingLine { Id = i + 1, EExp = rarity.Exp, MaxLevel = rarity.LevelCap }),
            nameof(GearRarities));
        files.Add(
            from rarity in Enumerable.Range(1, GearRarities.Length)
            let cap = GearRarities[rarity - 1].LevelCap
            from level in Enumerable.Range(1, cap)
            select new EquipmentLevelUpSettingLine
            {
                // Level 15 of rarity 2 gets id 2015, so level caps must stay below 1000. The last
                // level asks for 0 experience, as no level follows it.
                Id = rarity * 1000 + level,
                RequiredExp = level < cap ? GearExp(rarity, level) : 0,
                Rice = GearRice(rarity, level),
                Iron = GearIron(rarity, level),
            },
            nameof(GearRarities), nameof(GearExp), nameof(GearRice), nameof(GearIron));

        // The rules are indexed by rarity below, so a recipe with too few chances would fail there
        // without saying which one it is.
        foreach (var (index, chances) in ForgeRarities.Index())
            if (chances.Length != GearRarities.Length)
                throw new InvalidDataException($"ForgeRarities: recipe {index + 1} has {chances.Length} chances for {GearRarities.Length} rarities.");
        // With three recipes, columns 4 to 20 repeat the third. A recipe after the twentieth would
        // not be written, and an empty ForgeRarities throws here.
        int[][] rules = [.. Enumerable.Range(0, Rules).Select(rule => ForgeRarities[Math.Min(rule, ForgeRarities.Length - 1)])];
        // A piece is part of a recipe if its rarity has a chance above 0 there: with chances of
        // 70, 30 and 0, gear of rarity 3 gets 0 in that column.
        files.Add(Enumerable.Range(1, Equipment.Length)
            .Select(gear => new EquipmentListLine { Id = gear, ChooseRuleN = [.. rules.Select(rule => rule[RarityOf(gear) - 1] > 0 ? 1 : 0)] }),
            nameof(Equipment), nameof(ForgeRarities));
        files.Add(rules.Select((rule, i) => new EquipmentSettingLine { Id = i + 1, RareN = rule }), nameof(ForgeRarities));
    }

    /// <summary>
    /// The id is the place in Equipment, so inserting a piece shifts the rarity and color of those
    /// after it. With five colors and four rarities, piece 21 would need a fifth rarity and throws.
    /// </summary>
    static EquipmentTableLine Describe(Gear gear, int id)
    {
        var rarity = GearRarities.ElementAtOrDefault(RarityOf(id) - 1)
            ?? throw new InvalidDataException($"Gear {id} ({gear.Icon}): there is no rarity {RarityOf(id)}. Each has {Colors} pieces.");
        return new()
        {
            Id = id,
            No = id,
            NameId = $"Gear_{id}_name",
            DescId = $"Gear_{id}_info",
            GetInfoTextId = $"Gear_where_{RarityOf(id)}",
            Rarity = RarityOf(id),
            Attribute = ColorOf(id),
            IconId = $"Icons/Equip/{gear.Icon}_{ColorOf(id)}",
            Hp = First(gear.Hp),
            Atk = First(gear.Attack),
            Def = First(gear.Defence),
            Cri = First(gear.Critical),
            Dgr = First(gear.Dodge),
            GrowHp = Grow(gear.Hp),
            GrowAtk = Grow(gear.Attack),
            GrowDef = Grow(gear.Defence),
            GrowCri = Grow(gear.Critical),
            GrowDgr = Grow(gear.Dodge),
        };

        // The gear's numbers are shares of what its rarity offers. A share of 0 stays 0, here and
        // in the growth, unlike the growth of heroes, which is at least 1.
        int First(double share) => (int)Math.Round(rarity.First * share);
        int Grow(double share) => (int)Math.Round(rarity.Growth * share);
    }

    static IEnumerable<UserLevelLine> DescribeLevels()
    {
        // The experience of all levels before the current one. It is raised after the line is
        // made, so level 1 shows 0; if levels 1 and 2 need 100 and 150, level 3 shows 250.
        int total = 0;
        for (int level = 1; level <= PlayerLevels; level++)
        {
            var line = new UserLevelLine { Level = level, NecessaryExp = PlayerExp(level), AccumulateExp = total };
            // Level 1 brings nothing, as no level-up leads to it. The others hand out two of one
            // battle item, in turn: with 12 items, level 2 brings item 1, level 13 item 12, and
            // level 14 item 1 again. This needs the items' ids to run from 1 without gaps.
            if (level > 1)
                (line.Gem, line.ItemType, line.ItemId, line.ItemNum) = (PlayerGems(level), (int)ObjType.BattleItem, (level - 2) % BattleItems.Length + 1, 2);
            total += PlayerExp(level);
            yield return line;
        }
    }
}
