/*
 * Builds the sign once, invisible, and afterwards changes only its texts, size, position and
 * alpha. Both setters end in Set, which slides the sign in if isShown is false and otherwise
 * replaces the texts where it stands. HidePlaceName clears isShown, so the next Set slides the
 * sign in again.
 */
using Art;
using static Art.Ink;

namespace Game.Story;

/// <summary>The sign with the name of a story's place, and an optional second line. It slides in from the left edge.</summary>
public sealed class ScenixMainUI : Component
{
    const float Top = 206, OneLine = 84, TwoLines = 124, MaxWidth = 880, SlideTime = .4f;

    Label mainPlaceNameText = null!, subPlaceNameText = null!;
    Node sign = null!;
    bool isShown;

    protected override void Build()
    {
        sign = Node.Add("Sign");
        sign.Pivot = new(0, 1);
        sign.Alpha = 0;
        var pennant = sign.AddSketch(new Pennant());
        pennant.Overflows = true;
        mainPlaceNameText = sign.Add("Main").AddLabel(Styles.Title.Left() with { Color = Look.Cream });
        subPlaceNameText = sign.Add("Sub").AddLabel(Styles.Body.Left() with { Color = Look.White });
    }

    /// <summary>
    /// A hidden sign still holds the second line of the last place, which is dropped here.
    /// SetSubPlaceName keeps the first line in either case, so the main name has to be set first.
    /// </summary>
    public void SetMainPlaceName(string main) => Set(main, isShown ? subPlaceNameText.Text : "");

    public void SetSubPlaceName(string sub) => Set(mainPlaceNameText.Text, sub);

    public void Set(string main, string sub)
    {
        mainPlaceNameText.Text = main;
        subPlaceNameText.Text = sub;
        // The wider text decides: 300 and 420 give 420, and a sign of 530. Wider texts are held at
        // 880.
        float width = Math.Min(MaxWidth, Math.Max(mainPlaceNameText.PreferredSize.X, subPlaceNameText.PreferredSize.X));
        sign.Size = new(width + 110, sub == "" ? OneLine : TwoLines);
        mainPlaceNameText.Node.FromTop(Look.Margin, 8, width, 66);
        subPlaceNameText.Node.FromTop(Look.Margin, 68, width, 46);
        if (isShown) return;
        isShown = true;
        sign.At(-Look.Touch, Top).DoMoveBy(new(Look.Touch, 0), SlideTime).InRealTime();
        sign.DoFade(1, SlideTime).InRealTime();
    }

    public void HidePlaceName()
    {
        isShown = false;
        sign.DoFade(0, SlideTime / 2).InRealTime();
    }

    sealed record Pennant : Drawing
    {
        public override float Margin => 24;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            // The left end lies 20 outside the sign, and Margin leaves room for it and its stroke.
            // The right end has a notch 36 deep.
            var pennant = Poly((-20, 0), (width, 0), (width - 36, height / 2), (width, height), (-20, height));
            ink.Fill(pennant, Look.Glass.WithAlpha(215));
            ink.Stroke(pennant, Look.Gold, 4);
        }
    }
}
