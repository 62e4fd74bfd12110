namespace Kestrane.Game.Core.Player.Lives;

/// <summary>What the console can do to the lives.</summary>
static class LifeOptions
{
    // Setting the date back leaves the clock of lost lives in the future.
    [DebugOption("Overrides")]
    static void DebugResetLives() => LifeManager.Instance.RefillLives();

    [DebugOption("Lives")]
    static void UseOneLife() => LifeManager.Instance.UseLife();

    [DebugOption("Lives")]
    internal static void DebugUseAllLives()
    {
        for (var left = LifeManager.Instance.Lives; left > 0; left--)
            LifeManager.Instance.UseLife();
    }

    [DebugOption("Lives", "Let 30 Minutes Pass")]
    static void LetTimePass() => LifeManager.Instance.DebugSimulateTimePassing(30);

    [DebugOption("Lives")]
    static void GrantUnlimitedLives() => LifeManager.Instance.GrantUnlimitedLives();
}
