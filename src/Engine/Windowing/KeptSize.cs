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
        var room = Room();

        // Up to this height the processor alone draws it smoothly.
        var height = Math.Min((int)(room.h * 0.88f), 1080);
        var width = room.w > room.h ? height * 16 / 9 : height * 9 / 16;
        return new(Math.Min(Preferences.GetInt(WidthKey, width), room.w), Math.Min(Preferences.GetInt(HeightKey, height), room.h));
    }

    /// <summary>
    /// Brings the frame of a new window onto the screen. SDL centres what is inside, so that the title bar of a high one would
    /// lie above the edge. Where this is up to a window manager, there is no frame yet.
    /// </summary>
    public static void FitFrame(SDL_Window* window)
    {
        var room = Room();
        int width, height, top, left, bottom, right;
        SDL_GetWindowSize(window, &width, &height);
        SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
        if (height <= room.h - 2 * top)
            return;
        SDL_SetWindowSize(window, width, Math.Min(height, room.h - top - bottom));
        SDL_SetWindowPosition(window, (int)SDL_WINDOWPOS_CENTERED, room.y + top);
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

    static SDL_Rect Room()
    {
        var room = new SDL_Rect { w = 1920, h = 1080 };
        SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room);
        return room;
    }
}
