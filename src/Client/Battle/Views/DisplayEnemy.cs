using System.Numerics;
using Game.Asset;
using Game.Battle.Effects;
using Game.InGame.Battle;
using Msg;
using SkiaSharp;
using Tavix.Asset;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Widgets;
using static Art.Ink;
using static Tavix.Language.StringLocalization;

namespace Game.Battle.Views;

/// <summary>An enemy on the field: the figure on its ring, and below it hit points, mana and the turns until it strikes.</summary>
public sealed class DisplayEnemy : DisplayChara
{
    /// <summary>How high figures stand, by body size; 0 is a hero.</summary>
    static readonly float[] Heights = [270, 190, 240, 330, 420], Rings = [112, 122, 134, 165, 215];
    static readonly TextStyle TurnStyle = new(44, Look.White, Line) { EdgeWidth = .24f }, SkillStyle = new(38, Look.Cream, Line);

    const float BarWidth = 228, FigureFoot = 2;

    FigureView figure = null!;
    Sketch ring = null!, disc = null!;
    Label turn = null!, skillName = null!;
    Node status = null!, skill = null!;
    Button button = null!;
    string damageClip = "";
    float height;

    protected override Node EffectRoot => figure.Node;
    public override Vector2 VFXPosition(int anchor) => Node.ToCanvas(new(0, anchor switch { 1 => height, 2 => 0, _ => height * .46f }));

    /// <summary>What it carries.</summary>
    public IReadOnlyList<ObjData>? Rewards { get; set; }

    protected override void Build()
    {
        Node.Pivot = new(.5f, .12f);
        ring = Node.Add("Ring").Add<Sketch>();
        figure = Node.Add("Figure").Add<FigureView>();
        status = Node.Add("Status");
        status.Size = new(BarWidth, 62);
        status.Add<Sketch>().Drawing = new Glass(28, 200, false);
        HpBar = status.Add("Hp").FromTop(46, 12, 168, 20).Add<Gauge>();
        MpBar = status.Add("Mp").FromTop(46, 39, 168, 11).Add<Gauge>();
        MpBar.Color = Look.Mana;
        disc = status.Add("Disc").FromTop(-18, -5, 70, 70).Add<Sketch>();
        turn = disc.Node.Add("Turn").FromTop(0, 0, 70, 68).Add<Label>();
        turn.Style = TurnStyle;
        Buffs = status.Add("Buffs").FromTop(62, -36, BarWidth - 70, DisplayBuffs.Size).Add<DisplayBuffs>();
        Target = Node.Add("Target").Add<DisplayTarget>();
        skill = Node.Add("SkillName");
        skill.Size = new(360, 64);
        skill.Add<Sketch>().Drawing = new Glass(32, 225);
        skillName = skill.Add("Label").FromTop(16, 0, 328, 64).Add<Label>();
        skillName.Style = SkillStyle;
        skill.Active = false;
        button = Node.Add<Button>();
    }

    /// <param name="shown">Called when it is there to be seen.</param>
    public void Set(CoreGameController battle, BattleChara enemy, System.Action shown)
    {
        int body = enemy is BattleEnemyQuest quest ? Math.Clamp(quest.Master.GetMonsterTableRecord().BodySize, 1, 4) : 0;
        height = Heights[body];
        float radius = Rings[body], low = radius * .44f;
        var place = enemy.Slot!.Position;
        Node.Size = new(Math.Max(BarWidth, radius * 2), height);
        Node.Position = new(place.X, place.Y);
        ring.Node.Size = new(radius * 2.32f, low * 2);
        ring.Drawing = new Ring((int)enemy.Color);
        status.Position = new(0, -low - 44);
        Target.Node.Position = new(0, height + 50);
        Target.Node.Size = new(96);
        skill.Position = new(0, height + 60);
        Bind(battle, enemy);
        MpBar.Node.Active = enemy.CalcMpSpeed > 0 || enemy.SkillId > 0;
        SetTurn(enemy.CurrTurn);
        button.OnClickExt(() => battle.TapEnemy(this));
        button.LongPresses.Listen(this, _ => battle.OnLongPressBattleChara(enemy));

        if (enemy is BattleUnit unit) AssetManager.Instance.LoadCharacterModel(unit.Master.Id, Life.Bind<FigureData?>(Appear));
        else AssetManager.Instance.LoadMonsterModel(((BattleEnemyQuest)enemy).Master.MonsterId, Life.Bind<FigureData?>(Appear));

        void Appear(FigureData? model)
        {
            if (model is not null) Dress(model);
            figure.Node.Alpha = 0;
            figure.Node.DoFade(1, .5);
            battle.VfxBehaviorManager.Play(VfxKey.EnemyAppear, Center);
            shown();
        }
    }

