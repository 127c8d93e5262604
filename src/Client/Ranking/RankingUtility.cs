using System.Globalization;
using Game.Utility;

namespace Game.Ranking;

/// <summary>Formats leagues, ranks and periods for all screens of the rankings.</summary>
public static class RankingUtility
{
    /// <summary>Shown in place of an unknown number.</summary>
    public const string Unknown = "--";
    public const int Medals = 3;

    /// <summary>A period is about to end when less than this is left.</summary>
    public static readonly TimeSpan LastDay = TimeSpan.FromHours(24);

    /// <summary>The server's time, in the time zone of this device.</summary>
    public static DateTime Now => DateTimeEx.LongToDateTime(Player.CurrentServerTime, utcFormat: false);

    public static int GetLeague(int trophy) => Player.Tables.Core.PvpLeague.GetLeague(trophy);

    public static string GetLeagueString(int trophy) => Localize(Player.Tables.Core.PvpLeague.GetLeagueName(trophy));

    /// <summary>Returns the line below a player's name.</summary>
    public static string GetLeagueLine(int trophy) => Localize(Words.RankNumber, GetLeagueString(trophy));

    /// <summary>Returns a number such as "1,240".</summary>
    public static string FormatNumber(int? number) => number is { } known ? CommonFunc.Grouped(known) : Unknown;

    /// <summary>Returns a period as a text, in red on its last day.</summary>
    public static string GetCalcTimeString(DateTime start, DateTime end)
    {
        string period = string.Create(CultureInfo.InvariantCulture, $"{start:yyyy.MM.dd(tthh:mm)}～{end:yyyy.MM.dd(tthh:mm)}");
        return end - Now > LastDay ? period : $"<color=#FF0000>{period}</color>";
    }

    /// <summary>Shows the medal for one of the first three ranks, and nothing for any other.</summary>
    public static void LoadClownIcon(int rank, Picture picture) => picture.Show(rank switch
    {
        1 => ["UI/Ranking/icon_ranking_goldclown"],
        2 => ["UI/Ranking/icon_ranking_silverclown"],
        3 => ["UI/Ranking/icon_ranking_bronzeclown"],
        _ => [],
    });

    /// <summary>Shows the shield of the league for this number of trophies.</summary>
    public static void LoadLeagueIcon(int trophy, Picture picture) => picture.Show($"UI/Ranking/league_{GetLeague(trophy)}", "Icons/Sample/sample_icon_league");

    /// <summary>Returns the current player's card, for when the ranking has no entry.</summary>
    public static OtherPlayerInfo GetOwnCard() => new() { Name = Player.BaseComp.Name, Icon = Player.BaseComp.Icon };
}
