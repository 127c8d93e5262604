/*
 * Adds the target and the tabs above the rows, and holds the top of the list for each layout:
 * without a target, below the target, or below the tabs.
 */
namespace Game.Item;

partial class DialogResourceItemList
{
    const float Top = 88, TopBelowTarget = 226, TopBelowTabs = 334, Room = DialogPanel.Width - 2 * Side - 8;

    protected override void Build()
    {
        base.Build();
        Panel.Title = Localize("Label_shop_resources");
    }

    AddResourceTarget AddTarget() => Root.Add("Target").FromTop(Side + 4, 80, Room, AddResourceTarget.Height).Add<AddResourceTarget>();

    SecondTabs AddTabs(ResourceType[] types)
    {
        var tabs = Root.Add("Tabs").FromTop(Side + 4, TopBelowTarget, Room, SecondTabs.Height).Add<SecondTabs>();
        // The tabs keep the order of types, since Set turns a pressed index back into
        // types[index].
        foreach (var type in types) tabs.AddTab(ItemTexts.Name(type.ToObjType(), 0)).Symbol = ResourceSymbols.Of(type);
        tabs.Selected = 0;
        return tabs;
    }
}
