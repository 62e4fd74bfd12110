using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Kestrane.Engine.Windowing;

/// <summary>
/// Keeps news of the screens from SDL. When SDL 3.5 hears that the screen of a full-screen window has changed, it may read memory
/// that it has freed.
/// </summary>
static unsafe class ScreenNews
{
    public static void Allow(SDL_Window* window, bool may)
    {
        const int outputChanges = 4;
        var display = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display != 0 && NativeLibrary.TryLoad("libXrandr.so.2", out _))
            XRRSelectInput(display, XDefaultRootWindow(display), may ? outputChanges : 0);
    }

    [DllImport("libX11.so.6")]
    static extern nuint XDefaultRootWindow(nint display);

    [DllImport("libXrandr.so.2")]
    static extern void XRRSelectInput(nint display, nuint window, int events);
}
