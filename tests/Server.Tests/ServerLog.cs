using System.Threading.Channels;
using Microsoft.Extensions.Logging;

namespace Game.Server.Tests;

/// <summary>Keeps what a server logs, line by line.</summary>
sealed class ServerLog : ILoggerProvider, ILogger
{
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    readonly Channel<string> lines = Channel.CreateUnbounded<string>();

    /// <summary>Waits for the next line that contains these words, and skips those before it.</summary>
    public async Task<string> Next(string words)
    {
        using var patience = new CancellationTokenSource(Patience);
        while (true)
        {
            string line = await lines.Reader.ReadAsync(patience.Token);
            if (line.Contains(words)) return line;
        }
    }

    /// <summary>The unexpected exception of a request, if there was one.</summary>
    public Exception? Fault { get; private set; }

    public void Log<TState>(LogLevel level, EventId id, TState state, Exception? exception, Func<TState, Exception?, string> format)
    {
        if (level == LogLevel.Error) Fault = exception ?? Fault;
        lines.Writer.TryWrite($"{format(state, exception)} {exception}");
    }

    public ILogger CreateLogger(string category) => this;
    public bool IsEnabled(LogLevel level) => true;
    public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;
    public void Dispose() { }
}
