/*
 * Splits the costs of a recipe into materials and other resources, and shows each group as tiles
 * with the amounts for the whole batch.
 */
namespace Game.City;

/// <summary>Lists what a batch in the forge or workshop costs, so that the player sees what is missing.</summary>
public sealed class DialogCityNotEnough : CityDialog
{
    DialogColumn column = null!;
    GelButton okButton = null!;

    protected override void Build()
    {
        base.Build();
        var panel = AddClosablePanel();
        panel.Title = Localize("Label_not_enough");
        okButton = panel.AddButton("ButtonOk", Role.Primary, Localize("Common_btn_ok"));
        column = AddColumn(inset: 60);
    }

    protected override void Init() => okButton.OnClickExt(_ => CloseDialog(), UiSound.Select);

    /// <param name="num">The number of pieces that the player wants to make.</param>
    public void Set(Recipe recipe, int num)
    {
        // Not sent from here: it only carries the number of pieces for CheckResource below, which
        // therefore gets the cost of a single piece, while the tile shows the multiplied one.
        var cmd = new SetBuildingTaskCmd { AddingNum = num };
        ObjData[] materials = [.. recipe.Costs.Where(cost => cost.Type == ObjType.Material)];
        ObjData[] resources = [.. recipe.Costs.Where(cost => cost.Type != ObjType.Material)];

        var materialRows = AddMaterials(column, materials.Length);
        // Pairs tiles and costs by position. With a cost of 3 and 4 pieces, the tile compares the
        // number owned with 12.
        foreach (var (row, cost) in materialRows.Zip(materials))
            row.Set(cost.Id, SetBuildingTaskCmd.GetMaterialNum(Player, cost.Id), cost.Num * num, Manager);

        // Separates the two groups, so it is left out if either is empty.
        if (materials.Length > 0 && resources.Length > 0) column.AddRow("Divider", 2 * Look.Space).Add<Divider>();

        var resourceRows = column.AddSideBySide<CraftResource>("Resource", resources.Length, Cost.Width, Cost.Height);
        foreach (var (row, cost) in resourceRows.Zip(resources))
            row.Set(cost.Type, cost.Num * num, cmd.CheckResource(Player, cost.Type.ToResourceType(), cost.Num));
    }
}
