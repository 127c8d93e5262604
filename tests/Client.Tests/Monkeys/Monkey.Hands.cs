using Game.Account;
using Game.Battle;
using Game.City;
using Game.Story;

namespace Client.Tests;

/// <summary>What the monkey does with fingers, wheel and keys.</summary>
partial class Monkey
{
    /// <summary>How much faster a battle runs when the monkey hurries through it.</summary>
    const float RushSpeed = 12;
    const double LongPress = 1.2;

    static readonly (int Width, int Height)[] Windows = [(108, 192), (80, 192), (192, 108), (256, 72), (1, 1), (101, 103)];
    static readonly string[] Keys = ["Escape", "Escape", "Escape", "Escape", "Return", "Backspace", "F1", "F2"];
    static readonly string[] Texts = ["Momo", "1", "7", "201", "-1", "99999999999", "<size=900>", "庭師", " ", "🌸"];

    /// <summary>A random point, sometimes in the margins of the window.</summary>
    Vector2 Anywhere() => new(random.Next(-100, Canvas.Width + 100), random.Next(-100, Canvas.Height + 100));

    static Vector2 MiddleOf(Component control) => control.Node.ToCanvas(control.Node.Middle);

    T[] Uncovered<T>() where T : TouchArea => game.Run(() => Shown.All<T>(game.Host.Root)
        .Where(area => game.Host.Touches.Under(MiddleOf(area)) is [var top, ..] && top.Node.IsWithin(area.Node)).ToArray());

    Control[] Controls() => [.. Uncovered<Control>().Where(control => control.Interactable && control.Node.IsInteractableInTree)];

    /// <summary>The objects in the garden, if that is the open screen.</summary>
    CityBase[] Things() => Screen is CitySceneController ? game.Run(() => CityController.Existing?.Objects.Values.ToArray()) ?? [] : [];

    CityBase? Selected => game.Run(() => CityController.Existing?.Selected);

    string KindOf(Component target) => target switch
    {
        CityBuilding building => $"{building.Kind}",
        CityBase thing => thing.GetType().Name,
        _ when target.Node.FindAbove<ObjectMenu>() is not null && Selected is { } owner => $"{KindOf(owner)}/{target.Node.Name}",
        Tab => target.Node.Name,
        _ => string.Concat($"{target.Node.Parent?.Name}/{target.Node.Name}".Where(letter => !char.IsDigit(letter))),
    };

    /// <summary>Presses the control that the monkey is most curious about, and mostly waits for the result.</summary>
    void Explore()
    {
        for (int glance = 0; glance < 30 && !game.Host.Touches.Enabled; glance++) Play(.1);
        var kinds = Uncovered<ScrollView>().Concat<Component>(Controls()).Concat(Things()).ToLookup(KindOf);
        if (kinds.Count == 0)
        {
            Press(Anywhere());
            Play(Playing.Rest);
            return;
        }
        string name = curiosity.Choose(Screen.GetType().Name, [.. kinds.Select(kind => (kind.Key, kind.Count())).Order()]);
        var target = OneOf([.. kinds[name]]);
        if (target is CityBase thing)
        {
            game.Run(() => CityController.Instance.Camera.Show(thing.Cells.Middle, CityCamera.StartScale));
            Press(game.PointOf(thing.Cells));
        }
        else if (target is ScrollView) Drag(MiddleOf(target), Anywhere());
        else if (target is Button button && random.Next(6) > 0) Try(button);
        else Press(MiddleOf(target), seconds: target is HoldingButton ? LongPress : 0);
        if (target is InputField) Write();
        Play(random.NextDouble() * Playing.Rest / 2);
    }

    /// <summary>Presses a button. One that changes nothing may be correct, so this is only noted in the diary.</summary>
    void Try(Button button)
    {
        Assert.True(button.IsWired, $"Nobody listens to {button.Node}.");
        string name = $"{button.Node}", before = Sight();
        bool canPress = game.Host.Touches is { Enabled: true, Only: null } && game.Host.TimeScale >= 1;
        Press(MiddleOf(button));
        Play(Playing.Rest);
        if (canPress && Sight() == before) Note($"nothing comes of {name}");

        string Sight() => $"{relay.Received.Count} {Shown.All<Component>(game.Host.Root).Count()} {string.Concat(Shown.Texts(game.Host.Root))}";
    }

    /// <summary>A random control. Those with the same name count as one, because otherwise almost all would be rows of lists.</summary>
    Vector2 SomeControl()
    {
        Control[][] kinds = [.. Controls().GroupBy(KindOf, (_, alike) => alike.ToArray())];
        return kinds.Length > 0 ? MiddleOf(OneOf(OneOf(kinds))) : Anywhere();
    }

