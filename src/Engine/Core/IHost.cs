using Kestrane.Engine.Platform;
using SkiaSharp;

namespace Kestrane.Engine.Core;

/// <summary>What a game needs from the window or test stage that shows it.</summary>
public interface IHost
{
    /// <summary>The source of real time and of the device's date.</summary>
    TimeProvider Clock { get; }

    /// <summary>The size of the picture in pixels.</summary>
    SKSizeI PixelSize { get; }

    /// <summary>Pixels per inch, as a phone of this size would report them.</summary>
    float Dpi { get; }

    /// <summary>The part of the picture, in pixels, that no notch or rounded corner covers.</summary>
    SKRectI SafeArea { get; }

    /// <summary>Whether the device may darken the screen while nobody touches it.</summary>
    bool ScreenMaySleep { get; set; }

    /// <summary>Whether the game fills the screen, without a window frame.</summary>
    bool IsFullScreen { get; set; }

    /// <summary>Opens an address in the player's browser or mail program; false when that is not possible.</summary>
    bool OpenAddress(string address);

    /// <summary>Calls the attention of a player who is looking elsewhere, as far as the system offers a way.</summary>
    void Notify(string title, string text);

    /// <summary>Runs one frame after this time even if the window is put away. It replaces the time asked for before.</summary>
    void WakeAfter(TimeSpan time)
    {
    }

    /// <summary>Puts the window away.</summary>
    void Minimize();

    /// <summary>Asks for another window size, in pixels; a host may decline.</summary>
    void Resize(SKSizeI size);

    /// <summary>Switches text entry on, near the given pixels, or off when there are none.</summary>
    void SetTextEntry(SKRectI? area);

    /// <summary>The text on the clipboard.</summary>
    string Clipboard { get; set; }

    /// <summary>The code of the system's language, such as "en" or "pt-BR".</summary>
    string Language => "en";

    /// <summary>Whether the player has set up the system in dark colours.</summary>
    bool HasDarkTheme => false;

    /// <summary>Battery charge from 0 to 1, or none where there is no battery.</summary>
    float? Battery { get; }

    /// <summary>What the battery is doing.</summary>
    BatteryStatus BatteryStatus { get; }

    /// <summary>Takes a line of the log; called from any thread.</summary>
    void Write(LogLine line);

    /// <summary>The name of what draws the picture, for people who look for a fault.</summary>
    string Renderer { get; }
}
