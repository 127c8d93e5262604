using Game.Character;

namespace Game.City;

/// <summary>
/// Shows a piece as it will be after the selected materials have been used, and what that costs. It uses the same rules as the server.
/// </summary>
public sealed partial class EquipSpecView : Component
{
    const double GrowTime = .6;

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
        selectedText.Text = $"{Localize(Words.Chosen)}：{materials.Length}/{LevelUpEquipmentCmd.MaxMaterials}";
        SetRequiredCost(piece, materials.Length);

        if (materials.Length > 0) Host.Tweens.Kill(this);
        else if (Host.Tweens.IsMoving(this)) return; // the piece is still growing to this state
        bool isRaised = after.Level > piece.Level;
        levelText.Text = FormatLevel(after.Level, after.Level - piece.Level);
        MoveExp(GetProgress(kind, after));
        ShowSpecs(EquipSpec.Of(kind, after.Level, Order), isRaised);
    }

    /// <summary>Shows a piece as it was before an upgrade, and lets it grow to its present state when the materials have arrived.</summary>
    public void Grow(EquipmentData before, EquipmentData now, double delay)
    {
        var kind = Player.Tables.Core.EquipmentTable[now.MasterId];
        var (specsBefore, specsNow) = (EquipSpec.Of(kind, before.Level, Order), EquipSpec.Of(kind, now.Level, Order));
        int level = before.Level;
        Host.Tweens.Kill(this);
        Show(0);
        Host.Tweens.Start(this, GrowTime, Show).After(delay);

        void Show(float share)
        {
            int exp = (int)MathF.Round(float.Lerp(before.Exp, now.Exp, share));
            var shown = new EquipmentData(now) { Exp = exp, Level = Player.Tables.Core.EquipmentLevelUpSetting.GetLevel(kind.Rarity, exp) };
            if (shown.Level > level) PopLevel();
            level = shown.Level;
            levelText.Text = FormatLevel(level, share < 1 ? level - before.Level : 0);
            ShowExp(GetProgress(kind, shown));
            ShowSpecs([.. specsNow.Zip(specsBefore, (to, from) => to with { Rate = float.Lerp(from.Rate, to.Rate, share) })],
                isRaised: share is > 0 and < 1 && now.Level > before.Level);
        }
    }

    static string FormatLevel(int level, int gained) => $"Lv.{level}" + (gained > 0 ? " " + TextTags.Colored($"(+{gained})", Look.Good) : "");

    /// <summary>Returns the experience since the last level, and that from there to the next. At the highest level, both are equal.</summary>
    static (int Exp, int Required) GetProgress(EquipmentTableRecord kind, EquipmentData piece)
    {
        var steps = Player.Tables.Core.EquipmentLevelUpSetting;
        int level = piece.Level >= Player.CharaComp.GetMaxLevel(kind.Id) ? Math.Max(1, piece.Level - 1) : piece.Level;
        return (piece.Exp - steps.GetTotalExp(kind.Rarity, level), steps.GetStep(kind.Rarity, level)?.RequiredExp ?? 0);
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
