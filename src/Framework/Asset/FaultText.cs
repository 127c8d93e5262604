/*
 * Turns an exception into one localized text for the player. It collects the chain of inner
 * exceptions and tests it for one kind of cause after another; the first match wins, so the order
 * of the tests matters, and what matches none becomes an internal error.
 */
using System.Net.Sockets;
using Game.Protocol;
using Tavix.Engine;
using static Tavix.Language.StringLocalization;

namespace Tavix.Asset;

/// <summary>Returns texts that explain to the player why something could not be downloaded or saved.</summary>
public static class FaultText
{
    const long Megabyte = 1_000_000;
    /// <summary>The space to ask for when the missing amount is unknown.</summary>
    const long AmpleMegabytes = 100;
    const int NoSpaceOnUnix = 28, NoSpaceOnWindows = unchecked((int)0x80070070);
    const int ReadOnlyOnUnix = 30, ReadOnlyOnWindows = unchecked((int)0x80070013);

    public static string Of(Exception fault)
    {
        // The outer exception is often only a wrapper, such as the AggregateException of a task,
        // so the tests look at the whole chain.
        var causes = new List<Exception>();
        for (var cause = fault; cause != null; cause = cause.InnerException) causes.Add(cause);

        // Adding 1 after the whole-number division avoids asking for too little: 2,500,000 bytes
        // give 3, and 400,000 give 1 instead of 0.
        if (causes.OfType<DiskFullException>().FirstOrDefault() is { } full)
            return Localize("DiskFull", full.Needed / Megabyte + 1);
        if (causes.Exists(cause => cause is IOException { HResult: NoSpaceOnUnix or NoSpaceOnWindows }))
            return Localize("DiskFull", AmpleMegabytes);
        if (causes.Exists(IsNotWritable)) return Localize("FolderNotWritable") + "\n\n" + TextTags.Escape(GameHost.Current.DataFolder ?? "");
        if (causes.OfType<SaveException>().FirstOrDefault() is { } save)
            return Localize(save.Fault == SaveFault.TooNew ? "SaveTooNew" : "SaveUnreadable") + "\n\n" + TextTags.Escape(save.File);
        bool isConnectionFault = causes.Exists(cause =>
            cause is HttpRequestException or HttpIOException or SocketException or EndOfStreamException or OperationCanceledException or TimeoutException);
        return Localize(isConnectionFault ? "ConnectFailed" : "InternalError");
    }

    static bool IsNotWritable(Exception cause) =>
        cause is UnauthorizedAccessException or DirectoryNotFoundException or IOException { HResult: ReadOnlyOnUnix or ReadOnlyOnWindows };
}
