/*
 * Tests how an input field takes typed, composed and pasted text, and how keys and fingers move
 * its caret and selection. The constructor makes one field of 400 by 80 units at 100, 100 and lets
 * its events write into heard, so a test can check the text as well as what was reported and in
 * which order. The tests act through the headless game's Type, Press, Compose, Tap and Drag, and
 * some call Select to start editing without a tap.
 */
using SkiaSharp;

namespace Tavix.Engine.Tests;

public sealed class WritingTests : IDisposable
{
    readonly FontStack fonts = Played.Fonts();
    readonly HeadlessGame game;
    readonly InputField field;
    readonly List<string> heard = [];

    public WritingTests()
    {
        game = new(fonts, _ => { });
        field = game.Host.Root.Add("Field").FromTop(100, 100, 400, 80).Add<InputField>();
        // Changes adds the new text itself, while the other three events add a fixed word.
        field.Changes.Listen(field, heard.Add);
        field.Selections.Listen(field, _ => heard.Add("selected"));
        field.EndEdits.Listen(field, _ => heard.Add("end"));
        field.Submits.Listen(field, _ => heard.Add("sent"));
    }

    [Fact]
    public void A_japanese_text_is_composed_at_the_caret_and_counts_when_it_is_finished()
    {
        field.CharacterLimit = 6;
        // The field is not selected yet, so this must leave no trace in it or in heard.
        game.Type("nobody writes yet");
        game.Tap("Field");
        game.Type("勇者");
        game.Press("Left");
        game.Compose("に");
        // Seven characters are more than the limit of six, which must not matter while they are
        // only being composed.
        game.Compose("にほんごのもじ");
        game.Press("Left"); // handled by the input method
        game.Press("Return");
        Assert.Equal("勇者", field.Text);
        game.Picture("composing");
        game.Compose("");
        // Two of the six places are taken, so only the first four characters go in, at the caret
        // between the two that were there.
        game.Type("日本語の文字");
        Assert.Equal("勇日本語の者", field.Text);

        game.Host.Touches.Enabled = false;
        game.Type("not now");
        game.Press("Backspace");
        game.Host.Touches.Enabled = true;
        // This composition is never finished. The tap outside ends the edit and drops it, so heard
        // gets "end" and no further text.
        game.Compose("また");
        game.Tap(Played.Point(900, 900));
        game.Type("elsewhere");
        Assert.Equal(["selected", "勇者", "勇日本語の者", "end"], heard);
    }

    [Fact]
    public void Keys_edit_select_and_copy()
    {
        field.Text = "A 👨‍👩‍👧 B";
        field.Select();
        game.Press("End");
        // The caret now stands before the "B". The first Backspace takes the space, the second the
        // whole family of three joined emoji.
        game.Press("Left");
        game.Press("Backspace");
        game.Press("Backspace"); // deletes what the player sees as one character, although it consists of several
        Assert.Equal("A B", field.Text);
        game.Press("Home");
        game.Press("Right", shift: true);
        game.Press("C", command: true);
        game.Press("End");
        game.Press("V", command: true);
        Assert.Equal("A BA", field.Text);
        game.Press("A", command: true);
        game.Press("X", command: true);
        game.Host.Clipboard.Text = "two\r\nlines\a";
        game.Press("V", command: true);
        // In a field of one line the pasted line break becomes a single space, and the control
        // character is dropped.
        Assert.Equal("two lines", field.Text);
        // The field used the key for pasting, so the rest of the game must not see it as pressed.
        Assert.False(game.Host.Touches.WasPressed("V"));
        field.CharacterLimit = 12;
        // Nine of twelve places are taken. The two exclamation marks fit, but the thumb takes two
        // UTF-16 units and only one is left. It must not be split, and the paste ends there
        // instead of going on with the next letter.
        game.Host.Clipboard.Text = "!!👍" + new string('x', 1_000_000);
        game.Press("V", command: true);
        Assert.Equal("two lines!!", field.Text);
        heard.Clear();
        game.Press("Return");
        Assert.Equal(["end", "sent"], heard);
        // Return ended the edit, so Escape is no longer kept by the field and reaches the game.
        game.Press("Escape");
        Assert.True(game.Host.Touches.WasPressed("Escape"));
    }

    [Fact]
    public void A_finger_puts_the_caret_and_selects_in_a_text_that_is_longer_than_the_field()
    {
        field.Text = "Once upon a time there was a garden with five heroes";
        game.Tap("Field");
        game.Type("!");
        // After typing at the end the field shows the end of its text, so a tap near its left edge
        // lands in the middle of the text and not at its beginning.
        game.Tap(Played.Point(110, 140));
        game.Type("|");
        Assert.Matches("^Once .+[|].+heroes!$", field.Text);
        // Home scrolls back to the beginning, so the drag selects from there and Delete removes
        // the start of the text.
        game.Press("Home");
        game.Drag(Played.Point(110, 140), Played.Point(400, 140));
        game.Picture("selected");
        game.Press("Delete");
        Assert.Matches("^.{10,40}heroes!$", field.Text);
    }

    [Fact]
    public void Neither_a_finger_nor_a_key_puts_the_caret_into_an_emoji()
    {
        // Allows the bar only between whole emoji. A bar inside a thumb's two units or the
        // family's eight would not match.
        const string whole = "^(👍|👨‍👩‍👧)*[|](👍|👨‍👩‍👧)*$";
        field.Select();
        // Steps of 12 units are narrower than an emoji, so taps land on both halves of each as
        // well as near its edges.
        for (int x = 112; x < 400; x += 12)
        {
            field.Text = "👍👍👨‍👩‍👧";
            game.Tap(Played.Point(x, 140));
            game.Type("|");
            Assert.Matches(whole, field.Text);
        }
        field.Node.Size = new(400, 200);
        field.LineLimit = 3;
        field.Text = string.Concat(Enumerable.Repeat("👍", 30));
        game.Press("Up");
        game.Press("Up");
        game.Press("End");
        game.Type("|");
        Assert.Matches(whole, field.Text);
        // Thirty thumbs are 60 units long, so an index up to 50 shows that End stopped at the
        // shown line and not at the end of the text.
        Assert.InRange(field.Text.IndexOf('|'), 10, 50); // at the end of the first line
    }

    [Fact]
    public void A_field_refuses_text_beyond_its_last_line_and_keys_move_by_the_shown_lines()
    {
        field.Node.Size = new(400, 200);
        field.LineLimit = 3;
        field.Style = new TextStyle(32, SKColors.White);
        field.Select();
        game.Type("The first line is broken here");
        game.Press("Return");
        game.Type("third");
        game.Press("Return");
        game.Type(" and as much as fits");
        string[] lines = field.Text.Split('\n');
        // The first sentence is wrapped onto two shown lines and "third" takes the last one, so
        // the second Return is refused and only one line break is in the text.
        Assert.Equal(2, lines.Length);
        game.Press("Up");
        game.Press("Home");
        game.Type("^");
        game.Press("Up");
        game.Press("End");
        game.Type("$");
        game.Picture("lines");
        // Home and End go by shown lines: "^" stands before "here", where the second line begins,
        // and "$" before the space at which the first was broken.
        Assert.Equal("The first line is broken$ ^here", field.Text.Split('\n')[0]);
    }

    public void Dispose()
    {
        game.Dispose();
        fonts.Dispose();
    }
}
