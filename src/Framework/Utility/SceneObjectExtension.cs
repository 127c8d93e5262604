using Tavix.Engine;

namespace Tavix.Utility;

/// <summary>Look-ups in a whole tree, for those who cannot know how a screen is made.</summary>
public static class SceneObjectExtension
{
    /// <summary>The first of this name, the node itself and inactive ones included.</summary>
    public static Node? FindChild(this Node parent, string name)
    {
        if (parent.Name == name) return parent;
        foreach (var child in parent.Children)
            if (child.FindChild(name) is { } found) return found;
        return null;
    }

    /// <summary>The first component of a type on a node of this name.</summary>
    public static T? FindChild<T>(this Node parent, string name) where T : class
    {
        if (parent.Name == name && parent.Get<T>() is { } own) return own;
        foreach (var child in parent.Children)
            if (child.FindChild<T>(name) is { } found) return found;
        return null;
    }

    public static int GetActiveChildrenNum(this Node parent) => parent.Children.Count(child => child.Active);
}
