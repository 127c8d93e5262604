/*
 * Fills one banner with a ranking's name, its period or slogan, a warning sign and a status line.
 * RankingTopMenu adds a banner per category and calls Set, which works out the period and the
 * texts from the category and the server time. A press on the button hands the category back
 * through GoTo, so Set must have run before the first press.
 */
using System.Globalization;
using Tavix.Language;

namespace Game.Ranking;

/// <summary>A ranking in the overview. Only the running one is in colour, and shows the player's rank.</summary>
public sealed partial class RankingBanner : Component
{
    const int ResetHour = 4, EventDaysToEachSide = 3;

    RankingCaetory category;
    RankingTopMenu menu = null!;

    protected override void OnCreated() => goBtn.OnClickExt(() => menu.GoTo(category), UiSound.Select);

    public void Set(RankingCaetory category, OtherPlayerInfo? ownEntry, RankingTopMenu menu)
    {
        // GetPeriod and GetDescString read this field instead of a parameter, so it is assigned
        // before they are called.
        this.category = category;
        this.menu = menu;
        var now = RankingUtility.Now;
        var (start, end) = GetPeriod(now);
        bool isRunning = category == RankingCaetory.Player, endsSoon = end - now <= RankingUtility.LastDay;
        ApplyStyle(isRunning);
        nameText.Text = category.Description();
        descText.Text = GetDescString(isRunning ? RankingStatus.Start : RankingStatus.Wait, start, end);
        warningIcon.Text = isRunning && endsSoon ? "!" : "";
        // The player's own rank takes precedence over the hint that the ranking ends soon.
        statusText.Text = !isRunning ? "" : ownEntry is not null ? Localize(Words.YouAreRanked) : endsSoon ? Localize(Words.RankingEndsSoon) : "";
    }

    (DateTime Start, DateTime End) GetPeriod(DateTime now)
    {
        var today = now.Date.AddHours(ResetHour);
        if (category == RankingCaetory.Event) return (today.AddDays(-EventDaysToEachSide), today.AddDays(EventDaysToEachSide));
        // If now is 15 March 10:00, today is 15 March 04:00, and going 1 - 15 = -14 days leads to
        // 1 March 04:00. The period then ends on 1 April 04:00.
        var first = today.AddDays(1 - today.Day);
        return (first, first.AddMonths(1));
    }

    string GetDescString(RankingStatus status, DateTime start, DateTime end) => status switch
    {
        RankingStatus.Calculating => string.Create(CultureInfo.InvariantCulture, $"[{Localize(Words.RankingIsCounted)}] {start:(tthh:mm)}～{end:(tthh:mm)}"),
        RankingStatus.Start when category != RankingCaetory.Event => Localize(Words.ClimbTheRanking),
        RankingStatus.Fin => "",
        _ => RankingUtility.GetCalcTimeString(start, end),
    };
}
