using System.Globalization;

namespace Tavix.Engine;

/// <summary>
/// Writes lines into a file of limited size. A full file replaces the previous one, whose name ends in ".old". Any thread may write.
/// </summary>
/// <param name="limit">The size in bytes at which a file is full.</param>
public sealed class LogFile(string path, long limit = 512 * 1024)
{
    readonly Lock writing = new();

    public void Write(DateTimeOffset time, string text)
    {
        lock (writing)
        {
            try
            {
                var file = new FileInfo(path);
                if (!file.Exists) file.Directory!.Create();
                else if (file.Length >= limit) file.MoveTo(path + ".old", overwrite: true);
                File.AppendAllText(path, string.Create(CultureInfo.InvariantCulture, $"{time.UtcDateTime:yyyy-MM-dd HH:mm:ss.fff} {text}\n"));
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // A lost line is no reason to stop the game, and there is no other place to report it.
            }
        }
    }
}
