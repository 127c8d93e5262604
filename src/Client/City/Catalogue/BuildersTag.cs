/*
 * Shows a countdown for the builders' running action. Refresh runs through Follow and once a
 * second, and reads the action afresh each time, so the tag keeps no state about the work itself.
 */
using Game.Utility;

namespace Game.City;

/// <summary>The time that the builders still need for their current work. It is hidden while they have none.</summary>
sealed class BuildersTag : Component
{
    ProgressTag tag = null!;

    protected override void Build()
    {
        tag = Node.Add("Progress").Add<ProgressTag>();
        Node.Add<AssetSlot<Sprite>>().Load([AssetAddress.ProgressIcon("construction")], sprite => tag.Symbol = sprite);
    }

    protected override void OnCreated()
    {
        this.Follow(Refresh);
        this.EverySecond(Refresh);
    }

    void Refresh()
    {
        var work = Player.CityComp.GetRunningAction();
        tag.Node.Active = work is not null;
        if (work is null) return;
        var left = DateTimeEx.GetLeftTimeSpan(Player.CityComp.GetActionEndTime(work), Player.CurrentServerTime);
        // The text stops at one second, so 0.4 seconds left still reads as 1. The second value is
        // the share of the duration that remains, so it falls as the work goes on.
        tag.Show(CityUtil.FormatTimeStr((int)Math.Max(1, left.TotalSeconds)), (float)left.TotalMilliseconds / Player.CityComp.GetBuildingActionDuration(work));
    }
}
