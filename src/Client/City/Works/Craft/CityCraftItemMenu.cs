/*
 * Lists the recipes of one building and opens at the one that matters. Set stores the building's
 * id, which the base class needs for its timer, then fills the list, scrolls and answers a waiting
 * link. Afterwards Refresh only updates the visible state of the rows, so the scroll position and
 * the recipes stay.
 */
namespace Game.City;

/// <summary>The recipes of the forge or of the workshop. Only one can be made at a time.</summary>
public sealed class CityCraftItemMenu : CityWorkMenu
{
    const int ForgeTrigger = 5, FactoryTrigger = 6;

    Bar bar = null!;
    KeeperRoom room = null!;
    ListView scroller = null!;

    protected override void Build()
    {
        base.Build();
        bar = Node.Add<Page>().Bar;
        room = Node.Add("Room").Add<KeeperRoom>();
        scroller = ListCard.Make(Node, "Recipes", Page.Top + KeeperRoom.Height + Look.Margin).List;
    }

    /// <summary>Scrolls to the recipe that a link has chosen or, without one, to the recipe that is being made.</summary>
    public void Set(int buildingId)
    {
        BuildingId = buildingId;
        var work = CityComponent.GetTaskType(Player.CityComp.GetBuilding(buildingId)!);
        bool isForge = work == BuildingTaskType.CraftEquipment;
        bar.Title = Localize(isForge ? Words.Forge : Words.Workshop);
        room.Show(work);
        var recipes = CraftItemCellData.Of(buildingId, work);
        scroller.Show<CraftItemCellView>(recipes.Count, CraftItemCellView.Height, (row, i) => row.Set(recipes[i], this));
        scroller.RefreshList(isUseAnimation: true);

        int? linked = TakeLinkedRecipe(isForge);
        // Each recipe's Task is that of the building, so without a link the right side is the same
        // for all rows. A linked id of 4 finds recipe 4 whatever is being made.
        int index = recipes.FindIndex(recipe => recipe.MasterId == (linked ?? recipe.Task.TargetId));
        scroller.JumpTo(index, inView: .5f, inCell: .5f);
        // The row is looked up after the jump that brings it into view. Without a link nothing
        // waits, so PointAt is skipped.
        if (linked is not null) PointAt((scroller.Find(index) as CraftItemCellView)?.Target);
        PlayFirstVisit(isForge ? ForgeTrigger : FactoryTrigger);
    }

    protected override void Refresh() => scroller.RefreshCells();

    static int? TakeLinkedRecipe(bool isForge)
    {
        var held = ParameterManager.Instance;
        int? id = isForge ? held.ForgeParameter.Record?.Id : held.FactoryParameter.Record?.Id;
        // The record is cleared once its id has been read, so that a link acts only on the first
        // opening.
        if (isForge) held.ForgeParameter.Record = null;
        else held.FactoryParameter.Record = null;
        return id;
    }
}
