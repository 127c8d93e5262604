/*
 * Builds the page as a wooden frame around a picture window, with the button that leads on to the
 * areas. The window has no image after Build; OnBack loads it.
 */
using Art;
using static Art.Ink;

namespace Game.Quest;

partial class QuestSelection
{
    const float Left = 48, Top = 230, Width = 984, Height = 1500, Border = 26;

    Tavix.Engine.Picture picture = null!;
    GelButton mainQuest = null!;

    protected override void Build()
    {
        var frame = Node.Add("Frame").FromTop(Left, Top, Width, Height);
        frame.AddSketch(new WoodenFrame());
        picture = frame.Add("Window").FromTop(Border, Border, Width - 2 * Border, Height - 2 * Border).AddWindow(radius: 34, hasGoldLine: false);
        // The button is centred at 1730, the lower edge of the frame, so it overlaps the wood by
        // half its height.
        mainQuest = Node.Add("ButtonSetOut").At(Canvas.Width / 2, Top + Height, 580, GelButton.Large).AddButton(Role.Primary, Localize("Label_quest_set_out"));
        mainQuest.Symbol = Symbols.Quest;
    }

    sealed record WoodenFrame : Drawing
    {
        public override float Margin => 24;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var wood = Box(0, 0, width, height, 56);
            // The shadow goes first and 20 lower, so that only its lower edge shows under the
            // wood. It stays within the margin of 24.
            ink.Fill(Move(wood, 0, 20), Line.WithAlpha(80));
            ink.Shape(wood, Look.Wood, Look.Outline, 12, 4);
            ink.Stroke(Box(14, 14, width - 28, height - 28, 44), Look.Gold, 5);
        }
    }
}
