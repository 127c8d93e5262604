using Game.Character;
using Game.InGame.Battle;
using Msg;
using static Game.Balance.Effect;
using static Game.Balance.SkillPart;
using static Game.Character.CharaType;
using static Game.InGame.Battle.PieceColor;
using static Game.InGame.Battle.TargetType;
using static Msg.MaterialType;
using BuffType = Game.InGame.Battle.BuffType;

namespace Game.Balance;

/// <summary>The numbers of heroes, monsters, quests and things, as lists to be edited. content/battle.md explains the ideas behind them.</summary>
static class BattleKnobs
{
    // ------------------------------------------------------------------------------------------------ the battle

    public static readonly SystemConstConstants Battle = new()
    {
        BattleDamageFormulaParam1 = 5000, // half of the defence is subtracted from the attack,
        BattleDamageFormulaParam2 = 1500, // but never more than 85 % of it
        BattleDamageFormulaParam3 = 5000, // a piece hits with half an attack
        BattleGoodAttributeCoefficient = 15000,
        BattleBadAttributeCoefficient = 7000,
        BattleCriticalCoefficient = 15000,
        BattleNoHeroDamage = 5,
        ComboCoefficient = 1000, // 3 combos: x1.2
        ManaBase = 10000,
        HitEnemyCharacterMana = 10000, // so a hero's gauge is the number of pieces that fill it
        HitNonthingCharacterMana = 6000,
        ChangeTurntEnemyMana = 10000, // and an enemy's gauge is the number of turns,
        EnemyBeHitMana = 1000, // minus one for every ten pieces that hit it
        PvpAp = 2,
        PowerAtkParam = 7,
        PowerDefParam = 1,
    };

    // ------------------------------------------------------------------------------------------------ heroes

    /// <summary>Hit points, attack and defence at level 1; critical, hit and dodge rate per ten thousand.</summary>
    public sealed record Role(CharaType Type, int Hp, int Attack, int Defence, int Critical, int Hit, int Dodge);
    public static readonly Role[] Roles =
    [
        new(Attacker, 620, 118, 50, 1000, 10000, 300),
        new(Tank, 880, 88, 90, 300, 9800, 0),
        new(Heal, 720, 92, 62, 400, 9800, 300),
        new(Support, 690, 98, 60, 600, 10000, 400),
        new(Interference, 660, 104, 56, 700, 10200, 800),
    ];

    public const double Growth = 0.07; // of the first value, added by every level
    public static readonly int[] RankLevels = [4, 5, 6, 7, 8]; // how many levels each rank is worth
    public static readonly int[] RankShards = [10, 20, 30, 50, 80];
    public const int LevelsOfRank = 2; // levels that every rank adds to the level cap
    public static readonly int[] LevelCaps = [20, 30, 40, 50, 60]; // by stars
    public static readonly int[] FirstLevels = [1, 4, 8, 14, 22]; // of a new hero, by stars: a rare one is of use at once
    public static readonly int[] ShardsOfCopy = [10, 14, 18, 25, 50]; // by stars of the copy
    public const int TopLevel = 70;
    // The prices of a level grow faster than the level, so that a new hero soon catches up with the others.
    public static int LevelRice(int level) => 10 * Math.Max(1, (int)Math.Round(0.3 * Math.Pow(level, 1.65)));
    public static int LevelMana(int level) => 5 * Math.Max(1, (int)Math.Round(0.52 * Math.Pow(level, 1.65)));

    public static readonly double[] StarFactors = [1, 1.25, 1.5, 1.75, 2]; // a skill's numbers by stars

    const bool Good = true, Bad = false;

