using Game.Battle;
using Game.City;
using Game.Debug;

namespace Client.Tests;

/// <summary>
/// A simulated player who presses controls and other places at random, on a connection that fails. After each round, the monkey must find the way
/// back to the garden, and the game's state must be the same as the server's. The same seed plays the same game.
/// </summary>
sealed partial class Monkey : IDisposable
{
    /// <summary>Two requests that both time out block the input for less than this.</summary>
    static readonly TimeSpan MaxBlockTime = TimeSpan.FromSeconds(90), MaxWayHome = TimeSpan.FromMinutes(10);
    /// <summary>The buttons that lead towards the garden, the most direct first.</summary>
    static readonly string[] WaysOut = ["CloseButton", "ButtonClose", "ButtonNo", "ButtonCancel", "ButtonBack", "BackButton"];
    /// <summary>The buttons that lead on where there is no way out.</summary>
    static readonly string[] WaysOn = ["ButtonOk", "ButtonKeep", "ButtonSkip", "ButtonScreen"];

    readonly int seed;
    readonly Random random;
    readonly Curiosity curiosity;
    readonly (int Weight, Action Do)[] habits;
    readonly List<string> actions = [];
    PlayedGame game;
    TimeSpan inputSeenAt;

    /// <param name="game">The game to play. It is disposed of together with the monkey.</param>
    public Monkey(int seed, PlayedGame game)
    {
        this.seed = seed;
        random = new(seed);
        faultRandom = new(~seed);
        curiosity = new(random, name => WaysOut.Any(name.EndsWith));
        this.game = game;
        Connect();
        habits =
        [
            (300, Explore), (20, PressControl), (12, PressTwoControls), (12, HoldControl), (16, () => Press(Anywhere())), (24, Drag), (8, TurnWheel),
            (14, PressKey), (6, Write), (8, () => Play(3 * random.NextDouble())), (2, Look), (20, PutToolsAway),
            (2, Minimise), (1, StopServer), (30, StartServer), (1, Restart),
        ];
    }

    /// <summary>The classes of all scenes, menus and dialogs that the monkey has seen.</summary>
    public HashSet<Type> Visited { get; } = [];

    /// <summary>Everything that the monkey has done, with time and screen.</summary>
    public IReadOnlyList<string> Actions => actions;

    public void PlayRound(int length)
    {
        try
        {
            isConnectionSound = false;
            for (int i = 0; i < length; i++) ActAtRandom();
            GoHome();
            CompareWithServer();
        }
        catch (Exception fault)
        {
            game.TakeErrors();
            string picture = game.Picture($"monkey-{seed}");
            throw new InvalidOperationException($"Monkey {seed} ({picture}), after\n{string.Join('\n', actions.TakeLast(25))}\n", fault);
        }
    }

    void ActAtRandom()
    {
        Visited.UnionWith(Shown.All<Component>(game.Host.Root).Where(part => part is MenuUIBase or DialogBehaviour or SceneController)
            .Select(screen => screen.GetType()));
        if (isUnaudited && random.Next(2) == 0) Audit();
        int lot = random.Next(habits.Sum(habit => habit.Weight));
        if (IsInTutorial && random.Next(3) > 0) FollowTutorial();
        else if (Screen is CoreGameController { Playback: not null } battle && random.Next(3) == 0) Fight(battle);
        else habits.First(habit => (lot -= habit.Weight) < 0).Do();
    }

    /// <summary>The dialog, menu or scene that lies on top.</summary>
    Component Screen => game.Run(() =>
    {
        var scene = SceneController.Top;
        return Shown.All<DialogBehaviour>(scene.Node).LastOrDefault() ?? scene.MenuUIManager.GetTopMenu() ?? (Component)scene;
    });

    bool IsInTutorial => game.Run(() => ParameterManager.Instance.TutorialParameter.Record is not null);

