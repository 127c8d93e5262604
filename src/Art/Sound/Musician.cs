namespace Art;

/// <summary>Turns the lines of one instrument into notes. Chords and bass move as little as they can from what was played before.</summary>
sealed class Musician(Score score, Instrument instrument)
{
    const int UsualVolume = 84;

    /// <summary>The bass plays its roots within this range, and nothing below the lowest string.</summary>
    const int MinRoot = 31, MaxRoot = 47, UsualBass = 40, MinBass = 28;

    /// <summary>The keys of General MIDI's drums.</summary>
    static readonly Dictionary<char, int> Drums = new()
    {
        ['k'] = 36, ['s'] = 38, ['r'] = 37, ['c'] = 39, ['h'] = 42, ['o'] = 46, ['p'] = 44, ['l'] = 45, ['m'] = 47, ['u'] = 50, ['x'] = 49,
        ['d'] = 51, ['t'] = 54, ['e'] = 70, ['w'] = 76, ['v'] = 77, ['i'] = 81, ['b'] = 60, ['g'] = 64, ['j'] = 63,
    };

    readonly List<Note> notes = [];
    int[] lastChord = [];
    int lastBass = UsualBass;

    /// <summary>A sign of a pattern: its time, the length of its step, and the number of steps for which it is held.</summary>
    readonly record struct Stroke(char Sign, double At, double Step, int Steps, bool BeginsBar);

    public List<Note> Play()
    {
        foreach (var passage in score.Passages)
            try
            {
                Play(passage.Lines.GetValueOrDefault(instrument.Name, "-"), passage);
            }
            catch (Exception e) when (e is FormatException or KeyNotFoundException)
            {
                throw new FormatException($"Section {passage.Section}, {instrument.Name}: {e.Message}", e);
            }
        return notes;
    }

    void Play(string line, Passage passage)
    {
        string[] words = Score.Words(line);
        int volume = UsualVolume;
        if (words[0].StartsWith('!'))
        {
            volume += Tune.Louder(words[0]);
            words = words[1..];
        }
        string pattern = string.Concat(words[1..]);
        switch (words[0])
        {
            case "-":
                break;
            case "pad":
                foreach (var harmony in score.Harmonies.Where(harmony => harmony.At >= passage.Start && harmony.At < passage.End))
                    Hold(harmony, volume);
                break;
            case "arp":
                foreach (var stroke in Strokes(pattern, passage)) Break(stroke, volume);
                break;
            case "comp":
                foreach (var stroke in Strokes(pattern, passage)) Strike(stroke, volume);
                break;
            case "bass":
                foreach (var stroke in Strokes(pattern, passage)) Walk(stroke, volume);
                break;
            case "hit":
                foreach (var stroke in words[1..].SelectMany(layer => Strokes(layer, passage))) Beat(stroke, volume);
                break;
            case "under":
                foreach (var note in Tune.Read(passage.Lines[pattern], score, passage)) Follow(note, volume);
                break;
            default:
                notes.AddRange(Tune.Read(line, score, passage));
                break;
        }
    }

    /// <summary>Returns the strokes of a pattern in a passage. A dot is a rest, and a dash holds the stroke before it.</summary>
    IEnumerable<Stroke> Strokes(string pattern, Passage passage)
    {
        string[] bars = pattern.Split('|');
        for (int number = 0; passage.Start + number * score.BeatsPerBar < passage.End - Score.Instant; number++)
        {
            string bar = bars[number % bars.Length];
            double start = passage.Start + number * score.BeatsPerBar, step = score.BeatsPerBar / bar.Length;
            foreach (var (index, sign) in bar.Index().Where(entry => entry.Item is not ('.' or '-')))
                yield return new(sign, start + index * step, step, 1 + bar.Skip(index + 1).TakeWhile(next => next == '-').Count(), index == 0);
        }
    }

    void Hold(Harmony harmony, int volume)
    {
        foreach (int pitch in Voice(harmony)) notes.Add(new(harmony.At, harmony.Length * .985, pitch, volume));
    }

    /// <summary>Plays one note of the chord. The sign is its number, counted upwards. The note continues to sound, but not into the next chord.</summary>
    void Break(Stroke stroke, int volume)
    {
        var harmony = score.HarmonyAt(stroke.At);
        int[] chord = Voice(harmony);
        var (octave, index) = Math.DivRem(stroke.Sign - '0', chord.Length);
        double length = Math.Min(Math.Max(stroke.Step * stroke.Steps * 1.8, .5), harmony.At + harmony.Length - stroke.At);
        notes.Add(new(stroke.At, length, chord[index] + 12 * octave, volume + (stroke.BeginsBar ? 6 : 0)));
    }

