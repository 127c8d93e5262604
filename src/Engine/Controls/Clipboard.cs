namespace Tavix.Engine;

/// <summary>What was copied. A window shares it with the desktop.</summary>
public class Clipboard
{
    public virtual string Text { get; set; } = "";
}
