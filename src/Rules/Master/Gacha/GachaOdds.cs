namespace Game.Master.Gacha;

/// <summary>A card that a draw can bring: a hero with so many stars, and its weight among the cards of its table.</summary>
public interface IGachaOddsRecord
{
    int CharaId { get; }
    int Rarity { get; }
    int Rate { get; }
    /// <summary>The weight on a banner that features the hero.</summary>
    int PickupRate { get; }
}

public partial class Gacha20191210FreeRecord : IGachaOddsRecord;
public partial class Gacha20191210Free2Record : IGachaOddsRecord;
public partial class Gacha20200309PremiumRecord : IGachaOddsRecord;
public partial class Gacha20200309Premium2Record : IGachaOddsRecord;
public partial class Gacha20210531FreeRecord : IGachaOddsRecord;
public partial class Gacha20210531PremiumRecord : IGachaOddsRecord;
public partial class Gacha20210531Premium2Record : IGachaOddsRecord;

public partial class GachaTables
{
    /// <summary>The cards of the table that a banner names.</summary>
    public IEnumerable<IGachaOddsRecord> GetOdds(string tableName) => tableName switch
    {
        "gacha_2019_1210_free" => Gacha20191210Free.Records.Values,
        "gacha_2019_1210_free2" => Gacha20191210Free2.Records.Values,
        "gacha_2020_0309_Premium" => Gacha20200309Premium.Records.Values,
        "gacha_2020_0309_Premium2" => Gacha20200309Premium2.Records.Values,
        "gacha_2021_0531_free" => Gacha20210531Free.Records.Values,
        "gacha_2021_0531_Premium" => Gacha20210531Premium.Records.Values,
        "gacha_2021_0531_Premium2" => Gacha20210531Premium2.Records.Values,
        _ => throw new KeyNotFoundException($"No table of odds is called \"{tableName}\"."),
    };
}
