using System.Diagnostics.CodeAnalysis;
using Game.Master.Core;
using Game.Master.Gacha;
using Game.Master.Loginbonus;
using Game.Master.Shop;

namespace Game.Master;

/// <summary>All tables of the game. Loading newer ones replaces them for every object that refers to this set.</summary>
public sealed class MasterSet
{
    CharaMaster? chara;
    CityMaster? city;
    QuestMaster? quest;

    /// <summary>Reads the master files that <paramref name="load"/> finds by their addresses.</summary>
    public MasterSet(Func<string, byte[]> load) => Load(load);

    public CoreTables Core { get; private set; }
    public GachaTables Gacha { get; private set; }
    public LoginbonusTables Loginbonus { get; private set; }
    public ShopTables Shop { get; private set; }

    /// <summary>Data derived from the tables. After <see cref="Reset"/> it is not available until tables are loaded again.</summary>
    public CharaMaster Chara => chara ?? throw Unloaded;
    public CityMaster City => city ?? throw Unloaded;
    public QuestMaster Quest => quest ?? throw Unloaded;

    static InvalidOperationException Unloaded => new("The tables were reset and have not been loaded again.");

    /// <summary>Replaces all tables, or none: a file that is missing or damaged throws before anything changes.</summary>
    [MemberNotNull(nameof(Core), nameof(Gacha), nameof(Loginbonus), nameof(Shop))]
    public void Load(Func<string, byte[]> load)
    {
        var core = Read(load, CoreTables.AssetKey, file => new CoreTables(file));
        var gacha = Read(load, GachaTables.AssetKey, file => new GachaTables(file));
        var loginbonus = Read(load, LoginbonusTables.AssetKey, file => new LoginbonusTables(file));
        var shop = Read(load, ShopTables.AssetKey, file => new ShopTables(file));
        chara = new(core);
        city = new(core);
        quest = new(core);
        Core = core;
        Gacha = gacha;
        Loginbonus = loginbonus;
        Shop = shop;
    }

    /// <summary>Discards the data derived from the tables.</summary>
    public void Reset()
    {
        chara = null;
        city = null;
        quest = null;
    }

    internal static T Read<T>(Func<string, byte[]> load, string address, Func<MasterData, T> read)
    {
        try { return read(MasterData.LoadDataFromDataArray(load(address))); }
        catch (InvalidDataException e) { throw new InvalidDataException($"{address}: {e.Message}", e); }
    }
}
