using System.Net.Sockets;
using Game.Boot;
using Game.City;
using Game.Home;
using Game.Option;
using Game.Server;
using Microsoft.Extensions.Time.Testing;

namespace Game.Bots;

/// <summary>
/// A complete game with a server of its own, controlled by a program. The clock, which the server
/// shares, moves only in <see cref="HeadlessGame.Step()"/>, and stops while the server works.
/// </summary>
public sealed class PlayedGame : HeadlessGame
{
    static readonly Lazy<MasterSet> Tables = new(() => new(PackedContent.Download.ReadFile));

    readonly FontStack fonts;
    readonly Random random;
    readonly string folder;
    readonly Action<PlayerState>? prepare;
    readonly bool isDeveloper, allowsCheats, playsTutorial;
    bool ownsFolder;
    OwnServer? server;

    /// <summary>Starts at the title, with a new player who has not downloaded anything yet.</summary>
    /// <param name="dataFolder">The data of an earlier game, in place of a new player's. It is kept when this game ends.</param>
    public static PlayedGame AtTitle(string? dataFolder = null, bool isDeveloper = false) =>
        new(Start.LoadFonts(), hasContent: false, isDeveloper, dataFolder);

    /// <summary>Starts at the title with a truly new player. All other games begin with the tutorial, guides and stories completed.</summary>
    /// <param name="dataFolder">The data of an earlier game. It is kept when this game ends.</param>
    public static PlayedGame BeforeTutorial(Action<PlayerState>? prepare = null, AppLanguageType language = AppLanguageType.En, string? dataFolder = null,
        bool isDeveloper = false) => new(Start.LoadFonts(), hasContent: true, isDeveloper, dataFolder, random: null, prepare, language, playsTutorial: true);

    /// <summary>Starts at the title of a game that is the same for every run with the same seed. Guides and stories have not been seen yet.</summary>
    public static PlayedGame Seeded(int seed, Action<PlayerState>? prepare, bool isDeveloper, bool playsTutorial) =>
        new(Start.LoadFonts(), hasContent: true, isDeveloper, random: new(seed), prepare: prepare, playsTutorial: playsTutorial);

    /// <summary>Starts in the garden with a new player, just before the daily pop-ups open.</summary>
    public static PlayedGame InCity(bool isDeveloper = false)
    {
        var game = new PlayedGame(Start.LoadFonts(), hasContent: true, isDeveloper);
        game.EnterCity();
        return game;
    }

    /// <summary>Starts in the garden, after the daily pop-ups. The server accepts cheats.</summary>
    /// <param name="prepare">Changes the new player on the server before the log-in, for example <see cref="Veteran.Prepare"/>.</param>
    public static PlayedGame AtHome(Action<PlayerState>? prepare = null, AppLanguageType language = AppLanguageType.En, bool isDeveloper = false)
    {
        var game = new PlayedGame(Start.LoadFonts(), hasContent: true, isDeveloper, prepare: prepare, language: language, allowsCheats: true);
        game.Run(() => LoginPopupManager.MarkSeen(game.Host.RealTime.GetUtcNow().ToUnixTimeMilliseconds()));
        game.EnterCity();
        game.WaitForScene(SceneType.CityScene);
        game.Step(Playing.Rest);
        return game;
    }

    PlayedGame(FontStack fonts, bool hasContent, bool isDeveloper, string? dataFolder = null, Random? random = null, Action<PlayerState>? prepare = null,
        AppLanguageType? language = null, bool playsTutorial = false, bool allowsCheats = false)
        : base(fonts, game => Begin(game, hasContent, isDeveloper, language), dataFolder ?? Directory.CreateTempSubdirectory("game-").FullName)
    {
        this.fonts = fonts;
        this.random = random ?? new(1);
        this.prepare = prepare;
        this.isDeveloper = isDeveloper;
        this.playsTutorial = playsTutorial;
        this.allowsCheats = allowsCheats || isDeveloper;
        folder = Host.DataFolder!;
        ownsFolder = dataFolder == null;
        Host.Http.Timeout = Timeout.InfiniteTimeSpan; // the game limits by itself how long a frame waits for a request
        StartServer();
        Run(() => PlayerManager.Instance.ServerSettings.Find = () => server?.Reach() ?? throw new SocketException((int)SocketError.ConnectionRefused));
    }

