using System.Globalization;

namespace Tavix.Engine;

/// <summary>A text with a caret and a selection. It is never split within what the player sees as one character.</summary>
sealed class EditedText
{
    public string Text { get; private set; } = "";
    public int Caret { get; private set; }
    /// <summary>The other end of the selection; the same as the caret if nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int First => Math.Min(Caret, Anchor);
    public int Last => Math.Max(Caret, Anchor);
    public string Selected => Text[First..Last];

    public void Set(string text)
    {
        Text = text;
        Caret = Anchor = Math.Min(Caret, text.Length);
    }

    public void MoveTo(int index, bool selects)
    {
        Caret = Math.Clamp(index, 0, Text.Length);
        if (!selects) Anchor = Caret;
    }

    /// <summary>Moves the caret by one character; from a selection, to its end on that side.</summary>
    public void Move(bool back, bool selects)
    {
        if (!selects && First < Last) MoveTo(back ? First : Last, false);
        else MoveTo(Next(Caret, back), selects);
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    /// <summary>Returns the text with something inserted in place of the selection.</summary>
    public string With(string inserted) => string.Concat(Text.AsSpan(0, First), inserted, Text.AsSpan(Last));

    public void Insert(string inserted)
    {
        int end = First + inserted.Length;
        Text = With(inserted);
        MoveTo(end, false);
    }

    /// <summary>Deletes the selection, or the character beside the caret.</summary>
    public void Delete(bool back)
    {
        if (First == Last) Anchor = Next(Caret, back);
        Insert("");
    }

    /// <summary>Returns the end of the visible character that begins at an index, or the beginning of the one that ends there.</summary>
    public int Next(int index, bool back)
    {
        if (!back) return index >= Text.Length ? index : index + StringInfo.GetNextTextElementLength(Text, index);
        int before = 0;
        for (int at = 0; at < index; at += StringInfo.GetNextTextElementLength(Text, at)) before = at;
        return before;
    }
}
