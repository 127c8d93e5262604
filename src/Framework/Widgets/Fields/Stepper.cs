/*
 * Lays out a number between two buttons, but holds no amount or limits: the caller sets the text,
 * and presses are not handled here.
 */
using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>Selects an amount from a small or open range: a number between a minus and a plus button.</summary>
public sealed class Stepper : Component
{
    public const float Height = 96;

    static readonly TextStyle Letters = Styles.Title;

    Sketch well = null!;
    Label number = null!;

    public IconButton Less { get; private set; } = null!;
    public IconButton More { get; private set; } = null!;
    public string Text { get => number.Text; set => number.Text = value; }

    protected override void Build()
    {
        well = Node.Add("Well").AddSketch(new Well());
        number = Node.Add("Num").AddLabel(Letters);
        Less = IconButton.Make(Node, "ButtonMinus", Role.Secondary, Signs.Minus);
        More = IconButton.Make(Node, "ButtonPlus", Role.Secondary, Signs.Plus);
    }

    protected override void Arrange()
    {
        float width = Node.Size.X, middle = Node.Size.Y / 2;
        // At a width of 400 the well runs from 48 to 352, the centres of the buttons, so its ends
        // lie within their area. The number keeps to 96 to 304, clear of both.
        well.Node.FromTop(48, middle - 40, width - 96, 80);
        number.Node.FromTop(96, middle - 40, width - 192, 80);
        Less.Node.At(48, middle, 88, 88);
        More.Node.At(width - 48, middle, 88, 88);
    }
}
