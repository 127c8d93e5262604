namespace Game.City;

/// <summary>Lists what a batch of a forge or a workshop takes, so that the player sees what he lacks.</summary>
public sealed class DialogCityNotEnough : CityDialog
{
    DialogColumn column = null!;
    GelButton okButton = null!;

    protected override void Build()
    {
        base.Build();
        var panel = AddClosablePanel();
        panel.Title = Localize("Label_not_enough");
        okButton = panel.AddAnswer("ButtonOk", Role.Primary, Localize("Common_btn_ok"));
        column = AddColumn(inset: 60);
    }

    protected override void Init() => okButton.OnClickExt(_ => CloseDialog(), UiSound.Select);

    /// <param name="num">How many pieces of the recipe are wanted.</param>
    public void Set(Recipe recipe, int num)
    {
        var cmd = new SetBuildingTaskCmd { AddingNum = num };
        var costs = recipe.Costs.ToLookup(cost => cost.Type == ObjType.Material);
        foreach (var (cost, row) in costs[true].Zip(column.AddSideBySide<CraftMaterial>("Material", costs[true].Count(), Material.Width, Material.Height)))
            row.Set(cost.Id, SetBuildingTaskCmd.GetMaterialNum(Player, cost.Id), cost.Num * num, Manager);
        if (costs.Count > 1) column.AddRow("Divider", 2 * Look.Space).Add<Divider>();
        foreach (var (cost, row) in costs[false].Zip(column.AddSideBySide<CraftResource>("Resource", costs[false].Count(), Cost.Width, Cost.Height)))
            row.Set(cost.Type, cost.Num * num, cmd.CheckResource(Player, cost.Type.ToResourceType(), cost.Num));
    }
}