    static void Begin(GameHost game, bool hasContent, bool isDeveloper, AppLanguageType? language)
    {
        if (language is { } chosen) OptionUtility.OptionLanguage = chosen;
        if (hasContent)
        {
            RemoteContent.SetFolder(Path.Combine(PackedContent.Host, ContentHost.Folder));
            game.Assets.Shared = AssetSharing.Assets;
        }
        Start.Begin(game, new(), isDeveloper);
    }

    public PlayerState Player => Run(() => PlayerManager.Instance.State);

    /// <summary>Enters the garden from the title, as soon as that is possible.</summary>
    public void EnterCity()
    {
        WaitForTitle();
        if (!playsTutorial) Run(FirstVisits.MarkSeen);
        Tap("ButtonScreen");
        WaitFor<CitySceneController>();
    }

    /// <summary>Waits until a tap on the title starts the game.</summary>
    public void WaitForTitle() => WaitFor(() => Host.Root.FindRunning<TitleSceneController>() is { IsReady: true }, "The title");

    /// <summary>Waits until a scene is fully visible.</summary>
    public void WaitForScene(SceneType scene) =>
        WaitFor(() => TransitionManager.Instance is { IsLoadingScene: false } now && now.TopScene == scene, $"The scene {scene}");

    /// <summary>Sends a request without using the screens. It must succeed.</summary>
    public TReply Send<TReply>(ICmd<TReply> cmd) where TReply : class, IReply, new()
    {
        var request = Run(() => cmd.RequestResult(showsLoading: false));
        WaitFor(() => request.IsDone, $"The answer to {cmd}");
        return request.IsError ? throw new InvalidOperationException($"{cmd} was answered with {request.Result}.") : request.ResponseData!;
    }

    /// <summary>Runs a cheat code, on a server that accepts them.</summary>
    public void Cheat(CheatCodeType type, int first, int second = 0, int third = 0) =>
        Send(new SendCheatCodeCmd { Type = type, Param1 = first, Param2 = second, Param3 = third });

    /// <param name="confirmsNewGardens">Whether the player is asked before a second garden is made, as in a game with a window.</param>
    public void StartServer(bool confirmsNewGardens = false) =>
        server ??= new(Path.Combine(folder, "server"), PackedContent.Host, () => Tables.Value, Host.RealTime, allowsCheats)
        {
            Random = random,
            SkipsTutorial = !playsTutorial,
            Prepare = prepare,
            ChecksBaseRecords = true,
            ConfirmsNewGardens = confirmsNewGardens,
            ConnectionTime = new FakeTimeProvider(), // a connection never times out, however slow this machine is
        };

    public void StopServer()
    {
        server?.DisposeAsync().AsTask().Wait();
        server = null;
    }

    /// <summary>Ends this game with its server, and returns a new game with the same data, some time later.</summary>
    public PlayedGame Restart(TimeSpan pause)
    {
        var then = Host.RealTime.GetUtcNow() + pause;
        bool owns = ownsFolder;
        ownsFolder = false;
        Dispose();
        var next = new PlayedGame(
            Start.LoadFonts(), hasContent: true, isDeveloper, folder, random, prepare, playsTutorial: playsTutorial, allowsCheats: allowsCheats)
        {
            ownsFolder = owns,
        };
        next.Host.Step(then - next.Host.RealTime.GetUtcNow());
        return next;
    }

    public override void Dispose()
    {
        Host.Quit(); // so that no file is still being written
        base.Dispose();
        StopServer();
        fonts.Dispose();
        if (ownsFolder) Directory.Delete(folder, recursive: true);
    }
}
