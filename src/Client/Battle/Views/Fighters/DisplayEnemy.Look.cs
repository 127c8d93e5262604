using Game.InGame.Battle;

namespace Game.Battle.Views;

partial class DisplayEnemy
{
    /// <summary>The heights of figures and the widths of their rings, by body size; size 0 is a hero.</summary>
    static readonly (float Height, float Ring)[] Sizes = [(270, 230), (190, 240), (240, 270), (330, 320), (400, 380)];

    /// <summary>Enemies above this height stand in the back row. They are smaller, and have their plate above the head.</summary>
    const float BackRow = 500, BackRowScale = .86f;
    const float BossScale = 1.3f;
    /// <summary>How far neighbours may overlap, as a share of the distance between them.</summary>
    const float OverlapFactor = 1.16f;
    const float CrownHeight = 76;

    static readonly SKColor Fury = Art.Ink.Hex("ffcdbc");

    FigureView figure = null!;
    Picture ring = null!;
    /// <summary>Only a boss has these, and only after its figure has loaded.</summary>
    Node? fire, crown;
    Node body = null!, signs = null!;
    EnemyPlate plate = null!;
    DisplayEnemySkillName skillName = null!;
    PressArea button = null!;
    float height;

    protected override void Build()
    {
        Node.Pivot = new(.5f, .25f);
        ring = Node.Add("Ring").Add<Picture>();
        body = Node.Add("Body");
        figure = body.Add("Figure").Add<FigureView>();
        figure.Overflows = true;
        button = Node.Add<PressArea>();
    }

    static bool IsBehind(float y) => y > BackRow;

    /// <summary>Places the enemy among the others of its wave, and makes it as large as they leave room for.</summary>
    void PlaceInFormation(BattleChara enemy, IEnumerable<BattleChara?> wave, Node plates)
    {
        var place = enemy.Slot!.Position;
        Node.Position = new(place.X, place.Y);
        var monster = enemy as BattleEnemyQuest;
        int bodySize = monster?.Master.GetMonsterTableRecord().BodySize ?? 0;
        int drawnSize = monster is null ? 0 : Math.Clamp(bodySize, 1, Sizes.Length - 1);
        var size = Sizes[drawnSize];
        float scale = IsBehind(place.Y) ? BackRowScale : 1;
        bool isBoss = monster is { IsBoss: true };
        if (isBoss) scale *= Math.Min(BossScale, Sizes[^1].Height / size.Height);
        float room = GetMaxWidth(enemy, wave) * (isBoss ? BossScale : 1);
        height = size.Height * scale;
        Node.Size = new(room, height);
        float ringWidth = Math.Min(size.Ring * scale, room / OverlapFactor);
        ring.Node.Size = new(ringWidth, ringWidth * .42f);
        // There are no rings for monsters of other sizes.
        if (drawnSize == bodySize) ring.Show($"UI/Core/core_enemy_cycle_{(int)enemy.Color}");

        signs = plates.Add($"Signs{enemy.Index}");
        signs.Position = Node.Position;
        plate = signs.Add("Plate").Add<EnemyPlate>();
        plate.Set(enemy);
        HpBar = plate.HpBar;
        MpBar = plate.MpBar;
        Buffs = plate.Buffs;
        Target = signs.Add("Target").Add<DisplayTarget>();
        skillName = signs.Add("SkillName").Add<DisplayEnemySkillName>();
        PlaceSigns();
    }

    /// <summary>Returns the greatest width that stays on the screen and hides no neighbour in the same row.</summary>
    static float GetMaxWidth(BattleChara enemy, IEnumerable<BattleChara?> wave)
    {
        var own = enemy.Slot!.Position;
        float room = Canvas.Width - 2 * Math.Abs(own.X);
        foreach (var other in wave)
        {
            if (other is null || other == enemy || IsBehind(other.Slot!.Position.Y) != IsBehind(own.Y)) continue;
            room = Math.Min(room, Math.Abs(other.Slot.Position.X - own.X) * OverlapFactor);
        }
        return room;
    }

    /// <summary>Shows the figure. If it is too wide for its room, it is scaled down as a whole.</summary>
    void ShowFigure(FigureData model)
    {
        float ownHeight = model.Points["Bottom"].Y - model.Points["Top"].Y;
        float ownWidth = model.Points["Right"].X - model.Points["Left"].X;
        float scale = Math.Min(height / ownHeight, Node.Size.X / ownWidth);
        figure.Figure = model;
        figure.Node.Scale = new(Chara is BattleEnemyPvp ? -scale : scale, scale);
        figure.Play("idle", loops: true);
        height = -model.Points["Top"].Y * scale;
        Node.Size = new(Math.Max(ring.Node.Size.X, ownWidth * scale), height / (1 - Node.Pivot.Y));
        if (IsBoss) Crown(ownWidth * scale);
        PlaceSigns();
    }

    public bool IsBoss => Chara is BattleEnemyQuest { IsBoss: true };

    /// <summary>Adds the dark fire behind a boss, and the crown that floats over it.</summary>
    void Crown(float width)
    {
        fire = body.Add("Fire");
        fire.Size = new(Math.Min(width * 1.4f, height * 1.6f), height * 1.36f);
        fire.Pivot = new(.5f, 0);
        fire.Position = new(0, -10);
        fire.AddSketch(new BossFire());
        fire.DoFade(.72f, .8).With(Eases.InOutSine).Swing();
        figure.Node.MoveLast();

        crown = body.Add("Crown");
        crown.Size = new(120, CrownHeight);
        crown.Position = new(0, height + CrownHeight / 2 - 6);
        crown.AddSketch(new BossCrown());
        crown.DoMoveBy(new(0, 12), .8).With(Eases.InOutSine).Swing();
    }

    void PlaceSigns()
    {
        bool isBehind = IsBehind(Node.Position.Y);
        float roomForBuffs = CoreGameController.RetireLeft - Look.Gap - (Canvas.Width / 2 + Node.Position.X + EnemyPlate.BuffsReach);
        plate.Node.Position = isBehind ? new(Math.Min(0, roomForBuffs), height + 30) : new(0, -ring.Node.Size.Y / 2 - 40);
        float above = isBehind ? height + 84 : height + 50 + (IsBoss ? CrownHeight : 0);
        Target.Node.Position = new(0, Math.Min(above, Canvas.Height / 2 - 70 - Node.Position.Y));
        skillName.Node.Position = new(0, Math.Min(above, Canvas.Height / 2 - 150 - Node.Position.Y));
    }
}