    void Dress(FigureData model)
    {
        damageClip = model.Clips.ContainsKey("damage") ? "damage" : "hit";
        figure.Figure = model;
        float scale = height / (model.Points["Bottom"].Y - model.Points["Top"].Y);
        figure.Node.Scale = new(Chara is BattleUnit ? -scale : scale, scale);
        figure.Node.Position = new(0, -FigureFoot);
        figure.Play("idle", true);
    }

    protected override Vector2 PunchWay => new(0, 10);

    public override void Check()
    {
        base.Check();
        SetTurn(Chara.CurrTurn);
    }

    public void SetTurn(int turns)
    {
        turn.Text = $"{turns}";
        disc.Drawing = new TurnDisc(turns <= 1);
    }

    public override void Damage(int damage, bool anime)
    {
        base.Damage(damage, anime);
        figure.Flash = .8f;
        Host.Tweens.Start(figure, .8f, 0, .2, flash => figure.Flash = flash).As("flash");
        if (!anime || figure.Clip != "idle") return;
        figure.Play(damageClip, false);
        figure.Queue("idle", true);
    }

    /// <summary>Strikes out, and says when the blow lands.</summary>
    public void Action(System.Action end)
    {
        if (figure.Figure is null)
        {
            end();
            return;
        }
        figure.Play("attack", false);
        figure.Queue("idle", true);
        Node.MoveLast();
        figure.Node.DoPunch(new(0, -46), .5, 1, 0);
        Node.DoSequence().Interval(.5).Call(end);
    }

    /// <summary>The name of the skill that it is about to use; none takes it away.</summary>
    public void ShowSkill(BattleSkillInfo? info)
    {
        skill.Active = info is not null;
        if (info is not null) skillName.Text = Localize(info.Master.SkillName);
    }

    /// <summary>It is beaten, and leaves what it carried.</summary>
    public void Defeat()
    {
        foreach (var reward in Rewards ?? []) Battle.Rewards.Collect(reward, Center);
        Battle.VfxBehaviorManager.Play(VfxKey.EnemyDefeat, Center);
        Battle.PlaySE("enemy_death");
        ManaMaxVfx(false);
        status.Active = button.Active = Target.Node.Active = skill.Active = false;
        Node.DoFade(0, .5).OnComplete(Node.Destroy);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        AssetManager.Existing?.ReleaseAsset(figure.Figure);
    }

    sealed record Ring(int Attribute) : Drawing
    {
        public override float Margin => 8;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            var color = Look.OfAttribute(Attribute);
            canvas.Translate(width / 2, height / 2);
            var outer = Oval(0, 0, width / 2, height / 2);
            ink.Fill(outer, color.WithAlpha(90));
            ink.Stroke(outer, Line.WithAlpha(170), 12);
            ink.Stroke(outer, Light(color, .9f), 6);
            ink.Stroke(Oval(0, 0, width * .41f, height * .39f), SKColors.White.WithAlpha(170), 3);
        }
    }

    /// <summary>Red when it strikes at the end of this turn.</summary>
    sealed record TurnDisc(bool IsDue) : Drawing
    {
        public override float Margin => 8;

        public override void Draw(SKCanvas canvas, float width, float height) =>
            new Art.Ink(canvas).Shape(Oval(width / 2, height / 2, width / 2, height / 2), IsDue ? Look.Alert : Look.Tool, Look.Outline, 5, 3);
    }
}
