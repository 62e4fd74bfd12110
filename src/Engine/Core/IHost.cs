using Kestrane.Engine.Platform;
using SkiaSharp;

namespace Kestrane.Engine.Core;

/// <summary>What a game needs from the window or test stage that shows it.</summary>
public interface IHost
{
    /// <summary>The source of real time and of the device's date.</summary>
    TimeProvider Clock { get; }

    /// <summary>The size of the drawable area in pixels.</summary>
    SKSizeI PixelSize { get; }

    /// <summary>Pixels per inch, as a phone of this size would report them.</summary>
    float Dpi { get; }

    /// <summary>The area, in pixels, that no notch or rounded corner covers.</summary>
    SKRectI SafeArea { get; }

    /// <summary>Whether the screen may go to sleep while there is no input.</summary>
    bool ScreenMaySleep { get; set; }

    /// <summary>Whether the game fills the screen, without a window frame.</summary>
    bool IsFullScreen { get; set; }

    /// <summary>Whether the mouse pointer is a hand, as over a button.</summary>
    bool ShowsHand { get; set; }

    /// <summary>Opens a URL in the player's browser or mail program; false when that is not possible.</summary>
    bool OpenAddress(string address);

    /// <summary>Shows a system notification, if the system supports them.</summary>
    void Notify(string title, string text);

    /// <summary>Runs one frame after this time even if the window is minimised. It replaces an earlier request.</summary>
    void WakeAfter(TimeSpan time)
    {
    }

    /// <summary>Minimises the window.</summary>
    void Minimize();

    /// <summary>Asks for another window size, in pixels; a host may decline.</summary>
    void Resize(SKSizeI size);

    /// <summary>Starts text input near the given pixels, or stops it for null.</summary>
    void SetTextEntry(SKRectI? area);

    /// <summary>The text on the clipboard.</summary>
    string Clipboard { get; set; }

    /// <summary>The code of the system's language, such as "en" or "pt-BR".</summary>
    string Language => "en";

    /// <summary>Whether the system uses a dark theme.</summary>
    bool HasDarkTheme => false;

    /// <summary>The battery charge from 0 to 1; null without a battery.</summary>
    float? Battery { get; }

    /// <summary>The battery's charging state.</summary>
    BatteryStatus BatteryStatus { get; }

    /// <summary>Whether pictures are decoded before they are shown.</summary>
    bool DecodesAhead => true;

    /// <summary>Whether the memory of closed screens goes back to the system at once, which takes all threads some time.</summary>
    bool ReturnsMemory => true;

    /// <summary>Writes a log line; called from any thread.</summary>
    void Write(LogLine line);

    /// <summary>The renderer's name, for diagnostics.</summary>
    string Renderer { get; }
}
