using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>A text field in the style of a sunken area on paper. It lights up while the player writes in it.</summary>
public sealed class WritingField : InputField
{
    public const float Height = 96;

    Sketch well = null!;
    bool lit;

    protected override void Build()
    {
        well = Node.AddSketch(new Well());
        base.Build();
        Padding = new(30, 0, 30, 0);
        Style = Styles.Body.Left();
        PlaceholderColor = Hex("8a6a78");
    }

    protected override void OnChanged()
    {
        base.OnChanged();
        Node.Alpha = Interactable ? 1 : .5f;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (lit == IsSelected) return;
        lit = IsSelected;
        well.Drawing = new Well(Active: lit);
    }
}
