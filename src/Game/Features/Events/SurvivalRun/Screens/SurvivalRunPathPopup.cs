/*
 * Shows the run on its islands and plays the result that waits. Replay sets path, crowd and counts
 * to what the player last saw, then starts PlayWonLevels or PlayLostLevel, or shows the prompt if
 * nothing is pending. PlayWonLevels goes through PlayStep level by level and commits the win at
 * the end. If the window closes earlier, Leave stops the routines and commits in its place, guided
 * by isAnimatingWin.
 */
using System.Collections;
using Kestrane.Game.Core.LiveEvents.Screens;
using Run = Kestrane.Game.Features.Events.SurvivalRun.SurvivalRunUserData;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>
/// The run in progress. For each level won since the last look, rivals fall and the rest hop to the next island.
/// </summary>
sealed partial class SurvivalRunPathPopup : EventWindow
{
    const double SecondsToLook = 1;

    Routine? animation;
    /// <summary>
    /// True while won levels are shown but not yet committed; Leave relies on it.
    /// </summary>
    bool isAnimatingWin;

    static int Levels => SurvivalRunManager.LevelsRequired;

    /// <summary>Starts from what the player has seen, and plays whatever result waits.</summary>
    public void Replay()
    {
        animation?.Stop();
        isAnimatingWin = Run.PendingResult == SurvivalRunPendingResult.LevelWon;
        // A win starts at the last level shown: with 2 seen and 4 reached, the crowd stands on 2
        // and then hops to 3 and 4. Otherwise it stands on the current level.
        var island = Math.Min(isAnimatingWin ? Run.LastAnimatedLevel : Run.CurrentLevel, Levels);
        path.StandOn(island);
        crowd.StandAt(path.PlaceOf(island), Run.RemainingUsers);
        ShowCounts(island);
        ShowTooltip(Run.CurrentLevel == 0);
        ShowPrompt(Run.PendingResult == SurvivalRunPendingResult.None);
        if (Run.PendingResult != SurvivalRunPendingResult.None)
            animation = this.Run(isAnimatingWin ? PlayWonLevels() : PlayLostLevel());
    }

    public void StartTutorial() => this.Run(RunTutorial());

    protected override void OnCreated()
    {
        BuildScreen();
        OnClosing.Add(Leave);
        Replay();
    }

    // What the player would not watch to its end counts all the same.
    void Leave()
    {
        // Routines stop before the commit, so none can play on or commit again.
        this.StopRoutines();
        if (isAnimatingWin)
            SurvivalRunManager.CommitWonLevels();
    }

    IEnumerator PlayWonLevels()
    {
        yield return Wait.Seconds(SecondsToLook);
        var last = Math.Min(Run.CurrentLevel, Levels);
        for (var level = Run.LastAnimatedLevel + 1; level <= last; level++)
        {
            yield return PlayStep(level);
            // Recorded after each hop, so a replay does not repeat it.
            Run.LastAnimatedLevel = level;
            if (level < last)
                yield return Wait.Seconds(0.4);
        }
        // Cleared before the commit and before Show, which may close this window; Leave would
        // otherwise commit a second time.
        isAnimatingWin = false;
        SurvivalRunManager.CommitWonLevels();
        ShowCounts(last);
        if (SurvivalRunManager.EventState == SurvivalRunEventState.Won)
            SurvivalRunCoordinator.Instance.Show();
        else
            ShowPrompt(true);
    }

    IEnumerator PlayStep(int level)
    {
        // The last hop eliminates nobody. Rounds up to LastEliminationRound are settled already,
        // so a replayed step does not roll them again.
        var isOpenRound = level < Levels && level > Run.LastEliminationRound;
        if (isOpenRound && SurvivalRunManager.RollAndApplyEliminations(level).DisplayedEliminated is > 0 and var icons)
        {
            yield return crowd.Eliminate(icons, Run.RemainingUsers);
            // The crowd has shrunk but still stands on the island before this level.
            ShowCounts(level - 1);
            yield return Wait.Seconds(0.3);
        }
        crowd.Refill(path.PlaceOf(level - 1), Run.RemainingUsers);
        path.MakeRoom(level);
        badge.Hide();
        yield return crowd.HopTo(path.PlaceOf(level));
        path.Sink(level - 1);
        ShowCounts(level);
    }

    IEnumerator PlayLostLevel()
    {
        yield return Wait.Seconds(SecondsToLook);
        yield return crowd.DropPlayer();
        // Runs after the fall; if the window closes sooner, Leave stops the routine and this call
        // is not made.
        SurvivalRunManager.DeclineRevive();
    }

    IEnumerator RunTutorial()
    {
        string[] messages =
        [
            $"<b>{RunParts.Config.totalUsersRequired} players</b> are competing alongside you!",
            "Complete levels <b>on your first try</b> to advance!",
            $"Complete all <b>{Levels} levels</b> to win the grand prize!",
        ];
        foreach (var message in messages)
        {
            Log.Info($"[SurvivalRun Tutorial] {message}");
            yield return Wait.Seconds(0.1);
            var bubble = Bubble(message, Middle(up: 330));
            bubble.PopIn();
            yield return Wait.Seconds(3);
            bubble.Destroy();
        }
        // Marked after the last message, so a player who leaves early gets the tutorial again at
        // the next start from the lobby.
        Run.MarkTutorialSeen();
    }
}
