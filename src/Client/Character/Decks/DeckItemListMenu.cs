using Game.Item;

namespace Game.Character;

/// <summary>Battle items have a single order, that of the player's bag.</summary>
public enum ItemSortingMode { Id }

/// <summary>Chooses a battle item for a team.</summary>
public sealed class DeckItemListMenu : DeckPicker<ItemSortingMode, ObjData>
{
    protected override float Top => 986;
    protected override (float, int) Cells => (216, 5);
    protected override (string, string) TitleIds => ("Label_team_items", "Label_team_items");
    protected override (string, string) MessageIds => ("Label_team_no_items", "Label_team_no_items");
    protected override Symbol NothingSymbol => Symbols.Bell;
    protected override IEnumerable<ObjData> Owned => Player.ItemComp.ObjList.Where(item => item.Type == ObjType.BattleItem);

    public void ShowCloseButton(bool isShown) => Sheet.Close.Node.Active = isShown;

    protected override void Build()
    {
        base.Build();
        Sheet.HasSort = false;
    }

    protected override int IdOf(ObjData entry) => entry.Id;
    protected override bool IsIn(Deck deck, ObjData entry) => deck.IsInTheDeck(entry.Type, entry.Id);
    protected override void OnInfoBtnClicked(ObjData entry) => ItemInfoUI.ShowItemDetail(DlgMgr, entry.Type, entry.Id);

    protected override DeckPickerCell Show(ObjData entry, bool isSelected, string? shade)
    {
        var cell = Scroller.Take<DeckItemListCellItem>();
        cell.Set(entry, isSelected, shade);
        return cell;
    }

    sealed class DeckItemListCellItem : DeckPickerCell
    {
        const float Size = 166;

        Node halo = null!;
        ItemInfoUI icon = null!;
        UsedShade used = null!;

        protected override void Build()
        {
            halo = Node.Add("Halo").At(Node.Size.X / 2, Size / 2 + 10, Size - 10, Size - 10);
            halo.AddSketch(new Halo());
            icon = Node.Add("Item").At(Node.Size.X / 2, Size / 2 + 10, Size, Size).Add<ItemInfoUI>();
            used = icon.Node.Add("Used").FromTop(4, 4, Size - 8, Size - 4).Add<UsedShade>();
            Button = icon.Node.Add<PressArea>();
        }

        public void Set(ObjData item, bool isSelected, string? shade)
        {
            halo.Active = isSelected;
            icon.Set(item.Type, item.Id, item.Num);
            used.Show(shade);
        }
    }
}
