/*
 * Draws one item place of a team as layers built once: a halo, an empty sketch, the item icon and
 * the corner buttons. Set then only switches these layers and fills the icon.
 */
using Game.Item;

namespace Game.Character;

/// <summary>A team's place for a battle item, with the number that the team will take along.</summary>
public sealed class DeckItemInfo : Component
{
    Node halo = null!;
    Sketch empty = null!;
    ItemInfoUI icon = null!;

    public PressArea Button { get; private set; } = null!;
    public PlaceButtons Corners { get; private set; } = null!;

    protected override void Build()
    {
        // The place is a square based on the node's width, so the node needs its size before Build
        // runs.
        float size = Node.Size.X;
        halo = Node.Add("Halo").FromTop(2, 2, size - 4, size - 4);
        halo.AddSketch(new Halo());
        Button = Node.Add("Item").FromTop(0, 0, size, size).Add<PressArea>();
        empty = Button.Node.AddSketch(new EmptyPlace());
        icon = Button.Node.Add("Icon").FromTop(0, 0, size, size).Add<ItemInfoUI>();
        Corners = Node.Add("Corners").At(size / 2, 8, size - 16, 0).Add<PlaceButtons>();
    }

    /// <param name="itemId">0 for an empty place.</param>
    public void Set(int itemId, bool isSelected)
    {
        halo.Active = isSelected;
        empty.Active = itemId <= 0;
        icon.Node.Active = itemId > 0;
        // An empty place has nothing to inspect or remove, so it gets no corner buttons even when
        // selected.
        Corners.Node.Active = isSelected && itemId > 0;
        if (itemId <= 0) return;
        int num = Player.CharaComp.GetBattleItemMaxNum(itemId);
        icon.Set(ObjType.BattleItem, itemId, num);
        // An item of which none can be taken along stays in its place, but grey.
        icon.Node.Grey = num > 0 ? 0 : 1;
    }
}
