namespace Game.Inventory;

public sealed partial class InventoryMenu : MenuUIBase;
