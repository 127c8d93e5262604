/*
 * Checks that a game started from a folder with one damaged file still reaches the title with the
 * right player. The constructor plays twice in one folder under two names and copies it while the
 * second game is open. For each chosen file the test copies that folder afresh, harms the file and
 * starts a game on it. The name found then tells whether the latest save or an older copy was
 * read.
 */
using Game.Boot;
using Game.Sdk;

namespace Client.Tests;

/// <summary>A played data folder, as a killed game leaves it, in which one file at a time is damaged.</summary>
public sealed class DamageTests : IDisposable
{
    const string Copied = "Mio", Latest = "Rosie", Settings = "settings.json";

    readonly string root = Directory.CreateTempSubdirectory().FullName;
    readonly string played;
    readonly int player;

    public DamageTests()
    {
        string folder = Path.Combine(root, "playing");
        played = Path.Combine(root, "played");
        player = Play(Copied, () => { });
        Play(Latest, () => Copy(folder, played));

        int Play(string name, System.Action meanwhile)
        {
            using var game = PlayedGame.AtTitle(folder);
            game.WaitForTitle();
            game.Send(new ChangeNameCmd { Name = name });
            // Runs after the name was sent and before the game is disposed, so a copy made here
            // has the files as an open game leaves them.
            meanwhile();
            return game.Run(() => NMBApplication.Instance.ZovId!.Value);
        }
    }

    public void Dispose() => Directory.Delete(root, recursive: true);

    /// <summary>Copies a folder without locks and without drafts, which the running game may be writing.</summary>
    static void Copy(string from, string to)
    {
        foreach (string file in Directory.GetFiles(from, "*", SearchOption.AllDirectories).Where(file => Path.GetExtension(file) is not (".lock" or ".new")))
        {
            string copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    static void Harm(string file, string harm)
    {
        byte[] bytes = File.ReadAllBytes(file);
        // Keeps the first third and overwrites the rest; the fixed seed gives the same damage in
        // each run. Of 9 bytes, 3 survive here, while halving keeps 4.
        if (harm == "garbled") new Random(1).NextBytes(bytes.AsSpan(bytes.Length / 3));
        if (harm == "deleted") File.Delete(file);
        else File.WriteAllBytes(file, harm switch { "emptied" => [], "halved" => bytes[..(bytes.Length / 2)], _ => bytes });
    }

    [Theory, InlineData("emptied"), InlineData("halved"), InlineData("garbled"), InlineData("deleted")]
    public void Any_damaged_file_leaves_the_garden_intact_or_reports_its_restore(string harm)
    {
        var files = Directory.GetFiles(played, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(played, file)).Order().ToList();
        // One downloaded bundle is like the others. Damaged settings log an error, which fails the test, so the settings are only deleted.
        string bundle = files.First(file => file.EndsWith(".bundle"));
        foreach (string file in files.Where(file => (!file.EndsWith(".bundle") || file == bundle) && (file != Settings || harm == "deleted")))
        {
            string folder = Path.Combine(root, "damaged");
            Copy(played, folder);
            Harm(Path.Combine(folder, file), harm);
            using (var game = PlayedGame.AtTitle(folder))
            {
                // Only the database or its write-ahead log calls for the restore dialog, and then
                // the name from the first session is expected.
                bool isGardenDamaged = Path.GetFileName(file) is "players.db" or "players.db-wal";
                if (isGardenDamaged) game.Answer("SaveRestored", "ButtonOk");
                game.WaitForTitle();
                int? found = game.Run(() => NMBApplication.Instance.ZovId);
                Assert.Equal((file, player, isGardenDamaged ? Copied : Latest), (file, found, game.Player.BaseComp.Name));
            }
            // File.Copy does not overwrite, so the folder must be gone before the next round.
            Directory.Delete(folder, recursive: true);
        }
    }
}
