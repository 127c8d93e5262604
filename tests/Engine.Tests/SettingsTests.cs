/*
 * Checks that settings outlive the game and that a bad, locked or unwritable file loses as little
 * as possible. Each call of Game makes a new host on the same temporary folder, so two hosts in a
 * row stand for quitting and starting again. The tests prepare or inspect settings.json and its
 * neighbours ".new" and ".damaged" directly on disk. What the host reports is gathered in log.
 */
using System.Numerics;

namespace Tavix.Engine.Tests;

public sealed class SettingsTests : IDisposable
{
    public sealed record Pet(string Name, HashSet<int> Toys);
    /// <summary>
    /// Has other members than Pet, to show what happens when an entry is read as a different type.
    /// </summary>
    public sealed record Place(int Street, Dictionary<DayOfWeek, int> Open);

    readonly string folder = Directory.CreateTempSubdirectory("settings").FullName;
    readonly List<string> log = [];
    /// <summary>
    /// Hides the class of the same name, which is why the tests write System.IO.File in full.
    /// </summary>
    string File => Path.Combine(folder, "settings.json");

    public void Dispose() => Directory.Delete(folder, true);

    GameHost Game() => new(new FontStack(), new(line => log.Add(line.Text)), default, folder);

    [Fact]
    public void What_was_set_is_there_after_the_game_has_quit()
    {
        using (var game = Game())
        {
            var settings = game.Settings;
            settings.Set("volume", .2f);
            settings.Set("time", long.MaxValue);
            settings.Set("place", new Vector3(1, 2, 3));
            settings.Set("pet", new Pet("Tom", [7]));
            Assert.Equal(.2f, settings.Get("volume", .5f));
            // Save is not called in this test, so quitting has to write the file.
            game.Quit();
        }
        using var later = Game();
        var read = later.Settings;
        // The largest long has no exact double, so this also catches numbers that take a detour
        // through floating point.
        Assert.Equal((.2f, long.MaxValue, new Vector3(1, 2, 3)), (read.Get<float>("volume"), read.Get<long>("time"), read.Get<Vector3>("place")));
        Assert.Equal([7], read.Get<Pet>("pet")!.Toys);
        Assert.Null(read.Get<Place>("pet"));
        Assert.Equal((false, .5f), (read.Has("none"), read.Get("none", .5f)));
        // Type names are not stored, so renaming a record does not make its old entries
        // unreadable.
        Assert.DoesNotContain(nameof(Pet), System.IO.File.ReadAllText(File));
    }

    [Fact]
    public void What_cannot_be_read_counts_as_absent_and_is_logged()
    {
        System.IO.File.WriteAllText(File, """{ "count": "many", "right": 1 }""");
        // An entry of the wrong type gives the default, 3, and leaves its neighbour readable.
        using (var game = Game()) Assert.Equal((3, 1), (game.Settings.Get("count", 3), game.Settings.Get<int>("right")));
        Assert.Contains("count", Assert.Single(log));

        // Here the JSON itself is cut off, so no entry can be saved; the file is set aside
        // unchanged under another name.
        System.IO.File.WriteAllText(File, "{ \"cut");
        using var later = Game();
        Assert.False(later.Settings.Has("right"));
        Assert.Contains("were reset", log[^1]);
        Assert.Equal("{ \"cut", System.IO.File.ReadAllText(File + ".damaged"));
    }

    [Fact]
    public async Task Only_this_user_may_read_the_file_even_if_an_earlier_version_or_a_crash_has_left_a_public_one()
    {
        // Windows has no Unix file modes, so there is nothing to check.
        if (OperatingSystem.IsWindows()) return;
        // Covers the file itself and the ".new" one that a save writes first. Either could pass
        // its wider rights on to the result.
        foreach (string left in new[] { File, File + ".new" })
        {
            System.IO.File.WriteAllText(left, "{}");
            System.IO.File.SetUnixFileMode(left, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.GroupRead | UnixFileMode.OtherRead);
        }
        using var game = Game();
        game.Settings.Set("step", 1);
        await game.Settings.Save();
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, System.IO.File.GetUnixFileMode(File));
    }

    [Fact]
    public async Task A_file_that_another_program_has_locked_at_the_start_is_kept()
    {
        System.IO.File.WriteAllText(File, """{ "step": 1 }""");
        // Refuses any sharing, so the host cannot read the file while it starts.
        var locked = new FileStream(File, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        using var game = Game();
        Assert.False(game.Settings.Has("step"));
        locked.Dispose();
        game.Settings.Set("step", 2);
        await game.Settings.Save();
        // Takes the last character inside the braces, so { "step": 1 } gives "1". The unread file
        // must have been set aside before the new one was written.
        Assert.Equal(["1", "2"], new[] { File + ".damaged", File }.Select(file => System.IO.File.ReadAllText(file).Trim(' ', '{', '}')[^1..]));
    }

    [Fact]
    public async Task A_save_waits_for_another_program_that_reads_the_file()
    {
        using var game = Game();
        game.Settings.Set("step", 1);
        await game.Settings.Save();
        game.Settings.Set("step", 2);
        Task saving;
        // Does not share deletion, so on Windows the file cannot be replaced while this is open.
        // Elsewhere the save may finish at once.
        using (new FileStream(File, FileMode.Open, FileAccess.Read, FileShare.ReadWrite))
        {
            saving = game.Settings.Save();
            // Gives the save time to run into the open file; whether it has finished by then does
            // not matter.
            SpinWait.SpinUntil(() => saving.IsCompleted, TimeSpan.FromMilliseconds(50));
        }
        await saving;
        Assert.Empty(log);
        Assert.Contains("2", System.IO.File.ReadAllText(File));
    }

    [Fact]
    public async Task A_save_that_fails_leaves_the_old_file_and_is_made_up_for()
    {
        using var game = Game();
        game.Settings.Set("step", 1);
        await game.Settings.Save();
        // A directory in the place of the ".new" file makes it impossible to create that file.
        Directory.CreateDirectory(File + ".new"); // nothing can be written now
        game.Settings.Set("step", 2);
        // The failure is logged and not thrown, so a caller that awaits the save goes on.
        await game.Settings.Save();
        Assert.Contains("not saved", Assert.Single(log));
        Assert.Contains("1", System.IO.File.ReadAllText(File));

        Directory.Delete(File + ".new");
        // The value 2 is still waiting in memory, and quitting writes it now that the way is free.
        game.Quit();
        using var later = Game();
        Assert.Equal(2, later.Settings.Get<int>("step"));
    }
}
