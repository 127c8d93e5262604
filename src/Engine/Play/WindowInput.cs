using SDL;
using static SDL.SDL3;

namespace Tavix.Engine;

/// <summary>Passes the player's mouse, fingers and keys from a window to the game.</summary>
sealed unsafe class WindowInput(GameHost game, SDL_Window* window)
{
    /// <summary>The pixels per inch of a display without scaling.</summary>
    const float PlainPixelsPerInch = 96;
    const int FirstButton = 1, SecondButton = 3;

    const SDL_Keymod Commands = SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI, Letters = SDL_Keymod.SDL_KMOD_ALT | SDL_Keymod.SDL_KMOD_MODE;

    Canvas canvas;
    InputField? written;
    int width, height;
    float density;

    /// <summary>Reads the window's size and display again, since both may have changed.</summary>
    public void Frame()
    {
        int w, h;
        SDL_GetWindowSizeInPixels(window, &w, &h);
        width = w;
        height = h;
        canvas = Canvas.In(w, h);
        density = SDL_GetWindowPixelDensity(window);
        if (canvas.Scale <= 0) return;
        game.Touches.UnitsPerInch = PlainPixelsPerInch * SDL_GetWindowDisplayScale(window) / canvas.Scale;
        FollowWriting();
    }

    /// <summary>Switches the input method on only while the player is writing, and places its window beside the caret.</summary>
    void FollowWriting()
    {
        var field = game.Touches.Selected;
        if (field != written)
        {
            if (written is not null) SDL_ClearComposition(window);
            if (field is null) SDL_StopTextInput(window);
            else SDL_StartTextInput(window);
            written = field;
        }
        if (field is null) return;
        var (top, bottom) = field.CaretPlace;
        var (from, to) = (canvas.From(top) / density, canvas.From(bottom) / density);
        SDL_Rect caret = new() { x = (int)from.X, y = (int)from.Y, w = 1, h = (int)(to.Y - from.Y) };
        SDL_SetTextInputArea(window, &caret, 0);
    }

    public void Handle(in SDL_Event e)
    {
        if (Translate(e) is { } input) game.Touches.Enqueue(input);
    }

    Input? Translate(in SDL_Event e) => e.Type switch
    {
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN => Mouse(TouchPhase.Began, e.button.button, e.button.x, e.button.y),
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP => Mouse(TouchPhase.Ended, e.button.button, e.button.x, e.button.y),
        SDL_EventType.SDL_EVENT_MOUSE_MOTION => Mouse(TouchPhase.Moved, HeldButton(e.motion.state), e.motion.x, e.motion.y),
        SDL_EventType.SDL_EVENT_FINGER_DOWN => Finger(TouchPhase.Began, e.tfinger),
        SDL_EventType.SDL_EVENT_FINGER_MOTION => Finger(TouchPhase.Moved, e.tfinger),
        SDL_EventType.SDL_EVENT_FINGER_UP => Finger(TouchPhase.Ended, e.tfinger),
        SDL_EventType.SDL_EVENT_FINGER_CANCELED => Finger(TouchPhase.Canceled, e.tfinger),
        SDL_EventType.SDL_EVENT_MOUSE_WHEEL => new Input.Wheel(canvas.At(e.wheel.mouse_x * density, e.wheel.mouse_y * density), e.wheel.y),
        SDL_EventType.SDL_EVENT_KEY_DOWN =>
            new Input.Key(SDL_GetKeyName(e.key.key) ?? "", e.key.repeat, (e.key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0, IsCommand(e.key.mod)),
        SDL_EventType.SDL_EVENT_TEXT_INPUT => new Input.Text(e.text.GetText() ?? ""),
        SDL_EventType.SDL_EVENT_TEXT_EDITING => new Input.Composition(e.edit.GetText() ?? "", e.edit.start, e.edit.length),
        _ => null,
    };

    /// <summary>
    /// Whether the held modifiers make a key a shortcut. Windows reports AltGr, with which many keyboards type letters and "@", as Control and Alt.
    /// </summary>
    static bool IsCommand(SDL_Keymod held) => (held & Commands) != 0 && (held & Letters) == 0;

    static int HeldButton(SDL_MouseButtonFlags held) => (held & SDL_MouseButtonFlags.SDL_BUTTON_RMASK) != 0 ? SecondButton : FirstButton;

    Input.Touch? Mouse(TouchPhase phase, int button, float x, float y)
    {
        long? finger = button switch { FirstButton => 0, SecondButton => Engine.Finger.SecondButton, _ => null };
        return finger is { } id ? new(phase, id, canvas.At(x * density, y * density)) : null;
    }

    /// <summary>Returns null for a pen, which is also reported as the mouse.</summary>
    Input.Touch? Finger(TouchPhase phase, in SDL_TouchFingerEvent f) =>
        f.touchID == SDL_PEN_TOUCHID ? null : new(phase, 1 + (long)f.fingerID, canvas.At(f.x * width, f.y * height));
}

/// <summary>The desktop's clipboard.</summary>
sealed class DesktopClipboard : Clipboard
{
    public override string Text { get => SDL_GetClipboardText() ?? ""; set => SDL_SetClipboardText(value); }
}
