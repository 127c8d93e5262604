using System.ComponentModel;

namespace Game.Ranking;

/// <summary>The kinds of rankings. Only the one of players is running.</summary>
public enum RankingCaetory
{
    [Description(Words.RankingPlayers)] Player,
    [Description(Words.RankingGuilds)] Guild,
    [Description(Words.RankingEvents)] Event,
}

/// <summary>What players are ranked by. Only trophies are used so far.</summary>
public enum PlayerSubCategory
{
    [Description(Words.Trophies)] Trophy,
    [Description(Words.RankingGarden)] GradenPower,
    [Description(Words.RankingBattles)] Annihilation,
    [Description(Words.RankingCastle)] GradenPalace,
}

public enum GuildSubCategory
{
    [Description("Label_ranking_guild_power")] TotalGardenPower,
    [Description("Label_ranking_guild_defeats")] TotalAnnihilation,
}

public enum RankingStatus { Wait, Start, Calculating, Fin }
