using System.ComponentModel;
using System.Diagnostics;

namespace Tavix.Engine;

/// <summary>Opens web pages in the desktop's default browser.</summary>
sealed class DesktopBrowser : Browser
{
    public override bool Open(Uri address)
    {
        try { Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose(); }
        catch (Win32Exception) { return false; }
        return true;
    }
}
