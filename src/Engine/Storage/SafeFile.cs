namespace Tavix.Engine;

/// <summary>Files that are never left half written: whatever happens, the old contents are there or the new ones.</summary>
public static class SafeFile
{
    public static void Write(string path, ReadOnlySpan<byte> contents)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string draft = path + ".new";
        var file = File.Create(draft); // if this fails, the draft may be that of another game
        try
        {
            using (file)
            {
                file.Write(contents);
                file.Flush(true);
            }
            FileReplacement.Replace(path, draft);
        }
        catch
        {
            File.Delete(draft); // a full disk needs its space back
            throw;
        }
    }
}
