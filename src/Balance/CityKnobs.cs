using Game.Master.Core;
using Game.Players;
using Msg;
using static Game.Balance.BattleKnobs;
using static Game.Balance.Decoration;
using static Game.Balance.Obstacle;
using static Game.Master.Core.SpeedUpItemEffectType;
using static Msg.BoostItemEffectType;
using static Msg.BuffType;
using static Msg.BuildingType;
using static Msg.TimeResetMode;
using BuildingType = Msg.BuildingType;
using Pack = Game.Master.Core.ResourceItemEffectType;
using Week = Msg.SevenDaysMissionType;

namespace Game.Balance;

/// <summary>The obstacles in the garden, in the order of CityKnobs.Obstacles.</summary>
enum Obstacle { Bush = 1, Stump, Rock, WildTree, WildCherry, Boulder, Crystal, Ruin }

/// <summary>What players can put into the garden, in the order of CityKnobs.Decorations.</summary>
enum Decoration { Path = 1, Bricks, Flowers, Tree, Cherry, Maple, Lantern, Flag, Bench, Fountain, Pillar, Pond, TeaHouse, Statue, Balloon, Star }

/// <summary>The numbers of the garden and its economy, as lists to be edited. content/city.md explains the ideas behind them.</summary>
static class CityKnobs
{
    const int Minute = 60, Hour = 3600;

    // ------------------------------------------------------------------------------------------------ rewards and prices

    static ObjData Gem(int n) => new() { Type = ObjType.FreeGem, Num = n };
    static ObjData Rice(int n) => new() { Type = ObjType.Rice, Num = n };
    static ObjData Iron(int n) => new() { Type = ObjType.Iron, Num = n };
    static ObjData Mana(int n) => new() { Type = ObjType.Mana, Num = n };
    static ObjData Hero(int id, int stars) => new() { Type = ObjType.Chara, Id = id, Num = stars };
    static ObjData Material(int id, int n) => new() { Type = ObjType.Material, Id = id, Num = n };
    static ObjData SmallStones(int colour, int n) => Material(colour, n);
    static ObjData Item(int id, int n = 1) => new() { Type = ObjType.GeneralItem, Id = id, Num = n }; // see UsefulItems
    static ObjData BattleItem(int id, int n = 1) => new() { Type = ObjType.BattleItem, Id = id, Num = n };

    /// <summary>Skipping an hour costs 20 gems, and a night's work 200.</summary>
    public static readonly ResourcesShopConstants GemPrices = new()
    {
        PurchaseRiceNumPerGem = 25, PurchaseIronNumPerGem = 25, PurchaseSecondsPerGem = 180,
    };
    const int OneSummon = 50, TenSummons = 450; // gems: ten for the price of nine
    const int Stamina = 120, SecondsOfStamina = 4 * Minute; // full after a night, and enough for half an hour of play a day

    /// <summary>What a new player has.</summary>
    public static readonly PlayerInitializationConstants NewPlayer = new()
    {
        Lv = 1,
        QuestStamina = Stamina,
        Rice = 400,
        Iron = 900,
        Mana = 300,
        Gem = 100,
        CharaN = Starters,
        AvatarId = Starters[0],
        BattleItemId = 2,
        BattleItemNum = 3,
        BattleItemId2 = 7,
        BattleItemNum2 = 2,
    };

    public static readonly SystemConstConstants Rules = new()
    {
        QuestStaminaRecoveryTime = SecondsOfStamina,
        MaxQuestStamina = Stamina,
        RenameRequiredGem = 50,
        DefaultDeckNum = 5,
        MaxExtraDeckNum = 5,
        RequiredGemForDeckExtension = 50,
        IncreaseCostEveryDeckBuy = 50,
        MaxEquipNum = 500,
        ContinueGem = 20,
        GachaTenjou = 60, // draws that fill the bar: the next one has five stars
        GrowthTime = 30,
        ResetTime = 400, // four in the morning, on Mondays and on the first of a month
        ResetDayOfWeek = 1,
        ResetMonth = 1,
        ChatMsgMaxLength = 100,
        KeepChatMsgNumOnServer = 100,
        ChatMessageValidDay = 3,
        BlacklistMaxSize = 50,
        MaxMailNumPerGroup = 100,
        MaxProtectedMailNum = 20,
        RemoveReceivedMailsAfterNDays = 30,
        PvpRequiredRiceBase = 125,
        PvpRequiredRicePerLevel = 150,
        PvpMaxLogNum = 50,
        PvpDailyRewardableCount = 5,
        PvpMaxBeRaidedCountWhenOffline = 5,
        OpScenario = 1,
        AfterTutorialScenario = 2,
    };

    // ------------------------------------------------------------------------------------------------ buildings

    // Only one thing is built at a time, so that a player can start one long wait on each visit.
    static readonly int[] CastleTimes = [0, 30, 4 * Minute, 20 * Minute, Hour, 2 * Hour, 4 * Hour, 7 * Hour, 10 * Hour, 12 * Hour];
    static readonly int[] CraftTimes = [20, 40, 3 * Minute, 10 * Minute, 30 * Minute, Hour, 2 * Hour, 4 * Hour, 6 * Hour, 8 * Hour];
    static readonly int[] FieldTimes = [10, 20, 2 * Minute, 6 * Minute, 15 * Minute, 40 * Minute, 90 * Minute, 3 * Hour, 5 * Hour, 7 * Hour];

    static readonly int[] RiceYields = [400, 440, 484, 536, 592, 652, 720, 792, 872, 960];
    static readonly int[] IronYields = [340, 376, 416, 460, 508, 560, 660, 816, 1020, 1272];
    static readonly int[] ManaYields = [240, 264, 292, 324, 360, 396, 456, 548, 692, 868];

    static readonly int[] AlwaysOne = [1, 1, 1, 1, 1, 1, 1, 1, 1, 1];

