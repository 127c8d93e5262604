using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>The display of an input field: a page with the text, marks and caret, scrolled so that the caret is visible.</summary>
partial class InputField
{
    const float CaretWidth = 4, BlinkTime = .5f;
    /// <summary>As shares of the font size.</summary>
    const float CaretHeight = 1.2f, UnderlineHeight = .08f;

    TimeSpan caretShown;
    Node page = null!;
    Label label = null!, placeholder = null!;
    TextMarks selection = null!, underline = null!;
    Fill caret = null!;

    /// <summary>Shown while there is no text.</summary>
    public string Placeholder { get => placeholder.Text; set => placeholder.Text = value; }

    /// <summary>The style of the text. Its alignment is ignored: the text always begins on the left.</summary>
    public TextStyle Style
    {
        get;
        set
        {
            field = value;
            UpdateLayout();
        }
    } = new(32, SKColors.Black);

    public SKColor PlaceholderColor
    {
        get;
        set
        {
            field = value;
            UpdateLayout();
        }
    } = SKColors.Gray;

    public SKColor SelectionColor
    {
        get;
        set
        {
            field = value;
            UpdateLayout();
        }
    } = new(0x66_4fa3e8);

    public Edges Padding
    {
        get;
        set
        {
            field = value;
            Arrange();
        }
    } = 12;

    /// <summary>The caret on the canvas, beside which the input method opens its window.</summary>
    internal (Vector2 Top, Vector2 Bottom) CaretPlace
    {
        get
        {
            float half = caret.Node.Size.Y / 2;
            return (caret.Node.ToCanvas(new(0, half)), caret.Node.ToCanvas(new(0, -half)));
        }
    }

    protected override void Build()
    {
        var view = Node.Add("View");
        view.Mask = new();
        page = view.Add("Page");
        page.Pivot = new(0, 1);
        selection = page.Add("Selection").Add<TextMarks>();
        underline = page.Add("Underline").Add<TextMarks>();
        placeholder = page.Add("Placeholder").Add<Label>();
        label = page.Add("Text").Add<Label>();
        label.IsPlain = true;
        caret = page.Add("Caret").Add<Fill>();
    }

    protected internal override void Arrange()
    {
        var room = Node.Size - Padding.Sum;
        page.Parent!.FromTop(Padding.Left, Padding.Top, Math.Max(0, room.X), Math.Max(0, room.Y));
        page.At(0, 0);
        UpdateLayout();
    }

    /// <summary>Lays out the text with what is being composed, the selection and the caret, and scrolls to the caret.</summary>
    void UpdateLayout()
    {
        if (page is null) return;
        caretShown = Host.RealTime.Now;
        string composed = composition?.Value ?? "";
        int first = edited.First, end = first + composed.Length;
        var room = page.Parent!.Size;
        label.Wraps = placeholder.Wraps = HasLines;
        label.Style = Style with { Align = SKTextAlign.Left, Drop = HasLines ? 0 : .5f };
        placeholder.Style = label.Style with { Color = PlaceholderColor };
        label.Text = composition is null ? edited.Text : edited.With(composed);
        placeholder.Node.Active = label.Text == "";
        placeholder.Node.FromTop(0, 0, room.X, room.Y);
        float width = HasLines ? room.X : Math.Max(room.X, Host.Fonts.Width(label.Text, Style.Size) + CaretWidth);
        label.Node.FromTop(0, 0, width, HasLines ? 0 : room.Y);

        selection.Clear();
        underline.Clear();
        selection.Color = SelectionColor;
        underline.Color = Style.Color;
        if (composition is null && IsSelected) Mark(selection, first, edited.Last, CaretHeight);
        Mark(underline, first, end, UnderlineHeight);
        var at = PlaceOf(composition is { } c ? first + IndexOf(composed, c.Start + c.Length) : edited.Caret);
        caret.Color = Style.Color;
        caret.Node.FromTop(Math.Min(at.X, width - CaretWidth), at.Y, CaretWidth, Style.Size * CaretHeight);
        caret.Node.Active = IsSelected;
        Scroll(caret.Node, room);
    }