    /// <summary>
    /// A lasting effect on fighters, and its number of turns. A turn is one move of the player. An effect that matters only while the enemies act lasts one
    /// turn less, which the game's texts take into account.
    /// </summary>
    public sealed record EffectKind(Effect Effect, BuffType Type, bool IsGood, string Icon, int Turns)
    {
        /// <summary>By strength, from 1 to 5. The rates are changes per ten thousand of the fighter's own value; the values are added to it.</summary>
        public int[] Rates { get; init; } = [];
        public int[] Values { get; init; } = [];
        public bool ActsEachTurn { get; init; }
        /// <summary>Above 0 if the effect is visible on its holder. Of several effects, the one with the highest number is shown.</summary>
        public int Shown { get; init; }
        public bool IsAboveHead { get; init; }
    }
    public static readonly EffectKind[] Effects =
    [
        new(AttackUp, BuffType.AtkChange, Good, "atk", 3) { Rates = [1500, 2000, 2500, 3000, 3500] },
        new(Rage, BuffType.AtkChange, Good, "atk", 4) { Rates = [4000, 4700, 5500, 6300, 7000] },
        new(AttackDown, BuffType.AtkChange, Bad, "atk", 4) { Rates = [-1500, -1900, -2300, -2700, -3000] },
        new(DefenceUp, BuffType.DefChange, Good, "def", 4) { Rates = [4000, 5500, 7000, 8500, 10000] },
        new(DefenceDown, BuffType.DefChange, Bad, "def", 3) { Rates = [-4000, -5000, -6000, -7000, -8000] },
        new(CriticalUp, BuffType.CriChange, Good, "cri", 3) { Values = [2000, 2600, 3200, 3800, 4400] },
        new(HitUp, BuffType.HitChange, Good, "hit", 3) { Rates = [2000, 2500, 3000, 3500, 4000] },
        new(HitDown, BuffType.HitChange, Bad, "hit", 4) { Rates = [-1500, -1900, -2300, -2700, -3000] },
        new(DodgeUp, BuffType.DdgChange, Good, "dodge", 4) { Values = [2000, 2500, 3000, 3500, 4000] },
        new(Poison, BuffType.DOT, Bad, "poison", 3) { Rates = [200, 240, 280, 320, 360], ActsEachTurn = true, Shown = 11 },
        new(Regrowth, BuffType.HOT, Good, "regrowth", 3) { Rates = [400, 480, 560, 640, 720], ActsEachTurn = true, Shown = 10 },
        new(HealingUp, BuffType.HealChange, Good, "healing", 4) { Rates = [2000, 2500, 3000, 3500, 4000] },
        new(HealingDown, BuffType.HealChange, Bad, "healing", 3) { Rates = [-3000, -4000, -5000, -6000, -7000] },
        new(Untouchable, BuffType.Invincible, Good, "untouchable", 2) { Shown = 20 },
        new(Confusion, BuffType.Chaos, Bad, "confusion", 3) { ActsEachTurn = true, Shown = 17, IsAboveHead = true },
        new(Sleep, BuffType.Sleep, Bad, "sleep", 3) { Shown = 18, IsAboveHead = true },
        new(Stun, BuffType.Stun, Bad, "stun", 3) { Shown = 19, IsAboveHead = true },
        new(ShortStun, BuffType.Stun, Bad, "stun", 2) { Shown = 19, IsAboveHead = true }, // a hero misses both of these moves
        new(Taunt, BuffType.Taunt, Good, "taunt", 4) { Shown = 14, IsAboveHead = true },
        new(Silence, BuffType.Silent, Bad, "silence", 3) { Shown = 12, IsAboveHead = true },
        new(LongSilence, BuffType.Silent, Bad, "silence", 6) { Shown = 12, IsAboveHead = true }, // monsters need 5 to 7 turns to fill their gauges
        new(Counter, BuffType.Counter, Good, "counter", 4) { Rates = [8000, 9500, 11000, 12500, 14000], Shown = 15 },
        new(Mirror, BuffType.Reflect, Good, "mirror", 2) { Rates = [3000, 3500, 4000, 4500, 5000], Shown = 16 },
        new(HandInHand, BuffType.HpLink, Good, "share", 4) { Shown = 13 },
        new(Purge, BuffType.Purge, Bad, "purge", 0),
        new(Cleanse, BuffType.Cleanse, Good, "cleanse", 0),
        new(GaugeUp, BuffType.MpHealChange, Good, "gauge", 4) { Rates = [2500, 3200, 3900, 4600, 5300] },
        new(GaugeDown, BuffType.MpHealChange, Bad, "gauge", 3) { Rates = [-3000, -3500, -4000, -4500, -5000] },
    ];

    /// <summary>The families of sound clips. A hero's voice N has the text Voice_N and the Nth of these.</summary>
    public static readonly string[] Timbres = ["warm", "sly", "light", "shy", "brave", "sly", "deep", "light", "brave", "warm"];

