using System.Numerics;
using SkiaSharp;
using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>The base of all buttons with a body: a glossy body that moves under the finger, together with the contents on its face.</summary>
public abstract class SoftButton : PressArea
{
    Sketch body = null!;
    Badge? badge;
    float lip = Gel.Out;

    /// <summary>The parent of its contents, which are placed from the upper left corner of the body.</summary>
    protected Node Face { get; private set; } = null!;

    public Role Role
    {
        get;
        set
        {
            field = value;
            ApplyStyle();
        }
    }

    /// <summary>Replaces the colour of the role, where that is not specific enough.</summary>
    public SKColor? Tint
    {
        get;
        set
        {
            field = value;
            ApplyStyle();
        }
    }

    /// <summary>The red badge on its corner: a number, "!" for something without a number, or empty for none.</summary>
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
        ApplyStyle();
    }

    /// <summary>Updates the colours of the body and its contents, and the places of the contents.</summary>
    protected virtual void ApplyStyle() => body.Drawing = new Gel(Color, Radius, lip);

    protected TextStyle Letters(float size, SKTextAlign align = SKTextAlign.Center) => IsGrey
        ? new(size, Look.DisabledLetters, Look.DisabledEdge, align)
        : new(size, Look.White, Look.Deep(Color), align);

    protected override void OnChanged()
    {
        base.OnChanged();
        ApplyStyle();
        float aim = IsPressed ? Gel.In : Gel.Out;
        Host.Tweens.Kill(body);
        if (aim != lip) Host.Tweens.Start(body, lip, aim, IsPressed ? Pressing.Down : Pressing.Up, SetLip).InRealTime();
    }

    /// <summary>Sets the height of the lip. There are only three heights, since each needs its own image of the body.</summary>
    void SetLip(float height)
    {
        const float Step = (Gel.Out - Gel.In) / 2;
        lip = Gel.In + MathF.Round((height - Gel.In) / Step) * Step;
        body.Drawing = new Gel(Color, Radius, lip);
        LayFace();
    }

    void LayFace() => Face.FromTop(0, Gel.Out - lip, Node.Size.X, Node.Size.Y - Gel.Out);
}
