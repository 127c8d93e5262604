/*
 * Creates the dialog's fixed parts in Build, which Set then fills; AddYield and AddPrice append
 * rows to the same column, so Set's calls decide their order.
 */
namespace Game.City;

partial class DialogCityUpgrade
{
    /// <summary>The hero with the hammer.</summary>
    const int Builder = 10010;
    const float PriceHeight = 120;

    DialogPanel panel = null!;
    DialogColumn column = null!;
    Label detail = null!;
    GelButton quickButton = null!, upgradeButton = null!;
    /// <summary>
    /// Refresh pairs these with the recipe's costs by position.
    /// </summary>
    CraftResource[] resources = [];

    protected override void Build()
    {
        base.Build();
        panel = AddClosablePanel();
        quickButton = AddQuickButton(panel);
        upgradeButton = AddBeginButton(panel);
        column = AddColumn(inset: 70);
        detail = column.AddText("Detail", Styles.Large);
        AddKeeper(Builder);
    }

    YieldTray AddYield() => column.AddRow("Yield", YieldTray.Height).Add<YieldTray>();

    /// <summary>Adds a row with the costs and the time.</summary>
    void AddPrice(int costs, string time)
    {
        var row = column.AddRow("Price", PriceHeight);
        // Each cost gets an equal part, and the time the last one. With 2 costs in 600 units, the
        // costs are centred at 100 and 300, the rule at 400, the time at 500.
        float each = row.Size.X / (costs + 1), middle = PriceHeight / 2 + Look.Gap;
        resources = [.. Enumerable.Range(0, costs).Select(i => row.Add("Cost").At((i + .5f) * each, middle).Add<CraftResource>())];
        if (costs > 0) row.Add("Rule").At(costs * each, middle, 3, 80).Add<Fill>().Color = Look.Rule;
        row.Add("Time").At((costs + .5f) * each, middle).Add<Duration>().Text = time;
    }
}
