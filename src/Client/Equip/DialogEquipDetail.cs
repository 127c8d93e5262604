namespace Game.Equip;

/// <summary>The level for which a piece of equipment is shown: its own, or the highest that its rarity allows.</summary>
public enum EquipStatusDisplayMode { Current, MaxLevel }

/// <summary>
/// Shows a piece of equipment at its own level or at its highest. Whether an owned piece is locked is sent to the server when the dialog closes.
/// </summary>
public sealed partial class DialogEquipDetail : DialogBehaviour
{
    EquipmentData? piece;
    EquipmentTableRecord? equipRecord;
    Action? closeCallback;
    EquipStatusDisplayMode displayMode;
    bool isLock;

    protected override void Init()
    {
        panel.Close.OnClickExt(OnCloseBtnClicked, UiSound.Cancel);
        closeBtn.OnClickExt(OnCloseBtnClicked, UiSound.Cancel);
        lockIconBtn.OnClickExt(() => ShowLock(isLock = !isLock), UiSound.Select);
        switchBtn.OnClickExt(OnSwitchEquipStatusBtnClicked, UiSound.Select);
        equipInfo.SetCallback(_ => TipPopup.Instance.Set(equipInfo.Node, Localize(equipRecord!.GetInfoTextId)), clipName: UiSound.Select);
    }

    /// <summary>Shows a piece of the player, which can be locked here.</summary>
    public void Set(int id, Action? closeCallback = null) => Set(Player.CharaComp.GetEquipment(id), closeCallback, isOwned: true);

    /// <summary>Shows any kind of equipment at a level.</summary>
    public void Set(int equipId, int lv, Action? closeCallback = null) => Set(new() { MasterId = equipId, Level = lv }, closeCallback, isOwned: false);

    void Set(EquipmentData? shown, Action? onClose, bool isOwned)
    {
        piece = shown;
        closeCallback = onClose;
        equipRecord = Player.Tables.Core.EquipmentTable.Find(shown?.MasterId ?? 0);
        content.Active = equipRecord is not null;
        lockIconBtn.Node.Active = isOwned;
        ShowLock(isLock = shown is { Protected: not 0 });
        if (equipRecord is null) return;
        ShowWords(equipRecord);
        OnDisplayModeChanged();
    }

    void OnSwitchEquipStatusBtnClicked()
    {
        displayMode = displayMode == EquipStatusDisplayMode.Current ? EquipStatusDisplayMode.MaxLevel : EquipStatusDisplayMode.Current;
        OnDisplayModeChanged();
    }

    void OnDisplayModeChanged()
    {
        int maxLevel = Player.Tables.Core.EquipmentExpSetting.Find(equipRecord!.Rarity)?.MaxLevel ?? piece!.Level;
        ShowValues(new(piece!) { Level = displayMode == EquipStatusDisplayMode.MaxLevel ? maxLevel : piece!.Level }, maxLevel);
    }

    void OnCloseBtnClicked()
    {
        if (piece is null || isLock == (piece.Protected != 0)) Finish();
        else StartRoutine(SendLockStatus(piece.Id));
    }

    IEnumerator<Wait> SendLockStatus(int id)
    {
        var cmd = new SetEquipmentsProtectedCmd();
        (isLock ? cmd.CheckedList : cmd.UncheckedList).Add(id);
        var request = cmd.Request(Manager);
        yield return request.Wait();
        if (!request.IsLogout) Finish();
    }

    void Finish()
    {
        CloseDialog();
        closeCallback?.Invoke();
    }
}
