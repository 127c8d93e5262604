using System.CommandLine;
using System.Net;
using System.Runtime;
using Game.Net;
using Game.Server;
using SkiaSharp;
using Tavix.Engine;
using static Game.Commands.Common;
using static Tavix.Language.StringLocalization;

namespace Game.Commands;

/// <summary>The default command, which opens the game's window.</summary>
sealed class PlayCommand : RootCommand
{
    /// <summary>How long nothing else is compiled, from the first frame on, so that the title has all processors.</summary>
    static readonly TimeSpan TitleTime = TimeSpan.FromSeconds(1);

    readonly Option<bool> gpu = new("--gpu") { Description = "Draw with the graphics card." };
    readonly Option<int?> frames = new("--frames")
    {
        Description = "End after so many frames, for automated runs: a crash shows no message.",
        CustomParser = option => ParseNumber(option, "is no number of frames."),
    };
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
        SetAction(Run);
    }

    int Run(ParseResult options)
    {
        string folder = options.GetRequiredValue(data);
        var log = new GameLog(folder, options.GetValue(dev)) { IsUnattended = options.GetValue(frames) != null };
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => log.ReportCrash((Exception)crash.ExceptionObject);
        try
        {
            CompileAhead(folder);
            return ChooseServers(options, log);
        }
        catch (Exception e)
        {
            log.ReportCrash(e);
            return 1;
        }
        finally { log.Flush(); }
    }

    /// <summary>Compiles the code that the last start needed on another processor, before this thread needs it.</summary>
    static void CompileAhead(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("start.profile");
    }

    int ChooseServers(ParseResult options, GameLog log)
    {
        string players = Path.Combine(options.GetRequiredValue(data), "server");
        string secretsFile = options.GetValue(secrets) ?? Path.Combine(players, "secrets.json");
        var own = new OwnServer(players, PackedContent.Host, () => new(PackedContent.Download.ReadFile), TimeProvider.System, options.GetValue(dev))
        {
            Log = new ServerLog(log.Lines),
            ConfirmsNewGardens = true,
        };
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
        // The built-in server starts while the window opens. If that fails, the game tries again later and shows the reason to the player.
        if (servers.Default == servers.Develop) _ = Task.Run(own.Reach);
        try { return Play(options, servers, log); }
        finally { own.DisposeAsync().AsTask().Wait(); }
    }

    int Play(ParseResult options, KnownServers servers, GameLog log)
    {
        SKGraphics.Init(); // without this, drawing takes twice as long
        using var fonts = Start.LoadFonts();
        using var game = new GameHost(fonts, log.Lines, TimeProvider.System.GetUtcNow(), options.GetRequiredValue(data));
        game.SystemLanguages = SystemLanguage.Names;
        // The window and the sound device must be opened by this thread. Another one sets up the game meanwhile.
        var assembling = Task.Run(() => game.Run(() => Start.Begin(game, servers, options.GetValue(dev))));
        try
        {
            using var window = new Window(game, Start.Name, options.GetValue(gpu));
            game.Speaker = AudioDevice.Open(game.Log);
            assembling.GetAwaiter().GetResult();
            if (!OperatingSystem.IsLinux()) log.CrashText = game.Run(() => Localize("GameCrashed")); // its message boxes may show only Latin letters
            window.SetIcon(game.Assets.Load<Sprite>("Character/11001/Icon"));
            EarlyCompiler.Run(after: TitleTime);
            window.Run(options.GetValue(frames) ?? int.MaxValue);
            game.Log.Info($"{window.FramesPlayed} frames played, drawn by the {window.Renderer}");
            return 0;
        }
        finally { Task.WaitAny(assembling); }
    }
}
