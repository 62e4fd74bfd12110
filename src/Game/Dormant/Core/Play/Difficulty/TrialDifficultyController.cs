/*
 * Drives made-up rated games from debug options, without a level being played. Each rated option
 * calls Deal, which finds or creates the controller, makes sure its node has an
 * EloBracketController and asks for a game from the pool; Finish then reports the result and
 * updates the rating. Giving up leaves Finish to the popup's continue button. The relief options
 * work through DifficultyReliefManager instead.
 */
using Kestrane.Game.Dormant.Core.Play.Difficulty.Ranks;

namespace Kestrane.Game.Dormant.Core.Play.Difficulty;

/// <summary>Lets testers play made-up rated games from the console, and watch the rating and the phases move.</summary>
sealed class TrialDifficultyController : BaseDynamicDifficultyController
{
    const string Category = "DDA";

    List<EloGame<int>> pool = [];

    [DebugOption(Category)]
    static string Rating => !EloBracketController.Available
        ? "no game played"
        : $"{PlayerElo:F0} {EloBracketController.Instance.CurrentBracket?.name}, last {LastDealCategory} {LastPlayedGameElo:F0}";

    [DebugOption("Difficulty Relief")]
    static string Relief =>
        $"{DifficultyReliefManager.Instance.GetRetryCount()} of {DifficultyReliefManager.Instance.ReliefThreshold} "
        + $"restarts, experiment {(DifficultyReliefManager.EnableDifficultyRelief ? "on" : "off")}";

    /// <summary>
    /// Seed 0 is paired with 2000 and seed 999 with 3998, in steps of two.
    /// </summary>
    protected override void LoadDataFromResources() =>
        pool = [.. Enumerable.Range(0, 1000).Select(seed => new EloGame<int>(seed, 2000 + 2 * seed))];

    protected override bool LoadDataFromRemote(Bundle dataBundle) => false;

    [DebugOption(Category)]
    static void WinRatedGame()
    {
        Deal();
        Finish(won: true);
    }

    [DebugOption(Category)]
    static void LoseRatedGame()
    {
        Deal();
        Finish(won: false);
    }

    [DebugOption(Category)]
    internal static void GiveUpRatedGame()
    {
        // Must come before the popup, which reads EloBracketController.Instance as it is created.
        Deal();
        EloWarningPopup.Open(static () => Finish(won: false));
    }

    [DebugOption("Difficulty Relief")]
    static void RestartTrialLevel()
    {
        // Copied again on each restart, so a changed option counts from the next one.
        DifficultyReliefManager.Instance.ReliefThreshold = DifficultyOptions.DifficultyReliefThreshold;
        DifficultyReliefManager.Instance.OnGameRestarted();
    }

    [DebugOption("Difficulty Relief")]
    static void WinTrialLevel() => DifficultyReliefManager.Instance.OnGameWin();

    static void Deal()
    {
        var controller = Find.First<TrialDifficultyController>() ?? new Node("Difficulty").Add<TrialDifficultyController>();
        controller.Node.GetOrAdd<EloBracketController>();
        controller.GetEloGame(controller.pool);
    }

    static void Finish(bool won)
    {
        // The assignment is evaluated first, so LastGameWon is already set when UpdateGameResult
        // runs.
        UpdateGameResult(LastGameWon = won);
        UpdatePlayerElo(won, scale: 1);
    }
}