    /// <summary>Plays the whole chord. Its notes begin shortly one after the other, as if a hand moved over the strings.</summary>
    void Strike(Stroke stroke, int volume)
    {
        double length = stroke.Step * stroke.Steps * (stroke.Steps > 1 ? .95 : .7);
        foreach (var (index, pitch) in Voice(score.HarmonyAt(stroke.At)).Index())
            notes.Add(new(stroke.At + index * .012, length, pitch, volume + (stroke.Sign == 'X' ? 12 : 0) - index * 2));
    }

    void Walk(Stroke stroke, int volume)
    {
        var harmony = score.HarmonyAt(stroke.At);
        int root = Root(harmony, near: (lastBass + UsualBass) / 2);
        int[] above = [.. harmony.Notes.Select(note => (note - harmony.Bass + 12) % 12)];
        int third = above.FirstOrDefault(step => step is >= 3 and <= 5);
        bool standsOnRoot = above[0] == 0;
        int fifth = standsOnRoot ? above.FirstOrDefault(step => step is >= 6 and <= 8, 7) : above.Order().FirstOrDefault(step => step > 4);
        int pitch = stroke.Sign switch
        {
            '1' => root,
            '3' => root + third,
            '5' => root + fifth,
            '8' => root + 12,
            '4' => root + fifth - 12 >= MinBass ? root + fifth - 12 : root + fifth,
            'n' => LeadTo(Root(score.HarmonyAfter(stroke.At), near: lastBass), harmony),
            _ => throw new FormatException($"there is no bass note {stroke.Sign}"),
        };
        notes.Add(new(stroke.At, stroke.Step * stroke.Steps * .92, pitch, volume + (stroke.BeginsBar ? 8 : 0)));
        lastBass = stroke.Sign == '8' ? root : pitch;
    }

    void Beat(Stroke stroke, int volume) =>
        notes.Add(new(stroke.At, .2, Drums[char.ToLowerInvariant(stroke.Sign)], volume + (char.IsUpper(stroke.Sign) ? 14 : -12)));

    /// <summary>Adds a second voice below a tune: the nearest note of the chord from a third to a sixth lower, played a little softer.</summary>
    void Follow(Note tune, int volume)
    {
        var harmony = score.HarmonyAt(tune.At);
        int pitch = tune.Pitch - 3;
        while (!Holds(harmony, pitch) && pitch > tune.Pitch - 9) pitch--;
        notes.Add(tune with { Pitch = pitch, Volume = tune.Volume + volume - UsualVolume - 12 });
    }

    static bool Holds(Harmony harmony, int pitch) => harmony.Notes.Any(note => (note - pitch) % 12 == 0);

    static int Root(Harmony harmony, int near) =>
        Enumerable.Range(MinRoot, MaxRoot - MinRoot + 1).Where(pitch => pitch % 12 == harmony.Bass).MinBy(pitch => Math.Abs(pitch - near));

    /// <summary>Returns a note that leads to the next root: one step of the scale beside it, on the side of the last bass note.</summary>
    int LeadTo(int root, Harmony harmony)
    {
        int side = lastBass > root ? 1 : -1;
        return score.IsInScale(root + side) || Holds(harmony, root + side) ? root + side : root + 2 * side;
    }

    /// <summary>Returns the chord's notes close together, near the instrument's centre and as close as possible to the chord before.</summary>
    int[] Voice(Harmony harmony)
    {
        int[] steps = [.. harmony.Notes.Select(note => note % 12).Distinct().Order()];
        int lowestC = instrument.Centre / 12 * 12 - 24;
        var inversions = Enumerable.Range(0, 4 * steps.Length).Select(first => Enumerable.Range(first, steps.Length).Select(Pitch).ToArray());
        return lastChord = inversions.MinBy(chord => Math.Abs(chord.Average() - instrument.Centre) * 1.2 + Way(chord))!;

        int Pitch(int number) => lowestC + 12 * (number / steps.Length) + steps[number % steps.Length];

        double Way(int[] chord) => lastChord is [] ? 0 : MeanWay(chord, lastChord) + MeanWay(lastChord, chord);

        static double MeanWay(int[] from, int[] to) => from.Average(pitch => to.Min(other => Math.Abs(pitch - other)));
    }
}
