namespace Kestrane.Game.Core.Events.LiveEvents.Banner;

/// <summary>The game's banner ad, as the live events may use it.</summary>
public interface IBannerController
{
    event Action OnBannerLoaded;

    event Action OnBannerShown;

    /// <summary>Whether the banner is meant to be on the screen.</summary>
    bool ShowBanner { get; }

    void HideBanner(bool hide);
}
