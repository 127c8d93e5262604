namespace Game.Character;

/// <summary>The page of one team. It passes the player's choices to the editor, but changes the order of the team itself.</summary>
public sealed partial class DeckUI : ListCell
{
    DeckEditMenu menu = null!;
    Deck deck = null!;
    DeckEditMode mode;
    DeckCharaThumb? selected;

    protected override void OnCreated()
    {
        menu = Node.FindAbove<DeckEditMenu>()!;
        Wire(AutoDeckEditBtn, menu.OnAutoDeckBtnClicked);
        Wire(rearrangeBtn, () => menu.Edit(DeckEditMode.Rearrange, 0));
        Wire(leftMoveBtn, () => Move(-1));
        Wire(rightMoveBtn, () => Move(1));
        Wire(rearrangeOkBtn, () => Commit(null));
        foreach (var thumb in charaThumbList)
        {
            Wire(thumb.CharaButton, () => menu.Edit(DeckEditMode.Chara, thumb.CharaIndex));
            Wire(thumb.EquipButton, () => menu.Edit(DeckEditMode.Equip, thumb.CharaIndex));
            Wire(thumb.PlaceButton, () => OnPlaceClicked(thumb));
            Wire(thumb.Corners.Info, menu.OnInfoBtnClicked);
            thumb.Corners.Remove.OnClickExt(menu.OnRemoveBtnClicked, UiSound.Cancel);
        }
    }

    /// <summary>Connects a button to an action. Presses on a page that is sliding out of view are ignored.</summary>
    void Wire(Button button, Action action) => button.OnClickExt(() =>
    {
        if (deck == menu.Deck) action();
    }, UiSound.Select);

    /// <param name="slot">The selected place, if the mode has one.</param>
    public void Set(Deck deck, DeckEditMode mode, int slot)
    {
        bool isNewMode = mode != this.mode && deck == this.deck;
        this.deck = deck;
        this.mode = mode;
        // Changes to the order that were not confirmed are undone.
        charaThumbList.Sort((x, y) => x.CharaIndex - y.CharaIndex);
        selected = mode is DeckEditMode.None or DeckEditMode.Item ? null : charaThumbList[slot];
        Show();
        PlaceThumbs(isNewMode ? MoveTime : 0);
        if (isNewMode) FadeIn();
    }

    void OnPlaceClicked(DeckCharaThumb thumb)
    {
        if (mode == DeckEditMode.Equip) menu.Edit(mode, thumb.CharaIndex);
        else if (thumb != selected) Commit(thumb);
    }

    void Move(int by)
    {
        int from = charaThumbList.IndexOf(selected!);
        (charaThumbList[from], charaThumbList[from + by]) = (charaThumbList[from + by], charaThumbList[from]);
        PlaceThumbs(MoveTime);
    }

    /// <summary>Applies the order in which the places are shown. Every hero keeps the same equipment.</summary>
    void Commit(DeckCharaThumb? next)
    {
        var before = deck.Copy();
        foreach (var (place, thumb) in charaThumbList.Index())
        {
            deck.Chara[place] = before.Chara[thumb.CharaIndex];
            deck.Equip[place] = before.Equip[thumb.CharaIndex];
        }
        selected = next;
        Show();
        PlaceThumbs(MoveTime);
    }
}
