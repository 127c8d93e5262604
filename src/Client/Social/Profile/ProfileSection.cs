/*
 * Turns a player's records into titled groups of facts, which ProfileUI.ShowSections lists as
 * sections that fold open and shut. The current player gets three groups, another player's card
 * only the one about duels; both paths end in GetDuel, so the duel rows are the same for either.
 * Titles are text ids that ShowSections localizes, while values are finished text. Nothing is kept
 * between calls: facts are computed anew on each call, even for closed sections.
 */
using Game.Character;
using static Tavix.Utility.CommonFunc;

namespace Game.Social;

/// <summary>The sections of a profile, used for those that are open.</summary>
[Flags]
public enum AchievementFlags { None = 0, Base = 2, Duel = 4, Quest = 8, All = 255 }

/// <summary>Some facts about a player under a common heading.</summary>
sealed record ProfileSection(AchievementFlags Flag, string TitleId, Symbol Symbol, (string TitleId, string Value)[] Facts)
{
    public static ProfileSection[] Of(PlayerState player, ProfileData info) => [GetBase(player, info), GetOwnDuel(player, info), GetQuest(player, info)];

    /// <summary>
    /// Works from the card alone. A missing profile is replaced by a default object and a missing
    /// defence team counts as power 0, so the section keeps all its rows.
    /// </summary>
    public static ProfileSection Of(OtherPlayerInfo card, CoreTables tables)
    {
        var info = card.Profile ?? new();
        return GetDuel(card.Trophy, info, Grouped(info.MaxDefeatedPvpTeamPower), card.DefenseTeam?.GetPower(tables) ?? 0);
    }

    /// <summary>
    /// The first five rows are counters from the profile data; the rest are read from the player's
    /// research at the moment of the call.
    /// </summary>
    static ProfileSection GetBase(PlayerState player, ProfileData info)
    {
        return new(AchievementFlags.Base, Words.ProfileGarden, SocialSymbols.Garden,
        [
            (Words.RiceHarvested, Grouped(info.CollectedRiceNum)),
            (Words.IronMined, Grouped(info.CollectedIronNum)),
            (Words.BattleItemsMade, Grouped(info.CraftedBattleItemNum)),
            (Words.GearMade, Grouped(info.CraftedEquipmentNum)),
            (Words.ManaGathered, Grouped(info.CollectedManaNum)),
            (Words.FasterResearch, ResearchBuff(BuffType.ResearchSpeedUp)),
            (Words.FasterBuilding, ResearchBuff(BuffType.UpgradeBuildingSpeedUp)),
            (Words.MoreRicePerHour, ResearchBuff(BuffType.RiceProductionUp)),
            (Words.MoreIronPerHour, ResearchBuff(BuffType.IronProductionUp)),
            (Words.MoreManaPerHour, ResearchBuff(BuffType.ManaProductionUp)),
            (Words.MoreRoomForRice, ResearchBuff(BuffType.RiceStorageUp)),
            (Words.MoreRoomForIron, ResearchBuff(BuffType.IronStorageUp)),
            (Words.MoreRoomForMana, ResearchBuff(BuffType.ManaStorageUp)),
            (Words.FasterBattleItems, ResearchBuff(BuffType.CraftItemSpeedUp)),
            (Words.FasterGear, ResearchBuff(BuffType.CraftEquipmentSpeedUp)),
        ]);

        // Adds the sign without scaling, so the buff value must already be in percent: 15 becomes
        // "15%".
        string ResearchBuff(BuffType type) => $"{player.GetResearchBuffValue(type)}%";
    }

    static ProfileSection GetOwnDuel(PlayerState player, ProfileData info)
    {
        // GetDuel takes the smaller type that cards use, so the fields it reads are copied. If it
        // reads another one, copy that here too, or the player's own profile shows its default.
        var duels = new SimpleProfileData { MaxTrophy = info.MaxTrophy, PvpWinCount = info.PvpWinCount, MaxPvpWinCountInARow = info.MaxPvpWinCountInARow };
        // Without a deck for the chosen defence id, the power shown is 0.
        int defence = player.CharaComp.GetDeck(player.BaseComp.DefenseDeckId) is { } deck ? CharacterUtility.CalcDeckSumPower(player, deck) : 0;
        return GetDuel(player.BaseComp.Trophy, duels, Grouped(info.MaxDefeatedPvpTeamPower), defence);
    }

    /// <summary>
    /// The order here is the order on screen, and ShowSections lets the last fact draw the end of
    /// the card.
    /// </summary>
    static ProfileSection GetDuel(int trophy, SimpleProfileData info, string strongestBeaten, int defence) =>
        new(AchievementFlags.Duel, Words.ProfileArena, Symbols.Trophy,
        [
            (Words.ProfileTrophies, Grouped(trophy)),
            (Words.MostTrophies, Grouped(info.MaxTrophy)),
            (Words.DuelsWon, Grouped(info.PvpWinCount)),
            (Words.LongestWinningStreak, Grouped(info.MaxPvpWinCountInARow)),
            (Words.StrongestTeamBeaten, strongestBeaten),
            (Words.DefenceTeamPower, Grouped(defence)),
        ]);

    static ProfileSection GetQuest(PlayerState player, ProfileData info)
    {
        var tables = player.Tables.Core;
        // MaxBy gives null for an empty list of heroes, which leaves the value of that row blank
        // below. Among equally strong heroes the first in the list wins.
        var strongest = player.CharaComp.CharaList.MaxBy(hero => CharacterUtility.CalcCharaPower(tables, hero));
        return new(AchievementFlags.Quest, Words.ProfileQuests, Symbols.Quest,
        [
            (Words.LatestQuest, Localize(player.Tables.Quest.GetLastQuest(player).NameId)),
            (Words.StrongestHero, strongest == null ? "" : Localize(tables.CharacterTable[strongest.MasterId].NameId)),
            (Words.MostPiecesInTurn, $"{info.MaxErasedBlocksInOneTurn}"),
            (Words.LongestCombo, $"{info.MaxComboInOneTurn}"),
        ]);
    }
}
