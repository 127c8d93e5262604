using System.Globalization;
using static Tavix.Language.StringLocalization;

namespace Tavix.Utility;

/// <summary>The formats of numbers and times on all screens.</summary>
public static class CommonFunc
{
    /// <summary>Shortens large amounts to thousands: "123K".</summary>
    public static string ConvertNumber(int num) => num < 100_000 ? Text($"{num}") : Text($"{num / 1000}K");

    /// <summary>Formats a number with all digits, in groups of three: "12,300".</summary>
    public static string Grouped(long number) => Text($"{number:N0}");

    /// <summary>Formats a level: "Lv.24" in the player's language.</summary>
    public static string FormatLevel(int level) => Text($"{Localize("Label_level")}.{level}");

    /// <summary>Formats a share: "46%" for 0.46.</summary>
    public static string FormatPercent(float share) => Text($"{share * 100:0}%");

    /// <summary>Formats a duration: "25:01:01", with any number of hours.</summary>
    public static string RemainTimeFormat(long seconds)
    {
        seconds = Math.Max(0, seconds);
        return Text($"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}");
    }

    /// <summary>Formats the time until stamina is full: "05m10s" or "1h01m01s"; empty when it is full.</summary>
    public static string FormatStaminaTimeStr(int time) => time switch
    {
        <= 0 => "",
        < 3600 => Text($"{time / 60:00}m{time % 60:00}s"),
        _ => Text($"{time / 3600}h{time / 60 % 60:00}m{time % 60:00}s"),
    };

    static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}

public static class DateTimeUtil
{
    /// <summary>Formats a duration in words: "2m5s". From one day on, seconds are left out.</summary>
    public static string SecondToLocalizeTime(int time)
    {
        int days = time / 86400, hours = time / 3600 % 24, minutes = time / 60 % 60, seconds = time % 60;
        string text = "";
        if (days > 0) text += days + Localize("Time_day");
        if (time >= 3600) text += hours + Localize("Time_hour");
        if (time >= 60) text += minutes + Localize("Time_minute");
        if (time < 60 || seconds > 0 && days == 0) text += seconds + Localize("Time_second");
        return text;
    }
}
