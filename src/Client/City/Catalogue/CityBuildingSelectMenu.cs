namespace Game.City;

/// <summary>
/// The catalogue as a menu, for callers that need it on a scene's stack of menus. It closes when the player has chosen or cancelled.
/// </summary>
public sealed class CityBuildingSelectMenu : MenuUIBase
{
    protected override bool BlursScene => false;

    public void Set(Action<SelectBuildingData> onSelect, Action onCancel, BuildingCategoryType categoryType, int buildingType) =>
        DlgMgr.CreateDialog<DialogCitySelect>(catalogue => catalogue.Set(onSelect + (_ => CloseUi()), onCancel + CloseUi, categoryType, buildingType));
}
