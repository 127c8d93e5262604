/*
 * Builds the battle screen's node tree and keeps the views that the controller's other methods use
 * to show the battle. Nodes added later are drawn over earlier ones, so the order of the calls in
 * Build sets the layers: background, table and board, tools, heroes, enemies, effects, banners.
 * The order also serves dependencies, since the effects step hands its effect manager to the board
 * built before it. Positions are fixed canvas coordinates.
 */
using Game.Battle.Effects;
using Game.Battle.Views;
using Game.InGame.Battle;
using static Art.Ink;

namespace Game.Battle;

partial class CoreGameController
{
    /// <summary>The left edge of the button to give up, which is level with the plates of the enemies behind.</summary>
    public const float RetireLeft = 832;
    const float BoardLeft = 36, BoardTop = 812, HeroesTop = 1568, ToolsTop = 1792, Gap = 12;

    /// <summary>
    /// The slots are created in BuildTools; until then each entry is null.
    /// </summary>
    readonly DisplayItem[] items = new DisplayItem[BattleUtility.MaxItem];
    InGameBgAdjust background = null!;
    Node enemies = null!, plates = null!, heroes = null!, itemBase = null!;
    GelButton btnRetire = null!, btnGameSpeed = null!;
    AutoButton autoToggle = null!;
    DisplayWave wave = null!;
    DisplayCombo combo = null!;
    DisplayPiecesEffect piecesEffect = null!;
    DisplayPiecesAtkUp piecesAtkUp = null!;
    DisplayItemInfo iteminfo = null!;
    AttackFlash attackFlash = null!;
    PopupTexts popups = null!;

    /// <summary>
    /// Like the fields above, these views are assigned during Build and must not be used before it.
    /// </summary>
    public DisplayRewards Rewards { get; private set; } = null!;
    public BoardView Board { get; private set; } = null!;
    public VfxBehaviorManager VfxBehaviorManager { get; private set; } = null!;
    public BattleSounds Sounds { get; private set; } = null!;
    /// <summary>Where effects that hit a whole side are played.</summary>
    public Node HeroVFX { get; private set; } = null!;
    public Node MonsterVFX { get; private set; } = null!;

    protected override void Build()
    {
        base.Build();
        Sounds = Node.Add<BattleSounds>();
        background = Node.Add("Background").Add<InGameBgAdjust>();
        BuildBoard();
        BuildTools();
        // The hero layer comes after the board and tools but before the field, which puts the
        // enemies above the heroes.
        heroes = Layer("Heroes");
        BuildField();
        BuildEffects();
        BuildBanners();
    }

    Node Layer(string name) => Node.Add(name).CoverCanvas();

    /// <summary>Builds the field. The enemies are drawn above the board and the team, so that they can leap at a hero.</summary>
    void BuildField()
    {
        enemies = Layer("Enemies");
        // A layer of its own keeps everything in it above everything in the enemy layer, whichever
        // enemy it belongs to.
        plates = Layer("Plates");
        Rewards = Node.Add("Rewards").FromTop(36, 34, 396, 68).Add<DisplayRewards>();
        btnRetire = Node.Add("ButtonRetire").FromTop(RetireLeft, 30, 212, GelButton.Small).AddButton(Role.Tool);
        btnRetire.Symbol = Symbols.Flag;
        btnRetire.Text = Localize("Label_battle_retire");
    }

    void BuildBoard()
    {
        // The mask keeps the hidden parts of the table from being drawn across a wide window.
        var place = Node.Add("Table").FromTop(-Table.Overhang, Table.Top, Canvas.Width + 2 * Table.Overhang, Table.Deepest);
        place.Mask = new();
        // The parent already starts at Table.Top, so the height left down to the canvas edge is
        // the canvas height less that value.
        place.Add("Ground").FromTop(0, 0, place.Size.X, Canvas.Height - Table.Top).AddBackdrop(new Table());

        var board = Node.Add("Board").FromTop(BoardLeft, BoardTop, BoardView.Size.X, BoardView.Size.Y);
        Board = board.Add<BoardView>();
        board.Add<PuzzleInput>().Set(this, Board);
        // This has the board's exact rectangle and is added after it, so it covers the pieces
        // while it is active.
        iteminfo = Node.Add("ItemInfo").FromTop(BoardLeft, BoardTop, BoardView.Size.X, BoardView.Size.Y).Add<DisplayItemInfo>();
    }

