using Game.Character;
using Game.Equip;

namespace Game.City;

/// <summary>The data of a tile: a piece of the player or, without an id, a kind of equipment.</summary>
/// <param name="Num">The number of equal pieces; 0 is not shown.</param>
public sealed record EquipInfoData(EquipmentData Piece, EquipSortingMode SortingMode = EquipSortingMode.Id, int Num = 0)
{
    public static EquipInfoData OfKind(int masterId) => new(new EquipmentData { MasterId = masterId, Level = 1 });
}

/// <summary>A tile of equipment in the lists of the forge.</summary>
public sealed class EquipInfoView : ListCell
{
    public const int Columns = 4;

    AssetSlot<Sprite> picture = null!;
    GearTile tile = null!;
    DialogManager dialogs = null!;
    Action<EquipInfoView>? onTap;

    public EquipmentData Piece { get; private set; } = null!;
    public Vector2 IconPosition => tile.Icon.CanvasPosition;
    public bool IsSelected { get => tile.Marked; set => tile.Marked = value; }

    /// <summary>Adds a page's card for tiles.</summary>
    public static ListView AddGrid(Node page, float top, float bottom = ListCard.Bottom)
    {
        var scroller = ListCard.Make(page, "Pieces", top, bottom).List;
        scroller.Padding = new(10, 16, 24, 16);
        scroller.Spacing = 10;
        return scroller;
    }

    /// <summary>Returns the height of a tile. It is taller if it shows the value by which the list is sorted.</summary>
    public static float GetHeight(EquipSortingMode mode) => StatusSymbols.Of(mode) is null ? GearTile.Height : GearTile.HeightWithValue;

    protected override void Build()
    {
        picture = Node.Add<AssetSlot<Sprite>>();
        tile = Node.Add("Gear").Add<GearTile>();
    }

    protected override void Arrange() => tile.Node.At(Node.Size.X / 2, Node.Size.Y / 2, GearTile.Width, Node.Size.Y);

    protected override void OnCreated()
    {
        tile.OnClickExt(OnTap, UiSound.Select);
        tile.Info.OnClickExt(ShowDetail, UiSound.Select);
    }

    /// <param name="onTap">If given, the details have a button of their own. Otherwise, a tap opens them.</param>
    public void Set(EquipInfoData cellData, DialogManager dialogs, Action<EquipInfoView>? onTap = null)
    {
        (Piece, this.dialogs, this.onTap) = (cellData.Piece, dialogs, onTap);
        var kind = Player.Tables.Core.EquipmentTable[Piece.MasterId];
        string level = $"Lv {Piece.Level}/{Player.CharaComp.GetMaxLevel(kind.Id)}", count = cellData.Num > 0 ? $"×{cellData.Num}" : "";
        string value = CharaSorting.GetRate(kind, Piece.Level, cellData.SortingMode) is { } rate ? EquipStatusUI.Percent(rate) : "";
        Node.Name = $"Piece{Piece.Id}";
        tile.Kept = Piece.Protected != 0;
        tile.Info.Node.Active = onTap is not null;
        var symbol = StatusSymbols.Of(cellData.SortingMode);
        picture.Load(AssetAddress.Icon(kind), sprite => tile.Show(sprite, kind.Attribute, kind.Rarity, level, value, symbol, count));
    }

    void OnTap()
    {
        if (onTap is null) ShowDetail();
        else onTap(this);
    }

    void ShowDetail() => dialogs.CreateDialog<DialogEquipDetail>(dialog =>
    {
        if (Piece.Id == 0) dialog.Set(Piece.MasterId, lv: 1);
        else dialog.Set(Piece.Id);
    });
}
