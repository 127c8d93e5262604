namespace Game.Character;

/// <summary>The rank of a hero: its number on a crest, and a pip for each rank.</summary>
public sealed class GradeIconUI : Component
{
    Sketch crest = null!;

    protected override void Build() => crest = Node.AddSketch();

    /// <param name="gradeLv">Below 0, nothing is shown.</param>
    public void Set(int gradeLv) => crest.Drawing = gradeLv < 0 ? null : new RankCrest(gradeLv, Large: true);
}
