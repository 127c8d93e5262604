using System.Runtime.InteropServices;

namespace Game.Server;

/// <summary>
/// The number of the last commit, in a small file beside the players' file. After a crash, the latest commits are only in SQLite's journal. If that
/// is lost or damaged, the players' file opens without an error at an earlier commit, and only this number reveals the loss.
/// </summary>
sealed class CommitMark(string playersFile)
{
    readonly string file = Path.ChangeExtension(playersFile, ".commit");

    /// <summary>0 when it is missing or damaged.</summary>
    public long Read()
    {
        try
        {
            // The second number is the complement of the first, so that damage is noticed.
            return MemoryMarshal.Cast<byte, long>(File.ReadAllBytes(file)) is [var number, var complement] && complement == ~number ? number : 0;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return 0; }
    }

    /// <summary>Must be called after the commit, since only a number that is too low does no harm.</summary>
    public void Write(long number)
    {
        try
        {
            using var handle = File.OpenHandle(file, FileMode.OpenOrCreate, FileAccess.Write);
            RandomAccess.Write(handle, MemoryMarshal.AsBytes([number, ~number]), fileOffset: 0);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { } // the commit itself has succeeded
    }
}
