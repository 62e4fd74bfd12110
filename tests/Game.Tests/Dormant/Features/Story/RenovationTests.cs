/*
 * Opens the chest popup twice, which must give the same one, and taps it after a second. It still
 * shows at four seconds, and by nine it has closed and paid 250 once.
 */
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Dormant.Features.Story.Rooms.Popups;

namespace Kestrane.Game.Tests.Dormant.Features.Story;

public class RenovationTests
{
    [Fact]
    public void The_bursting_chest_ignores_early_taps_pays_once_and_closes_itself()
    {
        using var game = StoryStage.Start();
        var (coins, popup) = (CurrencyController.GetBalance(), new AreaRewardPopup().Open());
        Assert.Same(popup, new AreaRewardPopup().Open());
        game.Seconds(1).TapScene().Seconds(3);
        Assert.True(popup.IsShowing);
        game.Seconds(5);
        Assert.Equal((true, coins + 250), (popup.IsDestroyed, CurrencyController.GetBalance()));
    }
}
