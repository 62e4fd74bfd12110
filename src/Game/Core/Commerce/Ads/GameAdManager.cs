using System.Globalization;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Commerce.Ads;

/// <summary>Shows this game's ads, by its own rules: none for newcomers, and none between levels for players who paid.</summary>
public sealed class GameAdManager : QVGameAdManager<GameAdManager>
{
    int interstitialShownCounter;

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
        Prefs.NoAdsDailogShownLastDate = QVGameManager.GetUtcNowTicks().ToString(CultureInfo.InvariantCulture);
    }

    public void UseApplovinAdIds()
    {
        var settings = Settings.Current;
        Units[AdNetworkType.ApplovinMax] = new(settings.BannerAdUnit, settings.InterstitialAdUnit, settings.RewardedAdUnit);
    }

    /// <summary>Makes the other network's ad units known. This build has no adapter for it.</summary>
    public void UseAdmobAdIds()
    {
        var game = QVGameManager.Instance;
        Units[AdNetworkType.Admob] = new(Settings.Current.BannerAdUnit, game.AdmobInterstitialAdUnit, game.AdmobRewardedAdUnit);
    }

    public override int GetGameProgress() => Prefs.UnlockedLevel;

    public override void ShowLoadedInterstitials(int gameState = 0)
    {
        if (GameModes.AllowInterstitials)
            base.ShowLoadedInterstitials(gameState);
    }

    public override void OnInterstitialDismissed()
    {
        NonPayerInterstitialManager.MarkInterstitialSeen();
        base.OnInterstitialDismissed();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        UseApplovinAdIds();
    }

    protected override bool GameSpecificChecks(AdType adType) =>
        adType switch
        {
            AdType.Rewarded => Prefs.UnlockedLevel >= QVGameManager.Instance.ShowRewardedAdLevel,
            AdType.Interstitial => InterstitialChecks(QVGameManager.Instance),
            _ => true,
        };

    protected override void OnFocus(bool focused)
    {
        base.OnFocus(focused);
        if (focused && IsNextDayForNoAdsSalesPackage())
            interstitialShownCounter = 0;
    }

    static bool InterstitialChecks(QVGameManager game) =>
        game.ShowAds && (game.IsIncentUser || (WinCount >= game.ShowAdsLevel && WinCount > game.ShowRateDialog));

    // An unreadable date counts as none.
    static bool IsNextDayForNoAdsSalesPackage() =>
        !long.TryParse(Prefs.NoAdsDailogShownLastDate, CultureInfo.InvariantCulture, out var last)
        || QVGameManager.GetUtcNowTicks() / TimeSpan.TicksPerDay > last / TimeSpan.TicksPerDay;
}
