/*
 * Lets Skia draw directly into the memory of SDL's window surface. Begin must come before the
 * drawing of each frame, since it asks SDL for the current memory and wraps it again only when it
 * has changed; Show then hands the finished pixels to the system.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kestrane.Engine.Windowing;

/// <summary>Draws with the processor, straight into the memory that the system copies to the screen.</summary>
sealed unsafe class ProcessorPresenter(SDL_Window* window) : Presenter
{
    SKSurface? surface;
    (nint Pixels, int Width, int Height) drawn;

    public override string Name => "processor";

    public override SKSurface? Begin()
    {
        // The system gives other memory whenever the window's size changes.
        var memory = SDL_GetWindowSurface(window);
        if (memory is null)
            return null;
        // Address and size are compared together, so going from 800x600 to 800x700 rebuilds the
        // surface even if the address stays.
        if (drawn == (memory->pixels, memory->w, memory->h))
            return surface;
        drawn = (memory->pixels, memory->w, memory->h);
        surface?.Dispose();
        surface = SKSurface.Create(
            new SKImageInfo(memory->w, memory->h, ColorType(memory->format), SKAlphaType.Opaque),
            memory->pixels,
            memory->pitch);
        return surface;
    }

    public override bool Show()
    {
        SDL_UpdateWindowSurface(window);
        return true;
    }

    public override void Dispose() => surface?.Dispose();

    static SKColorType ColorType(SDL_PixelFormat format) =>
        format is SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888
            ? SKColorType.Rgba8888
            : SKColorType.Bgra8888;
}
