/*
 * Shows one inventory entry, either a single piece of equipment or a stack of other things. Build
 * and OnCreated make the parts once, and Set then fills them and can be called again for another
 * entry. It chooses between ShowPiece and ShowStack by kind.
 */
using Game.Equip;
using Game.Item;

namespace Game.Inventory;

/// <summary>An entry of the inventory: its picture and, below it, the total number and the number of new ones. Equipment shows its level.</summary>
public sealed class InventoryItem : ListCell
{
    public const float Height = 262;

    const float Side = 178;

    ItemInfoUI itemInfo = null!;
    Label numText = null!;
    PressArea button = null!;
    Action? onClick;

    protected override void Build()
    {
        itemInfo = Node.Add("Item").At(Node.Size.X / 2, 106, Side, Side).Add<ItemInfoUI>();
        numText = Node.Add("Count").FromTop(0, 204, Node.Size.X, 52).AddLabel(Styles.Body);
    }

    protected override void OnCreated()
    {
        button = Node.Add<PressArea>();
        // Registered once and reads the field at each click, so a later Set replaces the action
        // instead of adding a second one.
        button.OnClickExt(() => onClick?.Invoke(), UiSound.Select);
        EquipInfoUI.LimitClicks(button);
    }

    /// <param name="id">For equipment, the id of the piece.</param>
    public void Set(ObjType kind, int id, Action onClick)
    {
        this.onClick = onClick;
        Node.Name = $"{kind}{id}";
        // Assigned for all kinds, so that a reused cell does not keep the setting of its previous
        // entry.
        button.HasOnlyShortClicks = kind == ObjType.Equipment;
        if (kind == ObjType.Equipment) ShowPiece(Player.Tables.Core, Player.CharaComp.GetEquipment(id)!);
        else ShowStack(Player, LocalData, kind, id);
    }

    void ShowPiece(CoreTables tables, EquipmentData piece)
    {
        itemInfo.Set(ObjType.Equipment, piece.MasterId);
        int maxLevel = tables.EquipmentExpSetting[tables.EquipmentTable[piece.MasterId].Rarity].MaxLevel;
        // A piece stored with level 0 is shown as level 1. The maximum depends on the rarity of
        // its master record.
        numText.Text = $"{CommonFunc.FormatLevel(Math.Max(1, piece.Level))}/{maxLevel}";
    }

    void ShowStack(PlayerState player, LocalPlayerData local, ObjType kind, int id)
    {
        itemInfo.Set(kind, id, isNew: !InventoryUtility.IsGotPreviousItem(local, kind, id));
        int gain = InventoryUtility.GetGain(player, local, kind, id);
        // Twelve owned with a gain of 3 reads ×12 (+3); without a gain only ×12 remains.
        numText.Text = $"×{ItemUtility.GetOwnedNum(player, kind, id)}" + (gain > 0 ? " " + TextTags.Colored($"(+{gain})", Look.Good) : "");
    }
}
