using Game.Protocol;
using Tavix.Engine;

namespace Game.Server;

/// <summary>Thrown if another server is using the same folder.</summary>
public sealed class FolderInUseException(string folder, Exception cause) : IOException($"Another server is using {folder}.", cause);

/// <summary>Locks a server's data folder until the server ends or is killed, and publishes its address to other programs on this machine.</summary>
sealed class DataFolder : IDisposable
{
    readonly string folder;
    readonly FileStream held;

    public DataFolder(string folder)
    {
        this.folder = folder;
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        try { held = new(Path.Combine(folder, "server.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException e) when (LockedFile.IsCauseOf(e)) { throw new FolderInUseException(folder, e); }
        // A server that was killed has left an address that no longer works.
        File.Delete(AccessFile(folder));
    }

    public string Players => Path.Combine(folder, "players.db");
    public string Secrets => Path.Combine(folder, "secrets.json");

    static string AccessFile(string folder) => Path.Combine(folder, "server.json");

    public void Publish(ServerAccess access) => access.Write(AccessFile(folder));

    public static ServerAccess? Find(string folder)
    {
        try { return ServerAccess.Read(AccessFile(folder)); }
        catch (FileNotFoundException) { return null; }
    }

    public void Dispose()
    {
        File.Delete(AccessFile(folder));
        held.Dispose();
    }
}
