using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>Shows the current order of a list. It opens the choice of another one, and is orange while that is open.</summary>
public sealed class SortButton : SoftButton
{
    public const float Height = 96;

    Sketch arrows = null!, icon = null!;
    Label by = null!;

    public string Text { get => by.Text; set => by.Text = value; }

    /// <summary>The symbol after the name of the sort key, if it has one.</summary>
    public Symbol? Icon
    {
        get => (Symbol?)icon.Drawing;
        set
        {
            icon.Drawing = value;
            ApplyStyle();
        }
    }

    public bool IsOpen
    {
        get;
        set
        {
            field = value;
            Role = value ? Role.Primary : Role.Tool;
        }
    }

    protected override float Radius => 32;

    protected override void Build()
    {
        base.Build();
        arrows = Face.Add("Symbol").AddSketch(Signs.Sort);
        icon = Face.Add("Icon").AddSketch();
        by = Face.Add("Label").Add<Label>();
        Role = Role.Tool;
    }

    protected override void ApplyStyle()
    {
        base.ApplyStyle();
        arrows.Node.At(50, Face.Size.Y / 2, 100, 100);
        icon.Node.At(Face.Size.X - 42, Face.Size.Y / 2, 46, 46);
        by.Style = Letters(Look.Body);
        by.Node.FromTop(87, 0, Node.Size.X - (Icon is null ? 110 : 154), Face.Size.Y);
    }
}
