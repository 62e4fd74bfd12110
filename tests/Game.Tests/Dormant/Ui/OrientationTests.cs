/*
 * Checks that a page gives up height for a banner and gets it back once ads are removed.
 */
using Kestrane.Game.Dormant.Ui.Orientation;

namespace Kestrane.Game.Tests.Dormant.Ui;

public class OrientationTests
{
    [Fact]
    public void A_banner_slot_takes_its_height_from_the_content_until_ads_are_removed()
    {
        using var stage = Stage.Start(width: 2160, height: 3840);
        var screen = Scenes.Active.Root.Canvas("Screen").Part("Page", Middle(), (1000, 1600)).Add<ScreenController>();
        var board = screen.Node.Part("Board", Fill());
        stage.Frames();

        screen.SetupScreenToShowBannerAds();
        // The board fills a page 1600 high, and the banner's share is 85: 1600 - 85 = 1515.
        Assert.Equal(1515, board.Height);
        screen.OnAdsRemoved();
        Assert.Equal(1600, board.Height);
    }
}