    void BuildTools()
    {
        // Slot i starts at i * step, so neighbours are Gap apart; the row's width includes one
        // unused gap after the last slot.
        const float step = DisplayItem.Size + Gap;
        itemBase = Node.Add("Items").FromTop(36, ToolsTop, items.Length * step, DisplayItem.Size);
        for (int i = 0; i < items.Length; i++)
            items[i] = itemBase.Add($"Item{i}").FromTop(i * step, 0, DisplayItem.Size, DisplayItem.Size).Add<DisplayItem>();
        btnGameSpeed = Node.Add("ButtonSpeed").FromTop(530, ToolsTop, 204, GelButton.Medium).AddButton(Role.Secondary);
        btnGameSpeed.Symbol = new SpeedSign(SKColors.White);
        // The button ends at 750 + 294 = 1044, the same right edge as the retire button above, at
        // 832 + 212.
        autoToggle = Node.Add("ButtonAuto").FromTop(750, ToolsTop, 294, GelButton.Medium).Add<AutoButton>();
        piecesAtkUp = Node.Add("PiecesAtkUp").FromTop(36, 730, 200, 58).Add<DisplayPiecesAtkUp>();
    }

    void BuildEffects()
    {
        VfxBehaviorManager = Layer("Vfx").Add<VfxBehaviorManager>();
        VfxBehaviorManager.Prepare(VfxKey.All());
        // This needs the board from BuildBoard and the manager created just above. The flying
        // layer is added here, late, so that what moves through it passes over the fighters.
        Board.Set(VfxBehaviorManager, flying: Layer("Flying"));
        // The point lies on the same middle line, x = 540, as the enemies' one, 90 below the top
        // of the heroes, at y = 1658.
        HeroVFX = Node.Add("HeroVFX").At(540, HeroesTop + 90);
        MonsterVFX = Node.Add("MonsterVFX").At(540, 500);
        attackFlash = Layer("AttackFlash").Add<AttackFlash>();
        popups = Layer("Popups").Add<PopupTexts>();
        popups.Set(EnemyDict.Values);
    }

    void BuildBanners()
    {
        // The banners are added last, so effects and popups do not cover them. The combo is
        // centred on 540: 240 + 600 / 2.
        combo = Node.Add("Combo").FromTop(240, 718, 600, 80).Add<DisplayCombo>();
        piecesEffect = Node.Add("PiecesEffect").FromTop(110, 1112, 860, 120).Add<DisplayPiecesEffect>();
        wave = Node.Add("Wave").FromTop(0, 330, Canvas.Width, 160).Add<DisplayWave>();
    }

    /// <summary>The table under the board and the team. Its rim is visible only in windows that are wider than the canvas.</summary>
    sealed record Table : Drawing
    {
        /// <summary>
        /// The overhang widens the table by 56 on each side. The top's edge is inset by 12 and so
        /// lies 44 outside the canvas, and the gold line, inset by 26, lies 30 outside.
        /// </summary>
        public const float Top = 856, Overhang = 56;
        /// <summary>The table continues downwards for windows that are taller than the canvas.</summary>
        public const float Deepest = 4000;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            ink.Fill(Box(0, 14, width, height + 100, 70), Line.WithAlpha(60));
            // The extra 100 in height pushes the rounded lower corners past the bottom, so the
            // table seems to run on.
            var top = Box(12, 6, width - 24, height + 100, 60);
            // The outline is drawn before the fill, which then covers the part of the line that
            // falls inside the shape.
            ink.Stroke(top, Line, 10);
            ink.Fill(top, Down(new SKRect(0, 0, width, height), Hex("5a4590"), Hex("2c2148")));
            ink.Stroke(Box(26, 20, width - 52, height + 100, 48), Look.Gold.WithAlpha(190), 4);
        }
    }
}
