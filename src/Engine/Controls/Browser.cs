namespace Tavix.Engine;

/// <summary>The player's web browser. Only a game in a window has one.</summary>
public class Browser
{
    /// <returns>Whether the page is shown.</returns>
    public virtual bool Open(Uri address) => false;
}
