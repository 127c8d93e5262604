/*
 * Builds the rows for the heroes and for what it takes to raise their level, rank and stars. The
 * stats in a hero's line are factors on those of its role, and growth is derived from the same
 * products, so a change to a role moves all heroes who have it. AddTo writes the tables, while
 * Characters also offers the heroes' rows to other code. The prices of stars are written once for
 * each color, with the ids of the stones taken from ItemTables.
 */
using static Game.Balance.BattleKnobs;

namespace Game.Balance;

/// <summary>Heroes and how they grow.</summary>
static class HeroTables
{
    /// <summary>
    /// The rows are built anew at each access, so keep the result if you need it more than once.
    /// </summary>
    public static IReadOnlyList<CharacterTableLine> Characters => [.. Heroes.Select(Describe)];

    public static void AddTo(MadeFiles files)
    {
        files.Add(Characters, nameof(Heroes), nameof(Roles), nameof(Growth), nameof(RankLevels));
        // The three lists are read side by side: ShardsOfCopy and FirstLevels need an entry for
        // each level cap.
        files.Add(LevelCaps.Select((cap, i) => new CharaRarityLine
        {
            Id = i + 1, MaxLevel = cap, TransformRankupItem = ShardsOfCopy[i], FirstLevel = FirstLevels[i],
        }), nameof(LevelCaps), nameof(ShardsOfCopy), nameof(FirstLevels));
        // Row n pays for the step from level n to n + 1, so the top level has no row: a TopLevel
        // of 60 gives rows 1 to 59.
        files.Add(Enumerable.Range(1, TopLevel - 1).Select(n => new LevelUpSettingLine { Id = n, RequiredExp = LevelMana(n), Cost = LevelRice(n) }),
            nameof(LevelMana), nameof(LevelRice), nameof(TopLevel));
        files.Add(RankShards.Select((shards, i) => new RankUpSettingLine { Id = i + 1, Rank = i + 1, ExtendMaxLevel = LevelsOfRank, RankupItem = shards }),
            nameof(RankShards), nameof(LevelsOfRank));
        files.Add(from color in ItemTables.AllColors from price in StarPrices.Index() select Describe(color, stars: price.Index + 1, price.Item),
            nameof(StarPrices));
    }

    static CharacterTableLine Describe(Hero hero, int index)
    {
        var role = Roles.FirstOrDefault(role => role.Type == hero.Role) ?? throw new InvalidDataException($"Hero {hero.Id}: there is no role {hero.Role}.");
        // Voices count from 1, so voice 1 takes the first timbre. Both 0 and a number past the end
        // find nothing and throw.
        string timbre = Timbres.ElementAtOrDefault(hero.Voice - 1) ?? throw new InvalidDataException($"Hero {hero.Id}: there is no voice {hero.Voice}.");
        // Kept unrounded, because the growth below is computed from these products too.
        double hp = role.Hp * hero.Hp, attack = role.Attack * hero.Attack, defence = role.Defence * hero.Defence;
        return new()
        {
            Id = hero.Id,
            No = index + 1,
            NameId = $"Hero_{hero.Id}_name",
            DescId = $"Hero_{hero.Id}_story",
            Attribute = (int)hero.Color,
            Type = (int)hero.Role,
            Mana = hero.Gauge,
            Hp = Round(hp),
            Atk = Round(attack),
            Def = Round(defence),
            Cri = role.Critical,
            Hit = role.Hit,
            Dgr = role.Dodge,
            GrowHp = Grow(hp),
            GrowAtk = Grow(attack),
            GrowDef = Grow(defence),
            HpNBase = Rise(hp),
            AtkNBase = Rise(attack),
            DefNBase = Rise(defence),
            EquipmentNum = 1,
            LvNActiveSkillId = [.. StarFactors.Select((_, i) => SkillTables.GetId(hero, stars: i + 1))],
            GachaVoice = Say("win"),
            AwakeVoice = Say("win"),
            AscensionVoice = Say("win"),
            SkillVoice = Say("skill"),
            DeckSetVoice = Say("tap1"),
            DamageVoice = Say("hit"),
            BattleStartVoice = Say("attack2"),
            BattleClearVoice = Say("win"),
            GameOverVoice = Say("lose"),
            AttackVoiceN = [Say("attack1"), Say("attack2"), Say("attack3")],
            EtcVoiceN = [Say("tap1"), Say("tap2"), Say("tap3"), Say("tap4")],
            VoiceNameId = $"Voice_{hero.Voice}",
            FragmentNameId = $"Hero_{hero.Id}_shards",
            FragmentInfoTextId = "Hero_shards_info",
            FragmentGetInfoTextId = "Hero_shards_where",
        };

        string Say(string word) => $"voice_{timbre}_{word}";
        // At least 1, so that a weak stat still grows: with a Growth of 0.05, a first value of 8
        // gives 0.4, which rounds to 0 and is raised to 1.
        static int Grow(double first) => Math.Max(1, Round(first * Growth));
        // Rounds only after multiplying by the levels. With a first value of 48 and a Growth of
        // 0.05, ten levels bring 24, while ten times the rounded growth of 2 would be 20.
        static int[] Rise(double first) => [.. RankLevels.Select(levels => Round(first * Growth * levels))];
        static int Round(double value) => (int)Math.Round(value);
    }

    /// <summary>
    /// The price leads from this number of stars to the next, which is why the messages name stars
    /// + 1. Color 3 with 2 stars gets id 32, so stars must stay below 10 for the ids to be unique.
    /// </summary>
    static RarityUpSettingLine Describe(int color, int stars, StarPrice price)
    {
        const int Places = 5;
        int things = price.Stones.Length + price.Materials.Length;
        if (things > Places) throw new InvalidDataException($"The price of star {stars + 1} has {things} stones and materials, but can only have {Places}.");
        // GetStone computes an id for any size, so a wrong size has to be caught here, or the
        // price would ask for an id outside the stones.
        foreach (var (size, _) in price.Stones)
            if (size < 1 || size > ItemTables.StoneSizes) throw new InvalidDataException($"The price of star {stars + 1}: there are no stones of size {size}.");
        List<(int Id, int Amount)> items = [.. price.Stones.Select(stone => (ItemTables.GetStone(stone.Size, color), stone.Amount)), .. price.Materials];
        // Fills the free places with -1 for both id and amount: two stones and one material leave
        // two such pairs. The check above keeps the count from going negative, which Repeat
        // refuses.
        items.AddRange(Enumerable.Repeat((-1, -1), Places - items.Count));
        return new()
        {
            Id = color * 10 + stars,
            Attribute = color,
            RarityId = stars,
            Cost = price.Rice,
            ItemIdN = [.. items.Select(item => item.Id)],
            ItemAmountN = [.. items.Select(item => item.Amount)],
        };
    }
}
