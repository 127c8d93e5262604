using System.Numerics;
using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>A square button with a symbol only.</summary>
public class IconButton : SoftButton
{
    Sketch symbol = null!;

    public Symbol? Symbol { get => (Symbol?)symbol.Drawing; set => symbol.Drawing = value; }

    protected override float Radius => Node.Size.Y * .3f;

    public static IconButton Make(Node parent, string name, Role role, Symbol sign)
    {
        var button = parent.Add(name).Add<IconButton>();
        button.Role = role;
        button.Symbol = sign;
        return button;
    }

    protected override void Build()
    {
        base.Build();
        symbol = Face.Add("Symbol").AddSketch();
    }

    protected override void ApplyStyle()
    {
        base.ApplyStyle();
        float size = Node.Size.Y * .85f;
        symbol.Node.At(Face.Size.X / 2, Face.Size.Y / 2, size, size);
    }

    /// <summary>Gives the button a standard look, and a standard size unless its node has one.</summary>
    private protected void SetLook(Role role, Symbol sign, float size)
    {
        if (Node.Size == Vector2.Zero) Node.Size = new(size);
        Role = role;
        Symbol = sign;
    }
}

/// <summary>The button on the left of a page's bar that leads one step back.</summary>
public sealed class BackButton : IconButton
{
    protected override void Build()
    {
        base.Build();
        SetLook(Role.Secondary, Signs.Back, 100);
    }
}

/// <summary>The cross that closes a dialog, a panel or a whole menu.</summary>
public sealed class CloseButton : IconButton
{
    protected override void Build()
    {
        base.Build();
        SetLook(Role.Secondary, Signs.Cross, 96);
    }
}

/// <summary>Opens an explanation. On the corner of something it has the size <see cref="OnCorner"/>.</summary>
public sealed class InfoButton : IconButton
{
    public const float OnCorner = 66;

    protected override void Build()
    {
        base.Build();
        SetLook(Role.Tool, Signs.Info, 84);
    }
}

/// <summary>Removes something from its slot. It lies on the corner opposite to an <see cref="InfoButton"/>.</summary>
public sealed class RemoveButton : IconButton
{
    protected override void Build()
    {
        base.Build();
        SetLook(Role.Danger, Signs.Minus, InfoButton.OnCorner);
    }
}

/// <summary>Turns to the next or the previous page.</summary>
public sealed class TurnButton : IconButton
{
    public bool Back
    {
        get;
        set
        {
            field = value;
            Symbol = value ? Signs.Previous : Signs.Next;
        }
    }

    protected override void Build()
    {
        base.Build();
        SetLook(Role.Tool, Signs.Next, 104);
    }
}
