using Art;

namespace Game.Pack;

/// <summary>Writes the files from which content/sound/render.sh makes the game's sound files.</summary>
public static class SoundSources
{
    /// <summary>A song is played this many times in a row. The middle one is used, since it contains the echo of the one before.</summary>
    const int Turns = 3;

    /// <summary>Writes a WAV file for each effect, a MIDI file for each song, and a list with the length of each song in seconds.</summary>
    public static void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var (name, make) in Sounds.All) File.WriteAllBytes(Path.Combine(folder, name + ".wav"), make().Write());
        using var loops = File.CreateText(Path.Combine(folder, "loops.txt"));
        foreach (var song in Songs.All)
        {
            var midi = Play(song);
            File.WriteAllBytes(Path.Combine(folder, song.Name + ".mid"), midi.Write());
            loops.WriteLine($"{song.Name} {midi.Seconds:0.######}");
        }
    }

    public static Midi Play(Song song) => new(song, Turns);
}
