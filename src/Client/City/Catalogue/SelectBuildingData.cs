namespace Game.City;

/// <summary>The data of a card in the catalogue. Name and detail are text ids.</summary>
public sealed record SelectBuildingData(BuildingCategoryType Type, int Id, int Width, int Height, string Name, string Detail, string Icon)
{
    /// <summary>Null if it costs nothing, like a decoration from the player's stock.</summary>
    public ObjData? Price { get; init; }

    /// <summary>How many of a decoration are placed, stored and allowed, as a text.</summary>
    public string Num { get; init; } = "";

    /// <summary>The reason why it cannot be built now, if there is one.</summary>
    public Phrase? Info { get; init; }

    public bool IsPossible => Info is null;

    /// <summary>Returns the cards of a tab. Those that can be built come first.</summary>
    public static List<SelectBuildingData> GetAll(PlayerState player, BuildingCategoryType category)
    {
        var tables = player.Tables.Core;
        var cards = category == BuildingCategoryType.Decoration
            ? tables.DecorationType.Records.Values.Where(kind => kind.Priority >= 0).OrderBy(kind => kind.Priority).Select(kind => Of(player, kind))
            : tables.BuildingType.Records.Values.Where(kind => kind.Priority >= 0).OrderBy(kind => kind.Priority).Select(kind => Of(player, kind));
        return [.. cards.OrderBy(card => !card.IsPossible)];
    }

    static SelectBuildingData Of(PlayerState player, BuildingTypeRecord kind) =>
        new(BuildingCategoryType.Building, kind.Id, kind.SizeX, kind.SizeY, kind.Name, kind.Info, AssetAddress.Building(kind.Id))
        {
            Price = player.Tables.City.GetUpgradeInfo(kind.Id, 1)?.Recipe.Costs is [var price, ..] ? price : null,
            Info = CityUtil.CheckBuildingPossible(player, kind),
        };

    /// <summary>Returns the card of a decoration. One that is in stock can always be placed.</summary>
    static SelectBuildingData Of(PlayerState player, DecorationTypeRecord kind)
    {
        int stock = player.CityComp.GetDecorationStockCount(kind.Id);
        return new(BuildingCategoryType.Decoration, kind.Id, kind.SizeX, kind.SizeY, kind.Name, kind.Info, AssetAddress.DecorationIcon(kind))
        {
            Price = stock > 0 ? null : kind.Price,
            Info = stock > 0 ? null : CityUtil.CheckDecorationPossible(player, kind),
            Num = Localize("BUD_DECORATION_NUM", player.CityComp.GetDecorationCount(kind.Id), stock, kind.MaxNum),
        };
    }
}
