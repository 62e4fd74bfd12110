namespace Kestrane.Game.SurvivalRun;

/// <summary>What is known of the player's run.</summary>
public static class SurvivalRunUserData
{
    static readonly PerGame<Run> run = new(() => new());

    public static SurvivalRunState State { get => run.Value.State; set => run.Value.State = value; }

    /// <summary>How many levels of the run are won.</summary>
    public static int CurrentLevel { get => run.Value.CurrentLevel; set => run.Value.CurrentLevel = value; }

    sealed class Run
    {
        public SurvivalRunState State { get; set; }

        public int CurrentLevel { get; set; }
    }
}
