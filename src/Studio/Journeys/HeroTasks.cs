using Game.Character;

namespace Game.Journeys;

/// <summary>
/// Improves one favourite hero of each colour: at once if a mission or the story needs it, otherwise with the resources that are left.
/// </summary>
static class HeroTasks
{
    /// <summary>How many levels a star or a rank counts when a favourite is chosen.</summary>
    const int LevelsPerStep = 6;

    public static void GrowHeroes(this JourneyPlayer me)
    {
        var player = me.State;
        foreach (var hero in GetFavourites(player)) me.Try(new RankUpCharaCmd { MasterId = hero.MasterId });
        foreach (var hero in GetStarCandidates(player)) me.Try(new RarityUpCharaCmd { MasterId = hero.MasterId });
        while (GetFavourites(player).Where(hero => !IsCapped(player, hero)).MinBy(hero => hero.Level) is { } lowest && IsWorthALevel(player, lowest))
            if (!me.Try(new LevelUpCharaCmd { MasterId = lowest.MasterId, TargetLevel = lowest.Level + 1 })) return;
    }

    public static IEnumerable<CharaRarityUpInfoMaster> GetNeededStars(this PlayerState player) =>
        GetStarCandidates(player).Select(hero => player.GetRarityUpInfo(hero)).OfType<CharaRarityUpInfoMaster>();

    static List<CharaData> GetStarCandidates(PlayerState player) => player.IsRequired(SevenDaysMissionType.RarityUpCharaCount)
        ? [player.CharaComp.CharaList.OrderBy(hero => hero.Rarity).ThenByDescending(hero => hero.Level).First()]
        : [.. GetFavourites(player).Where(hero => IsCapped(player, hero))];

    static bool IsCapped(PlayerState player, CharaData hero) => hero.Level >= player.GetCharaMaxLevel(hero);

    static bool IsWorthALevel(PlayerState player, CharaData hero)
    {
        if (player.IsRequired(DailyMissionType.LevelUpCharaTimes)) return true;
        var (rice, mana) = player.CharaComp.GetLevelUpPrice(hero, hero.Level + 1)!.Value;
        // Otherwise there would not be enough rice for the long order at the end of the visit.
        if (!player.CanSpare([new() { Type = ObjType.Rice, Num = (int)rice }])) return false;
        // Without a mission, half of the mana is kept for academy and forge.
        return hero.Level < player.GetNeededHeroLevel() || player.BaseComp.Mana - mana >= player.BaseComp.ManaMaxNum / 2
            || !player.IsUpTo(player.Tables.Quest.GetLastQuest(player));
    }

    static List<CharaData> GetFavourites(PlayerState player) => [.. player.CharaComp.CharaList
        .GroupBy(hero => player.Tables.Core.CharacterTable[hero.MasterId].Attribute)
        .Select(colour => colour.MaxBy(hero => hero.Level + LevelsPerStep * (hero.Rarity + hero.CharaRank))!)];
}
