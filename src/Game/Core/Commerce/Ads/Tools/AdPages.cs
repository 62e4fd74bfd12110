/*
 * Builds two gallery pages. The first starts and stops the house ads through Switch and links to
 * the other games; the second sets out the counters that AdsTracking kept from the run before.
 */
using Kestrane.Game.Core.Commerce.Ads.House;
using Kestrane.Game.Core.Commerce.Ads.Tracking;

namespace Kestrane.Game.Core.Commerce.Ads.Tools;

/// <summary>The house ads in the gallery.</summary>
static class AdPages
{
    [GalleryPage("Ads", NeedsGame = true)]
    static void Ads(Node page)
    {
        Choice("Practice ad", RandomQVAdPrefab.QVAdType.QvRewarded);
        Choice("Between levels", RandomQVAdPrefab.QVAdType.QvInterstitial);
        Choice("Banner", RandomQVAdPrefab.QVAdType.QvBanner);
        foreach (var game in GameLinking.Games)
        {
            // Four icons to a row, 240 apart: ListIndex 5 gives row 1 and column 1, so 700 + 240 =
            // 940 down and 240 - 360 = -120 across.
            var holder = page.Part(game.AppName, Top(700 + game.ListIndex / 4 * 240, game.ListIndex % 4 * 240 - 360), (210, 210));
            Buttons.Pressable(holder, holder.AppIcon(game, Middle(), 210), () => GameLinking.ToGame(game, "xpromo"));
        }

        // The enum's number sets the height, so the buttons follow its values and not the order of
        // these calls.
        void Choice(string name, RandomQVAdPrefab.QVAdType type) =>
            page.Button(Skin.Violet, name, Top(40 + 210 * (int)type), () => Switch(RandomQVAdPrefab.Of(type)), 760);
    }

    [GalleryPage("Last run's ads", NeedsGame = true)]
    static void LastRun(Node page)
    {
        // LastRun is null in the first run and until SendAdInfo has read it; the empty record then
        // stands in.
        var run = AdsTracking.Instance.LastRun ?? new();
        var list = page.Card("", (980, 600), Top(40)).List(Fill(50));
        Row("Banners", run.bannerLoadAdCalledCounter, run.bannerAdLoadedCounter, run.bannerFailedToLoadedCounter);
        // Requested means load calls for banners but show calls for interstitials and rewarded
        // ads, so these may have more loaded than requested.
        Row("Interstitials", run.interstitialShowAdCalledCounter, run.interstitialLoadedCounter,
            run.interstitialFailToLoadCounter);
        Row("Rewarded", run.rewardedShowAdCalledCounter, run.rewardedLoadedCounter, run.rewardedFailToLoadCounter);

        void Row(string format, int asked, int loaded, int failed) =>
            list.Row("Icons/Television", format, $"{asked} requested, {loaded} loaded, {failed} failed");
    }

    static void Switch(RandomQVAdPrefab host)
    {
        if (host.IsShowing)
            host.StopAd();
        else
            host.StartAd();
    }
}
