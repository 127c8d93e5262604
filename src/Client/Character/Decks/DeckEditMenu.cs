using Game.Equip;
using Game.Item;

namespace Game.Character;

/// <summary>
/// All teams of the player, one on each page. Changes are made to copies until the player leaves. The page that opens first is given by
/// <see cref="DeckEditParameter"/>.
/// </summary>
public sealed partial class DeckEditMenu : MenuUIBase
{
    const float MessageTime = 1;
    /// <summary>The team that the tutorial explains.</summary>
    const int FirstDeckId = 1;

    readonly List<Deck> decks = [];
    DeckEditMode mode;
    int slot;
    IDeckPicker? picker;

    /// <summary>The team on the current page.</summary>
    public Deck Deck => decks[pager.CurrentScreen];

    static DeckEditParameter Parameter => ParameterManager.Instance.DeckEditParameter;
    DeckUI? CurrentPage => pager.Find(pager.CurrentScreen) as DeckUI;

    /// <summary>The part of the team that is being edited: its equipment, its items or its heroes.</summary>
    int[] Places => mode switch { DeckEditMode.Equip => Deck.Equip, DeckEditMode.Item => Deck.Item, _ => Deck.Chara };

    protected override void OnUiAwake()
    {
        bar.Back.OnClickExt(OnBackBtnClicked, UiSound.Cancel);
        addDeckNumBtn.OnClickExt(OnAddDeckNumBtnClicked, UiSound.Select);
        rearrangeFinBtn.OnClickExt(() => SetMode(DeckEditMode.None), UiSound.Select);
        foreach (var (role, view) in roleButtons.Index()) view.Button.OnClickExt(() => AssignRole((QuestMode)role), UiSound.Select);
        foreach (var (index, item) in itemUiList.Index())
        {
            item.Button.OnClickExt(() => Edit(DeckEditMode.Item, index), UiSound.Select);
            item.Corners.Info.OnClickExt(OnInfoBtnClicked, UiSound.Select);
            item.Corners.Remove.OnClickExt(OnRemoveBtnClicked, UiSound.Cancel);
        }
        pager.OnScreenChanged += _ => ShowAroundPage();

        roles = SavedRoles;
        AddNewDecks();
        pager.GoToScreen(Math.Clamp(Parameter.PageNo ?? 0, 0, decks.Count - 1), immediate: true);
        Parameter.PageNo = null;
        this.Follow(OnPlayerChanged);
        ReportFirstDeck();
    }

    protected override void OnUiShow(Action? onComplete, bool fade)
    {
        base.OnUiShow(onComplete, fade);
        if (Parameter.ItemIndex is not { } index) return;
        Parameter.ItemIndex = null;
        Edit(DeckEditMode.Item, Math.Clamp(index, 0, Deck.Item.Length - 1));
        // The back button leaves the whole editor, so the picker needs no button to close it.
        (picker as DeckItemListMenu)?.ShowCloseButton(false);
    }

    void OnPlayerChanged()
    {
        AddNewDecks();
        if (mode != DeckEditMode.Rearrange) Refresh();
    }

    void AddNewDecks()
    {
        if (Player.CharaComp.DeckList.Count() <= decks.Count) return;
        foreach (var data in Player.CharaComp.DeckList.Skip(decks.Count)) decks.Add(new(data, decks.Count));
        pager.Set<DeckUI>(decks.Count, (page, index) => page.Set(decks[index], decks[index] == Deck ? mode : DeckEditMode.None, slot));
    }

    void Refresh()
    {
        CurrentPage?.Set(Deck, mode, slot);
        picker?.SetDeck(decks, Deck, slot);
        ShowAroundPage();
    }

    void SetMode(DeckEditMode newMode, int newSlot = 0)
    {
        (mode, slot) = (newMode, newSlot);
        Refresh();
    }

