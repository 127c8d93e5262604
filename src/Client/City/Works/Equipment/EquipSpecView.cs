using Game.Character;

namespace Game.City;

/// <summary>
/// Shows a piece as it will be after the selected materials have been used, and what that costs. It uses the same rules as the server.
/// </summary>
public sealed partial class EquipSpecView : Component
{
    static readonly EquipSortingMode[] Order = [EquipSortingMode.Atk, EquipSortingMode.Hp, EquipSortingMode.Def, EquipSortingMode.Cri, EquipSortingMode.Dgr];

    /// <summary>Whether the level that it shows is the highest for this piece.</summary>
    public bool IsLimit { get; private set; }

    /// <summary>For each resource of which the player has too little, the whole amount that is needed.</summary>
    public Dictionary<ResourceType, int> NotEnoughList { get; private set; } = [];

    protected override void OnCreated() => equipInfo.SetCallback(ShowInfo, clipName: UiSound.Select);

    void ShowInfo(EquipmentData? piece) =>
        Node.FindAbove<MenuUIBase>()!.DlgMgr.CreateDialog<DialogCityEquipInfo>(dialog => dialog.Set(piece!.Id));

    public void Set(EquipmentData piece, EquipmentData[] materials)
    {
        var kind = Player.Tables.Core.EquipmentTable[piece.MasterId];
        var after = Player.CharaComp.GetStrengthened(piece, materials);
        IsLimit = after.Level >= Player.CharaComp.GetMaxLevel(kind.Id);
        equipInfo.Set(piece);
        title.Text = Localize(kind.NameId);
        levelText.Text = $"Lv.{after.Level}" + (after.Level > piece.Level ? " " + Need.Colored($"(+{after.Level - piece.Level})", Look.Good) : "");
        selectedText.Text = $"{Localize(Words.Chosen)}：{materials.Length}/{LevelUpEquipmentCmd.MaxMaterials}";
        SetExp(kind.Rarity, after);
        ShowSpecs(EquipSpec.Of(kind, after.Level, Order), isRaised: after.Level > piece.Level);
        SetRequiredCost(piece, materials.Length);
    }

    /// <summary>Shows the progress to the next level. At the highest level the bar stays full.</summary>
    void SetExp(int rarity, EquipmentData piece)
    {
        var steps = Player.Tables.Core.EquipmentLevelUpSetting;
        int level = IsLimit ? Math.Max(1, piece.Level - 1) : piece.Level;
        ShowExp(piece.Exp - steps.GetTotalExp(rarity, level), steps.GetStep(rarity, level)?.RequiredExp ?? 0);
    }

    void SetRequiredCost(EquipmentData piece, int materialNum)
    {
        var costs = Player.CharaComp.GetLevelUpCosts(piece).ToDictionary(cost => cost.Type.ToResourceType(), cost => cost.Num * materialNum);
        NotEnoughList = costs.Where(cost => Player.BaseComp.GetResource(cost.Key) < cost.Value).ToDictionary();
        foreach (var (row, type) in new[] { (rice, ResourceType.Rice), (iron, ResourceType.Iron) })
            row.Set(type, costs.GetValueOrDefault(type), !NotEnoughList.ContainsKey(type));
        ShowIron(costs.GetValueOrDefault(ResourceType.Iron) > 0);
    }
}
