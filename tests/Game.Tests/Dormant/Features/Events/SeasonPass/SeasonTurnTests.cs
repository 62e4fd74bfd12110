/*
 * Checks that the sample callbacks, which bring no usable configuration, leave the pass
 * uninitialised with a logged error, and that their text formatting does not throw.
 */
using Kestrane.Game.Dormant.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass;

namespace Kestrane.Game.Tests.Dormant.Features.Events.SeasonPass;

public class SeasonTurnTests
{
    [Fact]
    public void The_sample_callbacks_start_no_pass_and_leave_a_text_alone_that_they_cannot_fill()
    {
        using var game = WordStage.Start(level: 3).Expect("[BattlePass] Failed to load config");
        var sample = GameBattlePassCallbacks.Instance;
        BattlePassManager.Initialize(sample);

        Assert.False(BattlePassManager.IsInitialized);
        // With two arguments the highest valid index is 1, so "{2}" cannot be filled and comes
        // back unchanged.
        Assert.Equal(
            ("1 a", "{2}"), (sample.FormatLocalizedString("{0} {1}", 1, "a"), sample.FormatLocalizedString("{2}", 1, 2)));
    }
}
