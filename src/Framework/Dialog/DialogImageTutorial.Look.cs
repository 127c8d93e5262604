/*
 * Lays out the picture tutorial: swipeable pictures in a rounded frame, turn buttons at its sides,
 * a text, page dots and two buttons. Build creates the parts and keeps those that Init, Setup and
 * SetupText wire and fill. The OK button starts hidden, and ShowOk swaps it in for the read-on
 * button once; nothing swaps them back.
 */
using SkiaSharp;
using Tavix.Asset;
using Tavix.Controls;
using Tavix.Engine;
using Tavix.Widgets;
using static Art.Ink;
using static Tavix.Language.StringLocalization;

namespace Tavix.Dialog;

partial class DialogImageTutorial
{
    const float Width = 960, Height = 1300, Inset = 56, PictureHeight = 700;

    DialogPanel panel = null!;
    GelButton btnReadOn = null!, btnOk = null!;
    Label txtDesc = null!;
    SwipePage scroller = null!;
    PageController pages = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddPanel(Height, Width);
        // The picture's vertical centre: 92 + 700 / 2 = 442. Both turn buttons use it, at x = 56
        // and x = 904, the picture's side edges.
        float middle = 92 + PictureHeight / 2;
        var frame = Root.Add("Picture").FromTop(Inset, 92, Width - 2 * Inset, PictureHeight);
        frame.Mask = new(26);
        scroller = frame.Add("Pages").FromTop(0, 0, Width - 2 * Inset, PictureHeight).Add<SwipePage>();
        scroller.SnapPull = (Back: .25f, On: .25f);
        // Added to Root and not to the masked node, so that the mask does not clip the outline,
        // which runs along the picture's very edge.
        Root.Add("Frame").FromTop(Inset, 92, Width - 2 * Inset, PictureHeight).AddSketch(new Frame());
        scroller.SetButtons(AddTurn("ButtonPrevious", Inset, middle, true), AddTurn("ButtonNext", Width - Inset, middle, false));
        txtDesc = Root.Add("Desc").FromTop(90, 826, Width - 180, 200).AddLabel(Styles.Large);
        txtDesc.Wraps = true;
        pages = Root.Add("Dots").At(Width / 2, 1062, 400, 40).Add<PageController>();
        pages.Follow(scroller);
        btnReadOn = panel.AddButton("ButtonReadOn", Role.Secondary, Localize("Label_guide_next"));
        btnOk = panel.AddButton("ButtonOk", Role.Primary, Localize("Common_btn_ok"));
        btnOk.Node.Active = false;
        panel.ArrangeButtons();
    }

    TurnButton AddTurn(string name, float x, float y, bool back)
    {
        var button = Root.Add(name).Add<TurnButton>();
        button.Back = back;
        button.Node.At(x, y);
        return button;
    }

    /// <summary>
    /// Can run again each time the last page is reached, which changes nothing further. The buttons
    /// are arranged after their visibility is set, as in Build.
    /// </summary>
    void ShowOk()
    {
        btnReadOn.Node.Active = false;
        btnOk.Node.Active = true;
        panel.ArrangeButtons();
    }

    sealed class DialogImageTutorialCell : ListCell
    {
        Picture picture = null!;

        protected override void Build() => picture = Node.Add<Picture>();

        public void Show(string address) => picture.Show(address);
    }

    sealed record Frame : Drawing
    {
        public override float Margin => 6;

        public override void Draw(SKCanvas canvas, float width, float height) => new Art.Ink(canvas).Stroke(Box(0, 0, width, height, 26), Line, 8);
    }
}