    /// <summary>Converts a position of the input method, which counts code points, into an index.</summary>
    static int IndexOf(string text, int characters)
    {
        int index = 0;
        foreach (var rune in text.EnumerateRunes())
        {
            if (characters-- <= 0) break;
            index += rune.Utf16SequenceLength;
        }
        return index;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (IsSelected) caret.Node.Active = (Host.RealTime.Now - caretShown).TotalSeconds / BlinkTime % 2 < 1;
    }

    void Scroll(Node caret, Vector2 room)
    {
        var start = new Vector2(caret.Position.X - CaretWidth / 2, -caret.Position.Y - caret.Size.Y / 2);
        var now = new Vector2(-page.Position.X - room.X / 2, page.Position.Y - room.Y / 2);
        var end = start + caret.Size;
        var offset = Vector2.Max(default, Vector2.Min(Vector2.Max(now, end - room), start));
        if (!IsSelected) offset = default;
        page.At(-offset.X, -offset.Y);
    }

    float LineHeight => Style.Size * Style.LineHeight;

    /// <summary>Returns the line of a character. Behind the last character, the caret stays on that one's line.</summary>
    int LineOf(int index)
    {
        var lines = label.Layout.Lines;
        int line = 0;
        while (line + 1 < lines.Count && lines[line + 1].First <= index) line++;
        return line;
    }

    float WidthTo(int line, int index) => label.Layout.Lines.Count == 0 ? 0
        : Host.Fonts.Width(label.Text.AsSpan(label.Layout.Lines[line].First, Math.Max(0, index - label.Layout.Lines[line].First)), label.Layout.Size);

    /// <summary>Returns the upper end of the caret before a character, from the upper left corner of the page.</summary>
    Vector2 PlaceOf(int index)
    {
        int line = LineOf(index);
        float top = HasLines ? line * LineHeight : (page.Parent!.Size.Y - LineHeight) / 2;
        return new(WidthTo(line, index), top + (LineHeight - Style.Size * CaretHeight) / 2);
    }

    int IndexAt(Vector2 at)
    {
        var lines = label.Layout.Lines;
        if (lines.Count == 0) return 0;
        int line = HasLines ? Math.Clamp((int)(at.Y / LineHeight), 0, lines.Count - 1) : 0, best = lines[line].First;
        for (int index = best, end = EndOf(line); index < end;)
        {
            index = edited.Next(index, back: false);
            if (Math.Abs(WidthTo(line, index) - at.X) < Math.Abs(WidthTo(line, best) - at.X)) best = index;
        }
        return best;
    }

    /// <summary>Returns the last position of the caret in a line.</summary>
    int EndOf(int line)
    {
        var lines = label.Layout.Lines;
        int end = lines[line].First + lines[line].Count;
        return line + 1 < lines.Count ? Math.Max(lines[line].First, edited.Next(end, back: true)) : end;
    }

    int EndOfLine(bool start)
    {
        if (label.Layout.Lines.Count == 0) return 0;
        int line = LineOf(edited.Caret);
        return start ? label.Layout.Lines[line].First : EndOf(line);
    }

    void MoveLine(int by, bool selects)
    {
        var at = PlaceOf(edited.Caret);
        at.Y += (by + .3f) * LineHeight; // well inside the other line
        edited.MoveTo(IndexAt(at), selects);
    }

    /// <param name="height">A share of the font size, measured from the bottom of the line.</param>
    void Mark(TextMarks marks, int from, int to, float height)
    {
        if (from >= to) return;
        for (int line = LineOf(from); line <= LineOf(to); line++)
        {
            int start = label.Layout.Lines[line].First, first = Math.Max(from, start), last = Math.Min(to, start + label.Layout.Lines[line].Count);
            float left = WidthTo(line, first), bottom = PlaceOf(first).Y + Style.Size * CaretHeight;
            marks.Add(SKRect.Create(left, bottom - height * Style.Size, WidthTo(line, last) - left, height * Style.Size));
        }
    }
}