    /// <param name="Place">The position in the build list; -1 if it stands from the start and is never built.</param>
    /// <param name="Size">Width and height in cells.</param>
    /// <param name="Allowed">How many the castle's level allows, from level 1 to 10. Every level brings something new.</param>
    public sealed record Building(BuildingType Type, int Place, int Size, int[] Allowed)
    {
        /// <summary>Seconds that each level takes; empty if it has only one.</summary>
        public int[] Times { get; init; } = [];
        /// <summary>A level costs the factor times the level to the power of <see cref="PricePower"/>, the first one <see cref="FoundingPrice"/>.</summary>
        public (ResourceType Resource, int Factor) Price { get; init; }
        public ResourceType Stores { get; init; }
        /// <summary>The harvest of an hour at each level. A multiple of four, so that every quarter of an hour brings a whole number.</summary>
        public int[] Yields { get; init; } = [];
    }
    public static readonly Building[] Buildings =
    [
        new(RiceField, 1, 3, [1, 3, 3, 3, 3, 3, 4, 4, 4, 5])
        {
            Times = FieldTimes, Price = (ResourceType.Iron, 20), Stores = ResourceType.Rice, Yields = RiceYields,
        },
        new(Mine, 2, 3, [1, 3, 3, 3, 3, 3, 4, 4, 4, 5])
        {
            Times = FieldTimes, Price = (ResourceType.Rice, 20), Stores = ResourceType.Iron, Yields = IronYields,
        },
        new(Storage, 4, 3, [1, 1, 1, 1, 2, 2, 2, 2, 3, 3]) { Times = FieldTimes, Price = (ResourceType.Iron, 20), Stores = ResourceType.Mana },
        new(BuildingType.Gacha, -1, 3, AlwaysOne), // the gate with the mirror
        new(Arena, -1, 4, AlwaysOne),
        new(Forge, 7, 3, [0, 0, 1, 1, 1, 1, 1, 1, 1, 1]) { Times = CraftTimes, Price = (ResourceType.Iron, 20) },
        new(Factory, 6, 3, [0, 1, 1, 1, 1, 1, 1, 1, 1, 1]) { Times = CraftTimes, Price = (ResourceType.Rice, 20) },
        new(Academy, 5, 3, [0, 1, 1, 1, 1, 1, 1, 1, 1, 1]) { Times = CraftTimes, Price = (ResourceType.Rice, 20) },
        new(Base, -1, 4, AlwaysOne) { Times = CastleTimes, Price = (ResourceType.Iron, 60) }, // the castle
        // The well.
        new(CardExp, 3, 3, [1, 2, 2, 3, 3, 3, 3, 4, 4, 4])
        {
            Times = FieldTimes, Price = (ResourceType.Rice, 20), Stores = ResourceType.Mana, Yields = ManaYields,
        },
        new(Notice, -1, 2, AlwaysOne),
        new(Pve, -1, 3, AlwaysOne), // the roads to the quests
    ];

    // Most of the buildings' cost is iron. The garden's rice, like that from quests, is meant for the heroes.
    public const double PricePower = 3.35;
    public const int FoundingPrice = 5; // times the factor, also for the first research: building something costs more than planting a tree
    public const double HoursHeld = 8.25, HoursHeldGrowth = 0.5; // hours until full at level 1, and more for each level: a night, also after rounding
    public const int ManaCapacity = 3000; // without a storehouse
    public const int StoreHolds = 2000; // what a storehouse of level 1 adds
    public const double StoreGrowth = 1.38; // each further level

    // ------------------------------------------------------------------------------------------------ research

    /// <summary>A bonus that research gives. Its groups are numbered as the report screen expects them.</summary>
    public sealed record GardenBonus(BuffType Type, string Icon, params int[] Groups);
    public static readonly GardenBonus[] GardenBonuses =
    [
        new(ResearchSpeedUp, "bookshelf", 30401, 31801, 32801),
        new(RiceProductionUp, "wheat", 30201, 31101, 32101),
        new(IronProductionUp, "gold-mine", 30301, 31301, 32301),
        new(ManaProductionUp, "magic-potion", 30501, 31501, 32201),
        new(UpgradeBuildingSpeedUp, "castle", 30101, 31701, 32701),
        new(RiceStorageUp, "warehouse", 30601, 31201, 32601),
        new(IronStorageUp, "backpack", 30701, 31401, 32501),
        new(ManaStorageUp, "holy-grail", 30801, 31601, 32401),
        new(CraftItemSpeedUp, "gears", 30901, 32001, 32901),
        new(CraftEquipmentSpeedUp, "anvil", 31001, 31901, 33001),
    ];
    /// <summary>Levels and per cent a level, for the first, second and third group of each: 35 % in all.</summary>
    public static readonly (int Levels, int Percent)[] GardenSteps = [(1, 5), (6, 2), (6, 3)];

    /// <summary>Research that increases what quests bring. The server adds the bonus.</summary>
    public sealed record TravelBonus(QuestBonus Type, string Icon, params (int Group, int Levels, int Percent)[] Groups);
    public static readonly TravelBonus[] TravelBonuses =
    [
        new(QuestBonus.Rice, "wheat", (40201, 1, 10), (40601, 6, 5)),
        new(QuestBonus.Iron, "cog", (40301, 1, 10)),
        new(QuestBonus.Exp, "notebook", (40401, 1, 10)),
        new(QuestBonus.Material, "backpack", (40101, 1, 10), (40501, 6, 5)),
    ];

    // The trees from top to bottom: a row requires the one above it, and two bonuses below two others form two separate lines. The number is the
    // academy's level. A bonus that is listed again is the next of its groups.
    public static readonly (int Academy, BuffType[] Bonuses)[] GardenTree =
    [
        (1, [RiceProductionUp]),
        (1, [IronProductionUp, ManaProductionUp]),
        (2, [UpgradeBuildingSpeedUp]),
        (2, [RiceStorageUp, IronStorageUp, ManaStorageUp]),
        (3, [ResearchSpeedUp]),
        (3, [CraftItemSpeedUp, CraftEquipmentSpeedUp]),
        (4, [RiceProductionUp, IronProductionUp]),
        (4, [ManaProductionUp]),
        (5, [RiceStorageUp, IronStorageUp, ManaStorageUp]),
        (5, [UpgradeBuildingSpeedUp]),
        (5, [CraftItemSpeedUp, CraftEquipmentSpeedUp]),
        (6, [ResearchSpeedUp]),
        (6, [RiceProductionUp, IronProductionUp]),
        (7, [ManaProductionUp]),
        (7, [RiceStorageUp, IronStorageUp, ManaStorageUp]),
        (8, [UpgradeBuildingSpeedUp]),
        (8, [CraftItemSpeedUp, CraftEquipmentSpeedUp]),
        (8, [ResearchSpeedUp]),
    ];
    public static readonly (int Academy, QuestBonus[] Bonuses)[] TravelTree =
    [
        (2, [QuestBonus.Material]),
        (3, [QuestBonus.Rice, QuestBonus.Iron]),
        (4, [QuestBonus.Exp]),
        (5, [QuestBonus.Material, QuestBonus.Rice]),
    ];

