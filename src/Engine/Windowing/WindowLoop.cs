using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Kestrane.Engine.Core;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kestrane.Engine.Windowing;

/// <summary>Runs a game's frames in its window and sleeps between them.</summary>
sealed unsafe class WindowLoop : IDisposable
{
    readonly GameWindow window;
    readonly GameInstance game;
    readonly WindowOptions options;
    readonly WindowInput input;
    readonly FramePacer pacer;
    readonly SoundOutput sound;
    readonly PosixSignalRegistration[] signals =
    [
        PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close),
        PosixSignalRegistration.Create(PosixSignal.SIGINT, Close),
        PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close),
    ];

    readonly GCHandle self;
    int frames;
    int stillFrames;
    bool inFrame;
    bool isAway;
    bool isFocused;

    /// <summary>Shows the first frame.</summary>
    public WindowLoop(GameWindow window, GameInstance game, WindowOptions options)
    {
        (this.window, this.game, this.options) = (window, game, options);
        (input, pacer) = (new(window, game), new(window.Clock));
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&Watch, GCHandle.ToIntPtr(self));
        Frame();
        sound = new SoundOutput(game);
    }

    /// <summary>Waits until the next frame is due and shows it; false when there is none.</summary>
    public bool Next()
    {
        if (!Await())
            return false;
        Frame();
        return true;
    }

    public void Dispose()
    {
        KeptSize.Store(window.Handle);
        foreach (var signal in signals)
            signal.Dispose();
        sound.Dispose();
        SDL_RemoveEventWatch(&Watch, GCHandle.ToIntPtr(self));
        self.Free();
    }

    // A termination signal acts like the close button, so that the game saves first.
    static void Close(PosixSignalContext signal)
    {
        signal.Cancel = true;
        var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&quit);
    }

    // Some systems keep the program inside their own loop while a window is resized, and ask only here for a picture.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Watch(nint userData, SDL_Event* e)
    {
        const int live = 1;
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == live
            && GCHandle.FromIntPtr(userData).Target is WindowLoop { inFrame: false } loop)
        {
            loop.Frame();
        }
        return true;
    }

    void Frame()
    {
        inFrame = true;
        var isLast = ++frames == options.Frames;
        if (isLast)
            game.Invalidate();
        window.Measure();

        // After a second without motion the frame rate drops; a touch still gets its frame at once.
        pacer.Period = (stillFrames > Time.TargetFrameRate ? 2.0 : 1.0) / Time.TargetFrameRate;
        game.Step(pacer.Begin());
        stillFrames = game.NeedsDrawing ? 0 : stillFrames + 1;
        pacer.WaitsForVSync = !isAway && game.NeedsDrawing && Draw(isLast);
        game.EndFrame();
        if (isLast)
            game.Quit();
        inFrame = false;
    }

    bool Draw(bool isLast)
    {
        if (window.Presenter.Begin() is not { } surface)
            return false;
        game.Draw(surface.Canvas);
        if (isLast && options.Screenshot is not null)
            Save(surface, options.Screenshot);
        if (!window.Present())
        {
            Log.Warning("[Window] The graphics device was lost; reopening the window.");
            window.Reopen();
            game.Invalidate();
        }
        return window.Presenter.WaitsForVSync;
    }

    void Save(SKSurface surface, string file) =>
        Log.Guard("[Window]", () =>
        {
            using var bitmap = new SKBitmap(window.PixelSize.Width, window.PixelSize.Height);
            surface.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, 0, 0);
            using var stream = File.Create(file);
            bitmap.Encode(stream, SKEncodedImageFormat.Png, 100);
        });

    // Sleeps until the next frame is due; false when there is none.
    bool Await()
    {
        SDL_Event e;
        while (!game.HasQuit && SDL_WaitEventTimeout(&e, isAway ? window.TakeMillisecondsToWake() : pacer.MillisecondsLeft))
        {
            if (input.Handle(e))
                pacer.ScheduleSoon();
            else if (e.Type == SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED)
                sound.Welcome(e.adevice);
            else
                Handle(e.Type);
        }
        return !game.HasQuit;
    }

    void Pause(bool paused)
    {
        GameWindow.LetScreenSleep(paused || window.ScreenMaySleep);
        game.Pause(paused);
    }

    void Handle(SDL_EventType type)
    {
        if (type is SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_TERMINATING)
            game.Quit();
        if (type is < SDL_EventType.SDL_EVENT_WINDOW_FIRST or > SDL_EventType.SDL_EVENT_WINDOW_LAST)
            return;
        if (type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED)
            game.Invalidate();
        var state = SDL_GetWindowFlags(window.Handle);
        Follow(ref isFocused, state.HasFlag(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS), game.Focus);

        // Wayland tells no program that it was minimised, only that nobody sees it. macOS can also hide a whole program.
        var away = SDL_WindowFlags.SDL_WINDOW_MINIMIZED
            | (SDL_GetCurrentVideoDriver() == "wayland" ? SDL_WindowFlags.SDL_WINDOW_OCCLUDED : 0)
            | (OperatingSystem.IsMacOS() && window.FramesShown > 0 ? SDL_WindowFlags.SDL_WINDOW_HIDDEN : 0);
        Follow(ref isAway, (state & away) != 0, Pause);

        static void Follow(ref bool known, bool now, Action<bool> tell)
        {
            if (known == now)
                return;
            known = now;
            tell(now);
        }
    }
}
