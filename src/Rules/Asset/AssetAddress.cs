/*
 * Builds the addresses of pictures and figures from ids and table records, purely as strings:
 * nothing is loaded here, nor is it checked that an address exists. Members that return an array
 * list candidates from the most specific to the most general, and the caller has to try them in
 * that order. Members that return a single string offer no substitute. Overloads that take a
 * record mostly pick its id or key and share the pattern of the others, and the Icon overload for
 * ObjData finds the record first and then hands it to the one for its type.
 */
using Game.Master;
using Game.Master.Core;
using Game.Master.Gacha;
using Game.Master.Shop;
using Msg;

namespace Game.Asset;

/// <summary>
/// The addresses of pictures and figures. Where a member returns several, the first that exists is used; the last is the default for all things of
/// its kind.
/// </summary>
public static class AssetAddress
{
    public const string Gem = "UI/Common/ressources_icon04", Rice = "UI/Common/ressources_icon03", Iron = "UI/Common/ressources_icon02";
    public const string CardExp = "UI/Common/ressources_icon01", BattleMaterial = "UI/Core/core_icon_materials";
    public const string Scenario = "Icons/Scenario/Mission_reward_scenario";

    /// <summary>
    /// The id is padded to three digits, so area 7 gives Core/Area/007/AreaBg. The default is the
    /// picture of area 1 itself, which therefore must exist; for id 1 both addresses are the same.
    /// </summary>
    public static string[] AreaBg(int id) => [$"Core/Area/{id:D3}/AreaBg", "Core/Area/001/AreaBg"];
    /// <summary>
    /// A quest names its background by BgId, whereas the banner and the visual of an area go by
    /// ImageId; neither uses the record's own id.
    /// </summary>
    public static string[] AreaBg(IQuestRecord quest) => AreaBg(quest.BgId);
    public static string[] AreaBanner(int id) => [$"Core/Area/{id:D3}/banner", "Core/Area/001/banner"];
    public static string[] AreaBanner(IAreaRecord area) => AreaBanner(area.ImageId);
    public static string[] AreaVisual(int id) => [$"Core/Area/{id:D3}/visual", "Core/Area/001/visual"];
    public static string[] AreaVisual(IAreaRecord area) => AreaVisual(area.ImageId);
    public static string[] ArenaBg => ["Core/Area/Arena/AreaBg", "Core/Area/001/AreaBg"];

    public static string[] GachaBigBanner(GachaConfigRecord banner) => [$"Gacha/Banner/{banner.BigBanner}", "Gacha/Banner/gacha_free_b"];
    /// <summary>
    /// The suffix is added to every candidate, the default included, so gacha_free_b needs a
    /// counterpart named gacha_free_b_place.
    /// </summary>
    public static string[] GachaPlace(GachaConfigRecord banner) => [.. GachaBigBanner(banner).Select(address => address + "_place")];
    public static string[] GachaBanner(GachaConfigRecord banner) => [$"Gacha/Banner/{banner.Banner}", "Gacha/Banner/gacha_premium_s"];
    /// <summary>
    /// The name in the table is used as a whole address, without a folder in front, unlike the
    /// names of banners.
    /// </summary>
    public static string[] Stamp(StampShopRecord stamp) => [stamp.StampName, "Stamp/stamp_sample1"];

    /// <summary>
    /// The key from the table comes first, so that a hero can borrow a picture from elsewhere. Next
    /// comes the folder of the hero's id, such as Character/11001/Thumb, and then the common
    /// default.
    /// </summary>
    public static string[] CharacterThumb(CharacterTableRecord hero) => [hero.ThumbKey, $"Character/{hero.Id}/Thumb", "Character/Default/Thumb"];
    public static string[] CharacterIcon(CharacterTableRecord hero) => [hero.IconKey, $"Character/{hero.Id}/Icon", "Character/Default/Icon"];
    public static string[] CharacterFrag(CharacterTableRecord hero) => [hero.FragmentIcon, $"Character/{hero.Id}/Fragment", "Character/Default/Fragment"];
    /// <summary>
    /// The default is the model of hero 11001, not one in the Default folder, so removing that
    /// hero's content would leave others without a substitute.
    /// </summary>
    public static string[] CharacterModel(int id) => [$"Character/{id}/Prefab", "Character/11001/Prefab"];
    /// <summary>The figure of somebody who is no hero and appears only in stories.</summary>
    public static string StoryFigure(string name) => $"Story/Figure/{name}";
    /// <summary>The landscape behind the heroes of a colour.</summary>
    public static string CharacterHome(int attribute) => $"Home/{attribute}";
    public static string[] MonsterIcon(MonsterTableRecord monster) => [monster.IconKey, $"Monster/{monster.Id}/Icon", "Monster/Default/Icon"];
    public static string[] MonsterModel(int id) => [$"Monster/{id}/Prefab", "Monster/Default/Prefab"];
    public static string[] SkillIcon(CharacterSkillMainRecord skill) => SkillIcon(skill.ID, skill.IconId);
    public static string[] SkillIcon(EnemySkillMainRecord skill) => SkillIcon(skill.ID, skill.IconId);
    /// <summary>
    /// Skills of heroes and of enemies share one folder: if a skill in each table has the same id,
    /// both get the same second address.
    /// </summary>
    static string[] SkillIcon(int id, string icon) => [icon, $"Skill/{id}/Icon", "Icons/Skill/icon_skill_1_xxxxx"];

