using SDL;
using static SDL.SDL3;

namespace Tavix.Engine;

/// <summary>A message box of the desktop, for what the game cannot say in its own window.</summary>
public static unsafe class DesktopMessage
{
    /// <summary>Returns when the player has closed it; at once where there is no desktop.</summary>
    public static void ShowError(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
}
