using Msg;

namespace Game.Master.Core;

/// <summary>The costs of a task in the city: seconds, which some research reduces, and materials and resources.</summary>
public sealed class Recipe(int time, BuffType speedUp, params ObjData[] costs)
{
    public int Time => time;
    public BuffType SpeedUp => speedUp;
    /// <summary>Materials first.</summary>
    public IReadOnlyList<ObjData> Costs { get; } = [.. costs.Where(cost => cost.Num > 0)];

    /// <summary>Whether gems can replace a resource that the player lacks. They replace mana only for research.</summary>
    public bool GemsReplace(ObjType type) => type is ObjType.Rice or ObjType.Iron || (type == ObjType.Mana && SpeedUp == BuffType.ResearchSpeedUp);

    internal static ObjData Material(int id, int num) => new() { Type = ObjType.Material, Id = id, Num = id > 0 ? num : 0 };
    internal static ObjData Resource(int resource, int num) => new() { Type = ((ResourceType)resource).ToObjType(), Num = resource > 0 ? num : 0 };
}

public partial class BuildingUpgradeRecord
{
    public Recipe Recipe => field ??= new(Time, BuffType.UpgradeBuildingSpeedUp,
        Recipe.Resource(Material, MaterialNum), Recipe.Resource(SpMaterial, SpMaterialNum));
}

public partial class BuildingForgeSettingRecord
{
    public Recipe Recipe => field ??= new(Time, BuffType.CraftEquipmentSpeedUp,
        Recipe.Material(Material1, Material1Num), Recipe.Material(Material2, Material2Num),
        Recipe.Resource(Resource1, Resource1Num), Recipe.Resource(Resource2, Resource2Num));
}

public partial class BuildingFactorySettingRecord
{
    /// <summary>The items that the player receives for a number of pieces of this recipe. The item's id differs from the recipe's.</summary>
    public ObjData GetProduct(int num) => new() { Type = ObjType.BattleItem, Id = Item, Num = num };

    public Recipe Recipe => field ??= new(Time, BuffType.CraftItemSpeedUp,
        Recipe.Material(Material1, Material1Num), Recipe.Material(Material2, Material2Num), Recipe.Material(Material3, Material3Num),
        Recipe.Resource(Resource1, Resource1Num));
}

public partial class BuildingAcademySettingRecord
{
    public Recipe Recipe => field ??= new(Time, BuffType.ResearchSpeedUp,
        Recipe.Resource((int)ResourceType.Rice, Rice), Recipe.Resource((int)ResourceType.Iron, Iron), Recipe.Resource((int)ResourceType.Mana, Mana));
}

public partial class DecorationTypeRecord
{
    /// <summary>The price is in gems unless the table names another resource.</summary>
    public ObjData Price => field ??= new()
    {
        Type = (ObjType)MaterialType is ObjType.Rice or ObjType.Iron or ObjType.Mana ? (ObjType)MaterialType : ObjType.FreeGem,
        Num = MaterialValue,
    };
}
