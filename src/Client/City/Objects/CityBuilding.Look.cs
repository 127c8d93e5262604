namespace Game.City;

partial class CityBuilding
{
    /// <summary>The back half and the front half of the fence around the building.</summary>
    CityPicture[] fence = [];

    /// <summary>The bubble above it, if it has something to collect.</summary>
    public Node? Bubble => Marks.Bubble;

    /// <summary>The icon of the ring's button for the building's own function.</summary>
    string? RingIcon => Kind switch
    {
        BuildingType.RiceField => "rice",
        BuildingType.Mine => "mine",
        BuildingType.CardExp => "mana",
        BuildingType.Gacha => "gacha",
        BuildingType.Arena => "fight",
        BuildingType.Forge => "forge",
        BuildingType.Factory => "craft",
        BuildingType.Academy => "research",
        BuildingType.Notice => "board",
        BuildingType.Pve => "quest",
        _ => null,
    };

    public override bool Covers(Vector2 point) => base.Covers(point) || Array.Exists(fence, half => half.Covers(point));

    void ShowWork()
    {
        ShowFence(IsUpgrading);
        var task = Task;
        if (IsUpgrading) ShowActionProgress(Level == 0 ? "construction" : "building_up");
        else ShowProgress(GetTaskIcon(task.TaskType), task.EndTime, task.Duration * task.TotalNum);

        if (task.MakingNum > 0) City.Vfx.PlayCityLoopVfx(this, GetLoop(task.TaskType));
        else City.Vfx.StopCityLoopVfx(this);
    }

    static string GetTaskIcon(BuildingTaskType type) => type switch
    {
        BuildingTaskType.CraftEquipment => AssetAddress.RingIcon("forge"),
        BuildingTaskType.CraftBattleItem => AssetAddress.RingIcon("craft"),
        BuildingTaskType.AcademyResearch => AssetAddress.ProgressIcon("research_up"),
        _ => "",
    };

    static CityVfxType GetLoop(BuildingTaskType type) => type switch
    {
        BuildingTaskType.CraftEquipment => CityVfxType.EquipDevelopment,
        BuildingTaskType.CraftBattleItem => CityVfxType.ItemDevelopment,
        _ => CityVfxType.UnderStudy,
    };

    /// <summary>Shows or hides the fence. The sound of the builders plays when their work begins, and when the player returns to it.</summary>
    void ShowFence(bool isShown)
    {
        if (isShown == fence.Length > 0) return;
        foreach (var half in fence) half.Node.Destroy();
        fence = isShown ? [AddFence(isNear: false), AddFence(isNear: true)] : [];
        if (isShown) SoundEffects.Play("ui_building_start");
    }

    CityPicture AddFence(bool isNear)
    {
        var half = Body.Add("Fence").Add<CityPicture>();
        if (!isNear) half.Node.Index = Image.Node.Index;
        half.Show(AssetAddress.Fence(Cells.Width, isNear));
        return half;
    }
}
