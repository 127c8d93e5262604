using Art;

namespace Game.Battle.Results;

/// <summary>The player's way to his next level, as new experience flows in. A level that he reaches is celebrated.</summary>
public sealed class LevelGauge : Component
{
    Gauge gauge = null!;
    Label number = null!;
    LevelUpMark mark = null!;
    int expBefore, expAfter;

    /// <summary>As it is shown.</summary>
    public int Level { get; private set; }

    protected override void Build()
    {
        gauge = Node.Add<Gauge>();
        gauge.Color = Look.Mana;
        mark = Node.Add("LevelUp").Add<LevelUpMark>();
    }

    /// <param name="badge">What the level's number is written on.</param>
    public void Set(Node badge, int expBefore, int expAfter)
    {
        this.expBefore = expBefore;
        this.expAfter = expAfter;
        number = badge.Add("Level").At(badge.Size.X / 2, badge.Size.Y / 2 + 4, 64, 48).AddLabel(new(Look.Body, Look.White, Ink.Line) { EdgeWidth = .26f });
        Show(expBefore);
    }

    public Tween Rise(double seconds, Action onLevelUp) => Host.Tweens.Start(this, seconds, share =>
    {
        int before = Level;
        Show(expBefore + (int)Math.Round((expAfter - expBefore) * (double)share));
        if (Level == before || mark.Text != "") return;
        Celebrate();
        onLevelUp();
    });

    void Show(int exp)
    {
        var levels = Player.Tables.Core.UserLevel;
        Level = Player.QuestComp.GetPlayerLevel(exp);
        number.Text = $"{Level}";
        int reachedAt = levels[Level].AccumulateExp;
        gauge.Value = levels.Find(Level + 1) is { } next ? (exp - reachedAt) / (float)(next.AccumulateExp - reachedAt) : 1;
    }

    void Celebrate()
    {
        mark.Text = Localize("CharacterScreen_text_23");
        mark.Node.At(Node.Size.X / 2 - 16, -96);
        mark.Node.DoPop(from: 0, .35);
        Sparkle.Play(number.Node, radius: 170);
    }

    sealed class LevelUpMark : Plate
    {
        static readonly PlateStyle Red = new(new Sticker(Look.Ribbon, 18), new(Look.Body, Look.White, Look.RibbonEdge), Height: 50, Padding: 40);

        protected override PlateStyle Style => Red;
    }
}
