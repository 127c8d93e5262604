/*
 * Parses a chapter line by line into rows and labels. ReadLine chooses by the first word,
 * ReadDirection turns the lines with a star into rows, and Add numbers and stores them. Lines
 * share state: a row with text leaves openText set, and the lines with a dash that follow fill it.
 * Labels, jumps and texts are collected on the way and compared only at the end, when the whole
 * chapter is known. A fault is reported through onFault and does not stop the reading.
 */
using Game.Master.Core;

namespace Game.Story;

/// <summary>Reads a chapter, for the game and for the packer alike. A line that it cannot read is reported and left out.</summary>
public sealed class ChapterReader
{
    const string Narrator = "—";

    readonly List<StoryRow> rows = [];
    readonly Dictionary<string, int> labels = [];
    readonly List<(int Line, string Label)> jumps = [];
    readonly List<(int Line, StoryText Text)> texts = [];
    readonly Action<int, string> onFault;
    /// <summary>The text to which the next lines with a dash belong.</summary>
    StoryText? openText;
    /// <summary>
    /// Must be set before ReadLine, because Add, Aim and OpenText all store it for later reports.
    /// </summary>
    int line;

    ChapterReader(Action<int, string> onFault) => this.onFault = onFault;

    /// <param name="text">What follows the chapter's heading.</param>
    /// <param name="onFault">Receives the number of a line, and what is wrong with it.</param>
    public static Chapter Read(string text, Action<int, string> onFault, int firstLine = 1) => new ChapterReader(onFault).ReadAll(text, firstLine);

    Chapter ReadAll(string text, int firstLine)
    {
        foreach (var (index, written) in text.Split('\n').Index())
        {
            line = firstLine + index;
            // Trim also removes the carriage return that remains when a file with Windows line
            // ends is split.
            ReadLine(written.Trim());
        }
        // Has to wait until all lines are read, because a jump may aim at a label further down.
        // The row of a faulty jump stays in the chapter.
        foreach (var jump in jumps.Where(jump => !labels.ContainsKey(jump.Label))) onFault(jump.Line, $"there is no label {jump.Label}");
        foreach (var said in texts.Where(said => said.Text.Versions.Count != StoryText.Languages.Length))
            onFault(said.Line, $"{said.Text.Versions.Count} languages follow, not {StoryText.Languages.Length}");
        return new(rows, labels);
    }

    void ReadLine(string written)
    {
        // Returns before openText is reset, so empty lines may stand between a speaker and the
        // translations.
        if (written == "") return;
        if (written.StartsWith("- ", StringComparison.Ordinal))
        {
            // The order of these lines decides the language: the first is read as
            // StoryText.Languages[0], the second as the next one.
            if (openText == null) onFault(line, "nobody says this");
            openText?.Versions.Add(written[2..]);
            return;
        }
        // Any other line ends the text, even one that turns out to be unreadable; a dash after it
        // is then reported.
        openText = null;
        // Splitting at spaces means that labels, speakers and faces are single words. The
        // narrator's pattern has no face and takes one word; every other speaker needs a face as a
        // second word.
        switch (written.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            case ["##", var label]: AddLabel(label); break;
            case ["?", var label]: AddAnswer(label); break;
            case ["*", .. var words]: Add(ReadDirection(words)); break;
            case [['*', '*', .. Narrator, '*', '*']]: Add(new SpeechRow("", "", OpenText())); break;
            case [['*', '*', .. var speaker, '*', '*'], var face]: Add(new SpeechRow(speaker, face, OpenText())); break;
            default: Add(null); break;
        }
    }

    /// <summary>
    /// Returns null for an unknown direction, which Add reports. The menu's show or hide becomes
    /// "True" or "False", the form that the check of a Flag argument accepts.
    /// </summary>
    StoryRow? ReadDirection(string[] words) => words switch
    {
        ["place", var name] => new PlaceRow(name),
        ["music", var name] => new SoundRow(StorySound.Music, name),
        ["sound", var name] => new SoundRow(StorySound.Effect, name),
        ["voice", var name] => new SoundRow(StorySound.Voice, name),
        ["sign"] => ReadCommand(StoryCommands.MainPlaceName, []),
        ["sign-below"] => ReadCommand(StoryCommands.SubPlaceName, []),
        ["enter", var name, "left", var face] => new EnterRow(name, StorySide.Left, face),
        ["enter", var name, "middle", var face] => new EnterRow(name, StorySide.Middle, face),
        ["enter", var name, "right", var face] => new EnterRow(name, StorySide.Right, face),
        ["leave", var name] => new LeaveRow(name),
        ["jump", var label] => new JumpRow(Aim(label), ""),
        ["jump", var label, "unless", var variable] => new JumpRow(Aim(label), variable),
        ["menu", var what and ("show" or "hide"), .. var bar] => ReadCommand(TutorialCommands.Menu, [$"{what == "show"}", .. bar]),
        ["command", var id, .. var arguments] => ReadCommand(id, arguments),
        _ => null,
    };

    /// <summary>
    /// Opens the text before Add checks the arguments, so the translations below a rejected sign
    /// are not reported as well.
    /// </summary>
    CommandRow ReadCommand(string id, string[] arguments) =>
        new(id, arguments, id is StoryCommands.MainPlaceName or StoryCommands.SubPlaceName ? OpenText() : null);

    void Add(StoryRow? row)
    {
        if (row == null) onFault(line, "this is no line of a story");
        else if (row is CommandRow command && StoryCommands.Fault(command.Id, command.Arguments) is { } fault) onFault(line, fault);
        else rows.Add(row with { Line = line });
    }

    void AddLabel(string label)
    {
        // A label stores the index that the next row will get. After the last row this equals
        // rows.Count, so it can point just past the end. Of two equal labels the first one counts.
        if (!labels.TryAdd(label, rows.Count)) onFault(line, $"the label {label} is a duplicate");
    }

    /// <summary>Consecutive answers form one choice, unless a label separates them.</summary>
    void AddAnswer(string label)
    {
        // A label with the value rows.Count was set after the last row. Adding answers to the old
        // choice would leave that label pointing behind them, so a new choice begins. Add always
        // accepts a ChoiceRow, which makes the cast below valid.
        if (rows is not [.., ChoiceRow] || labels.ContainsValue(rows.Count)) Add(new ChoiceRow([]));
        ((ChoiceRow)rows[^1]).Answers.Add(new(Aim(label), OpenText()));
    }

    string Aim(string label)
    {
        jumps.Add((line, label));
        return label;
    }

    StoryText OpenText()
    {
        openText = new();
        texts.Add((line, openText));
        return openText;
    }
}
