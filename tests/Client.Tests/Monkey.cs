using Game.Battle;
using Game.Battle.Views;
using Game.City;
using Game.Debug;
using Google.Protobuf;

namespace Client.Tests;

/// <summary>
/// A player without sense or patience, on a line that fails. He presses whatever he sees, and whatever he does not see. After each round he must
/// find his way back to the garden, and own there what the server says he owns. The same seed plays the same game.
/// </summary>
sealed class Monkey : IDisposable
{
    /// <summary>Two requests that both run out of time keep the input for less than this.</summary>
    static readonly TimeSpan LongestBlock = TimeSpan.FromSeconds(90), LongestWayHome = TimeSpan.FromMinutes(4);
    static readonly TimeSpan BeyondTimeOut = TimeSpan.FromSeconds(16);
    static readonly (int Width, int Height)[] Windows = [(108, 192), (80, 192), (192, 108), (256, 72), (1, 1), (101, 103)];
    static readonly string[] Keys = ["Escape", "Escape", "Escape", "Escape", "Return", "Backspace", "F1", "F2"];
    static readonly string[] Texts = ["Momo", "1", "7", "201", "-1", "99999999999", "<size=900>", "庭師", " ", "🌸"];
    static readonly Fault[] Faults = Enum.GetValues<Fault>();
    /// <summary>The buttons that lead towards the garden, the most direct first.</summary>
    static readonly string[] WaysOut = ["CloseButton", "ButtonOk", "ButtonNo", "ButtonKeep", "ButtonBack", "ButtonRetire", "ButtonScreen"];

    readonly int seed;
    readonly Random whim;
    readonly PlayedGame game;
    readonly Relay relay = new();
    readonly (int Weight, Action Do)[] habits;
    readonly List<string> deeds = [];
    TimeSpan inputSeenAt;

    public Monkey(int seed, bool isDeveloper)
    {
        this.seed = seed;
        whim = new(seed);
        game = PlayedGame.InCity(isDeveloper, luck: new(seed));
        game.Reroute(relay.Before);
        game.Run(() => PlayerManager.Instance.Player.Received += (message, _) => Judge(message));
        habits =
        [
            (40, PressControl), (6, PressTwoControls), (4, HoldControl), (60, Fight), (8, () => Press(Anywhere())), (8, Drag), (3, TurnWheel),
            (8, PressKey), (4, Write), (10, () => Play(3 * whim.NextDouble())), (2, Look), (1, LookAway), (1, StopServer), (4, MendServer), (2, HarmLine),
        ];
    }

    /// <summary>The classes of all scenes, menus and dialogs in which he has done something.</summary>
    public SortedSet<string> Visited { get; } = [];
    public int DeedCount => deeds.Count;

    public void PlayRound(int length)
    {
        try
        {
            for (int i = 0; i < length; i++)
            {
                Visited.Add(Screen.GetType().Name);
                FollowWhim();
                Play(whim.Next(3) == 0 ? 0 : whim.NextDouble() / 2);
            }
            GoHome();
            CompareWithServer();
        }
        catch (Exception fault)
        {
            game.TakeErrors();
            string picture = game.Picture($"monkey-{seed}");
            throw new InvalidOperationException($"Monkey {seed} ({picture}), after\n{string.Join('\n', deeds.TakeLast(25))}\n", fault);
        }
    }

    /// <summary>Whatever he presses, the game asks for nothing that the server trips over, and reports no battle that it does not believe.</summary>
    static void Judge(IMessage message)
    {
        bool hasTripped = message is IReply { Rcode: Result.InternalError or Result.InvalidRequest } and not SendCheatCodeReply;
        Assert.False(hasTripped, $"{message.Descriptor.Name} {message}");
        Assert.False(message is EndQuestBattleReply { BattleResult: BattleResult.Cheating } or EndPvpBattleReply { BattleResult: BattleResult.Cheating });
    }

    void FollowWhim()
    {
        int lot = whim.Next(habits.Sum(habit => habit.Weight));
        habits.First(habit => (lot -= habit.Weight) < 0).Do();
    }

