namespace Game.Item;

public sealed partial class DialogReceiveItem : DialogBehaviour
{
    /// <param name="title">A text id.</param>
    /// <param name="oldCharaRarity">The heroes from before the rewards: <see cref="CharaDataForCheck.GetRoster"/>.</param>
    public void Set(string title, MenuUIManager menuMgr, IReadOnlyList<ObjData> itemList, Dictionary<int, CharaDataForCheck> oldCharaRarity, Action? onClose) { }
    public void Set(MenuUIManager menuMgr, IReadOnlyList<ObjData> itemList, Dictionary<int, CharaDataForCheck> oldCharaRarity, Action? onClose = null) { }
}