    /// <param name="Gauge">Pieces that fill the skill gauge.</param>
    /// <param name="Hp">Hit points, attack and defence, against those of the role.</param>
    /// <param name="Icon">The picture of the skill.</param>
    /// <param name="Skill">A part reuses the targets that the first part on the same side found, so begin with the part that has fewer
    /// targets.</param>
    public sealed record Hero(
        int Id, PieceColor Color, CharaType Role, int Gauge, double Hp, double Attack, double Defence, int Voice, string Icon, params SkillPart[] Skill);
    public static readonly Hero[] Heroes =
    [
        new(10001, Blue, Tank, 11, 1.00, 1.05, 1.00, 1, "winged-sword", Heals(MySelf, 10), Gives(DefenceUp, MyAll)), // Aurel
        new(10002, Purple, Attacker, 12, 0.92, 1.06, 0.90, 2, "evil-moon", Hits(OpAll, 120), Gives(HitDown, OpAll)), // Mirra
        new(10003, Green, Attacker, 10, 0.98, 1.02, 0.95, 5, "arrow-cluster", Hits(OpSingle, 150), Hits(OpSingle, 150)), // Fenn
        new(11001, Red, Attacker, 12, 1.08, 1.02, 1.10, 3, "hammer-drop", Hits(OpSingle, 300), Gives(Stun, OpSingle)), // Rosie
        new(10004, Red, Attacker, 11, 0.98, 1.02, 1.00, 8, "fire-wave", Hits(OpSingleSide, 200)), // Kaede
        new(10005, Green, Support, 12, 1.00, 1.00, 1.00, 9, "spell-book", Gives(AttackUp, MyAll)), // Sol
        new(10006, Yellow, Attacker, 10, 1.00, 0.98, 0.95, 6, "quick-slash", Hits(OpSingle, 300, drain: 30)), // Tabi
        new(10007, Purple, Interference, 12, 0.98, 1.04, 0.95, 10, "magic-swirl", Hits(OpAll, 100), Gives(Confusion, OpAll)), // Nyx
        new(10008, Red, Tank, 11, 1.06, 1.02, 0.95, 7, "axe-swing", Heals(MySelf, 16), Gives(Taunt, MySelf), Gives(DefenceUp, MySelf)), // Bram
        new(10009, Blue, Heal, 13, 0.98, 1.00, 1.00, 4, "angel-wings", Heals(MyAll, 15), Gives(Cleanse, MyAll)), // Lumi
        new(10010, Yellow, Attacker, 12, 1.02, 1.00, 1.05, 3, "burning-meteor", Hits(OpSingle, 220), Hits(OpAll, 90)), // Pip
        new(10011, Yellow, Heal, 11, 1.00, 1.04, 0.95, 8, "sun-radiations", Heals(MyAll, 14)), // Yuzu
        new(10012, Green, Attacker, 12, 0.95, 1.04, 0.90, 9, "flaming-arrow", Hits(OpAll, 150)), // Orin
        new(10013, Yellow, Support, 11, 0.98, 1.04, 0.95, 6, "sunbeams", Gives(CriticalUp, MyAll), Gives(HitUp, MyAll)), // Cleo
        new(10014, Red, Attacker, 9, 0.92, 0.98, 0.90, 10, "sprint", Hits(OpSingle, 300), Gives(DodgeUp, MySelf)), // Maple
        new(10015, Blue, Attacker, 11, 0.96, 1.04, 0.95, 5, "ice-spear", Gives(CriticalUp, MySelf), Hits(OpSingle, 300)), // Theo
        new(10016, Blue, Support, 13, 1.02, 0.98, 1.00, 1, "splashy-stream", Fills(MyAll, 14), Heals(MyAll, 7)), // Coral
        new(10017, Green, Heal, 11, 1.02, 0.98, 1.00, 2, "health-increase", Gives(Regrowth, MyAll), Gives(HealingUp, MyAll)), // Hazel
        new(10018, Purple, Attacker, 12, 1.02, 1.02, 1.00, 6, "saber-slash", Hits(OpSingleSide, 180, drain: 25)), // Vesper
        new(10019, Yellow, Tank, 11, 0.98, 1.08, 0.95, 7, "shield-reflect", Gives(Taunt, MySelf), Gives(Counter, MySelf)), // Dune
        new(10020, Blue, Interference, 12, 1.00, 1.00, 1.00, 4, "tornado", Hits(OpAll, 110), Gives(AttackDown, OpAll)), // Isla
        new(10021, Purple, Attacker, 12, 1.04, 1.04, 0.80, 9, "battle-axe", Gives(Rage, MySelf), Hits(OpSingle, 220)), // Rook
        new(10022, Red, Heal, 12, 1.00, 1.00, 1.00, 3, "heart-plus", Heals(MyAll, 9), Gives(Regrowth, MyAll)), // Fleur
        new(10023, Red, Attacker, 15, 1.02, 1.06, 1.05, 10, "sun-spear", Gives(DefenceDown, OpSingle), Hits(OpSingle, 290)), // Garnet
        new(10024, Purple, Tank, 12, 1.05, 0.98, 1.00, 8, "punch-blast", Heals(MyAll, 8), Gives(HandInHand, MyAll)), // Momo
        new(10025, Green, Support, 12, 1.00, 1.00, 1.00, 5, "leaf-swirl", Gives(GaugeUp, MyAll), Gives(DodgeUp, MyAll)), // Reed
        new(10026, Purple, Support, 13, 0.98, 1.06, 0.95, 4, "star-swirl", Hits(OpAll, 120), Fills(MyAll, 7)), // Astra
        new(10027, Yellow, Interference, 11, 1.08, 0.98, 1.15, 7, "cracked-shield", Gives(DefenceDown, OpAll), Hits(OpAll, 100)), // Ferro
        new(10028, Green, Interference, 11, 0.98, 1.02, 0.95, 5, "poison-bottle", Hits(OpSingleSide, 110), Gives(Poison, OpSingleSide)), // Luca
        new(10029, Blue, Interference, 11, 1.00, 1.00, 1.00, 1, "sleepy",
            Hits(OpSingle, 300), Gives(LongSilence, OpSingle), DrainsGauge(OpSingle, 45)), // Selene
    ];
    public static readonly int[] Starters = [11001, 10001, 10003, 10011, 10002]; // one of each colour, with a guardian and a healer

    /// <summary>The price of the next star: rice, stones of the hero's colour, and other materials.</summary>
    public sealed record StarPrice(int Rice, (int Size, int Amount)[] Stones, (int Material, int Amount)[] Materials);
    public static readonly StarPrice[] StarPrices =
    [
        new(500, [(1, 6)], [(Herb, 4)]),
        new(1500, [(1, 12)], [(Log, 8), (Honey, 4)]),
        new(12000, [(2, 12), (3, 3)], [(Cloth, 10), (Dust, 6)]),
        new(30000, [(2, 20), (3, 10)], [(Horn, 12), (Shell, 10), (Sand, 6)]),
    ];

    // ------------------------------------------------------------------------------------------------ monsters

