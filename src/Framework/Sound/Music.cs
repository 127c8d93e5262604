namespace Tavix.Sound;

/// <summary>The music of the menus. Stories and quests name their own.</summary>
public static class Music
{
    /// <summary>The music of the title and the garden.</summary>
    public const string Home = "kq7_bgm_home_type-a";

    /// <summary>The music of the menus that lead to a battle.</summary>
    public const string Quests = "kq7_bgm_area";

    public const string Summoning = "kq7_bgm_gacha", Duel = "kq7_bgm_keikai";
    public const string Victory = "kq7_bgm_jingle_victory", Defeat = "kq7_bgm_jingle_lose";
}
