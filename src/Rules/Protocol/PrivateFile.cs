using System.Text;
using Tavix.Engine;

namespace Game.Protocol;

/// <summary>Files that hold secrets.</summary>
public static class PrivateFile
{
    /// <summary>Replaces a file atomically with one that only this user may read.</summary>
    public static void Write(string file, string text)
    {
        string made = file + ".new";
        File.Delete(made);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(made, options))
        {
            stream.Write(Encoding.UTF8.GetBytes(text));
            stream.Flush(flushToDisk: true);
        }
        FileReplacement.Replace(file, made);
    }
}