    /// <summary>Presses a random control in haste: often twice, and whether input is on or not.</summary>
    void PressControl()
    {
        curiosity.LoseTrack();
        var at = SomeControl();
        Press(at);
        if (random.Next(2) == 0) Press(random.Next(2) == 0 ? at : SomeControl());
    }

    void PressTwoControls()
    {
        curiosity.LoseTrack();
        var first = SomeControl();
        var second = SomeControl();
        Note($"two fingers on {NameAt(first)} and {NameAt(second)}");
        game.Touch(TouchPhase.Began, first);
        game.Touch(TouchPhase.Began, second, finger: 1);
        game.Touch(TouchPhase.Ended, first);
        game.Touch(TouchPhase.Ended, second, finger: 1);
        Play(.1);
    }

    void HoldControl()
    {
        curiosity.LoseTrack();
        Press(SomeControl(), seconds: LongPress);
    }

    string NameAt(Vector2 at) => game.Run(() => game.Host.Touches.Under(at) is [var top, ..] ? top.Node.Name : "nothing");

    void Press(Vector2 at, double seconds = 0)
    {
        Note($"press {NameAt(at)} at {at} for {seconds} s");
        game.Touch(TouchPhase.Began, at);
        Play(seconds);
        game.Touch(TouchPhase.Ended, at);
        Play(0);
    }

    void Drag() => Drag(random.Next(2) == 0 ? SomeControl() : Anywhere(), Anywhere());

    void Drag(Vector2 from, Vector2 to)
    {
        const int Steps = 4;
        Note($"drag from {from} to {to}");
        for (int step = 0; step <= Steps; step++)
        {
            game.Touch(step == 0 ? TouchPhase.Began : TouchPhase.Moved, Vector2.Lerp(from, to, step / (float)Steps));
            Play(0);
        }
        game.Touch(random.Next(20) == 0 ? TouchPhase.Canceled : TouchPhase.Ended, to);
        Play(0);
    }

    /// <summary>Follows the tutorial, which chance alone would never complete.</summary>
    void FollowTutorial()
    {
        var bot = new TutorialBot(game);
        if (bot.HasBox || Screen is DialogChangeName && random.Next(2) == 0) PressControl();
        else if (Screen is CoreGameController { Playback: not null, IsOver: false } battle && !game.Shows<StoryStage>()) Rush(battle);
        else
        {
            Note("obey");
            bot.Step();
        }
        Play(random.NextDouble() * Playing.Rest);
    }

    /// <summary>Fights a battle, which chance alone would never finish.</summary>
    void Fight(CoreGameController battle)
    {
        if (random.Next(4) == 0) Rush(battle);
        else if (battle.BlockInput) Play(1.5);
        else Move(battle);
    }

    void Move(CoreGameController battle)
    {
        Note("move");
        BattleTour.CheckViews(battle);
        var held = game.Run(() => ParameterManager.Instance.QuestParameter);
        if (!battle.IsPractice && !battle.IsRetired) Assert.Equal(held.HasParam ? held.Record!.Id : null, battle.Combat.Quest?.Id);
        game.Act(battle);
    }

    /// <summary>
    /// Plays some turns at high speed, to leave time for the rest of the game. A battle that was given up stands still until the garden is there, and must
    /// not be set in motion again.
    /// </summary>
    void Rush(CoreGameController battle)
    {
        const int Turns = 25;
        float speed = game.Host.TimeScale;
        for (int turn = 0; turn < Turns && Screen == battle && battle is { IsOver: false, IsRetired: false }; turn++)
        {
            game.Host.TimeScale = RushSpeed;
            for (int glance = 0; glance < 50 && battle is { IsRunning: true, BlockInput: true, IsOver: false, IsRetired: false }; glance++) Play(.05);
            if (game.Host.TimeScale == RushSpeed) game.Host.TimeScale = speed;
            if (Screen != battle || battle.BlockInput) return;
            Move(battle);
        }
    }

    void TurnWheel() => game.Host.Touches.Enqueue(new Input.Wheel(Anywhere(), random.Next(-9, 10)));

    void PressKey()
    {
        curiosity.LoseTrack();
        string key = OneOf(Keys);
        Note($"key {key}");
        game.Host.Touches.Enqueue(new Input.Key(key));
        Play(0);
    }

    void Write() => game.Host.Touches.Enqueue(new Input.Text(OneOf(Texts)));

    void Look()
    {
        var window = OneOf(Windows);
        Note($"window {window}");
        game.Picture(window.Width, window.Height).Dispose();
    }
}
