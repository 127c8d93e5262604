/*
 * Builds the two upper corners of the home screen and slides them sideways. Each corner is a node
 * over the whole canvas, so its children use canvas coordinates while one move shifts them
 * together. Build fills the fields that Init then wires, and both fades go through Spread.
 */
using static Art.Ink;

namespace Game.Home;

partial class HeaderPanel
{
    const int BoostSlots = 4;
    const float FadeOutWidth = 500;

    /// <summary>The lower left corner of the area that the shop and the summoning need on the canvas.</summary>
    internal static readonly Vector2 RightCorner = new(884, Canvas.Height - 458);

    /// <summary>
    /// The corners are separate because they leave in opposite directions; Root only switches
    /// clicks for both.
    /// </summary>
    Node left = null!, right = null!;
    PressArea btnProfile = null!;
    Avatar iconProfile = null!;
    AssetSlot<Sprite> face = null!;
    Tile btnShop = null!, btnGacha = null!;
    BoosterIcon[] boosterIcons = [];

    /// <summary>Everything of it that is visible.</summary>
    internal Node Root { get; private set; } = null!;

    protected override void Build()
    {
        Root = Node.Add("Root").CoverCanvas();
        left = Root.Add("Left").CoverCanvas();
        right = Root.Add("Right").CoverCanvas();

        btnProfile = left.Add("ButtonProfile").At(108, 196, 156, 156).Add<PressArea>();
        iconProfile = btnProfile.Node.Add<Avatar>();
        face = btnProfile.Node.Add<AssetSlot<Sprite>>();
        boosterIcons =
            [.. Enumerable.Range(0, BoostSlots).Select(slot => left.Add($"Boost{slot + 1}").At(236 + slot * Look.Touch, 164).Add<BoosterIcon>())];

        btnShop = right.Add("ButtonShop").At(972, 196, 144, 144).AddTile(Hex("ff8fb0"), Symbols.Shop, Localize("Label_home_shop"));
        btnGacha = right.Add("ButtonGacha").At(972, 370, 144, 144).AddTile(Hex("a67be8"), Symbols.Summon, Localize("Label_home_summon"));
    }

    /// <summary>Moves both corners outwards by a distance.</summary>
    Tween Spread(float distance)
    {
        // A distance of 0 brings both corners back. They take the same time, so the returned tween
        // of the right one also tells when the left one has arrived.
        left.DoMove(new(-distance, 0), HomeUI.FadeTime);
        return right.DoMove(new(distance, 0), HomeUI.FadeTime);
    }
}
