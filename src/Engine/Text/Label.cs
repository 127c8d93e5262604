using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Shows a text with its tags, in four languages. What is too long gets smaller, unless the label is told otherwise.</summary>
public sealed class Label : Visual, IContent
{
    readonly TextLayout layout = new();
    FontStack? laidWith;
    KeptDrawing? still;

    public string Text
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            Forget();
        }
    } = "";

    public TextStyle Style
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            Forget();
        }
    } = new(32, SKColors.Black);

    /// <summary>Breaks the text at the node's width.</summary>
    public bool Wraps
    {
        get;
        set
        {
            field = value;
            Forget();
        }
    }

    /// <summary>What does not fit ends with an ellipsis in place of getting smaller.</summary>
    public bool IsCut
    {
        get;
        set
        {
            field = value;
            Forget();
        }
    }

    /// <summary>Shows tags as they are written: for what players write.</summary>
    public bool IsPlain
    {
        get;
        set
        {
            field = value;
            Forget();
        }
    }

    /// <summary>The text as it stands in its node.</summary>
    public TextLayout Layout
    {
        get
        {
            if (laidWith == Host.Fonts) return layout;
            Forget();
            laidWith = Host.Fonts;
            laidWith.Typesetter.Lay(layout, Text, Style, new(Node.Size, Wraps, IsCut, IsPlain));
            return layout;
        }
    }

    /// <summary>The room that the whole text takes at its full size: on one line, or wrapped at its node's width.</summary>
    public Vector2 PreferredSize => new(Wraps ? Node.Size.X : Layout.Needs.X, PreferredHeight);
    public float PreferredHeight => Layout.Needs.Y;

    protected internal override void Arrange() => Forget();

    void Forget()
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
        Forget();
        layout.Dispose();
    }
}
