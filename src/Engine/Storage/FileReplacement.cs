namespace Tavix.Engine;

/// <summary>The rules and the server compile this file too, since they do not refer to the engine.</summary>
static class FileReplacement
{
    const int Tries = 20;
    static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(25);

    /// <summary>Windows refuses while anybody reads either file, as virus scanners do for a moment, so it is tried again briefly.</summary>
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
                Thread.Sleep(Pause);
            }
        }
    }
}
