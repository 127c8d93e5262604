using Game.Character;
using Game.InGame.Battle;

namespace Game.Battle.Results;

/// <summary>A condition of a quest, and whether its star is won.</summary>
/// <param name="IsNew">Whether this win has brought the star. Stars of earlier wins stay.</param>
public sealed record QuestStar(NormalAreaQuestRecord.Condition Condition, bool IsWon, bool IsNew);

/// <summary>Something that a quest has brought.</summary>
/// <param name="GiftOfLevel">The player's new level that it was a gift for; 0 for items that enemies dropped.</param>
/// <param name="Shards">The number of shards, for a hero that the player already had.</param>
public sealed record Find(ObjData Thing, int GiftOfLevel = 0, int? Shards = null);

/// <summary>Everything that a won quest has brought.</summary>
public sealed record BattleRewards(IReadOnlyList<QuestStar> Stars)
{
    public int Exp { get; init; }
    public int Iron { get; init; }
    public int Rice { get; init; }
    public IReadOnlyList<Find> Items { get; init; } = [];
    /// <summary>The player's total experience before this quest.</summary>
    public int ExpBefore { get; init; }
    /// <summary>Whether the quest was won with passes. The player has then seen no battle, and does not want to wait for the result either.</summary>
    public bool IsSkipped { get; init; }

    /// <summary>Returns the rewards of the quest that the server has just paid.</summary>
    public static BattleRewards OfCurrentQuest()
    {
        var quest = ParameterManager.Instance.QuestParameter;
        var before = quest.Before!;
        int expBefore = Math.Max(0, Player.BaseComp.Exp - quest.Exp);
        IEnumerable<Find> finds = [.. quest.Drops.Select(thing => new Find(thing)), .. GetGifts(Player, expBefore)];
        return new(GetStars(quest.Record, quest.Record!.GetAchievement(Player)?.All ?? [], before.Stars))
        {
            Exp = quest.Exp,
            Iron = quest.Iron,
            Rice = quest.Rice,
            Items = MarkShards(finds, before.Heroes),
            ExpBefore = expBefore,
            IsSkipped = quest.IsQuickPass,
        };
    }

    /// <summary>Returns the result of a practice battle. It earns nothing, but shows which stars it would have won.</summary>
    public static BattleRewards OfPractice(BattleCore battle) => new(GetStars(battle.Combat.Quest, battle.Stars, before: []));

    static QuestStar[] GetStars(IQuestRecord? quest, bool[] won, bool[] before) => quest is NormalAreaQuestRecord story
        ? [.. story.Conditions.Zip(won).Select((star, i) => new QuestStar(star.First, star.Second, IsNew: star.Second && !before.ElementAtOrDefault(i)))]
        : [];

    /// <summary>A hero that the player already has is turned into shards. If a new one comes twice, this happens to the second.</summary>
    static Find[] MarkShards(IEnumerable<Find> finds, IEnumerable<int> heroes)
    {
        HashSet<int> known = [.. heroes];
        return [.. finds.Select(find => find.Thing is { Type: ObjType.Chara } hero && !known.Add(hero.Id)
            ? find with { Shards = CharacterUtility.GetShards(Player.Tables.Core, hero.Num) }
            : find)];
    }

    static IEnumerable<Find> GetGifts(PlayerState player, int expBefore)
    {
        for (int level = player.QuestComp.GetPlayerLevel(expBefore) + 1; level <= player.QuestComp.Level; level++)
        {
            var gifts = player.Tables.Core.UserLevel[level];
            if (gifts.Gem > 0) yield return new(new() { Type = ObjType.FreeGem, Num = gifts.Gem }, level);
            if (gifts.ItemNum > 0) yield return new(new() { Type = (ObjType)gifts.ItemType, Id = gifts.ItemId, Num = gifts.ItemNum }, level);
        }
    }
}
