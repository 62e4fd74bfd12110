using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kestrane.Engine.Windowing;

/// <summary>Draws through OpenGL.</summary>
sealed unsafe class OpenGLPresenter : Presenter
{
    const int ColorFormat = 0x8058; // RGBA, 8 bits each
    const int RendererName = 0x1F01;

    static readonly string[] softwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Software Rasterizer", "GDI Generic"];

    readonly SDL_Window* window;
    readonly SDL_GLContextState* state;
    readonly GRContext context;
    readonly delegate* unmanaged<int> resetStatus;
    GRBackendRenderTarget? target;
    SKSurface? surface;

    OpenGLPresenter(SDL_Window* window, SDL_GLContextState* state, GRContext context)
    {
        this.window = window;
        this.state = state;
        this.context = context;
        resetStatus = (delegate* unmanaged<int>)SDL_GL_GetProcAddress("glGetGraphicsResetStatus"u8);
        var getString = (delegate* unmanaged<int, byte*>)SDL_GL_GetProcAddress("glGetString"u8);
        Name = $"OpenGL, {Marshal.PtrToStringUTF8((nint)getString(RendererName))}";
        SDL_GL_SetSwapInterval(1);
    }

    public override string Name { get; }

    public override bool WaitsForVSync => true;

    /// <summary>
    /// Whether a graphics card does the work. Without one, drawing with the processor takes a fifth of the time.
    /// </summary>
    public bool HasCard => !softwareRenderers.Any(name => Name.Contains(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>Whether it is worth the time to ask for OpenGL.</summary>
    public static bool MayHaveCard =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidiactl");

    /// <summary>Sets the attributes that the window must be created with.</summary>
    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_RESET_NOTIFICATION, 1);
    }

    /// <summary>Starts drawing in a window; null when OpenGL is not usable.</summary>
    public static OpenGLPresenter? Create(SDL_Window* window)
    {
        var state = SDL_GL_CreateContext(window);
        if (state is null)
            return null;

        // Some systems hand out functions of EGL for a context that is not one of EGL, and those crash.
        using var functions = GRGlInterface.Create(name => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name));
        if (functions is not null && GRContext.CreateGl(functions) is { } context)
            return new OpenGLPresenter(window, state, context);
        SDL_GL_DestroyContext(state);
        return null;
    }

    public override SKSurface? Begin()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        if (target is not null && (target.Width, target.Height) == (width, height))
            return surface;
        surface?.Dispose();
        target?.Dispose();
        target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, ColorFormat));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        return surface;
    }

    public override bool Show()
    {
        context.Flush();
        context.PurgeUnusedResources(30_000); // The pictures of screens that are gone would stay on the card.
        return SDL_GL_SwapWindow(window) && !context.IsAbandoned && (resetStatus is null || resetStatus() == 0);
    }

    public override void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
        SDL_GL_DestroyContext(state);
    }
}
