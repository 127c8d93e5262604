using SDL;
using static SDL.SDL3;

namespace Tavix.Engine;

/// <summary>A message box of the desktop, for errors that the game cannot show in its own window.</summary>
public static unsafe class DesktopMessage
{
    /// <summary>Shows an error and returns when the player has closed it; at once if there is no desktop.</summary>
    public static void ShowError(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
}
