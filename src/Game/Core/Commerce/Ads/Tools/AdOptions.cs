/*
 * Debug options that read the state of the ads, trigger them, and change what the ad rules go by.
 * The first day and the win count are written to QVPrefs under the ad manager's own keys, while
 * the remaining actions call GameAdManager directly.
 */
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Commerce.Ads.Tools;

/// <summary>Lets developers see ads without waiting for them.</summary>
static class AdOptions
{
    const string Category = "Ads";

    [DebugOption(Category, "Use Dummy Rewarded Ads (Dev Only)", ForDevelopment = true)]
    internal static bool UseDummyRewardedAds
    {
        // A stored true is ignored unless the Development option is on; IsRewardedLoaded and
        // ShowLoadedRewarded then turn to the network.
        get => GameInstance.Current.Options.Development && QVPrefs.GetBool(Constants.QVPREFS_USE_DUMMY_REWARDED_ADS);
        set => QVPrefs.SetBool(Constants.QVPREFS_USE_DUMMY_REWARDED_ADS, value);
    }

    [DebugOption(Category)]
    static bool HasInterstitialFill => GameAdManager.Available && GameAdManager.Instance.IsInterstitialLoaded;

    [DebugOption(Category)]
    static bool HasRewardedFill => GameAdManager.Available && GameAdManager.Instance.IsRewardedLoaded;

    /// <summary>Days since the player saw the game for the first time.</summary>
    [DebugOption(Category, "xDays", Min = 0, Max = 36500)]
    static int Days
    {
        get => GameAdManager.GetDaysSinceInstall();
        // Moves the first day instead of storing a count: 3 saves the UTC time of three days ago.
        set => QVPrefs.SetDate(GameAdManager.FirstDayKey, GameTime.UtcNow.AddDays(-value));
    }

    /// <summary>Levels that the player has won; newcomers see no ads.</summary>
    [DebugOption(Category, "xGames", Min = 0)]
    static int Games
    {
        get => QVPrefs.GetInt(GameAdManager.WinCountKey);
        // Unlike a real win, which also calls CheckAndRequestAds, setting the counter requests no
        // ads.
        set => QVPrefs.SetInt(GameAdManager.WinCountKey, value);
    }

    [DebugOption(Category)]
    static void DisableBannerAds() => GameAdManager.Instance.HideBanner(true);

    [DebugOption(Category)]
    static void EnableBannerAds() => GameAdManager.Instance.HideBanner(false);

    [DebugOption(Category)]
    static void ShowRewardedAd()
    {
        // The 0 coins only reach the log. While a full-screen ad is showing the call returns at
        // once.
        GameAdManager.Instance.ShowLoadedRewarded(0);
        Log.Info("Trying to show rewarded ad...");
    }

    /// <summary>
    /// Passes the same gate as in play, so the rules may still refuse the ad.
    /// </summary>
    [DebugOption(Category)]
    static void ShowInterstitial() => GameAdManager.Instance.ShowLoadedInterstitials();

    [DebugOption("IAP")]
    static bool IsVip
    {
        get => QVGameManager.Available && QVGameManager.Instance.IsVip;
        set
        {
            (QVGameManager.Instance.IsVip, QVGameManager.Instance.ShowAds) = (value, false);
            if (value)
                GameAdManager.Instance.DestroyBanner();
        }
    }
}
