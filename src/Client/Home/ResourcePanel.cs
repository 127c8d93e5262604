using System.Globalization;
using Game.Item;
using Game.Settings;

namespace Game.Home;

/// <summary>
/// The bar over the garden with the player's gems, rice, iron and mana. Rewards fly here, except for mana, which flies to the button for the heroes.
/// </summary>
public sealed partial class ResourcePanel : Component
{
    /// <summary>How much a developer gets for a press on the mana.</summary>
    const int CheatedMana = 10_000;

    protected override void OnCreated()
    {
        RegisterRewardCollect();
        this.Follow(Refresh);
        gems.OnClickExt(_ => OpenGemShop());
        // This counter lies below the back button of all menus, so one click too many there would open the shop.
        GameEvent.Listen(this, () => gems.IgnoreHastyClicks(), GameEventData.MenuClose);
        rice.OnClickExt(_ => OpenResourceList(ResourceType.Rice));
        iron.OnClickExt(_ => OpenResourceList(ResourceType.Iron));
        mana.HasMore = mana.Interactable = Configs.Instance.IsDeveloper;
        mana.OnClickExt(_ => AddMana());
        if (Configs.Instance.IsDeveloper) WireItemCheat(AddItemCheat());
    }

    static void OpenGemShop() => ShopRequests.OpenShop(ShopType.Gem);

    void OpenResourceList(ResourceType type) =>
        Node.FindAbove<SceneController>()!.GetDialogManager().CreateDialog<DialogResourceItemList>(dialog => dialog.Set(type));

    void Refresh()
    {
        var player = Player.BaseComp;
        Count(gems, player.Gems, CommonFunc.ConvertNumber);
        Count(rice, player.Rice, CommonFunc.ConvertNumber);
        Count(iron, player.Iron, CommonFunc.ConvertNumber);
        Count(mana, player.Mana, static mana => mana.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Updates a counter, and shows the gain beside it. Large numbers are shown in thousands, in which a gain would not be visible.
    /// </summary>
    void Count(ResourceCounter counter, int num, Func<int, string> write)
    {
        if (num > counter.Counted) ShowGain(counter, num - counter.Counted.Value);
        counter.Count(num, write);
    }

    void RegisterRewardCollect()
    {
        var targets = Node.Add<CollectResource>().Targets;
        (ObjType Type, ResourceCounter Counter)[] counters = [(ObjType.FreeGem, gems), (ObjType.PaidGem, gems), (ObjType.Rice, rice), (ObjType.Iron, iron)];
        foreach (var (type, counter) in counters)
        {
            RewardCollect.Instance.Register(type, counter.Node);
            targets.Add(type, counter);
        }
        targets.Add(ObjType.Mana, mana);
    }

    void AddMana() => StartRoutine(AddResource(
        new() { Type = CheatCodeType.AddResource, Param1 = (int)ResourceType.Mana, Param2 = CheatedMana }, mana,
        () => CollectResource.Instance.Set(CheatedMana, ObjType.Mana, new Vector2(Canvas.Width, Canvas.Height) / 2)));

    void WireItemCheat(ItemCheat items) => items.Counter.OnClickExt(_ => StartRoutine(AddResource(items.CreateCmd(), items.Counter, items.Counter.Pop)));

    /// <summary>Sends a cheat. Its button is disabled until the server has replied.</summary>
    static IEnumerator<Wait> AddResource(SendCheatCodeCmd cheat, Button sender, Action onOk)
    {
        sender.Interactable = false;
        var request = cheat.Request();
        yield return request.Wait();
        sender.Interactable = true;
        if (!request.IsError) onOk();
    }
}
