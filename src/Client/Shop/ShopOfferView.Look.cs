/*
 * Builds the parts of an offer card once and rearranges them for each offer. The card's other half
 * writes the name, then shows or hides the countdown, and last refreshes the cell, which leads to
 * ShowNote and ShowFlag. That order matters: ShowNote reads whether the countdown is active to
 * decide where the picture goes. Build has to run before OnCreated, which attaches actions to the
 * two buttons made here.
 */
using Art;
using static Art.Ink;

namespace Game.Shop;

partial class ShopOfferView
{
    public const float Height = 344;

    const float IconSide = 124, TextLeft = 196, FlagLeft = 12, FlagTop = 200, FlagHeight = 42;

    Label nameText = null!, noteText = null!, resetTimeText = null!, specialText = null!;
    Node countdown = null!, maskGo = null!;
    Sketch flag = null!;

    /// <summary>The area for the picture, which each kind of offer adds itself.</summary>
    protected Node Icon { get; private set; } = null!;
    protected InfoButton InfoBtn { get; private set; } = null!;
    protected ShopBuyButton BuyBtn { get; private set; } = null!;

    float TextWidth => Node.Size.X - TextLeft - 20;

    protected override void Build()
    {
        float width = Node.Size.X;
        Node.AddSketch(new Row());
        nameText = Node.Add("Name").FromTop(26, 14, width - 116, 52).AddLabel(Styles.Body.Left());
        InfoBtn = Node.Add("ButtonInfo").At(width - 46, 48, InfoButton.OnCorner, InfoButton.OnCorner).Add<InfoButton>();
        Icon = Node.Add("Item").At(0, 0, IconSide, IconSide);
        noteText = Node.Add("Stock").AddLabel(Styles.SoftBody.Left());
        countdown = Node.Add("Reset").FromTop(TextLeft, 144, TextWidth, 50);
        countdown.Add("Clock").At(18, 25, 52, 52).AddSketch(Symbols.Clock);
        resetTimeText = countdown.Add("Time").FromTop(46, 0, TextWidth - 46, 50).AddLabel(Styles.Body.Left());
        BuyBtn = Node.Add("ButtonBuy").FromTop(20, Height - 118, width - 40, GelButton.Medium).Add<ShopBuyButton>();
        maskGo = Node.Add("SoldOut").FromTop(-3, -3, width + 6, Height + 6);
        maskGo.AddSketch(new Glass(24, 150, Rim: false));
        flag = Node.Add("Flag").AddSketch();
        specialText = flag.Node.Add("Label").AddLabel(Styles.LightSmall);
    }

    /// <summary>Shows a note. If there is nothing beside the picture, the picture is centred.</summary>
    protected void ShowNote(string text)
    {
        noteText.Text = text;
        bool isAlone = text == "" && !countdown.Active;
        // The position is the picture's centre. At 98 a picture 124 wide spans 36 to 160 and so
        // stays clear of the text, which starts at 196.
        Icon.At(isAlone ? Node.Size.X / 2 : 98, 148);
    }

    void ShowCountdownBox(bool isShown)
    {
        countdown.Active = isShown;
        // With a countdown the note is 50 high and ends at 142, just above the countdown's top at
        // 144. Without one it may use 100.
        noteText.Node.FromTop(TextLeft, isShown ? 92 : 94, TextWidth, isShown ? 50 : 100);
    }

    void ShowFlag(string text, bool isSoldOut)
    {
        maskGo.Active = isSoldOut;
        flag.Node.Active = text != "";
        flag.Drawing = new Pennant(isSoldOut ? Look.DisabledEdge : Look.Alert);
        specialText.Text = text;
        // The text has to be set before it is measured. A text 100 wide gives a flag of 140: the
        // label covers 14 to 114, and the notch cut into the right end reaches in to 126, clear of
        // the letters.
        float width = MathF.Ceiling(specialText.PreferredSize.X);
        flag.Node.FromTop(FlagLeft, FlagTop, width + 40, FlagHeight);
        specialText.Node.FromTop(14, 0, width, FlagHeight);
    }

    sealed record Pennant(SKColor Color) : Drawing
    {
        public override float Margin => 6;

        public override void Draw(SKCanvas canvas, float width, float height) =>
            new Ink(canvas).Shape(Poly((0, 0), (width, 0), (width - 14, height / 2), (width, height), (0, height)), Color, 4, 4, 2.5f);
    }
}
