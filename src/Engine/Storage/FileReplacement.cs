namespace Tavix.Engine;

/// <summary>Replaces a file with another one. The rules and the server compile this file too, since they do not refer to the engine.</summary>
static class FileReplacement
{
    const int Tries = 20;
    static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(25);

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