    /// <summary>The dialog, menu or scene that lies on top.</summary>
    Component Screen => game.Run(() =>
    {
        var scene = SceneController.Top;
        return Shown.All<DialogBehaviour>(scene.Node).LastOrDefault() ?? scene.MenuUIManager.GetTopMenu() ?? (Component)scene;
    });

    void Note(string deed) => deeds.Add($"{game.Host.RealTime.Now.TotalSeconds:F2} s, {Screen.GetType().Name}: {deed}");

    T OneOf<T>(IReadOnlyList<T> things) => things[whim.Next(things.Count)];

    /// <summary>Also in the margins of the window.</summary>
    Vector2 Anywhere() => new(whim.Next(-100, Canvas.Width + 100), whim.Next(-100, Canvas.Height + 100));

    static Vector2 MiddleOf(Component control) => control.Node.ToCanvas(control.Node.Middle);

    /// <summary>Those that nothing covers.</summary>
    Control[] Controls() => game.Run(() => Shown.All<Control>(game.Host.Root)
        .Where(control => control.Interactable && game.Host.Touches.Under(MiddleOf(control)) is [var top, ..] && top.Node.IsWithin(control.Node))
        .ToArray());

    /// <summary>All of one name count as one, or he would hardly ever press anything beside a list.</summary>
    Vector2 SomeControl()
    {
        Control[][] kinds = [.. Controls().GroupBy(control => control.Node.Name, (_, alike) => alike.ToArray())];
        return kinds.Length > 0 ? MiddleOf(OneOf(OneOf(kinds))) : Anywhere();
    }

    void PressControl()
    {
        var at = SomeControl();
        Press(at);
        if (whim.Next(5) == 0) Press(at);
    }

    void PressTwoControls()
    {
        var first = SomeControl();
        var second = SomeControl();
        Note($"two fingers on {NameAt(first)} and {NameAt(second)}");
        game.Touch(TouchPhase.Began, first);
        game.Touch(TouchPhase.Began, second, finger: 1);
        game.Touch(TouchPhase.Ended, first);
        game.Touch(TouchPhase.Ended, second, finger: 1);
        Play(.1);
    }

    void HoldControl() => Press(SomeControl(), seconds: 1.2);

    string NameAt(Vector2 at) => game.Run(() => game.Host.Touches.Under(at) is [var top, ..] ? top.Node.Name : "nothing");

    void Press(Vector2 at, double seconds = 0)
    {
        Note($"press {NameAt(at)} at {at} for {seconds} s");
        game.Touch(TouchPhase.Began, at);
        Play(seconds);
        game.Touch(TouchPhase.Ended, at);
        Play(0);
    }

    void Drag() => Drag(whim.Next(2) == 0 ? SomeControl() : Anywhere(), Anywhere());

    void Drag(Vector2 from, Vector2 to)
    {
        const int Steps = 4;
        Note($"drag from {from} to {to}");
        for (int step = 0; step <= Steps; step++)
        {
            game.Touch(step == 0 ? TouchPhase.Began : TouchPhase.Moved, Vector2.Lerp(from, to, step / (float)Steps));
            Play(0);
        }
        game.Touch(whim.Next(20) == 0 ? TouchPhase.Canceled : TouchPhase.Ended, to);
        Play(0);
    }

    /// <summary>Chance alone would hardly ever finish a battle.</summary>
    void Fight()
    {
        if (Screen is not CoreGameController { Playback: not null } battle) return;
        if (battle.BlockInput)
        {
            Play(1.5);
            return;
        }
        BattleTour.CheckViews(battle);
        var held = game.Run(() => ParameterManager.Instance.QuestParameter);
        if (!battle.IsPractice && !battle.IsRetired) Assert.Equal(held.HasParam ? held.Record!.Id : null, battle.Combat.Quest?.Id);
        if (game.Run(battle.Board.CheckViability) is var (first, second))
            Drag(battle.Board.GetCellCenterWorld(first), battle.Board.GetCellCenterWorld(second));
        else Press(battle.Board.GetCellCenterWorld(BoardView.CellOf(battle.BattleCore.Board.Pieces.First(piece => piece.IsSpecial))));
    }

