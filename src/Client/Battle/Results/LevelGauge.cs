using Art;

namespace Game.Battle.Results;

/// <summary>The player's progress to the next level, which fills as new experience is added.</summary>
public sealed class LevelGauge : Component
{
    Gauge gauge = null!;
    Label number = null!;
    GainMark mark = null!;
    int expBefore, expAfter;

    /// <summary>The node that shows the level's number.</summary>
    public Node Badge { get; private set; } = null!;
    /// <summary>The level that is shown at the moment.</summary>
    public int Level { get; private set; }

    protected override void Build()
    {
        gauge = Node.Add<Gauge>();
        gauge.Color = Look.Mana;
        mark = Node.Add("LevelUp").Add<GainMark>();
    }

    public void Set(Node badge, int expBefore, int expAfter)
    {
        Badge = badge;
        this.expBefore = expBefore;
        this.expAfter = expAfter;
        number = badge.Add("Level").At(badge.Size.X / 2, badge.Size.Y / 2 + 4, 64, 48).AddLabel(new(Look.Body, Look.White, Ink.Line) { EdgeWidth = .26f });
        Show(expBefore);
    }

    public Tween Rise(double seconds) =>
        Host.Tweens.Start(this, seconds, share => Show(expBefore + (int)Math.Round((expAfter - expBefore) * (double)share)));

    void Show(int exp)
    {
        var levels = Player.Tables.Core.UserLevel;
        Level = Player.QuestComp.GetPlayerLevel(exp);
        number.Text = $"{Level}";
        int reachedAt = levels[Level].AccumulateExp;
        gauge.Value = levels.Find(Level + 1) is { } next ? (exp - reachedAt) / (float)(next.AccumulateExp - reachedAt) : 1;
    }

    /// <summary>Shows the tag "Level up!" above the gauge.</summary>
    public void ShowMark()
    {
        mark.Text = Localize(Words.LevelUpDone);
        mark.Node.At(Node.Size.X / 2 - 16, -96);
        mark.Node.DoPop(from: 0, .35);
        Sparkle.Play(number.Node, radius: 170);
    }
}
