using Game.Item;

namespace Game.City;

/// <summary>Speeds up the work of a forge, a workshop or an academy.</summary>
public sealed class DialogCitySkipTask : DialogCitySkipBase<SpeedUpTaskItemCellData>
{
    /// <param name="onSkipClose">Runs when the task is done, but not if the player closes the dialog earlier.</param>
    public void Set(int buildingId, Action? onSkipClose = null)
    {
        var task = Player.CityComp.GetTaskState(buildingId);
        Set(buildingId, task.TaskType == BuildingTaskType.AcademyResearch ? SpeedUpItemEffectType.Research : SpeedUpItemEffectType.Crafting, onSkipClose);
        Target.Icon.Show(GetIcon(task, Player.Tables.Core));
    }

    protected override (long EndTime, long Duration) GetWait()
    {
        var task = Player.CityComp.GetTaskState(BuildingId);
        return (task.EndTime, task.Duration * task.TotalNum);
    }

    protected override int QuickGemUpdate() => Player.CityComp.GetTaskSkipCost(BuildingId);

    static string[] GetIcon(BuildingTaskState task, CoreTables tables) => task.TaskType switch
    {
        BuildingTaskType.CraftEquipment => AssetAddress.Icon(tables.BuildingForgeSetting[task.TargetId]),
        BuildingTaskType.CraftBattleItem => AssetAddress.Icon(tables.BuildingFactorySetting[task.TargetId].GetProduct(1), tables),
        BuildingTaskType.AcademyResearch => AssetAddress.Icon(tables.BuildingAcademyResearchGroup[tables.BuildingAcademySetting.GetGroupId(task.TargetId)]),
        _ => [],
    };
}
