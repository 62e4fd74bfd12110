using System.Runtime.CompilerServices;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Interaction;
using Kestrane.Engine.Objects;
using Kestrane.Engine.Sound;
using Kestrane.Engine.Storage;
using SkiaSharp;

namespace Kestrane.Engine.Core;

/// <summary>
/// One running game. All mutable state belongs to this object, so that several games can run side by side in one process and a
/// new one starts clean.
/// </summary>
/// <remarks>
/// Code that the game started, pool tasks included, finds it through <see cref="Current"/>. Static façades such as
/// <see cref="Time"/> keep their state in a <see cref="PerGame{T}"/>.
/// </remarks>
public sealed class GameInstance : IDisposable
{
    // The async-local value follows tasks and awaits; its change handler mirrors it into a thread-static field, which is much
    // cheaper to read.
    static readonly AsyncLocal<GameInstance?> flowing = new(change => onThisThread = change.CurrentValue);

    [ThreadStatic]
    static GameInstance? onThisThread;

    readonly Lock slotLock = new();
    readonly List<IDisposable> disposables = [];
    object?[] slots = new object?[64];
    bool quitting;

    /// <summary>Starts a game; its scenes are loaded by the caller.</summary>
    public GameInstance(GameOptions options, IHost host)
    {
        // Until then Skia uses only the oldest instructions of the processor. No thread may be drawing or decoding meanwhile.
        SKGraphics.Init();
        Options = options;
        Host = host;
        Enter();
        Clock = new GameClock(host.Clock);
        Loop = new FrameLoop(this);
        World = new World(this);
    }

    /// <summary>The game that the calling code belongs to.</summary>
    public static GameInstance Current =>
        onThisThread ?? throw new InvalidOperationException("No game is running here: start one, or call Enter() first.");

    /// <summary>The game that the calling code belongs to; null outside of any.</summary>
    public static GameInstance? CurrentOrNull => onThisThread;

    /// <summary>What the game was started with.</summary>
    public GameOptions Options { get; }

    /// <summary>The window or test stage that shows this game.</summary>
    public IHost Host { get; }

    /// <summary>True once <see cref="Quit"/> was called; the host then ends its loop.</summary>
    public bool HasQuit { get; private set; }

    /// <summary>The code handed to <see cref="Quit"/>.</summary>
    public int ExitCode { get; private set; }

    /// <summary>True when something visible changed since the last <see cref="Draw"/>.</summary>
    public bool NeedsDrawing { get; private set; } = true;

    /// <summary>How many frames were drawn.</summary>
    internal int Draws { get; private set; }

    /// <summary>False while the window is minimised or another one has the focus.</summary>
    public bool IsWatched { get; private set; } = true;

    internal GameClock Clock { get; }

    internal FrameLoop Loop { get; }

    internal World World { get; }

    /// <summary>Makes this the current game of the calling code and of what it starts from here on.</summary>
    public void Enter() => flowing.Value = this;

    /// <summary>Queues an input event for the next frame. Call it on the main thread.</summary>
    public void Send(in InputEvent input)
    {
        Enter();
        Clock.NoteInput();
        InputQueue.Add(input);
    }

    /// <summary>Notifies the game that its window was minimised or restored.</summary>
    public void Pause(bool paused)
    {
        Enter();
        (IsWatched, Mixer.Current.IsPaused) = (!paused, paused);
        World.Tell(Hook.Pause, component => component.OnPause(paused));
        if (paused)
            Preferences.Flush();
    }

    /// <summary>Notifies the game that its window gained or lost focus.</summary>
    public void Focus(bool focused)
    {
        Enter();
        IsWatched = focused;
        if (!focused)
            InputQueue.Add(new(InputKind.Cancel));
        World.Tell(Hook.Focus, component => component.OnFocus(focused));
    }

    /// <summary>
    /// Runs one frame that lasts <paramref name="seconds"/>. The host then calls <see cref="Draw"/> if
    /// <see cref="NeedsDrawing"/> says so, and <see cref="EndFrame"/> in any case.
    /// </summary>
    public void Step(double seconds)
    {
        Enter();
        using (Clock.Work())
            Loop.Step(seconds);
    }

    /// <summary>Runs what waits for the end of a frame.</summary>
    public void EndFrame()
    {
        Enter();
        using (Clock.Work())
            Loop.End();
    }

    /// <summary>Draws the current state.</summary>
    public void Draw(SkiaSharp.SKCanvas surface)
    {
        Enter();
        NeedsDrawing = false;
        Draws++;
        using (Clock.Work())
            Renderer.Draw(surface);
    }

    /// <summary>Requests a redraw.</summary>
    public void Invalidate() => NeedsDrawing = true;

    /// <summary>Notifies every component that the program is quitting, then lets the host close.</summary>
    public void Quit(int exitCode = 0)
    {
        if (quitting)
            return;
        quitting = true;
        Enter();
        ExitCode = exitCode;
        World.Tell(Hook.Quit, component => component.OnQuit());
        World.DisableAll();
        Preferences.Flush();
        HasQuit = true;
    }

    /// <summary>Ends the game and releases what it holds.</summary>
    public void Dispose()
    {
        Quit(ExitCode);
        World.Clear();
        for (var i = disposables.Count - 1; i >= 0; i--)
            Log.Guard("[Engine]", disposables[i].Dispose);
        disposables.Clear();
        if (onThisThread == this)
            flowing.Value = null;
    }

    internal StrongBox<T> Slot<T>(int index, Func<T> create)
    {
        var known = slots;
        return index < known.Length && Volatile.Read(ref known[index]) is StrongBox<T> slot ? slot : CreateSlot(index, create);
    }

    StrongBox<T> CreateSlot<T>(int index, Func<T> create)
    {
        lock (slotLock)
        {
            if (index >= slots.Length)
                Array.Resize(ref slots, Math.Max(index + 1, slots.Length * 2));
            if (slots[index] is StrongBox<T> known)
                return known;
            var value = new StrongBox<T>(create());
            if (value.Value is IDisposable disposable and not Task) // It throws while a task is still running.
                disposables.Add(disposable);
            Volatile.Write(ref slots[index], value);
            return value;
        }
    }
}
