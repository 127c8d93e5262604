using SDL;

namespace Tavix.Engine;

/// <summary>A window of the desktop that can show frames.</summary>
unsafe interface IScreen : IDisposable
{
    SDL_Window* Window { get; }
    /// <summary>The name of what draws the window.</summary>
    string Renderer { get; }

    void Show(Painter painter);

    /// <summary>Called when the window's content may be lost.</summary>
    void Invalidate();
}
