using Kestrane.Engine.Platform;

namespace Kestrane.Game.Foundation.Devices;

public enum SystemTheme
{
    LIGHT,
    DARK,
}

/// <summary>Tells whether the player's system is set in light or dark colours, again each time that the player comes back.</summary>
public sealed class ThemeDetector : Component
{
    public static readonly Signal<SystemTheme> OnThemeChange = new();

    public static SystemTheme GetTheme() => Device.HasDarkTheme ? SystemTheme.DARK : SystemTheme.LIGHT;

    public static void CheckTheme()
    {
        Log.Info($"Current Device theme: {GetTheme()}");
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
