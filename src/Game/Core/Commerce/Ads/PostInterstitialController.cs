/*
 * Counts dismissed interstitials in stored preferences and hands each new total to the subclass.
 * OnAdSdkInit subscribes to GameAdManager's dismissal callback, and OnDisabled takes the
 * subscription back.
 */
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Commerce.Ads;

/// <summary>
/// The base for popups that follow interstitials. It counts them; a subclass decides what to show. This game has none.
/// </summary>
public abstract class PostInterstitialController : StrictSingleton<PostInterstitialController>
{
    const string Key = "totalInterstitialsWatched";

    public enum PostInterstitialPopups
    {
        InterstitialSkipButtonPopUp = 1,
        PremiumUserIAPPopup,
        PointToIAPScreenPopup,
        OpenShopPopup,
        PremiumUserIAPForThisGameOnlyPopup,
    }

    public static bool CanShowPostInterstitialPopups =>
        QVGameManager.Available && QVGameManager.Instance.GetExperimentValue("showPostInterstitialPopups") == 1;

    public static int TotalInterstitialsWatched => QVPrefs.GetInt(Key);

    public void OnAdSdkInit()
    {
        // The experiment and ShowAds are read only at this call, so a later change neither adds
        // nor removes the subscription. Without it, dismissals are not counted.
        if (CanShowPostInterstitialPopups && QVGameManager.Instance.ShowAds)
            GameAdManager.Instance.OnInterstitialDismissedCallback.Add(OnInterstitialDismissed, this);
    }

    /// <summary>
    /// Increment returns the raised total, so the subclass sees 1 for the first counted
    /// interstitial.
    /// </summary>
    public void OnInterstitialDismissed() => CheckForDismissedInterstitialCondition(QVPrefs.Increment(Key));

    protected abstract void CheckForDismissedInterstitialCondition(int totalInterstitialsWatched);

    protected override void OnDisabled()
    {
        if (GameAdManager.Available)
            GameAdManager.Instance.OnInterstitialDismissedCallback.Remove(OnInterstitialDismissed);
    }
}
