/*
 * Passes the server's log messages on to an AppLog; one object serves as the provider and as the
 * logger of all categories, so it keeps no state besides that log.
 */
using Microsoft.Extensions.Logging;
using Tavix.Engine;

namespace Game;

/// <summary>Writes the log of the built-in server into the game's log.</summary>
sealed class ServerLog(AppLog log) : ILoggerProvider, ILogger
{
    const string Origin = "the server";

    public void Log<TState>(LogLevel level, EventId id, TState state, Exception? fault, Func<TState, Exception?, string> format)
    {
        string text = format(state, fault);
        // An exception makes even a warning an error, so that its details reach the log.
        if (fault != null) log.Error($"{Origin}: {text}", fault);
        else if (level >= LogLevel.Error) log.Error(Origin, text);
        else log.Warn($"{Origin}: {text}");
    }

    public ILogger CreateLogger(string category) => this;
    public bool IsEnabled(LogLevel level) => level >= LogLevel.Warning;
    public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;
    public void Dispose() { }
}
