/*
 * Checks how event windows treat the ad banner and their own closing. The banner tests first bring
 * it into a known state and wait for that, because it does not follow the request at once; then
 * they open windows or use the banner controller and compare. The last test works on a sample
 * window without ads.
 */
using Kestrane.Game.App.Gallery;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Events.LiveEvents.Banner;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.Events.Jigsaw.Screens;

namespace Kestrane.Game.Tests.Core.Events.LiveEvents;

public class EventWindowTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_banner_is_away_while_a_window_is_open_and_then_as_it_was(bool wasVisible)
    {
        using var game = WordStage.StartWithAds(wins: 5);
        GameAdManager.Instance.HideBanner(!wasVisible);
        game.Until(() => GameAdManager.Instance.BannerVisible == wasVisible);

        // Both windows run in the same game, so the second one also proves that the first left the
        // banner as it found it.
        foreach (var window in (QVWindow[])[new EventPages.SampleWindow("Shop", EventTheme.Shop), new JigsawInstructionsDialog()])
        {
            window.Open();
            game.Seconds(1);
            Assert.False(GameAdManager.Instance.BannerVisible);
            game.Tap("Close").Seconds(1);
            Assert.Equal(wasVisible, GameAdManager.Instance.BannerVisible);
        }
    }

    [Fact]
    public void The_banner_controller_hides_the_banner_and_tells_when_it_is_back()
    {
        using var game = WordStage.StartWithAds(wins: 5);
        GameAdManager.Instance.HideBanner(false);
        game.Until(() => GameAdManager.Instance.BannerVisible);
        var (banner, showings) = (SAEventUI.BannerController!, 0);
        // Subscribed only once the banner is visible, so the single showing counted is the one
        // caused by HideBanner(false).
        banner.OnBannerShown += () => showings++;

        banner.HideBanner(true);
        Assert.False(banner.ShowBanner || GameAdManager.Instance.BannerVisible);
        banner.HideBanner(false);

        Assert.Equal((true, 1), (GameAdManager.Instance.BannerVisible, showings));
    }

    [Fact]
    public void A_stage_tells_its_reward_and_showing_the_window_again_cancels_its_closing()
    {
        using var game = WordStage.Start(level: 3);
        var window = new EventPages.SampleWindow("Shop", EventTheme.Shop).Open();

        Assert.True(game.Seconds(1).Tap("Stage 4").Seconds(0.5).Sees("+400"));

        window.CloseWindow();
        // Three frames leave the closing under way. The second after Show is there for it to
        // finish, which would hide the window if it had not been cancelled.
        game.Frames(3);
        window.Show();
        game.Seconds(1);
        Assert.True(window.IsShowing);
    }
}
