using System.CommandLine;
using System.Net;
using System.Runtime;
using Game.Net;
using Game.Server;
using SkiaSharp;
using Tavix.Engine;
using Tavix.Utility;
using static Game.Commands.Common;

namespace Game.Commands;

/// <summary>What the program does unless it is told otherwise: it opens the game's window.</summary>
sealed class PlayCommand : RootCommand
{
    /// <summary>How long the title has the processors to itself, from the first frame on.</summary>
    static readonly TimeSpan TitleTime = TimeSpan.FromSeconds(1);

    readonly Option<bool> gpu = new("--gpu") { Description = "Draw with the graphics card." };
    readonly Option<int?> frames = new("--frames") { Description = "End after so many frames." };
    readonly Option<string> data = DataOption();
    readonly Option<string?> server = new("--server") { Description = "Play on another server: HOST:PORT." };
    readonly Option<string?> secrets = new("--secrets") { Description = "That server's \"secrets.json\", unless it is on the same data folder." };
    readonly Option<bool> dev = new("--dev") { Description = "Offer the developers' console (F1), and let the game's own server take cheat codes." };

    public PlayCommand() : base("A match-three role-playing game with a garden city.")
    {
        Add(gpu);
        Add(frames);
        Add(data);
        Add(server);
        Add(secrets);
        Add(dev);
        SetAction(options =>
        {
            CompileAhead(options.GetRequiredValue(data));
            return ChooseServers(options);
        });
    }

    /// <summary>Lets another processor compile the code that the last start needed, before this one asks for it.</summary>
    static void CompileAhead(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("start.profile");
    }

    int ChooseServers(ParseResult options)
    {
        string players = Path.Combine(options.GetRequiredValue(data), "server");
        string secretsFile = options.GetValue(secrets) ?? Path.Combine(players, "secrets.json");
        var own = new OwnServer(players, PackedContent.Host, () => new(PackedContent.Download.ReadFile), TimeProvider.System, options.GetValue(dev));
        var servers = new KnownServers
        {
            Develop = new(nameof(KnownServers.Develop), own.Reach),
            Local = new NamedServer($"{IPAddress.Loopback}", ServerSettings.DefaultPort, secretsFile).ToSettings(nameof(KnownServers.Local)),
        };
        if (options.GetValue(server) is { } address)
        {
            if (NamedServer.Parse(address, secretsFile) is not { } named) return Refuse($"{address} is no server: write HOST:PORT.");
            if (!File.Exists(secretsFile)) return Refuse($"There is no {secretsFile}: name a copy of that server's \"secrets.json\" with --secrets.");
            servers = servers with { Staging = named.ToSettings(nameof(KnownServers.Staging)) };
        }
        // The own server starts while the window opens. Should that fail, the boot tries again and tells the player why.
        if (servers.Default == servers.Develop) _ = Task.Run(own.Reach);
        try { return Play(options, servers); }
        finally { own.DisposeAsync().AsTask().Wait(); }
    }

    int Play(ParseResult options, KnownServers servers)
    {
        string folder = options.GetRequiredValue(data);
        SKGraphics.Init(); // without it the processors draw at half their speed
        using var fonts = Start.LoadFonts();
        using var game = new GameHost(fonts, OpenLog(folder, options.GetValue(dev)), DateTimeOffset.UtcNow, folder);
        game.SystemLanguages = SystemLanguage.Names;
        // Window and sound device must be opened by this thread; another one puts the game together meanwhile.
        var assembling = Task.Run(() => game.Run(() => Start.Begin(game, servers, options.GetValue(dev))));
        try
        {
            using var window = new Window(game, Start.Name, options.GetValue(gpu));
            game.Speaker = Speaker.Open(game.Log);
            assembling.GetAwaiter().GetResult();
            window.SetIcon(game.Assets.Load<Sprite>("Character/11001/Icon"));
            EarlyCompiler.Run(after: TitleTime);
            window.Run(options.GetValue(frames) ?? int.MaxValue);
            Console.WriteLine($"{window.FramesPlayed} frames played, drawn by the {window.Renderer}");
            return 0;
        }
        catch (PlatformNotSupportedException e) { return Refuse(e.Message); }
        finally { Task.WaitAny(assembling); }
    }

    /// <summary>Who starts the game from his desktop has no console, so the log is kept in a file too.</summary>
    static AppLog OpenLog(string folder, bool isDeveloper)
    {
        var console = new ConsoleOutput(isDeveloper ? AppLogType.Trace : AppLogType.Info);
        var file = new LogFile(Path.Combine(folder, "logs", "game.log"));
        return new(line =>
        {
            console.AddLog(line);
            file.Write(DateTimeOffset.UtcNow, $"[{line.Type}] {line.Text}");
        });
    }
}
