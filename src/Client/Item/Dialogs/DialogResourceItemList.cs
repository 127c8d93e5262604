namespace Game.Item;

/// <summary>
/// Offers packs of a resource that the player lacks. The rows stay the same after a use, so that no price moves under a finger that keeps tapping.
/// </summary>
public sealed partial class DialogResourceItemList : DialogItemRows
{
    Action? onRequest;

    /// <summary>The tab that was pressed last.</summary>
    ResourceType currentType;

    /// <summary>Shows the packs for a resource. For anything other than rice, iron and mana, the list is empty.</summary>
    public void Set(ObjType objType, int requiredNum, Action? onRequest = null)
    {
        if (objType is ObjType.Rice or ObjType.Iron or ObjType.Mana) Set(objType.ToResourceType(), requiredNum, onRequest);
        else Set(ResourceType.Unknown, onRequest);
    }

    public void Set(ResourceType type, int requiredNum, Action? onRequest = null) =>
        Set(new Dictionary<ResourceType, int> { [type] = requiredNum }, onRequest);

    /// <summary>Shows the player's progress towards the required amounts, with a tab for each resource if there are several.</summary>
    /// <param name="onRequest">Runs after each use.</param>
    public void Set(IReadOnlyDictionary<ResourceType, int> notEnoughList, Action? onRequest = null)
    {
        this.onRequest = onRequest;
        ResourceType[] types = [.. notEnoughList.Keys];
        var target = AddTarget();
        if (types.Length > 1)
        {
            var tabs = AddTabs(types);
            tabs.Trace(index => types[index]);
            tabs.OnPressed(index => OnTabPressed(types[index]));
        }
        AddList(types.Length > 1 ? TopBelowTabs : TopBelowTarget, types.Max(type => GetRows(type).Count));
        Choose(types[0]);
        this.Follow(target.SetProgress);

        void OnTabPressed(ResourceType type)
        {
            if (type != currentType) Choose(currentType = type);
        }

        void Choose(ResourceType type)
        {
            target.Set(type, notEnoughList[type]);
            ShowRows(GetRows(type));
        }
    }

    /// <summary>Shows only the list, without a required amount.</summary>
    public void Set(ResourceType type, Action? onRequest = null)
    {
        this.onRequest = onRequest;
        var rows = GetRows(type);
        AddList(Top, rows.Count);
        ShowRows(rows);
    }

    public override bool Close() => CloseByBackKey();

    List<GeneralItemCellData> GetRows(ResourceType type) => GeneralItemCellData.MakeRows(
        item => item.Type == (int)GeneralItemType.AddResource && item.EffectType == (int)type,
        (id, useType) => new ResourceItemCellData { MasterId = id, UseType = useType, OnRequest = _ => onRequest?.Invoke() });
}