    /// <summary>Seconds, by the academy's level. A recipe takes half as long.</summary>
    public static readonly int[] ResearchTimes =
        [60, 4 * Minute, 12 * Minute, 40 * Minute, 80 * Minute, 150 * Minute, 4 * Hour, 6 * Hour, 8 * Hour, 10 * Hour];
    // Rice, iron and mana, multiplied by the academy's level to the power of PricePower, or by FoundingPrice at level 1. Each further level of a group
    // costs a tenth more.
    // An academy of level 1 takes no mana, which new players have just spent on their heroes.
    public static readonly int[] ResearchPrice = [2, 6, 6], FirstResearchPrice = [2, 6, 0], RecipePrice = [4, 8, 0];

    // ------------------------------------------------------------------------------------------------ crafts

    public sealed record WorkshopRecipe(int Seconds, int Mana, params (int Material, int Amount)[] Materials);
    /// <summary>The first recipe makes battle item 1, and so on.</summary>
    public static readonly WorkshopRecipe[] WorkshopRecipes =
    [
        new(60, 0, (Herb, 1)),
        new(2 * Minute, 15, (Herb, 1), (Log, 1)),
        new(4 * Minute, 25, (Honey, 1), (Herb, 1)),
        new(6 * Minute, 40, (Log, 2), (Feather, 1)),
        new(10 * Minute, 60, (Honey, 2), (Feather, 1)),
        new(15 * Minute, 80, (Stone, 2), (Cloth, 1)),
        new(20 * Minute, 110, (Shell, 1), (Honey, 2)),
        new(30 * Minute, 140, (Dust, 1), (Cloth, 1)),
        new(40 * Minute, 180, (Horn, 1), (Dust, 1)),
        new(Hour, 240, (Sand, 1), (Dust, 1), (Honey, 2)),
    ];

    public sealed record ForgeRecipe(string Icon, int Seconds, int Iron, int Mana, params (int Material, int Amount)[] Materials);
    /// <summary>ForgeRarities lists what each recipe makes.</summary>
    public static readonly ForgeRecipe[] ForgeRecipes =
    [
        new("leather-boot", 3 * Minute, 120, 0, (Log, 3)),
        new("broadsword", 6 * Minute, 200, 0, (Log, 4), (Stone, 2)),
        new("leather-armor", 12 * Minute, 350, 0, (Stone, 4), (Feather, 2)),
        new("gloves", 20 * Minute, 600, 50, (Stone, 5), (Cloth, 3)),
        new("breastplate", 40 * Minute, 1000, 100, (Cloth, 4), (Shell, 2)),
        new("gem-necklace", Hour, 1500, 200, (Shell, 4), (Feather, 4)),
        new("visored-helm", 90 * Minute, 2200, 300, (Dust, 3), (Cloth, 5)),
        new("rune-sword", 2 * Hour, 3000, 450, (Horn, 3), (Dust, 4)),
        new("winged-sword", 3 * Hour, 4200, 600, (Horn, 5), (Shell, 5)),
        new("crown", 4 * Hour, 6000, 900, (Sand, 3), (Horn, 6)),
    ];

    // ------------------------------------------------------------------------------------------------ usable items

    // An id consists of the item's type, a GeneralItemType, and another digit.
    const int Apple = 11, Bread = 12, Grapes = 13, Dango = 14;
    const int Blossom = 31, Moon = 32, Gold = 33; // tickets
    const int Pass = 41;

    /// <param name="Gems">0 if it is free.</param>
    /// <param name="Max">How many a player can buy in a period; 0 for no limit.</param>
    public sealed record Offer(int Gems, int Max = 0, TimeResetMode Period = default);
    /// <param name="Effect">One of the effects that items of this type can have.</param>
    public sealed record UsefulItem(int Id, string Text, int Stars, string Icon, Enum? Effect = null, int Size = 0)
    {
        /// <summary>Null if the shop does not sell it.</summary>
        public Offer? Offer { get; init; }
    }
    public static readonly UsefulItem[] UsefulItems =
    [
        new(Apple, "apple", 1, "red-apple", RecoverItemEffectType.Quest, 20) { Offer = new(10, 5, EveryDay) },
        new(Bread, "bread", 3, "bread", RecoverItemEffectType.Quest_Full, Stamina) { Offer = new(60, 1, EveryDay) },
        new(Grapes, "grapes", 2, "grapes", RecoverItemEffectType.Quest_No_Over, 50) { Offer = new(25, 3, EveryDay) },
        new(Dango, "dango", 3, "dango", RecoverItemEffectType.QUest_Over, 50) { Offer = new(30, 3, EveryDay) },
        new(21, "boost_rice", 2, "sheaf-of-rice", RiceBoost, 24) { Offer = new(30) },
        new(22, "boost_iron", 2, "nut-and-bolt", IronBoost, 24) { Offer = new(30) },
        new(23, "boost_mana", 2, "crystal-ball", ManaBoost, 24) { Offer = new(30) },
        new(24, "boost_rice", 3, "sheaf-of-rice", RiceBoost, 72) { Offer = new(75) },
        new(25, "boost_iron", 3, "nut-and-bolt", IronBoost, 72) { Offer = new(75) },
        new(26, "boost_mana", 3, "crystal-ball", ManaBoost, 72) { Offer = new(75) },
        new(Blossom, "blossom", 1, "cherry-blossom") { Offer = new(10, 3, EveryDay) },
        new(Moon, "moon", 3, "crescent-moon") { Offer = new(45, 3, EveryWeek) },
        new(Gold, "gold", 5, "ticket") { Offer = new(400, 1, EveryMonth) },
        new(Pass, "pass", 2, "scroll") { Offer = new(3, 10, EveryDay) },
        new(51, "wind", 2, "balloon", Anything, 10 * Minute) { Offer = new(3) },
        new(52, "wind", 3, "balloon", Anything, Hour) { Offer = new(18) },
        new(53, "build", 1, "hammer-and-wrench", BuildingAction, 30 * Minute) { Offer = new(8) },
        new(54, "build", 2, "hammer-and-wrench", BuildingAction, 3 * Hour) { Offer = new(48) },
        new(55, "study", 1, "books", Research, 30 * Minute) { Offer = new(8) },
        new(56, "study", 2, "books", Research, 3 * Hour) { Offer = new(48) },
        new(57, "craft", 1, "gear", Crafting, 30 * Minute) { Offer = new(8) },
        new(58, "craft", 2, "gear", Crafting, 3 * Hour) { Offer = new(48) },
        new(59, "wind", 4, "balloon", Anything, 8 * Hour) { Offer = new(140, 3, EveryWeek) },
        new(61, "rice", 1, "rice", Pack.Rice, 500) { Offer = new(20) },
        new(62, "rice", 2, "rice", Pack.Rice, 3000) { Offer = new(110) },
        new(63, "iron", 1, "iron", Pack.Iron, 500) { Offer = new(20) },
        new(64, "iron", 2, "iron", Pack.Iron, 3000) { Offer = new(110) },
        new(65, "mana", 1, "mana", Pack.Mana, 300) { Offer = new(20) },
        new(66, "mana", 2, "mana", Pack.Mana, 1500) { Offer = new(95) },
        new(67, "letter", 2, "love-letter", Pack.PlayerExp, 100),
    ];
    public static readonly int[] PopularItems = [Apple, 21, 52, 62];
    public const int BoostMakes = 50, BoostHolds = 50; // per cent more while a booster runs

