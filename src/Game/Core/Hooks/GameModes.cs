namespace Kestrane.Game.Core.Hooks;

/// <summary>Asks the game modes of all features.</summary>
public static class GameModes
{
    public static bool HoldsPopups => All.Any(mode => mode.HoldsPopups);

    public static bool AllowInterstitials => All.All(mode => mode.AllowsInterstitials);

    /// <summary>How the level is played right now, as analytics names it.</summary>
    public static string CurrentName => Describe(LevelMoment.Helped).Mode;

    static IEnumerable<IGameMode> All => Feature.All.Select(feature => feature.GameMode).OfType<IGameMode>();

    /// <param name="moment">What is reported.</param>
    /// <param name="mode">What the level is called outside every mode, if not new or resumed.</param>
    public static LevelReport Describe(LevelMoment moment, string? mode = null)
    {
        var level = PlayedLevel.Current;
        var report = new LevelReport(moment) { Mode = mode ?? (level is { IsResumed: true } ? "load_game" : "new_game") };
        level?.Describe(report);
        foreach (var each in All)
            each.Describe(report);
        return report;
    }
}
