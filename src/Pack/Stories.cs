/*
 * Holds the chapters of the stories folder by address and tests them in three stages. The
 * constructor splits each file at its headings and parses the parts, on which all else relies.
 * Check compares the rows with the core tables and texts. FindMissing compares them with the
 * packed assets, so Packer calls it after making these; it returns its faults, while the other
 * stages add theirs to the caller's list.
 */
using Art;
using Game.Asset;
using Game.Master.Core;
using Game.Story;

namespace Game.Pack;

/// <summary>Reads the chapters in the content folder in the same way as the game, and collects their faults.</summary>
public sealed class Stories
{
    const string Heading = "# ";

    /// <param name="Line">The line number of its heading.</param>
    sealed record Written(string File, int Line, string Text, Chapter Chapter);

    readonly Dictionary<string, Written> chapters = [];
    readonly List<string> faults;

    /// <param name="faults">Receives each fault with its file and line.</param>
    public Stories(string folder, List<string> faults)
    {
        this.faults = faults;
        // The first chapter of a name is kept and later ones are faults, so sorting makes the
        // choice independent of the file system.
        foreach (string path in Directory.GetFiles(Path.Combine(folder, "stories"), "*.md").Order(StringComparer.Ordinal))
            Read($"stories/{Path.GetFileName(path)}", File.ReadAllLines(path));
    }

    public IEnumerable<string> Addresses => chapters.Keys;

    /// <summary>Returns a chapter as it is packed: everything after its heading.</summary>
    public string? Find(string address) => chapters.GetValueOrDefault(address)?.Text;

    void Read(string file, string[] lines)
    {
        // Lines before the first heading belong to no chapter and are passed over.
        foreach (var (index, heading) in lines.Index().Where(line => IsHeading(line.Item)))
        {
            string name = heading[Heading.Length..].Trim();
            string text = string.Join('\n', lines.Skip(index + 1).TakeWhile(line => !IsHeading(line)));
            var chapter = ChapterReader.Read(text, (line, what) => Fault(file, line, what), firstLine: index + 2);
            if (!chapters.TryAdd($"Story/{name}.chapter", new(file, index + 1, text, chapter))) Fault(file, index + 1, $"the chapter {name} is a duplicate");
        }

        static bool IsHeading(string line) => line.StartsWith(Heading, StringComparison.Ordinal);
    }

    /// <summary>Checks everything in the chapters that refers to heroes, areas and steps of the tutorial.</summary>
    public void Check(CoreTables tables, IReadOnlySet<string> texts)
    {
        foreach (var written in chapters.Values)
            foreach (var row in written.Chapter.Rows)
                foreach (string what in FaultsOf(row, tables, texts)) Fault(written.File, row.Line, what);
        foreach (var step in tables.TutorialFlag.Records.Values) CheckStep(step, chapters[step.Scenario]);
    }

    /// <summary>
    /// Tests one row by its kind. A speech without a speaker has to come before the general case,
    /// which also checks the speaker's name and face. Places and sounds give nothing here, since
    /// FindMissing deals with them.
    /// </summary>
    static IEnumerable<string> FaultsOf(StoryRow row, CoreTables tables, IReadOnlySet<string> texts)
    {
        return row switch
        {
            SpeechRow { Speaker: "" } told => Names(told.Text),
            SpeechRow said =>
                [.. texts.Contains("Speaker_" + said.Speaker) ? [] : Heroes(said.Speaker), .. Faces(said.Speaker, said.Face), .. Names(said.Text)],
            ChoiceRow choice => choice.Answers.SelectMany(answer => Names(answer.Text)),
            EnterRow enter => [.. Figures(enter.Name), .. Faces(enter.Name, enter.Face)],
            LeaveRow leave => Figures(leave.Name),
            JumpRow { Unless: not ("" or StoryCommands.DeckEditVariable) } jump => [$"there is no variable {jump.Unless}"],
            CommandRow { Text: { } text } => Names(text),
            _ => [],
        };

        // A hero must be both in the roster and in the character table.
        string[] Heroes(string name) =>
            Roster.Heroes.Any(hero => hero.Name == name && tables.CharacterTable.Find(hero.Id) != null) ? [] : [$"nobody is called {name}"];

        string[] Figures(string name) => Guests.Find(name) != null ? [] : Heroes(name);

        string[] Areas(int id) => tables.NormalArea.Find(id) != null ? [] : [$"there is no area {id}"];

        // A name in a text means an area if AreaOf finds an id for it, otherwise a hero.
        IEnumerable<string> Names(StoryText text) => text.Names.SelectMany(name => StoryText.AreaOf(name) is { } id ? Areas(id) : Heroes(name));

        // A guest has its own set of faces; anybody else uses the shared expressions.
        static string[] Faces(string name, string face)
        {
            if (Guests.Find(name) is { } guest) return guest.Faces.Contains(face) ? [] : [$"{name} has no face {face}"];
            return Expression.All.Any(known => known.Name == face) ? [] : [$"there is no face {face}"];
        }
    }

    /// <summary>Checks that a chapter leads to the request of its step. Otherwise the tutorial would repeat it for ever.</summary>
    void CheckStep(TutorialFlagRecord step, Written written)
    {
        string expected = $"step {step.Id} of tutorial_flag asks for {step.Command} with {step.Param}";
        // True holds the commands that match the step in id and parameter, false the others. If
        // the step asks for 3 and a command bound to steps gives 4, that row is at fault. The
        // heading is blamed only if there is neither a match nor such a row.
        var commands = written.Chapter.Rows.OfType<CommandRow>().ToLookup(row => row.Id == step.Command && StoryCommands.GetStepParam(row) == step.Param);
        var misplaced = commands[false].Where(row => StoryCommands.IsBoundToStep(row.Id)).ToList();
        foreach (var row in misplaced) Fault(written.File, row.Line, expected);
        if (!commands[true].Any() && misplaced.Count == 0) Fault(written.File, written.Line, expected);
    }

    /// <summary>Returns the backgrounds, figures and sounds that the packed chapters need but that are not packed.</summary>
    public IEnumerable<string> FindMissing(Func<string, bool> isPacked) =>
        from written in chapters
        where isPacked(written.Key)
        from row in written.Value.Chapter.Rows
        let address = row switch
        {
            // Only guests are looked up as story figures; anybody else who enters gives null and
            // is skipped.
            PlaceRow place => place.Address,
            EnterRow enter when Guests.Find(enter.Name) != null => AssetAddress.StoryFigure(enter.Name),
            SoundRow sound => Packer.SoundPrefix + sound.Name,
            _ => null,
        }
        where address != null && !isPacked(address)
        select $"{written.Value.File}({row.Line}): {address} is not in assets.txt";

    void Fault(string file, int line, string what) => faults.Add($"{file}({line}): {what}");
}