    /// <summary>Chat stickers; some of them move, and some have a sound.</summary>
    public sealed record Sticker(bool Moves = false, string Sound = "");
    public static readonly Sticker[] Stickers =
    [
        new(Moves: true, "evt_buildup_succeed_a"), new(), new(Moves: true), new(), new(Moves: true), new(Sound: "ui_error"),
        new(), new(), new(Sound: "evt_ascension"), new(), new(), new(),
    ];

    // Offers that the shop's screens can show, but that cannot be bought in this game.
    public sealed record GiftPack(int Id, string Text, int Price, int Max, TimeResetMode Period, params ObjData[] Things)
    {
        public bool IsPopular { get; init; }
    }
    public static readonly GiftPack[] GiftPacks =
    [
        new(1, "Pack_start", 100, 1, default, Item(Moon, 2), Rice(2000), Iron(2000)) { IsPopular = true },
        new(2, "Pack_builder", 150, 1, EveryWeek, Item(54, 3), Iron(5000)),
        new(3, "Pack_hero", 200, 1, EveryMonth, Item(Moon, 3), Mana(3000), Rice(5000)),
    ];
    public sealed record GemPack(int Id, string Text, string Icon, int Paid, int Free, bool IsPopular = false);
    public static readonly GemPack[] GemPacks =
    [
        new(11, "Gems_handful", "gems_1", 100, 0),
        new(12, "Gems_bag", "gems_2", 500, 50, IsPopular: true),
        new(13, "Gems_chest", "gems_3", 1500, 300),
        new(14, "Gems_cart", "gems_4", 4000, 1200),
    ];
    public static readonly (int Price, ObjData Thing, bool IsPopular)[] MonthlyPasses =
        [(150, Item(62), false), (150, Item(64), false), (300, Gem(20), true)];
    public const int FundGems = 50; // times the number of the area that was finished

    // ------------------------------------------------------------------------------------------------ draws

    /// <summary>Chances of a card's stars from 1 to 5, per thousand, by the table that gets its cards from them.</summary>
    public static readonly Dictionary<string, int[]> Odds = new()
    {
        ["gacha_2021_0531_free"] = [300, 500, 180, 20, 0],
        ["gacha_2021_0531_Premium"] = [0, 500, 350, 120, 30],
        ["gacha_2021_0531_Premium2"] = [0, 0, 700, 240, 60], // for the last card of ten
        ["gacha_2020_0309_Premium"] = [0, 500, 350, 120, 30],
        ["gacha_2020_0309_Premium2"] = [0, 0, 700, 240, 60],
        ["gacha_2019_1210_free"] = [0, 500, 380, 100, 20],
        ["gacha_2019_1210_free2"] = [0, 0, 700, 240, 60],
    };
    public const string NeighbourOdds = "gacha_2021_0531_free"; // brings only neighbours
    public static readonly int[] Neighbours = [.. Starters, 10006, 10010, 10012, 10014, 10016, 10017, 10022]; // the heroes of the blossom banner
    public const int NeighbourWeight = 4; // neighbours with up to three stars come this many times as often as other heroes, who can be found on quests
    public const int GuestWeight = 6; // a featured hero comes as often as six others

    /// <param name="Type">1 for the tutorial, 2 for a permanent banner, 3 for a temporary one, 4 for that of a player's first week.</param>
    public sealed record Banner(int Id, string Text, int Type)
    {
        public string Picture { get; init; } = "";
        public string Odds { get; init; } = "";
        public string LastOdds { get; init; } = "";
        public int Gems { get; init; }
        public int GemsForTen { get; init; }
        public ObjData? Ticket { get; init; }
        public ObjData? TicketForTen { get; init; }
        public bool HasPity { get; init; }
        public bool HasFreeDraw { get; init; }
        /// <summary>Draws that can be made before one is kept.</summary>
        public int Redraws { get; init; }
        /// <summary>Featured heroes.</summary>
        public int[] Guests { get; init; } = [];
        public int Order { get; init; }
    }
    public static readonly Banner[] Banners =
    [
        new(1, "first", 1) { Picture = "first_b" },
        new(2, "moon", 2)
        {
            Picture = "moon_b", Odds = "gacha_2021_0531_Premium", LastOdds = "gacha_2021_0531_Premium2", HasPity = true, Order = 20,
            Gems = OneSummon, GemsForTen = TenSummons, Ticket = Item(Moon), TicketForTen = Item(Gold),
        },
        new(3, "blossom", 2)
        {
            Picture = "blossom_b", Odds = NeighbourOdds, HasFreeDraw = true, Order = 10, Ticket = Item(Blossom), TicketForTen = Item(Blossom, 10),
        },
        new(4, "tea", 3)
        {
            Odds = "gacha_2020_0309_Premium", LastOdds = "gacha_2020_0309_Premium2", HasPity = true,
            Gems = OneSummon, GemsForTen = TenSummons, Guests = [10029, 10007, 10026],
        },
        new(5, "sun", 3)
        {
            Picture = "sun_b", Odds = "gacha_2020_0309_Premium", LastOdds = "gacha_2020_0309_Premium2", HasPity = true,
            Gems = OneSummon, GemsForTen = TenSummons, Guests = [10023, 10011, 10019],
        },
        new(6, "wish", 4) { Picture = "wish_b", Odds = "gacha_2019_1210_free", LastOdds = "gacha_2019_1210_free2", GemsForTen = 200, Redraws = 10 },
    ];

