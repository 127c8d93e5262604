namespace Game.Character;

public sealed class DialogCharaManaOver : DialogBehaviour
{
    protected override void Build()
    {
        base.Build();
        AddPanel(600).HasClose = true;
    }

    /// <param name="overValue">How much mana would be lost.</param>
    public void Set(int itemId, int useItemNum, int overValue, MenuUIManager? menuMgr, Action? usedItemCallback) { }
}