    /// <summary>
    /// Ids are padded to five digits, so piece 42 gives Icons/Equip/00042. Each table has a folder
    /// of its own, so equal ids in different tables don't collide.
    /// </summary>
    public static string[] Icon(EquipmentTableRecord equipment) => [equipment.IconId, $"Icons/Equip/{equipment.Id:D5}", "Icons/Equip/sample_equip"];
    public static string[] Icon(ItemSettingRecord item) => [item.IconId, $"Icons/Battle/{item.Id:D5}", "Icons/Battle/sample_item"];
    public static string[] Icon(ItemMaterialRecord material) => [material.IconId, $"Icons/Material/{material.Id:D5}", "Icons/Material/sample_item"];
    public static string[] Icon(GeneralRecord item) => [item.IconId, $"Icons/General/{item.Id:D5}", "Icons/General/sample_item"];
    /// <summary>
    /// Here the table holds only a name inside the folder, not a whole address as in the overloads
    /// above.
    /// </summary>
    public static string[] Icon(BuildingForgeSettingRecord recipe) =>
        [$"Icons/Forge/{recipe.Icon}", $"Icons/Forge/{recipe.Id:D5}", "Icons/Forge/sample_forge"];
    /// <summary>
    /// The same cell is tried twice, first as a whole address and then as a name inside the folder,
    /// so the table may hold either.
    /// </summary>
    public static string[] Icon(BuildingAcademyResearchGroupRecord group) =>
        [group.IconId, $"Icons/Research/{group.IconId}", $"Icons/Research/{group.GorupId:D3}", "Icons/Research/sample_item"];

    /// <summary>The picture of anything that a player can get; empty for things that have no picture of their own or are not in the tables.</summary>
    public static string[] Icon(ObjData thing, CoreTables tables) => thing.Type switch
    {
        ObjType.Chara when tables.CharacterTable.Find(thing.Id) is { } hero => CharacterFrag(hero),
        ObjType.Equipment when tables.EquipmentTable.Find(thing.Id) is { } equipment => Icon(equipment),
        ObjType.Material when tables.ItemMaterial.Find(thing.Id) is { } material => Icon(material),
        ObjType.GeneralItem when tables.General.Find(thing.Id) is { } item => Icon(item),
        ObjType.BattleItem when tables.ItemSetting.Find(thing.Id) is { } item => Icon(item),
        ObjType.Scenario => [Scenario],
        _ => [],
    };

    /// <summary>
    /// Mana shares its picture with CardExp. Any resource not listed gives null, which the caller
    /// must handle.
    /// </summary>
    public static string? Resource(ResourceType resource) => resource switch
    {
        ResourceType.Rice => Rice,
        ResourceType.Iron => Iron,
        ResourceType.Mana => CardExp,
        _ => null,
    };

    public static string Ground(int tile) => $"{CityMapInfo.TileAssetPrefix}Ground{tile:D3}";
    public static string Wall(string piece) => $"Map/Wall/{piece}";
    /// <summary>
    /// Only the building's id is padded: building 3 with look 1 gives building_03/1. The overload
    /// without a look returns the part before the slash.
    /// </summary>
    public static string Building(int masterId, int look) => $"Map/Sprite/Building/building_{masterId:D2}/{look}";
    public static string Building(int masterId) => $"Map/Sprite/Building/building_{masterId:D2}";
    /// <summary>The picture of a decoration in lists and dialogs: for a road, its first tile.</summary>
    public static string DecorationIcon(DecorationTypeRecord kind) => kind.Road > 0 ? Road(kind, 1) : Decoration(kind);
    public static string Fence(int cells, bool isNear) => $"Map/Fence/{cells}_{(isNear ? "near" : "far")}";
    public static string RingIcon(string name) => $"UI/City/icon_100_{name}";
    public static string ProgressIcon(string name) => $"UI/City/icon_80_{name}";
    public static string Decoration(DecorationTypeRecord kind) => $"Map/Sprite/Decoration/{kind.Name}";
    /// <summary>
    /// Tiles lie below the address of the decoration, numbered from 1 in lists: tile 1 of a road
    /// ends in /01.
    /// </summary>
    public static string Road(DecorationTypeRecord kind, int tile) => $"{Decoration(kind)}/{tile:D2}";
    public static string Obstacle(int masterId) => $"Map/Sprite/Obstacle/obstacle_{masterId:D2}";
}
