using Game.Battle.Effects;
using Game.Battle.Views;
using Game.InGame.Battle;
using SkiaSharp;
using Tavix.Engine;
using Tavix.Widgets;
using static Art.Ink;

namespace Game.Battle;

partial class CoreGameController
{
    const float BoardLeft = 36, BoardTop = 812, HeroesTop = 1568, ToolsTop = 1792, Gap = 12;

    Picture background = null!;
    Node enemies = null!, heroes = null!, itemBase = null!, attackFlash = null!, piecesAtkUp = null!;
    Label piecesAtkUpText = null!;
    GelButton btnRetire = null!, btnGameSpeed = null!;
    AutoButton autoToggle = null!;
    DisplayWave wave = null!;
    DisplayCombo combo = null!;
    DisplayPiecesEffect piecesEffect = null!;
    DisplayItemInfo iteminfo = null!;
    PopupTexts popups = null!;
    readonly DisplayItem[] items = new DisplayItem[BattleUtility.MaxItem];

    public DisplayRewards Rewards { get; private set; } = null!;
    public BoardView Board { get; private set; } = null!;
    public VfxBehaviorManager VfxBehaviorManager { get; private set; } = null!;
    /// <summary>Where effects meet a whole side.</summary>
    public Node HeroVFX { get; private set; } = null!;
    public Node MonsterVFX { get; private set; } = null!;

    protected override void Build()
    {
        base.Build();
        BuildField();
        BuildBoard();
        heroes = Layer("Heroes");
        BuildTools();
        var flying = Layer("Flying");
        VfxBehaviorManager = Layer("Vfx").Add<VfxBehaviorManager>();
        Board.Set(VfxBehaviorManager, flying);
        HeroVFX = Node.Add("HeroVFX").At(540, HeroesTop + 90, 0, 0);
        MonsterVFX = Node.Add("MonsterVFX").At(540, 480, 0, 0);
        BuildBanners();
        attackFlash = Layer("AttackFlash");
        var flash = attackFlash.Add<Fill>();
        (flash.Color, flash.FillsMargins) = (Look.Alert.WithAlpha(56), true);
        attackFlash.Active = false;
    }

    Node Layer(string name) => Node.Add(name).FromTop(0, 0, Canvas.Width, Canvas.Height);

    void BuildField()
    {
        background = Node.Add("Background").FromTop((Canvas.Width - 1440) / 2, -40, 1440, 1920).Add<Picture>();
        background.FillsMargins = true;
        var low = Node.Add("Low").FromTop(-400, 860, Canvas.Width + 800, Canvas.Height - 860).Add<Sketch>();
        (low.Drawing, low.FillsMargins) = (new Ground(), true);
        enemies = Layer("Enemies");
        Rewards = Node.Add("Rewards").FromTop(36, 34, 396, 68).Add<DisplayRewards>();
        btnRetire = Node.Add("ButtonRetire").FromTop(832, 30, 212, GelButton.Small).Add<GelButton>();
        (btnRetire.Role, btnRetire.Symbol, btnRetire.Text) = (Role.Tool, Symbols.Flag, Tavix.Language.StringLocalization.Localize("Quest_popup_18"));
    }

    void BuildBoard()
    {
        float width = BattleUtility.Width * BoardView.CellSize, height = BattleUtility.Height * BoardView.CellSize;
        var node = Node.Add("Board").FromTop(BoardLeft, BoardTop, width, height);
        node.Add<Sketch>().Drawing = new Frame();
        Board = node.Add<BoardView>();
        node.Add<PuzzleInput>().Set(this, Board);
    }

    void BuildTools()
    {
        itemBase = Node.Add("Items").FromTop(36, ToolsTop, 4 * (DisplayItem.Size + Gap), DisplayItem.Size);
        for (int i = 0; i < items.Length; i++) items[i] = itemBase.Add($"Item{i}").FromTop(i * (DisplayItem.Size + Gap), 0, DisplayItem.Size, DisplayItem.Size).Add<DisplayItem>();
        btnGameSpeed = Node.Add("ButtonSpeed").FromTop(530, ToolsTop, 204, GelButton.Medium).Add<GelButton>();
        (btnGameSpeed.Role, btnGameSpeed.Symbol) = (Role.Secondary, new SpeedSign(SKColors.White));
        autoToggle = Node.Add("ButtonAuto").FromTop(750, ToolsTop, 294, GelButton.Medium).Add<AutoButton>();
    }

    void BuildBanners()
    {
        piecesAtkUp = Node.Add("PiecesAtkUp").FromTop(36, 734, 200, 58);
        piecesAtkUp.Add<Sketch>().Drawing = new Glass(29, 215, false);
        piecesAtkUp.Add("Symbol").FromTop(6, 4, 50, 50).Add<Sketch>().Drawing = Symbols.Attack;
        piecesAtkUpText = piecesAtkUp.Add("Label").FromTop(60, 0, 130, 58).Add<Label>();
        piecesAtkUpText.Style = new(30, Hex("ffd98a"), Align: SKTextAlign.Left);
        piecesAtkUp.Active = false;
        combo = Node.Add("Combo").FromTop(240, 718, 600, 80).Add<DisplayCombo>();
        piecesEffect = Node.Add("PiecesEffect").FromTop(60, 1110, 960, 100).Add<DisplayPiecesEffect>();
        popups = Layer("Popups").Add<PopupTexts>();
        wave = Node.Add("Wave").FromTop(0, 330, Canvas.Width, 160).Add<DisplayWave>();
        iteminfo = Node.Add("ItemInfo").FromTop(36, 1380, 1008, 158).Add<DisplayItemInfo>();
    }

    sealed record Ground : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height) =>
            new Art.Ink(canvas).Fill(Box(0, 0, width, height, 0), Down(new SKRect(0, 0, width, height), Hex("5a4590"), Hex("2c2148")));
    }

    sealed record Frame : Drawing
    {
        public override float Margin => 48;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            ink.Fill(Box(-16, -8, width + 32, height + 40, 40), Line.WithAlpha(90));
            ink.Shape(Box(-16, -16, width + 32, height + 32, 38), Hex("7a5fb0"), 5, 8, 4);
            ink.Stroke(Box(-8, -8, width + 16, height + 16, 30), Look.Gold, 4);
            ink.Fill(Box(-3, -3, width + 6, height + 6, 26), Hex("2f2450"));
            for (int x = 0; x < BattleUtility.Width; x++)
                for (int y = 0; y < BattleUtility.Height; y++)
                    ink.Fill(Box(x * BoardView.CellSize + 3, y * BoardView.CellSize + 3, BoardView.CellSize - 6, BoardView.CellSize - 6, 22), (x + y) % 2 == 0 ? Hex("40336c") : Hex("4c3e7c"));
        }
    }
}
