/*
 * Turns game records, ids and fixed names into asset addresses through AssetAddress, and passes
 * them with the callback to the loading methods of AssetManager. Load receives candidates, drops
 * the unknown ones and tries the rest in order until one works, while LoadAssetAsync receives a
 * single address. Either way the callback runs once, with null if nothing could be loaded, and the
 * caller hands the asset to ReleaseAsset when done with it. Requests are independent of each
 * other, so two of them can finish in another order than they were started.
 */
using Game.Asset;
using Game.Master;
using Game.Master.Core;
using Game.Master.Gacha;
using Game.Master.Shop;
using Msg;
using Tavix.Engine;

namespace Tavix.Asset;

/// <summary>Loads the pictures and figures of heroes, items and other things, with a placeholder for those without one.</summary>
partial class AssetManager
{
    /// <summary>
    /// The order of the candidates from AssetAddress decides which picture wins. If a known address
    /// fails to load, Load logs the error and tries the next one. If none is known, the callback
    /// receives null before this method returns.
    /// </summary>
    public void LoadAreaBG(IQuestRecord quest, Action<Sprite?> cb) => Load(AssetAddress.AreaBg(quest), cb);
    public void LoadAreaBG(int id, Action<Sprite?> cb) => Load(AssetAddress.AreaBg(id), cb);
    public void LoadArenaBg(Action<Sprite?> cb) => Load(AssetAddress.ArenaBg, cb);
    public void LoadAreaBanner(IAreaRecord area, Action<Sprite?> cb) => Load(AssetAddress.AreaBanner(area), cb);
    public void LoadAreaVisual(IAreaRecord area, Action<Sprite?> cb) => Load(AssetAddress.AreaVisual(area), cb);

    public void LoadGachaBigBanner(GachaConfigRecord banner, Action<Sprite?> cb) => Load(AssetAddress.GachaBigBanner(banner), cb);
    public void LoadGachaBanner(GachaConfigRecord banner, Action<Sprite?> cb) => Load(AssetAddress.GachaBanner(banner), cb);
    public void LoadStamp(StampShopRecord stamp, Action<Sprite?> cb) => Load(AssetAddress.Stamp(stamp), cb);

    public void LoadCharacterThumb(CharacterTableRecord hero, Action<Sprite?> cb) => Load(AssetAddress.CharacterThumb(hero), cb);
    public void LoadCharacterIcon(CharacterTableRecord hero, Action<Sprite?> cb) => Load(AssetAddress.CharacterIcon(hero), cb);
    public void LoadCharacterFrag(CharacterTableRecord hero, Action<Sprite?> cb) => Load(AssetAddress.CharacterFrag(hero), cb);
    /// <summary>
    /// The callback's type sets T to FigureData, and Load also checks with this type whether an
    /// address is available.
    /// </summary>
    public void LoadCharacterModel(int id, Action<FigureData?> cb) => Load(AssetAddress.CharacterModel(id), cb);
    public void LoadMonsterIcon(MonsterTableRecord monster, Action<Sprite?> cb) => Load(AssetAddress.MonsterIcon(monster), cb);
    public void LoadMonsterModel(int id, Action<FigureData?> cb) => Load(AssetAddress.MonsterModel(id), cb);
    public void LoadSkillIcon(CharacterSkillMainRecord skill, Action<Sprite?> cb) => Load(AssetAddress.SkillIcon(skill), cb);
    public void LoadSkillIcon(EnemySkillMainRecord skill, Action<Sprite?> cb) => Load(AssetAddress.SkillIcon(skill), cb);

    public void LoadIcon(EquipmentTableRecord equipment, Action<Sprite?> cb) => Load(AssetAddress.Icon(equipment), cb);
    public void LoadIcon(ItemSettingRecord item, Action<Sprite?> cb) => Load(AssetAddress.Icon(item), cb);
    public void LoadIcon(ItemMaterialRecord material, Action<Sprite?> cb) => Load(AssetAddress.Icon(material), cb);
    public void LoadIcon(GeneralRecord item, Action<Sprite?> cb) => Load(AssetAddress.Icon(item), cb);
    public void LoadIcon(BuildingAcademyResearchGroupRecord group, Action<Sprite?> cb) => Load(AssetAddress.Icon(group), cb);
    public void LoadIcon(BuildingForgeSettingRecord recipe, Action<Sprite?> cb) => Load(AssetAddress.Icon(recipe), cb);
    /// <summary>Loads the icon of a thing. The callback receives null for types without icons.</summary>
    public void LoadIcon(ObjData thing, CoreTables tables, Action<Sprite?> cb) => Load(AssetAddress.Icon(thing, tables), cb);
    /// <summary>
    /// A fixed address goes straight to LoadAssetAsync, without the availability check and without
    /// a fallback. After a failure the callback receives null, and the reason is dropped because no
    /// onFailed is passed.
    /// </summary>
    public void LoadScenarioIcon(Action<Sprite?> cb) => LoadAssetAsync(AssetAddress.Scenario, cb);

    public void LoadBattleMaterial(Action<Sprite?> cb) => LoadAssetAsync(AssetAddress.BattleMaterial, cb);
    public void LoadIron(Action<Sprite?> cb) => LoadAssetAsync(AssetAddress.Iron, cb);
    public void LoadRice(Action<Sprite?> cb) => LoadAssetAsync(AssetAddress.Rice, cb);
    public void LoadGem(Action<Sprite?> cb) => LoadAssetAsync(AssetAddress.Gem, cb);
    public void LoadCardExp(Action<Sprite?> cb) => LoadAssetAsync(AssetAddress.CardExp, cb);

    /// <summary>
    /// A resource without an address still gets its callback, with null and within this call, so
    /// callers need no case of their own for it.
    /// </summary>
    public void LoadResource(ResourceType resource, Action<Sprite?> cb)
    {
        if (AssetAddress.Resource(resource) is { } address) LoadAssetAsync(address, cb);
        else cb(null);
    }
}
