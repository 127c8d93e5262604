/*
 * Builds a panel of buttons in three cards, for menus, summoning and battle, and a hidden overlay
 * that darkens all but one button. The row count given to AddCard includes the heading, so the
 * first card has 5 for one heading and four pairs. The overlay comes last because it is cut to fit
 * a button that must already be in place.
 */
namespace Game.Debug;

partial class HomeController
{
    GelButton deckEditBtn = null!, charaListBtn = null!, questBtn = null!, mailBtn = null!, shopBtn = null!, inventoryBtn = null!;
    GelButton rankingBtn = null!, webViewBtn = null!, gachaBtn = null!, gachaResultBtn = null!, gachaTopBtn = null!;
    GelButton winResultBtn = null!, loseResultBtn = null!, skillCutinBtn = null!, unmaskTestBtn = null!;
    Picker gachaType = null!;
    Node unmaskObject = null!;

    protected override void Build()
    {
        base.Build();
        AddCard(rows: 5);
        AddRow("Menus");
        (deckEditBtn, charaListBtn) = AddPair(("ButtonDeckEdit", "Teams"), ("ButtonCharaList", "Heroes"));
        (questBtn, mailBtn) = AddPair(("ButtonQuest", "Quests"), ("ButtonMail", "Mail box"));
        (shopBtn, inventoryBtn) = AddPair(("ButtonShop", "Shop"), ("ButtonInventory", "Inventory"));
        (rankingBtn, webViewBtn) = AddPair(("ButtonRanking", "Ranking"), ("ButtonWebView", "News"));

        AddCard(rows: 3);
        AddRow("Summoning");
        (gachaTopBtn, gachaResultBtn) = AddPair(("ButtonGachaTop", "Banners"), ("ButtonGachaResult", "Reveal"));
        (gachaType, gachaBtn) = AddPlayRow("GachaType", "Animation");

        AddCard(rows: 3);
        AddRow("Battle and more");
        (winResultBtn, loseResultBtn) = AddPair(("ButtonWinResult", "Victory"), ("ButtonLoseResult", "Defeat"));
        (skillCutinBtn, unmaskTestBtn) = AddPair(("ButtonSkillCutin", "Skill cut-in"), ("ButtonUnmaskTest", "Unmask test"));

        unmaskObject = Panel.Add("Unmask").CoverCanvas();
        // CanvasPosition counts Y from the bottom but Shade from the top, hence the flip: a button
        // at 300 gets Canvas.Height - 300.
        var window = unmaskTestBtn.Node.CanvasPosition;
        // Adding Gap to the whole size leaves a margin of half a Gap on each side of the button.
        unmaskObject.AddBackdrop(new Shade(window with { Y = Canvas.Height - window.Y }, unmaskTestBtn.Node.Size + new Vector2(Gap)));
        unmaskObject.Active = false;
    }

    /// <summary>Darkens everything except a window, whose position is given from the top.</summary>
    sealed record Shade(Vector2 Middle, Vector2 Size) : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var corner = Middle - Size / 2;
            // The clip has to come before the colour: Difference takes the rounded window out of
            // the drawable area, so the fill misses it. For a Middle of (500, 300) and a Size of
            // (200, 100), the window's corner is (400, 250).
            canvas.ClipPath(Art.Ink.Box(corner.X, corner.Y, Size.X, Size.Y, Look.Space), SKClipOperation.Difference, antialias: true);
            canvas.DrawColor(Look.Night.WithAlpha(170), SKBlendMode.SrcOver);
        }
    }
}
