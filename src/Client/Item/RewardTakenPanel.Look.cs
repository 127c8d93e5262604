/*
 * Lays out the panel in two steps: Build prepares the sorting and the backdrop, and AddRewards
 * adds the rest once the rewards are known. Show has to call AddRewards before it uses
 * btnFullscreen, which is null until then.
 */
namespace Game.Item;

partial class RewardTakenPanel
{
    const int Columns = 5;
    const float CellSize = 140, GridTop = 100, GridBottom = 70;

    static readonly TextStyle PromptStyle = new(Look.Large, Look.White);

    Button btnFullscreen = null!;

    protected override void Build()
    {
        Node.Sorting = new(Layers.Dialog, 1);
        Node.AddBackdrop(DialogBehaviour.DarkColor);
    }

    /// <summary>Adds the rewards, and returns their nodes.</summary>
    List<Node> AddRewards(IReadOnlyList<ObjData> rewards)
    {
        // An empty list still gets the height of one row.
        int rows = Math.Max(1, GridLayout.RowsFor(rewards.Count, Columns));
        // The last row has no gap below it, so two rows take 2 × 140 plus one gap.
        float gridHeight = rows * (CellSize + Look.Gap) - Look.Gap;
        float height = GridTop + gridHeight + GridBottom;
        var paper = Node.Add("Paper").At(Canvas.Width / 2, Canvas.Height / 2, DialogPanel.Width, height);
        paper.Add<DialogPanel>().Title = Localize("Label_shop_received");

        var grid = paper.Add("Rewards").FromTop(0, GridTop, DialogPanel.Width, gridHeight).Add<GridLayout>();
        grid.Columns = Columns;
        grid.CellSize = new(CellSize);
        grid.Spacing = new(Look.Gap);
        grid.Align = new(.5f);
        foreach (var reward in rewards) grid.Node.Add("Reward").At(0, 0, CellSize, CellSize).Add<ItemInfoUI>().Set(reward.Type, reward.Id, reward.Num);
        // The cells were all added at 0, 0; the grid gives them their places here, before their
        // nodes are returned.
        grid.Rebuild();

        paper.Add("Prompt").FromTop(0, height + Look.Space, DialogPanel.Width, 70).AddLabel(PromptStyle, Localize("Label_summon_tap"));
        btnFullscreen = Node.Add("ButtonFullscreen").CoverCanvas().Add<Button>();
        return [.. grid.Node.Children];
    }
}
