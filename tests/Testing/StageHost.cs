using System.Collections.Concurrent;
using Kestrane.Engine.Platform;
using SkiaSharp;

namespace Kestrane.Testing;

/// <summary>A host without a window, which records the game's requests.</summary>
public sealed class StageHost(SteppedClock clock) : IHost
{
    readonly ConcurrentQueue<LogLine> lines = new();
    TimeSpan wakesAt;

    /// <inheritdoc/>
    public TimeProvider Clock => clock;

    /// <inheritdoc/>
    public SKSizeI PixelSize { get; set; } = new(540, 960);

    /// <inheritdoc/>
    public float Dpi { get; set; } = 210;

    /// <inheritdoc/>
    public SKRectI SafeArea => SKRectI.Create(PixelSize);

    /// <inheritdoc/>
    public bool IsFullScreen { get; set; }

    public bool ScreenMaySleep { get; set; } = true;

    /// <inheritdoc/>
    public bool ShowsHand { get; set; }

    /// <inheritdoc/>
    public string Clipboard { get; set; } = "";

    /// <inheritdoc/>
    public string Language { get; set; } = "en";

    /// <inheritdoc/>
    public bool HasDarkTheme { get; set; }

    /// <summary>Whether freed memory goes back to the system. Where many games run at once, that takes a third of their time.</summary>
    public bool ReturnsMemory { get; set; }

    /// <summary>False in tests, since they draw hardly any of the pictures that their games get ready.</summary>
    public bool DecodesAhead { get; } = !AppContext.TryGetSwitch("Kestrane.Testing.DecodesAhead", out var ahead) || ahead;

    /// <inheritdoc/>
    public float? Battery { get; set; }

    /// <inheritdoc/>
    public BatteryStatus BatteryStatus { get; set; }

    /// <inheritdoc/>
    public string Renderer => "processor";

    /// <summary>The addresses that the game opened.</summary>
    public List<string> OpenedAddresses { get; } = [];

    /// <summary>The system notifications that the game showed.</summary>
    public List<(string Title, string Text)> Notifications { get; } = [];

    /// <summary>Whether text input is on.</summary>
    public bool TakesText { get; private set; }

    /// <summary>Whether the game minimised its window.</summary>
    public bool IsMinimized { get; private set; }

    /// <summary>Until a minimised game wants to be woken, whatever happens to the date.</summary>
    public TimeSpan TimeToWake => wakesAt - clock.GetElapsedTime(0);

    /// <summary>What the game logged.</summary>
    public IReadOnlyCollection<LogLine> Log => lines;

    /// <inheritdoc/>
    public bool OpenAddress(string address)
    {
        OpenedAddresses.Add(address);
        return true;
    }

    /// <inheritdoc/>
    public void Notify(string title, string text) => Notifications.Add((title, text));

    /// <inheritdoc/>
    public void WakeAfter(TimeSpan time) => wakesAt = clock.GetElapsedTime(0) + time;

    /// <inheritdoc/>
    public void Minimize() => IsMinimized = true;

    /// <inheritdoc/>
    public void Resize(SKSizeI size) => PixelSize = size;

    /// <inheritdoc/>
    public void SetTextEntry(SKRectI? area) => TakesText = area is not null;

    /// <inheritdoc/>
    public void Write(LogLine line) => lines.Enqueue(line);
}
