/*
 * Shows a buff's icon, with an arrow in the corner for the types that ChangesValue lists.
 * DisplayBuffs calls Setup again on the same object for other buffs, so Setup has to replace
 * everything that the previous buff left.
 */
using Game.InGame.Battle;
using static Art.Ink;
using BuffType = Game.InGame.Battle.BuffType;

namespace Game.Battle.Views;

/// <summary>The icon of a buff. If the buff changes a value, an arrow shows in which direction.</summary>
public sealed class DisplayBuff : Component
{
    Picture icon = null!;
    Sketch arrow = null!;

    protected override void Build()
    {
        icon = Node.Add<Picture>();
        arrow = Node.Add("Arrow").At(Node.Size.X * .82f, Node.Size.Y * .8f, 30, 30).AddSketch();
    }

    public void Setup(BattleBuff buff)
    {
        // Lower case by invariant rules, so that the asset name does not depend on the device's
        // language.
        icon.Show($"UI/BuffIcon/icon_buff_{buff.Master.BuffIcon.ToLowerInvariant()}");
        // The direction follows IsBuff, not the size of the change. Null removes the arrow of the
        // previous buff.
        arrow.Drawing = ChangesValue(buff.Type) ? new Arrow(IsUp: buff.IsBuff) : null;
    }

    static bool ChangesValue(BuffType type) => type is BuffType.AtkChange or BuffType.DefChange or BuffType.CriChange or BuffType.HitChange
        or BuffType.DdgChange or BuffType.HealChange or BuffType.MpHealChange;

    sealed record Arrow(bool IsUp) : Drawing
    {
        public override float Margin => 4;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            var arrow = Soft(2, (0, -11), (10, 1), (4, 1), (4, 10), (-4, 10), (-4, 1), (-10, 1));
            // The shape is drawn about 22 units wide, so a width of 30 scales it by 1.36.
            ink.At(width / 2, height / 2, () => ink.Shape(arrow, IsUp ? Look.Life : Look.Alert, 2.6f, 1, 0), width / 22, turn: IsUp ? 0 : 180);
        }
    }
}
