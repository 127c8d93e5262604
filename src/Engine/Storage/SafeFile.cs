namespace Tavix.Engine;

/// <summary>Writes files that are never incomplete: whatever happens, a file has either its old content or the new one.</summary>
public static class SafeFile
{
    public static void Write(string path, ReadOnlySpan<byte> contents)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string draft = path + ".new";
        var file = File.Create(draft); // outside of the try block: if this fails, the draft may belong to another game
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
            File.Delete(draft); // frees the space if the disk is full
            throw;
        }
    }
}