    // The first summon: five heroes, then shards of the starting team, and one new hero.
    public static readonly (int Hero, int Stars)[] FirstHeroes = [(10006, 2), (10016, 2), (10022, 2), (10005, 1), (10013, 1)];
    public const int FirstShards = 4;
    public static readonly (int Hero, int Stars)[] FirstSurprise = [(10026, 3), (10028, 3)];

    // ------------------------------------------------------------------------------------------------ missions

    /// <summary>What a mission asks for. The garden's missions and those of the first week number it differently.</summary>
    public sealed record Goal(GardenMissionType Garden, Week Week, string Text, int Value, int Value2 = 0, int Value3 = 0);
    static Goal Make(int recipe, int n) => new(GardenMissionType.CraftedSpecifiedBattleItem, default, "Mission_make", n, recipe);
    static Goal Smith(int recipe, int n) => new(GardenMissionType.CraftedSpecifiedEquipment, default, "Mission_forge", n, recipe);
    static Goal Win(int quest) => new(GardenMissionType.S1QuestCleared, Week.S1QuestCleared, "Mission_quest", quest);
    static Goal Study(int research) =>
        new(GardenMissionType.SpecifiedResearchFinished, Week.SpecifiedResearchFinished, "Mission_study", research, research / 10000);
    static Goal Raise(int heroes, int level) =>
        new(GardenMissionType.OwnsSpecifiedLevelCharaNumUpTo, Week.OwnsSpecifiedLevelCharaNumUpTo, "Mission_heroes", heroes, level);
    static Goal Shine(int area, int stars) => new(GardenMissionType.AreaStarNumUpTo, Week.AreaStarNumUpTo, $"Mission_stars_{area}", stars, area);
    static Goal Build(BuildingType type, int level, int n = 1) => new(GardenMissionType.BuildingNumUpTo, Week.BuildingNumUpTo,
        n > 1 ? "Mission_grow_many" : level > 1 ? "Mission_grow" : "Mission_build", n, (int)type, level);
    /// <summary>A goal that only missions of the first week have.</summary>
    static Goal Count(Week what, int n, int resource = 0) => new(default, what, $"Mission_week_{(int)what}", n, resource);

    public sealed record Mission(Goal Goal, params ObjData[] Reward);
    public sealed record Chapter(ObjData[] Gift, params Mission[] Missions);
    /// <summary>
    /// A chapter consists of the gift at its end and its missions, in the order in which the home screen suggests them.
    /// The castle comes before the buildings whose level it limits, and the heroes' levels before the quest that needs them. Rewards help with what
    /// comes next: wood before the workshop, iron before the forge, mana before a row of levels.
    /// </summary>
    public static readonly Chapter[] Chapters =
    [
        new([Gem(50), Item(Moon), Rice(100), Iron(300), Material(Log, 6)],
            new(Build(Mine, 1), Material(Herb, 2), Gem(5)),
            new(Win(201), Mana(50), Material(Herb, 3)),
            new(Build(RiceField, 2, 2), Iron(200)),
            new(Raise(5, 5), Item(Blossom), Gem(5)),
            new(Build(CardExp, 2, 2), Iron(200)),
            new(Win(203), Rice(150), Item(Apple)),
            new(Build(Storage, 1), Item(51, 2), Gem(5)),
            new(Build(Base, 2), Iron(200), Mana(50))),
        new([Gem(50), Item(Moon), Rice(600), Iron(600), Material(Stone, 6)],
            new(Build(Academy, 1), Iron(200), Gem(5)),
            new(Study(30201), SmallStones(1, 12), Mana(100), Item(55)),
            new(Build(Factory, 1), SmallStones(2, 12), Material(Honey, 4), Gem(5)),
            new(Study(10001), SmallStones(3, 12), Rice(200)),
            new(Make(1, 3), SmallStones(4, 12), BattleItem(1, 2), Gem(5)),
            new(Win(205), SmallStones(5, 12), Gem(10), Item(Blossom, 2)),
            new(Build(Base, 3), Iron(300), Mana(200), Item(53)),
            new(Raise(5, 8), Mana(200), Rice(300))),
        new([Gem(60), Item(Moon), Item(21), Rice(3000), Iron(3000)],
            new(Build(Forge, 1), Material(Log, 6), Gem(5)),
            new(Study(20001), Rice(400), Iron(400), Item(57)),
            new(Smith(1, 2), Material(Stone, 4), Mana(600), Gem(10)),
            new(Raise(5, 12), Mana(1000), Item(Apple, 2)),
            new(Win(210), Gem(20), Item(Moon)),
            new(Build(Base, 4), Rice(600), Iron(600)),
            new(Build(RiceField, 4, 2), Iron(600), Gem(5)),
            new(Shine(2, 24), Gem(10), Item(Blossom, 3))),
        new([Gem(70), Item(Moon, 2), Item(23), Rice(5000), Iron(3000)],
            new(Build(Base, 5), Item(54), Gem(10)),
            new(Build(Mine, 5, 2), Rice(1000), Gem(5)),
            new(Win(305), Material(Feather, 5), Gem(10), Item(Bread)),
            new(Study(30101), Rice(800), Iron(800)),
            new(Make(4, 4), BattleItem(4, 3), Gem(5)),
            new(Smith(3, 3), Material(Cloth, 6), Gem(10)),
            new(Raise(5, 16), Mana(2000), Item(65, 2)),
            new(Win(310), Gem(20), Item(Moon))),
        new([Gem(80), Item(Moon, 2), Item(24), Rice(5000), Iron(5000)],
            new(Build(Base, 6), Item(54, 2), Gem(10)),
            new(Build(CardExp, 6, 2), Iron(2000), Gem(5)),
            new(Win(407), Material(Shell, 5), Gem(10)),
            new(Study(31101), Rice(1500), Iron(1500)),
            new(Make(6, 5), BattleItem(6, 4), Gem(5)),
            new(Smith(5, 4), Material(Dust, 6), Gem(10)),
            new(Build(Base, 7), Item(59), Gem(15)),
            new(Raise(5, 25), Mana(2000), Item(66)),
            new(Win(503), Gem(20), Item(Moon))),
        new([Gem(150), Item(Gold), Item(26), Rice(10000), Iron(10000)],
            new(Build(Base, 8), Item(59), Gem(15)),
            new(Build(RiceField, 8, 3), Iron(5000), Gem(10)),
            new(Shine(5, 24), Material(Horn, 5), Gem(15)),
            new(Study(31701), Rice(3000), Iron(3000)),
            new(Smith(7, 2), Material(Sand, 4), Gem(15)),
            new(Raise(5, 38), Mana(4000), Item(66, 2)),
            new(Win(607), Gem(25), Item(Moon, 2)),
            new(Build(Base, 9), Item(59, 2), Gem(20)),
            new(Win(710), Gem(50), Item(Gold))),
    ];

