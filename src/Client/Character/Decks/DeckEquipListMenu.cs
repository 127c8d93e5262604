/*
 * Supplies the equipment list of the team editor: the base picker keeps the list, the selection
 * and the set button, and asks this code what is owned, what fits, how to sort and how to draw an
 * entry. Show passes each entry to an EquipCellItem, whose tile doubles as the button that the
 * base listens to. Deck and Slot come from SetDeck and must be there before Fits or GetGain runs.
 */
using Game.Equip;
using Game.UI;

namespace Game.Character;

/// <summary>Chooses the equipment for a place. If the place already has a hero, only pieces of the hero's colour can be chosen.</summary>
public sealed class DeckEquipListMenu : DeckPicker<EquipSortingMode, EquipmentData>
{
    public DeckEquipListMenu() => SortingMode = EquipSortingMode.Id;

    protected override float Top => 922;
    /// <summary>
    /// Rows are taller when the sorting mode has a symbol, since the tile then also shows the value
    /// sorted by.
    /// </summary>
    protected override (float, int) Cells => (StatusSymbols.Of(SortingMode) is null ? GearTile.Height : GearTile.HeightWithValue, 4);
    protected override (string, string) TitleIds => (Words.ChooseGear, Words.ChooseMatchingGear);
    protected override (string, string) MessageIds => ("Label_team_no_gear", "Label_team_no_matching_gear");
    protected override Symbol NothingSymbol => Symbols.Hammer;
    protected override IEnumerable<EquipmentData> Owned => Player.CharaComp.EquipmentList;

    protected override int IdOf(EquipmentData entry) => entry.Id;
    protected override bool IsIn(Deck deck, EquipmentData entry) => deck.IsInTheDeck(entry);
    /// <summary>
    /// Hero id 0 means an empty place, where every piece fits and no heading for misfits appears.
    /// </summary>
    protected override bool Fits(EquipmentData entry) => Deck!.Chara[Slot] == 0 || Player.CharaComp.CanWear(Deck.Chara[Slot], entry);
    protected override int Sort(EquipmentData x, EquipmentData y) => SortingOrderMode.Direct(CharaSorting.Compare(Player.Tables.Core, SortingMode, x, y));
    protected override void UpdateSortingBtnIcon(EquipSortingMode mode, SortButton button) => button.Icon = StatusSymbols.Of(mode);
    protected override void OnInfoBtnClicked(EquipmentData entry) => DlgMgr.CreateDialog<DialogEquipDetail>(dialog => dialog.Set(entry.Id));

    protected override void OnMisfitClicked(EquipmentData entry) => TipPopup.Instance.ShowDialogMessage(Localize("Label_team_gear_colour"), time: 2);

    protected override int? GetGain(EquipmentData entry)
    {
        // Without a hero there is no power to compare, and null leaves the gain text empty.
        // Otherwise, 1200 with this piece against 1150 with the present one gives 50, shown as
        // +50.
        if (Player.CharaComp.GetChara(Deck!.Chara[Slot]) is not { } wearer) return null;
        return PowerWith(entry) - PowerWith(Player.CharaComp.GetEquipment(Deck.Equip[Slot]));

        int PowerWith(EquipmentData? piece) => CharacterUtility.CalcCharaPowerWithEquipment(Player.Tables.Core, wearer, piece);
    }

    protected override DeckPickerCell Show(EquipmentData entry, bool isSelected, string? shade)
    {
        var cell = Scroller.Take<EquipCellItem>();
        cell.Set(entry, SortingMode, isSelected, shade);
        return cell;
    }

    sealed class EquipCellItem : DeckPickerCell
    {
        AssetSlot<Sprite> picture = null!;
        GearTile tile = null!;

        protected override void Build()
        {
            picture = Node.Add<AssetSlot<Sprite>>();
            Button = tile = Node.Add("Gear").Add<GearTile>();
            // The picker lays its own info button over the selected entry.
            tile.Info.Node.Active = false;
            EquipInfoUI.LimitClicks(tile);
        }

        protected override void Arrange() => tile.Node.At(Node.Size.X / 2, Node.Size.Y / 2, GearTile.Width, Node.Size.Y);

        public void Set(EquipmentData piece, EquipSortingMode mode, bool isSelected, string? shade)
        {
            tile.Marked = isSelected;
            tile.Kept = piece.Protected != 0;
            tile.ShowUsed(shade);
            var kind = Player.Tables.Core.EquipmentTable.Find(piece.MasterId);
            // A piece without a table record hides its tile, but its cell stays in the list so
            // that row indexes still match.
            tile.Node.Active = kind is not null;
            if (kind is null) return;
            string level = CommonFunc.FormatLevel(piece.Level);
            string value = CharaSorting.GetRate(kind, piece.Level, mode) is { } rate ? (rate < 0 ? "-" : "") + EquipStatusUI.Percent(rate) : "";
            // The tile is filled in the callback, so picture, level and value appear together once
            // the sprite is loaded.
            picture.Load(AssetAddress.Icon(kind), sprite => tile.Show(sprite, kind.Attribute, kind.Rarity, level, value, StatusSymbols.Of(mode)));
        }
    }
}
