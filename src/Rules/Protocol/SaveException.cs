namespace Game.Protocol;

public enum SaveFault { Unreadable, TooNew }

/// <summary>Thrown if the server cannot use the file that contains its players.</summary>
public sealed class SaveException(string file, SaveFault fault, string reason, Exception? cause = null)
    : IOException($"{file} cannot be opened. {reason}", cause)
{
    public string File => file;
    public SaveFault Fault => fault;
}
