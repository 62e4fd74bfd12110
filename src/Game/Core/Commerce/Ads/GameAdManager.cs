/*
 * Puts the game's own conditions on top of the ad flow that it inherits. On creation it files the
 * ad units from the settings under ApplovinMax. Rewarded ads depend on the unlocked level, ads
 * between levels on the game mode, ShowAds and the number of wins; banners pass without a check
 * here.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Commerce.Ads;

/// <summary>Shows this game's ads, by its own rules: none for newcomers, and none between levels for players who paid.</summary>
public sealed partial class GameAdManager : QVGameAdManager<GameAdManager>
{
    public void UseApplovinAdIds()
    {
        var settings = Settings.Current;
        Units[AdNetworkType.ApplovinMax] = new(settings.BannerAdUnit, settings.InterstitialAdUnit, settings.RewardedAdUnit);
    }

    public override int GetGameProgress() => Prefs.UnlockedLevel;

    public override void ShowLoadedInterstitials(int gameState = 0)
    {
        if (GameModes.AllowInterstitials)
            base.ShowLoadedInterstitials(gameState);
    }

    public override void OnInterstitialDismissed()
    {
        // Marked first, so that the mark is in place when the base class reacts.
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

    /// <summary>
    /// If ShowAdsLevel and ShowRateDialog are both 5, five wins are too few and six suffice. An
    /// incent user skips both bounds, but not ShowAds.
    /// </summary>
    static bool InterstitialChecks(QVGameManager game) =>
        game.ShowAds && (game.IsIncentUser || (WinCount >= game.ShowAdsLevel && WinCount > game.ShowRateDialog));
}
