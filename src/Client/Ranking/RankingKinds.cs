using System.ComponentModel;

namespace Game.Ranking;

/// <summary>Who is ranked. Only the players' ranking is running.</summary>
public enum RankingCaetory
{
    [Description("Rankings_text_01")] Player,
    [Description("Rankings_text_02")] Guild,
    [Description("Rankings_text_23")] Event,
}

/// <summary>What players are ranked by. Only trophies count so far.</summary>
public enum PlayerSubCategory
{
    [Description("Rankings_text_03")] Trophy,
    [Description("Rankings_text_46")] GradenPower,
    [Description("Rankings_text_47")] Annihilation,
    [Description("Rankings_text_48")] GradenPalace,
}

public enum GuildSubCategory
{
    [Description("Label_ranking_guild_power")] TotalGardenPower,
    [Description("Label_ranking_guild_defeats")] TotalAnnihilation,
}

public enum RankingStatus { Wait, Start, Calculating, Fin }
