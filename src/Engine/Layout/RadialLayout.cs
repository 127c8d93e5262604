using System.Numerics;

namespace Tavix.Engine;

/// <summary>Places the middles of the children on a circle around the middle of the node, evenly to both sides of an angle.</summary>
public sealed class RadialLayout : Layout
{
    public float Radius
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = 100;

    /// <summary>Where the middle one stands, in degrees: 0 on the right, 90 above.</summary>
    public float Angle
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = 90;

    /// <summary>Degrees between neighbours; the first stands to the left when they are above.</summary>
    public float Step
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = 45;

    protected override Vector2 Measure() => Node.Size - Padding.Sum;

    protected override void Place(Vector2 corner)
    {
        int count = 0, index = 0;
        foreach (var child in Node.Children)
            if (child.Active) count++;
        foreach (var child in Node.Children)
        {
            if (!child.Active) continue;
            var (sin, cos) = MathF.SinCos((Angle + ((count - 1) / 2f - index++) * Step) * MathF.PI / 180);
            child.Position = Node.Middle + Radius * new Vector2(cos, sin) - child.Middle;
        }
    }
}
