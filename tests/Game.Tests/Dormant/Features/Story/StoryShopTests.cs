/*
 * The starting sum and the bonus for level 7 make 2125 coins. Spending 2126 is refused without
 * marking coins as spent, and spending 2125 empties the purse.
 */
using Kestrane.Game.Dormant.Features.Story.Shell;

namespace Kestrane.Game.Tests.Dormant.Features.Story;

public class StoryShopTests
{
    [Fact]
    public void A_purse_of_the_storys_own_starts_from_the_configuration()
    {
        using var game = SaveStage.Start();
        var purse = new CoinManager();
        purse.AwardLevelCompleteBonus(7);
        Assert.False(purse.SpendCoins(2126) || CoinManager.HasSpentCoins);
        Assert.True(purse.SpendCoins(2125) && CoinManager.HasSpentCoins && purse.Coins == 0);
    }
}
