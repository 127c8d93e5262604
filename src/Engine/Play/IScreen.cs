using SDL;

namespace Tavix.Engine;

/// <summary>A window of the desktop, and a way to bring frames into it.</summary>
unsafe interface IScreen : IDisposable
{
    SDL_Window* Window { get; }
    /// <summary>Who draws.</summary>
    string Renderer { get; }

    void Show(Painter painter);

    /// <summary>Something has happened to the window: what it showed may be lost.</summary>
    void Forget();
}
