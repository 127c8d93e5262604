using Art;

namespace Game.Pack;

/// <summary>What content/sound/render.sh makes the game's sound files from.</summary>
static class SoundSources
{
    /// <summary>The middle one of three turns carries the echo of the one before.</summary>
    const int Turns = 3;

    /// <summary>A WAV file for each effect, a MIDI file for each song, and a list of the seconds that one turn of each song takes.</summary>
    public static void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var (name, make) in Sounds.All) File.WriteAllBytes(Path.Combine(folder, name + ".wav"), make().Write());
        using var loops = File.CreateText(Path.Combine(folder, "loops.txt"));
        foreach (var song in Songs.All)
        {
            var midi = new Midi(song, Turns);
            File.WriteAllBytes(Path.Combine(folder, song.Name + ".mid"), midi.Write());
            loops.WriteLine($"{song.Name} {midi.Seconds:0.######}");
        }
    }
}
