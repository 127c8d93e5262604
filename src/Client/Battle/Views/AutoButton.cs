/*
 * Draws a toggle as a gel body with a symbol and a caption. Build creates the parts, Arrange
 * places them by the node's size, and OnChanged recolours body and caption from the toggle's
 * state.
 */
namespace Game.Battle.Views;

/// <summary>The button for the automatic mode. It is orange while the mode is on.</summary>
public sealed class AutoButton : Toggle
{
    Sketch body = null!, symbol = null!;
    Label label = null!;

    protected override void Build()
    {
        body = Node.AddSketch();
        symbol = Node.Add("Symbol").AddSketch(new AutoSign(SKColors.White));
        label = Node.Add("Label").Add<Label>();
        label.Text = Localize("Label_battle_auto");
        // Until this call the body has no drawing and the label no style.
        OnChanged();
    }

    protected override void Arrange()
    {
        symbol.Node.At(62, Node.Size.Y / 2 - 4, 74, 74);
        label.Node.FromTop(104, 0, Node.Size.X - 124, Node.Size.Y - 8);
    }

    protected override void OnChanged()
    {
        var color = IsOn ? Look.Primary : Look.Tool;
        body.Drawing = new Gel(color, Node.Size.Y * .4f, IsPressed ? Gel.In : Gel.Out);
        label.Style = new(Look.Large, Look.White, Look.Deep(color));
    }
}
