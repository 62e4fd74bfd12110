using System.Diagnostics;
using System.Runtime.InteropServices;
using Kestrane.Engine.Core;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Platform;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Kestrane.Engine.Windowing;

/// <summary>The window that shows a game.</summary>
public sealed unsafe class GameWindow : IHost, IDisposable
{
    const SDL_WindowFlags Flags =
        SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;

    readonly string title;
    WindowOptions options;
    SDL_Cursor* hand;
    long? wakeAt;

    internal GameWindow(GameOptions game, WindowOptions options)
    {
        title = game.Product;
        this.options = options;

        // Touches must not also arrive as mouse events, and software frames go straight to the screen; on macOS
        // SDL can only show them through the card.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);
        if (!OperatingSystem.IsMacOS())
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);

        // A click that brings the window to the front also presses what it hits.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        SDL_SetAppMetadata(game.Product, game.Version, game.ApplicationId);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new WindowException($"There is no screen to open a window on ({SDL_GetError()}).");
        ScreenMaySleep = true;
        TaskScheduler.UnobservedTaskException += LogFailure;
    }

    /// <inheritdoc/>
    public TimeProvider Clock => TimeProvider.System;

    /// <inheritdoc/>
    public SKSizeI PixelSize { get; private set; }

    /// <inheritdoc/>
    /// <remarks>
    /// A window is as large as its player makes it: a slim one reports a phone's inches, a broad one a tablet's.
    /// </remarks>
    public float Dpi =>
        Math.Max(PixelSize.Width, PixelSize.Height) is var side && side < 1.61f * Math.Min(PixelSize.Width, PixelSize.Height)
        ? 320f * side / 2560
        : 420f * side / 1920;

    /// <inheritdoc/>
    public SKRectI SafeArea => SKRectI.Create(PixelSize);

    /// <inheritdoc/>
    public bool ScreenMaySleep
    {
        get;
        set
        {
            field = value;
            LetScreenSleep(value);
        }
    }

    /// <inheritdoc/>
    public bool IsFullScreen
    {
        get => SDL_GetWindowFlags(Handle).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set
        {
            ScreenNews.Allow(Handle, !value);
            SDL_SetWindowFullscreen(Handle, value);
        }
    }

    /// <inheritdoc/>
    public bool ShowsHand
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (hand is null)
                hand = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER);
            SDL_SetCursor(value ? hand : SDL_GetDefaultCursor());
        }
    }

    /// <inheritdoc/>
    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <inheritdoc/>
    public string Language
    {
        get
        {
            // These overrule the variable that SDL looks at first.
            foreach (var name in (string[])["LANGUAGE", "LC_ALL", "LC_MESSAGES"])
            {
                if (Environment.GetEnvironmentVariable(name) is { Length: > 0 } chosen)
                    return chosen.Split(':', '.')[0];
            }

            using var locales = SDL_GetPreferredLocales();
            if (locales is not { Count: > 0 })
                return "en";
            var country = Marshal.PtrToStringUTF8((nint)locales[0].country);
            return Marshal.PtrToStringUTF8((nint)locales[0].language) + (country is null ? "" : "-" + country);
        }
    }

    /// <inheritdoc/>
    public bool HasDarkTheme => SDL_GetSystemTheme() == SDL_SystemTheme.SDL_SYSTEM_THEME_DARK;

    /// <inheritdoc/>
    public float? Battery
    {
        get
        {
            int percent;
            SDL_GetPowerInfo(null, &percent);
            return percent < 0 ? null : percent / 100f;
        }
    }

    /// <inheritdoc/>
    public BatteryStatus BatteryStatus =>
        SDL_GetPowerInfo(null, null) switch
        {
            SDL_PowerState.SDL_POWERSTATE_ON_BATTERY => BatteryStatus.Discharging,
            SDL_PowerState.SDL_POWERSTATE_CHARGING => BatteryStatus.Charging,
            SDL_PowerState.SDL_POWERSTATE_CHARGED => BatteryStatus.Full,
            _ => BatteryStatus.Unknown,
        };

    /// <inheritdoc/>
    public string Renderer => Presenter.Name;

    internal SDL_Window* Handle { get; private set; }

    internal Presenter Presenter { get; private set; } = null!;

    /// <summary>How many frames it has shown since it opened; until the first one it is hidden.</summary>
    internal int FramesShown { get; private set; }

    /// <summary>Opens a window, plays a game in it until it ends, and returns the game's exit code.</summary>
    /// <param name="game">What the game is started with.</param>
    /// <param name="options">How the window opens.</param>
    /// <param name="start">Opens the first scene.</param>
    public static int Run(GameOptions game, WindowOptions options, Action start)
    {
        using var window = new GameWindow(game, options);
        using var instance = new GameInstance(game, window);
        window.Open();
        start();
        using var loop = new WindowLoop(window, instance, options);
        while (loop.Next())
        {
        }
        return instance.ExitCode;
    }

    /// <summary>Shows a message of the system, also without a game, and waits until it is closed.</summary>
    public static void ShowMessage(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, text, null);

    /// <inheritdoc/>
    /// <remarks>Windows would misread the escaped letters in the address of a file.</remarks>
    public bool OpenAddress(string address) =>
        SDL_OpenURL(OperatingSystem.IsWindows() && address.StartsWith("file:") ? new Uri(address).LocalPath : address);

    /// <inheritdoc/>
    public void Notify(string title, string text)
    {
        // On macOS the icon in the Dock would jump without end.
        SDL_FlashWindow(
            Handle,
            OperatingSystem.IsMacOS() ? SDL_FlashOperation.SDL_FLASH_BRIEFLY : SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
        var folders = (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator).Where(Path.IsPathRooted);
        if (folders.Select(folder => Path.Combine(folder, "notify-send")).FirstOrDefault(File.Exists) is { } notifier)
            Log.Guard("[Window]", () => Process.Start(notifier, ["--", title, text]).Dispose());
    }

    /// <inheritdoc/>
    public void WakeAfter(TimeSpan time) =>
        wakeAt = Environment.TickCount64 + (long)time.TotalMilliseconds + 50; // rather late than early

    /// <summary>
    /// How long a minimised window may sleep; -1 for indefinitely. A wake time that has passed is reported once.
    /// </summary>
    internal int TakeMillisecondsToWake()
    {
        var left = wakeAt - Environment.TickCount64;
        if (left <= 0)
            wakeAt = null;
        return left is { } time ? (int)Math.Clamp(time, 0, int.MaxValue) : -1;
    }

    /// <inheritdoc/>
    public void Minimize() => SDL_MinimizeWindow(Handle);

    /// <inheritdoc/>
    public void Resize(SKSizeI size)
    {
        var density = SDL_GetWindowPixelDensity(Handle);
        SDL_SetWindowSize(Handle, (int)(size.Width / density), (int)(size.Height / density));
    }

    /// <inheritdoc/>
    public void SetTextEntry(SKRectI? area)
    {
        if (area is not { } pixels)
        {
            SDL_StopTextInput(Handle);
            return;
        }
        var density = SDL_GetWindowPixelDensity(Handle);
        var rectangle = new SDL_Rect
        {
            x = (int)(pixels.Left / density),
            y = (int)(pixels.Top / density),
            w = (int)(pixels.Width / density),
            h = (int)(pixels.Height / density),
        };
        SDL_SetTextInputArea(Handle, &rectangle, 0);
        SDL_StartTextInput(Handle);
    }

    /// <inheritdoc/>
    public void Write(LogLine line) => Console.Error.WriteLine(line);

    /// <inheritdoc/>
    public void Dispose()
    {
        TaskScheduler.UnobservedTaskException -= LogFailure;
        Close();
        SDL_Quit();
    }

    /// <summary>Opens the window, by default as it was left, unless it is open.</summary>
    internal void Open()
    {
        if (Handle is not null)
            return;
        Open(options.Size ?? KeptSize.Read());
        if (options.Size is not null)
            return;
        SDL_SetWindowMinimumSize(Handle, 320, 320);
        KeptSize.FitFrame(Handle);
        var filling = KeptSize.Filling;
        if (filling.HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED))
            SDL_MaximizeWindow(Handle);
        if (filling.HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN))
            IsFullScreen = true;
    }

    internal static void LetScreenSleep(bool may) => _ = may ? SDL_EnableScreenSaver() : SDL_DisableScreenSaver();

    /// <summary>Shows what was drawn; false when the graphics card was lost.</summary>
    internal bool Present()
    {
        if (FramesShown++ == 0)
            SDL_ShowWindow(Handle);
        return Presenter.Show();
    }

    internal void Measure()
    {
        int width, height;
        if (SDL_GetWindowSizeInPixels(Handle, &width, &height))
            PixelSize = new(width, height);
    }

    /// <summary>Reopens the window after the graphics device was lost; without it if that was at the first frame.</summary>
    internal void Reopen()
    {
        KeptSize.Store(Handle);
        options = options with { Size = null, Renderer = FramesShown > 1 ? options.Renderer : RendererKind.Processor };
        Close();
        Open();
    }

    void LogFailure(object? sender, UnobservedTaskExceptionEventArgs failure) =>
        Write(new(LogLevel.Error, $"[Tasks] {failure.Exception.InnerException}", ""));

    void Open(SKSizeI size)
    {
        Presenter = WithOpenGL(size) ?? WithProcessor(size);
        Measure();
        if (options.Icon is { } icon)
            Show(icon);
    }

    Presenter? WithOpenGL(SKSizeI size)
    {
        var isForced = options.Renderer == RendererKind.OpenGL;
        if (!isForced && (options.Renderer == RendererKind.Processor || !OpenGLPresenter.MayHaveCard))
            return null;
        OpenGLPresenter.Prepare();
        Handle = SDL_CreateWindow(title, size.Width, size.Height, Flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        var presenter = OpenGLPresenter.Create(Handle);
        if (isForced && presenter is null)
            throw new WindowException($"OpenGL cannot be used here ({SDL_GetError()}).");
        if (isForced || presenter is { HasCard: true })
            return presenter;
        presenter?.Dispose();
        SDL_DestroyWindow(Handle);
        return null;
    }

    ProcessorPresenter WithProcessor(SKSizeI size)
    {
        Handle = SDL_CreateWindow(title, size.Width, size.Height, Flags);
        return Handle is null
            ? throw new WindowException($"The window cannot open ({SDL_GetError()}).")
            : new ProcessorPresenter(Handle);
    }

    void Show(Painting icon)
    {
        const int side = 128;
        using var bitmap = new SKBitmap(side, side, SKColorType.Bgra8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        icon.Paint(canvas, new(side, side));
        var surface = SDL_CreateSurfaceFrom(
            side, side, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, bitmap.GetPixels(), bitmap.RowBytes);
        SDL_SetWindowIcon(Handle, surface);
        SDL_DestroySurface(surface);
    }

    void Close()
    {
        Presenter?.Dispose();
        SDL_DestroyWindow(Handle);
        Handle = null;
        FramesShown = 0;
    }
}
