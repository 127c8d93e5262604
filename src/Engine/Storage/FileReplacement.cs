namespace Tavix.Engine;

/// <summary>Replaces a file as a whole. The rules and the server compile this file too, since they do not refer to the engine.</summary>
static class FileReplacement
{
    const int Tries = 20;
    static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(25);

    /// <summary>Replaces a file with new contents as a whole, and creates its folder if necessary.</summary>
    /// <param name="isPrivate">Whether only this user may read the file. On Windows, its folder decides this.</param>
    public static void Write(string path, ReadOnlySpan<byte> contents, bool isPrivate = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string draft = path + ".new";
        // A draft that a crash has left would keep its mode. Unlike File.Delete, this does not delete one that another game is writing now.
        if (isPrivate && File.Exists(draft))
            new FileStream(draft, FileMode.Open, FileAccess.Write, FileShare.None, bufferSize: 0, FileOptions.DeleteOnClose).Dispose();
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Share = FileShare.None };
        if (isPrivate && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        var file = new FileStream(draft, options); // outside of the try block: if this fails, the draft may belong to another game
        try
        {
            using (file)
            {
                file.Write(contents);
                file.Flush(true);
            }
            Replace(path, draft);
        }
        catch
        {
            File.Delete(draft); // frees the space if the disk is full
            throw;
        }
    }

    /// <summary>
    /// Replaces a file with its new version. Windows refuses this while a virus scanner or another program reads a file, so it is tried again.
    /// </summary>
    public static void Replace(string file, string draft)
    {
        for (int tried = 1; ; tried++)
        {
            try
            {
                File.Move(draft, file, overwrite: true);
                return;
            }
            catch (Exception e) when ((e is IOException or UnauthorizedAccessException) && OperatingSystem.IsWindows() && tried < Tries)
            {
#pragma warning disable RS0030 // Windows does not report when the other program has finished.
                Thread.Sleep(Pause);
#pragma warning restore RS0030
            }
        }
    }
}
