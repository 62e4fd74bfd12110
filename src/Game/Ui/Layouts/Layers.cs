namespace Kestrane.Game.Ui.Layouts;

/// <summary>What covers what: the sorting orders of all that stands above the screens.</summary>
static class Layers
{
    /// <summary>The strip with an ad at the lower edge of the screens.</summary>
    public const int Banner = 900;

    /// <summary>Windows; what they lift above themselves stands one higher.</summary>
    public const int Windows = 1000;

    /// <summary>The popup that celebrates rewards, above whatever window has paid them.</summary>
    public const int Rewards = 2000;

    /// <summary>What hides the change from scene to scene.</summary>
    public const int Curtain = 9000;

    /// <summary>Ads that fill the window; scenes may change below them.</summary>
    public const int Ads = 9500;

    public const int Toasts = 10_000;

    /// <summary>The developers' console; only the system's dialogs stand higher.</summary>
    public const int Console = int.MaxValue - 2;

    /// <summary>What shows where the keys are, in the system's dialogs too.</summary>
    public const int FocusRing = int.MaxValue;
}
