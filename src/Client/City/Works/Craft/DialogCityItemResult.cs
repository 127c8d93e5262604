using Game.Item;

namespace Game.City;

/// <summary>Shows what the workshop has made.</summary>
public sealed class DialogCityItemResult : DialogCityTaskResult
{
    protected override string TitleId => "Label_craft_ready";

    /// <summary>
    /// Collects the items. The number shown is the player's actual gain, as one more may be finished while the request is on its way.
    /// </summary>
    public void Set(int buildingId)
    {
        int itemId = Player.Tables.Core.BuildingFactorySetting[Player.CityComp.GetTaskState(buildingId).TargetId].Item;
        int before = Player.GetNum(ObjType.BattleItem, itemId);
        Take(buildingId, _ => Show(itemId, Player.GetNum(ObjType.BattleItem, itemId) - before));
    }

    void Show(int itemId, int num)
    {
        float middle = Content.Size.X / 2;
        var item = Content.Add("Item").At(middle, 160, 220, 220).Add<ItemInfoUI>();
        item.Set(ObjType.BattleItem, itemId, num);
        item.SetCallback((type, id) => ItemInfoUI.ShowItemDetail(Manager, type, id), UiSound.Select);
        item.Node.DoPop(0, .3).InRealTime();
        Content.Add("Name").At(middle, 334, Content.Size.X, 70).AddLabel(Styles.Title, Localize(Player.Tables.Core.ItemSetting[itemId].NameTextId));
    }
}
