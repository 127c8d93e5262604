using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tavix.Engine;

/// <summary>Free room on the four sides within a rectangle.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public static implicit operator Edges(float all) => new(all, all, all, all);
    public Vector2 Sum => new(Left + Right, Top + Bottom);
}

/// <summary>
/// Places the active children of its node, again whenever one comes, goes or changes its size: at the end of that frame, before it is drawn.
/// Switched off with <see cref="Component.Active"/> it leaves them where they are.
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

    /// <summary>Where the children stand if there is room left, as a pivot: (0, 1) upper left, (.5, .5) in the middle.</summary>
    public Vector2 Align
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = new(0, 1);

    /// <summary>As large as its children need, with spacing and padding.</summary>
    public Vector2 PreferredSize => Measure() + Padding.Sum;

    protected void Changed() => laidOut = 0;

    /// <summary>The size of all children together.</summary>
    protected abstract Vector2 Measure();
    /// <summary>Places the children from a corner on; x and y count from the upper left corner of the node.</summary>
    protected abstract void Place(Vector2 corner);

    /// <summary>Lays out everything at and below a node now, for those who need sizes and places at once.</summary>
    public static void Rebuild(Node node)
    {
        if (!node.Active) return;
        foreach (var child in node.Children) Rebuild(child);
        foreach (var component in node.Components)
            if (component is ContentFit { Active: true } fit) fit.Fit();
        foreach (var component in node.Components)
            if (component is Layout { Active: true } layout) layout.LayOut();
    }

    /// <summary>Lays out its own children now.</summary>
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

    /// <summary>Changes with everything that moves the children.</summary>
    int State()
    {
        var state = new HashCode();
        state.Add(Node.Size);
        for (int i = 0; i < Node.Children.Count; i++)
            if (Node.Children[i] is { Active: true } child) state.Add(HashCode.Combine(RuntimeHelpers.GetHashCode(child), child.Size, child.Pivot));
        return state.ToHashCode() | 1; // never 0, which stands for a layout that has to be made anew
    }
}
