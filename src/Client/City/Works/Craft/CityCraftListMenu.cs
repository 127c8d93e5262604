/*
 * Shows, as a grid of tiles, the equipment that GetForgeYield returns for a recipe, which Set has
 * to receive after the page is built.
 */
using Game.Master.Gacha;

namespace Game.City;

/// <summary>All kinds of equipment that a recipe of the forge can make.</summary>
public sealed class CityCraftListMenu : MenuUIBase
{
    ListView scroller = null!;

    protected override void Build()
    {
        base.Build();
        Node.Add<Page>().Bar.Title = Localize("Label_craft_may_get");
        scroller = EquipInfoView.AddGrid(Node, Page.Top);
    }

    public void Set(int recipeId)
    {
        // The kinds are turned into an array once, because the tile callback picks them by index.
        EquipInfoData[] kinds = [.. Player.Tables.GetForgeYield(recipeId).Select(kind => EquipInfoData.OfKind(kind.Id))];
        scroller.Show<EquipInfoView>(kinds.Length, GearTile.Height, (tile, i) => tile.Set(kinds[i], DlgMgr), EquipInfoView.Columns);
        scroller.RefreshList(isUseAnimation: true);
    }
}