    /// <summary>A mission can require that a quest is open, or a level of the castle.</summary>
    public sealed record DailyMission(DailyMissionType Type, int Amount, int Points)
    {
        public int Resource { get; init; }
        public int Quest { get; init; }
        public int Castle { get; init; }
    }
    public static readonly DailyMission[] DailyMissions =
    [
        new(DailyMissionType.PveNormalTimes, 5, 20),
        new(DailyMissionType.CollectRiceTimes, 1, 10),
        new(DailyMissionType.CollectIronTimes, 1, 10),
        new(DailyMissionType.CollectManaTimes, 1, 10),
        new(DailyMissionType.LevelUpBuildingTimes, 1, 10),
        new(DailyMissionType.LevelUpCharaTimes, 3, 10),
        new(DailyMissionType.PlayGachaTimes, 1, 10),
        new(DailyMissionType.PveDungeonTimes, 1, 20),
        new(DailyMissionType.PvpTimes, 2, 20),
        new(DailyMissionType.MakeItemNum, 2, 10) { Castle = 2 },
        new(DailyMissionType.MakeEquipmentNum, 1, 10) { Castle = 3 },
        new(DailyMissionType.LevelUpEquipmentTimes, 1, 10) { Castle = 3 },
        new(DailyMissionType.UseQuestBattleItemTimes, 1, 10) { Quest = 203 },
        new(DailyMissionType.UseAddResourceItemTimes, 1, 10) { Resource = MissionGoal.AnyResource, Castle = 2 },
    ];
    /// <summary>A hundred points open all chests.</summary>
    public sealed record Chest(int Points, params ObjData[] Things);
    public static readonly Chest[] Chests =
    [
        new(20, Rice(200), Iron(200)),
        new(40, Gem(5), Item(51, 2)),
        new(60, Mana(300), Item(Blossom), Item(Apple)),
        new(80, Gem(10), Item(Pass, 2)),
        new(100, Gem(20), Item(Blossom), Item(61)),
    ];

    /// <summary>The first week, day by day.</summary>
    public static readonly Mission[][] FirstWeek =
    [
        [
            new(Win(203), Gem(5), Item(63)),
            new(Build(Base, 2), Gem(5), Iron(150)),
            new(Count(Week.PlayedGachaCount, 2), Item(Blossom, 2)),
            new(Count(Week.LevelUpCharaCount, 10), Mana(300)),
            new(Count(Week.TakenDailyMissionRewardCount, 4), Item(51, 3), Gem(5)),
        ],
        [
            new(Study(30201), Gem(5), Item(55)),
            new(Count(Week.CraftedBattleItemNum, 3), BattleItem(2, 3), Rice(3000), Iron(2000)),
            new(Raise(5, 8), Mana(1000)),
            new(Win(206), Gem(5), Item(Apple, 2)),
            new(Build(Base, 3), Item(53, 2), Item(63)),
        ],
        [
            new(Count(Week.PlayedDailyDungeonCount, 2), Material(1, 5), Material(2, 5), Gem(5)),
            new(Count(Week.IsSentAglobalMessage, 1), Item(Blossom, 2), Gem(5)),
            new(Count(Week.UsedAddResourceItemNum, 2, MissionGoal.AnyResource), Rice(4000), Iron(4000)),
            new(Count(Week.TakenDailyMissionRewardCount, 15), Item(Moon), Gem(5)),
            new(Win(210), Gem(10), Mana(2000)),
        ],
        [
            new(Count(Week.CraftedEquipmentNum, 2), Material(Log, 6), Gem(5)),
            new(Count(Week.LevelUpEquipmentCount, 2), Iron(600), Gem(5)),
            new(Count(Week.PlayedPvpCount, 4), Gem(10), Item(Blossom, 2)),
            new(Build(Base, 4), Item(54), Gem(5)),
            new(Raise(5, 12), Mana(400), Item(Grapes)),
        ],
        [
            new(Count(Week.RarityUpCharaCount, 1), Material(3, 8), Material(4, 8), Material(5, 8)),
            new(Count(Week.UsedBattleItemNum, 5), BattleItem(3, 4), Item(21), Gem(5)),
            new(Build(RiceField, 4, 2), Iron(600), Gem(5)),
            new(Win(302), Gem(10), Item(Moon)),
            new(Count(Week.UsedBoostResourceItemNum, 1, MissionGoal.AnyResource), Item(61, 2), Item(63, 2)),
        ],
        [
            new(Count(Week.PlayedPvpCount, 8), Gem(10), Item(Blossom, 3)),
            new(Count(Week.PlayedDailyDungeonCount, 6), Material(Feather, 4), Gem(5)),
            new(Study(20002), Iron(800), Gem(5)),
            new(Raise(5, 14), Mana(800), Item(Bread)),
            new(Shine(2, 20), Item(Moon), Gem(5)),
        ],
        [
            new(Count(Week.PlayedGachaCount, 25), Item(Moon), Gem(10)),
            new(Count(Week.TakenDailyMissionRewardCount, 40), Gem(15), Item(Dango)),
            new(Build(Base, 5), Item(54, 2), Gem(10)),
            new(Win(306), Gem(15), Item(Moon)),
        ],
    ];
    public static readonly ObjData FirstWeekGift = Hero(10021, 5); // Rook, whom no banner features
    public const int FirstWeekDays = 10; // with three spare days for players who missed one

