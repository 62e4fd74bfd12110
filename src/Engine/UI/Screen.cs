using Kestrane.Engine.Core;
using SkiaSharp;

namespace Kestrane.Engine.UI;

/// <summary>The area that the game draws to, in pixels.</summary>
public static class Screen
{
    static readonly PerGame<float> footer = new(() => 0);
    static readonly PerGame<bool?> forcedLandscape = new(() => null);

    /// <summary>Raised before the layout of the first frame with a new size, and when the safe area changes.</summary>
    public static readonly Signal OnResized = new();

    /// <summary>How wide it is.</summary>
    public static int Width => Math.Max(1, GameInstance.Current.Host.PixelSize.Width);

    /// <summary>How high it is.</summary>
    public static int Height => Math.Max(1, GameInstance.Current.Host.PixelSize.Height);

    /// <summary>
    /// Whether screens are laid out wide: when it is wider than high, unless <see cref="ForcedLandscape"/> is set.
    /// </summary>
    public static bool IsLandscape => ForcedLandscape ?? Width > Height;

    /// <summary>Decides <see cref="IsLandscape"/> whatever the shape; null lets the shape decide.</summary>
    public static bool? ForcedLandscape
    {
        get => forcedLandscape.Value;
        set
        {
            if (forcedLandscape.Value == value)
                return;
            forcedLandscape.Value = value;
            Canvases.FitAll();
        }
    }

    /// <summary>Pixels per inch, as a phone of this size would report them.</summary>
    public static float Dpi => GameInstance.Current.Host.Dpi;

    /// <summary>The part that nothing covers, from the upper left corner on.</summary>
    public static SKRectI SafeArea => SafeAreaAbove(Footer);

    /// <summary>How much of the height, from 0 to 1, the game itself covers at the lower edge, as with a banner.</summary>
    public static float Footer
    {
        get => footer.Value;
        set
        {
            if (footer.Value == value)
                return;
            footer.Value = value;
            OnResized.Raise();
        }
    }

    /// <summary>
    /// Whether the screen may go to sleep as the system's settings say; otherwise it stays on while the game is visible.
    /// </summary>
    public static bool MaySleep
    {
        get => GameInstance.Current.Host.ScreenMaySleep;
        set => GameInstance.Current.Host.ScreenMaySleep = value;
    }

    internal static SKRectI SafeAreaAbove(float footer)
    {
        var free = GameInstance.Current.Host.SafeArea;
        return free with { Bottom = Math.Min(free.Bottom, (int)(Height * (1 - footer))) };
    }
}
