/*
 * Shows where the run stands and plays what has happened since the player last looked. Replay
 * rebuilds the sea, then starts the routine for won levels or for a lost one, or just waits for a
 * tap. LastAnimatedLevel records how far the player has watched, so a replay can go on from there.
 * Won levels are committed when the animation ends, when a tap skips it or when the window closes,
 * and the coordinator is told after the commit.
 */
using System.Collections;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Rewards;
using Run = Kestrane.Game.Features.Events.SurvivalRun.SurvivalRunUserData;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens.Sea;

/// <summary>
/// The run in progress. For each level won since the last look, rivals fall and the rest hop to the next island.
/// </summary>
sealed partial class SurvivalRunPathPopup : EventWindow
{
    const double SecondsToLook = 1;
    const double SecondsToRead = 3;

    Routine? animation;
    /// <summary>
    /// True while won levels are shown but not yet committed. It decides what a tap or closing
    /// does, and the text of the prompt.
    /// </summary>
    bool isAnimatingWin;

    static int Levels => SurvivalRunManager.LevelsRequired;

    /// <summary>Starts from what the player has seen, and plays whatever result waits.</summary>
    public void Replay()
    {
        animation?.Stop();
        isAnimatingWin = Run.PendingResult == SurvivalRunPendingResult.LevelWon;
        // With level 2 seen and 4 reached, the crowd starts on island 2 and plays 3 and 4. The cap
        // keeps it from going past the last island.
        var current = Math.Min(isAnimatingWin ? Run.LastAnimatedLevel : Run.CurrentLevel, Levels);
        BuildSea();
        foreach (var island in path.Islands)
            island.ShowFor(current);
        crowd.StandAt(path.Chart.IslandAt(current), Run.RemainingUsers);
        ShowIsland(current);
        ShowMembers(Run.RemainingUsers);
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
        // The chart is made from the sea's size, so the layout has to be done before the first
        // replay.
        Layout.Now();
        Replay();
        // Added last, since FitSea reads the path that Replay makes.
        sea.Add(new OnArranged(FitSea));
    }

    void FitSea()
    {
        // Only a changed size starts a replay; otherwise each arrangement would restart the
        // animation.
        if (IsShowing && sea.Size != path.Chart.Size)
            Replay();
    }

    // What the player does not watch to its end counts all the same, and a prize is never paid unseen.
    void Leave()
    {
        // Stopped first, so that the routine cannot go on and commit as well.
        this.StopRoutines();
        if (!isAnimatingWin)
            return;
        SurvivalRunManager.CommitWonLevels();
        SurvivalRunCoordinator.Instance.OnRunCompleted();
    }

    // Several won levels take long to show, so a tap leaves out the rest of them.
    void OnSeaTapped()
    {
        if (!isAnimatingWin)
        {
            CloseWindow();
            return;
        }

        // Marked as seen and committed before the replay, which reads this state to place the
        // crowd.
        Run.LastAnimatedLevel = Math.Min(Run.CurrentLevel, Levels);
        SurvivalRunManager.CommitWonLevels();
        Replay();
        SurvivalRunCoordinator.Instance.OnRunCompleted();
    }

    IEnumerator PlayWonLevels()
    {
        yield return Wait.Seconds(SecondsToLook);
        var last = Math.Min(Run.CurrentLevel, Levels);
        // Skipping is offered only for two or more levels; a single one plays without a prompt and
        // takes no taps.
        ShowPrompt(last - Run.LastAnimatedLevel > 1);
        for (var level = Run.LastAnimatedLevel + 1; level <= last; level++)
        {
            yield return PlayStep(level);
            // Noted only after the whole step, so a replay in its middle shows that step again,
            // but none before it.
            Run.LastAnimatedLevel = level;
            if (level < last)
                yield return Wait.Seconds(0.4);
        }

        if (last == Levels)
            yield return PlayArrival();
        // Cleared before the commit, so that closing from here on does not commit again, and the
        // prompt says "continue".
        isAnimatingWin = false;
        SurvivalRunManager.CommitWonLevels();
        ShowMembers(Run.RemainingUsers);
        // After a won run there is no prompt, and so no closing by a tap on the sea.
        ShowPrompt(SurvivalRunManager.EventState != SurvivalRunEventState.Won);
        SurvivalRunCoordinator.Instance.OnRunCompleted();
    }

    IEnumerator PlayStep(int level)
    {
        // The last level has no eliminations, and a round already rolled is not rolled again. The
        // old count is read here because the roll changes it.
        var (isOpenRound, before) = (level < Levels && level > Run.LastEliminationRound, Run.RemainingUsers);
        if (isOpenRound && SurvivalRunManager.RollAndApplyEliminations(level).DisplayedEliminated is > 0 and var icons)
        {
            badge.Count(before, Run.RemainingUsers, 0.6, ShowMembers);
            yield return crowd.Eliminate(icons, Run.RemainingUsers);
            playersTabText.Node.Bump(0.25f);
            yield return Wait.Seconds(0.3);
        }

        // Newcomers join on the old island, so that they hop along with the rest.
        crowd.Refill(path.Chart.IslandAt(level - 1), Run.RemainingUsers);
        path.Islands[level].MakeRoom();
        badge.Hide();
        yield return crowd.HopTo(path.Chart.IslandAt(level));
        path.Islands[level - 1].Sink();
        // There is no island after the last, so nothing is marked then.
        path.Islands.ElementAtOrDefault(level + 1)?.MarkAsNext(true);
        path.LetDolphinLeap();
        ShowIsland(level);
        levelsTabText.Node.Bump(0.25f);
    }

    IEnumerator PlayArrival()
    {
        yield return Wait.Seconds(0.4);
        crowd.Cheer();
        path.Treasure.Bump();
        path.Treasure.Burst(Skin.Gold.Top, 700);
        // Without a coin picture, only the fountain is left out.
        if (RewardHelper.CoinIcon is { } coin)
            path.Treasure.Fountain(coin);
        Sound.Play("Coins");
        yield return Wait.Seconds(1);
    }

    IEnumerator PlayLostLevel()
    {
        yield return Wait.Seconds(SecondsToLook);
        yield return crowd.DropPlayer();
        // Declined only after the fall has been seen.
        SurvivalRunManager.DeclineRevive();
    }

    IEnumerator RunTutorial()
    {
        yield return Explain($"<b>{RunParts.Config.totalUsersRequired} players</b> are competing alongside you!", badge);
        yield return Explain("Complete levels <b>on your first try</b> to advance!", path.Islands[1].Node);
        yield return Explain($"Complete all <b>{Levels} levels</b> to win the grand prize!", path.Treasure);
        // Reached only when all three bubbles have been shown; closing earlier leaves the tutorial
        // unseen.
        Run.MarkTutorialSeen();
    }

    IEnumerator Explain(string message, Node subject)
    {
        Log.Info($"[SurvivalRun Tutorial] {message}");
        // Lies in the body, not the sea, so a rebuilt sea does not take it away.
        var bubble = Bubble(Body, message, Middle(), 820, lines: 2).Turns(Middle(up: -60), Top(90));
        bubble.PopIn();
        subject.Glitter();
        subject.PunchScale(0.12f, 0.6, vibrato: 6);
        Sound.Play("Pop");
        yield return Wait.Seconds(SecondsToRead);
        yield return bubble.ScaleTo(0, 0.1).Then(bubble.Destroy);
    }

    /// <summary>
    /// Runs an action whenever the layout arranges its node.
    /// </summary>
    sealed class OnArranged(Action action) : LayoutRule
    {
        protected override void Arrange() => action();
    }
}