    /// <summary>One letter a day, repeated after four weeks. The seventh of each week has the biggest gift.</summary>
    public static readonly ObjData[][] DailyLetters =
    [
        [Rice(200)],
        [Iron(600)],
        [Item(Grapes)],
        [Gem(10)],
        [Item(Apple, 2)],
        [Mana(200)],
        [Gem(30), Item(Moon)],
        [Rice(600)],
        [Iron(600)],
        [Item(Bread)],
        [Gem(10)],
        [Item(51, 3)],
        [Mana(400), Item(21)],
        [Gem(30), Item(Moon)],
        [Rice(1500)],
        [Iron(1500)],
        [Item(Blossom), Item(Bread)],
        [Gem(15)],
        [Item(Apple, 2)],
        [Mana(800), Item(22)],
        [Gem(40), Item(Moon)],
        [Rice(3000)],
        [Iron(3000)],
        [Item(Blossom), Item(Bread)],
        [Gem(15)],
        [Item(52, 2)],
        [Mana(1500), Item(59)],
        [Gem(100), Item(Moon, 2)],
    ];
    public static readonly ObjData DailyTicket = Item(Blossom); // comes with each of them
    public static readonly ObjData[][] WelcomeLetters =
    [
        [Gem(20), Item(Apple, 2)],
        [Item(Moon), Rice(8000), Mana(3000)],
        [Gem(20), Iron(6000)],
        [Item(Blossom, 3)],
        [Gem(20), Item(53, 2)],
        [Item(Moon), Item(Grapes)],
        [Gem(40), Item(Dango)],
    ];

    /// <summary>Letters for achievements: a counter of the player's profile, the values to reach, and the gems for each.</summary>
    public sealed record Thanks(string Counter, int[] Marks, int[] Gems);
    public static readonly Thanks[] ThanksLetters =
    [
        new("s1_quest_play_count", [10, 50, 150, 400, 1000], [5, 10, 15, 20, 30]),
        new("building_upgrade_count", [10, 30, 60, 100, 150], [5, 10, 15, 20, 30]),
        new("chara_level_up_count", [20, 100, 250, 500, 1000], [5, 10, 15, 20, 30]),
        new("gacha_play_count", [20, 60, 120, 250, 500], [5, 10, 15, 20, 30]),
        new("crafted_battle_item_num", [10, 50, 150, 400], [5, 10, 15, 20]),
        new("crafted_equipment_num", [5, 20, 60, 150], [5, 10, 15, 20]),
        new("pvp_win_count", [3, 15, 50, 120], [5, 10, 15, 20]),
        new("daily_dungeon_play_count", [5, 25, 80, 200], [5, 10, 15, 20]),
        new("max_combo_in_one_turn", [4, 6, 8, 10], [5, 10, 15, 20]),
    ];

    // ------------------------------------------------------------------------------------------------ arena

    /// <param name="Until">The trophies at which the next league begins.</param>
    /// <param name="First">The gift on first reaching it.</param>
    /// <param name="Won">The trophies that a victory brings.</param>
    public sealed record League(int Until, ObjData[] First, ObjData[] Weekly, int Won, int Lost);
    public static readonly League[] Leagues =
    [
        new(150, [Gem(10)], [Gem(10), Item(Blossom)], 25, 5),
        new(400, [Gem(20)], [Gem(15), Item(Blossom, 2)], 25, 8),
        new(800, [Gem(30), Item(Moon)], [Gem(20), Item(Moon)], 25, 12),
        new(1400, [Gem(40), Item(Moon)], [Gem(30), Item(Moon)], 25, 16),
        new(2200, [Gem(60), Item(Moon, 2)], [Gem(45), Item(Moon, 2)], 25, 20),
        new(-1, [Gem(100), Item(Gold)], [Gem(70), Item(Moon, 3)], 25, 23),
    ];
    public const int TopRanks = 100; // players whose place counts in the last league

    // After the fifth duel of a day comes a letter with mana: between least and most, times the league's factor.
    public static int GetMinDuelMana(int wins) => 40 + 40 * wins;
    public static int GetMaxDuelMana(int wins) => 80 + 80 * wins;
    public static readonly float[] DuelManaFactors = [1, 1.25f, 1.5f, 2, 2.5f, 3, 3];

    // ------------------------------------------------------------------------------------------------ the map

    /// <summary>Cells along the wall. One level more with each chapter.</summary>
    public static readonly int[] Walls = [24, 28, 32, 36, 40, 44, 48];
    public const float WallCameraScale = 0.7f;
    public const int FirstFog = 16; // the part of the garden that the tutorial shows

    /// <summary>The castle first: it must be record 1.</summary>
    public static readonly (BuildingType Type, int X, int Y)[] FirstBuildings =
        [(Base, -2, -2), (RiceField, -7, -2), (BuildingType.Gacha, -2, 6), (Arena, 4, -2), (Pve, 6, 6), (Notice, 0, -6)];
    public static readonly (BuildingType Type, int X, int Y) TutorialBuilding = (Mine, -7, 4); // the first that the player builds: its cells stay free

    /// <summary>Four paths cross the lawn and frame the castle. One more leads to the gate in the wall, and short ones to the buildings.</summary>
    public static readonly (int X, int Y)[] Roads =
    [
        .. Enumerable.Range(-10, 20).SelectMany(n => new[] { (n, -3), (n, 2), (2, n) })
            .Concat(Enumerable.Range(-3, 13).Select(y => (-3, y)))
            .Concat(Enumerable.Range(-12, 9).Select(y => (-2, y)))
            .Concat([(-4, -1), (3, 0), (7, 3), (7, 4), (7, 5), (-1, 3), (-1, 4), (-1, 5)])
            .Distinct().Order(),
    ];

