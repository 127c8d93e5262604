/*
 * Opens a window with an OpenGL 3.2 core context and lets Skia replay each recorded frame into the
 * window's own framebuffer. Open hands out a screen only when both the OpenGL and the Skia context
 * exist, which Show relies on; otherwise it releases what was created and returns null. Show
 * records a frame at the window's current pixel size, draws it on a surface kept between frames,
 * and swaps the buffers.
 */
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tavix.Engine;

/// <summary>A window that the graphics card draws through OpenGL.</summary>
sealed unsafe class GpuScreen : IScreen
{
    const uint GlRenderer = 0x1F01, GlRgba8 = 0x8058;
    const int StencilBits = 8;

    /// <summary>These renderers only emulate a graphics card, and are slower than drawing on the processors ourselves.</summary>
    static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic"];

    SDL_GLContextState* gl;
    GRContext? gpu;
    SKSurface? surface;
    SKSizeI surfaceSize;

    GpuScreen(SDL_Window* window) => Window = window;

    public SDL_Window* Window { get; }
    public string Renderer { get; private set; } = "";

    /// <summary>Opens a window; null if there is no real graphics card.</summary>
    public static GpuScreen? Open(string title, int width, int height, SDL_WindowFlags flags)
    {
        // SDL reads these attributes when it creates the window and the context, so they must be
        // set first.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        var screen = new GpuScreen(SDL_CreateWindow(title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL));
        if (screen.Start()) return screen;
        screen.Dispose();
        SDL_GL_ResetAttributes();
        return null;
    }

    bool Start()
    {
        if (Window != null) gl = SDL_GL_CreateContext(Window);
        if (gl == null) return false;
        // This needs a current context, which SDL_GL_CreateContext has just made current.
        var describe = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString"u8);
        Renderer = Marshal.PtrToStringUTF8((nint)describe(GlRenderer)) ?? "";
        // Matches part of the name, so "llvmpipe (LLVM)" is refused too. The context already
        // exists here, and Open disposes of it.
        if (SoftwareRenderers.Any(Renderer.Contains)) return false;
        // With GLX, looking up functions that begin with "egl" crashes.
        using var api = GRGlInterface.Create(function => function.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(function));
        gpu = api is null ? null : GRContext.CreateGl(api);
        SDL_GL_SetSwapInterval(1);
        return gpu is not null;
    }

    public void Show(Painter painter)
    {
        int width, height;
        SDL_GetWindowSizeInPixels(Window, &width, &height);
        if (width <= 0 || height <= 0) return;
        using var frame = painter.Record(width, height);
        SurfaceOf(new(width, height)).Canvas.DrawPicture(frame);
        // Submits the commands that Skia has batched, which must happen before the swap to be part
        // of this frame.
        gpu!.Flush();
        SDL_GL_SwapWindow(Window);
    }

    SKSurface SurfaceOf(SKSizeI size)
    {
        // If creation failed, the surface is null, so the next frame tries again even at the same
        // size.
        if (surface is not null && surfaceSize == size) return surface;
        surface?.Dispose();
        surfaceSize = size;
        using var target = new GRBackendRenderTarget(size.Width, size.Height, 0, StencilBits, new GRGlFramebufferInfo(0, GlRgba8));
        surface = SKSurface.Create(gpu, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        return surface ?? throw new InvalidOperationException("The graphics card returned no surface.");
    }

    /// <summary>Does nothing, since every frame is drawn completely.</summary>
    public void Invalidate() { }

    public void Dispose()
    {
        // Skia's objects live in the OpenGL context, so they go before it. The null checks cover a
        // Start that ended halfway.
        surface?.Dispose();
        gpu?.Dispose();
        if (gl != null) SDL_GL_DestroyContext(gl);
        if (Window != null) SDL_DestroyWindow(Window);
    }
}
