using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tavix.Engine;

/// <summary>The padding on the four sides inside a rectangle.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public static implicit operator Edges(float all) => new(all, all, all, all);
    public Vector2 Sum => new(Left + Right, Top + Bottom);
}

/// <summary>
/// Places the active children of its node. It does so again whenever one is added, removed or resized: at the end of that frame, before it is drawn.
/// While it is switched off with <see cref="Component.Active"/>, the children stay where they are.
/// </summary>
public abstract class Layout : Component, IContent
{
    int laidOut;

    public Edges Padding
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }

    public Vector2 Spacing
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }

    /// <summary>The alignment of the children if there is room left, as a pivot: (0, 1) is the upper left, (.5, .5) the centre.</summary>
    public Vector2 Align
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = new(0, 1);

    /// <summary>The size that its children need, with spacing and padding.</summary>
    public Vector2 PreferredSize => Measure() + Padding.Sum;

    protected void Changed() => laidOut = 0;

    /// <summary>Returns the size of all children together.</summary>
    protected abstract Vector2 Measure();
    /// <summary>Places the children, beginning at a corner. Its coordinates are measured from the node's upper left corner.</summary>
    protected abstract void Place(Vector2 corner);

    /// <summary>Updates all layouts at and below a node now, for code that needs sizes and positions at once.</summary>
    public static void Rebuild(Node node)
    {
        if (!node.Active) return;
        foreach (var child in node.Children) Rebuild(child);
        foreach (var component in node.Components)
            if (component is ContentFit { Active: true } fit) fit.Fit();
        foreach (var component in node.Components)
            if (component is Layout { Active: true } layout) layout.LayOut();
    }

    /// <summary>Updates the layouts at and below its node now.</summary>
    public void Rebuild() => Rebuild(Node);

    protected override void OnEnabled() => Host.Layouts.Add(this);
    protected override void OnDisabled() => Host.Layouts.Remove(this);

    internal bool LayOutIfChanged()
    {
        if (State() == laidOut) return false;
        LayOut();
        return true;
    }

    void LayOut()
    {
        var room = Node.Size - Padding.Sum - Measure();
        Place(new(Padding.Left + Align.X * room.X, Padding.Top + (1 - Align.Y) * room.Y));
        laidOut = State();
    }

    /// <summary>Returns a hash that changes whenever the children have to be placed again.</summary>
    int State()
    {
        var state = new HashCode();
        state.Add(Node.Size);
        for (int i = 0; i < Node.Children.Count; i++)
            if (Node.Children[i] is { Active: true } child) state.Add(HashCode.Combine(RuntimeHelpers.GetHashCode(child), child.Size, child.Pivot));
        return state.ToHashCode() | 1; // never 0, which marks a layout that has to be updated
    }
}
