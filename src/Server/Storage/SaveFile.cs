using System.Globalization;
using Game.Protocol;
using Google.Protobuf;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Msg;
using Tavix.Engine;

namespace Game.Server;

/// <summary>
/// Prepares the players' file at the server's start. A sound file is copied; a damaged one is renamed and replaced by the copy; one of an older
/// version is updated.
/// </summary>
sealed class SaveFile
{
    /// <summary>
    /// Each step updates the file from the version of its index to the next. The first saves had no version number, but already these tables.
    /// </summary>
    static readonly string[] Steps =
    [
        """
        CREATE TABLE IF NOT EXISTS pieces (player INTEGER, kind TEXT, key INTEGER, data BLOB NOT NULL, PRIMARY KEY (player, kind, key)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS answered (player INTEGER PRIMARY KEY, time INTEGER NOT NULL, request BLOB NOT NULL, reply BLOB NOT NULL);
        CREATE TABLE IF NOT EXISTS accounts (player INTEGER PRIMARY KEY, client TEXT UNIQUE, device INTEGER NOT NULL);
        """,
    ];

    const int Corrupt = 11, NoDatabase = 26;

    static readonly string AllPlayers = $"SELECT player FROM pieces UNION SELECT {Database.SharedOwner}";

    readonly string file, copy;
    readonly DateTimeOffset now;
    readonly ILogger log;

    /// <exception cref="SaveException">The server cannot use the file.</exception>
    public SaveFile(string file, DateTimeOffset now, ILogger log)
    {
        this.file = file;
        this.now = now;
        this.log = log;
        copy = Path.ChangeExtension(file, ".copy.db");
        try { Prepare(); }
        catch (SqliteException e) { throw new SaveException(file, SaveFault.Unreadable, e.Message, e); }
    }

    /// <summary>The players with damaged rows who cannot be restored from the copy.</summary>
    public HashSet<long> Unreadable { get; private set; } = [];

    /// <summary>Whether all players were returned to an earlier state at this start: to that of the copy, or to that before a lost journal.</summary>
    public bool IsRestored { get; private set; }

