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

    protected override void Init() => okButton.OnClickExt(_ => CloseDialog(), "ui_select_a");

    /// <param name="num">How many pieces of the recipe are wanted.</param>
    public void Set(Recipe recipe, int num)
    {
        var cmd = new SetBuildingTaskCmd { AddingNum = num };
        var costs = recipe.Costs.ToLookup(cost => cost.Type == ObjType.Material);
        foreach (var (cost, place) in AddRow("Material", [.. costs[true]], Material.Width, Material.Height))
            place.Add<CraftMaterial>().Set(cost.Id, SetBuildingTaskCmd.GetMaterialNum(Player, cost.Id), cost.Num * num, Manager);
        if (costs.Count > 1) column.AddRow("Divider", Look.Space).Add<Divider>();
        foreach (var (cost, place) in AddRow("Resource", [.. costs[false]], Cost.Width, Cost.Height))
            place.Add<CraftResource>().Set(cost.Type, cost.Num * num, cmd.CheckResource(Player, cost.Type.ToResourceType(), cost.Num));
    }

    /// <summary>A place for each cost, side by side in the middle, and narrower than wanted if they do not fit.</summary>
    IEnumerable<(ObjData Cost, Node Place)> AddRow(string name, ObjData[] costs, float width, float height)
    {
        if (costs.Length == 0) return [];
        var row = column.AddRow(name + "s", height);
        float pitch = Math.Min(width + Look.Space, row.Size.X / costs.Length), first = (row.Size.X - pitch * (costs.Length - 1)) / 2;
        return costs.Select((cost, i) => (cost, row.Add(name).At(first + i * pitch, height / 2, Math.Min(width, pitch - Look.Gap), height)));
    }
}
