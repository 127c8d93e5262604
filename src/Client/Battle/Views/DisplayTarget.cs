/*
 * Shows one of several marks as a picture that bobs up and down until another mark, or none, is
 * set.
 */
using Tavix.Asset;
using Tavix.Engine;

namespace Game.Battle.Views;

public enum TargetMark { None, SkillTarget, Select, Weak }

/// <summary>The mark over a fighter who is chosen, or may be.</summary>
public sealed class DisplayTarget : Component
{
    Picture imgTarget = null!;

    protected override void Build()
    {
        imgTarget = Node.Add("Mark").Add<Picture>();
        Set(TargetMark.None);
    }

    protected override void Arrange() => imgTarget.Node.Size = Node.Size;

    public void Set(TargetMark mark)
    {
        // The old swing must end before the position is reset, or it would go on moving the
        // picture. Without the reset, the new swing would start from wherever the old one stopped,
        // up to 14 off.
        Host.Tweens.Kill(imgTarget.Node);
        imgTarget.Node.Position = default;
        imgTarget.Node.Active = mark != TargetMark.None;
        // None has no picture, so it ends here, hidden and at rest.
        if (GetAssetKey(mark) is not { } key) return;
        imgTarget.Show(key);
        imgTarget.Node.DoMove(new(0, 14), .4).With(Eases.InOutQuad).Swing();
    }

    static string? GetAssetKey(TargetMark mark) => mark switch
    {
        TargetMark.SkillTarget => "UI/Core/core_gui_TargetEnemy",
        TargetMark.Select => "UI/Core/core_gui_TargetPlayer",
        TargetMark.Weak => "UI/Core/core_gui_TargetWeak",
        _ => null,
    };
}