    /// <summary>Selects a place, and opens its picker if it is not open yet.</summary>
    internal void Edit(DeckEditMode newMode, int newSlot)
    {
        if (newMode is DeckEditMode.Equip or DeckEditMode.Item && !Player.BaseComp.IsTutorialFinished) return;
        if (mode != DeckEditMode.None && mode != newMode) return;
        picker ??= newMode switch
        {
            DeckEditMode.Chara => OpenPicker<DeckCharaListMenu>(),
            DeckEditMode.Equip => OpenPicker<DeckEquipListMenu>(),
            DeckEditMode.Item => OpenPicker<DeckItemListMenu>(),
            _ => null,
        };
        SetMode(newMode, newSlot);
    }

    T OpenPicker<T>() where T : MenuUIBase, IDeckPicker, new()
    {
        var opened = MenuMgr.CreateMenuUi<T>(fade: false);
        opened.OnSet = Put;
        opened.MenuClosedCallback = () =>
        {
            picker = null;
            SetMode(DeckEditMode.None);
        };
        EnableInput(true);
        return opened;
    }

    /// <summary>
    /// Puts a choice into the selected place. The pickers offer only what is not in the team yet. A hero who cannot wear the equipment of the place
    /// takes it off.
    /// </summary>
    void Put(int id)
    {
        int filled = slot;
        Places[filled] = id;
        var piece = mode == DeckEditMode.Chara ? Player.CharaComp.GetEquipment(Deck.Equip[filled]) : null;
        if (piece is not null && !Player.CharaComp.CanWear(id, piece)) Deck.Equip[filled] = 0;
        if (mode == DeckEditMode.Item) slot = FindFreePlace(after: filled) ?? filled;
        Refresh();
        if (mode == DeckEditMode.Item) itemUiList[filled].Node.DoPop(.7f, FadeTime);
        else CurrentPage?.Pop(filled);
        if (mode == DeckEditMode.Chara) Greet(id);
    }

    /// <summary>Returns the next empty place, so that another item does not replace the one before. After the last place follows the first.</summary>
    int? FindFreePlace(int after)
    {
        for (int i = 1; i < Places.Length; i++)
            if (Places[(after + i) % Places.Length] == 0) return (after + i) % Places.Length;
        return null;
    }

    internal void OnRemoveBtnClicked()
    {
        if (mode == DeckEditMode.Chara && roles.ContainsValue(Deck.DeckId) && Deck.Chara.Count(id => id != 0) <= 1)
        {
            ShowPopupMsg(Words.TeamNeedsHero);
            return;
        }
        Places[slot] = 0;
        Refresh();
    }

    internal void OnInfoBtnClicked()
    {
        int id = Places[slot];
        if (mode == DeckEditMode.Chara) CharaStrengthMenu.View(MenuMgr, Player.CharaComp.GetChara(id)!);
        else if (mode == DeckEditMode.Equip) DlgMgr.CreateDialog<DialogEquipDetail>(dialog => dialog.Set(id));
        else ItemInfoUI.ShowItemDetail(DlgMgr, ObjType.BattleItem, id);
    }

    internal void OnAutoDeckBtnClicked() => DlgMgr.CreateDialog<DialogAutoEdit>(dialog => dialog.Set(OnAutoEditDeck));

    void OnAutoEditDeck()
    {
        DeckUtility.DeckAutoEdit(Player, Deck);
        Refresh();
        CurrentPage?.Pop();
        Greet(Deck.Chara.Where(id => id != 0).Shuffle().FirstOrDefault());
        ShowPopupMsg(Words.TeamReady);
        ReportFirstDeck();
    }

    void ReportFirstDeck()
    {
        if (Deck.DeckId != FirstDeckId) return;
        CommandStepService.Offer(CurrentPage!.AutoDeckEditBtn.Node);
        CommandStepService.Next(StepReport.FirstDeckShown);
    }

    static void Greet(int heroId) => Player.Tables.Core.CharacterTable.Find(heroId)?.PlayVoice(VoiceType.DeckSet, interrupts: true);

    static void ShowPopupMsg(string textId) => TipPopup.Instance.ShowDialogMessage(Localize(textId), MessageTime);
}
