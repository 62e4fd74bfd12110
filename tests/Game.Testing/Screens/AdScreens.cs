/*
 * Describes the ad and store screens as private fields that no code names, since GameScreen.All
 * finds them by reflection. Each starts a word game at a chosen level and calls the ad, linking or
 * store code directly.
 */
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Commerce.Ads.House;
using Kestrane.Game.Core.Commerce.Purchases;

namespace Kestrane.Game.Testing.Screens;

static class AdScreens
{
    static readonly GameScreen rewarded = new(
        "Ads: rewarded", () => WordStage.StartWithAds(level: 12), _ => GameAdManager.Instance.ShowLoadedRewarded(0));

    static readonly GameScreen interstitial = new(
        "Ads: interstitial",
        () => WordStage.StartWithAds(level: 25, wins: 25),
        _ => GameAdManager.Instance.ShowLoadedInterstitials());

    /// <summary>
    /// The opening step passes false to HideBanner, so it asks for the banner rather than for its
    /// removal.
    /// </summary>
    static readonly GameScreen banner = new(
        "Ads: banner", () => WordStage.StartWithAds(level: 12, wins: 5), _ => GameAdManager.Instance.HideBanner(false));

    static readonly GameScreen promotion = new(
        "Ads: promoted game", () => WordStage.Start(level: 12), _ => GameLinking.OpenPage(GameLinking.Games[5]));

    static readonly GameScreen sheet = new("Store: sheet", () => WordStage.Start(level: 12), _ => Store.Buy("word.coins.999"));
}
