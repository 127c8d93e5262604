/*
 * Builds a dialog with one panel, 600 high, that can be closed.
 */
namespace Game.Character;

public sealed class DialogCharaManaOverS : DialogBehaviour
{
    protected override void Build()
    {
        base.Build();
        AddPanel(600).HasClose = true;
    }

    public void Set(MenuUIManager? menuMgr) { }
}
