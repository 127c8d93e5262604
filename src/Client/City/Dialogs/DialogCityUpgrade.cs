using Game.Item;

namespace Game.City;

/// <summary>Shows what the next level of a building brings and costs. It can be started for resources, or finished at once for gems.</summary>
public sealed partial class DialogCityUpgrade : CityDialog
{
    const string UpgradeTextId = Words.Upgrade;

    BuildingUpgradeRecord? next;
    Func<bool, bool> canBegin = null!;
    Action<bool> okAction = null!;

    /// <summary>The first cost that the player cannot pay, if any.</summary>
    ObjData? MissingCost => next?.Recipe.Costs.FirstOrDefault(cost => Player.GetNum(cost.Type) < cost.Num);

    QuickSkipInfo QuickSkipInfo => Player.CityComp.GetQuickSkipInfo(next?.Recipe, 1);

    protected override void Init()
    {
        upgradeButton.OnClickExt(OnOk, UiSound.Select);
        quickButton.OnClickExt(OnQuick, UiSound.Select);
    }

    /// <param name="level">The building's current level.</param>
    /// <param name="canBegin">Returns whether the upgrade can begin now, and shows the reason if not. Receives the same as the action.</param>
    /// <param name="okAction">Receives whether to finish it at once for gems.</param>
    public void Set(int type, int level, Func<bool, bool> canBegin, Action<bool> okAction)
    {
        this.canBegin = canBegin;
        this.okAction = okAction;
        var tables = Player.Tables.City;
        next = tables.GetUpgradeInfo(type, level + 1);
        panel.Title = Localize(CityUtil.GetUpgradeLabel((BuildingType)type), level + 1);
        detail.Text = Localize(GetDetailId((BuildingType)type));
        if (type == (int)BuildingType.Base) AddNewKinds([.. CityUtil.GetNewKinds(Player, level + 1)]);
        if (tables.GetCollectionInfo(type, level) is { } now)
        {
            var then = tables.GetCollectionInfo(type, level + 1) ?? now;
            AddYield().Set(now, then.StorageTotal - now.StorageTotal, then.ProductionPerHourTotal - now.ProductionPerHourTotal);
        }
        AddPrice(next?.Recipe.Costs.Count ?? 0, DateTimeUtil.SecondToLocalizeTime(Math.Max(0, CityUtil.GetUpgradeTime(Player, type, level + 1))));
        this.Follow(Refresh);
        CommandStepService.Offer(upgradeButton.Node);
        CommandStepService.Next(StepReport.UpgradeDialogOpened);
    }

    void AddNewKinds(string[] nameIds)
    {
        if (nameIds.Length == 0) return;
        string names = nameIds.Select(KeepTogether).Aggregate((list, name) => Localize("Label_castle_new_next", list, name));
        column.AddText("New", Styles.Body).Text = Localize("Label_castle_new", names);

        // No line ends at this invisible character. A space that does not break would not be enough, as Japanese names have none.
        static string KeepTogether(string nameId) => string.Join('\u200d', Localize(nameId).EnumerateRunes());
    }

    void Refresh()
    {
        foreach (var (row, cost) in resources.Zip(next?.Recipe.Costs ?? [])) row.Set(cost.Type, cost.Num, Player.GetNum(cost.Type) >= cost.Num);
        upgradeButton.Text = Localize(MissingCost is null ? UpgradeTextId : "Common_btn_replenish");
        quickButton.Text = DescribeGems(QuickSkipInfo.TotalRequiredGem);
    }

    void OnOk()
    {
        if (MissingCost is { } cost) Manager.CreateDialog<DialogResourceItemList>(dialog => dialog.Set(cost.Type, cost.Num));
        else Upgrade(usingQuickSkip: false);
    }

    /// <summary>Offers the upgrade for gems. If only gems are missing, the offer says so itself.</summary>
    void OnQuick()
    {
        var price = QuickSkipInfo;
        if (Player.BaseComp.Gems < price.TotalRequiredGem || canBegin(true))
            OfferQuickSkip(price, UpgradeTextId, MissingCost is null, () => Upgrade(usingQuickSkip: true));
    }

    /// <summary>
    /// Starts the upgrade, or stays open if it cannot begin. The callback runs after the dialog has closed, so that the player sees the building change.
    /// </summary>
    void Upgrade(bool usingQuickSkip)
    {
        if (canBegin(usingQuickSkip)) Answer(() => okAction(usingQuickSkip));
    }

    static string GetDetailId(BuildingType type) => type switch
    {
        BuildingType.Gacha => Words.MirrorUpgradeBrings,
        BuildingType.Arena => Words.ArenaUpgradeBrings,
        BuildingType.Forge => Words.ForgeUpgradeBrings,
        BuildingType.Factory => Words.WorkshopUpgradeBrings,
        BuildingType.Academy => Words.AcademyUpgradeBrings,
        BuildingType.Base => "BUD_UPGRADE_ARSENAL",
        BuildingType.Notice => Words.BoardUpgradeBrings,
        BuildingType.Pve => Words.GateUpgradeBrings,
        BuildingType.RiceField or BuildingType.Mine or BuildingType.CardExp => "Label_harvest_upgrade",
        _ => "Label_garden_upgrade",
    };
}
