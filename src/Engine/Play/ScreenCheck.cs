/*
 * Walks the visible nodes of a screen and yields a line of text for each fault. Places of texts
 * and controls are first mapped to the canvas by OnCanvas, then cut by Clip to what masks and the
 * canvas edge leave, and compared with a small tolerance. Texts are tested against the drawing
 * order that IsBehind works out, controls against what a touch at their middle would hit. Both
 * searches are lazy and run while the result is enumerated, so the screen must stay unchanged
 * until then.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Finds unreadable texts and unreachable controls on a screen at rest. Each fault begins with its kind and a bar, such as "cut|".</summary>
public static partial class ScreenCheck
{
    const float MinShrink = .8f, MinReach = 96, Tolerance = 3;

    public static IEnumerable<string> Faults(Node screen) => TextFaults(screen).Concat(ControlFaults(screen));

    static IEnumerable<string> TextFaults(Node screen)
    {
        var labels = Seen<Label>(screen).Where(label => label.Text.Trim() != "" && label.Style.Color.Alpha > 0).ToArray();
        // A control made of labels alone has no surface that could hide a text, so it is left out.
        var controls = Seen<Control>(screen).Where(control => Seen<Visual>(control.Node).Any(part => part is not Label)).ToArray();
        foreach (var (i, label) in labels.Index())
        {
            string what = $"{label.Node} \"{label.Text.ReplaceLineEndings(" ")}\"";
            if (RawText.IsMatch(label.Text)) yield return $"raw|{what}";
            // Spaces and control characters need no glyph, and the tag bracket is skipped too.
            if (label.Text.EnumerateRunes().Any(rune => rune.Value is > ' ' and not TextTags.Bracket && !screen.Host.Fonts.Has(rune.Value)))
                yield return $"glyph|{what}";
            // A style size of 40 laid out at 30 gives .75 and is reported; 32 is just enough.
            if (label.Layout.Size < MinShrink * label.Style.Size) yield return $"shrunk|{what} {label.Layout.Size / label.Style.Size:P0}";
            if (label.Layout.SplitsPhrases) yield return $"split|{what}";
            // Inside a scroll view a cut text is no fault, since scrolling can reveal the rest.
            if (label.Node.FindAbove<ScrollView>() is null && Differs(Ink(label), Clip(Ink(label), label.Node))) yield return $"cut|{what}";
            foreach (var node in controls.Select(control => control.Node).Where(node => IsBehind(label.Node, node)))
                if (Overlap(Clip(Ink(label), label.Node), Clip(OnCanvas(node.Bounds, node), node))) yield return $"hidden|{what} behind {node}";
            // Looking at earlier labels alone reports each pair once.
            foreach (var other in labels[..i].Where(other => other.Text != label.Text))
                if (Overlap(Clip(Ink(label), label.Node), Clip(Ink(other), other.Node))) yield return $"overlap|{what} and {other.Node} \"{other.Text}\"";
        }
    }

    static IEnumerable<string> ControlFaults(Node screen)
    {
        foreach (var control in Seen<Control>(screen).Where(control => control.Reacts))
        {
            if (control is Button { IsWired: false }) yield return $"dead|{control.Node}";
            var reach = OnCanvas(control.Reach, control.Node);
            // A control that is partly scrolled away cannot be judged by place or size, so the
            // remaining tests are skipped.
            if (control.Node.FindAbove<ScrollView>() is not null && Differs(reach, Clip(reach, control.Node))) continue;
            // Rectangles count downwards from the top, touches upwards from the bottom, hence the
            // flip.
            var middle = new Vector2(reach.MidX, Canvas.Height - reach.MidY);
            if (Clip(reach, control.Node).IsEmpty) yield return $"outside|{control.Node}";
            else if (screen.Host.Touches.Under(middle) is [var top, ..] && !top.Node.IsWithin(control.Node))
                yield return $"covered|{control.Node} by {top.Node}";
            // With the tolerance, 93 units still pass.
            if (Math.Min(reach.Width, reach.Height) < MinReach - Tolerance) yield return $"small|{control.Node} {reach.Width:0}x{reach.Height:0}";
        }
    }

    /// <summary>
    /// Returns the visible components. Things that float in a world can lie anywhere, so they are checked only if they are given as the screen.
    /// </summary>
    static IEnumerable<T> Seen<T>(Node node) where T : Component => node is { Active: true, Alpha: > .5f, World: null }
        ? node.Components.OfType<T>().Where(found => found.IsRunning).Concat(node.Children.SelectMany(Seen<T>))
        : [];

    /// <summary>Returns whether a node is drawn before another one that does not contain it. Nodes with their own sorting can be anywhere.</summary>
    static bool IsBehind(Node node, Node other)
    {
        if (node.IsWithin(other) || other.IsWithin(node)) return false;
        // Climbs to the child of the nearest common ancestor; the next loop does the same for the
        // other node. A label in panel 0 and a button in panel 1 are thus compared as 0 < 1.
        while (!other.IsWithin(node.Parent!))
        {
            if (node.Sorting is not null) return false;
            node = node.Parent!;
        }
        while (other.Parent != node.Parent)
        {
            if (other.Sorting is not null) return false;
            other = other.Parent!;
        }
        // The loops test the sorting of nodes they leave, so the two siblings reached are tested
        // here.
        return node.Sorting is null && other.Sorting is null && node.Index < other.Index;
    }

    static SKRect Ink(Label label) => OnCanvas(SKRect.Create(label.Layout.Ink.Location + label.Node.Bounds.Location, label.Layout.Ink.Size), label.Node);

    static SKRect OnCanvas(SKRect place, Node node)
    {
        var m = node.ToScreen;
        // The matrix is transposed, as Skia keeps the translation in the last column. A turned
        // node yields its upright bounding box, which is larger than the node.
        return new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1).MapRect(place);
    }

    static SKRect Clip(SKRect place, Node node)
    {
        // Starts at the parent, so a node's own mask does not cut it.
        for (var above = node.Parent; above is not null; above = above.Parent)
            if (above.Mask is not null) place = SKRect.Intersect(place, OnCanvas(above.Bounds, above));
        return SKRect.Intersect(place, SKRect.Create(Canvas.Width, Canvas.Height));
    }

    /// <summary>
    /// Compares sizes alone, so the part must have been cut from the whole.
    /// </summary>
    static bool Differs(SKRect whole, SKRect part) => whole.Width - part.Width > Tolerance || whole.Height - part.Height > Tolerance;

    static bool Overlap(SKRect a, SKRect b) => SKRect.Intersect(a, b) is { Width: > Tolerance, Height: > Tolerance };

    /// <summary>
    /// Matches such as "Menu_Start" or "{0".
    /// </summary>
    [GeneratedRegex(@"\b[A-Z][A-Za-z]+_\w+|\{\d")] private static partial Regex RawText { get; }
}
