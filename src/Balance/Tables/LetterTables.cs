/*
 * Builds the rows for the daily letters, the welcome letters and the arena's rewards. Each of the
 * two kinds of letters has one head row and a row for each letter, joined by item group 1. Types,
 * Ids and Nums split a list of things into three arrays, where the same position belongs to the
 * same thing. AddTo writes the letters and then leaves the arena to AddArena, where a league's
 * number is its place in Leagues.
 */
using Msg;
using static Game.Balance.CityKnobs;

namespace Game.Balance;

/// <summary>The letters that come each day and in the first week, and the rewards of the arena.</summary>
static class LetterTables
{
    public static void AddTo(MadeFiles files)
    {
        files.Add<DLoginbonusLine>(
            [new() { Id = 1, ItemGroupId = 1, TitleTextId = "Letter_day_title", DescriptionTextId = "Letter_day_text", Valid = 1 }], nameof(DailyLetters));
        // The ticket is added to the things of each day, in the last place. Every seventh letter
        // is special: 7, 14, 21 and so on.
        files.Add(DailyLetters.Select(things => things.Append(DailyTicket).ToList()).Select((things, i) => new DLoginbonusItemLine
        {
            Id = i + 1,
            ItemGroupId = 1,
            SpecialFlag = (i + 1) % 7 == 0 ? 1 : 0,
            ItemNType = things.Types(),
            ItemNId = things.Ids(),
            ItemNValue = things.Nums(),
        }), nameof(DailyLetters), nameof(DailyTicket));
        files.Add<ELoginbonusLine>(
        [
            new()
            {
                Id = 1,
                ItemGroupId = 1,
                TitleTextId = "Letter_welcome_title",
                DescriptionTextId = "Letter_welcome_text",
                ConditionType = 1,
                RunningDays = WelcomeLetters.Length,
                Valid = 1,
            },
        ], nameof(WelcomeLetters));
        // Here only the last letter is special, however many there are.
        files.Add(WelcomeLetters.Select((things, i) => new ELoginbonusItemLine
        {
            Id = i + 1,
            ItemGroupId = 1,
            SpecialFlag = i + 1 == WelcomeLetters.Length ? 1 : 0,
            ItemNType = things.Types(),
            ItemNId = things.Ids(),
            ItemNValue = things.Nums(),
        }), nameof(WelcomeLetters));
        files.Add(new DLoginbonusItemConstants { ItemKindMax = 3 }, nameof(DailyLetters));
        files.Add(new ELoginbonusItemConstants { ItemKindMax = 8 }, nameof(WelcomeLetters));
        AddArena(files);
    }

    static void AddArena(MadeFiles files)
    {
        // Reordering Leagues renumbers them here and in the weekly rewards below, so both tables
        // have to be made from the same list.
        files.Add(Leagues.Select((league, i) => new PvpLeagueLine
        {
            League = i + 1, RequiredTrophy = league.Until, RewardTypeN = league.First.Types(), RewardIdN = league.First.Ids(), RewardNumN = league.First.Nums(),
        }), nameof(Leagues));
        files.Add(Leagues.Select((league, i) => new RankingRewardsLine
        {
            Id = i + 1, League = i + 1, RewardTypeN = league.Weekly.Types(), RewardIdN = league.Weekly.Ids(), RewardNumN = league.Weekly.Nums(),
        }), nameof(Leagues));
        // The table needs a row for no wins too, so five duels give six rows: id 1 for 0 wins up
        // to id 6 for 5 wins.
        const int Duels = 5;
        files.Add(Enumerable.Range(0, Duels + 1).Select(wins => new Pvp5MatchesRewardsLine
        {
            Id = wins + 1,
            TitleId = "Letter_duels_title",
            InfoId = "Letter_duels_text",
            ElixirMin = GetMinDuelMana(wins),
            ElixirMax = GetMaxDuelMana(wins),
            TrophiesGainN = DuelManaFactors,
        }), nameof(GetMinDuelMana), nameof(GetMaxDuelMana), nameof(DuelManaFactors));
        // The list of gains is one longer than the list of losses: eight leagues give nine gains
        // and eight losses. Leagues must not be empty, or taking its last entry throws.
        files.Add(new Pvp5MatchesRewardsConstants
        {
            TrophiesGainN = [.. Leagues.Select(league => league.Won), Leagues[^1].Won], // the last value is also used for the top players
            TrophiesLeagueN = [.. Leagues.Select(league => league.Lost)],
            MaxRankForTrophiesLeagueTop = TopRanks,
        }, nameof(Leagues), nameof(TopRanks));
    }
}
