/*
 * Lets the player choose with a slider how many pieces of a recipe to make, and keeps the amount
 * and the material rows in step with it. Set fills the dialog for one recipe; each slider move
 * writes Cmd.AddingNum and calls Refresh, which multiplies the costs. The base class sends the
 * same Cmd, so the amount requested is the one last shown.
 */
using Game.Sdk;

namespace Game.City;

/// <summary>Asks how many pieces of a recipe to make, and shows what they cost.</summary>
public sealed class DialogCityCraftSetting : DialogCityTaskSetting
{
    CraftItemCellData cellData = null!;
    Label count = null!;
    SliderEx slider = null!;
    CraftMaterial[] materials = [];

    protected override string ActionTextId => Words.Craft;

    IEnumerable<ObjData> Materials => cellData.Recipe.Costs.Where(cost => cost.Type == ObjType.Material);

    protected override void Build()
    {
        base.Build();
        var picker = Column.AddRow("Picker", 76 + AmountSlider.Height);
        count = picker.Add("Count").FromTop(0, -10, picker.Size.X, 80).AddLabel(Styles.Huge);
        slider = picker.Add("Slider").FromTop(0, 60, picker.Size.X, AmountSlider.Height).Add<SliderEx>();
    }

    public void Set(CraftItemCellData cellData)
    {
        this.cellData = cellData;
        ShowWords(Localize(cellData.NameId), Localize(cellData.DescId));
        cellData.ShowIcon(Icon.Add<ItemIcon>());
        // The rows for materials come before SetRequired, which puts the resource rows below
        // whatever the column already holds.
        materials = AddMaterials(Column, Materials.Count());
        SetRequired(cellData.BuildingId, cellData.Work, cellData.MasterId);
        slider.Set(1, cellData.CountMax, 1, isShowValueText: false);
        slider.OnSliderValueChangedCallback = value =>
        {
            Cmd.AddingNum = (int)value;
            Refresh();
        };
    }

    protected override void Refresh()
    {
        base.Refresh();
        count.Text = $"{Cmd.AddingNum}";
        // Zip pairs rows and costs by position, as both come from the same filter. A cost of 5
        // with 3 pieces chosen asks for 15.
        foreach (var (row, cost) in materials.Zip(Materials))
            row.Set(cost.Id, SetBuildingTaskCmd.GetMaterialNum(Player, cost.Id), cost.Num * Cmd.AddingNum, Manager);
    }

    protected override void TrackStart() =>
        NMBApplication.Instance.Track(cellData.IsForge ? "Equipment_Craft" : "Item_Craft", new() { ["id"] = cellData.MasterId, ["number"] = Cmd.AddingNum });
}
