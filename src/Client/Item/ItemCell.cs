using Msg;
using Tavix.Engine;

namespace Game.Item;

/// <summary>One of several things side by side in a list.</summary>
public sealed class ItemCell : ListCell
{
    const float Size = 152;

    ItemInfoUI icon = null!;

    protected override void Build()
    {
        icon = Node.Add("Item").At(Node.Size.X / 2, Node.Size.Y / 2, Size, Size).Add<ItemInfoUI>();
        icon.HasStars = false;
    }

    public void Set(ObjData thing) => icon.Set(thing.Type, thing.Id, thing.Num);
}
