using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Shows a text with its tags. A text that is too long is shrunk, unless the label has other settings.</summary>
public sealed class Label : Visual, IContent
{
    readonly TextLayout layout = new();
    FontStack? laidWith;
    CachedDrawing? still;

    public string Text
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            Invalidate();
        }
    } = "";

    public TextStyle Style
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            Invalidate();
        }
    } = new(32, SKColors.Black);

    /// <summary>Whether the text is wrapped at the node's width.</summary>
    public bool Wraps
    {
        get;
        set
        {
            field = value;
            Invalidate();
        }
    }

    /// <summary>Whether a text that does not fit ends with an ellipsis, in place of being shrunk.</summary>
    public bool IsCut
    {
        get;
        set
        {
            field = value;
            Invalidate();
        }
    }

    /// <summary>Whether tags are shown as text. Set this for texts that players write.</summary>
    public bool IsPlain
    {
        get;
        set
        {
            field = value;
            Invalidate();
        }
    }

    /// <summary>The text as it is laid out in its node.</summary>
    public TextLayout Layout
    {
        get
        {
            if (laidWith == Host.Fonts) return layout;
            Invalidate();
            laidWith = Host.Fonts;
            laidWith.Typesetter.Lay(layout, Text, Style, new(Node.Size, Wraps, IsCut, IsPlain));
            return layout;
        }
    }

    /// <summary>The size of the whole text without shrinking: on one line, or wrapped at the node's width.</summary>
    public Vector2 PreferredSize => new(Wraps ? Node.Size.X : Layout.Needs.X, PreferredHeight);
    public float PreferredHeight => Layout.Needs.Y;

    protected internal override void Arrange() => Invalidate();

    void Invalidate()
    {
        laidWith = null;
        still?.Dispose();
        still = null;
    }

    protected internal override SKRect Extent => Layout.Runs.Count == 0 ? SKRect.Create(1, 1) : Layout.ExtentAt(Node.Bounds.Location);

    protected internal override void Draw(Painter painter)
    {
        if (Text != "") painter.Draw(Layout, Node.Bounds.Location, ref still);
    }

    protected override void OnDestroyed()
    {
        Invalidate();
        layout.Dispose();
    }
}
