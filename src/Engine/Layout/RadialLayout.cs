using System.Numerics;

namespace Tavix.Engine;

/// <summary>Places the centres of the children on a circle around the centre of the node, spread evenly to both sides of an angle.</summary>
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

    /// <summary>The angle of the middle child in degrees: 0 is on the right, 90 at the top.</summary>
    public float Angle
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = 90;

    /// <summary>The degrees between neighbours. At the top, the first child is on the left.</summary>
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
