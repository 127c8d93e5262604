using Game.Item;
using Game.Sdk;

namespace Game.City;

/// <summary>Shows what a research or a batch costs. It can be started for resources, or finished at once for gems.</summary>
public abstract partial class DialogCityTaskSetting : CityDialog
{
    BuildingTaskType work;
    Recipe recipe = null!;

    protected SetBuildingTaskCmd Cmd { get; } = new() { AddingNum = 1 };

    /// <summary>The text id of the action: "Craft" or "Research".</summary>
    protected abstract string ActionTextId { get; }

    /// <summary>False while a condition other than the price is not met.</summary>
    protected virtual bool IsAllowed => true;

    /// <summary>For each resource of which the player has too little, the whole amount that is needed.</summary>
    protected Dictionary<ResourceType, int> NotEnoughList => Resources.Where(cost => !IsEnough(cost))
        .ToDictionary(cost => cost.Type.ToResourceType(), cost => cost.Num * Cmd.AddingNum);

    IEnumerable<ObjData> Resources => recipe.Costs.Where(cost => cost.Type != ObjType.Material);
    QuickSkipInfo QuickSkipInfo => Player.CityComp.GetQuickSkipInfo(recipe, Cmd.AddingNum);

    /// <summary>The trackers' number for this kind of work when it is finished for gems.</summary>
    int QuickType => work switch { BuildingTaskType.CraftBattleItem => 1, BuildingTaskType.CraftEquipment => 2, _ => 4 };

    /// <summary>Returns whether the work can begin now. If not, shows the reason.</summary>
    protected virtual bool CheckIdle() => true;

    protected abstract void TrackStart();

    protected override void Init()
    {
        okButton.OnClickExt(_ => OnOk(), UiSound.Select);
        quickButton.OnClickExt(OnQuick, UiSound.Select);
    }

    /// <summary>Sets the work and adds its costs below the existing rows.</summary>
    protected void SetRequired(int buildingId, BuildingTaskType work, int targetId)
    {
        (Cmd.BuildingId, Cmd.TargetId, this.work) = (buildingId, targetId, work);
        recipe = Player.CityComp.GetRecipe(work, targetId)!;
        AddKeeper(KeeperRoom.GetKeeperId(work));
        Column.AddRow("Gap", 0);
        resources = Column.AddSideBySide<CraftResource>("Resource", Resources.Count(), Cost.Width, Cost.Height);
        Column.AddRow("Gap", 0);
        this.Follow(Refresh);
    }

    protected virtual void Refresh()
    {
        foreach (var (row, cost) in resources.Zip(Resources)) row.Set(cost.Type, cost.Num * Cmd.AddingNum, IsEnough(cost));
        long duration = Player.CityComp.GetDuration(recipe.Time, recipe.SpeedUp) * Cmd.AddingNum;
        time.Text = DateTimeUtil.SecondToLocalizeTime((int)Math.Ceiling(duration / 1000d));
        okButton.Text = Localize(NotEnoughList.Count == 0 ? ActionTextId : "Common_btn_replenish");
        okButton.Interactable = IsAllowed;

        bool isOffered = recipe.GemsReplace(ObjType.Mana) || !NotEnoughList.ContainsKey(ResourceType.Mana);
        quickButton.Text = isOffered ? DescribeGems(QuickSkipInfo.TotalRequiredGem) : "";
        quickButton.Interactable = isOffered && IsAllowed;
    }

    bool IsEnough(ObjData cost) => Cmd.CheckResource(Player, cost.Type.ToResourceType(), cost.Num);

    void OnOk()
    {
        if (NotEnoughList is { Count: > 0 } lacking) Manager.CreateDialog<DialogResourceItemList>(dialog => dialog.Set(lacking));
        else if (CheckIdle()) Request(usingQuickSkip: false);
    }

    void OnQuick()
    {
        if (CheckIdle()) OfferQuickSkip(QuickSkipInfo, ActionTextId, NotEnoughList.Count == 0, () => Request(usingQuickSkip: true));
    }

    void Request(bool usingQuickSkip)
    {
        Cmd.UsingQuickSkip = usingQuickSkip;
        if (!Cmd.Passes(Manager)) return;
        Cmd.Request(Manager, _ =>
        {
            SoundEffects.Play(usingQuickSkip ? "ui_building_end" : "ui_building_start");
            if (usingQuickSkip) NMBApplication.Instance.Track("Quick", new() { ["type"] = QuickType });
            TrackStart();
        }).Finally(this, _ => CloseDialog());
    }
}
