using Game.Master.Gacha;
using Msg;

namespace Game.Server;

/// <summary>Counts the draws whose cards the player has received, and knows when a banner that limits them is used up.</summary>
static class FinishedDraws
{
    public static void Count(HiddenData hidden, GachaConfigRecord banner) =>
        hidden.FinishedDraws[banner.MasterId] = hidden.FinishedDraws.GetValueOrDefault(banner.MasterId) + 1;

    public static bool IsUsedUp(HiddenData hidden, GachaConfigRecord banner) =>
        banner.MaxPlayCount > 0 && hidden.FinishedDraws.GetValueOrDefault(banner.MasterId) >= banner.MaxPlayCount;

    /// <summary>
    /// Saves of earlier versions have the count in the player's record of the banner. It stays there, so that it can be read again as long as
    /// the hidden data has not been saved.
    /// </summary>
    public static void TakeOver(PlayerLoginData saved, HiddenData hidden)
    {
        foreach (var record in saved.GachaList.Where(record => record.CurrentRedrawNums > 0))
            hidden.FinishedDraws.TryAdd(record.MasterId, record.CurrentRedrawNums);
    }
}
