using Game.Utility;

namespace Game.City;

static class TaskGauge
{
    /// <summary>The time that is left of a task, on a bar that shrinks with it.</summary>
    public static void ShowTimeLeft(this Gauge gauge, BuildingTaskState task)
    {
        int seconds = (int)DateTimeEx.GetLeftTimeSpan(task.EndTime, Player.CurrentServerTime).TotalSeconds;
        gauge.Text = DateTimeUtil.SecondToLocalizeTime(seconds);
        gauge.Value = Math.Min(1, seconds * 1000f / Math.Max(1, task.Duration * task.TotalNum));
    }
}
