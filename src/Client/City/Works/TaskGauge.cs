using Game.Utility;

namespace Game.City;

static class TaskGauge
{
    /// <summary>Shows the remaining time of a task, on a bar that gets shorter.</summary>
    public static void ShowTimeLeft(this Gauge gauge, BuildingTaskState task)
    {
        int seconds = (int)DateTimeEx.GetLeftTimeSpan(task.EndTime, Player.CurrentServerTime).TotalSeconds;
        gauge.Text = DateTimeUtil.SecondToLocalizeTime(seconds);
        gauge.Value = Math.Min(1, seconds * 1000f / Math.Max(1, task.Duration * task.TotalNum));
    }
}
