/*
 * Lays out the lower part of the home screen once, in Build, and keeps the nodes in fields that
 * the rest of the class wires in Init and moves in FadeOut and FadeIn. What is visible hangs under
 * Root, so moving or disabling that one node affects the whole panel. Build must therefore run
 * before Init or any fade.
 */
using Art;
using Game.Mission;
using Game.Social;
using static Art.Ink;

namespace Game.Home;

partial class FooterPanel
{
    /// <summary>
    /// The top of the part of the dock that blocks touches on the garden. This part also continues in the window's margins.
    /// </summary>
    internal const float DockEdge = 1762;

    /// <summary>
    /// Four canvas widths on either side make the touch area nine widths wide, enough to continue
    /// past the canvas in a wide window.
    /// </summary>
    const float DockReach = 4 * Canvas.Width;
    const float DockTop = 1700, RowHeight = 104, RowWidth = 872, MissionTop = 1426, ChatTop = 1556;
    const string HeroOfButton = "Aurel";

    static readonly Symbol HeroFace = Symbol.Of(ink =>
        ink.Inside(Box(-54, -54, 108, 100, 26), () => ink.At(0, 4, () => Portraits.Face(ink, Roster.Named(HeroOfButton), .86f))));

    Tile btnSelect = null!, btnChara = null!, btnQuest = null!, btnWorld = null!, btnGuild = null!;
    MissionHome btnMission = null!, btn7Days = null!;
    Node charaIcon = null!;
    IconButton btnChat = null!;
    MenuPanel menuPanel = null!;

    /// <summary>
    /// Positions count upwards, so the negative y moves the panel down. It is computed on each use
    /// because the distance includes the window's margins.
    /// </summary>
    static Vector2 Folded => new(0, -HomeUI.Instance.FadeDistance);

    /// <summary>Everything of it that is visible.</summary>
    internal Node Root { get; private set; } = null!;

    protected override void Build()
    {
        Root = Node.Add("Root").CoverCanvas();
        btnMission = Root.Add("Mission").FromTop(Look.Margin, MissionTop, RowWidth, RowHeight).Add<MissionHome>();
        btn7Days = Root.Add("SevenDays").FromTop(932, MissionTop, RowHeight, RowHeight).Add<MissionHome>();
        btnChat = IconButton.Make(Root, "ButtonChat", Role.Secondary, Symbols.Chat);
        btnChat.Node.FromTop(Look.Margin, ChatTop, RowHeight, RowHeight);
        // Chat button, gap and ticker together are RowWidth wide, so this row ends exactly below
        // the right edge of the mission button.
        Root.Add("Ticker").FromTop(Look.Margin + RowHeight + Look.Gap, ChatTop, RowWidth - RowHeight - Look.Gap, RowHeight).Add<MiniChatUI>();

        Root.Add("Dock").FromTop(0, DockTop, Canvas.Width, Canvas.Height - DockTop).AddBackdrop(new Dock());
        // DockEdge is DockTop + 62, the height of the bar's flat edge in Dock. A change to one
        // needs the other.
        Root.Add("DockGround").FromTop(-DockReach, DockEdge, Canvas.Width + 2 * DockReach, DockReach).Add<TouchArea>();
        btnSelect = AddTile(TargetNames.Builed, 104, Hex("ffb43c"), Symbols.Hammer, "Label_home_build");
        btnChara = AddTile(TargetNames.Character, 284, Hex("5ab4ee"), HeroFace, "Label_home_heroes");
        // An empty node that Init registers as the place to which collected mana flies.
        charaIcon = btnChara.Node.Add("Icon");
        btnQuest = Root.Add("ButtonQuest").At(540, 1802, 204, 204).AddTile(Look.Primary, Symbols.Quest, Localize("Label_home_quest"));
        btnWorld = AddTile("ButtonWorld", 796, Hex("58b8a8"), Symbols.World, "Label_home_world");
        btnGuild = AddTile("ButtonGuild", 976, Hex("a67be8"), Symbols.Guild, "Label_home_guild");
        btnWorld.Node.Grey = btnGuild.Node.Grey = MenuPanel.NotOpenYet;

        // MenuPanel builds its nodes into Root, so Root must be set before this.
        menuPanel = Node.Add<MenuPanel>();
    }

    Tile AddTile(string name, float x, SKColor color, Symbol symbol, string textId) =>
        Root.Add(name).At(x, 1818, 156, 156).AddTile(color, symbol, Localize(textId));

    /// <summary>The plum-coloured bar under the buttons, which is higher behind the large button in the middle.</summary>
    sealed record Dock : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var bar = Path("M-10,62 L330,62 C390,62 400,16 440,16 L640,16 C680,16 690,62 750,62 L1090,62 L1090,230 L-10,230Z");
            // The outline comes first: the fill then covers its inner half, and 5 of the 10 units
            // stay visible.
            ink.Stroke(bar, Line, 10);
            ink.Fill(bar, Down(new SKRect(0, 16, 1, height), Hex("6a4c96"), Hex("43306a")));
            ink.Stroke(Path("M-10,69 L330,69 C394,69 404,23 440,23 L640,23 C676,23 686,69 750,69 L1090,69"), Look.Gold, 4);
        }
    }
}
