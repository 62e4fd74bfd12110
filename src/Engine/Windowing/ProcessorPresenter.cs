using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kestrane.Engine.Windowing;

/// <summary>Draws with the processor, straight into the memory that the system copies to the screen.</summary>
sealed unsafe class ProcessorPresenter(SDL_Window* window) : Presenter
{
    SKSurface? surface;
    SDL_Surface* memory;

    public override string Name => "processor";

    public override SKSurface? Begin()
    {
        var current = SDL_GetWindowSurface(window);
        if (current == memory)
            return surface;
        surface?.Dispose();
        memory = current;
        surface = memory is null
            ? null
            : SKSurface.Create(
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
