using Kestrane.Game.Features.Story.Shell.Levels;
using Kestrane.Game.Features.Story.Shell.Tutorial;
using static Kestrane.Game.Features.Story.Shell.Tutorial.TutorialProgress;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <summary>Leads a new player through the room. Each step follows from what is stored, so a restart loses none.</summary>
sealed class RoomTutorial(TutorialOverlay overlay, RoomBottomBar bar)
{
    // The player gets a look at the room before it is dimmed.
    const double SecondsToLook = 0.8;

    bool isBlocking;
    double readyTime;

    public bool IsShowing => overlay.IsShowing;

    public bool IsDue => NextStep() is not null;

    /// <param name="isWaiting">Whether the controls are there or coming; touches are held back until a due step shows.</param>
    /// <param name="isReady">Whether they have come to rest, nothing covers them, and no news of the last level is on its way.
    /// </param>
    public void Update(bool isWaiting, bool isReady)
    {
        if (!isReady)
            readyTime = Time.Now + SecondsToLook;
        isReady &= Time.Now >= readyTime;
        var step = isWaiting && !IsShowing && !BackKey.IsScreenCovered ? NextStep() : null;
        if (step is var (button, prompt, mark) && isReady)
            overlay.ShowHighlight(button, prompt, mark);
        var blocks = step is not null && !isReady;
        if (blocks)
            overlay.BlockInputWhileLoading();
        else if (isBlocking)
            overlay.ReleaseInputBlock();
        isBlocking = blocks;
    }

    (Button Button, string Prompt, Action Mark)? NextStep()
    {
        var levels = LevelProgressManager.Instance;
        if (IsTutorialComplete())
        {
            return ShouldShowPostFirstTaskLevelPrompt(levels.GamesWon + 1)
                ? (bar.LevelButton, $"Tap to play Level {levels.CurrentLevel}!", MarkStartedPostFirstTaskLevel)
                : null;
        }
        if (!HasPlayedFirstGame())
            return (bar.LevelButton, $"Tap to play Level {levels.CurrentLevel}!", MarkPlayedFirstGame);
        return !HasOpenedTasks() && RoomManager.Instance.CanAffordNextTask()
            ? (bar.AreaButton, "Great! Now tap here to spend your star!", MarkOpenedTasks)
            : null;
    }
}
