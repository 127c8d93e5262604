namespace Game.Protocol;

public enum SaveFault { Unreadable, TooNew }

/// <summary>The server cannot start on the file that holds its players.</summary>
public sealed class SaveException(string file, SaveFault fault, string reason, Exception? cause = null)
    : IOException($"{file} cannot be opened. {reason}", cause)
{
    public string File => file;
    public SaveFault Fault => fault;
}
