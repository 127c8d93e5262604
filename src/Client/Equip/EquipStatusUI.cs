using System.Globalization;
using Game.InGame.Battle;

namespace Game.Equip;

/// <summary>Shows how much a piece of equipment adds to each of its wearer's numbers. The rows share the node's height.</summary>
public class EquipStatusUI : Component
{
    sealed record Status(Symbol Symbol, string NameId, Func<EquipmentTableRecord, int, float> GetRate);

    static readonly Status[] All =
    [
        new(Symbols.Attack, Words.Attack, CharaCalculator.CalcEquipAtk),
        new(Symbols.Defence, Words.Defence, CharaCalculator.CalcEquipDef),
        new(Symbols.Life, Words.HitPoints, CharaCalculator.CalcEquipHp),
        new(Symbols.Critical, Words.Critical, CharaCalculator.CalcEquipCri),
        new(Symbols.Dodge, Words.Dodge, CharaCalculator.CalcEquipDgr),
    ];

    const float ArrowSize = 32;
    /// <summary>The distance from the values to the edge of the dark background, on which their green can be read.</summary>
    float Edge => HasNames ? 14 : 6;

    readonly List<(Label Value, Node Arrow)> rows = [];

    protected virtual bool HasNames => true;

    protected override void Build()
    {
        float width = Node.Size.X, height = Node.Size.Y / All.Length;
        float symbol = Math.Min(42, height * .75f), groundLeft = HasNames ? width * .5f : symbol + 4;
        Node.Add("Ground").FromTop(groundLeft, 0, width - groundLeft, Node.Size.Y).AddSketch(new Glass(HasNames ? 22 : 14, 255, Rim: false));
        foreach (var status in All)
        {
            var row = Node.Add("Status").FromTop(0, rows.Count * height, width, height);
            row.Add("Symbol").At(symbol / 2, height / 2, symbol, symbol).AddSketch(status.Symbol);
            if (HasNames) row.Add("Name").FromTop(56, 0, groundLeft - 56, height).AddLabel(Styles.SoftBody.Left(), Localize(status.NameId));
            if (HasNames && rows.Count > 0) row.AddRule(0, -1, groundLeft - Look.Gap);
            var arrow = row.Add("Up");
            arrow.AddSketch(new Better());
            rows.Add((row.Add("Value").FromTop(groundLeft + Edge, 0, width - groundLeft - 2 * Edge, height).Add<Label>(), arrow));
        }
    }

    /// <param name="showMaxText">Whether to mark the values of a piece that has reached its highest level.</param>
    public void InitEquipStatus(EquipmentData? piece, bool showMaxText = false)
    {
        var tables = Player.Tables.Core;
        var kind = piece is null ? null : tables.EquipmentTable.Find(piece.MasterId);
        bool showMax = showMaxText && kind is not null && piece!.Level == tables.EquipmentExpSetting.Find(kind.Rarity)?.MaxLevel;
        foreach (var (status, (label, arrow)) in All.Zip(rows))
        {
            float rate = kind is null ? 0 : status.GetRate(kind, Math.Max(1, piece!.Level));
            arrow.Active = HasNames && rate > 0;
            var color = rate == 0 ? Look.White : rate > 0 ? Look.GrowthEnough : Look.Loss;
            label.Style = (HasNames ? Styles.Large : Styles.Small).Right() with { Color = color };
            label.Text = showMax && rate != 0 ? $"{Describe(rate)}({Localize(Words.Max)})" : Describe(rate);
        }
        // If one value has to be shrunk, all have its size. The panels of a team stand side by side, so they share the size that two digits need.
        float size = rows.Min(row => row.Value.Layout.Size);
        if (!HasNames) size = Math.Min(size, rows[0].Value.Node.Size.X / Host.Fonts.Width(Describe(.888f), 1));
        foreach (var (label, arrow) in rows)
        {
            label.Style = label.Style with { Size = size };
            arrow.At(Node.Size.X - Edge - label.PreferredSize.X - ArrowSize * .7f, label.Node.Size.Y / 2, ArrowSize, ArrowSize);
        }
    }

    /// <param name="rate">0.055 means 5.5 % more.</param>
    public virtual string Describe(float rate) => rate == 0 ? "- - - -" : (rate > 0 ? "+" : "-") + Percent(rate);

    /// <summary>Returns a percentage without a sign.</summary>
    public static string Percent(float rate) => Math.Abs(rate).ToString("0.0%", CultureInfo.InvariantCulture);
}

/// <summary>The same in the small space below a hero of a team: without names, and with arrows instead of signs.</summary>
public sealed class DeckEquipStatusUI : EquipStatusUI
{
    protected override bool HasNames => false;

    public override string Describe(float rate) => rate == 0 ? "--" : (rate > 0 ? "▲" : "▼") + Percent(rate);
}
