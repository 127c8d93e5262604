using System.Numerics;

namespace Tavix.Engine;

/// <summary>Something that has a preferred size.</summary>
public interface IContent
{
    Vector2 PreferredSize { get; }
}

/// <summary>Gives its node the preferred size of its content: a text or another layout.</summary>
public sealed class ContentFit : Component
{
    public Axes Axes { get; set; } = Axes.Both;

    protected override void OnEnabled() => Host.Layouts.Add(this);
    protected override void OnDisabled() => Host.Layouts.Remove(this);

    internal bool Fit()
    {
        if (Node.Get<IContent>() is not { } content) return false;
        var old = Node.Size;
        var size = content.PreferredSize;
        Node.Size = new(Axes.HasFlag(Axes.Horizontal) ? size.X : old.X, Axes.HasFlag(Axes.Vertical) ? size.Y : old.Y);
        return Node.Size != old;
    }
}
