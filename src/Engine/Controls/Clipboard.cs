namespace Tavix.Engine;

/// <summary>The text that was copied last. In a window this is the desktop's clipboard.</summary>
public class Clipboard
{
    public virtual string Text { get; set; } = "";
}
