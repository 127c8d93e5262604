using Game.InGame.Battle;

namespace Game.Battle.Results;

/// <summary>A condition of a quest, and whether its star is won.</summary>
public sealed record QuestStar(NormalAreaQuestRecord.Condition Condition, bool IsWon);

/// <summary>Something that a quest has brought.</summary>
/// <param name="GiftOfLevel">The player's new level that it was a gift for; 0 for items that enemies dropped.</param>
public sealed record Find(ObjData Thing, int GiftOfLevel = 0);

/// <summary>Everything that a won quest has brought.</summary>
public sealed record Spoils(IReadOnlyList<QuestStar> Stars)
{
    public int Exp { get; init; }
    public int Iron { get; init; }
    public int Rice { get; init; }
    public IReadOnlyList<Find> Finds { get; init; } = [];
    /// <summary>The player's total experience before this quest.</summary>
    public int ExpBefore { get; init; }

    /// <summary>Returns the rewards of the quest that the server has just paid. Stars from earlier wins stay lit.</summary>
    public static Spoils OfHeldQuest()
    {
        var quest = ParameterManager.Instance.QuestParameter;
        bool[] won = quest.Record!.GetAchievement(Player)?.All ?? [];
        int expBefore = Math.Max(0, Player.BaseComp.Exp - quest.Exp);
        return new(GetStars(quest.Record, won))
        {
            Exp = quest.Exp,
            Iron = quest.Iron,
            Rice = quest.Rice,
            Finds = [.. quest.Drops.Select(thing => new Find(thing)), .. GetGifts(Player, expBefore)],
            ExpBefore = expBefore,
        };
    }

    /// <summary>Returns the result of a practice battle. It earns nothing, but shows which stars it would have won.</summary>
    public static Spoils OfPractice(BattleCore battle) => new(GetStars(battle.Combat.Quest, battle.Stars));

    static QuestStar[] GetStars(IQuestRecord? quest, bool[] won) =>
        quest is NormalAreaQuestRecord story ? [.. story.Conditions.Zip(won, (condition, isWon) => new QuestStar(condition, isWon))] : [];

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
