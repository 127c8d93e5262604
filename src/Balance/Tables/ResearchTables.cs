/*
 * Turns the academy's recipes and its two trees of bonuses into three tables: the distinct gains,
 * a line for each level of research, and the groups with what they require. AddTo first collects
 * the groups from the three plural Describe methods and then derives all three tables from that
 * one list. Both trees go through Grow, which walks them storey by storey and asks a callback for
 * the details of each bonus. The tables refer to each other by computed ids, so a change to the id
 * arithmetic affects more than one of them.
 */
using Game.Master.Core;
using static Game.Balance.CityKnobs;

namespace Game.Balance;

/// <summary>The academy's recipes and trees.</summary>
static class ResearchTables
{
    /// <summary>The levels of one kind of research, one after the other.</summary>
    /// <param name="Id">The id of the group and of its first research.</param>
    /// <param name="Rank">The academy's level that the first research needs.</param>
    /// <param name="Before">The groups that it requires.</param>
    sealed record Group(int Id, ResearchCategory Category, int Rank, int[] Before, string Name, string Info, string Icon)
    {
        /// <summary>
        /// Each level takes its own id, counting up from the group's: a group 40 with 3 levels
        /// occupies 40 to 42, so no other group may start there.
        /// </summary>
        public int Levels { get; init; } = 1;
        /// <summary>What each level improves, and by how much; none for a recipe.</summary>
        public (int Bonus, int Percent) Gain { get; init; }
    }

    /// <summary>
    /// The academy's highest level, as ResearchTimes has one entry for each.
    /// </summary>
    static int Ranks => ResearchTimes.Length;

    public static void AddTo(MadeFiles files)
    {
        // Building the list here runs the lazy Grow to its end, so its checks throw before any
        // table is added.
        List<Group> groups = [.. DescribeRecipes(), .. DescribeGardenTree(), .. DescribeTravelTree()];
        string[] trees = [nameof(GardenTree), nameof(GardenBonuses), nameof(GardenSteps), nameof(TravelTree), nameof(TravelBonuses)];
        // Groups with the same gain share one line. Recipes have a gain of 0 percent and are left
        // out.
        files.Add(groups.Select(group => group.Gain).Where(gain => gain.Percent > 0).Distinct().Order()
            .Select(gain => new BuildingBaseSettingLine { Id = GetId(gain), Category = gain.Bonus, Percentage = gain.Percent }), trees);
        files.Add(from research in groups from level in Enumerable.Range(1, research.Levels) select Describe(research, level),
            [.. trees, nameof(ResearchTimes), nameof(ResearchPrice), nameof(FirstResearchPrice), nameof(RecipePrice), nameof(FoundingPrice)]);
        files.Add(groups.Select(group => new BuildingAcademyResearchGroupLine { GorupId = group.Id, IconId = group.Icon, PrevResearchN = group.Before }),
            trees);
    }

    /// <summary>
    /// Dividing by 10000 undoes the id made in DescribeRecipe and leaves the category, whatever the
    /// recipe's number below 10000.
    /// </summary>
    public static bool IsRecipe(int research) => (ResearchCategory)(research / 10000) is ResearchCategory.BattleItem or ResearchCategory.Equipment;

    /// <summary>
    /// Bonus 3 with 15 percent gets 315. Percentages must stay below 100, or bonus 3 with 100 would
    /// get the id of bonus 4 with 0.
    /// </summary>
    static int GetId((int Bonus, int Percent) gain) => gain.Bonus * 100 + gain.Percent;

    static BuildingAcademySettingLine Describe(Group group, int level)
    {
        bool isRecipe = IsRecipe(group.Id);
        // The needed rank rises by one after every two levels: from rank 2, levels 1 and 2 need 2,
        // levels 3 and 4 need 3, up to the highest rank.
        int rank = Math.Min(Ranks, group.Rank + (level - 1) / 2);
        // The factors stand for rice, iron and mana in this order, so each price list needs three.
        int[] price = [.. (isRecipe ? RecipePrice : rank == 1 ? FirstResearchPrice : ResearchPrice).Select(GetPrice)];
        return new()
        {
            Id = group.Id + level - 1,
            Category = (int)group.Category,
            Rank = rank,
            GroupId = group.Id,
            Level = level,
            Name = group.Name,
            Description = group.Info,
            Time = ResearchTimes[rank - 1] / (isRecipe ? 2 : 1),
            Rice = price[0],
            Iron = price[1],
            Mana = price[2],
            ReferId = GetId(group.Gain),
        };

        // A factor of 0 stays free. Otherwise each level adds a tenth of the factor, so level 3
        // asks for 1.2 times as much, besides what a higher rank adds.
        int GetPrice(int factor) => factor == 0 ? 0 : BuildingTables.GetPrice(factor * (1 + 0.1 * (level - 1)), rank);
    }