    /// <summary>
    /// Hit points, attack and defence against the average of the quest, turns between attacks, critical and dodge rate, size of the ring below it.
    /// </summary>
    public sealed record Species(double Hp, double Attack, double Defence, int Turns, int Critical, int Dodge, int Size);
    static readonly Species
        Jelly = new(1.0, 0.9, 0.6, 2, 300, 0, 1),
        Cap = new(0.9, 0.9, 0.8, 3, 300, 0, 1),
        Bat = new(0.7, 0.55, 0.5, 1, 1000, 1200, 1),
        Ghost = new(0.8, 0.9, 0.4, 2, 500, 600, 1),
        Beetle = new(1.1, 1.1, 1.6, 3, 300, 0, 2),
        Golem = new(1.5, 1.4, 1.3, 3, 500, 0, 3),
        Drake = new(1.4, 1.1, 1.0, 2, 800, 200, 3);

    /// <param name="Skill">One of MonsterSkills, or 0.</param>
    /// <param name="Gauge">Turns that fill the skill gauge.</param>
    public sealed record Monster(Species Species, PieceColor Color, int Rarity, int Skill, int Gauge);
    /// <summary>In the art library's order, which gives them their numbers from 1.</summary>
    public static readonly Monster[] Monsters =
    [
        new(Jelly, Green, 1, 9001, 6),
        new(Jelly, Red, 1, 0, 0),
        new(Jelly, Purple, 2, 9002, 6),
        new(Drake, Green, 4, 9003, 6),
        new(Drake, Red, 4, 9004, 6),
        new(Drake, Blue, 5, 9005, 6),
        new(Cap, Blue, 1, 9006, 7),
        new(Cap, Green, 2, 9007, 6),
        new(Cap, Red, 2, 9008, 6),
        new(Golem, Yellow, 3, 9009, 7),
        new(Golem, Yellow, 3, 9010, 6),
        new(Golem, Blue, 3, 9011, 6),
        new(Bat, Purple, 2, 9012, 6),
        new(Bat, Blue, 1, 0, 0),
        new(Bat, Yellow, 2, 9013, 6),
        new(Ghost, Blue, 2, 9014, 5),
        new(Ghost, Green, 2, 9015, 6),
        new(Ghost, Purple, 3, 9016, 6),
        new(Beetle, Green, 1, 0, 0),
        new(Beetle, Blue, 2, 9017, 6),
        new(Beetle, Red, 3, 9018, 6),
    ];

    /// <summary>
    /// What monsters do when their gauge is full. Effects are followed by their strength, from 1 to 5; damage grows with the monster's attack.
    /// </summary>
    public sealed record MonsterSkill(int Id, string Icon, params SkillPart[] Parts);
    public static readonly MonsterSkill[] MonsterSkills =
    [
        new(9001, "bubbles", Heals(MySelf, 15)),
        new(9002, "droplets", Hits(OpSingle, 130), Gives(GaugeDown, OpSingle, 1)),
        new(9003, "leaf-swirl", Hits(OpAll, 60), Gives(AttackUp, MyAll, 2)),
        new(9004, "fire-breath", Hits(OpAll, 75), Gives(Poison, OpAll, 1)),
        new(9005, "frozen-orb", Hits(OpAll, 70), DrainsGauge(OpAll, 20)),
        new(9006, "sleepy", Gives(Sleep, OpSingleSide, 1)),
        new(9007, "poison-cloud", Gives(Poison, OpSingleSide, 2)),
        new(9008, "spider-web", Gives(AttackDown, OpAll, 1)),
        new(9009, "armor-upgrade", Gives(DefenceUp, MySelf, 3)),
        new(9010, "wind-slap", Hits(OpSingleSide, 90), Gives(HitDown, OpSingleSide, 1)),
        new(9011, "snowflake-2", Hits(OpSingle, 140), Gives(ShortStun, OpSingle, 1)),
        new(9012, "moon-bats", Hits(OpSingle, 110, drain: 60)),
        new(9013, "sunbeams", Gives(HitDown, OpAll, 2)),
        new(9014, "ghost", DrainsGauge(OpSingleSide, 30)),
        new(9015, "healing", Heals(MyAll, 12), Gives(Cleanse, MyAll, 1)),
        new(9016, "evil-moon", Gives(Confusion, OpSingle, 1), Gives(Silence, OpSingle, 1)),
        new(9017, "shield-reflect", Gives(Mirror, MySelf, 1)),
        new(9018, "thorny-vine", Gives(Counter, MySelf, 1)),
        new(ShieldSkill, "armor-upgrade", Gives(Untouchable, MyAll, 1)),
    ];
    /// <summary>The skill that the guards of some bosses have in place of their own, and the turns that fill its gauge.</summary>
    public const int ShieldSkill = 9019, ShieldGauge = 4;

    // ------------------------------------------------------------------------------------------------ things

    public const int Log = 16, Stone = 17, Herb = 18, Feather = 19, Honey = 20, Cloth = 21, Dust = 22, Horn = 23, Shell = 24, Sand = 25;

    /// <param name="Stage">The first stage of an area that gives it.</param>
    public sealed record Material(int Id, string Icon, int Rarity, MaterialType Type, int Stage);
    /// <summary>All but the colour stones, which have the numbers from 1 to 15.</summary>
    public static readonly Material[] Materials =
    [
        new(Log, "wood", 1, IngredientMaterial, 1),
        new(Stone, "rock", 1, IngredientMaterial, 1),
        new(Herb, "herb", 1, IngredientMaterial, 1),
        new(Feather, "feather", 2, IngredientMaterial, 1),
        new(Honey, "honey-pot", 2, IngredientMaterial, 4),
        new(Cloth, "yarn", 2, IngredientMaterial, 4),
        new(Dust, "gem-stone", 3, EquipmentMaterial, 1),
        new(Horn, "bone", 3, EquipmentMaterial, 4),
        new(Shell, "spiral-shell", 3, EquipmentMaterial, 1),
        new(Sand, "glowing-star", 4, EquipmentMaterial, 1),
    ];

