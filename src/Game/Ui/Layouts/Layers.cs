namespace Kestrane.Game.Ui.Layouts;

/// <summary>The sorting orders of everything drawn above the screens.</summary>
static class Layers
{
    /// <summary>The strip with an ad at the lower edge of the screens.</summary>
    public const int Banner = 900;

    /// <summary>Windows; nodes that they highlight use the next order.</summary>
    public const int Windows = 1000;

    /// <summary>The reward popup, above the window that granted the rewards.</summary>
    public const int Rewards = 2000;

    public const int Toasts = 8000;

    /// <summary>Scene transitions.</summary>
    public const int Curtain = 9000;

    /// <summary>Ads that fill the window; scenes may change below them.</summary>
    public const int Ads = 9500;

    /// <summary>The developers' console; only the system's dialogs stand higher.</summary>
    public const int Console = int.MaxValue - 2;
}
