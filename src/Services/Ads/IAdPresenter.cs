namespace Kestrane.Services.Ads;

/// <summary>Draws what the house network delivers.</summary>
public interface IAdPresenter
{
    /// <summary>The banner's height on screen, in pixels.</summary>
    float BannerHeight { get; }

    /// <summary>The name of the ad to load next.</summary>
    string PickCreative();

    /// <summary>Covers the window with an ad.</summary>
    /// <param name="ad">Which one.</param>
    /// <param name="clicked">To be called at each click.</param>
    /// <param name="closed">To be called when it is gone, for whatever reason; true when it was watched to its end.</param>
    void ShowFullScreen(AdInfo ad, Action clicked, Action<bool> closed);

    void ShowBanner(AdInfo ad, Action clicked);

    void HideBanner();
}
