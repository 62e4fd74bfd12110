using Kestrane.Game.Features.Events.SurvivalRun;

namespace Kestrane.Game.Testing;

public static class SurvivalRunStage
{
    /// <summary>A survival run with some levels won, which the player has not looked at.</summary>
    public static Stage InRun(this Stage stage, int won)
    {
        SurvivalRunOptions.StartRun();
        for (var level = 0; level < won; level++)
            SurvivalRunOptions.WinLevel();
        return stage;
    }
}
