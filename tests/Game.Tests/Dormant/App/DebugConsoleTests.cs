/*
 * Sets debug values and their override switches, then reads what the game makes of them before the
 * switches are on, while they are on, and after a restart.
 */
using Kestrane.Game.Core.Play.Difficulty;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Dormant.Core.Play.Difficulty;
using Kestrane.Game.WordGame;
using static Kestrane.Game.Tests.App.DebugConsoleTests;

namespace Kestrane.Game.Tests.Dormant.App;

public class DebugConsoleTests
{
    [Fact]
    public void Overrides_count_only_while_they_are_on_and_those_of_the_player_end_with_the_run()
    {
        using var stage = WordStage.Start(level: 9);
        // Values without their Override switch must change nothing.
        Set(("K", 40), ("EnableDDA", true), ("IsIncentUser", true));
        Assert.Equal((false, false, true, false), InEffect());

        Set(("OverrideK", true), ("OverrideEnablelingDDA", true), ("OverrideOrganicUser", true), ("OverrideIncentUser", true));
        Assert.Equal((true, true, false, true), InEffect());

        stage.Restart().Until(() => MainController.Available);
        // Of the four, only EnableDDA outlives the restart; the K factor and both player flags are
        // back to what the first check saw.
        Assert.Equal((false, true, true, false), InEffect());

        static (bool, bool, bool, bool) InEffect() => (EloConfig.KFactor == 40, BaseDynamicDifficultyController.EnableDDA,
            QVGameManager.Instance.IsOrganicUser, QVGameManager.Instance.IsIncentUser);
    }
}
