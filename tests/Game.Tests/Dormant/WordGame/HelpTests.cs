/*
 * Checks the question that comes before a booster is used, counting how often the callback runs.
 */
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Dormant.WordGame.Help;
using static Kestrane.Game.Tests.WordGame.HelpTests;

namespace Kestrane.Game.Tests.Dormant.WordGame;

public class HelpTests
{
    [Fact]
    public void The_question_before_a_use_needs_the_coins_and_can_be_switched_off()
    {
        using var stage = Start();
        var uses = 0;
        BoosterConfirmPopup.Show(BoosterType.Wand, 481, () => uses++, null);
        stage.Seconds(0.5).Tap("Use").Tap("Never").Tap("Cancel").Seconds(0.5);
        Assert.Equal(0, uses);
        // "Never" was tapped in the question before, so this one runs its callback at once, with
        // no tap and no frame between.
        BoosterConfirmPopup.ShowInventoryUse(BoosterType.Wand, 3, () => uses++, null);
        Assert.Equal(1, uses);
    }
}