    void TurnWheel() => game.Host.Touches.Hear(new Input.Wheel(Anywhere(), whim.Next(-9, 10)));

    void PressKey()
    {
        string key = OneOf(Keys);
        Note($"key {key}");
        game.Host.Touches.Hear(new Input.Key(key));
    }

    void Write() => game.Host.Touches.Hear(new Input.Text(OneOf(Texts)));

    void Look()
    {
        var window = OneOf(Windows);
        Note($"window {window}");
        game.Picture(window.Width, window.Height).Dispose();
    }

    /// <summary>The window is minimised for up to a day and a half.</summary>
    void LookAway()
    {
        var away = TimeSpan.FromSeconds(Math.Pow(2, whim.Next(18)));
        Note($"away for {away}");
        game.Host.Pause();
        WaitForServer();
        game.Host.Step(away);
        game.Host.Resume();
        inputSeenAt = game.Host.RealTime.Now;
    }

    void StopServer()
    {
        Note("server stops");
        WaitForServer();
        game.StopServer();
    }

    void MendServer()
    {
        WaitForServer();
        game.StartServer();
    }

    void HarmLine()
    {
        Fault[] faults = [OneOf(Faults), OneOf(Faults), OneOf(Faults)];
        Note($"line: {string.Join(", ", faults)}");
        WaitForServer();
        relay.HarmNext<ICmd>(faults);
    }

    /// <summary>At least one frame.</summary>
    void Play(double seconds)
    {
        var end = game.Host.RealTime.Now + TimeSpan.FromSeconds(seconds);
        do
        {
            WaitForServer();
            game.Step();
            if (game.Host.Touches.Enabled) inputSeenAt = game.Host.RealTime.Now;
            Assert.True(game.Host.RealTime.Now - inputSeenAt < LongestBlock, "The input stays off.");
        }
        while (game.Host.RealTime.Now < end);
    }

    /// <summary>Until the server is heard. A reply that the relay keeps back comes after the game has given it up.</summary>
    void WaitForServer()
    {
        if (game.Run(() => PlayerManager.Instance.Player.News) is { } news) Task.WaitAny(news, relay.Holding);
        if (!relay.Holding.IsCompleted) return;
        game.Host.Step(BeyondTimeOut);
        relay.Release();
    }

    /// <summary>With the buttons that a player sees, once server and line are sound again.</summary>
    void GoHome()
    {
        Note("going home");
        MendServer();
        relay.Harm = _ => Fault.None;
        game.Host.TimeScale = Math.Max(1, game.Host.TimeScale);
        game.Run(() => DebugConsoleOptions.Existing?.IsOpen = false);
        var end = game.Host.RealTime.Now + LongestWayHome;
        for (Play(2); !IsHome; Play(1))
        {
            Assert.True(game.Host.RealTime.Now < end, $"There is no way out of {Screen}.");
            // Retiring would hide a battle that stands still.
            if (Screen is CoreGameController { BlockInput: true }) continue;
            var controls = Controls();
            var way = WaysOut.SelectMany(name => controls.Where(control => control.Node.Name == name)).FirstOrDefault();
            if (way != null) Press(MiddleOf(way));
            else if (game.Host.Touches.Enabled) PressControl(); // the list of a drop-down has no button of its own
        }
        game.AssertFree();
    }

    bool IsHome => Screen is CitySceneController && game.Host.Touches.Enabled;

    /// <summary>A log-in brings all that the server has saved: it must bring nothing new.</summary>
    void CompareWithServer()
    {
        game.Ask(new GetSyncDataCmd());
        var known = game.Player.Save().Clone();
        var login = game.Run(() => PlayerManager.Instance.Login());
        game.WaitFor(() => login.IsDone, "The log-in");
        Assert.Equal(game.Player.Save().ToString(), known.ToString());
    }

    public void Dispose()
    {
        game.Dispose();
        relay.Dispose();
    }
}
