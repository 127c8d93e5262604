using Game.Item;

namespace Game.City;

/// <summary>
/// A card of the catalogue. The whole card is a button. It says if the builders are busy and, if the player cannot pay, asks for gems or offers
/// resources first.
/// </summary>
public sealed partial class SelectBuildingCellView : ListCell
{
    SelectBuildingData? data;
    Action<SelectBuildingData> onSelect = null!;
    DialogManager dialogManager = null!;

    bool IsEnough => data?.Price is not { } price || Player.GetNum(price.Type) >= price.Num;

    protected override void OnCreated()
    {
        selectButton.OnClickExt(OnClick, UiSound.Select);
        this.Follow(RefreshCellView);
    }

    public void Set(SelectBuildingData data, Action<SelectBuildingData> onSelect, DialogManager dialogManager)
    {
        this.data = data;
        this.onSelect = onSelect;
        this.dialogManager = dialogManager;
        Show(data);
        RefreshCellView();
    }

    public override void RefreshCellView()
    {
        if (data?.Price is { } price) craftResource.Set(price.Type, price.Num, IsEnough);
    }

    void OnClick()
    {
        if (data is not { IsPossible: true } card) return;
        var construction = new UpgradeBuildingCmd { Category = card.Type, MasterId = card.Id };
        if (card.Type == BuildingCategoryType.Building && CityBase.WarnIfBuildersAreBusy(construction, Words.NewBuilding)) return;
        if (card.Price is { Type: ObjType.FreeGem } gems) dialogManager.CreateUseGemConfirm("BUD_DECORATION_BUILD", gems.Num, () => onSelect(card));
        else if (card.Price is { } price && !IsEnough) dialogManager.CreateDialog<DialogResourceItemList>(dialog => dialog.Set(price.Type, price.Num));
        else onSelect(card);
    }
}
