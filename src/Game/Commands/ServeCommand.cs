/*
 * Starts the game server without a window and keeps it running until the command is cancelled.
 * Serve holds the server in an "await using", so it is disposed on the way out. Failures that can
 * be expected at the start become one line and exit code 1 through Refuse; other exceptions pass
 * through.
 */
using System.CommandLine;
using System.Net;
using System.Net.Sockets;
using Game.Net;
using Game.Server;
using Microsoft.AspNetCore.Connections;
using static Game.Commands.Common;

namespace Game.Commands;

/// <summary>Runs only the game server, for games on this machine.</summary>
sealed class ServeCommand : Command
{
    /// <summary>
    /// One below the highest port, 65535, because the web services need the port after this one.
    /// </summary>
    const int MaxPort = IPEndPoint.MaxPort - 1;

    readonly Option<int> port = new("--port")
    {
        Description = "Where it listens; the web services take the next one.",
        DefaultValueFactory = _ => ServerSettings.DefaultPort,
        CustomParser = option => ParseNumber(option, $"is no port: write 1 to {MaxPort}, or 0 for a free one.", MaxPort),
    };
    readonly Option<bool> dev = new("--dev") { Description = "Allow cheat codes." };
    readonly Option<string> data = DataOption();

    public ServeCommand() : base("serve", "Run the game server alone.")
    {
        Add(port);
        Add(dev);
        Add(data);
        // PlayCommand uses the same "server" subfolder for its own server, so both work on the
        // same players when the data folder is the same.
        SetAction((options, stop) => Serve(Path.Combine(options.GetRequiredValue(data), "server"), options.GetValue(port), options.GetValue(dev), stop));
    }

    static async Task<int> Serve(string folder, int port, bool dev, CancellationToken stop)
    {
        try
        {
            await using var server = await GameServer.Start(folder, PackedContent.Host, new(PackedContent.Download.ReadFile), TimeProvider.System, port, dev);
            Console.WriteLine($"Serving at {server.Access}, web services at {server.Access.WebAddress}, players in {folder}. Ctrl+C ends it.");
            // This wait ends only by cancellation. Suppressing the exception lets Ctrl+C reach the
            // return below as a normal end with code 0.
            await Task.Delay(Timeout.Infinite, stop).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            // The server is disposed before the method completes, still inside the try.
            return 0;
        }
        catch (IOException e) when (e.InnerException is AddressInUseException)
        {
            return Refuse($"Port {port} or {port + 1} is in use: choose another one with --port.");
        }
        // The disk is full, a file cannot be written, or the packed content lacks a table.
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            return Refuse(e.Message);
        }
        catch (SocketException e) // as an ordinary user on a port that needs an administrator
        {
            return Refuse($"Port {port} cannot be used: {e.Message}");
        }
    }
}
