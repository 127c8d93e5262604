namespace Game.Battle.Views;

/// <summary>Marks the target of skills, the possible targets of the chosen item, or a fighter with a weakness.</summary>
public enum TargetMark { None, SkillTarget, Select, Weak }

/// <summary>The arrow that bobs over a fighter who is or can be chosen.</summary>
public sealed class DisplayTarget : Component
{
    const float Size = 124, Nod = 16;

    Picture imgTarget = null!;

    public TargetMark Mark { get; private set; }

    protected override void Build()
    {
        imgTarget = Node.Add("Mark").At(0, 0, Size, Size).Add<Picture>();
        imgTarget.Node.Active = false;
    }

    public void Set(TargetMark mark)
    {
        if (mark == Mark) return;
        Mark = mark;
        Host.Tweens.Kill(imgTarget.Node);
        imgTarget.Node.Position = default;
        imgTarget.Node.Active = mark != TargetMark.None;
        if (GetAssetKey(mark) is not { } key) return;
        imgTarget.Show(key);
        imgTarget.Node.DoMove(new(0, Nod), .4).With(Eases.InOutQuad).Swing();
    }

    static string? GetAssetKey(TargetMark mark) => mark switch
    {
        TargetMark.SkillTarget => "UI/Core/core_gui_TargetEnemy",
        TargetMark.Select => "UI/Core/core_gui_TargetPlayer",
        TargetMark.Weak => "UI/Core/core_gui_TargetWeak",
        _ => null,
    };
}
