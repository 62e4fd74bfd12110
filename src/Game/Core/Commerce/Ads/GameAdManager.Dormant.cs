using System.Globalization;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Commerce.Ads;

/// <content>The offer to play without ads, and networks and formats that this build lacks. The game calls none of it.</content>
public sealed partial class GameAdManager
{
    int interstitialShownCounter;

    /// <summary>There is no ad unit for ads at the start, so none is loaded; an experiment may forbid even asking.</summary>
    public static void LoadAvailableAppOpenAd()
    {
        if (QVGameManager.Available && QVGameManager.Instance.GetExperimentValue("hideAppOpenAd", -1) != 0)
            Log.Info("AdManager: loadAvailableAppOpenAd Return -  QVGameManager.Instance.hideAppOpenAd.");
    }

    /// <summary>
    /// To be called after each ad between levels: offers players of the old interface a game without, once a day.
    /// </summary>
    public void CheckForNoAdsDialog()
    {
        var game = QVGameManager.Instance;
        if (++interstitialShownCounter != game.InterstitialCounterToShowNoAds
            || !game.ShowAds
            || ExperimentHelper.IsUpdate2026Enabled()
            || !IsNextDayForNoAdsSalesPackage())
        {
            return;
        }
        DialogController.Instance.ShowDialog(DialogType.NoAds, DialogShow.OVER_CURRENT);
        Prefs.NoAdsDailogShownLastDate = GameTime.UtcNow.Ticks.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Makes the other network's ad units known. This build has no adapter for it.</summary>
    public void UseAdmobAdIds()
    {
        var game = QVGameManager.Instance;
        Units[AdNetworkType.Admob] = new(Settings.Current.BannerAdUnit, game.AdmobInterstitialAdUnit, game.AdmobRewardedAdUnit);
    }

    protected override void OnFocus(bool focused)
    {
        base.OnFocus(focused);
        if (focused && IsNextDayForNoAdsSalesPackage())
            interstitialShownCounter = 0;
    }

    // An unreadable date counts as none.
    static bool IsNextDayForNoAdsSalesPackage() =>
        !long.TryParse(Prefs.NoAdsDailogShownLastDate, CultureInfo.InvariantCulture, out var last)
        || GameTime.UtcNow.Ticks / TimeSpan.TicksPerDay > last / TimeSpan.TicksPerDay;
}
