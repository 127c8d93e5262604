namespace Game.Sdk;

public enum Priority { Info, Warn, Error, Exception }

/// <summary>
/// The SDK's log. Its first writer is the game's log. There, the SDK's information is visible only to developers, and its errors are warnings,
/// because the start of the game handles each of them.
/// </summary>
public sealed class UniformLogger : Singleton<UniformLogger>
{
    public delegate void LogWriter(Priority priority, string tag, string message);

    readonly AppLog log = GameHost.Current.Log;
    readonly List<LogWriter> writers;

    public UniformLogger() => writers = [WriteToGame];

    public void Append(LogWriter writer)
    {
        if (!writers.Contains(writer)) writers.Add(writer);
    }

    public static void Info(string tag, string message) => Write(Priority.Info, tag, message);
    public static void Error(string tag, string message) => Write(Priority.Error, tag, message);
    public static void Exception(string tag, string message, Exception cause) => Write(Priority.Exception, tag, $"{message}: {cause.Message}");

    static void Write(Priority priority, string tag, string message) => Instance.writers.ForEach(writer => writer(priority, tag, message));

    void WriteToGame(Priority priority, string tag, string message)
    {
        string line = $"##{tag}##{message}";
        if (priority == Priority.Info) log.Debug(line);
        else log.Warn(line);
    }
}
