/*
 * Keeps an ordered copy of the player's heroes and shows it as a list. OnUiAwake connects the
 * controls, copies and sorts the heroes, and then follows changes through Refresh. Refresh renews
 * the data in place, while a new choice in the sorting panel reorders it.
 */
using Game.UI;

namespace Game.Character;

/// <summary>
/// All heroes of the player. A tap on one opens the screen for growth. A hero who has grown keeps the place in the list until the player sorts it
/// again.
/// </summary>
public sealed partial class CharaListTopMenu : MenuUIBase
{
    const int FirstVisitTrigger = 7;

    List<CharaData> charaList = [];
    CharaSortingMode sortingMode = CharaSortingMode.Id;
    SortingOrderMode sortingOrderMode = SortingOrderMode.ASCENDING;

    public void Set(string title) => bar.Title = title;

    protected override void OnUiAwake()
    {
        bar.Back.OnClickExt(OnCloseBtnClicked, UiSound.Cancel);
        deckEditBtn.OnClickExt(() => MenuMgr.CreateMenuUi<DeckEditMenu>(), UiSound.Select);
        sortingPanel.Set(sortingBtn, sortingMode, sortingOrderMode, OnSortingModeChange);
        // Registered before the list is filled, so that the first rows also get their callback.
        scroller.Created.Listen(this, row => ((CharaThumbList)row).SetCallback(OnThumbClicked));
        charaList = [.. Player.CharaComp.CharaList];
        Sort();
        this.Follow(Refresh);
        scroller.RefreshList(isUseAnimation: true);
        CommandStepService.Next(StepReport.CharaListOpened);
        ParameterManager.Instance.TutorialParameter.PlayTrigger(FirstVisitTrigger, DlgMgr, afterTutorial: true);
    }

    void Refresh()
    {
        // Keeps the old entry if the lookup finds none, so order and count stay the same. Heroes
        // gained meanwhile are not added.
        charaList = [.. charaList.Select(chara => Player.CharaComp.GetChara(chara.MasterId) ?? chara)];
        ShowList();
    }

    void OnSortingModeChange(CharaSortingMode mode, SortingOrderMode orderMode)
    {
        if (mode == sortingMode && orderMode == sortingOrderMode) return;
        (sortingMode, sortingOrderMode) = (mode, orderMode);
        sortingBtn.Icon = StatusSymbols.Of(mode);
        Sort();
        ShowList();
    }

    void Sort() => charaList.Sort((x, y) => sortingOrderMode.Direct(CharaSorting.Compare(Player.Tables.Core, sortingMode, x, y)));

    void OnThumbClicked(CharaData chara)
    {
        SoundEffects.Play(UiSound.Select);
        // IndexOf gives -1 for a hero outside charaList, so the rows must hold its current
        // entries.
        MenuMgr.CreateMenuUi<CharaStrengthMenu>(menu => menu.Set(charaList, charaList.IndexOf(chara), canStrength: true));
    }

    void OnCloseBtnClicked()
    {
        CommandStepService.Next(StepReport.CharaListClosed);
        CloseUi();
    }
}
