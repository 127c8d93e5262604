using Tavix.Engine;

namespace Tavix.Utility;

/// <summary>Searches a whole tree, for code that does not know the structure of a screen.</summary>
public static class SceneObjectExtension
{
    /// <summary>Returns the first node with a name, the given node and inactive ones included.</summary>
    public static Node? FindChild(this Node parent, string name)
    {
        if (parent.Name == name) return parent;
        foreach (var child in parent.Children)
            if (child.FindChild(name) is { } found) return found;
        return null;
    }

    /// <summary>Returns the first component of a type on a node with a name.</summary>
    public static T? FindChild<T>(this Node parent, string name) where T : class
    {
        if (parent.Name == name && parent.Get<T>() is { } own) return own;
        foreach (var child in parent.Children)
            if (child.FindChild<T>(name) is { } found) return found;
        return null;
    }

    public static int GetActiveChildrenNum(this Node parent) => parent.Children.Count(child => child.Active);
}
