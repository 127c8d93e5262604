using Game.Net.Transport;

namespace Game.Net;

/// <summary>Uses several of the player's items, with a request for each.</summary>
public static class ItemRequests
{
    /// <summary>Uses items one after the other, and stops at the first that cannot be used.</summary>
    public static IEnumerator<Wait> UseGeneralItems(this Player player, IEnumerable<ObjData> items, DialogManager? dialogs = null)
    {
        foreach (var item in items)
        {
            var cmd = new UseGeneralItemCmd { ItemId = item.Id, ItemNum = item.Num };
            var result = cmd.Check(player.State).ResultCode;
            if (result == Result.Ok)
            {
                var request = cmd.RequestResult(dialogs);
                yield return request.Wait();
                result = request.Result;
            }
            if (result == Result.Ok) continue;
            GameHost.Current.Log.Warn($"UseGeneralItems[{result}] Id({item.Id}) Num({item.Num})");
            yield break;
        }
    }

    /// <summary>Uses only those items that are used automatically as soon as the player receives them.</summary>
    public static IEnumerator<Wait> UseGeneralItemsOnlyAuto(this Player player, IEnumerable<ObjData> items, DialogManager? dialogs = null) =>
        player.UseGeneralItems(items.Where(item => item.Type == ObjType.GeneralItem && player.AutoItemIds.Contains(item.Id)), dialogs);
}
