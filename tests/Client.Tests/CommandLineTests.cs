/*
 * Runs the built program as a process of its own and checks how it turns down bad arguments: with
 * a plain sentence on standard error and exit code 1. The tests only supply the arguments and the
 * expected sentence; Refusal starts the process, waits for its end and returns the sentence.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Client.Tests;

/// <summary>Starts the program itself, as a terminal does.</summary>
public class CommandLineTests
{
    [Theory]
    [InlineData("x is no number of frames.", "--frames", "x")]
    [InlineData("-1 is no number of frames.", "--frames", "-1")]
    [InlineData("x is no port: write 1 to 65534, or 0 for a free one.", "serve", "--port", "x")]
    [InlineData("99999 is no port: write 1 to 65534, or 0 for a free one.", "serve", "--port", "99999")]
    [InlineData("-1 is no port: write 1 to 65534, or 0 for a free one.", "serve", "--port", "-1")]
    public async Task A_wrong_number_is_refused_in_words(string reason, params string[] arguments) => Assert.Equal(reason, await Refusal(arguments));

    [Fact]
    public async Task A_server_whose_port_is_in_use_names_the_option_for_another()
    {
        using var other = new TcpListener(IPAddress.Loopback, 0);
        other.Start();
        // Port 0 let the system choose a free port, which the listener keeps busy until the test
        // ends. The expected message names the following port as well.
        int port = ((IPEndPoint)other.LocalEndpoint).Port;
        Assert.Equal($"Port {port} or {port + 1} is in use: choose another one with --port.", await Refusal("serve", "--port", $"{port}"));
    }

    /// <summary>Returns the first line that the program prints as it fails.</summary>
    static async Task<string> Refusal(params string[] arguments)
    {
        var folder = Directory.CreateTempSubdirectory();
        string program = Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Game.exe" : "Game");
        using var game = Process.Start(new ProcessStartInfo(program, [.. arguments, "--data", folder.FullName]) { RedirectStandardError = true })!;
        // Reads to the end before waiting for the exit: a process whose error pipe is full would
        // block and never end.
        string output = await game.StandardError.ReadToEndAsync();
        await game.WaitForExitAsync();
        folder.Delete(recursive: true);
        Assert.Equal(1, game.ExitCode);
        return output.Split('\n')[0].TrimEnd();
    }
}
