using System.Globalization;
using static Tavix.Language.StringLocalization;

namespace Tavix.Utility;

/// <summary>How numbers and times are written on all screens.</summary>
public static class CommonFunc
{
    /// <summary>Large amounts in thousands: "123K".</summary>
    public static string ConvertNumber(int num) => num < 100_000 ? Text($"{num}") : Text($"{num / 1000}K");

    /// <summary>Every digit, in groups of three: "12,300".</summary>
    public static string Grouped(long number) => Text($"{number:N0}");

    /// <summary>"Lv.24" in the player's language.</summary>
    public static string FormatLevel(int level) => Text($"{Localize("Label_level")}.{level}");

    /// <summary>"46%" for 0.46.</summary>
    public static string FormatPercent(float share) => Text($"{share * 100:0}%");

    /// <summary>"25:01:01", however many hours.</summary>
    public static string RemainTimeFormat(long seconds)
    {
        seconds = Math.Max(0, seconds);
        return Text($"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}");
    }

    /// <summary>How long until stamina is back: "05m10s", "1h01m01s", and nothing when it is.</summary>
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
    /// <summary>A duration in words: "2m5s". Days make seconds unimportant.</summary>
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