    /// <summary>Each recipe requires the one before it, and an academy whose level is the recipe's number.</summary>
    static IEnumerable<Group> DescribeRecipes() =>
    [
        .. BattleKnobs.BattleItems.Take(WorkshopRecipes.Length)
            .Select((item, i) => DescribeRecipe(ResearchCategory.BattleItem, i + 1, $"Item_{i + 1}", ItemTables.GetIcon(item))),
        .. ForgeRecipes.Select((recipe, i) => DescribeRecipe(ResearchCategory.Equipment, i + 1, $"Recipe_gear_{i + 1}", $"Icons/Forge/{recipe.Icon}")),
    ];

    static Group DescribeRecipe(ResearchCategory category, int number, string text, string icon)
    {
        int id = (int)category * 10000 + number;
        return new(id, category, number, number > 1 ? [id - 1] : [], $"{text}_name", $"{text}_info", icon);
    }

    static IEnumerable<Group> DescribeGardenTree() => Grow(GardenTree, ResearchCategory.Economic, (type, turn) =>
    {
        var bonus = GardenBonuses.FirstOrDefault(bonus => bonus.Type == type) ?? throw new InvalidDataException($"GardenBonuses lacks {type}.");
        // The steps depend on the turn alone: the second occurrence of any bonus takes the second
        // of GardenSteps.
        var (levels, percent) = TakeTurn(GardenSteps, turn, type);
        return (TakeTurn(bonus.Groups, turn, type), $"RESEARCH_{30000 + turn * 10 + (int)type}", bonus.Icon, levels, percent);
    });

    static IEnumerable<Group> DescribeTravelTree() => Grow(TravelTree, ResearchCategory.Military, (type, turn) =>
    {
        var bonus = TravelBonuses.FirstOrDefault(bonus => bonus.Type == type) ?? throw new InvalidDataException($"TravelBonuses lacks {type}.");
        // Unlike in the garden tree, each group brings its own levels and percentage.
        var (group, levels, percent) = TakeTurn(bonus.Groups, turn, type);
        return (group, $"Craft_{group}_name", bonus.Icon, levels, percent);
    });

    /// <summary>
    /// Turns count from 0, so a bonus with 3 groups may occur 3 times and the fourth occurrence
    /// throws.
    /// </summary>
    static T TakeTurn<T>(T[] groups, int turn, Enum bonus) => turn < groups.Length ? groups[turn]
        : throw new InvalidDataException($"A tree of the academy contains {bonus} {turn + 1} times, which is more often than it has groups.");

    /// <param name="find">Returns the group of a bonus, by how often the tree has already contained the bonus.</param>
    static IEnumerable<Group> Grow<T>(
        (int Academy, T[] Bonuses)[] tree, ResearchCategory category, Func<T, int, (int Id, string Name, string Icon, int Levels, int Percent)> find)
        where T : struct, Enum
    {
        // Counts over the whole tree, not per storey, so that a repeated bonus moves on to its
        // next group.
        var turns = new Dictionary<T, int>();
        int[] above = [];
        foreach (var (academy, bonuses) in tree)
        {
            if (academy < 1 || academy > Ranks) throw new InvalidDataException($"Research for {bonuses[0]}: the academy has no level {academy}.");
            List<int> storey = [];
            foreach (var bonus in bonuses)
            {
                int turn = turns.GetValueOrDefault(bonus), number = Convert.ToInt32(bonus);
                turns[bonus] = turn + 1;
                var (id, name, icon, levels, percent) = find(bonus, turn);
                // Between two storeys of two, each research requires only the one straight above
                // it. In other cases it requires the whole storey above, and on the first storey
                // nothing.
                bool isInLine = above.Length == 2 && bonuses.Length == 2;
                yield return new(id, category, academy, isInLine ? [above[storey.Count]] : above, name, $"Research_info_{number}", $"Icons/Research/{icon}")
                {
                    Levels = levels, Gain = (number, percent),
                };
                // Must follow the yield, which uses the count as the position of the current
                // bonus.
                storey.Add(id);
            }
            above = [.. storey];
        }
    }
}
