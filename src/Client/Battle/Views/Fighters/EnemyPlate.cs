using Game.InGame.Battle;
using static Art.Ink;

namespace Game.Battle.Views;

/// <summary>The state of an enemy: the turns until it attacks, its hit points, mana and buffs, and its colour.</summary>
public sealed class EnemyPlate : Component
{
    /// <summary>How far the icons of the buffs reach to the right of its middle.</summary>
    public const float BuffsReach = Width / 2 + 8;
    const float Width = 216, Height = 62, BarLeft = 58, BarWidth = 126, DiscSize = 70;
    const double PulseTime = .45;

    static readonly TextStyle TurnStyle = new(Look.Title, Look.White, Line) { EdgeWidth = .24f };

    Sketch disc = null!;
    Label textTurn = null!;
    int? shownTurns;

    public Gauge HpBar { get; private set; } = null!;
    public Gauge MpBar { get; private set; } = null!;
    public DisplayBuffs Buffs { get; private set; } = null!;

    protected override void Build()
    {
        Node.Size = new(Width, Height);
        Node.Scale = default;
        Node.AddSketch(new Glass(28, 200, false));
        HpBar = Node.Add("Hp").FromTop(BarLeft, 12, BarWidth, 20).Add<Gauge>();
        MpBar = Node.Add("Mp").FromTop(BarLeft, 39, BarWidth, 11).Add<Gauge>();
        MpBar.Color = Look.Mana;
        disc = Node.Add("Disc").At(19, Height / 2, DiscSize, DiscSize).AddSketch();
        textTurn = Node.Add("Turn").At(19, Height / 2 - 1, DiscSize, DiscSize).AddLabel(TurnStyle);
        Buffs = Node.Add("Buffs").FromTop(BarLeft, 6 - DisplayBuffs.Size, Width / 2 + BuffsReach - BarLeft, DisplayBuffs.Size).Add<DisplayBuffs>();
    }

    public void Set(BattleChara enemy)
    {
        Node.Add("Emblem").At(Width - 1, Height / 2, 62, 62).AddSketch(new Emblem((int)enemy.Color));
        MpBar.Node.Active = enemy.CalcMpSpeed > 0 || enemy.SkillId > 0;
        if (!MpBar.Node.Active) HpBar.Node.At(BarLeft + BarWidth / 2, Height / 2);
        if (enemy is BattleEnemyQuest { IsBoss: true })
            Node.Add("Boss").At(BarLeft + BarWidth / 2, Height + 14).Add<BossTag>().Text = Localize("Label_battle_boss");
    }

    public void Appear() => Node.DoScale(1, .3).With(Eases.OutBack).After(.15);

    /// <summary>
    /// Shows the turns until the enemy attacks. The disc jumps when the number changes, and pulses while the attack is due at the end of this turn.
    /// </summary>
    public void SetTurn(int turns)
    {
        if (turns == shownTurns) return;
        bool isDue = turns <= 1;
        textTurn.Text = $"{turns}";
        disc.Drawing = new Bead(isDue ? Look.Alert : Look.Tool, Look.Outline, 5, 3);
        Host.Tweens.Kill(disc.Node);
        disc.Node.Scale = new(1);
        if (isDue) disc.Node.DoScale(1.14f, PulseTime).With(Eases.InOutSine).Swing();
        if (shownTurns is not null) textTurn.Node.DoPop(from: 1.8f, .25);
        shownTurns = turns;
    }

    sealed class BossTag : Plate
    {
        static readonly PlateStyle Red = new(new Gel(Look.Alert, 16, Gel.Out), new(Look.Small, Look.White, Look.AlertEdge), 38, 36);

        protected override PlateStyle Style => Red;
    }
}
