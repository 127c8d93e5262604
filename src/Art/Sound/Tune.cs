/*
 * Turns the text of one tune into notes with absolute times in beats, in a single pass from left
 * to right. Read keeps the position, the volume, an open triplet and an open tie in local
 * variables, which its local functions Expect and Add share, so nothing survives from one call to
 * the next. Each word is a bar line, a volume mark, a triplet sign or a note; notes are matched by
 * NoteName and then passed to LengthOf, PitchOf and Stress. The score supplies the key and the bar
 * length, the passage the start and the end that the tune must meet.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Art;

/// <summary>Reads a tune in abc notation, whose unit is an eighth. One that does not fill its bars exactly is refused.</summary>
static partial class Tune
{
    /// <summary>
    /// Marks are added to this value and not to the current volume, so they don't accumulate.
    /// Stress adds up to 14 more, so the loudest note is 88 + 22 + 14 = 124, just below MIDI's
    /// limit of 127.
    /// </summary>
    const int UsualVolume = 88;

    /// <summary>
    /// Offsets from UsualVolume; a mark that is not listed makes Louder throw KeyNotFoundException.
    /// </summary>
    static readonly Dictionary<string, int> Dynamics = new() { ["pp"] = -34, ["p"] = -24, ["mp"] = -12, ["mf"] = 0, ["f"] = 12, ["ff"] = 22 };

    /// <summary>Returns the change of volume for a mark such as "!mp!".</summary>
    public static int Louder(string mark) => Dynamics[mark.Trim('!')];

    public static List<Note> Read(string tune, Score score, Passage passage)
    {
        var notes = new List<Note>();
        // The position counts from the start of the song, not of the passage. The tied length is
        // what earlier words have added to a note that is not yet written.
        double at = passage.Start, tied = 0;
        int volume = UsualVolume, bars = 0, leftOfTriplet = 0;
        foreach (string word in Score.Words(tune))
        {
            // Bar lines are checked against the total since the passage began: in 4/4 the second
            // must stand at 8 beats. A line before the first note is therefore refused, and one
            // after the last is optional.
            if (word == "|") Expect(++bars * score.BeatsPerBar, $"bar {bars}");
            else if (word[0] == '!') volume = UsualVolume + Louder(word);
            else if (word == "(3") leftOfTriplet = 3;
            else Add(word);
        }
        // Catches a missing or surplus bar, even in a tune without bar lines.
        Expect(passage.End - passage.Start, "the tune");
        return notes;

        void Expect(double beats, string what)
        {
            // The tolerance absorbs rounding, since triplet lengths are thirds that don't add up
            // exactly.
            if (Math.Abs(at - passage.Start - beats) > Score.Instant)
                throw new FormatException($"{what} ends after {at - passage.Start} beats, not {beats}");
        }

        void Add(string word)
        {
            var parts = NoteName.Match(word).Groups;
            if (!parts[0].Success) throw new FormatException($"there is no note {word}");
            // The next three words, rests included, shrink to two thirds: three eighths of .5
            // beats become 1/3 each and fill one beat. The counter may run below zero, as the next
            // "(3" sets it again.
            double length = LengthOf(parts) * (leftOfTriplet-- > 0 ? 2 / 3.0 : 1);
            // A tied word only stores its length. In "c2- c" the first adds 1 beat, and the second
            // writes a single note that begins 1 beat earlier and spans 1.5.
            if (parts["tie"].Success) tied += length;
            else if (parts["letter"].Value != "z")
            {
                // The note sounds for less than its written length, which leaves a gap before the
                // next; a dot cuts it to under half. The position still advances by the full
                // length.
                double begin = at - tied, held = parts["short"].Success ? .45 : .95;
                notes.Add(new(begin, (tied + length) * held, PitchOf(parts, score), volume + Stress(begin - passage.Start, score.BeatsPerBar)));
                tied = 0;
            }
            at += length;
        }
    }

    static double LengthOf(GroupCollection parts)
    {
        double eighths = Number(parts["times"].Value, usual: 1);
        // Halving turns eighths into beats: "c" is .5, "c3/2" is .75, and "c/" without a number
        // divides by 2 and gives .25.
        return eighths / (parts["divisor"].Success ? Number(parts["divisor"].Value, usual: 2) : 1) / 2;

        static int Number(string digits, int usual) => digits == "" ? usual : int.Parse(digits, CultureInfo.InvariantCulture);
    }

    static int PitchOf(GroupCollection parts, Score score)
    {
        char written = parts["letter"].Value[0], letter = char.ToUpperInvariant(written);
        // "C" is 60 and "c" is 72; each comma lowers the note by 12 and each apostrophe raises it
        // by 12.
        int octave = (char.IsLower(written) ? 6 : 5) + parts["octave"].Value.Sum(mark => mark == ',' ? -1 : 1);
        // A written sign overrides the key for this one note and is not carried to later ones. In
        // G, "F" is 66 and "=F" is 65.
        return 12 * octave + parts["sign"].Value switch
        {
            "^" => Score.Natural(letter) + 1,
            "_" => Score.Natural(letter) - 1,
            "=" => Score.Natural(letter),
            _ => score.InKey(letter),
        };
    }

    /// <summary>Notes on a beat are louder, most of all on a bar's first, and a phrase of four bars swells towards its middle.</summary>
    static int Stress(double time, double beatsPerBar)
    {
        // Both are counted from the passage's start. With 4 beats a bar, time 8 gives 7 for the
        // bar's first beat plus 7 at the phrase's middle, 14 in all; time 1 gives 3 + 1.
        double beat = time % beatsPerBar, phrase = time % (4 * beatsPerBar) / (4 * beatsPerBar);
        int onBeat = beat < Score.Instant ? 7 : beat % 1 < Score.Instant ? 3 : 0;
        return onBeat + (int)(7 * Math.Sin(Math.PI * phrase));
    }

    /// <summary>
    /// The anchors make the whole word match, with its parts in this order, so a stray character is
    /// refused and not skipped. The letter z is a rest.
    /// </summary>
    [GeneratedRegex(@"^(?<short>\.)?(?<sign>[\^_=]?)(?<letter>[A-Ga-gz])(?<octave>[',]*)(?<times>\d*)(?:/(?<divisor>\d*))?(?<tie>-)?$")]
    private static partial Regex NoteName { get; }
}
