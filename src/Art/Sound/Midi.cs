using System.Numerics;

namespace Art;

/// <summary>A song as a MIDI file, which a sound font turns into music.</summary>
public sealed class Midi
{
    const int TicksPerBeat = 480;

    /// <summary>Each repetition of a song takes a whole number of the renderer's blocks, so that all repetitions sound exactly the same.</summary>
    const int BlockMicroseconds = 4000;

    const byte NoteOff = 0x80, NoteOn = 0x90, ControlChange = 0xb0, ProgramChange = 0xc0;
    const byte Vibrato = 1, Volume = 7, Pan = 10, Reverb = 91, Chorus = 93;

    /// <summary>The order of events at the same tick.</summary>
    static readonly byte[] Order = [ProgramChange, ControlChange, NoteOff, NoteOn];

    readonly List<(long Tick, byte Kind, byte[] Data)> events = [];
    readonly Song song;
    readonly Score score;
    readonly int beatMicroseconds;

    /// <param name="turns">How often it is played.</param>
    public Midi(Song song, int turns)
    {
        this.song = song;
        score = new(song);
        int grain = BlockMicroseconds / (int)BigInteger.GreatestCommonDivisor(BlockMicroseconds, (long)score.Length);
        beatMicroseconds = (int)(Math.Round(60_000_000 / song.Tempo / grain) * grain);

        score.Band.ForEach(SetUp);
        var parts = score.Band.ConvertAll(instrument => (Instrument: instrument, Notes: new Musician(score, instrument).Play()));
        for (int turn = 0; turn < turns; turn++)
            foreach (var (instrument, notes) in parts)
                foreach (var note in notes) Add(instrument, note, (long)(turn * score.Length * TicksPerBeat));
    }

    /// <summary>The length of one pass through the score.</summary>
    public double Seconds => score.Length * beatMicroseconds / 1e6;

    public byte[] Write()
    {
        List<byte> track = [0, 0xff, 0x51, 3, .. BigEndian(beatMicroseconds, 3)]; // the tempo
        long last = 0;
        foreach (var (tick, _, data) in events.OrderBy(e => e.Tick).ThenBy(e => Array.IndexOf(Order, e.Kind)))
        {
            track.AddRange([.. SevenBitsEach(tick - last), .. data]);
            last = tick;
        }
        track.AddRange([0, 0xff, 0x2f, 0]); // the end
        byte[] oneTrack = [0, 0, 0, 1, .. BigEndian(TicksPerBeat, 2)];
        return [.. "MThd"u8, .. BigEndian(oneTrack.Length, 4), .. oneTrack, .. "MTrk"u8, .. BigEndian(track.Count, 4), .. track];
    }

    void SetUp(Instrument instrument)
    {
        Add(0, ProgramChange, instrument, instrument.Program);
        Add(0, ControlChange, instrument, Volume, instrument.Volume);
        Add(0, ControlChange, instrument, Pan, instrument.Pan);
        Add(0, ControlChange, instrument, Reverb, instrument.Room);
        Add(0, ControlChange, instrument, Chorus, 0);
        Add(0, ControlChange, instrument, Vibrato, 0);
    }

    void Add(Instrument instrument, Note note, long startOfTurn)
    {
        // Musicians never play exactly on time or equally loud. The deviations are computed from the note, so that each repetition has the same ones.
        int shake = (int)((uint)(note.At * 977 + note.Pitch * 131 + instrument.Channel * 37) * 2654435761 >> 16 & 15);
        int late = note.At % song.Beats < Score.Instant ? 0 : shake % 7 - 2;
        long on = startOfTurn + Math.Max(0, Tick(note.At) + late);
        long off = on + Math.Max(20, Tick(note.At + note.Length) - Tick(note.At));
        Add(on, NoteOn, instrument, note.Pitch, Math.Clamp(note.Volume + shake % 8 - 4, 12, 127));
        Add(off, NoteOff, instrument, note.Pitch, 0);

        // A long note of a bowed or blown instrument gets a vibrato.
        if (note.Length < 1.4 || instrument.Program is not (>= 40 and <= 42 or >= 56 and <= 79)) return;
        for (int step = 0; step <= 4; step++) Add(on + (off - on) * (3 + step) / 9, ControlChange, instrument, Vibrato, step * 9);
        Add(off, ControlChange, instrument, Vibrato, 0);
    }

    void Add(long tick, byte kind, Instrument instrument, params int[] values) =>
        events.Add((tick, kind, [(byte)(kind | instrument.Channel), .. values.Select(value => (byte)value)]));

    long Tick(double time)
    {
        double beat = Math.Floor(time), part = time - beat, middle = .5 + song.Swing;
        double swung = part < .5 ? part * 2 * middle : middle + (part - .5) * 2 * (1 - middle);
        return (long)Math.Round((beat + swung) * TicksPerBeat);
    }

    static IEnumerable<byte> BigEndian(int value, int bytes) => Enumerable.Range(1, bytes).Select(place => (byte)(value >> 8 * (bytes - place)));

    /// <summary>Splits a number into groups of seven bits. The highest bit of a byte shows that another one follows.</summary>
    static IEnumerable<byte> SevenBitsEach(long value)
    {
        for (int shift = 21; shift > 0; shift -= 7)
            if (value >> shift != 0) yield return (byte)(0x80 | value >> shift & 0x7f);
        yield return (byte)(value & 0x7f);
    }
}
