using System.Globalization;
using R3;

namespace Tavix.Engine;

/// <summary>
/// A text field. A click selects it; it then receives all keys until the player presses elsewhere, Escape, or Return on a single line. Text that the
/// input method is composing is shown underlined at the caret, and becomes part of the text when it is completed.
/// </summary>
public partial class InputField : Control
{
    readonly EditedText edited = new();
    readonly Subject<string> changes = new();
    readonly Subject<InputField> selections = new(), edits = new(), submits = new();
    Input.Composition? composition;

    /// <summary>The text. Listeners are notified of every change, also of one by code.</summary>
    public string Text
    {
        get => edited.Text;
        set
        {
            if (value == edited.Text) return;
            edited.Set(value);
            Change();
        }
    }

    /// <summary>The most characters; 0 for no limit.</summary>
    public int CharacterLimit { get; set; }

    /// <summary>The most lines on the screen. With more than one, Return begins a new line.</summary>
    public int LineLimit
    {
        get;
        set
        {
            field = value;
            UpdateLayout();
        }
    } = 1;

    /// <summary>Makes Return submit a text of several lines too. Shift and Return then begin a new line.</summary>
    public bool ReturnSubmits { get; set; }

    /// <summary>How many lines the text takes on the screen.</summary>
    public int LineCount => Math.Max(1, label.Layout.Lines.Count);

    /// <summary>A further condition that a new text must meet.</summary>
    public Func<string, bool>? Accepts { get; set; }

    public bool IsSelected => Host.Touches.Selected == this;
    public Observable<string> Changes => changes;
    /// <summary>Emits when it is selected and receives the keys.</summary>
    public Observable<InputField> Selections => selections;
    /// <summary>Emits when the player stops editing.</summary>
    public Observable<InputField> EndEdits => edits;
    /// <summary>Emits when the player submits the text with Return, after <see cref="EndEdits"/>.</summary>
    public Observable<InputField> Submits => submits;

    bool HasLines => LineLimit != 1;

    public void Select() => Host.Touches.Selected = this;

    /// <summary>Selects the field and all its text, so that typing replaces it.</summary>
    public void SelectAll()
    {
        Select();
        edited.SelectAll();
        UpdateLayout();
    }

    public void Deselect()
    {
        if (IsSelected) Host.Touches.Selected = null;
    }

    internal void BeginWriting()
    {
        UpdateLayout();
        selections.OnNext(this);
    }

    /// <summary>Ends the editing. Text that was still being composed is kept as it is.</summary>
    internal void EndWriting()
    {
        if (composition is { Value: var rest })
        {
            composition = null;
            Write(rest);
        }
        edited.MoveTo(edited.Caret, false);
        UpdateLayout();
        edits.OnNext(this);
    }

    internal void Compose(Input.Composition now)
    {
        if (now.Value == "")
        {
            if (composition is null) return;
            composition = null;
        }
        else
        {
            if (composition is null && edited.First < edited.Last)
            {
                edited.Insert("");
                Change();
            }
            composition = now;
        }
        UpdateLayout();
    }

    internal void Write(string text)
    {
        composition = null;
        text = AsMuchAsFits(Clean(text));
        if (text == "")
        {
            UpdateLayout();
            return;
        }
        edited.Insert(text);
        Change();
    }

    /// <summary>Returns whether the field uses a key. While the input method composes, it receives all keys.</summary>
    internal bool Press(Input.Key key)
    {
        if (composition is not null) return true;
        switch (key.Name)
        {
            case "Left" or "Right": edited.Move(key.Name == "Left", key.Shift); break;
            case "Up" or "Down" when HasLines: MoveLine(key.Name == "Up" ? -1 : 1, key.Shift); break;
            case "Home" or "End": edited.MoveTo(EndOfLine(key.Name == "Home"), key.Shift); break;
            case "Backspace" or "Delete": return Delete(key.Name == "Backspace");
            case "Return" or "Keypad Enter" when HasLines && (key.Shift || !ReturnSubmits): Write("\n"); return true;
            case "Return" or "Keypad Enter":
                Deselect();
                submits.OnNext(this);
                return true;
            case "Escape": Deselect(); return true;
            case "A" when key.Command: edited.SelectAll(); break;
            case "C" when key.Command: Copy(); return true;
            case "X" when key.Command: return Copy() && Delete(true);
            case "V" when key.Command: Write(Host.Clipboard.Text); return true;
            default: return !key.Command; // the letter follows as a text input
        }
        UpdateLayout();
        return true;
    }

    bool Copy()
    {
        if (edited.Selected is not { Length: > 0 } selected) return false;
        Host.Clipboard.Text = selected;
        return true;
    }

    bool Delete(bool back)
    {
        string before = edited.Text;
        edited.Delete(back);
        if (edited.Text != before) Change();
        return true;
    }

    protected internal override void OnPressed(Finger finger)
    {
        base.OnPressed(finger);
        if (IsSelected && finger == Holder) Point(finger, false);
    }

    /// <summary>In a selected field a drag selects text; otherwise it can scroll the view around the field.</summary>
    protected internal override bool TakesDrag(Finger finger) => IsSelected;
    protected internal override void OnDragged(Finger finger) => Point(finger, true);

    protected override void OnPressEnded(bool inside)
    {
        if (!inside || IsSelected) return;
        Select();
        edited.MoveTo(edited.Text.Length, false);
        UpdateLayout();
    }

    void Point(Finger finger, bool selects)
    {
        if (composition is not null) return;
        var at = page.FromCanvas(finger.At);
        edited.MoveTo(IndexAt(new(at.X, -at.Y)), selects);
        UpdateLayout();
    }

    protected override void OnDisabled()
    {
        Deselect();
        base.OnDisabled();
    }

    string Clean(string text)
    {
        text = text.ReplaceLineEndings("\n");
        return string.Concat((HasLines ? text : text.Replace('\n', ' ')).Where(c => c == '\n' || !char.IsControl(c)));
    }

    bool Fits(string text)
    {
        if (CharacterLimit > 0 && text.Length > CharacterLimit) return false;
        if (Accepts?.Invoke(text) == false) return false;
        if (LineLimit <= 1) return true;
        string shown = label.Text;
        label.Text = text;
        bool fits = label.Layout.Lines.Count <= LineLimit;
        label.Text = shown;
        return fits;
    }

    /// <summary>Returns the beginning of a text that still fits at the caret, without splitting a visible character.</summary>
    string AsMuchAsFits(string text)
    {
        if (Fits(edited.With(text))) return text;
        int length = 0;
        while (length < text.Length)
        {
            int longer = length + StringInfo.GetNextTextElementLength(text, length);
            if (!Fits(edited.With(text[..longer]))) break;
            length = longer;
        }
        return text[..length];
    }

    void Change()
    {
        UpdateLayout();
        changes.OnNext(edited.Text);
    }

    protected override void OnDestroyed()
    {
        changes.OnCompleted();
        selections.OnCompleted();
        edits.OnCompleted();
        submits.OnCompleted();
    }
}
