using System.Globalization;
using Game.Utility;

namespace Game.Ranking;

/// <summary>How leagues, places and periods are shown on every screen of the rankings.</summary>
public static class RankingUtility
{
    /// <summary>What stands for a number that is not known.</summary>
    public const string Unknown = "--";
    public const int Medals = 3;

    /// <summary>A period counts as about to end when less than this is left.</summary>
    public static readonly TimeSpan LastDay = TimeSpan.FromHours(24);

    /// <summary>The server's time, as the clock of this device would show it.</summary>
    public static DateTime Now => DateTimeEx.LongToDateTime(Player.CurrentServerTime, utcFormat: false);

    public static int GetLeague(int trophy) => Player.Tables.Core.PvpLeague.GetLeague(trophy);

    public static string GetLeagueString(int trophy) => Localize(Player.Tables.Core.PvpLeague.GetLeagueName(trophy));

    /// <summary>The line below a player's name.</summary>
    public static string GetLeagueLine(int trophy) => Localize(Words.RankNumber, GetLeagueString(trophy));

    /// <summary>"1,240".</summary>
    public static string FormatNumber(int? number) => number is { } known ? CommonFunc.Grouped(known) : Unknown;

    /// <summary>It turns red on its last day.</summary>
    public static string GetCalcTimeString(DateTime start, DateTime end)
    {
        string period = string.Create(CultureInfo.InvariantCulture, $"{start:yyyy.MM.dd(tthh:mm)}～{end:yyyy.MM.dd(tthh:mm)}");
        return end - Now > LastDay ? period : $"<color=#FF0000>{period}</color>";
    }

    /// <summary>The medal of one of the first three; nothing for any other place.</summary>
    public static void LoadClownIcon(int rank, Picture picture) => picture.Show(rank switch
    {
        1 => ["UI/Ranking/icon_ranking_goldclown"],
        2 => ["UI/Ranking/icon_ranking_silverclown"],
        3 => ["UI/Ranking/icon_ranking_bronzeclown"],
        _ => [],
    });

    /// <summary>The shield of the league that so many trophies belong to.</summary>
    public static void LoadLeagueIcon(int trophy, Picture picture) => picture.Show($"UI/Ranking/league_{GetLeague(trophy)}", "Icons/Sample/sample_icon_league");

    /// <summary>The player himself, where the ranking has no entry for him.</summary>
    public static OtherPlayerInfo GetOwnCard() => new() { Name = Player.BaseComp.Name, Icon = Player.BaseComp.Icon };
}
