/*
 * Stores the steps of the first visit as separate flags in QVPrefs, where 1 means done. The Mark
 * methods set flags through Mark, the Has methods read them through IsSet, and
 * ShouldShowPostFirstTaskLevelPrompt combines them with the level number. No method enforces an
 * order of steps, so callers must mark each one when it happens.
 */
namespace Kestrane.Game.Features.Story.Shell.Tutorial;

/// <summary>How far the player has come on their guided first visit.</summary>
public static class TutorialProgress
{
    /// <summary>
    /// The texts are the keys of stored progress: changing one makes players lose that step.
    /// </summary>
    const string KEY_TUTORIAL_COMPLETE = "tutorial_complete";
    const string KEY_PLAYED_FIRST_GAME = "tutorial_played_first_game";
    const string KEY_OPENED_TASKS = "tutorial_opened_tasks";
    const string KEY_DID_FIRST_TASK = "tutorial_did_first_task";
    const string KEY_STARTED_POST_FIRST_TASK_LEVEL = "tutorial_started_post_first_task_level";
    const int PostFirstTaskPromptLevel = 2;

    /// <summary>
    /// Skipping and resetting work on this list, so a new flag belongs here too.
    /// </summary>
    static readonly string[] keys =
        [KEY_TUTORIAL_COMPLETE, KEY_PLAYED_FIRST_GAME, KEY_OPENED_TASKS, KEY_DID_FIRST_TASK, KEY_STARTED_POST_FIRST_TASK_LEVEL];

    public static bool IsTutorialComplete() => IsSet(KEY_TUTORIAL_COMPLETE);

    public static bool HasPlayedFirstGame() => IsSet(KEY_PLAYED_FIRST_GAME);

    public static bool HasOpenedTasks() => IsSet(KEY_OPENED_TASKS);

    public static bool HasDoneFirstTask() => IsSet(KEY_DID_FIRST_TASK);

    public static bool HasStartedPostFirstTaskLevel() => IsSet(KEY_STARTED_POST_FIRST_TASK_LEVEL);

    /// <summary>Whether the tutorial sends the player to a level.</summary>
    /// <param name="nextLevelToPlay">Counts the levels played from the story only.</param>
    public static bool LeadsToLevel(int nextLevelToPlay) => nextLevelToPlay <= PostFirstTaskPromptLevel;

    /// <inheritdoc cref="LeadsToLevel"/>
    public static bool ShouldShowPostFirstTaskLevelPrompt(int nextLevelToPlay) =>
        nextLevelToPlay == PostFirstTaskPromptLevel
        && HasPlayedFirstGame() && HasOpenedTasks() && HasDoneFirstTask() && !HasStartedPostFirstTaskLevel();

    public static void MarkPlayedFirstGame() => Mark("Played first game", KEY_PLAYED_FIRST_GAME);

    public static void MarkOpenedTasks() => Mark("Opened tasks", KEY_OPENED_TASKS);

    /// <summary>
    /// Sets two flags, so the tutorial counts as complete before the level after the first task is
    /// started; the prompt for that level can still show.
    /// </summary>
    public static void MarkDoneFirstTask() =>
        Mark("First task done - Tutorial complete!", KEY_DID_FIRST_TASK, KEY_TUTORIAL_COMPLETE);

    public static void MarkStartedPostFirstTaskLevel() =>
        Mark("Started post-first-task level", KEY_STARTED_POST_FIRST_TASK_LEVEL);

    /// <summary>
    /// Also sets the flag for the level after the first task, which keeps its prompt away.
    /// </summary>
    [DebugOption("Story")]
    public static void SkipTutorial() => Mark("All steps", keys);

    [DebugOption("Story")]
    public static void ResetTutorial()
    {
        Array.ForEach(keys, key => QVPrefs.DeleteKey(key));
        Log.Info("[Tutorial] Reset all tutorial progress");
    }

    /// <summary>
    /// Any value but 1 counts as not done, and so does a deleted key.
    /// </summary>
    static bool IsSet(string key) => QVPrefs.GetInt(key) == 1;

    static void Mark(string step, params string[] flags)
    {
        Array.ForEach(flags, key => QVPrefs.SetInt(key, 1));
        Log.Info($"[Tutorial] Marked: {step}");
    }
}