    public static SqliteConnection Open(string file)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
        return connection;
    }

    void Prepare()
    {
        if (!File.Exists(file) && !File.Exists(copy))
        {
            SetAside(); // a journal that was left without its file would change the new one
            WriteWhole(file, Update);
        }
        Unreadable = Inspect(file) ?? RestoreAll();
        if (Unreadable.Count > 0) RestorePlayers();
        foreach (long player in Unreadable)
            log.LogError("Player {Player} in {File} cannot be read, and the copy does not contain this player.", Masked.Id(player), file);
        using var connection = Open(file);
        if (!IsRestored) ReportLostJournal(connection);
        WriteCopy(connection);
        Update(connection);
        // The commit number must be in the file itself before the first commit that could be lost.
        Change(connection, $"INSERT OR IGNORE INTO pieces VALUES ({Database.SharedOwner}, '{Database.CommitNumber}', 0, 0)");
    }

    /// <summary>The players whose data cannot be read; null if the file as a whole is missing, empty or damaged.</summary>
    static HashSet<long>? Inspect(string file)
    {
        if (new FileInfo(file) is not { Exists: true, Length: > 0 }) return null;
        try
        {
            using var connection = Open(file);
            long version = VersionOf(connection);
            if (version > Steps.Length) throw new SaveException(file, SaveFault.TooNew, $"A newer game has saved it, in version {version}.");
            bool isSound = Ask(connection, "PRAGMA quick_check") is "ok" && Ask(connection, "SELECT 1 FROM sqlite_schema WHERE name = 'pieces'") != null;
            return isSound ? FindUnreadable(connection) : null;
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NoDatabase) { return null; }
    }

    static HashSet<long> FindUnreadable(SqliteConnection connection)
    {
        HashSet<long> players = [], withBase = [], unreadable = [];
        using var all = new SqliteCommand($"SELECT player, kind, data FROM pieces WHERE player != {Database.SharedOwner}", connection);
        using var rows = all.ExecuteReader();
        while (rows.Read())
        {
            var (player, kind, piece) = (rows.GetInt64(0), rows.GetString(1), new PlayerLoginData());
            try { Database.Merge(kind, rows.GetFieldValue<byte[]>(2), piece, new()); }
            catch (InvalidProtocolBufferException) { unreadable.Add(player); }
            players.Add(player);
            if (kind == nameof(PlayerData) && piece.PlayerData != null) withBase.Add(player);
        }
        return [.. unreadable, .. players.Except(withBase)];
    }

    HashSet<long> RestoreAll()
    {
        var unreadable = Inspect(copy) ?? throw new SaveException(file, SaveFault.Unreadable, "It is damaged or empty, and there is no sound copy of it.");
        string aside = SetAside();
        using var source = Open(copy);
        WriteWhole(file, draft =>
        {
            source.BackupDatabase(draft);
            Change(draft, AddRestoreNotices(AllPlayers));
        });
        log.LogError("{File} was damaged, empty or missing, and was restored from its copy. The damaged file is now {Aside}.", file, aside);
        IsRestored = true;
        return unreadable;
    }

    /// <summary>Renames the file and its journal, and returns the new name.</summary>
    string SetAside()
    {
        string aside = GetDamagedFileName();
        foreach (string ending in new[] { "-wal", "-shm", "" })
            if (File.Exists(file + ending)) FileReplacement.Replace(aside + ending, file + ending);
        return aside;
    }

    void ReportLostJournal(SqliteConnection connection)
    {
        long lost = new CommitMark(file).Read() - Database.GetCommitNumber(connection) ?? 0;
        if (lost <= 0) return;
        Change(connection, AddRestoreNotices(AllPlayers));
        log.LogError("The journal of {File} was lost or damaged, and with it the last {Count} changes.", file, lost);
        IsRestored = true;
    }

    /// <summary>Restores the unreadable players from the copy. All others keep their current data.</summary>
    void RestorePlayers()
    {
        if (Inspect(copy) is not { } unreadableInCopy) return;
        using var connection = Open(file);
        using var attach = new SqliteCommand("ATTACH $copy AS copy", connection) { Parameters = { new("$copy", copy) } };
        attach.ExecuteNonQuery();
        var restored = Unreadable.Except(unreadableInCopy).Where(id => Ask(connection, $"SELECT 1 FROM copy.pieces WHERE player = {id}") != null).ToList();
        if (restored.Count == 0) return;

        string aside = GetDamagedFileName(), theirs = $"player IN ({string.Join(',', restored)})";
        WriteWhole(aside, connection.BackupDatabase);
        Change(connection, $"""
            DELETE FROM main.answered WHERE {theirs};
            DELETE FROM main.pieces WHERE {theirs};
            INSERT INTO main.pieces SELECT * FROM copy.pieces WHERE {theirs};
            {AddRestoreNotices($"SELECT DISTINCT player FROM copy.pieces WHERE {theirs}")}
            """);
        Unreadable.ExceptWith(restored);
        log.LogError("{Count} players in {File} could not be read and were restored from its copy. The old file is now {Aside}.", restored.Count, file, aside);
    }

    /// <summary>The notices are saved with the restored rows, since the server may end again before their players have logged in.</summary>
    static string AddRestoreNotices(string players) =>
        $"INSERT OR REPLACE INTO main.pieces SELECT player, '{Database.RestoreNotice}', 0, x'' FROM ({players});";

    string GetDamagedFileName() => Enumerable.Range(1, int.MaxValue - 1)
        .Select(number => Path.ChangeExtension(file, string.Create(CultureInfo.InvariantCulture, $".damaged-{now:yyyy-MM-dd}-{number}.db")))
        .First(name => !File.Exists(name));

    /// <summary>
    /// Writes the copy. If the disk is too full for it, the server starts anyway, unless the file still has to be updated to a new version.
    /// </summary>
    void WriteCopy(SqliteConnection connection)
    {
        try { WriteWhole(copy, connection.BackupDatabase); }
        catch (Exception e) when ((e is SqliteException or IOException or UnauthorizedAccessException) && VersionOf(connection) == Steps.Length)
        {
            log.LogWarning("{Copy} cannot be written, so the older copy stays: {Cause}", copy, e.Message);
        }
    }

    /// <summary>Writes a file under another name until it is complete, so that a crash leaves nothing that looks like damage.</summary>
    static void WriteWhole(string file, Action<SqliteConnection> fill)
    {
        string draft = file + ".new";
        File.Delete(draft);
        using (var connection = Open(draft)) fill(connection);
        FileReplacement.Replace(file, draft);
    }

    static void Update(SqliteConnection connection)
    {
        int version = (int)VersionOf(connection);
        if (version < Steps.Length) Change(connection, $"{string.Concat(Steps[version..])} PRAGMA user_version = {Steps.Length};");
    }

    static long VersionOf(SqliteConnection connection) => (long)Ask(connection, "PRAGMA user_version")!;

    static object? Ask(SqliteConnection connection, string question)
    {
        using var command = new SqliteCommand(question, connection);
        return command.ExecuteScalar();
    }

    static void Change(SqliteConnection connection, string statements)
    {
        using var transaction = connection.BeginTransaction();
        using var command = new SqliteCommand(statements, connection, transaction);
        command.ExecuteNonQuery();
        transaction.Commit();
    }
}
