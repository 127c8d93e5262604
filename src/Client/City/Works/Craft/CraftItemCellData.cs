using Game.Master.Gacha;

namespace Game.City;

/// <summary>A recipe of the forge or the workshop. Its id is also the level that the building needs.</summary>
/// <param name="Icon">The addresses of its picture.</param>
public sealed record CraftItemCellData(int BuildingId, BuildingTaskType Work, int MasterId, string NameId, string DescId, string[] Icon, int Rarity)
{
    public bool IsForge => Work == BuildingTaskType.CraftEquipment;
    public Recipe Recipe => Player.CityComp.GetRecipe(Work, MasterId)!;

    /// <summary>The building's current task, which may be for another recipe.</summary>
    public BuildingTaskState Task => Player.CityComp.GetTaskState(BuildingId);

    /// <summary>The number of further pieces for which the player has the materials.</summary>
    public int CountMax => CityUtil.GetCountMax(Player, Recipe);

    /// <summary>The text of the condition that the player has yet to meet; null if there is none.</summary>
    public string? UnlockCondition
    {
        get
        {
            var building = Player.CityComp.GetBuilding(BuildingId)!;
            if (Player.CityComp.IsUnlocked(building, MasterId)) return null;
            if (Player.CityComp.GetCurrentBuildingLevel(building) < MasterId) return Localize(Words.NeedsBuildingLevel, MasterId);
            var category = IsForge ? ResearchCategory.Equipment : ResearchCategory.BattleItem;
            var research = Player.Tables.Core.BuildingAcademySetting.GetRecordFromCategory((int)category, MasterId);
            return Localize(Words.NeedsResearchFirst, Localize(research?.Name ?? ""));
        }
    }

    /// <summary>Returns the recipes of a building. Those of the forge have the frame of the rarest piece that they can make.</summary>
    public static List<CraftItemCellData> Of(int buildingId, BuildingTaskType work)
    {
        var tables = Player.Tables.Core;
        return [.. work == BuildingTaskType.CraftEquipment ? tables.BuildingForgeSetting.Records.Values.Select(OfForge)
            : tables.BuildingFactorySetting.Records.Values.Select(OfFactory)];

        CraftItemCellData OfForge(BuildingForgeSettingRecord row) => new(buildingId, work, row.Id, row.Name, row.Description, AssetAddress.Icon(row),
            Player.Tables.GetForgeYield(row.Id).Max(kind => (int?)kind.Rarity) ?? 1);

        CraftItemCellData OfFactory(BuildingFactorySettingRecord row)
        {
            var item = tables.ItemSetting[row.Item];
            return new(buildingId, work, row.Id, item.NameTextId, item.InfoTextId, AssetAddress.Icon(item), item.Rarity);
        }
    }

    public void ShowIcon(ItemIcon icon) => icon.Slot<Sprite>().Load(Icon, sprite => icon.Show(sprite, Rarity));
}
