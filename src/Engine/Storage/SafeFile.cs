namespace Tavix.Engine;

/// <summary>Writes files that are never incomplete: whatever happens, a file has either its old content or the new one.</summary>
public static class SafeFile
{
    public static void Write(string path, ReadOnlySpan<byte> contents) => FileReplacement.Write(path, contents);
}
