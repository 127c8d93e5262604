namespace Game.City;

/// <summary>Shows details of a kind of building or decoration.</summary>
public class DialogCityInfo : CityDialog
{
    /// <summary>Decorations with fewer cells are shown as large as one with this many, since there is nothing beside them for comparison.</summary>
    const int MinCells = 2;

    DialogPanel panel = null!;
    MeadowView icon = null!;
    Label info = null!;

    protected DialogColumn Column { get; private set; } = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddClosablePanel();
        Column = AddColumn(inset: 70);
        icon = Column.AddRow("View", 390).Add<MeadowView>();
        Column.AddRow("Space", 0);
        info = Column.AddText("Info", Styles.Body);
    }

    /// <summary>Shows a building as it looks at a level.</summary>
    public virtual void Set(int type, int level)
    {
        if (Player.Tables.Core.BuildingType.GetBuildingInfo(type) is not { } kind) return;
        Show(kind.Name, kind.InfoAfter, CityBuilding.GetImageAddress(type, level), kind);
    }

    public void Set(DecorationTypeRecord kind) => Show(kind.Name, kind.InfoAfter, AssetAddress.DecorationIcon(kind), kind);

    void Show(string nameId, string infoId, string picture, BuildingInfo footprint)
    {
        panel.Title = Localize(nameId);
        info.Text = Localize(infoId);
        icon.Show([picture], Math.Max(MinCells, Math.Max(footprint.Width, footprint.Height)));
    }
}

/// <summary>The same, with the building's capacity and production, and what researches and boosts add to them.</summary>
public sealed class DialogCityInfoSpec : DialogCityInfo
{
    public override void Set(int type, int level)
    {
        base.Set(type, level);
        if (Player.Tables.City.GetCollectionInfo(type, level) is not { } record) return;
        var product = CityComponent.GetProduct(type);
        Column.AddRow("Space", 0);
        Column.AddRow("Yield", YieldTray.Height).Add<YieldTray>()
            .Set(record, GetBonus(BuffType.RiceStorageUp, record.StorageTotal), GetBonus(BuffType.RiceProductionUp, record.ProductionPerHourTotal));

        int GetBonus(BuffType ofRice, int num)
        {
            if (product == ResourceType.Unknown) return 0;
            var buff = ofRice + (product - ResourceType.Rice); // the bonuses for iron and mana follow in the order of the resources
            return (int)Math.Ceiling((long)Player.GetTotalBuffValue(buff) * num / 100d);
        }
    }
}
