namespace Game.Equip;

/// <summary>A piece of equipment with its level, or an empty place for one.</summary>
public sealed class EquipInfoUI : Component
{
    const float MaxClickTime = 1;

    AssetSlot<Sprite> picture = null!;
    Sketch empty = null!;
    GearIcon icon = null!;

    public EquipmentData? EquipData { get; private set; }
    /// <summary>False if the level is shown beside the icon instead.</summary>
    public bool HasLevel { get; set; } = true;

    protected override void Build()
    {
        picture = Node.Add<AssetSlot<Sprite>>();
        empty = Node.AddSketch(new EmptyPlace());
        icon = Node.Add("Icon").Add<GearIcon>();
    }

    protected override void Arrange() => icon.Node.FromTop(0, 0, Node.Size.X, Node.Size.Y);

    /// <summary>Makes it a button. New callbacks replace the previous ones.</summary>
    public void SetCallback(Action<EquipmentData?> onIconClicked, Action<EquipmentData?>? onIconLongPressed = null, string clipName = "")
    {
        var button = IconPressArea.On(Node);
        LimitClicks(button);
        button.SetCallbacks(() => onIconClicked(EquipData), onIconLongPressed is null ? null : () => onIconLongPressed(EquipData), clipName);
    }

    /// <summary>Ignores clicks that last longer than a second, as on all pictures of equipment.</summary>
    public static void LimitClicks(HoldingButton button)
    {
        button.LongPressDuration = MaxClickTime;
        button.HasOnlyShortClicks = true;
    }

    /// <param name="showMaxLv">Whether to show the highest possible level too.</param>
    public void Set(EquipmentData? equipData, bool showMaxLv = false)
    {
        EquipData = equipData;
        var tables = Player.Tables.Core;
        var kind = equipData == null ? null : tables.EquipmentTable.Find(equipData.MasterId);
        empty.Active = kind == null;
        icon.Node.Active = kind != null;
        if (kind == null)
        {
            picture.Clear();
            return;
        }
        int level = Math.Max(1, equipData!.Level);
        var limit = showMaxLv ? tables.EquipmentExpSetting.Find(kind.Rarity) : null;
        string text = limit is null ? CommonFunc.FormatLevel(level) : $"{level}/{limit.MaxLevel}";
        picture.Load(AssetAddress.Icon(kind), sprite => icon.Show(sprite, kind.Attribute, kind.Rarity, HasLevel ? text : ""));
    }
}
