using SDL;
using static SDL.SDL3;

namespace Tavix.Engine;

/// <summary>A window that is drawn by the processors.</summary>
sealed unsafe class ProcessorScreen : IScreen
{
    readonly FrameBuffer frameBuffer = new();
    /// <summary>A buffer to draw into if the window's pixels have another format.</summary>
    SDL_Surface* between;

    public ProcessorScreen(string title, int width, int height, SDL_WindowFlags flags)
    {
        // On these two systems the window accepts plain pixels, so the driver of the graphics card need not be loaded. Elsewhere that may be the only
        // way.
        if (SDL_GetCurrentVideoDriver() is "x11" or "windows") SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        Window = SDL_CreateWindow(title, width, height, flags);
        if (Window == null || SDL_GetWindowSurface(Window) == null) throw new PlatformNotSupportedException("No window can be opened: " + SDL_GetError());
    }

    public SDL_Window* Window { get; }
    public string Renderer => "processor";

    public void Show(Painter painter)
    {
        var surface = SDL_GetWindowSurface(Window); // resizing the window frees the previous surface
        if (surface == null || surface->w == 0 || surface->h == 0) return;
        var drawn = surface->format is SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888 ? surface : Between(surface);
        if (!frameBuffer.Show(painter, drawn->pixels, drawn->pitch, drawn->w, drawn->h)) return;
        if (drawn != surface) SDL_BlitSurface(drawn, null, surface, null);
        SDL_UpdateWindowSurface(Window);
    }

    SDL_Surface* Between(SDL_Surface* surface)
    {
        if (between != null && between->w == surface->w && between->h == surface->h) return between;
        SDL_DestroySurface(between);
        between = SDL_CreateSurface(surface->w, surface->h, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
        return between != null ? between : throw new InsufficientMemoryException(SDL_GetError());
    }

    public void Invalidate() => frameBuffer.Invalidate();

    public void Dispose()
    {
        frameBuffer.Dispose();
        SDL_DestroySurface(between);
        SDL_DestroyWindow(Window);
    }
}