    /// <summary>The decorations that stand from the start.</summary>
    public static readonly (Decoration Kind, int X, int Y)[] FirstDecorations =
    [
        (Fountain, -8, -8), (Flowers, -3, -5), (Flowers, -1, -8), (Flowers, -3, -10), (Flowers, -4, -4), (Bench, -6, -5), (Tree, -4, 3),
        (Tree, 8, -1), (Cherry, -9, 0), (Cherry, 3, 7), (Cherry, 4, 4), (Maple, 4, -4), (Flowers, 1, 4),
    ];
    /// <summary>More of them along the wall and on the front lawn.</summary>
    public static readonly (Decoration Kind, int X, int Y)[] BorderDecorations =
    [
        (Tree, -11, -9), (Cherry, -9, -11), (Flowers, -11, -11), (Maple, -6, -11), (Tree, -11, -5), (Flowers, -11, -3), (Maple, -11, 0),
        (Flowers, -9, -5), (Flowers, -5, -9), (Lantern, -4, -11), (Lantern, 0, -11), (Cherry, 3, -11), (Tree, 7, -11), (Tree, 11, 8), (Cherry, 8, 11),
        (Maple, 11, 4), (Tree, 11, -1), (Tree, 4, 11), (Maple, 0, 11), (Cherry, -4, 11), (Cherry, 11, -6), (Flowers, 9, 9),
    ];

    /// <summary>The obstacles that stand from the start. Those beyond the wall come into the garden when it grows.</summary>
    public static readonly (Obstacle Kind, int X, int Y)[] FirstObstacles =
    [
        (Bush, 3, -6), // what the tutorial lets the player clear
        // Inside the first wall
        (WildCherry, -11, -10), (WildCherry, -11, 4), (WildTree, -11, 6), (WildCherry, 6, -11), (WildTree, 9, -7), (Stump, 10, -5), (Bush, 10, -11),
        (Rock, 10, -1), (Bush, -11, 11), (Stump, 7, -9), (WildTree, -11, -6), (Rock, -7, 11), (Rock, -5, -8), (Bush, -6, -10),
        // With wall level 2
        (Bush, -11, -14), (Bush, -12, 13), (WildTree, 12, 8), (Stump, 2, -14), (Rock, 6, 13), (Bush, 8, 13), (Bush, -14, 11), (Stump, 12, 13),
        (Stump, -14, -6), (WildTree, 12, -10),
        // With wall level 3
        (WildTree, -7, -15), (Bush, 14, -9), (WildTree, -15, -12), (WildTree, 14, -1), (Rock, 15, -6), (Crystal, 7, -15), (Boulder, -16, -4),
        (WildTree, 15, 4), (Stump, -14, -16), (Bush, -4, 14), (WildTree, 15, 9),
        // With wall level 4
        (Stump, 10, -18), (Rock, -7, -18), (WildTree, -18, -13), (WildTree, 14, -17), (Rock, 10, 17), (Bush, -17, 16), (Stump, -18, 11),
        (Crystal, -11, 17), (WildTree, -17, 0), (Rock, -17, -8), (Bush, 7, 17), (WildTree, -15, 17),
        // With wall level 5
        (WildCherry, 11, -20), (Ruin, 18, -20), (Stump, -19, 6), (WildCherry, 11, 19), (WildTree, -17, 18), (Stump, -19, 18), (Stump, -14, -20),
        (Stump, -20, -1), (WildTree, 3, 18), (WildTree, 19, -5), (Stump, 18, 17), (Bush, 18, 19), (Bush, 18, -7),
        // With wall level 6
        (Rock, 20, -3), (WildTree, 4, -21), (Stump, -22, 5), (Bush, -22, -19), (WildTree, 21, -20), (Rock, 20, 1), (Stump, -21, -22),
        (WildCherry, -5, 21), (WildCherry, 15, 20), (Stump, -14, -22), (WildCherry, -13, 20), (Boulder, 20, 12), (Bush, -21, -15),
        (WildTree, -22, 11),
        // With wall level 7
        (Rock, 1, 23), (WildTree, 23, -4), (WildCherry, -15, 22), (Bush, -9, 22), (WildCherry, 23, 1), (Bush, 23, -9), (WildCherry, 23, 17),
        (WildTree, -23, 15), (Rock, -24, 0), (Crystal, -17, 22), (Stump, 6, -24), (Ruin, 22, -7), (WildCherry, -24, 18), (Crystal, -24, -14),
        (Bush, 19, 23),
    ];

    /// <param name="Size">Width and height in cells.</param>
    /// <param name="Seconds">The time that it takes to clear it.</param>
    public sealed record ObstacleKind(string Text, int Size, int Seconds, ObjData Reward);
    public static readonly ObstacleKind[] Obstacles =
    [
        new("bush", 1, 10, Rice(60)),
        new("stump", 1, 30, Iron(100)),
        new("rock", 1, Minute, Iron(150)),
        new("tree", 1, 2 * Minute, Rice(200)),
        new("blossom", 1, 3 * Minute, Mana(80)),
        new("boulder", 2, 15 * Minute, Iron(800)),
        new("crystal", 1, 10 * Minute, Gem(3)),
        new("ruin", 2, 30 * Minute, Gem(8)),
    ];

    /// <param name="Castle">The level that the castle needs.</param>
    /// <param name="Max">Pieces that a garden can have.</param>
    public sealed record DecorationKind(string Name, int Size, ObjData Price, int Castle, int Max)
    {
        public bool IsRoad { get; init; }
    }
    public static readonly DecorationKind[] Decorations =
    [
        new("deco_path", 1, Rice(5), 1, 200) { IsRoad = true },
        new("deco_bricks", 1, Iron(10), 3, 200) { IsRoad = true },
        new("deco_flowers", 1, Rice(20), 1, 30),
        new("deco_tree", 1, Rice(40), 1, 30),
        new("deco_blossom", 1, Rice(60), 2, 30),
        new("deco_maple", 1, Rice(60), 2, 30),
        new("deco_lantern", 1, Iron(100), 2, 20),
        new("deco_flag", 1, Iron(150), 3, 12),
        new("deco_bench", 1, Iron(200), 3, 10),
        new("deco_fountain", 2, Iron(2500), 4, 4),
        new("deco_pillar", 1, Iron(1200), 5, 12),
        new("deco_pond", 3, Mana(2000), 5, 3),
        new("deco_tea", 2, Rice(5000), 6, 3),
        new("deco_statue", 2, Gem(60), 4, 2),
        new("deco_balloon", 2, Gem(120), 6, 2),
        new("deco_star", 1, Gem(40), 3, 8),
    ];
}