    const int Damage = 1, Recovery = 2; // the tabs in which items are sorted

    /// <param name="Max">How many of it a team can take along.</param>
    /// <param name="Vfx">The visual effect on the targets, and its colour.</param>
    public sealed record BattleItem(
        int Id, string Icon, int Tab, int Rarity, int Max, TargetType For, SkillVfx Vfx, PieceColor VfxColor, string Sound)
    {
        /// <summary>Per cent of the hit points, or of the skill gauge.</summary>
        public int Healing { get; init; }
        public int Filling { get; init; }
        /// <summary>Per cent of the hit points, and a fixed number on top.</summary>
        public (int Percent, int Value) Harm { get; init; }
        public (Effect Effect, int Strength)[] Gives { get; init; } = [];
        public bool IsShuffle { get; init; }
        /// <summary>The additional turns that enemies have to wait.</summary>
        public int Delay { get; init; }
        /// <summary>The additional damage of pieces, per ten thousand, and for how many turns.</summary>
        public (int Rate, int Turns) PieceBonus { get; init; }
    }
    public static readonly BattleItem[] BattleItems =
    [
        new(1, "honey-pot", Recovery, 1, 5, MySingle, SkillVfx.Heal, Yellow, "heal") { Healing = 25 },
        new(2, "rice-ball", Recovery, 2, 3, MySingle, SkillVfx.Heal, Green, "heal") { Healing = 45 },
        new(3, "hot-beverage", Recovery, 2, 3, MyAll, SkillVfx.Heal, Red, "heal") { Healing = 18 },
        new(4, "firecracker", Damage, 2, 3, OpSingle, SkillVfx.Strike, Red, "bomb") { Harm = (12, 150) },
        new(5, "bomb", Damage, 4, 2, OpAll, SkillVfx.Wave, Red, "bomb") { Harm = (10, 200) },
        new(6, "hourglass-done", Damage, 3, 2, OpAll, SkillVfx.Shimmer, Blue, "reveal") { Delay = 2 },
        new(7, "bell", Recovery, 1, 5, MyAll, SkillVfx.Shimmer, Yellow, "reveal") { IsShuffle = true },
        new(8, "four-leaf-clover", Damage, 4, 2, MyAll, SkillVfx.Shimmer, Green, "reveal") { PieceBonus = (5000, 3) },
        new(9, "magnet", Damage, 2, 3, OpSingleSide, SkillVfx.Curse, Purple, "slash") { Gives = [(DefenceDown, 3)] },
        new(10, "candy", Recovery, 1, 5, MySingle, SkillVfx.Bless, Blue, "collect") { Filling = 40 },
        new(11, "comet", Recovery, 4, 2, MyAll, SkillVfx.Bless, Blue, "collect") { Filling = 35 },
        new(12, "snowflake", Damage, 3, 2, OpSingle, SkillVfx.Strike, Blue, "slash") { Gives = [(Stun, 1)] },
        new(13, "nazar-amulet", Recovery, 3, 2, MySingle, SkillVfx.Bless, Yellow, "reveal") { Gives = [(Untouchable, 1)] },
        new(14, "soap", Recovery, 1, 3, MyAll, SkillVfx.Heal, Blue, "heal") { Healing = 8, Gives = [(Cleanse, 1)] },
    ];

    /// <summary>How a piece's strength is spread over the hero's numbers.</summary>
    public sealed record Gear(string Icon)
    {
        public double Hp { get; init; }
        public double Attack { get; init; }
        public double Defence { get; init; }
        public double Critical { get; init; }
        public double Dodge { get; init; }
    }
    /// <summary>Five of each rarity, one for each colour.</summary>
    public static readonly Gear[] Equipment =
    [
        new("plain-dagger") { Attack = 1 },
        new("gloves") { Hp = 0.5, Defence = 0.8 },
        new("leather-boot") { Hp = 0.3, Attack = 0.4, Dodge = 2 },
        new("ring") { Hp = 0.9, Critical = 1.5 },
        new("pointy-hat") { Attack = 0.8, Critical = 1 },
        new("battle-axe") { Attack = 1.1, Defence = -0.15, Critical = 1 },
        new("gauntlet") { Attack = 0.5, Defence = 0.8 },
        new("elf-helmet") { Hp = 0.6, Defence = 0.7, Dodge = 1 },
        new("necklace") { Hp = 1, Dodge = 1.5 },
        new("lunar-wand") { Hp = 0.4, Attack = 0.8 },
        new("rune-sword") { Hp = 0.2, Attack = 0.9, Critical = 1.5 },
        new("winged-sword") { Hp = 0.4, Attack = 0.8, Defence = 0.4 },
        new("pocket-bow") { Hp = 0.3, Attack = 0.9, Critical = 0.8, Dodge = 1 },
        new("crown") { Hp = 0.9, Attack = 0.6 },
        new("spell-book") { Hp = 0.4, Attack = 0.7, Defence = 0.6 },
        new("warhammer") { Hp = 0.35, Attack = 1 },
        new("breastplate") { Hp = 0.8, Defence = 1.2 },
        new("feather-necklace") { Hp = 0.5, Attack = 0.5, Dodge = 3 },
        new("power-ring") { Hp = 0.3, Attack = 0.7, Critical = 2 },
        new("orb-wand") { Attack = 1.15, Defence = -0.16, Critical = 1 },
        new("broadsword") { Hp = 0.2, Attack = 1.1, Defence = 0.2, Critical = 1 },
        new("cape-armor") { Hp = 1, Attack = 0.3, Defence = 1 },
        new("crossbow") { Attack = 1.1, Critical = 2, Dodge = 2 },
        new("crystal-earrings") { Hp = 0.8, Attack = 0.7, Critical = 1, Dodge = 1 },
        new("wizard-staff") { Hp = 0.5, Attack = 1, Defence = 0.2 },
    ];

