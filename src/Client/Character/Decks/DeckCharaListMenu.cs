/*
 * Offers the player's heroes for the selected place of a team, by filling in what DeckPicker
 * leaves open. It only reports a choice: OnSet hands the hero's master id to DeckEditMenu.Put,
 * which writes it into the editable team. Fits and OnMisfitClicked belong together: the first sets
 * apart the heroes who cannot wear the equipment of the place, the second asks before one of them
 * is taken.
 */
using Game.UI;

namespace Game.Character;

/// <summary>Chooses the hero for a place. If the place already has a piece of equipment, only heroes of its colour can be chosen.</summary>
public sealed class DeckCharaListMenu : DeckPicker<CharaSortingMode, CharaData>
{
    public DeckCharaListMenu()
    {
        SortingMode = CharaSortingMode.Id;
        SortingOrderMode = SortingOrderMode.ASCENDING;
    }

    protected override float Top => 730;
    protected override (float, int) Cells => (296, 4);
    protected override (string, string) TitleIds => (Words.ChooseHero, Words.ChooseMatchingHero);
    protected override (string, string) MessageIds => ("Label_team_no_matching_hero", "Label_team_no_matching_hero");
    protected override Symbol NothingSymbol => Symbols.Power;
    protected override string MisfitsTitleId => "Label_team_other_heroes";
    protected override IEnumerable<CharaData> Owned => Player.CharaComp.CharaList;

    /// <summary>
    /// Has to be the master id, because Deck.Chara stores master ids and OnSet passes the same id
    /// on to Put.
    /// </summary>
    protected override int IdOf(CharaData entry) => entry.MasterId;
    protected override bool IsIn(Deck deck, CharaData entry) => deck.IsInTheDeck(entry);

    /// <summary>
    /// A place without equipment yields no piece, so the first test lets every hero fit and CanWear
    /// is not asked.
    /// </summary>
    protected override bool Fits(CharaData entry) =>
        Player.CharaComp.GetEquipment(Deck!.Equip[Slot]) is not { } piece || Player.CharaComp.CanWear(entry.MasterId, piece);

    protected override int Sort(CharaData x, CharaData y) => SortingOrderMode.Direct(CharaSorting.Compare(Player.Tables.Core, SortingMode, x, y));
    protected override void UpdateSortingBtnIcon(CharaSortingMode mode, SortButton button) => button.Icon = StatusSymbols.Of(mode);
    protected override void OnInfoBtnClicked(CharaData entry) => CharaStrengthMenu.View(MenuMgr, entry);
    /// <summary>Offers to take off the equipment that only fits heroes of its own colour.</summary>
    protected override void OnMisfitClicked(CharaData entry)
    {
        // Put does not check for duplicates, so without this test the same hero could end up at
        // two places.
        if (IsIn(Deck!, entry)) return;
        // Deck.Equip holds the id of the player's own piece, and its MasterId leads to the name. A
        // piece must exist here, which holds for any hero that Fits has turned down.
        string piece = Localize(Player.Tables.Core.EquipmentTable[Player.CharaComp.GetEquipment(Deck!.Equip[Slot])!.MasterId].NameId);
        string hero = Localize(Player.Tables.Core.CharacterTable[entry.MasterId].NameId);
        SoundEffects.Play(UiSound.Select);
        // The equipment is not removed here. After a yes, Put sees that the hero cannot wear the
        // piece and sets the equipment of the place to 0.
        DlgMgr.CreateYesNoDialog(Localize("Label_team_take_off"), Localize("Label_team_take_off_text", piece, hero), () => OnSet?.Invoke(entry.MasterId));
    }

    protected override void OnCloseBtnClicked() => MenuMgr.Back(() => CommandStepService.Next(StepReport.CharaListClosed));

    protected override DeckPickerCell Show(CharaData entry, bool isSelected, string? shade)
    {
        var cell = Scroller.Take<DeckCharaListThumb>();
        cell.Thumb.Set(entry, SortingMode);
        cell.Thumb.Card.Chosen = isSelected;
        cell.Thumb.Card.ShowUsed(shade);
        return cell;
    }

    sealed class DeckCharaListThumb : DeckPickerCell
    {
        public CharaThumb Thumb { get; private set; } = null!;

        protected override void Build()
        {
            Thumb = Node.Add("Hero").FromTop(4, 0, Node.Size.X - 8, Node.Size.Y).Add<CharaThumb>();
            var card = Thumb.Node.Add<PressArea>();
            card.HasOnlyShortClicks = true; // as in the list of heroes
            Button = card;
        }
    }
}
