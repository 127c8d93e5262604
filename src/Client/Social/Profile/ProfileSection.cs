using Game.Character;
using static Tavix.Utility.CommonFunc;

namespace Game.Social;

/// <summary>The sections of a profile that are open.</summary>
[Flags]
public enum AchievementFlags { None = 0, Base = 2, Duel = 4, Quest = 8, All = 255 }

/// <summary>Some of a player's records under one heading.</summary>
sealed record ProfileSection(AchievementFlags Flag, string TitleId, Symbol Symbol, (string TitleId, string Value)[] Facts)
{
    public static ProfileSection[] Of(PlayerState player, ProfileData info) => [GetBase(player, info), GetOwnDuel(player, info), GetQuest(player, info)];

    public static ProfileSection Of(OtherPlayerInfo card, CoreTables tables)
    {
        var info = card.Profile ?? new();
        return GetDuel(card.Trophy, info, Grouped(info.MaxDefeatedPvpTeamPower), card.DefenseTeam?.GetPower(tables) ?? 0);
    }

    static ProfileSection GetBase(PlayerState player, ProfileData info)
    {
        return new(AchievementFlags.Base, "PlayerProfile_text_37", SocialSymbols.Garden,
        [
            ("PlayerProfile_text_22", Grouped(info.CollectedRiceNum)),
            ("PlayerProfile_text_21", Grouped(info.CollectedIronNum)),
            ("PlayerProfile_text_38", Grouped(info.CraftedBattleItemNum)),
            ("PlayerProfile_text_39", Grouped(info.CraftedEquipmentNum)),
            ("PlayerProfile_text_61", Grouped(info.CollectedManaNum)),
            ("PlayerProfile_text_62", ResearchBuff(BuffType.ResearchSpeedUp)),
            ("PlayerProfile_text_63", ResearchBuff(BuffType.UpgradeBuildingSpeedUp)),
            ("PlayerProfile_text_64", ResearchBuff(BuffType.RiceProductionUp)),
            ("PlayerProfile_text_65", ResearchBuff(BuffType.IronProductionUp)),
            ("PlayerProfile_text_66", ResearchBuff(BuffType.ManaProductionUp)),
            ("PlayerProfile_text_67", ResearchBuff(BuffType.RiceStorageUp)),
            ("PlayerProfile_text_68", ResearchBuff(BuffType.IronStorageUp)),
            ("PlayerProfile_text_69", ResearchBuff(BuffType.ManaStorageUp)),
            ("PlayerProfile_text_70", ResearchBuff(BuffType.CraftItemSpeedUp)),
            ("PlayerProfile_text_71", ResearchBuff(BuffType.CraftEquipmentSpeedUp)),
        ]);

        string ResearchBuff(BuffType type) => $"{player.GetResearchBuffValue(type)}%";
    }

    static ProfileSection GetOwnDuel(PlayerState player, ProfileData info)
    {
        var duels = new SimpleProfileData { MaxTrophy = info.MaxTrophy, PvpWinCount = info.PvpWinCount, MaxPvpWinCountInARow = info.MaxPvpWinCountInARow };
        int defence = player.CharaComp.GetDeck(player.BaseComp.DefenseDeckId) is { } deck ? CharacterUtility.CalcDeckSumPower(player, deck) : 0;
        return GetDuel(player.BaseComp.Trophy, duels, $"{info.MaxDefeatedPvpTeamPower}", defence);
    }

    static ProfileSection GetDuel(int trophy, SimpleProfileData info, string strongestBeaten, int defence) =>
        new(AchievementFlags.Duel, "PlayerProfile_text_42", Symbols.Trophy,
        [
            ("PlayerProfile_text_29", Grouped(trophy)),
            ("PlayerProfile_text_31", Grouped(info.MaxTrophy)),
            ("PlayerProfile_text_30", Grouped(info.PvpWinCount)),
            ("PlayerProfile_text_32", Grouped(info.MaxPvpWinCountInARow)),
            ("PlayerProfile_text_43", strongestBeaten),
            ("PlayerProfile_text_27", $"{defence}"),
        ]);

    static ProfileSection GetQuest(PlayerState player, ProfileData info)
    {
        var tables = player.Tables.Core;
        var strongest = player.CharaComp.CharaList.MaxBy(hero => CharacterUtility.CalcCharaPower(tables, hero));
        return new(AchievementFlags.Quest, "PlayerProfile_text_40", Symbols.Quest,
        [
            ("PlayerProfile_text_25", Localize(player.Tables.Quest.GetLastQuest(player).NameId)),
            ("PlayerProfile_text_26", strongest == null ? "" : Localize(tables.CharacterTable[strongest.MasterId].NameId)),
            ("PlayerProfile_text_28", $"{info.MaxErasedBlocksInOneTurn}"),
            ("PlayerProfile_text_41", $"{info.MaxComboInOneTurn}"),
        ]);
    }
}
