using Kestrane.Engine.Storage;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kestrane.Engine.Windowing;

/// <summary>How large the window was left.</summary>
static unsafe class KeptSize
{
    const SDL_WindowFlags AnyFilling = SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
    const string WidthKey = "window-width";
    const string HeightKey = "window-height";
    const string FillingKey = "window-filling";

    /// <summary>Whether it was maximised or full screen.</summary>
    public static SDL_WindowFlags Filling => (SDL_WindowFlags)Preferences.GetInt(FillingKey);

    /// <summary>The size to open with; at first one that suits the screen.</summary>
    public static SKSizeI Read()
    {
        var room = new SDL_Rect { w = 1920, h = 1080 };
        SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room);

        // In a low window the wide layout has the larger letters.
        var height = (int)(room.h * 0.88f);
        var width = room.h < 850 ? height * 16 / 9 : height * 9 / 16;
        return new(Math.Min(Preferences.GetInt(WidthKey, width), room.w), Math.Min(Preferences.GetInt(HeightKey, height), room.h));
    }

    /// <summary>Keeps how large a window is.</summary>
    public static void Store(SDL_Window* window)
    {
        var state = SDL_GetWindowFlags(window);
        Preferences.SetInt(FillingKey, (int)(state & AnyFilling));
        int width, height;
        if ((state & (AnyFilling | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) != 0 || !SDL_GetWindowSize(window, &width, &height))
            return;
        Preferences.SetInt(WidthKey, width);
        Preferences.SetInt(HeightKey, height);
    }
}
