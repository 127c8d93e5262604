using Game.UI;

namespace Game.Character;

/// <summary>A list from which a place of a team is filled.</summary>
public interface IDeckPicker
{
    /// <summary>Receives the id that the player has chosen.</summary>
    Action<int>? OnSet { get; set; }

    /// <summary>Shows the choices for a place of a team. The other teams are needed to show what they already use.</summary>
    void SetDeck(IReadOnlyList<Deck> decks, Deck deck, int slot);
}

/// <summary>
/// Base of the pickers in the team editor. Entries that fit the place come first; the others are dark, below a heading. A tap selects an entry, and a
/// button below it puts it into the team.
/// </summary>
public abstract partial class DeckPicker<TEnum, TData> : UISortingListMenuBase<TEnum, TData>, IDeckPicker where TEnum : struct, Enum where TData : class
{
    IReadOnlyList<Deck> decks = [];
    int selectedId;

    public Action<int>? OnSet { get; set; }

    /// <summary>Null until the editor has set it.</summary>
    protected Deck? Deck { get; private set; }
    protected int Slot { get; private set; }

    /// <summary>Everything of this kind that the player owns.</summary>
    protected abstract IEnumerable<TData> Owned { get; }
    protected abstract int IdOf(TData entry);
    protected abstract bool IsIn(Deck deck, TData entry);
    protected virtual bool Fits(TData entry) => true;
    protected abstract void OnInfoBtnClicked(TData entry);

    /// <summary>Tells the player why an entry cannot be chosen that does not fit.</summary>
    protected virtual void OnMisfitClicked(TData entry) { }

    /// <summary>Returns how much the team's power would change with an entry, or null if nothing can be compared.</summary>
    protected virtual int? GetGain(TData entry) => null;

    TData? Selected => DataList.Find(entry => IdOf(entry) == selectedId && CanChoose(entry));

    protected override void OnUiAwake()
    {
        base.OnUiAwake();
        setBtn.OnClickExt(OnSetBtnClicked, UiSound.Select);
        infoBtn.OnClickExt(() => OnInfoBtnClicked(Selected!), UiSound.Select);
        this.Follow(Reload);
    }

    public void SetDeck(IReadOnlyList<Deck> decks, Deck deck, int slot)
    {
        (this.decks, Deck, Slot) = (decks, deck, slot);
        Reload();
    }

    void Reload()
    {
        AddDataToList();
        Refresh();
    }

    protected override void AddDataToList()
    {
        DataList.Clear();
        if (Deck is not null) DataList.AddRange(Owned);
        SortDataList();
    }

    bool CanChoose(TData entry) => Fits(entry) && !IsIn(Deck!, entry);

    /// <summary>
    /// Returns the text on an entry that cannot be chosen: the teams that use it if this one does, or an empty text if it does not fit. Returns null
    /// for an entry that can be chosen.
    /// </summary>
    string? GetShade(TData entry) =>
        IsIn(Deck!, entry) ? DeckUtility.GetTeamString(decks.Where(deck => IsIn(deck, entry))) : Fits(entry) ? null : "";

    void OnEntryClicked(int index)
    {
        if (rows[index].Entry is not { } entry) return;
        if (!Fits(entry)) OnMisfitClicked(entry);
        if (!CanChoose(entry)) return;
        SoundEffects.Play(UiSound.Select);
        selectedId = IdOf(entry);
        Refresh();
        Reveal(index);
    }

    void OnSetBtnClicked()
    {
        int id = selectedId;
        selectedId = 0;
        OnSet?.Invoke(id);
    }
}