    /// <summary>
    /// By rarity: strength and what a level adds, per ten thousand; the last level; experience that a piece gives when it is used up to strengthen
    /// another.
    /// </summary>
    public sealed record GearRarity(int First, int Growth, int LevelCap, int Exp);
    public static readonly GearRarity[] GearRarities =
        [new(600, 60, 15, 10), new(800, 60, 20, 30), new(1000, 60, 25, 80), new(1200, 60, 30, 200), new(1400, 60, 35, 500)];
    public static int GearExp(int rarity, int level) => 10 * rarity + 6 * rarity * (level - 1);
    public static int GearRice(int rarity, int level) => 10 * rarity + 4 * rarity * level;
    public static int GearIron(int rarity, int level) => 3 * rarity + rarity * level;

    /// <summary>For each of the forge's recipes, how often it makes each rarity, per hundred.</summary>
    public static readonly int[][] ForgeRarities =
    [
        [100, 0, 0, 0, 0],
        [80, 20, 0, 0, 0],
        [60, 40, 0, 0, 0],
        [30, 60, 10, 0, 0],
        [0, 75, 25, 0, 0],
        [0, 50, 50, 0, 0],
        [0, 25, 65, 10, 0],
        [0, 0, 75, 25, 0],
        [0, 0, 50, 45, 5],
        [0, 0, 25, 60, 15],
    ];

    // Player levels: experience that each takes, and the present for reaching it.
    public const int PlayerLevels = 60;
    public static int PlayerExp(int level) => 60 + 25 * (level - 1);
    public static int PlayerGems(int level) => level % 10 == 0 ? 30 : level % 5 == 0 ? 20 : 10;

    // ------------------------------------------------------------------------------------------------ quests

    /// <summary>The expected strength of a player's team: level, rank, and the share that equipment adds.</summary>
    public readonly record struct Strength(double Level, int Rank = 0, double Gear = 0);

    /// <param name="Danger">
    /// How hard the monsters hit: the share of the team's hit points that they would take if none were beaten early. The values were measured: a simple
    /// player of the expected strength keeps two thirds of the hit points at the start of an area, and half of them at its end.
    /// </param>
    /// <param name="Waves">Monsters by their numbers, with slashes between the waves; "!" marks the boss, "+" a guard who shields the others.</param>
    public sealed record Stage(double Danger, string Waves)
    {
        /// <summary>The expected level, if it differs from what the area's first and last stage give.</summary>
        public int Level { get; init; }
        /// <summary>The id of the story that is played before the quest, from content/tables/scenario.tsv; 0 for none.</summary>
        public int StoryBefore { get; init; }
    }

