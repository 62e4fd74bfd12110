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
    /// <param name="watched">To be called once it was watched to its end.</param>
    /// <param name="closed">To be called when it is gone, for whatever reason.</param>
    void ShowFullScreen(AdInfo ad, Action clicked, Action watched, Action closed);

    void ShowBanner(AdInfo ad, Action clicked);

    void HideBanner();
}
