namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <summary>What is known of the player's run.</summary>
public static class SurvivalRunUserData
{
    static readonly PerGame<SurvivalRunState> state = new(() => SurvivalRunState.NotStarted);
    static readonly PerGame<int> currentLevel = new(() => 0);

    public static SurvivalRunState State { get => state.Value; set => state.Value = value; }

    /// <summary>How many levels of the run are won.</summary>
    public static int CurrentLevel { get => currentLevel.Value; set => currentLevel.Value = value; }
}
