using System.Numerics;
using SkiaSharp;
using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>Everything that can be pressed: a glossy body that gives way under the finger, and with it what lies on its face.</summary>
public abstract class SoftButton : PressArea
{
    Sketch body = null!;
    Badge? badge;
    float lip = Gel.Out;

    /// <summary>What lies on it is placed here, from the upper left corner of the body.</summary>
    protected Node Face { get; private set; } = null!;

    public Role Role
    {
        get;
        set
        {
            field = value;
            Dress();
        }
    }

    /// <summary>A colour of its own, where the role alone does not tell enough.</summary>
    public SKColor? Tint
    {
        get;
        set
        {
            field = value;
            Dress();
        }
    }

    /// <summary>The red mark on its corner: a number, "!" where nothing is counted, or nothing.</summary>
    public string Badge
    {
        get => badge?.Text ?? "";
        set
        {
            if (badge is null && value == "") return;
            badge ??= Node.Add("Badge").Add<Badge>();
            badge.Text = value;
            Arrange();
        }
    }

    protected SKColor Color => IsGrey ? Look.Disabled : Tint ?? Role.Color();

    bool IsGrey => Role == Role.Disabled || !Interactable;

    protected abstract float Radius { get; }

    protected virtual Vector2 BadgePlace => new(Node.Size.X * .92f, Node.Size.Y * .1f);

    protected override void Build()
    {
        body = Node.AddSketch();
        Face = Node.Add("Face");
    }

    protected override void Arrange()
    {
        LayFace();
        badge?.Node.At(BadgePlace.X, BadgePlace.Y);
        Dress();
    }

    /// <summary>Gives body and contents their colours, and the contents their places.</summary>
    protected virtual void Dress() => body.Drawing = new Gel(Color, Radius, lip);

    protected TextStyle Letters(float size, SKTextAlign align = SKTextAlign.Center) => IsGrey
        ? new(size, Look.DisabledLetters, Look.DisabledEdge, align)
        : new(size, Look.White, Look.Deep(Color), align);

    protected override void OnChanged()
    {
        base.OnChanged();
        Dress();
        float aim = IsPressed ? Gel.In : Gel.Out;
        Host.Tweens.Kill(body);
        if (aim != lip) Host.Tweens.Start(body, lip, aim, IsPressed ? Pressing.Down : Pressing.Up, SetLip).InRealTime();
    }

    /// <summary>The body is a kept picture for each height of its lip, so there are only three.</summary>
    void SetLip(float height)
    {
        const float Step = (Gel.Out - Gel.In) / 2;
        lip = Gel.In + MathF.Round((height - Gel.In) / Step) * Step;
        body.Drawing = new Gel(Color, Radius, lip);
        LayFace();
    }

    void LayFace() => Face.FromTop(0, Gel.Out - lip, Node.Size.X, Node.Size.Y - Gel.Out);
}
