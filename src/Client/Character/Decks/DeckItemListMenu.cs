/*
 * Supplies the battle items for the team editor's picker, which handles selecting and setting
 * them. Fits and GetGain keep their base versions, so every item fits and no power gain is shown.
 * Only items already in the team are barred, and their cells name the teams that use them.
 */
using Game.Item;

namespace Game.Character;

/// <summary>Battle items have a single order, that of the player's bag.</summary>
public enum ItemSortingMode { Id }

/// <summary>Chooses a battle item for a team.</summary>
public sealed class DeckItemListMenu : DeckPicker<ItemSortingMode, ObjData>
{
    protected override float Top => 986;
    protected override (float, int) Cells => (256, 5);
    /// <summary>
    /// Both ids are the same because Fits is true for every item, so the list never splits into
    /// fitting and other entries.
    /// </summary>
    protected override (string, string) TitleIds => ("Label_team_items", "Label_team_items");
    protected override (string, string) MessageIds => ("Label_team_no_items", "Label_team_no_items");
    protected override Symbol NothingSymbol => Symbols.Bell;
    protected override IEnumerable<ObjData> Owned => Player.ItemComp.ObjList.Where(item => item.Type == ObjType.BattleItem);

    public void ShowCloseButton(bool isShown) => Sheet.Close.Node.Active = isShown;

    protected override void Build()
    {
        // The base must build first, since the next line changes its sheet. Sorting is hidden
        // because the only mode is Id.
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
        /// <summary>
        /// TeamsTop is 10 + 166 + 8 = 184, which leaves 72 of the cell's 256 for the team names.
        /// </summary>
        const float Size = 166, Top = 10, TeamsTop = Top + Size + 8;

        Node halo = null!;
        ItemInfoUI icon = null!;
        UsedShade used = null!;
        Label teams = null!;

        protected override void Build()
        {
            halo = Node.Add("Halo").At(Node.Size.X / 2, Top + Size / 2, Size - 10, Size - 10);
            halo.AddSketch(new Halo());
            icon = Node.Add("Item").At(Node.Size.X / 2, Top + Size / 2, Size, Size).Add<ItemInfoUI>();
            used = icon.Node.Add("Used").FromTop(4, 4, Size - 8, Size - 4).Add<UsedShade>();
            // Below the item: with all five teams, the text would cover it.
            teams = Node.Add("Teams").FromTop(0, TeamsTop, Node.Size.X, Node.Size.Y - TeamsTop).AddLabel(Styles.SoftSmall with { LineHeight = 1.2f, Drop = 0 });
            teams.Wraps = true;
            // The button sits on the icon, a direct child of the cell: the picker adds the
            // button's position to the cell's to place the selection buttons.
            Button = icon.Node.Add<PressArea>();
        }

        public void Set(ObjData item, bool isSelected, string? shade)
        {
            halo.Active = isSelected;
            icon.Set(item.Type, item.Id, item.Num);
            // The shade gets an empty text and only darkens the icon, as the team names go into
            // the label below. Null removes the shade.
            used.Show(shade is null ? null : "");
            teams.Text = shade ?? "";
        }
    }
}