    /// <param name="First">What is expected at the first stage, and at the last.</param>
    public sealed record Area(int Id, string Music, int Stamina, Strength First, Strength Last)
    {
        /// <summary>Up to three that drop here, the most common first.</summary>
        public int[] Materials { get; init; } = [];
        /// <summary>The heroes whose shards are found here.</summary>
        public int[] Friends { get; init; } = [];
        /// <summary>The rarity of the equipment that bosses carry.</summary>
        public int BossGear { get; init; }
        public Stage[] Stages { get; init; } = [];
    }
    public static readonly Area[] Areas =
    [
        new(1, "battle", 1, First: new(1), Last: new(1))
        {
            Materials = [Herb],
            Stages =
            [
                new(0.05, "1"),
            ],
        },
        new(2, "battle", 5, First: new(3), Last: new(16))
        {
            Materials = [Log, Herb, Honey],
            Friends = [10014, 10012, 10010],
            BossGear = 1,
            Stages =
            [
                new(0.25, "1 2"),
                new(0.25, "2 19"),
                new(0.35, "1 2 7"),
                new(0.40, "1 14 / 2 19"),
                new(2.00, "2 1 / 19! 1 2") { Level = 10 },
                new(1.35, "14 7 / 1 2 19"),
                new(1.60, "8 2 / 14 1 7"),
                new(1.60, "19 8 / 2 14 1"),
                new(0.65, "7 1 2 / 8 14 19"),
                new(1.50, "1 2 14 / 19 8 7 / 4! 17 8"),
            ],
        },
        new(3, "battle", 6, First: new(17), Last: new(23, 0, 0.03))
        {
            Materials = [Stone, Feather, Cloth],
            Friends = [10017, 10007, 10025],
            BossGear = 2,
            Stages =
            [
                new(1.60, "14 7 / 13 3"),
                new(0.35, "13 14 13 / 7 3"),
                new(0.45, "3 17 / 14 13 7"),
                new(0.45, "7 7 / 17 3 13"),
                new(1.20, "13 14 / 3 17 / 16! 13+ 14"),
                new(1.60, "3 3 / 16 7 17"),
                new(0.50, "17 13 14 / 7 16 3"),
                new(0.60, "9 7 / 13 16 13"),
                new(0.80, "16 17 / 9 3 7 13"),
                new(1.25, "13 14 3 / 16 7 17 / 18! 17 13+"),
            ],
        },
        new(4, "battle", 7, First: new(19, 1, 0.05), Last: new(25, 2, 0.07))
        {
            Materials = [Honey, Shell, Stone],
            Friends = [10019, 10004, 10027],
            BossGear = 2,
            Stages =
            [
                new(1.60, "15 2 9 / 11 21"),
                new(0.40, "21 15 15 / 9 2 11"),
                new(0.55, "11 9 / 15 21 2 15"),
                new(0.55, "15 21 2 / 11 15 9"),
                new(1.50, "21 9 / 15 2 15 / 11! 15+ 21"),
                new(0.50, "9 15 2 / 21 11 15"),
                new(0.65, "10 15 2 / 21 9 15 2"),
                new(0.70, "11 21 15 / 10 2 9 15"),
                new(1.20, "15 15 21 / 11 9 / 10 15 2"),
                new(0.95, "21 15 / 10 11 15 / 5! 17 21+"),
            ],
        },
        new(5, "battle-far", 8, First: new(24, 2, 0.08), Last: new(31, 2, 0.11))
        {
            Materials = [Dust, Horn, Cloth],
            Friends = [10009, 10015, 10020],
            BossGear = 2,
            Stages =
            [
                new(0.45, "16 14 14 / 20 7 16"),
                new(0.45, "20 16 14 / 12 14 16"),
                new(0.60, "7 16 14 / 20 16 14 20"),
                new(1.60, "12 16 14 / 14 7 / 20 16"),
                new(1.40, "16 7 14 / 20 14 16 / 12! 16+ 17"),
                new(0.65, "17 20 14 16 / 16 12 14"),
                new(0.75, "10 14 16 / 7 14 / 12 16 14"),
                new(1.60, "20 7 17 / 16 14 / 12 10 16"),
                new(1.00, "16 17 14 / 20 12 / 7 16 14 17"),
                new(1.20, "12 20 16 / 16 7 14 / 6! 20+ 17"),
            ],
        },
        new(6, "battle-far", 9, First: new(31, 2, 0.12), Last: new(39, 3, 0.15))
        {
            Materials = [Feather, Dust, Log],
            Friends = [10018, 10029, 10024],
            BossGear = 3,
            Stages =
            [
                new(0.45, "13 18 13 / 3 9 18"),
                new(0.50, "9 13 13 / 18 17 3"),
                new(0.50, "18 3 13 / 13 9 16 13"),
                new(0.60, "17 18 3 / 3 13 13 18"),
                new(1.40, "13 3 18 / 9 17 13 / 18! 18+ 17"),
                new(0.75, "21 13 3 / 18 9 / 13 3 16"),
                new(0.90, "16 17 18 / 21 13 / 3 13 18"),
                new(1.60, "3 9 13 / 18 20 / 17 13 3"),
                new(0.80, "21 18 13 / 13 16 / 9 3 18 13"),
                new(1.40, "18 13 3 / 21 17 13 / 3! 17 18+"),
            ],
        },
        new(7, "battle-fog", 10, First: new(39, 3, 0.17), Last: new(48, 3, 0.20))
        {
            Materials = [Sand, Horn, Shell],
            Friends = [10023, 10021, 10008],
            BossGear = 3,
            Stages =
            [
                new(1.05, "20 15 21 / 10 18 3"),
                new(0.60, "19 20 21 15 / 12 11 3"),
                new(0.65, "18 16 17 / 10 15 13 16"),
                new(1.30, "12 11 15 / 21 18 / 20 13 3"),
                new(1.14, "10 11 12 / 20 21 13 / 21! 5+ 17"),
                new(1.60, "8 9 7 13 / 18 12 / 17 3 15"),
                new(1.25, "20 10 15 / 11 21 / 16 18 13 3"),
                new(1.10, "12 18 21 / 10 17 13 / 20 15 16"),
                new(0.75, "4 13 15 / 10 18 16 / 5 21 18"),
                new(1.60, "10 21 18 / 5 4 13 / 10! 17 12+"),
            ],
        },
    ];

    public const int BossStamina = 2; // more than for other stages
    public static int QuestRice(int area, bool hasBoss) => 40 * area * (hasBoss ? 3 : 2) / 2;
    public static int QuestIron(int area, bool hasBoss) => 25 * area * (hasBoss ? 3 : 2) / 2;
    public static int QuestExp(int stamina) => 10 * stamina;

