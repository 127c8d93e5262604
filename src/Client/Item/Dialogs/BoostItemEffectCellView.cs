/*
 * Shows one running boost as a row of a list. Setup goes from the effect to its source item and on
 * to the booster entry for the text and the icon, then refreshes the time and the gauge every
 * second.
 */
using Game.Utility;

namespace Game.Item;

/// <summary>A running boost: its effect, and the remaining time.</summary>
public sealed class BoostItemEffectCellView : ListCell
{
    public const float Height = 152;

    Picture icon = null!;
    Label txtEffect = null!, txtRemain = null!;
    Gauge gauge = null!;

    protected override void Build()
    {
        float width = Node.Size.X;
        Node.AddSketch(new Row());
        icon = Node.Add("Icon").At(82, Height / 2, 116, 116).Add<Picture>();
        txtEffect = Node.Add("Effect").FromTop(160, 22, width - 188, 56).AddLabel(Styles.Body.Left());
        gauge = Node.Add("Gauge").FromTop(162, 92, width - 400, 26).Add<Gauge>();
        txtRemain = Node.Add("Remain").FromTop(width - 224, 78, 196, 54).AddLabel(Styles.Large.Right());
    }

    public void Setup(BoostItemEffect effect)
    {
        var item = Player.Tables.Core.General[effect.SourceItemId];
        var kind = Player.Tables.Core.BoosterEffect[item.EffectType];
        txtEffect.Text = Localize(kind.Desc);
        icon.Show(kind.IconId);
        this.EverySecond(() =>
        {
            var left = DateTimeEx.GetLeftTimeSpan(effect.EndTime, Player.CurrentServerTime);
            txtRemain.Text = CommonFunc.RemainTimeFormat((long)left.TotalSeconds);
            // EffectParam1 is measured in hours here: with a value of 8 and 2 hours left, the
            // gauge stands at .25. If more time is left than that, it stays full at 1.
            gauge.Value = (float)Math.Min(1, left.TotalHours / item.EffectParam1);
        });
    }
}