    void Note(string action) => actions.Add($"{game.Host.RealTime.Now.TotalSeconds:F2} s, {Screen.GetType().Name}: {action}");

    T OneOf<T>(IReadOnlyList<T> things) => things[random.Next(things.Count)];

    /// <summary>At least one frame.</summary>
    void Play(double seconds)
    {
        var end = game.Host.RealTime.Now + TimeSpan.FromSeconds(seconds);
        do game.Step();
        while (game.Host.RealTime.Now < end);
    }

    /// <summary>Plays a frame of the game. All frames go through here, whichever code steps the game.</summary>
    void PlayFrame(TimeSpan passed)
    {
        game.Host.Step(passed);
        WaitForServer();
        while (traffic.TryDequeue(out string? request)) Note($"sends {request}");
        // A developer may have slowed or stopped the game's time.
        if (game.Host.Touches.Enabled || game.Host.TimeScale < 1) inputSeenAt = game.Host.RealTime.Now;
        Assert.True(game.Host.RealTime.Now - inputSeenAt < MaxBlockTime, "The input stays off.");
        Assert.False(invalidRequests.TryDequeue(out string? blunder), blunder);
    }

    /// <summary>Returns to the garden with the buttons that a player sees, after server and connection have been repaired.</summary>
    void GoHome()
    {
        Note("going home");
        isConnectionSound = true;
        StartServer();
        PutToolsAway();
        var end = game.Host.RealTime.Now + MaxWayHome;
        for (Play(2); !IsHome; Play(Playing.Rest))
        {
            Assert.True(game.Host.RealTime.Now < end, $"There is no way out of {Screen}.");
            PutToolsAway();
            if (!game.Host.Touches.Enabled) continue;
            var controls = Controls();
            var way = WaysOut.Concat(WaysOn).SelectMany(name => controls.Where(control => control.Node.Name == name)).FirstOrDefault();
            if (IsInTutorial && !new TutorialBot(game).HasBox) FollowTutorial();
            else if (Screen is CoreGameController { Playback: not null, IsOver: false } battle && random.Next(4) > 0) Rush(battle);
            else if (way != null && random.Next(4) > 0) Press(MiddleOf(way));
            else PressControl(); // a story, a show and the list of a drop-down have no button that leads out
        }
        game.AssertFree();
        curiosity.LoseTrack();
    }

    void PutToolsAway()
    {
        game.Host.TimeScale = Math.Max(1, game.Host.TimeScale);
        game.Run(() => DebugConsoleOptions.Existing?.IsOpen = false);
    }

    bool IsHome => Screen is CitySceneController && game.Host.Touches.Enabled && !IsInTutorial;

    /// <summary>Compares the states soon after a request, because the next broken connection would hide a difference before the round ends.</summary>
    void Audit()
    {
        if (!isServerUp || !game.Manager().IsConnected || !game.Host.Touches.Enabled || new TutorialBot(game).HasBox) return;
        Note("audit");
        isConnectionSound = true;
        CompareWithServer();
        isConnectionSound = false;
    }

    /// <summary>Logs in again, which brings everything that the server has saved: it must contain nothing new.</summary>
    void CompareWithServer()
    {
        game.Send(new OnTimeResetTriggeredCmd()); // otherwise the log-in would bring changes that only depend on the time
        game.Send(new GetSyncDataCmd());
        isUnaudited = false;
        var known = game.Player.Save().Clone();
        var login = game.Run(() => PlayerManager.Instance.Login());
        game.WaitFor(() => login.IsDone, "The log-in");
        known.PlayerData.AppLanguage = game.Player.BaseComp.AppLanguage; // the developers' viewers change the language, and only a log-in tells the server
        // The game may have reported a finished building meanwhile.
        if (!isUnaudited) Assert.Equal(game.Player.Save().ToString(), known.ToString());
    }

    public void Dispose()
    {
        game.Dispose();
        relay.Dispose();
    }
}