    public const double FirstMoves = 8.5, LastMoves = 13.5; // of ordinary quests, from the first to the last stage of an area
    public const int TutorialMoves = 4, MiddleBossMoves = 22, LastBossMoves = 28;
    public const double Guard = 0.35; // the average monster's defence, as a share of the team's attack
    public const double BossForce = 1.25; // how much harder a boss hits than others of its kind
    public const double DamageOfMove = 4.4; // in hits of one piece: pieces, cascades, skills and misses together (measured)

    public enum DungeonYield { Stones, ManaAndGear, Shards }
    /// <param name="Like">The area and stage of the story with the same difficulty.</param>
    public sealed record DungeonStage(int Stamina, (int Area, int Stage) Like, string Waves);
    public sealed record Dungeon(int Id, string Music, DungeonYield Yield, DungeonStage[] Stages);
    /// <summary>The daily dungeons, and what they give.</summary>
    public static readonly Dungeon[] Dungeons =
    [
        new(11, "battle-deep", DungeonYield.Stones,
        [
            new(8, Like: (2, 8), "1 2 / 14 15 13"),
            new(12, Like: (4, 5), "21 16 / 19 15 3"),
            new(16, Like: (6, 5), "12 5 / 11 4 18"),
        ]),
        new(12, "battle-deep", DungeonYield.ManaAndGear,
        [
            new(8, Like: (2, 8), "19 19 / 20 1"),
            new(12, Like: (4, 5), "20 19 / 10 2"),
            new(16, Like: (6, 5), "10 21 / 11 20 21"),
        ]),
        new(13, "battle-deep", DungeonYield.Shards,
        [
            new(8, Like: (3, 3), "7 8 / 3 9"),
            new(12, Like: (5, 1), "17 9 / 18 7 8"),
            new(16, Like: (6, 10), "18 17 / 4 9 18"),
        ]),
    ];

    // What a dungeon's first, second and third stage give on top of their drops.
    public static int DungeonRice(DungeonYield yield, int stage) => (yield == DungeonYield.ManaAndGear ? 400 : 100) * stage * stage;
    public static int DungeonIron(DungeonYield yield, int stage) => (yield == DungeonYield.ManaAndGear ? 250 : 50) * stage * stage;
    public static readonly int[] DungeonMana = [150, 450, 1000];

    /// <summary>The dungeon for events, which stays closed.</summary>
    public const int EventDungeon = 21;
    public static readonly DungeonStage EventStage = new(8, Like: (3, 1), "17 8 / 17 20 3");

    // ------------------------------------------------------------------------------------------------ formations

    // Enemies stand with their feet at X, Y, counted from the middle of the 1080 x 1920 canvas, y up. Where the columns of two
    // neighbours overlap, a piece hits both with half its strength; an enemy that is left alone can still be reached from most columns.
    static Formation.Slot Place(int x, int y, int[] columns, int row, int[] neighbours, int size = 1) => new(new(x, y), columns, row, neighbours, size);

    static readonly Formation.Slot[] Back = [Place(-180, 560, [0, 1, 2], 1, [1, 4]), Place(180, 560, [4, 5, 6], 1, [2, 3])];
    public static readonly Formation[] Formations =
    [
        // Three, with two behind.
        new(1,
        [
            Place(0, 364, [1, 2, 3, 4, 5], 0, [1, 2]),
            Place(-344, 364, [0, 1, 2], 0, [0]),
            Place(344, 364, [4, 5, 6], 0, [0]),
            .. Back,
        ]),
        // One.
        new(2,
        [
            Place(0, 380, [0, 1, 2, 3, 4, 5, 6], 0, [], size: 2),
            Place(-344, 364, [0, 1], 0, [0]),
            Place(344, 364, [5, 6], 0, [0]),
            .. Back,
        ]),
        // Two.
        new(3,
        [
            Place(-230, 370, [0, 1, 2, 3, 4], 0, [1]),
            Place(230, 370, [2, 3, 4, 5, 6], 0, [0]),
            Place(0, 560, [2, 3, 4], 1, [0, 1]),
            .. Back,
        ]),
        // A boss behind its guards.
        new(4,
        [
            Place(0, 420, [0, 1, 2, 3, 4, 5, 6], 1, [1, 2], size: 2),
            Place(-350, 364, [0, 1], 0, [0, 3]),
            Place(350, 364, [5, 6], 0, [0, 4]),
            Place(-190, 344, [2], 0, [0, 1]),
            Place(190, 344, [4], 0, [0, 2]),
        ]),
        // Four.
        new(5,
        [
            Place(-400, 364, [0, 1, 2], 0, [1]),
            Place(-134, 380, [1, 2, 3], 0, [0, 2]),
            Place(134, 380, [3, 4, 5], 0, [1, 3]),
            Place(400, 364, [4, 5, 6], 0, [2]),
            Place(0, 570, [2, 3, 4], 1, [1, 2]),
        ]),
        // The arena.
        new(101,
        [
            Place(0, 364, [2, 3, 4], 0, [1, 2]),
            Place(-344, 364, [0, 1], 0, [0, 3]),
            Place(344, 364, [5, 6], 0, [0, 4]),
            Place(-180, 560, [0, 1, 2, 3], 1, [1, 4]),
            Place(180, 560, [3, 4, 5, 6], 1, [2, 3]),
        ]),
    ];
    /// <summary>The formation for a wave of one monster, of two and so on.</summary>
    public static readonly int[] FormationOfCount = [2, 3, 1, 5, 1];
    public const int BossFormation = 4;
}
