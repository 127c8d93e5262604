using Game.InGame.Battle;

namespace Game.Battle.Views;

/// <summary>The name of the skill that an enemy is using, over its head.</summary>
public sealed class DisplayEnemySkillName : Plate
{
    static readonly PlateStyle Name = new(new Glass(34, 232), new(Look.Large, Look.Cream), 68, 60, MaxWidth: 560);

    protected override PlateStyle Style => Name;

    /// <summary>Shows the name of a skill. Null hides it.</summary>
    public void Set(BattleSkillInfo? info)
    {
        Text = info is null ? "" : Localize(info.Master.SkillName);
        if (info is null) return;
        float edge = Node.Size.X / 2 + Look.Gap;
        Node.CanvasPosition = Node.CanvasPosition with { X = Math.Clamp(Node.Parent!.CanvasPosition.X, edge, Canvas.Width - edge) };
        Node.DoPop(from: 1.4f, .2);
    }
}
