/*
 * Keeps just the id of a piece and looks the piece up anew at each use, so Refresh shows its
 * present level and lock. The max button flips isMax, which affects only the display.
 * SwitchProtection sends the change without redrawing; Refresh, registered through Follow, does
 * that.
 */
using Game.Character;

namespace Game.City;

/// <summary>Shows what a piece of the player adds at its own level or at its highest. Locking it is sent to the server at once.</summary>
public sealed partial class DialogCityEquipInfo : CityDialog
{
    static readonly EquipSortingMode[] Order = [EquipSortingMode.Hp, EquipSortingMode.Atk, EquipSortingMode.Def, EquipSortingMode.Cri, EquipSortingMode.Dgr];

    int id;
    bool isMax;

    EquipmentData Piece => Player.CharaComp.GetEquipment(id)!;
    EquipmentTableRecord Kind => Player.Tables.Core.EquipmentTable[Piece.MasterId];

    protected override void Init()
    {
        lockButton.OnClickExt(_ => SwitchProtection(), UiSound.Select);
        maxButton.OnClickExt(_ =>
        {
            isMax = !isMax;
            Refresh();
        }, UiSound.Select);
    }

    public void Set(int id)
    {
        // The id must be stored first, because Kind finds the piece through it.
        this.id = id;
        ShowWords(Kind);
        this.Follow(Refresh);
    }

    void Refresh()
    {
        equipInfoView.Set(new(Piece), Manager);
        lockButton.Role = Piece.Protected != 0 ? Role.Primary : Role.Tool;
        statusText.Text = Localize(isMax ? Words.GearAtHighestLevel : Words.GearAtThisLevel);
        maxButton.Text = Localize(isMax ? Words.AtHighestLevel : Words.AtThisLevel);
        ShowSpecs(EquipSpec.Of(Kind, isMax ? Player.CharaComp.GetMaxLevel(Kind.Id) : Piece.Level, Order));
    }

    void SwitchProtection()
    {
        // The list is chosen by the present state: a locked piece goes into UncheckedList, an
        // unlocked one into CheckedList.
        var cmd = new SetEquipmentsProtectedCmd();
        (Piece.Protected != 0 ? cmd.UncheckedList : cmd.CheckedList).Add(id);
        cmd.Request(Manager);
    }
}
