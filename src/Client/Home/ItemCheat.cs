/*
 * Offers every general item and material in a picker and shows the owned number of the chosen one.
 * It only builds the cheat command: ResourcePanel listens to the counter, calls CreateCmd and
 * sends the result. The picker's index is also the index into entries, which ties the two
 * together.
 */
namespace Game.Home;

/// <summary>
/// For developers: shows how many of a general item or a material the player has. A press on the counter requests more from the server.
/// </summary>
sealed class ItemCheat : Component
{
    public const float Width = 650;

    const float CounterWidth = 200, Gap = 24;
    const int CheatedItems = 1, CheatedMaterials = 10;

    sealed record Entry(ObjType Type, int Id, string Text);

    Entry[] entries = [];
    Picker itemDropdown = null!;
    AssetSlot<Sprite> icon = null!;

    public ResourceCounter Counter { get; private set; } = null!;

    /// <summary>
    /// Options and entries must keep the same order and length, or the wrong item would be counted
    /// and requested.
    /// </summary>
    Entry Chosen => entries[itemDropdown.Selected];

    protected override void Build()
    {
        // Takes the width that the counter and gap leave: 650 - 200 - 24 = 426. The node needs its
        // size before this component is added.
        itemDropdown = Node.Add("Item").FromTop(0, 0, Width - CounterWidth - Gap, Node.Size.Y).Add<Picker>();
        Counter = Node.Add("ItemCounter").FromTop(Width - CounterWidth, 0, CounterWidth, Node.Size.Y).Add<ResourceCounter>();
        Counter.HasMore = true;
        icon = Node.Add<AssetSlot<Sprite>>();
    }

    protected override void OnCreated()
    {
        var tables = Player.Tables.Core;
        entries =
        [
            .. tables.General.Records.Values.Select(item => new Entry(ObjType.GeneralItem, item.Id, $"Item {item.Id}: {Localize(item.NameId)}")),
            .. tables.ItemMaterial.Records.Values.Select(item => new Entry(ObjType.Material, item.Id, $"Material {item.Id}: {Localize(item.NameId)}")),
        ];
        itemDropdown.Options = [.. entries.Select(entry => entry.Text)];
        itemDropdown.Changes.Listen(this, _ => Refresh());
        this.Follow(Refresh);
    }

    public SendCheatCodeCmd CreateCmd()
    {
        // For material 7 this gives the kind Material, the id 7 and the number 10; a general item
        // is requested singly.
        var (kind, num) = Chosen.Type == ObjType.Material ? (AddObjType.Material, CheatedMaterials) : (AddObjType.GeneralItem, CheatedItems);
        return new() { Type = CheatCodeType.AddItem, Param1 = (int)kind, Param2 = Chosen.Id, Param3 = num };
    }

    void Refresh()
    {
        Counter.Text = $"{Player.ItemComp.GetItemNum(Chosen.Type, Chosen.Id)}";
        icon.Load(AssetAddress.Icon(new() { Type = Chosen.Type, Id = Chosen.Id }, Player.Tables.Core), picture => Counter.Symbol = picture);
    }
}
