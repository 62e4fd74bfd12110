namespace Kestrane.Game.Core.LiveEvents;

/// <summary>What event screens need of the banner ad.</summary>
public interface IBannerController
{
    /// <summary>Whether the banner is meant to be on the screen.</summary>
    bool ShowBanner { get; }

    /// <summary>Null while there are no ads.</summary>
    Listeners? OnBannerLoaded { get; }

    /// <inheritdoc cref="OnBannerLoaded"/>
    Listeners? OnBannerShown { get; }

    void HideBanner(bool hide);
}
