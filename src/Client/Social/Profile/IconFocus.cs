/*
 * Shows a larger copy of a pressed face with a button to choose it. One bubble serves all faces:
 * Build leaves it hidden, Setup fills, places and shows it, and Close hides it again without
 * destroying it. The button reports the hero's id through OnClickSet.
 */
using Art;
using static Art.Ink;

namespace Game.Social;

/// <summary>The bubble over a pressed face. It shows the face larger, and asks whether to use it. A press elsewhere closes it.</summary>
sealed class IconFocus : Component
{
    const float Width = 380, Height = 452, Rise = 104, PopTime = .18f;

    FaceIcon faceIcon = null!;

    /// <summary>Receives the hero's id.</summary>
    public Action<int>? OnClickSet { get; set; }

    protected override void Build()
    {
        Node.Size = new(Width, Height);
        Node.AddSketch(new Frame());
        Node.Add<TouchArea>();
        Node.Add<PushOutside>().OnPushOutside += Close;
        faceIcon = Node.Add("Face").At(Width / 2, 170, 266, 266).Add<FaceIcon>();
        Node.Add("ButtonSet").FromTop(44, 320, 292, GelButton.Medium).AddButton(Role.Primary, Localize("Label_profile_use")).OnClickExt(() =>
        {
            // Closing only deactivates the node, so the id can still be read afterwards.
            Close();
            OnClickSet?.Invoke(faceIcon.Id);
        }, UiSound.Select);
        Close();
    }

    public void Setup(FaceIcon icon)
    {
        Node.Active = true;
        faceIcon.Setup(icon.Id);
        // The smallest distance that the bubble's centre keeps from the canvas edges. A face at x
        // = 100 would put the left edge at 100 - 190 = -90, so the centre moves to 190 plus the
        // gap.
        var half = Node.Size / 2 + new Vector2(Look.Gap);
        Node.CanvasPosition = Vector2.Clamp(icon.Node.CanvasPosition + new Vector2(0, Rise), half, new Vector2(Canvas.Width, Canvas.Height) - half);
        Node.DoPop(.6f, PopTime);
    }

    void Close() => Node.Active = false;

    sealed record Frame : Drawing
    {
        /// <summary>
        /// Leaves room for the shadow, which is drawn 12 lower than the body and so passes its
        /// lower edge.
        /// </summary>
        public override float Margin => 16;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var body = Box(0, 0, width, height, 40);
            ink.Fill(Move(body, 0, 12), Line.WithAlpha(110));
            ink.Shape(body, Look.Gold, 5, 8, 4);
            var paper = Box(14, 14, width - 28, height - 28, 30);
            ink.Stroke(paper, Line, 5);
            ink.Fill(paper, Down(paper.Bounds, Look.Paper, Look.PaperLow));
        }
    }
}
