namespace Tavix.Engine;

/// <summary>
/// Recognises the error for a file that another program has locked. The server compiles this file too, since it does not refer to the engine.
/// </summary>
static class LockedFile
{
    const int OnLinux = 11, OnMacOS = 35, OnWindows = unchecked((int)0x80070020);

    public static bool IsCauseOf(IOException fault) => fault.HResult is OnLinux or OnMacOS or OnWindows;
}
