/*
 * Turns requests of the ad service into a banner or a full-screen page. PickCreative hands out a
 * game's IOSAppDeepLinkId, and GameOf finds the game by it again, so the id must be in the list,
 * or First throws. The banner is kept for reuse, while each full-screen ad gets a new page.
 */
using System.Collections;
using Kestrane.Services.Ads;

namespace Kestrane.Game.Core.Commerce.Ads.House;

/// <summary>Draws the ads of the house network.</summary>
sealed class HouseAdPresenter : IAdPresenter
{
    const int InterstitialSeconds = 3;
    const int RewardedSeconds = 5;

    BannerAd? banner;

    public float BannerHeight => Screen.Height * BannerAd.PartOfScreen;

    public string PickCreative() => GameLinking.Any().IOSAppDeepLinkId;

    public void ShowBanner(AdInfo ad, Action clicked) =>
        (banner = banner.OrNull() ?? BannerAd.Create()).Show(GameOf(ad), Link(ad, clicked));

    public void HideBanner() => banner.OrNull()?.Node.Hide();

    public void ShowFullScreen(AdInfo ad, Action clicked, Action watched, Action closed)
    {
        var isRewarded = ad.AdFormat == AdInfo.Rewarded;
        // Declared ahead because the closing lambda needs the page that Open has yet to return.
        QVAdPrefab page = null!;
        page = QVAdPrefab.Open(GameOf(ad), Link(ad, clicked), () => page.Node.Destroy());
        page.OnGone.Add(closed);
        // A rewarded page has its cross at once, but guarded; the other kind gets it after three
        // seconds.
        page.CanClose = page.IsRewardPending = isRewarded;
        page.Run(CountDown());

        IEnumerator CountDown()
        {
            for (var left = isRewarded ? RewardedSeconds : InterstitialSeconds; left > 0; left--)
            {
                page.TimerText = isRewarded ? $"Reward in {left}s" : $"Skip in {left}s";
                yield return Wait.RealSeconds(1);
            }

            page.TimerText = isRewarded ? "Reward received!" : "Close to continue";
            (page.CanClose, page.IsRewardPending) = (true, false);
            // Called for both kinds while the page is still open; closed follows once it is gone.
            watched();
            Sound.Play(isRewarded ? "Chime" : "Pop");
        }
    }

    static GameLink GameOf(AdInfo ad) => GameLinking.Games.First(game => game.IOSAppDeepLinkId == ad.CreativeIdentifier);

    static Action Link(AdInfo ad, Action clicked) => clicked + (() => GameLinking.OpenPage(GameOf(ad)));
}
