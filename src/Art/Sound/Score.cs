using System.Globalization;
using System.Text.RegularExpressions;

namespace Art;

/// <param name="Centre">The pitch around which its chords are played.</param>
sealed record Instrument(string Name, int Channel, int Program, int Volume, int Pan, int Room, int Centre);

/// <summary>A note. Times are in beats; pitches and volumes are MIDI numbers.</summary>
readonly record struct Note(double At, double Length, int Pitch, int Volume);

/// <summary>A chord and when it sounds. Its bass and its notes are semitones above a C.</summary>
sealed record Harmony(double At, double Length, int Bass, int[] Notes);

/// <summary>A section at its place in the song, with a line for each instrument that plays in it.</summary>
sealed record Passage(string Section, double Start, double End, IReadOnlyDictionary<string, string> Lines);

/// <summary>The parsed text of a <see cref="Song"/>: its instruments, and its chords and passages from beginning to end.</summary>
sealed partial class Score
{
    /// <summary>Times closer than this are the same.</summary>
    public const double Instant = .001;

    const int DrumChannel = 9;

    static readonly Dictionary<char, int> Steps = new() { ['C'] = 0, ['D'] = 2, ['E'] = 4, ['F'] = 5, ['G'] = 7, ['A'] = 9, ['B'] = 11 };
    static readonly Dictionary<string, string> Signatures = new() { ["C"] = "", ["G"] = "F#", ["F"] = "Bb" };

    static readonly Dictionary<string, int[]> Chords = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["M7"] = [0, 4, 7, 11], ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9], ["9"] = [0, 4, 10, 14], ["m9"] = [0, 3, 10, 14], ["add9"] = [0, 4, 7, 14], ["M9"] = [0, 4, 11, 14],
        ["sus4"] = [0, 5, 7], ["sus2"] = [0, 2, 7], ["7sus"] = [0, 5, 7, 10], ["dim"] = [0, 3, 6], ["dim7"] = [0, 3, 6, 9],
        ["m7b5"] = [0, 3, 6, 10], ["+"] = [0, 4, 8], ["5"] = [0, 7],
    };

    readonly Dictionary<string, Section> sections = [];
    string signature = "";

    sealed record Section(string[] Bars, Dictionary<string, string> Lines);

    public Score(Song song)
    {
        BeatsPerBar = song.Beats;
        Read(song.Text);
        foreach (string name in Words(song.Form))
        {
            double start = Length;
            foreach (string bar in sections[name].Bars) AddBar(bar.Split(','));
            Passages.Add(new(name, start, Length, sections[name].Lines));
        }
    }

    public List<Instrument> Band { get; } = [];
    public List<Harmony> Harmonies { get; } = [];
    public List<Passage> Passages { get; } = [];
    public double BeatsPerBar { get; }

    /// <summary>In beats.</summary>
    public double Length { get; private set; }

    public Harmony HarmonyAt(double time) => Harmonies.Last(harmony => harmony.At <= time + Instant);

    /// <summary>Returns the next chord. After the last one this is the first.</summary>
    public Harmony HarmonyAfter(double time) => Harmonies.Find(harmony => harmony.At > time + Instant) ?? Harmonies[0];

    /// <summary>Returns the semitones from C up to a note without a sign, given as a capital letter.</summary>
    public static int Natural(char letter) => Steps[letter];

    /// <summary>Returns the same for a note with the sign that it has in the song's key.</summary>
    public int InKey(char letter) => signature.StartsWith(letter) ? Semitones(signature) : Natural(letter);

    public bool IsInScale(int pitch) => Steps.Keys.Any(letter => (InKey(letter) - pitch) % 12 == 0);

    public static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    void Read(string text)
    {
        var lines = new Dictionary<string, string>();
        string playing = "";
        foreach (string line in text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            switch (Words(line))
            {
                case ["key", var key]:
                    signature = Signatures[key];
                    break;
                case ["*", var name, "kit", .. var numbers]:
                    Band.Add(new(name, DrumChannel, Number(numbers, 0), Number(numbers, 1), Pan: 64, Number(numbers, 2, usual: 30), Centre: 0));
                    break;
                case ["*", var name, .. var numbers]:
                    Band.Add(new(name, FreeChannel(), Program: Number(numbers, 0), Volume: Number(numbers, 1), Pan: Number(numbers, 2),
                        Room: Number(numbers, 3), Centre: Number(numbers, 4)));
                    break;
                case ["#", var name, "=", var model, .. var bars]:
                    lines = new(sections[model].Lines);
                    AddSection(name, bars is [] ? sections[model].Bars : bars, lines);
                    break;
                case ["#", var name, .. var bars]:
                    lines = [];
                    AddSection(name, bars, lines);
                    break;
                case [var name, .. var played] when Band.Any(instrument => instrument.Name == name):
                    playing = name;
                    lines[playing] = string.Join(' ', played);
                    break;
                default: // continues the line above
                    lines[playing] += " " + line;
                    break;
            }
    }

    static int Number(string[] numbers, int index, int usual = 64) =>
        index < numbers.Length ? int.Parse(numbers[index], CultureInfo.InvariantCulture) : usual;

    int FreeChannel() => Enumerable.Range(0, 16).First(channel => channel != DrumChannel && Band.All(other => other.Channel != channel));

    void AddSection(string name, string[] bars, Dictionary<string, string> lines) => sections[name] = new([.. bars.Where(bar => bar != "|")], lines);

    void AddBar(string[] chords)
    {
        foreach (var (index, chord) in chords.Index())
        {
            var parts = ChordName.Match(chord).Groups;
            if (!parts[0].Success || !Chords.TryGetValue(parts["kind"].Value, out int[]? steps))
                throw new FormatException($"There is no chord {chord}.");
            int root = Semitones(parts["root"].Value);
            int bass = parts["bass"].Success ? Semitones(parts["bass"].Value) : root;
            double at = Length + index * BeatsPerBar / chords.Length;
            Harmonies.Add(new(at, BeatsPerBar / chords.Length, bass, [.. steps.Select(step => root + step)]));
        }
        Length += BeatsPerBar;
    }

    /// <summary>Returns the semitones from C up to a note such as "F", "F#" or "Bb".</summary>
    static int Semitones(string note) => (Natural(note[0]) + (note.EndsWith('#') ? 1 : note.EndsWith('b') ? -1 : 0) + 12) % 12;

    [GeneratedRegex("^(?<root>[A-G][#b]?)(?<kind>[^/]*)(?:/(?<bass>[A-G][#b]?))?$")] private static partial Regex ChordName { get; }
}
