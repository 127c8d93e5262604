/*
 * Plays the window's real loop and checks which SDL events reach the game and in what order. A
 * routine on the Player component pushes events into SDL's queue and yields frames, so that
 * window.Run can take them in before the next step. What the game notices is written to
 * Player.Heard, and that list is compared at the end. The theory about slow displays only
 * calculates with DrawingPace and needs no window.
 */
using SDL;
using static SDL.SDL3;

namespace Tavix.Engine.Tests;

/// <summary>The real window's loop, on an invisible desktop. A program can have only one, so only one test plays in it.</summary>
public sealed unsafe class WindowTests
{
    /// <summary>
    /// Its callbacks, the button's listener and the routine write into the same list, so Heard also
    /// proves the order between them.
    /// </summary>
    sealed class Player : Component
    {
        public readonly List<string> Heard = [];

        protected override void OnFrame()
        {
            if (Host.Touches.WasPressed("Escape")) Heard.Add("back");
        }

        protected override void OnFocusLost() => Heard.Add("away");
        protected override void OnGameQuit() => Heard.Add("quit");
    }

    [Fact]
    public void Window_events_reach_the_game_even_in_a_tiny_window()
    {
        // SDL chooses its drivers when video and audio start, so both hints must be set before the
        // window is made. The override priority lets them win over environment variables.
        SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "dummy"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "dummy"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        using var fonts = Played.Fonts();
        using var game = Played.Game(host => host.Fonts = fonts);
        using var window = new Window(game.Host, "Test");
        var player = game.Host.Root.Add<Player>();
        var button = game.Host.Root.Box(SkiaSharp.SKColors.Red, 0, 0, 100, 100).Add<Button>();
        button.Clicks.Listen(player, _ => player.Heard.Add("click"));
        var field = game.Host.Root.Add("Field").FromTop(0, 200, 400, 80).Add<InputField>();
        field.Text = "B";

        IEnumerator<Wait> Play()
        {
            Resize(200, 200);
            yield return Wait.Frame;
            yield return Wait.Frame;
            // Both places get a full click, but only the second may reach the button: Heard
            // expects a single "click".
            foreach (float x in new[] { 5, 48 }) // in the margin, and in the canvas's upper left corner
            {
                Push(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, x = x, y = 5 } });
                Push(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, button = 1, x = x, y = 5 } });
                yield return Wait.Frame;
                yield return Wait.Frame;
            }
            // A pen is reported as a mouse and as a finger. Two fingers would click nothing in the garden.
            Push(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1 } });
            Push(new() { tfinger = new() { type = SDL_EventType.SDL_EVENT_FINGER_DOWN, touchID = SDL_PEN_TOUCHID, fingerID = (SDL_FingerID)1 } });
            yield return Wait.Frame;
            yield return Wait.Frame;
            // Taken while the pen is still down. Counting the mouse and the finger separately
            // would give "2 finger".
            player.Heard.Add($"{game.Host.Touches.Fingers.Count} finger");
            Push(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, button = 1 } });
            Push(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_ESCAPE } });
            yield return Wait.Frame;
            field.Select();
            // A Polish "ą" on Windows: AltGr is reported as Control and Alt, but must not select everything.
            const SDL_Keymod altGr = SDL_Keymod.SDL_KMOD_LCTRL | SDL_Keymod.SDL_KMOD_RALT;
            // If this selected everything, the "ą" would replace the "B". The expected "ąB" shows
            // that the caret stayed in front of it.
            Push(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_A, mod = altGr } });
            yield return Wait.Frame;
            // The letter goes straight into the game's input queue, so this step tests the field
            // and not the window's handling of text events.
            game.Host.Touches.Enqueue(new Input.Text("ą"));
            yield return Wait.Frame;
            player.Heard.Add(field.Text);
            Push(new() { type = (uint)SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED }); // headphones, on a machine that had no sound
            // If no speaker appears, the routine stays here, the last two events are never pushed,
            // and the comparison of Heard fails after 200 frames.
            yield return Wait.Until(() => game.Host.Speaker is not null);
            Push(new() { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST });
            Push(new() { type = (uint)SDL_EventType.SDL_EVENT_QUIT });
        }
        player.StartRoutine(Play());
        // The 200 frames are only an upper limit. Fewer than that in FramesPlayed prove that the
        // quit event ended the loop.
        window.Run(frames: 200);

        Assert.Equal(["click", "1 finger", "back", "ąB", "away", "quit"], player.Heard);
        Assert.InRange(window.FramesPlayed, 1, 199);
        Assert.Empty(game.TakeErrors());
    }

    /// <summary>
    /// A rate of 0, which SDL gives when it doesn't know the rate, counts as 60, and anything
    /// faster is held at 60. Slower displays keep their own rate, so 30 gives a frame time of 1/30
    /// second.
    /// </summary>
    [Theory]
    [InlineData(0, 60), InlineData(30, 30), InlineData(59.94f, 59.94f), InlineData(60, 60), InlineData(144, 60)]
    public void A_slow_display_slows_the_frames_down_and_a_fast_one_changes_nothing(float refreshRate, float frames) =>
        Assert.Equal(frames, 1 / DrawingPace.FrameTime(refreshRate).TotalSeconds, .001);

    /// <summary>
    /// SDL copies the event into its queue, so a pointer to the parameter is enough.
    /// </summary>
    static void Push(SDL_Event e) => SDL_PushEvent(&e);

    static void Resize(int width, int height)
    {
        // SDL allocates this array for the caller, so it must be freed here. The first entry is
        // the test's only window.
        using var windows = SDL_GetWindows();
        SDL_SetWindowSize(windows![0], width, height);
    }
}
