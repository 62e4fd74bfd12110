/*
 * Reads the device's theme and raises it through a static signal at the start, on regained focus
 * and on resume. No earlier theme is kept to compare with.
 */
using Kestrane.Engine.Platform;

namespace Kestrane.Game.Foundation.Devices;

/// <summary>Detects the system's light or dark theme, again whenever the game regains focus.</summary>
public sealed class ThemeDetector : Component
{
    public static readonly Signal<SystemTheme> OnThemeChange = new();

    public static SystemTheme GetTheme() => Device.HasDarkTheme ? SystemTheme.DARK : SystemTheme.LIGHT;

    public static void CheckTheme()
    {
        Log.Info($"Current Device theme: {GetTheme()}");
        // Raised on each check, even if the theme is the same, so listeners must tolerate repeated
        // values.
        OnThemeChange.Raise(GetTheme());
    }

    protected override void OnStart()
    {
        Node.Name = "ThemeChangeListener";
        CheckTheme();
    }

    protected override void OnFocus(bool focused)
    {
        if (focused)
            CheckTheme();
    }

    protected override void OnPause(bool paused)
    {
        if (!paused)
            CheckTheme();
    }
}
